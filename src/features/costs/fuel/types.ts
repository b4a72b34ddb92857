import type { DateValue } from '@/forms/widgets/date/dateText';
import type { LabelledValue } from '@/forms/widgets/search/SearchBar';
import type { SelectValue } from '@/forms/widgets/select/selection';
import type { FuelConfirmQrPayload, PictureChange, ReportId } from '../report/types';

export interface FuelReportParams {
  /** "input": reported on the spot with the driver's code. "makeUp": entered afterwards. */
  type: 'input' | 'makeUp';
  /** A stored report. */
  id?: ReportId;
  /** Added by the scan screen. */
  scanData?: FuelConfirmQrPayload;
}

export type FuelPhotos = Omit<PictureChange, 'id'>;

export interface FuelFigures {
  unitPrice?: string;
  number?: string;
  cost?: string;
}

/** A row that is not shown has no value; an empty one has the empty text. */
export interface FuelValues extends FuelFigures, FuelPhotos {
  carCostApplyConfigName?: LabelledValue | '';
  carId?: string;
  happenTime?: DateValue;
  happenPlace?: string;
  fuelLocation?: LabelledValue<string> | '';
  maintenanceContent?: string;
  dieselOilType?: SelectValue;
  isFull?: string;
  supplementReason?: string;
  /** Shown only. */
  aduitStatus?: string;
}
