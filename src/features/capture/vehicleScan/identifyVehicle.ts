import { messageOf } from '@/core/errorMessage';
import { isRefusal } from '@/core/http/envelope';
import { basicData } from '@/core/models/basicData';
import type { CarType, ScanPageParams } from '@/core/scanPage';
import { checkCarTrailerInventory } from '@/features/inventory/check/model';
import { tireService } from '@/features/repair/tyre/model';
import { isTrailerNumber } from '@/features/tasks/rules';
import { carTrailer } from '@/features/trailers/lookup/model';
import type { Code } from '@/platform/camera/types';

export interface VehicleDemands
  extends Pick<ScanPageParams, 'carType' | 'useRedavOzur' | 'tireServiceCheck' | 'isAnnual'> {
  /** Leaves it to the server, which is told the wanted kind, to refuse the QR code of the other. */
  trustQrKind?: boolean;
}

export interface IdentifiedVehicle {
  data: string;
  type: 'MODIFY_QR_CODE' | 'MODIFY_BAR_CODE' | 'MODIFY_CRAFT';
}

/** The vehicle, or what to tell the user. */
export type Identification = IdentifiedVehicle | { refusal: string };

export const SCAN_PROMPTS = { HEAD: '请扫车头二维码', HANGING: '请扫车挂二维码', '': '' } satisfies Record<
  CarType,
  string
>;

async function refusalByServer(carTrailerId: string, { isAnnual, useRedavOzur, tireServiceCheck }: VehicleDemands) {
  try {
    if (isAnnual) await basicData.checkCarTrailerIdV2({ carTrailerId });
    if (!useRedavOzur) await basicData.checkCarTrailerId({ carTrailerId });
  } catch (error) {
    return messageOf(error);
  }
  try {
    if (tireServiceCheck) await tireService.checkWhetherCanOrder({ brokenCarId: carTrailerId });
  } catch (error) {
    return isRefusal(error) ? '非vava服务车辆，请联系车队或其他供应商' : '车辆校验失败，请检查网络后重试';
  }
}

function refusalByKind(id: string, wanted: CarType = '') {
  const kind = isTrailerNumber(id) ? 'HANGING' : 'HEAD';
  return kind === wanted ? undefined : SCAN_PROMPTS[wanted];
}

async function check(
  data: string | null | undefined,
  type: IdentifiedVehicle['type'],
  demands: VehicleDemands,
): Promise<Identification> {
  if (!data) return { refusal: '识别失败' };
  const refusal = (await refusalByServer(data, demands)) ?? refusalByKind(data, demands.carType);
  return refusal ? { refusal } : { data, type };
}

/** A QR code is decoded by the server; any other code is taken for a chassis number and looked up. */
export async function identifyByCode({ data, type }: Code, demands: VehicleDemands) {
  const { carType = '', trustQrKind } = demands;
  if (type.includes('QR')) {
    const decoded = await checkCarTrailerInventory.decodeCar({ carTrailerId: data, carType });
    return check(decoded?.data?.carTrailerId, 'MODIFY_QR_CODE', { ...demands, carType: trustQrKind ? '' : carType });
  }
  const found = await carTrailer.selectTrailerByPda({ underpanNo: data });
  return check(found?.data, 'MODIFY_BAR_CODE', { ...demands, isAnnual: false });
}

/** The kind is not tested: only vehicles of the wanted one were on offer. */
export const identifyByHand = (id: string, demands: VehicleDemands) =>
  check(id, 'MODIFY_CRAFT', { ...demands, carType: '' });
