import { useRef } from 'react';
import { useController, useWatch } from 'react-hook-form';
import { finishedFileIds } from '@/media/finishedFileIds';
import { MultiUpload } from '@/media/photo/MultiUpload';
import type { PhotoSectionField } from '../FormFieldItem';
import { awaitsFirstUpload, type FieldRules, toControllerRules } from '../fieldRules';
import { useFieldList } from './FieldListContext';
import { FieldError } from './marks';
import { slotFileId, slotNames, slotsCarryRules } from './photoSlots';

function SlotField({ name, rules, fileId }: { name: string; rules?: FieldRules; fileId: string }) {
  const { control } = useFieldList();
  useController({ control, name, rules: toControllerRules(rules), defaultValue: fileId, shouldUnregister: true });
  return null;
}

/** Spreads a list of photos over one form field per position. */
export function LegacyMultiUploadField({ item, tips }: { item: PhotoSectionField; tips?: string }) {
  const { control, setValue, trigger, isLegacy } = useFieldList();
  const names = slotNames(item);
  const rules = slotsCarryRules(item) ? item.rules : undefined;
  const held: (string | undefined)[] = useWatch({ control, name: names });
  // The control reports its list once when it first shows, which only the first library's form passes on.
  const ignoresNextList = useRef(!isLegacy);

  const storeList = (tiles: readonly string[]) => {
    if (ignoresNextList.current) {
      ignoresNextList.current = false;
      return;
    }
    // The slots are counted in finished photos, so an unfinished tile must not leave a gap among them.
    const fileIds = finishedFileIds(tiles);
    // A list that repeats the slots is none of the user's doing, and must not call up their message.
    const isChanged = names.some((_, slot) => (held[slot] ?? '') !== (fileIds[slot] ?? ''));
    names.forEach((name, slot) => {
      setValue(name, fileIds[slot] ?? '');
      if (isChanged && !awaitsFirstUpload(tiles)) trigger(name);
      item.onSourceUrlIdx?.(tiles[slot] ?? '', slot);
    });
  };

  return (
    <>
      {names.map((name, slot) => (
        <SlotField key={name} name={name} rules={rules} fileId={slotFileId(item, slot)} />
      ))}
      <MultiUpload
        uploadedValues={finishedFileIds(names.map((_, slot) => slotFileId(item, slot, held[slot])))}
        maximum={item.limit}
        disabled={item.disabled}
        tips={tips}
        newOptions={item.newOptions}
        uploadNeedMark={item.uploadNeedMark}
        uploadSize={item.uploadSize}
        singleFileMaxSize={item.singleFileMaxSize}
        enableUploadControl={item.enableUploadControl}
        onSourceUrlChange={item.onSourceUrlIdx}
        onSourceUrlsChange={storeList}
      />
      {rules ? names.map((name) => <FieldError key={name} name={name} />) : null}
    </>
  );
}
