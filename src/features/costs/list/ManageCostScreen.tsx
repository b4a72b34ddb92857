/*
 * Hosts the cost lists and picks one by route and identity: supplementary entries and drivers get
 * a single list, other users get two tabs. Service staff can also begin a new report from the
 * header. Both ways back run the same leave function, so a report that was begun but not sent is
 * given up whichever one is used.
 */
import { useState } from 'react';
import { useHardwareBackPress } from '@/components/hooks/useHardwareBackPress';
import { Glyph } from '@/components/kit/Glyph';
import { ScreenRoot } from '@/components/ScreenRoot';
import { TouchableOpacityEm } from '@/components/TouchableOpacityEm';
import { Tab } from '@/components/tabs/Tab';
import { color } from '@/components/theme';
import { useEnums } from '@/core/hooks/useEnums';
import { users } from '@/core/models/users';
import type { ScreenProps } from '@/core/navigation/types';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { useModel } from '@/core/store/hooks';
import { device } from '@/platform/device';
import type { FuelReportParams } from '../fuel/types';
import { costApply } from '../report/model';
import { REPORT_ENUM_CODES } from '../report/rules';
import { leaveList } from './listState';
import { ScrollList } from './ScrollList';

/** A driver's own reports; for service staff their refuellings, or their supplementary entries. */
export default function ManageCostScreen({ navigation, route }: ScreenProps<'ManageCost' | 'Supplement'>) {
  const identity = useModel(users, (state) => state.identity);
  // One component serves two routes, and the route name alone tells them apart.
  const isSupplement = route.name === 'Supplement';
  const leave = () => leaveList(navigation);
  useEnums(`${REPORT_ENUM_CODES}, 65000`);
  useHardwareBackPress('hardwareBackPress', leave);

  return (
    <ScreenRoot
      title={route.params?.title}
      backFun={leave}
      headerRight={identity === 'service' ? <AddButton type={isSupplement ? 'makeUp' : 'input'} /> : null}
    >
      {isSupplement || identity === 'driver' ? <ScrollList sign={1} whetherSupplement={isSupplement} /> : <FuelTabs />}
    </ScreenRoot>
  );
}

function AddButton({ type }: Pick<FuelReportParams, 'type'>) {
  const navigation = useAppNavigation();
  function add() {
    // A second quick tap finds the screen no longer focused and stops, as push would otherwise
    // stack another form.
    if (!navigation.isFocused()) return;
    // Device id plus milliseconds gives each begun report its own id. It must be in the model
    // before the form opens; the prices may arrive later, so they are not awaited.
    costApply.update({ insertServiceId: `${device.uniqueId}${Date.now()}`, isServiceView: false });
    void costApply.selectServiceOilPriceMessage();
    navigation.push('AddOil', { type });
  }
  return (
    <TouchableOpacityEm aria-label="新增" onPress={add}>
      <Glyph name="plus" size={22} color={color.icon.iconMain} />
    </TouchableOpacityEm>
  );
}

const TABS = [
  { key: 'all', title: '全部加油记录', allowModifyPicture: false },
  { key: 'pictures', title: '需修改图片', allowModifyPicture: true },
];

function FuelTabs() {
  // Changing this unmounts one list and mounts the other, which then loads its own first page.
  const [shown, setShown] = useState(TABS[0]);
  // A hidden list would draw the other one's rows, and page them with its own query.
  return (
    <Tab
      scenes={TABS}
      onIndexChange={(index) => setShown(TABS[index])}
      renderScene={({ route }) =>
        route.key === shown?.key ? <ScrollList sign={1} allowModifyPicture={route.allowModifyPicture} /> : null
      }
    />
  );
}
