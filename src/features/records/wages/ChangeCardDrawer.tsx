import { LoadAgain } from '@/components/LoadAgain';
import { color } from '@/components/theme';
import { enumToOptions } from '@/core/helpers/options';
import { useEnumLookUp } from '@/core/hooks/useEnums';
import { useSingleFlight } from '@/core/hooks/useSingleFlight';
import { useUser } from '@/core/hooks/useUser';
import { useLoading, useModel } from '@/core/store/hooks';
import { LegacyForms } from '@/forms/LegacyForms';
import { useForm } from '@/forms/useForm';
import { NewDrawer } from '@/newcomponents/NewDrawer';
import { type ChangeWageValues, changeWageFields } from './changeWageFields';
import { wage } from './model';

const BANKS = '50200';

const close = () => wage.update({ drawVisible: false });

/** Names another card for the month in `cardInfo`. */
export function ChangeCardDrawer() {
  const banksLookUp = useEnumLookUp(BANKS);
  const banks = enumToOptions(banksLookUp.enumDatas, BANKS);
  const holder = useUser()?.userName;
  const isOpen = useModel(wage, (state) => state.drawVisible);
  const sending = useLoading(wage, 'updateBankCard');
  const { control, trigger, getValues, formState } = useForm<ChangeWageValues>();

  const [submit] = useSingleFlight(async () => {
    // A closed drawer has no fields, and so none that could fail.
    if (!isOpen || !(await trigger())) return;
    const {
      reBankName: [reBankName = ''],
      ...card
    } = getValues();
    const { month, year } = wage.getState().cardInfo;
    await wage.updateBankCard({ reBankName, ...card, month, year });
  });

  return (
    <NewDrawer
      isOpen={isOpen}
      drawerHeight="95%"
      drawerTitle="更换工资卡"
      notice="*请提供持卡人为自己银行的卡号，否则工资将发放失败"
      loading={sending}
      closeDrawer={close}
      btns={[
        { title: '取消', color: color.btn.disable, onPress: close },
        { title: '确定', loading: sending, disabled: sending, onPress: submit },
      ]}
    >
      <LoadAgain lookUps={[banksLookUp]} />
      <LegacyForms
        layout="vertical"
        datas={changeWageFields(banks, holder)}
        control={control}
        errors={formState.errors}
        trigger={trigger}
      />
    </NewDrawer>
  );
}
