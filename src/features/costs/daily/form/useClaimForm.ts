import { useEffect, useRef, useState } from 'react';
import { useMount } from '@/components/hooks/useMount';
import { enumToOptions } from '@/core/helpers/options';
import { useEnumLookUp } from '@/core/hooks/useEnums';
import { useLookUp } from '@/core/hooks/useLookUp';
import { useMounted } from '@/core/hooks/useMounted';
import { useOnFocus } from '@/core/hooks/useOnFocus';
import { useMap } from '@/core/location/useMap';
import { basicData } from '@/core/models/basicData';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { useLoading, useModel } from '@/core/store/hooks';
import type { QuickFormHandle } from '@/forms/QuickForm';
import { dailyReport } from '../model';
import { COST_ITEMS, claimBody, costKey } from '../rules';
import type { AccountValues, BlockValues, FirstBlockValues, PhotoValues } from '../types';
import { type BlockSettings, creatorItems, formItems, photoItems } from './fields';

const branchQuery = (accountBank: string) => ({ page: 1, pageSize: 20, queryData: { accountBank } });

/** The forms that make up a claim, their rows, and the submit over all of them. */
export function useClaimForm() {
  // A new claim's form stays mounted under the list, and must not take on a claim that is opened above it.
  const [{ formType, isView, queryInfo: claim }] = useState(dailyReport.getState);
  const { testData, accountBankOptions, formType: latestFormType } = useModel(dailyReport, (state) => state);
  const isSearching = useLoading(dailyReport, 'bankConfig');
  const valuesForm = useRef<QuickFormHandle<FirstBlockValues>>(null);
  const photoForm = useRef<QuickFormHandle<PhotoValues>>(null);
  const accountForm = useRef<QuickFormHandle<AccountValues>>(null);
  const blockForms = useRef<(QuickFormHandle<BlockValues> | null)[]>([]);
  const [currentCity, setCurrentCity] = useState('');
  const { getCurrentLocation } = useMap();
  const navigation = useAppNavigation();
  const isOpen = useMounted();

  // The audit and payment states and the cost names are for the filters of the list, which is reached from here.
  const enumLookUp = useEnumLookUp(`${COST_ITEMS},40200,86100`);
  const enums = enumLookUp.enumDatas;
  const cities = useLookUp(dailyReport.getDomesticCity, null);
  useMount(() => {
    void basicData.selectEffectCostNameList({ settlementCycle: 'SETTLEMENTCYCLE_CASH', reportWay: 'app' });
    if (formType === 'add') void dailyReport.selectDriverBankInfo({ form: accountForm.current });
    void dailyReport.selectDailyCostApplyToWarnQuantit();
    getCurrentLocation(({ city }) => setCurrentCity(city?.replace('市', '') ?? ''));
  });

  useEffect(() => {
    if (formType === 'add' && latestFormType === 'add') valuesForm.current?.setValue('costItem', '');
  }, [formType, latestFormType]);

  // Leaving the list empties the amounts, but the first block keeps what was typed into it.
  useOnFocus(() => {
    if (formType !== 'add') return;
    void valuesForm.current
      ?.getValuesWithoutTrigger()
      .then(({ cost }) => dailyReport.addTotal({ type: 'cost', name: costKey(0), value: cost }));
  });

  /** The payee and the bank type cannot be typed, so a look-up that left one empty is made again. */
  async function completeAccount() {
    const form = accountForm.current;
    const held = await form?.getValuesWithoutTrigger();
    if (!held || formType !== 'add') return;
    const { accountName, bankCardNumber, accountBank, bankName } = held;
    await Promise.all([
      !accountName && dailyReport.selectDriverBankInfo({ form, nameOnly: Boolean(bankCardNumber || accountBank) }),
      accountBank && !bankName && dailyReport.bankSelected({ form, ...branchQuery(accountBank) }),
    ]);
  }

  async function submit() {
    await completeAccount();
    // Behind the list, the blocks may by now be another claim's.
    if (!navigation.isFocused()) return;
    const blockCount = dailyReport.getState().items.length;
    const [first, photos, account, ...blocks] = await Promise.all([
      valuesForm.current?.getValues(),
      photoForm.current?.getValues(),
      accountForm.current?.getValues(),
      ...blockForms.current.slice(0, blockCount).map((form) => form?.getValues()),
    ]);
    const further = blocks.filter((block) => block != null);
    if (!first || !photos || !account || further.length < blockCount) return;
    const body = claimBody(first, further, photos, account);
    if (formType !== 'add') return dailyReport.updateInfo({ ...body, dailyCostApplyId: claim.dailyCostApplyId });
    await dailyReport.insert({
      ...body,
      valuesForm: valuesForm.current,
      photoForm: photoForm.current,
      accountForm: accountForm.current,
      isOpen,
    });
  }

  const blockSettings: BlockSettings = { isView, testData, currentCity, addTotal: dailyReport.addTotal };
  const accountRows = creatorItems(claim, {
    formType,
    bankCardNumber: {
      onChangeText(text) {
        if (text === '') for (const name of ['accountBank', 'bankName']) accountForm.current?.setValue(name, '');
      },
    },
    accountBank: {
      accountBankOptions,
      loading: isSearching,
      handleFocus: () => dailyReport.bankConfig(branchQuery('')),
      handleSearch: (text) => dailyReport.bankConfig(branchQuery(text)),
      handleSelected: (branch) => dailyReport.bankSelected({ form: accountForm.current, ...branchQuery(branch) }),
    },
  });

  return {
    formType,
    isView,
    claim,
    submit,
    choices: testData.length > 0 ? [enumLookUp] : [enumLookUp, cities],
    blockSettings,
    blockForms,
    firstBlock: { ref: valuesForm, isView, data: formItems(claim, blockSettings, enumToOptions(enums, COST_ITEMS)) },
    photos: { ref: photoForm, isView, data: photoItems(claim, { isView }) },
    account: { ref: accountForm, isView, data: accountRows },
  };
}
