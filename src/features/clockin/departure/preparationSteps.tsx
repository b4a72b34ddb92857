/*
 * Draws the steps that come before the clock-in: true mileage, drivers and vehicles. Each takes
 * the object returned by useDeparture, derives its look and its pressability from the states in
 * it, and calls back into its handlers. No state is kept here, so a step changes only when the
 * departure does. View mode disables all three.
 */
import { StyleSheet } from 'react-native';
import { Text } from '@/components/Text';
import { color, size } from '@/components/theme';
import { STEP_BLUE, Step, StepLine } from '../steps/Step';
import { StepButton } from '../steps/StepButton';
import type { Departure } from './useDeparture';

export function TrueMileageStep({ leg, mileage: { record, passed, refused }, openMileage }: Departure) {
  // Only a passed audit closes this step. While the audit is pending or refused the form can still
  // be opened, and a refusal also shows its remark and a button to confirm again.
  return (
    <Step
      label="真实里程确认"
      state={passed ? 'ALREADY_FINISHED' : 'NOT_FINISHED'}
      enabled={!leg.isView && !passed}
      onPress={openMileage}
      trailing={<StepLine>{record.auditStatusEnum?.value}</StepLine>}
    >
      {refused && !leg.isView ? <StepButton onPress={openMileage}>重新确认</StepButton> : null}
      {passed ? <StepLine>已确认放空真实里程</StepLine> : null}
      {refused ? <StepLine style={styles.refusal}>{record.remark}</StepLine> : null}
    </Step>
  );
}

export function DriversStep({ leg: { order, isView }, states: { drivers }, mileage, openDrivers }: Departure) {
  // Only the state handed on for display waits for a submitted mileage. Pressability tests the
  // unaltered state, so an unfinished step can be pressed before that.
  return (
    <Step
      label="确认主/副驾信息"
      state={drivers === 'NOT_FINISHED' && !mileage.submitted ? 'NOT_STARTED' : drivers}
      enabled={!isView && drivers !== 'NOT_STARTED'}
      onPress={openDrivers}
    >
      {drivers === 'ALREADY_FINISHED' ? (
        <>
          <StepLine>{`主驾司机：${order.driverFirstName ?? ''}    副驾司机：${order.driverSecondName ?? ''}`}</StepLine>
          <StepLine style={styles.tag}>已确认</StepLine>
        </>
      ) : null}
    </Step>
  );
}

export function VehiclesStep({ leg: { stepInfo, isView }, states: { vehicles }, scanVehicles }: Departure) {
  // A finished step stays pressable, so the vehicles can be scanned again; the extra button
  // appears only while the step is unfinished.
  return (
    <Step
      label="确认车头/车挂信息"
      state={vehicles}
      enabled={!isView && vehicles !== 'NOT_STARTED'}
      onPress={scanVehicles}
    >
      {vehicles === 'NOT_FINISHED' && !isView ? <StepButton onPress={scanVehicles}>去完成</StepButton> : null}
      {vehicles === 'ALREADY_FINISHED' ? (
        <StepLine>
          车牌号：{stepInfo.carId}
          {stepInfo.trailerId ? '   车挂号：' : null}
          <Text style={styles.trailer}>{stepInfo.trailerId}</Text>
        </StepLine>
      ) : null}
    </Step>
  );
}

const styles = StyleSheet.create({
  refusal: { color: color.font.textEmphasisTips },
  tag: {
    paddingHorizontal: 8,
    paddingVertical: 3,
    borderRadius: 4,
    fontSize: size.tips,
    backgroundColor: color.background.pageBg,
  },
  trailer: { fontSize: size.minor, color: STEP_BLUE },
});
