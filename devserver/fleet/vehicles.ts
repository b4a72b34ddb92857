export const fleets = [
  { id: 11, fleetName: '上海一车队' },
  { id: 12, fleetName: '苏州车队' },
  { id: 21, fleetName: '安捷物流车队' },
] as const;

const [shanghai, suzhou, contracted] = fleets;

const tractor = (id: string, serial: number, fleet: (typeof fleets)[number], length = 6.9) => ({
  /** The plate. */
  id,
  vin: `LFWSRXSJ5M1F${serial}`,
  length,
  fleetId: fleet.id,
  fleetName: fleet.fleetName,
  own: fleet !== contracted,
  mileage: 286_420 + (serial - 20481) * 1370,
});

const trailer = (id: string, serial: number, length: number, volume: number) => ({
  /** The plate. */
  id,
  vin: `LJRC14380N20${serial}`,
  length,
  volume,
});

/** The first four are driven by the demo's driver, the co-driver, the fleet leader and the external driver. */
export const tractors = [
  tractor('沪DA1286', 20481, shanghai),
  tractor('沪DB5072', 20482, shanghai),
  tractor('沪DC3915', 20483, shanghai),
  tractor('皖KM6638', 20484, contracted),
  tractor('苏EH7351', 20485, suzhou),
  tractor('苏EJ2049', 20486, suzhou, 9.6),
] as const;

export const trailers = [
  trailer('沪K8216挂', 31051, 16.5, 135),
  trailer('沪K3579挂', 31052, 16.5, 135),
  trailer('沪L0642挂', 31053, 14.6, 115),
  trailer('皖K9127挂', 31054, 14.6, 115),
  trailer('苏E4468挂', 31055, 13.75, 105),
] as const;

const CAR_TYPES = ['17.5米', '17.5米', '13.7米', '13.7米', '17.5米', '9.6米'];

/** A truck's type goes by the length of the load space that it carries or pulls. */
export const carTypeNameOf = (carId?: string | null) => CAR_TYPES[tractors.findIndex(({ id }) => id === carId)];
