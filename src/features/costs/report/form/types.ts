import type { CostItemConfig, PriceBounds } from '@/core/api/basicData';
import type { SelectOption } from '@/core/helpers/options';
import type { Awaiting } from '@/core/hooks/useLookUp';
import type { SearchBarField } from '@/forms/FormFieldItem';
import type { CityPath } from '@/forms/widgets/city/cityWalk';
import type { DateValue } from '@/forms/widgets/date/dateText';
import type { LabelledValue } from '@/forms/widgets/search/SearchBar';
import type { SelectValue } from '@/forms/widgets/select/selection';
import type { CostReportForm, TrafficViolationInfo } from '../types';

export interface CostApplyProps {
  /** The look-up of the stored report, where the form opens on one. */
  stored: Awaiting;
  /** The look-up of the radio rows' options. */
  enums: Awaiting;
  canUpdate: boolean;
  /** The text of the order's type. Some types fix the cost item. */
  orderType?: string;
  orderId?: CostReportForm['orderId'];
  /** The end of the order's transport, which limits the cost items. */
  finishTime?: string | null;
  isFromManageCost?: boolean;
  isNaviPage?: boolean;
}

/** A row that is not shown has no value; an empty one has the empty text. */
export interface ReportValues extends TrafficViolationInfo {
  carCostApplyConfigName?: LabelledValue | '';
  happenTime?: DateValue;
  happenPlace?: string;
  _happenPlace?: CityPath;
  cost?: string;
  number?: string;
  fuelMode?: string;
  locationConfig?: LabelledValue<string> | '';
  repairPosition?: string;
  maintenanceContent?: string;
  fuelMeterMileage?: string;
  fineType?: string;
  remark?: string;
  punishCheckpoint?: string;
  punishBrigade?: string;
  punisherName?: string;
  punishReason?: SelectValue;
  punishApplyRemark?: string;
  pointDeductDriverConfig?: LabelledValue<string> | '';
  pointDeduct?: string;
  /** These two are shown only. */
  auditStatus?: string;
  exampleImage?: string;
  [annexKey: `annex${number}Id`]: string | undefined;
}

export type SearchKey =
  'carCostApplyConfigName' | 'locationConfig' | 'pointDeductDriverConfig' | 'punishCheckpoint' | 'punishBrigade';

export interface SearchWiring
  extends Pick<SearchBarField, 'type' | 'options' | 'loading' | 'onFocus' | 'onChangeText'> {
  name: SearchKey;
}

/** What the row tables are built from. */
export interface RowContext {
  queryInfo: CostReportForm;
  /** The name of the chosen cost item. */
  currenCost: string;
  config: CostItemConfig | undefined;
  band: PriceBounds;
  needsPumpPhoto: boolean;
  filled: { cost: boolean; pointDeduct: boolean };
  renderOptiopns: (group: number) => SelectOption[];
  search: (key: SearchKey) => SearchWiring;
  clearTime: () => void;
  locate: () => void;
  /** Shows or clears the unit-price error, which stands under the fuel mode. */
  checkUnitPrice: () => undefined;
  onNoticePhoto: (fileId: string) => void;
}
