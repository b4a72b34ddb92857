import { useRef, useState } from 'react';
import { useMount } from '@/components/hooks/useMount';
import { enumToOptions } from '@/core/helpers/options';
import { useEnumLookUp } from '@/core/hooks/useEnums';
import { useLookUp } from '@/core/hooks/useLookUp';
import { useMap } from '@/core/location/useMap';
import { basicData } from '@/core/models/basicData';
import { popToIfExistsElseNavigate } from '@/core/navigation/goBack';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { HARMLESS_TWICE, itsFiles } from '@/core/send/marks';
import { useSend } from '@/core/send/useSend';
import { useLoading, useModel } from '@/core/store/hooks';
import type { QuickFormHandle } from '@/forms/QuickForm';
import { toast } from '@/platform/toast';
import * as api from '../api';
import { claimsLike } from '../latestClaims';
import { dailyReport, showClaimChange } from '../model';
import { COST_ITEMS, claimBody } from '../rules';
import type { AccountValues, BlockValues, FirstBlockValues, PhotoValues } from '../types';
import { type BlockSettings, creatorItems, formItems, photoItems } from './fields';
import { useCostBlocks } from './useCostBlocks';

const branchQuery = (accountBank: string) => ({ page: 1, pageSize: 20, queryData: { accountBank } });

const sendClaim = (claim: Parameters<typeof api.updateInfo>[0]) =>
  'dailyCostApplyId' in claim ? api.updateInfo(claim) : api.insert(claim);

/** The forms that make up a claim, their rows, and the submit over all of them. */
export function useClaimForm() {
  // A new claim's form stays mounted under the list, and must not take on a claim that is opened above it.
  const [{ formType, isView, queryInfo: claim }] = useState(dailyReport.getState);
  const costBlocks = useCostBlocks(claim.dailyCostApplyDetailList ?? []);
  const { testData, accountBankOptions } = useModel(dailyReport, (state) => state);
  const isSearching = useLoading(dailyReport, 'bankConfig');
  const valuesForm = useRef<QuickFormHandle<FirstBlockValues>>(null);
  const photoForm = useRef<QuickFormHandle<PhotoValues>>(null);
  const accountForm = useRef<QuickFormHandle<AccountValues>>(null);
  const blockForms = useRef<(QuickFormHandle<BlockValues> | null)[]>([]);
  const [currentCity, setCurrentCity] = useState('');
  const { getCurrentLocation } = useMap();
  const navigation = useAppNavigation();
  const isNew = formType === 'add';

  // The audit and payment states and the cost names are for the filters of the list, which is reached from here.
  const enumLookUp = useEnumLookUp(`${COST_ITEMS},40200,86100`);
  const enums = enumLookUp.enumDatas;
  const cities = useLookUp(dailyReport.getDomesticCity, null);
  useMount(() => {
    void basicData.selectEffectCostNameList({ settlementCycle: 'SETTLEMENTCYCLE_CASH', reportWay: 'app' });
    if (isNew) void dailyReport.selectDriverBankInfo({ form: accountForm.current });
    void dailyReport.selectDailyCostApplyToWarnQuantit();
    getCurrentLocation(({ city }) => setCurrentCity(city?.replace('市', '') ?? ''));
  });

  /** The payee and the bank type cannot be typed, so a look-up that left one empty is made again. */
  async function completeAccount() {
    const form = accountForm.current;
    const held = await form?.getValuesWithoutTrigger();
    if (!held || !isNew) return;
    const { accountName, bankCardNumber, accountBank, bankName } = held;
    await Promise.all([
      !accountName && dailyReport.selectDriverBankInfo({ form, nameOnly: Boolean(bankCardNumber || accountBank) }),
      accountBank && !bankName && dailyReport.bankSelected({ form, ...branchQuery(accountBank) }),
    ]);
  }

  async function prepare() {
    // Read at the press: only the account may have to wait.
    const reading = Promise.all([
      valuesForm.current?.getValues(),
      photoForm.current?.getValues(),
      ...blockForms.current.filter((form) => form !== null).map((form) => form.getValues()),
    ]);
    await completeAccount();
    const account = await accountForm.current?.getValues();
    const [first, photos, ...further] = await reading;
    const filled = further.filter((block) => block != null);
    if (first && photos && account && filled.length === further.length) {
      const body = claimBody(first, filled, photos, account);
      return isNew ? body : { ...body, dailyCostApplyId: claim.dailyCostApplyId };
    }
    // Whoever has gone on to the list does not see what is missing.
    if (!navigation.isFocused()) toast.warning('报销未提交，请补全信息');
  }

  /** The form of a new claim stays under the list, for the next one. */
  function clear() {
    costBlocks.reset();
    valuesForm.current?.reset();
    photoForm.current?.reset();
    void dailyReport.selectDriverBankInfo({ form: accountForm.current });
  }

  const [submit, isSending] = useSend(sendClaim, {
    prepare,
    about: claim.dailyCostApplyId,
    reread: showClaimChange,
    mark: isNew ? itsFiles(claimsLike) : HARMLESS_TWICE,
    onDone(_data, _body, isLate) {
      if (isNew) clear();
      else void dailyReport.rest();
      // The header leads to the list too, also while the claim is being sent.
      if (isLate) return;
      dailyReport.update({ tabIdx: 1 });
      popToIfExistsElseNavigate(navigation, 'DailyReport');
    },
  });

  const blockSettings: BlockSettings = { isView, testData, currentCity, addTotal: costBlocks.addTotal };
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
    isSending,
    choices: testData.length > 0 ? [enumLookUp] : [enumLookUp, cities],
    costBlocks,
    blockSettings,
    blockForms,
    firstBlock: { ref: valuesForm, isView, data: formItems(claim, blockSettings, enumToOptions(enums, COST_ITEMS)) },
    photos: { ref: photoForm, isView, data: photoItems(claim, { isView }) },
    account: { ref: accountForm, isView, data: accountRows },
  };
}
