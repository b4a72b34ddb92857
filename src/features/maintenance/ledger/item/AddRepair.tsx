/*
 * Fills the item drawer with one form per draft, a table of parts in each, and a footer with the
 * total. The drafts come from `useItemForms`, which also handles adding, deleting and confirming
 * them; row changes are made here and written back through `changeDraft`. One search layer serves
 * the part rows of all forms, and `pickTarget` remembers which row it was opened for. Subtotals
 * and total are read from the model, not summed from the drafts here.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/Text';
import { color, common, size } from '@/components/theme';
import { toWhether } from '@/core/enums';
import { useUser } from '@/core/hooks/useUser';
import { toFixed } from '@/core/money';
import { useModel } from '@/core/store/hooks';
import { MultiItemForms } from '@/forms/multi/MultiItemForms';
import { SearchBarLayer } from '@/forms/widgets/search/SearchBarLayer';
import { QelButton } from '@/newcomponents/QelButton';
import { toast } from '@/platform/toast';
import { formatProductLabel } from '../../reports/ownParts';
import { splitIdName } from '../../shared/idName';
import { AddButton } from '../AddButton';
import { maintenanceDetails } from '../model';
import { grandTotal } from '../rules';
import { type Draft, withAnswer } from './drafts';
import { formItems } from './formItems';
import { ProductDetailTable } from './ProductDetailTable';
import { emptyProductRow, type ProductRow, withHourCost, withProduct, withQuantity } from './productRows';
import { type LedgerLink, useItemForms } from './useItemForms';
import { useProductSearch } from './useProductSearch';

/**
 * `stationMissingStorageZone` stops the part search, as there is no stock area to look in.
 */
interface Props extends LedgerLink {
  isView: boolean;
  warehouseArea: string;
  stationMissingStorageZone: boolean;
}

/** The drawer's content, in which items are added to the ledger or one of them is changed. */
export function AddRepair({ isView, warehouseArea, stationMissingStorageZone, ...ledger }: Props) {
  const natures = useModel(maintenanceDetails, (state) => state.carCostApplyConfigNameOptions);
  const totals = useModel(maintenanceDetails, (state) => state.accountMaintainTotal);
  const siteName = useUser()?.siteName;
  const { products, isSearching, search, searchTyped } = useProductSearch(warehouseArea);
  const { drafts, changeDraft, ...items } = useItemForms(ledger);
  // Set while the search layer is open, and undefined closes it. The form key is needed besides
  // the row, because rows are held per draft.
  const [pickTarget, setPickTarget] = useState<{ formKey: number; row: ProductRow }>();

  // Passes the draft through `withAnswer` with its present answer after each row change, just as a
  // change of the answer does, so that rows and answer are brought together in one way. `change`
  // gets the rows held at that moment, not those of an earlier render.
  const changeRows = (key: number, change: (rows: ProductRow[]) => ProductRow[]) =>
    changeDraft(key, (draft) => withAnswer({ ...draft, rows: change(draft.rows) }, draft.ownMatFlag));
  // Replaces the row with the same `rowId` and leaves the order alone. If that row is gone by now,
  // nothing changes.
  const putRow = (key: number, row: ProductRow) =>
    changeRows(key, (rows) => rows.map((other) => (other.rowId === row.rowId ? row : other)));

  // The search layer works with text values, so the ids are compared as text: a `matId` of 15
  // matches "15". If the product is no longer among the search results, the row stays as it was,
  // and the layer closes either way.
  function chooseProduct(productId: string) {
    const product = products.find(({ matId }) => String(matId) === productId);
    if (product && pickTarget) putRow(pickTarget.formKey, withProduct(pickTarget.row, product, warehouseArea));
    setPickTarget(undefined);
  }

  const renderProductTable = ({ key, rows }: Draft) => (
    <ProductDetailTable
      rows={rows}
      disabled={isView}
      onAdd={() => changeRows(key, (held) => [...held, emptyProductRow()])}
      onDelete={(row) => changeRows(key, (held) => held.filter(({ rowId }) => rowId !== row.rowId))}
      onProductPress={(row) => {
        // The user can't mend this in the form, so the message sends them to head office and the
        // layer stays closed.
        if (stationMissingStorageZone) toast.error('请联系总部维护该服务站对应的库区');
        else setPickTarget({ formKey: key, row });
      }}
      onNumberChange={(row, text) => putRow(key, withQuantity(row, text))}
      onHourCostChange={(row, text) => putRow(key, withHourCost(row, text))}
    />
  );

  // Binds the draft first and takes the form's key later, from MultiItemForms. The fields are
  // built anew on each render, so they follow the draft's current rows and nature.
  const fieldsOf = (draft: Draft) => (key: number) =>
    formItems(draft, {
      item: items.edited,
      natures,
      siteName,
      isView,
      ownMatDisabled: ledger.isTrailer,
      productTable: renderProductTable(draft),
      onCostChangeText: (text) => items.onCostChangeText(key, text),
      // When the chosen value yields no name, the nature held so far is kept rather than blanked.
      onCarCostApplyConfigOk: (value) =>
        changeDraft(key, (held) => ({ ...held, nature: splitIdName(value).name || held.nature })),
      onPhotoChange: (fileIds, name) => items.onPhotoChange(draft, fileIds, name),
      deleteForm: () => items.deleteForm(draft),
    });

  // Keys and field builders are both mapped from `drafts`, so the two arrays agree in length and
  // order. The subtotal finds its entry through `totalKeyOf`, and a missing or zero total shows as
  // "--". The "+" button is left out while an existing item is being changed, since the drawer
  // then deals with that item alone.
  return (
    <>
      <MultiItemForms
        ref={items.forms}
        keyboardShouldPersistTaps="handled"
        formsNum={drafts.map(({ key }) => key)}
        formDatas={drafts.map(fieldsOf)}
        formExtra={(key) => (
          <Text style={styles.subtotal}>{`合计：${totals[items.totalKeyOf(key)]?.total || '--'}元`}</Text>
        )}
        onItemChange={(key, name, value) => {
          // Only the question about own parts affects the draft here; anything but "WHETHER_YES"
          // counts as no. The cost, nature and photos have callbacks of their own in the fields.
          if (name === 'ownMatFlag') changeDraft(key, (draft) => withAnswer(draft, toWhether(value === 'WHETHER_YES')));
        }}
      />
      {isView || items.editingExisting ? null : <AddButton label="+" onPress={items.addForm} />}
      <View style={styles.footer}>
        <Text style={styles.total}>{`总计: ${toFixed(grandTotal(totals))}元`}</Text>
        {isView ? null : (
          <QelButton style={styles.confirm} loading={items.isConfirming} onPress={items.confirm}>
            确定
          </QelButton>
        )}
      </View>
      <SearchBarLayer
        visible={Boolean(pickTarget)}
        loading={isSearching}
        options={products.map((product) => ({ label: formatProductLabel(product), value: String(product.matId) }))}
        onFocus={search}
        onChangeText={searchTyped}
        onChange={chooseProduct}
        onCancel={() => setPickTarget(undefined)}
      />
    </>
  );
}

/**
 * The total takes the width that the fixed confirm button leaves, and `minHeight` keeps the footer
 * from shrinking when that button is absent.
 */
const styles = StyleSheet.create({
  subtotal: { marginHorizontal: 12, marginBottom: 8, textAlign: 'right', fontSize: size.minor },
  footer: { ...common.borderTop, minHeight: 50, flexDirection: 'row', alignItems: 'center' },
  total: { flex: 1, paddingHorizontal: 12, fontWeight: size.midWeight, color: color.font.textEmphasisTips },
  confirm: { width: 130 },
});
