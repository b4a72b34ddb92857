/*
 * Sends a new bank card for one month of pay. The month and the open state live in the `wage`
 * model, where the wage list writes them, so the drawer takes no props. On confirming, the form is
 * validated, its values are joined with the month's year and number, and the result goes to
 * `updateBankCard`. The list can then be read again through `readMonths` and compared with the
 * change by `goesToCard`.
 */
import { LoadAgain } from '@/components/LoadAgain';
import { color } from '@/components/theme';
import { enumToOptions } from '@/core/helpers/options';
import { useEnumLookUp } from '@/core/hooks/useEnums';
import { useUser } from '@/core/hooks/useUser';
import { ShowFoot } from '@/core/paging/selectPage';
import { itsChange } from '@/core/send/marks';
import { useSend } from '@/core/send/useSend';
import { useModel } from '@/core/store/hooks';
import { LegacyForms } from '@/forms/LegacyForms';
import { useForm } from '@/forms/useForm';
import { NewDrawer } from '@/newcomponents/NewDrawer';
import { updateBankCard } from './api';
import { type ChangeWageValues, changeWageFields } from './changeWageFields';
import { wage } from './model';
import { goesToCard } from './rules';
import type { CardChange, PayRecord } from './types';

const BANKS = '50200';

const readMonths = () => wage.fetchList();
/**
 * Closing leaves `cardInfo` as it is; it is emptied after a completed change or when the wage
 * screen goes away.
 */
const close = () => wage.update({ drawVisible: false });

/** Names another card for the month in `cardInfo`. */
export function ChangeCardDrawer() {
  const banksLookUp = useEnumLookUp(BANKS);
  const banks = enumToOptions(banksLookUp.enumDatas, BANKS);
  const holder = useUser()?.userName;
  const isOpen = useModel(wage, (state) => state.drawVisible);
  const month = useModel(wage, (state) => state.cardInfo);
  const { control, trigger, getValues, formState } = useForm<ChangeWageValues>();

  const [submit, sending] = useSend(updateBankCard, {
    async prepare() {
      // A closed drawer has no fields, and so none that could fail.
      if (!isOpen || !(await trigger())) return undefined;
      // The select keeps its choice as a list of one while the request takes a plain string, so
      // `['X']` becomes `'X'` and an empty list becomes `''`.
      const {
        reBankName: [reBankName = ''],
        ...card
      } = getValues();
      return { reBankName, ...card, month: month.month, year: month.year };
    },
    about: [month.year, month.month],
    isOpen,
    reread: readMonths,
    mark: itsChange<CardChange, Partial<PayRecord>[]>(readMonths, [month], goesToCard),
    // One update closes the drawer and forgets the month. The idle footer is also one of the
    // conditions in `WageScreen` for loading at the list's end.
    onDone: () => wage.update({ cardInfo: {}, showFoot: ShowFoot.idle, drawVisible: false }),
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
        { title: '确定', loading: sending, disabled: sending, onPress: () => submit() },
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
