/*
 * Runs the vehicle repair workflow for drivers, fleets and service partners on one shared list of
 * orders and a map of ledgers. open creates an order and move takes it to its next status; most
 * handlers only choose the target and the fields to store. The usual path is STAY_DEAL,
 * STAY_QUOTED, STAY_AUDIT, FINISH and END, with rejections branching off. Ledgers are held apart
 * from the orders and keyed by repair id.
 */
import type {
  Application,
  Audit,
  CompletionReport,
  Fault,
  FleetApplication,
  Handling,
  OrderAction,
  Quotation,
  RepairOrder,
  RepairStatus,
  SentLedger,
  TaskReturn,
} from '@/features/repair/orders/types';
import { driverOf, drivers } from '../../fleet/people';
import { refuse } from '../../framework/answers';
import { enumOf, whether } from '../../framework/enums';
import { defineEndpoints } from '../../framework/feature';
import { byId, like, type PageQuery, paged } from '../../framework/rows';
import { blankLedger, businessNature, partners, repairIdOf, repairMode, repairState, repairStatus } from './state';

const shown = (value: string) => ({ key: 1, name: 'KIND', value });

/**
 * One description stands for every vehicle, so the lookup by carTrailerId returns the same data
 * with the requested id.
 */
const VEHICLE = {
  carBrand: '解放',
  carSubBrand: 'J7',
  carTypeId: '牵引车',
  travelCarCategory: shown('重型半挂牵引车'),
  driveForm: '6×4',
  horsepower: 560,
  displacement: 12520,
  gearboxModel: 'CA12TAX260A',
  gearboxType: shown('自动挡'),
  emissionStandard: shown('国六'),
  source: shown('国产'),
  addLiquidBuffer: whether.WHETHER_YES,
};

export const repairOrderEndpoints = defineEndpoints(({ json, form, use, clock }) => {
  const { orders, ledgers } = use(repairState);
  const orderOf = (id: unknown) => orders.find(({ repairId }) => repairId === id) ?? refuse('维修单不存在');

  // The caller must send the status it last saw. If the order has moved on since, the request is
  // refused, which stops two users from acting on the same step. The assignment below relies on
  // refuse not returning.
  function move(action: OrderAction, status: RepairStatus, fields: Partial<RepairOrder>) {
    const order = orderOf(action.repairId);
    if (order.repairStatus?.name !== action.repairStatus) refuse('维修单状态已变更，请刷新后重试');
    // The new status comes last so that fields cannot override it.
    Object.assign(order, fields, { repairStatus: repairStatus[status] });
  }

  // The length gives the next serial, as orders are never removed: eleven seeds lead to
  // WX2026060012. If driver is undefined, the three driver fields are stored as undefined.
  function open(fault: Fault, driver: Pick<RepairOrder, 'driverName' | 'driverPhone' | 'fleetName'> | undefined) {
    orders.unshift({
      ...fault,
      repairId: repairIdOf(orders.length + 1),
      repairStatus: repairStatus.STAY_DEAL,
      photosStatus: whether.WHETHER_NO,
      createTime: clock.time(),
      carBrand: VEHICLE.carBrand,
      fleetName: driver?.fleetName,
      driverName: driver?.driverName,
      driverPhone: driver?.driverPhone,
    });
  }

  for (const role of ['driver', 'fleet', 'servicer']) {
    form(`/api/carRepair/${role}/selectId`, ({ repairId }) => orderOf(repairId));
  }

  json<PageQuery>('/api/carRepair/driver/selectPage', (query, { user }) =>
    paged(like(orders, user.userName, 'driverName'), query),
  );
  // A repairId means an existing order is being sent in again, for instance after REJECT_DECLARE,
  // and it returns to STAY_DEAL. Without one, a new order is opened for the logged-in driver.
  json<Application>('/api/carRepair/driver/insertRepair', ({ repairId, repairStatus, ...fault }, { user }) =>
    repairId ? move({ repairId, repairStatus }, 'STAY_DEAL', fault) : open(fault, driverOf(user)),
  );
  // repairType is taken out only to keep it from the spread: the order stores an enum member,
  // which the submitted value would overwrite.
  json<CompletionReport>('/api/carRepair/driver/updateReport', ({ repairId, repairStatus, repairType, ...photos }) =>
    move({ repairId, repairStatus }, 'END', { ...photos, photosStatus: whether.WHETHER_YES }),
  );

  json<PageQuery>('/api/carRepair/fleet/selectPage', (query) => paged(orders, query));
  json<FleetApplication>('/api/carRepair/fleet/insertRepair', (body) => open(body, byId(drivers, body.driverId)));
  json<Handling>('/api/carRepair/fleet/updateDealRepair', (body) => {
    const { auditResult, repairType, repairStatus, servicerId, ...fields } = body;
    // Any result other than a pass, or a pass without a repair type, rejects the declaration. Past
    // this line repairType is set and can index repairMode.
    if (auditResult !== 'AUDIT_RESULT_PASS' || !repairType) return move(body, 'REJECT_DECLARE', fields);
    // With a service partner the order waits for a quotation; without one it goes straight to
    // FINISH. In that case servicerName is undefined, which also wipes a name left from an earlier
    // round.
    move(body, servicerId ? 'STAY_QUOTED' : 'FINISH', {
      ...fields,
      repairType: repairMode[repairType],
      servicerName: partners.find(({ id }) => id === servicerId)?.name,
    });
  });
  json<Audit>('/api/carRepair/fleet/updateAuditQuoted', ({ auditResult, handleRemark, ...action }) =>
    move(action, auditResult === 'AUDIT_RESULT_PASS' ? 'FINISH' : 'REJECT_QUOTED_PRICE', { handleRemark }),
  );

  // servicerName decides what partners see, so an order enters this list once a partner is
  // assigned and leaves it when the task is returned.
  json<PageQuery>('/api/carRepair/servicer/selectPage', (query) =>
    paged(
      orders.filter((order) => order.servicerName),
      query,
    ),
  );
  form('/api/carRepair/servicer/selectSerCarInfo', ({ carTrailerId }) => ({ id: carTrailerId, ...VEHICLE }));
  // Costs may arrive as text and the nature as a name, so both are converted to the form the
  // seeded quotations use.
  json<Quotation>('/api/carRepair/servicer/updateQuote', ({ quotedList, estimatedCost, ...action }) =>
    move(action, 'STAY_AUDIT', {
      estimatedCost,
      quoteTime: clock.time(),
      quotedList: quotedList.map((item) => ({
        ...item,
        cost: Number(item.cost),
        businessNature: enumOf(businessNature, item.businessNature),
      })),
    }),
  );
  // Returning the task clears the type and the partner, so the fleet can assign the order afresh
  // from STAY_DEAL.
  json<TaskReturn>('/api/carRepair/servicer/updateBackQuote', ({ handleRemark, ...action }) =>
    move(action, 'STAY_DEAL', { handleRemark, repairType: null, servicerName: null, servicerSiteName: null }),
  );

  form('/api/carRepair/service/selectRepairInfo', ({ repairId = '' }) => {
    // The blank ledger is built for the answer only and not stored; an entry appears in the map
    // once an account is saved.
    return ledgers.get(repairId) ?? blankLedger(orderOf(repairId));
  });
  json<SentLedger>('/api/carRepair/service/saveAccount', ({ targetId, maintainCost, accountMaintainDetails }) => {
    const order = orderOf(targetId);
    order.repairStatus = repairStatus.LEDGER_WAIT_AUDIT;
    // Replaces any earlier ledger for the order. The header is rebuilt from the order, and
    // maintainFaultType is dropped from each line.
    ledgers.set(order.repairId, {
      ...blankLedger(order),
      maintainCost,
      accountMaintainDetails: accountMaintainDetails.map(({ maintainFaultType, ...line }) => ({
        ...line,
        totalCost: Number(line.totalCost),
        createTime: clock.time(),
      })),
    });
  });

  form('/api/basicDataPub/driver/selectAllDriverListByNameLike', ({ driverName }) =>
    like(drivers, driverName, 'driverName'),
  );
  // The key lable is spelled this way in the answer, so renaming it changes what the client
  // receives.
  form('/api/basicDataPub/service/selectListByType', ({ servicerName }) =>
    like(partners, servicerName, 'name').map(({ id, name }) => ({ lable: name, value: id })),
  );
  // Partner ids are numbers but the form sends text, hence String: 501 matches "501". An unknown
  // partner gives an empty list.
  form(
    '/api/basicDataPub/serviceZone/selectByServicerId',
    ({ servicerId }) => partners.find(({ id }) => String(id) === servicerId)?.sites ?? [],
  );
});
