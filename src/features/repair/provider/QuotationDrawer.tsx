/*
 * Holds the servicer's three forms in one drawer: quoting, reporting the ledger and returning the
 * task. The store's drawerType picks the form, and the quotation and the ledger share ItemList,
 * which edits the lines, shows their total and checks them before sending. Each form sends through
 * useSend with the order's id and a way to read the order again, and closes the drawer when done.
 * The ledger form also reads its ledger again, since that is kept apart from the order.
 */
import { StyleSheet } from 'react-native';
import { LoadAgain } from '@/components/LoadAgain';
import { NewDrawer } from '@/components/NewDrawer';
import { Text } from '@/components/Text';
import { color, size } from '@/components/theme';
import { showAlert } from '@/core/alerts';
import { renderOptiopns } from '@/core/helpers/options';
import { useEnumLookUp } from '@/core/hooks/useEnums';
import type { Awaiting } from '@/core/hooks/useLookUp';
import { isAnswered } from '@/core/http/envelope';
import { itsFiles } from '@/core/send/marks';
import { DrawerForm } from '@/core/send/useFormVisit';
import { useSend } from '@/core/send/useSend';
import { useModel } from '@/core/store/hooks';
import { maintenanceDetails } from '@/features/maintenance/ledger/model';
import { TulvForm } from '@/forms/schema/TulvForm';
import type { XFormSchema } from '@/forms/schema/types';
import { useFormValue, useXForm } from '@/forms/schema/useXForm';
import { saveAccount, selectRepairInfo, updateBackQuote, updateQuote } from '../orders/api';
import { repairTask } from '../orders/model';
import { actionOn } from '../orders/rules';
import type { OrderKey, RepairLedger, RepairOrder } from '../orders/types';
import { ButtonBar } from '../shared/ButtonBar';
import { CopyableNumber } from './CopyableNumber';
import { type FormItem, itemsRefusal, ledgerItems, quotationItems, toLedger, toQuotation, totalOf } from './items';
import { type ItemListType, isEditable } from './rules';
import { BUSINESS_NATURE, quotaSchema, reportSchema, returnTaskSchema } from './schemas';

interface Props {
  order: RepairOrder;
  ledger: RepairLedger | null;
  costItems: Awaiting;
}

/**
 * Does nothing when another order has been opened in the meantime, because rereadOrder compares
 * the ids first.
 */
const reread = (order: OrderKey) => repairTask.rereadOrder('servicerRepairInfo', order);
/**
 * Resets only the drawer's two fields; the order stays in the store for the screen beneath.
 */
const close = () => repairTask.resetState('quotationVisible', 'drawerType');

/** The quotation, the ledger or the return of the task. Each opening starts from what the server last sent. */
export function QuotationDrawer({ order, ledger, costItems }: Props) {
  const { quotationVisible, drawerType } = useModel(repairTask, (state) => ({
    quotationVisible: state.quotationVisible,
    drawerType: state.drawerType,
  }));
  // The JSON keys restart a form when its order or ledger changes in content, as the first items
  // are taken only at mount. A reread that brings identical data keeps the key and thus what has
  // been typed. The ledger form waits until there is a ledger.
  return (
    <NewDrawer isOpen={quotationVisible} drawerHeight="85%" closeDrawer={close}>
      <DrawerForm>
        {drawerType === 'quota' ? <QuotationForm key={JSON.stringify(order)} order={order} /> : null}
        {drawerType === 'report' ? <LoadAgain lookUps={[costItems]} /> : null}
        {drawerType === 'report' && ledger ? (
          <LedgerForm key={JSON.stringify(ledger)} order={order} ledger={ledger} />
        ) : null}
        {drawerType === 'return' ? <ReturnForm order={order} /> : null}
      </DrawerForm>
    </NewDrawer>
  );
}

/**
 * The cost natures are looked up for the select in each line; LoadAgain receives that lookup so it
 * can be repeated from within the form.
 */
function QuotationForm({ order }: { order: RepairOrder }) {
  const lookUp = useEnumLookUp(BUSINESS_NATURE);
  const natures = renderOptiopns(BUSINESS_NATURE, lookUp.enumDatas);
  const [quote] = useSend(updateQuote, {
    about: order.repairId,
    reread,
    mark: itsFiles(reread),
    onDone: close,
  });
  return (
    <>
      <LoadAgain lookUps={[lookUp]} />
      <ItemList
        type="quota"
        order={order}
        schema={quotaSchema(natures)}
        firstItems={quotationItems(order)}
        send={(items) => quote(toQuotation(items, order))}
      />
    </>
  );
}

function LedgerForm({ order, ledger }: { order: RepairOrder; ledger: RepairLedger }) {
  const costItems = useModel(maintenanceDetails, (state) => state.carCostApplyConfigNameOptions);
  // Taken from the order this form was mounted with, so later callbacks still refer to it even if
  // the store has moved on to another ledger.
  const { repairId } = order;
  // Goes through the store's selectRepairInfo, which updates the ledger on screen, unlike the
  // plain endpoint used for the mark below.
  function rereadLedger() {
    // He may be filling in another order's ledger by then.
    if (repairTask.getState().ledgerRepairId === repairId) void repairTask.selectRepairInfo({ repairId });
  }
  const [report] = useSend(saveAccount, {
    about: repairId,
    // Rereads the order and not the ledger; the ledger has its own reread in the handlers that
    // follow.
    reread: () => reread(order),
    mark: itsFiles(() => selectRepairInfo({ repairId })),
    // Not with the order: another ledger starts the form anew, which must first know what became of its own.
    onArrived: rereadLedger,
    // An answered failure stops here and leaves the ledger as it is. Only when no answer came is
    // the ledger read again, because the report may have been saved all the same.
    onFailed: (answer) => isAnswered(answer) || rereadLedger(),
    onDone: close,
  });
  return (
    <>
      {ledger.accountNo ? (
        <CopyableNumber label="维保台账单号" number={ledger.accountNo} style={styles.accountNo} />
      ) : null}
      <ItemList
        type="report"
        order={order}
        schema={reportSchema(costItems)}
        firstItems={ledgerItems(ledger)}
        send={(items) => report(toLedger(items, ledger))}
      />
    </>
  );
}

/**
 * What differs between quotation and ledger is passed in: the schema, the first items and the
 * conversion inside send. The list itself only knows the type.
 */
interface ItemListProps {
  type: ItemListType;
  order: RepairOrder;
  schema: XFormSchema;
  firstItems: FormItem[];
  send: (items: FormItem[]) => unknown;
}

function ItemList({ type, order, schema, firstItems, send }: ItemListProps) {
  // The first items seed the form once; later changes of firstItems have no effect without a new
  // key from the drawer.
  const form = useXForm(() => ({ quotedList: firstItems }));
  // Watches the lines so the total follows each edit; the empty list covers a form that has no
  // lines.
  const items = useFormValue(form, 'quotedList') ?? [];
  // When the status no longer allows editing, the same form is shown read-only and without its
  // button, so it doubles as the detail view behind the summaries.
  const editable = isEditable(order, type);

  // Runs after the schema's own validation and checks the list as a whole. A refusal is shown as
  // an alert and nothing is sent, so the entries stay as typed.
  const submit = ({ quotedList }: { quotedList: FormItem[] }) => {
    const refusal = itemsRefusal(type, quotedList, order);
    if (refusal) showAlert(refusal);
    else send(quotedList);
  };

  return (
    <>
      <TulvForm form={form} schema={schema} readOnly={!editable} onValidateSubmit={submit} />
      <Text style={styles.total}>{`总计费用: ${totalOf(type, items)}元`}</Text>
      {editable ? <ButtonBar buttons={[{ title: type === 'quota' ? '提交' : '确认', onPress: form.submit }]} /> : null}
    </>
  );
}

/**
 * Needs no key or first values, since it starts blank and takes only the id and status from the
 * order.
 */
function ReturnForm({ order }: { order: RepairOrder }) {
  const form = useXForm<{ handleRemark: string }>();
  // Unlike the two forms above, it gives no file mark, as a return carries only a remark and no
  // photos.
  const [giveBack] = useSend(updateBackQuote, {
    about: order.repairId,
    reread,
    onDone: close,
  });
  return (
    <>
      <TulvForm
        form={form}
        schema={returnTaskSchema}
        onValidateSubmit={({ handleRemark }) => giveBack({ ...actionOn(order), handleRemark })}
      />
      <ButtonBar buttons={[{ title: '提交', onPress: form.submit }]} />
    </>
  );
}

const styles = StyleSheet.create({
  accountNo: { paddingBottom: 8, textAlign: 'center', fontSize: size.minor, color: color.font.textTips },
  total: { paddingHorizontal: 16, paddingVertical: 10, textAlign: 'right', fontWeight: size.midWeight },
});
