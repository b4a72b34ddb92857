/*
 * Builds the rows of the hand-over editor as plain data from the record, the screen's variant and
 * the answers given so far. The vehicle blocks follow the content chosen at the moment, and within
 * a block the answer to the scope radio picks the list behind the plate search. No state is kept
 * here: picks leave through the callbacks in the inputs, and the caller builds the rows again from
 * its changed choices.
 */
import { toWhether, WHETHER_YES } from '@/core/enums';
import type { SelectOption } from '@/core/helpers/options';
import type { FormFieldItem } from '@/forms/FormFieldItem';
import { type Choices, checkRows, YES_OR_NO } from '../checklist/checkRows';
import { checksOf, partsOf, type VehiclePart } from '../checklist/checks';
import { partyRow, placeRow, remarkRow } from '../checklist/commonRows';
import type { HandoverRecord } from '../types';
import type { EditorVariant } from './variants';

export interface VehicleSource {
  recent: SelectOption[];
  found: SelectOption[];
  isSearching: boolean;
  search(text: string): void;
}

export interface FormInputs {
  record: HandoverRecord;
  variant: EditorVariant;
  isView: boolean;
  /**
   * The content chosen now, which may differ from the record's. It decides which vehicle blocks
   * exist.
   */
  handoverContent: string;
  handoverContentOptions: SelectOption[];
  choices: Choices;
  vehicles: Record<VehiclePart['content'], VehicleSource>;
  onHandoverContentOK(content: string): void;
  handleFormSelect(name: string, plate: string): void;
  getCurrentLocation(): void;
}

function vehicleBlock(part: VehiclePart, inputs: FormInputs): FormFieldItem[] {
  const { record, variant, isView, choices, vehicles } = inputs;
  const source = vehicles[part.content];
  const initialScope = toWhether(variant.isPickUp);
  // Until the radio is answered nothing is stored under its name, so its own initial value decides
  // and the list agrees with what the radio shows.
  const offersAll = (choices[part.scope.name] ?? initialScope) === WHETHER_YES.name;
  // While the recent vehicles are offered a search would not change the options, so the text is
  // dropped unless the variant searches eagerly.
  const search = (text: string) => {
    if (offersAll || variant.searchesEagerly) source.search(text);
  };
  const rules = { required: '请选择' };

  return [
    { type: 'radio', ...part.scope, options: YES_OR_NO, initValue: initialScope, rules },
    {
      type: 'searchBar',
      ...part.vehicle,
      rules,
      placeholder: '请选择',
      disabled: isView,
      initValue: record[part.vehicle.name],
      options: offersAll ? source.found : source.recent,
      loading: variant.searchesEagerly && offersAll && source.isSearching,
      onFocus: () => search(''),
      onChangeText: search,
      // A missing plate goes out as '', where String alone would give 'undefined' or 'null'.
      onSelected: (plate) => inputs.handleFormSelect(part.vehicle.name, String(plate ?? '')),
    },
    ...checkRows(part, { ...variant, record, choices, reader: isView ? 'viewer' : 'editor' }),
  ];
}

export function formItems(inputs: FormInputs): FormFieldItem[] {
  const { record, variant, isView } = inputs;
  return [
    ...(variant.showsTransferor ? [partyRow(record, 'transferorName')] : []),
    partyRow(record, 'receiverName'),
    {
      type: 'select',
      name: 'handoverContent',
      label: '交接内容',
      placeholder: '请选择',
      disabled: isView,
      options: inputs.handoverContentOptions,
      initValue: record.handoverContent?.name ? [record.handoverContent.name] : '',
      rules: { required: '请填写' },
      onOk: ([content = '']) => inputs.onHandoverContentOK(String(content)),
    },
    placeRow(record, inputs.getCurrentLocation),
    ...partsOf(inputs.handoverContent).flatMap((part) => vehicleBlock(part, inputs)),
    remarkRow(record, variant.isPickUp ? 'receiverRemark' : 'transferorRemark', '备注'),
  ];
}

/** A block that leaves the form loses its values, so its choices must go too. */
export function choicesWithin(content: string, choices: Choices): Choices {
  const fields = partsOf(content).flatMap((part) => [part.scope, part.vehicle, ...checksOf(part, true)]);
  // A field without an answer still gets its key, with undefined, which the ?? in vehicleBlock
  // treats as unanswered. A block that leaves and comes back thus starts from its default scope
  // again.
  return Object.fromEntries(fields.map(({ name }) => [name, choices[name]]));
}
