/*
 * Holds the drafts of the open drawer and writes them into the ledger's store as items. Confirming
 * and a photo change take the same path: the forms are validated, their values are paired with the
 * drafts, and `storeItems` puts the results into the item list. Confirming then closes the drawer,
 * while a photo change goes on to the implicit save. Both run through `inTurn`, as does removing
 * an item, because each replaces the whole list. Running totals are kept apart from the items,
 * under a key for each form.
 */
import { useEffect, useRef, useState } from 'react';
import { sleep } from '@/core/async/sleep';
import { useDebounced } from '@/core/hooks/useDebounced';
import { useLatest } from '@/core/hooks/useLatest';
import { useSingleFlight } from '@/core/hooks/useSingleFlight';
import { type Amount, toFixed } from '@/core/money';
import { useUploadScope } from '@/core/send/UploadBoundary';
import type { MultiItemFormsHandle } from '@/forms/multi/MultiItemForms';
import { finishedFileIds, isSameIdList } from '@/media/finishedFileIds';
import { toast } from '@/platform/toast';
import type { MaintainItem } from '../../reports/types';
import { DrawerMode, maintenanceDetails } from '../model';
import { INCOMPLETE_PRODUCTS } from '../rules';
import type { InTurn } from '../useTurns';
import { type Draft, type ItemValues, lacksProducts, openDraft, toItem } from './drafts';
import type { PhotoName } from './formItems';

const CONFIRM_PAUSE = 600;

export interface LedgerLink {
  isTrailer: boolean;
  /** The drawer changes the items only in its turn, since the reload after a background save replaces them all. */
  inTurn: InTurn;
  implicitSave: () => Promise<void>;
}

/**
 * Read once, when the drawer opens. The first added form takes the number of items as its key,
 * which is the position it will get: with three items stored, key 3.
 */
function readOpening() {
  const { mode, drawIndex, accountMaintainDetails, accountMaintainFormData } = maintenanceDetails.getState();
  const edited: MaintainItem | undefined = mode === DrawerMode.edit ? accountMaintainFormData : undefined;
  return { drawIndex, firstKey: accountMaintainDetails.length, edited };
}

/** The drawer's forms, and how they become the ledger's items. */
export function useItemForms({ isTrailer, inTurn, implicitSave }: LedgerLink) {
  const [{ drawIndex, firstKey, edited }] = useState(readOpening);
  const [drafts, setDrafts] = useState(() => [openDraft(firstKey, edited, isTrailer)]);
  const [editingExisting, setEditingExisting] = useState(Boolean(edited));
  const uploads = useUploadScope();
  const [isConfirming, setConfirming] = useState(false);
  const forms = useRef<MultiItemFormsHandle<ItemValues>>(null);
  const latest = useLatest(drafts);
  const lastPhotos = useRef(new Map<string, string[]>());

  useEffect(() => () => maintenanceDetails.resetState('accountMaintainFormData'), []);

  // An edited item keeps its total under its own position. With five items and the third being
  // edited, the draft's key is 5 but the total belongs to 2.
  const totalKeyOf = (key: number) => (edited ? drawIndex : key);

  // Text that is no number leaves `total` undefined, while `totalCost` still keeps what was typed.
  function setTotal(key: number, cost: Amount) {
    const total = Number.isNaN(Number(cost)) ? undefined : toFixed(cost);
    const { accountMaintainTotal: totals } = maintenanceDetails.getState();
    maintenanceDetails.update({
      accountMaintainTotal: { ...totals, [totalKeyOf(key)]: { total, totalCost: String(cost) } },
    });
  }

  /** Every form with its values; nothing when one shows an error or the drawer has closed. */
  async function readValidForms(isPressed = false) {
    const handle = forms.current;
    await handle?.checkFormsValidate(isPressed);
    if (!handle || (await handle.checkFormsErrors())) return undefined;
    const allValues = await handle.getFormsValues();
    // `latest` is read because forms may have been added or deleted during the awaits above.
    // Drafts and values are matched by position, and a draft without values is skipped.
    return latest.current.flatMap((draft, index) => {
      const values = allValues[index];
      return values ? [{ draft, values }] : [];
    });
  }

  // Stores all the forms or none: the product check comes before the first write. The drawer may
  // have closed since the values were read, so the handle is looked at again.
  function storeItems(filled: { draft: Draft; values: ItemValues }[]) {
    if (!forms.current) return false;
    if (filled.some(({ draft }) => lacksProducts(draft))) {
      toast.error(INCOMPLETE_PRODUCTS);
      return false;
    }
    const items = [...maintenanceDetails.getState().accountMaintainDetails];
    for (const { draft, values } of filled) {
      // Looked up by `itemKey`, since a reload may have moved the item. An unknown key gives -1,
      // so the item is appended and `toItem` gets nothing to replace.
      const stored = items.findIndex(({ itemKey }) => itemKey === draft.itemKey);
      const position = stored < 0 ? items.length : stored;
      const item = toItem(draft, values, items[position]);
      items[position] = item;
      setTotal(draft.key, item.totalCost);
    }
    maintenanceDetails.update({ accountMaintainDetails: items });
    return true;
  }

  function removeStoredItem({ itemKey }: Draft) {
    const { accountMaintainDetails: items } = maintenanceDetails.getState();
    maintenanceDetails.update({ accountMaintainDetails: items.filter((item) => item.itemKey !== itemKey) });
  }

  async function saveInBackground() {
    const filled = await readValidForms();
    if (!filled || !storeItems(filled)) return;
    setEditingExisting(true);
    await implicitSave();
  }

  // Uploads are asked about again after the pause, because one may have begun meanwhile. On
  // success the confirming state stays on while the drawer closes.
  async function storeAndClose() {
    if (uploads.refuses()) return;
    const filled = await readValidForms(true);
    if (!filled) return;
    setConfirming(true);
    await sleep(CONFIRM_PAUSE);
    if (!uploads.refuses() && storeItems(filled)) maintenanceDetails.update({ drawVisible: false });
    else setConfirming(false);
  }

  const [confirm] = useSingleFlight(async () => {
    // Asked at once too, since the turn may be long in coming.
    if (!uploads.refuses()) await inTurn(storeAndClose);
  });
  const onCostChangeText = useDebounced((key: number, text: string) => {
    if (drafts.some((draft) => draft.key === key)) setTotal(key, text);
  });

  return {
    forms,
    drafts,
    edited,
    editingExisting,
    isConfirming,
    confirm,
    totalKeyOf,
    onCostChangeText,

    changeDraft: (key: number, change: (draft: Draft) => Draft) =>
      setDrafts((held) => held.map((draft) => (draft.key === key ? change(draft) : draft))),

    // One more than the last key, or `firstKey` when no form is left: 3, 4, 5 and, once all are
    // deleted, 3 again.
    addForm: () => setDrafts((held) => [...held, openDraft((held.at(-1)?.key ?? firstKey - 1) + 1)]),

    /** An edited item outlives its form; an added one does not. */
    deleteForm(deleted: Draft) {
      const { key } = deleted;
      setDrafts((held) => held.filter((draft) => draft.key !== key));
      if (edited) return;
      // The total goes at once, while the item itself waits for its turn.
      const { [key]: _, ...accountMaintainTotal } = maintenanceDetails.getState().accountMaintainTotal;
      maintenanceDetails.update({ accountMaintainTotal });
      void inTurn(() => removeStoredItem(deleted));
    },

    /** A photo field first reports the list that it starts with, which is no change. */
    onPhotoChange({ itemKey }: Draft, list: string[], name: PhotoName) {
      const field = `${itemKey}/${name}`;
      const before = lastPhotos.current.get(field);
      const ids = finishedFileIds(list);
      lastPhotos.current.set(field, ids);
      // Only finished uploads are compared, so one still running starts no save. An empty first
      // list counts as known, so the first photo added to it does.
      if (before && !isSameIdList(before, ids)) void inTurn(saveInBackground);
    },
  };
}
