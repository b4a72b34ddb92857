/*
 * Shows one claim as a stack of separate forms on a card: the first cost block, further blocks,
 * photos and the payee's account, followed by the approval trail and the total. useClaimForm owns
 * the form refs, the rows and the submit, while the screen lays them out and hands the refs over.
 * The mode decides the card title, the header action and whether the submit button shows.
 * Scrapping is sent separately from the forms.
 */
import type { FieldValues } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { AdvanceTemplateLayout } from '@/components/cards/AdvanceTemplateLayout';
import { HeaderLink } from '@/components/HeaderLink';
import { LoadAgain } from '@/components/LoadAgain';
import { Loading } from '@/components/Loading';
import { color } from '@/components/theme';
import { useDebounced } from '@/core/hooks/useDebounced';
import { popToIfExistsElseNavigate } from '@/core/navigation/goBack';
import { useAppNavigation } from '@/core/navigation/useAppNavigation';
import { useBackStep } from '@/core/navigation/useSmartBack';
import { HARMLESS_TWICE } from '@/core/send/marks';
import { useSend } from '@/core/send/useSend';
import { useLoading, useModel, useOwnLoading } from '@/core/store/hooks';
import { QuickForm, type QuickFormProps } from '@/forms/QuickForm';
import { alert } from '@/platform/alert';
import { updateDailyCostApplyToScrap } from '../api';
import { dailyReport, showClaimChange } from '../model';
import { isRejected } from '../rules';
import type { ClaimId } from '../types';
import { FurtherBlock } from './FurtherBlock';
import { addReportItems } from './fields';
import { TotalBar } from './TotalBar';
import { useClaimForm } from './useClaimForm';
import { VerticalStepIndicator } from './VerticalStepIndicator';

const CARD_TITLES = { add: '日常费用上报', edit: '修改日常费用上报信息', view: '查看日常费用上报信息' };

/** A new claim, a rejected one to correct, or a stored one with its approval trail. */
export default function DailyDetailScreen() {
  const form = useClaimForm();
  const { formType, isView, claim, costBlocks } = form;
  // Read live from the store, unlike the claim, which useClaimForm keeps from the mount. The
  // trail's answer can therefore arrive after the screen has opened.
  const oaData = useModel(dailyReport, (state) => state.oaData);
  const isLoading = useOwnLoading(dailyReport, 'selectDailyCostApplyById', 'selectDriverBankInfo');
  // ClaimList asks for the trail only when it opens a claim to view, so a form being filled in
  // must not be covered while a trail loads.
  const isLoadingTrail = useLoading(dailyReport, 'selectDailyCostContainOaApproveById') && isView;
  const submit = useDebounced(form.submit);
  const scrapButton = formType === 'edit' && isRejected(claim) ? <ScrapButton id={claim.dailyCostApplyId} /> : null;

  // The first block stands outside the loop because its form also holds the cost item. The loop
  // covers the rest: with three blocks i runs over 0 and 1, and toggle gets i + 1, the position in
  // the full list.
  return (
    <AdvanceTemplateLayout
      title="日常费用报销"
      cardTitle={CARD_TITLES[formType]}
      loading={isLoading || isLoadingTrail}
      headerRight={formType === 'add' ? <RecordsButton /> : scrapButton}
      btns={[{ label: '提交', show: !isView, btnloading: form.isSending, press: () => submit() }]}
    >
      {isView ? null : <LoadAgain lookUps={form.choices} />}
      <Section {...form.firstBlock} />
      {costBlocks.blocks.slice(1).map(({ detail, isUnfolded }, i) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: blocks come and go at the end only
        <FurtherBlock key={i} index={i} isUnfolded={isUnfolded} onToggle={() => costBlocks.toggle(i + 1)}>
          <Section
            ref={(handle: (typeof form.blockForms.current)[number]) => {
              // React passes null here when a block is removed. The slot stays in the array, and
              // prepare filters such nulls out before it reads the forms.
              form.blockForms.current[i] = handle;
            }}
            isView={isView}
            data={addReportItems({ ...form.blockSettings, i }, detail)}
          />
        </FurtherBlock>
      ))}
      <Section {...form.photos} />
      <Section {...form.account} />
      {isView ? <VerticalStepIndicator trail={oaData} /> : null}
      <TotalBar isView={isView} costBlocks={costBlocks} />
    </AdvanceTemplateLayout>
  );
}

/** A form fills its holder; without one each, the card's forms would share its height equally. */
function Section<Values extends FieldValues>(props: QuickFormProps<Values, Values>) {
  return (
    <View>
      <QuickForm {...props} />
    </View>
  );
}

function RecordsButton() {
  const navigation = useAppNavigation();
  const count = useModel(dailyReport, (state) => state.count);
  function open() {
    // The first push takes the focus away from this screen, so a quick second press stops here
    // instead of stacking another list.
    if (!navigation.isFocused()) return;
    // Set before the push, so that the list screen finds its tab in the store when it first
    // renders.
    dailyReport.update({ formType: 'add', tabIdx: 1 });
    navigation.push('DailyReport');
  }
  return <HeaderLink label="报销记录" count={count} style={styles.action} onPress={open} />;
}

/**
 * Has a send of its own, so no form is read or validated when a claim is scrapped.
 */
function ScrapButton({ id }: { id?: ClaimId }) {
  const navigation = useAppNavigation();
  const goBack = useBackStep();
  const [scrap, isScrapping] = useSend(updateDailyCostApplyToScrap, {
    about: id,
    reread: showClaimChange,
    mark: HARMLESS_TWICE,
    tell: '',
    onDone: () => popToIfExistsElseNavigate(navigation, 'DailyReport'),
  });
  // Only the confirm button sends. Cancel has no handler and leaves the claim as it is.
  const ask = () =>
    alert({
      title: '是否废弃选项?',
      buttons: [
        { text: '确定', onPress: () => void scrap({ id }) },
        { text: '取消', style: 'cancel' },
      ],
    });
  return (
    <>
      <HeaderLink label="废弃该条" style={styles.action} onPress={ask} />
      <Loading loading={isScrapping} onBack={goBack} />
    </>
  );
}

const styles = StyleSheet.create({ action: { color: color.font.textInBg } });
