/*
 * Answers questions about tractors and trailers by plate: searches, ownership, fleet, existence
 * and photo recognition. The records are built once from the fleet lists, while recognition is
 * state that is read anew at each request. Lookups that need one exact vehicle refuse when it is
 * missing; searches go through like.
 */
import { carTypeNameOf, tractors, trailers } from '../../fleet/vehicles';
import { bare, refuse } from '../../framework/answers';
import { defineEndpoints, defineState, type Fields } from '../../framework/feature';
import { like } from '../../framework/rows';

/** What plate recognition reads from the next photo; null makes it fail. */
export const recognition = defineState<{ plate: string | null }>(() => ({ plate: trailers[0].id }));

const vehicles = [...tractors, ...trailers];

/**
 * parseFloat takes the number at the start of the type name, so a name that begins with 17.5 gives
 * 17.5; without such a number the length is NaN.
 */
const typedCars = tractors.map((car) => ({ ...car, length: Number.parseFloat(carTypeNameOf(car.id) ?? '') }));

const trailerRecords = trailers.map((trailer) => ({
  ...trailer,
  carriageMaterial: { key: 1, name: 'CARRIAGE_ALUMINIUM', value: '铝合金' },
  tyreType: { key: 1, name: 'TYRE_TUBELESS', value: '真空胎' },
}));

const plates = ({ carTrailerId }: Fields) => like(vehicles, carTrailerId, 'id').map(({ id }) => id);
const tractor = (carId?: string) => tractors.find(({ id }) => id === carId) ?? refuse('车辆不存在');

/**
 * Success returns nothing; the refusal is the only signal.
 */
function checkPlate({ carTrailerId }: Fields) {
  if (!vehicles.some(({ id }) => id === carTrailerId)) refuse('车牌号不存在');
}

export const vehicleEndpoints = defineEndpoints(({ form, use }) => {
  const pub = '/api/basicDataPub';
  // State is read inside the function, so a plate changed between two photos counts for the next
  // one.
  const readPlate = () => ({ number: use(recognition).plate ?? refuse('未识别到车牌'), color: 'yellow' });

  form(`${pub}/car/selectByCarLike`, ({ id }) => like(tractors, id, 'id'));
  form(`${pub}/car/selectByIdAndType`, ({ id }) => like(typedCars, id, 'id'));
  // Trailers are tested first, because tractor() would refuse their plates. They get the fleet of
  // the first tractor.
  form(`${pub}/car/selectCarrierAndFleetByCarId`, ({ carId }) => ({
    crFleetName: trailers.some(({ id }) => id === carId) ? tractors[0].fleetName : tractor(carId).fleetName,
  }));
  form(`${pub}/isOwnCar`, ({ carId }) => tractor(carId).own || refuse('该车辆不是自有车'));
  form(`${pub}/trailer/selectTrailerId`, ({ id }) => bare(like(trailerRecords, id, 'id')));
  form(`${pub}/carTrailerInventory/selectCarTrailer`, plates);
  form(`${pub}/carTrailerInventory/selectCarTrailerId`, plates);
  form('/api/check/checkCarTrailerId', checkPlate);
  form('/api/check/checkCarTrailerIdV2', checkPlate);
  form('/api/orderModify/getCarTrailerIdByImgId', readPlate);
  form('/api/orderModify/getTrailerNoByImgId', readPlate);
});
