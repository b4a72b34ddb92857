/*
 * Collects the widgets in one table under the names that schema entries resolve to. Most
 * components pass through `Wrap`, while `map`, `list` and `request` are entered as they are. The
 * names are plain lookup keys that schemas and the mapping in getWidgetName refer to as strings,
 * so a renamed key is no longer found by them.
 */
import { Wrap } from './Wrap';
import { Address } from './widgets/Address';
import { CheckBoxs, CityPicker, Radios, Segments, Select } from './widgets/choices';
import { ListFrame, MapFrame } from './widgets/containers';
import { Datetimepicker } from './widgets/Datetimepicker';
import { Input } from './widgets/Input';
import { MultiSign } from './widgets/MultiSign';
import { NumberInput } from './widgets/NumberInput';
import { Press } from './widgets/Press';
import { Request } from './widgets/Request';
import { Scan } from './widgets/Scan';
import { SearchBar } from './widgets/SearchBar';
import { TulvTextarea } from './widgets/TulvTextarea';
import { TulvMediaMultiUpload, TulvMediaUpload, TulvMultiUpload, TulvUpload } from './widgets/uploads';

/** The widgets by name. An entry's `props` are type-checked against the properties of its widget here. */
export const widgets = {
  input: Wrap(Input),
  textarea: Wrap(TulvTextarea),
  select: Wrap(Select),
  searchBar: Wrap(SearchBar),
  datetimepicker: Wrap(Datetimepicker),
  upload: Wrap(TulvUpload),
  multiUpload: Wrap(TulvMultiUpload),
  mediaUpload: Wrap(TulvMediaUpload),
  mediaMultiUpload: Wrap(TulvMediaMultiUpload),
  radio: Wrap(Radios),
  checkbox: Wrap(CheckBoxs),
  map: MapFrame,
  list: ListFrame,
  request: Request,
  press: Wrap(Press),
  address: Wrap(Address),
  number: Wrap(NumberInput),
  cityPicker: Wrap(CityPicker),
  multiSign: Wrap(MultiSign),
  segmentedControl: Wrap(Segments),
  scan: Wrap(Scan),
};

/**
 * Follows the table by itself when a widget is added. It is worked out once, when the module
 * loads, from the names above.
 */
export const defaultWidgetNameList = Object.keys(widgets);
