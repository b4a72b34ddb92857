/*
 * Fetches look-up data for forms and keeps the answers as ready-made options in one shared state.
 * Most effects are built by `keeping`, which calls an endpoint, turns a successful answer into a
 * patch of the state and returns the whole answer to the caller. Others merge their result by code
 * or order kind, go through `tulvFetch`, or pass straight to the endpoint and store nothing.
 * Several effects fill the same list, so a screen sees what the last of them stored.
 */
import * as api from '../api/basicData';
import * as files from '../api/files';
import * as orderModify from '../api/orderModify';
import * as planning from '../api/orderPlanning';
import * as versions from '../api/versions';
import { latestOnly } from '../async/latestOnly';
import type { EnumGroups, EnumRecord } from '../enums';
import { type SelectOption, textOption } from '../helpers/options';
import { type Answer, dataOf, isSuccess, tulvFetch } from '../http/envelope';
import { defineModel } from '../store/defineModel';

/** Results by order kind, such as "branch" or "empty". */
type ByKind<Result> = Partial<Record<string, Result>>;

const initialState = {
  enumDatas: {} as EnumGroups,
  fileList: [] as files.FileRecord[],
  carIdList: [] as SelectOption[],
  trailerIdList: [] as SelectOption[],
  trailerList: [] as SelectOption[],
  carTrailerList: [] as SelectOption[],
  selectChoiceList: [] as SelectOption<number>[],
  driverList: [] as SelectOption<number>[],
  validDriverList: [] as SelectOption[],
  driverBankInfo: null as api.DriverBankInfo | null,
  costList: [] as SelectOption<number>[],
  /** Complete, whatever has been searched for since. */
  allCostItems: [] as SelectOption<number>[],
  selectAuditedCostItemList: [] as api.CostItemConfig[],
  punishCheckpointList: [] as SelectOption[],
  punishBrigadeList: [] as SelectOption[],
  tulvData: [] as SelectOption[],
  allocationListByNameLike: [] as SelectOption[],
  originAllocationListByNameLike: [] as api.Location[],
  locationList: [] as SelectOption[],
  locationAddress: [] as SelectOption[],
  originSiteNameList: [] as api.Site[],
  siteNameList: [] as SelectOption<number>[],
  scheduleList: [] as SelectOption<number>[],
  /** In metres. */
  distance: {} as ByKind<string>,
  scheduleFeature: {} as ByKind<EnumRecord | null>,
  oilConsumption: {} as ByKind<planning.OilConsumption | null>,
  examplePic: {} as NonNullable<api.ExamplePictures['pic']>,
  exampleUploadCount: {} as NonNullable<api.ExamplePictures['uploadCount']>,
  /** The vehicle that the counts were given for. */
  exampleCarTrailerId: undefined as string | undefined,
  homeRefreshing: false,
};

/**
 * Derived from the initial values, which is why the empty ones carry a cast: it gives them the
 * element type that a bare empty list or object lacks. A new field needs an entry there and
 * nothing here.
 */
type State = typeof initialState;

export const idOption = ({ id }: { id: string }) => textOption(id);
/**
 * The value is the code. `selectAllocationListByNameLike` builds its options from the name alone,
 * yet fills the same `allocationListByNameLike` as the variant by code, so what a chosen value
 * means depends on which of the two the screen called.
 */
const locationOption = ({ code, name }: api.Location): SelectOption => ({ value: code, label: name });

/**
 * Parts that are missing leave no stray dash: with name Li, number 1001 and fleet North the label
 * is "Li-1001-North", and without the number "Li-North".
 */
export const driverOption = ({ id, driverName, empId, fleetName }: api.Driver): SelectOption<number> => ({
  value: id,
  label: [driverName, empId, fleetName].filter(Boolean).join('-'),
});

/**
 * The value packs three parts in a fixed order, as in "Li|1001|7". Without an employee number it
 * is "Li||7": the empty middle part keeps the id in third place. The label leaves the id out.
 */
const validDriverOption = ({ id, driverName, empId }: api.Driver): SelectOption => ({
  value: `${driverName}|${empId ?? ''}|${id}`,
  label: empId ? `${driverName}|${empId}` : driverName,
});

/** The look-ups that many screens share. */
export const basicData = defineModel('basicData', {
  state: initialState,
  keep: ['enumDatas'],
  effects: ({ update, getState }) => {
    /** Keeps a successful answer, unless a later call (the next letter typed) has overtaken it. */
    const keeping = <Payload, Data>(
      endpoint: (payload: Payload) => Promise<Answer<Data>>,
      toPatch: (data: Data | undefined, payload: Payload) => Partial<State>,
    ) =>
      latestOnly(async (payload: Payload, isCurrent) => {
        const answer = await endpoint(payload);
        // Turning null into undefined matters: only undefined triggers the default parameters of
        // the `toPatch` functions, so a successful answer without data empties a list instead of
        // failing on `map`. An unsuccessful answer leaves the state as it was, and the caller has
        // to look at the returned answer to notice.
        if (isSuccess(answer) && isCurrent()) update(toPatch(answer.data ?? undefined, payload));
        return answer;
      });

    // Leaves the judgement of the answer to `tulvFetch` and stores nothing; the result goes to the
    // caller alone.
    const rejecting =
      <Payload, Data>(endpoint: (payload: Payload) => Promise<Answer<Data>>) =>
      (payload: Payload) =>
        tulvFetch(endpoint, payload);

    /** The place whose authorities are on offer. */
    let punishPlace = '';
    // Checkpoints and brigades come from the same endpoint but are wrapped separately. With one
    // wrapper for both, a look-up of brigades would overtake a running one of checkpoints, and its
    // list would never be stored.
    const loadCheckpoints = keeping(api.selectPunishChoice, (names = []) => ({
      punishCheckpointList: names.map(textOption),
    }));
    const loadBrigades = keeping(api.selectPunishChoice, (names = []) => ({
      punishBrigadeList: names.map(textOption),
    }));

    return {
      async selectEnumsByCode(payload: { codes: api.EnumCodes }) {
        const answer = await api.selectEnumsByCode(payload);
        // A group without values comes as null.
        const groups = Object.entries(dataOf(answer) ?? {}).map(([code, records]) => [code, records ?? []]);
        // Merges by code: with groups A and B in the state, an answer that holds only B as null
        // leaves A alone and makes B an empty list. The state is read after the answer has come,
        // so groups stored meanwhile by a parallel call survive. An answer without groups changes
        // nothing.
        if (groups.length > 0) update({ enumDatas: { ...getState().enumDatas, ...Object.fromEntries(groups) } });
        return answer;
      },

      selectByCarLike: keeping(api.selectByCarLike, (cars = []) => ({ carIdList: cars.map(idOption) })),
      selectTrailerId: keeping(orderModify.selectTrailerId, (trailers = []) => ({
        trailerList: trailers.map(idOption),
      })),
      selectCommonTrailerId: latestOnly(async (payload: { id?: string }, isCurrent) => {
        // This endpoint gives the bare list and not an envelope, so `keeping` does not fit.
        // Without a list the earlier options stay, and the caller gets no value in either case.
        const trailers = await api.selectCommonTrailerId(payload);
        if (isCurrent() && trailers) update({ trailerIdList: trailers.map(idOption) });
      }),
      selectCarTrailer: keeping(api.selectCarTrailer, (ids = []) => ({ carTrailerList: ids.map(textOption) })),
      selectCarTrailerId: keeping(api.selectCarTrailerId, (ids = []) => ({ carTrailerList: ids.map(textOption) })),
      // Gives the caller just the fleet name, or an empty text when there is none, and leaves the
      // state alone.
      selectCarrierAndFleetByCarId: async (payload: { carId: string }) =>
        dataOf(await api.selectCarrierAndFleetByCarId(payload))?.crFleetName ?? '',
      selectAnnexByGroupName: keeping(api.selectAnnexByGroupName, (examples, { carTrailerId }) => ({
        exampleCarTrailerId: carTrailerId,
        examplePic: examples?.pic ?? {},
        exampleUploadCount: examples?.uploadCount ?? {},
      })),

      getSelectChoiceList: keeping(api.selectChoiceList, (fleets = []) => ({
        selectChoiceList: fleets.map(({ id, fleetName }) => ({ value: id, label: fleetName })),
      })),
      selectDriverList: keeping(orderModify.selectDriverList, (drivers = []) => ({
        driverList: drivers.map(driverOption),
      })),
      selectValidDriverListByNameLike: keeping(api.selectValidDriverListByNameLike, (drivers = []) => ({
        validDriverList: drivers.map(validDriverOption),
      })),
      fetchDriverBankInfo: keeping(api.fetchDriverBankInfo, (driver) => ({ driverBankInfo: driver ?? null })),

      selectAuditedCostItemList: keeping(api.selectAuditedCostItemList, (items = []) => ({
        selectAuditedCostItemList: items,
      })),
      selectEffectCostNameList: keeping(api.selectEffectCostNameList, (items = [], { costItemName: searched }) => {
        const costList = items.map(({ id, costItemName }) => ({ value: id, label: costItemName }));
        // Only a call without a search text gives the complete list, so only that one may replace
        // `allCostItems`. A search for some name narrows `costList` and leaves the other as it
        // was.
        return searched ? { costList } : { costList, allCostItems: costList };
      }),
      selectPunishChoice(query: api.PunishQuery) {
        // Both lists belong to one place. When the place changes they are emptied before the
        // request goes out, so that the authorities of the former place are not on offer while the
        // new ones load. A query for the same place leaves them standing until its answer comes.
        if (query.happenPlace !== punishPlace) update({ punishCheckpointList: [], punishBrigadeList: [] });
        punishPlace = query.happenPlace;
        // Every type of configuration other than the checkpoint one is loaded as brigades.
        return query.configType === 'COST_APPLY_PUNISH_CHECKPOINT_CONFIG'
          ? loadCheckpoints(query)
          : loadBrigades(query);
      },

      selectAllocationListByNameLike: keeping(api.selectAllocationListByNameLike, (centres = []) => ({
        originAllocationListByNameLike: centres,
        allocationListByNameLike: centres.map(({ name }) => textOption(name)),
      })),
      selectAllocationListByNameLikeCode: keeping(api.selectAllocationListByNameLike, (centres = []) => ({
        allocationListByNameLike: centres.map(locationOption),
      })),
      tulv: keeping(api.selectAllocationListByNameLike, (centres = []) => ({ tulvData: centres.map(locationOption) })),
      selectLocationListByNameLike: keeping(api.selectLocationListByNameLike, (places = []) => ({
        locationList: places.map(locationOption),
      })),
      selectLikeSiteBySiteName: keeping(api.selectLikeSiteBySiteName, (sites = []) => ({
        originSiteNameList: sites,
        siteNameList: sites.map(({ siteConfigId, siteName }) => ({ value: siteConfigId, label: siteName })),
      })),
      selectScheduleName: keeping(api.selectScheduleName, (schedules = []) => ({
        scheduleList: schedules.map(({ id, scheduleName }) => ({ value: id, label: scheduleName })),
      })),
      selectOrderLocation: latestOnly(async (payload: { province?: string; city?: string }, isCurrent) => {
        const places = await planning.selectOrderLocation(payload);
        // An address is offered only when it is the single match. With none or several the state
        // keeps what it had.
        if (isCurrent() && places?.length === 1)
          update({ locationAddress: places.map(({ address }) => textOption(address)) });
      }),

      async selectDistanceAddressList({ type, list = [] }: { type: string; list?: readonly planning.RouteLeg[] }) {
        const answer = await planning.selectDistanceAddressList(list);
        // The distance arrives in the message of the envelope, not in its data, and is kept as
        // text. It goes under its order kind, so the distances of other kinds stay.
        if (isSuccess(answer)) update({ distance: { ...getState().distance, [type]: answer.message } });
      },
      // `type` only says where the result is filed; it is taken off and the provinces alone are
      // sent. If `tulvFetch` rejects, the update is not reached and the earlier entry stays.
      async selectScheduleFeature({ type, ...provinces }: planning.ProvincePair & { type: string }) {
        const { data } = await tulvFetch(planning.selectScheduleFeature, provinces);
        update({ scheduleFeature: { ...getState().scheduleFeature, [type]: data } });
      },
      async selectOilConsumption({ type, ...car }: planning.LoadedCar & { type: string }) {
        const { data } = await tulvFetch(planning.selectOilConsumption, car);
        // Null is stored like any other result, so a kind that was looked up without success in
        // finding data differs from one never asked for, which has no entry.
        update({ oilConsumption: { ...getState().oilConsumption, [type]: data } });
      },

      getFileListByFileIds: keeping(files.getFileListByFileIds, (fileList = []) => ({ fileList })),

      checkCarTrailerId: rejecting(api.checkCarTrailerId),
      checkCarTrailerIdV2: rejecting(api.checkCarTrailerIdV2),
      selectByIdAndType: rejecting(api.selectByIdAndType),
      selectAllDriverListByNameOrEmpIdLike: rejecting(api.selectAllDriverListByNameOrEmpIdLike),
      selectCheckAppUpdateVersion: rejecting(versions.selectCheckAppUpdateVersion),

      // These keep nothing; going through the model gives them a loading flag.
      isOwnCar: api.isOwnCar,
      selectEffectByName: api.selectEffectByName,
      // Wrapped so that an argument given to the effect does not reach the endpoint.
      selectMaxMinNdrcOliPrice: () => api.selectMaxMinNdrcOliPrice(),
      getProvinceCityTree: api.getProvinceCityTree,
      getTrailerNoByImg: orderModify.getTrailerNoByImg,
      getCarTrailerIdByImgId: orderModify.getCarTrailerIdByImgId,
      uploadSingle: files.uploadSingle,
      uploadTextSingle: files.uploadTextSingle,
      uploadBatch: files.uploadBatch,
      // The same endpoint as `uploadSingle`, called with the form and nothing else.
      uploadView: (form: FormData) => files.uploadSingle(form),
      fileView: files.fileView,
      appCodeSelect: versions.appCodeSelect,
      getCurrentHotVersion: versions.getCurrentHotVersion,
      selectPdaAppUpdate: versions.selectPdaAppUpdate,
    };
  },
});
