/*
 * Describes the submissions of the repair feature as data for defineSends: how to fill in the
 * form, which button sends it, and how to count its effect in the backend. Submissions that create
 * something are counted by the length of a list, and those that move an order on by the number of
 * orders in the state they lead to. The form is complete when fill ends, and sending is left to
 * press.
 */
import type { RepairStatus } from '@/features/repair/orders/types';
import { annualState } from '../../devserver/features/repair/annualInspections';
import { deviceState } from '../../devserver/features/repair/devices';
import { REPAIR, repairState } from '../../devserver/features/repair/state';
import { tyreState } from '../../devserver/features/repair/tyres';
import { accounts, drivers } from '../../devserver/fleet/people';
import { centres } from '../../devserver/fleet/sites';
import type { Backend } from '../../devserver/framework/Backend';
import { scanVehicle } from '../capture/steps';
import { addPhoto, choose, field } from '../support/formSteps';
import { defineSends } from '../support/sends';
import { search, tapRadio } from './steps';

const path = (name: string) => `/api/carRepair/${name}`;
const countOrders = (backend: Backend) => backend.use(repairState).orders.length;
/**
 * Takes the status first and returns the function that stored needs. An order without a status is
 * not counted, thanks to the optional access.
 */
const countIn = (status: RepairStatus) => (backend: Backend) =>
  backend.use(repairState).orders.filter(({ repairStatus }) => repairStatus?.name === status).length;

export const sends = defineSends({
  'an application': {
    path: path('driver/insertRepair'),
    stored: countOrders,
    async fill(phone) {
      await phone.open('ApplyRepair', { type: 'add' });
      await search(phone, '报修车牌号', '沪DA1286');
      await phone.tap('灯光故障');
      await addPhoto(phone, 'faultPhotos', { cameraOnly: true });
    },
    press: (phone) => phone.tap('申请维修'),
  },

  "a finished order's photos": {
    path: path('driver/updateReport'),
    stored: countIn('END'),
    // The repair has to be marked as finished before the six photo groups can be filled. Reporting
    // them closes the order, hence the count of END.
    async fill(phone) {
      await phone.open('ApplyRepair', { type: 'update', repairId: REPAIR.scatter });
      await phone.tap('维修完成');
      for (const group of ['licensing', 'damage', 'middle', 'after', 'bill', 'payment'])
        await addPhoto(phone, `${group}Photos`);
    },
    press: (phone) => phone.tap('提报'),
  },

  "the fleet's application": {
    as: 'leader',
    path: path('fleet/insertRepair'),
    stored: countOrders,
    // Opens the creation screen directly, without passing through the fleet's list.
    async fill(phone) {
      await phone.open('CreateFleetRepair', { type: 'add' });
      await search(phone, '报修车牌号', '苏EH7351');
      await search(phone, '责任司机', '陈海涛-driver03');
      await phone.tap('修空调');
      await addPhoto(phone, 'faultPhotos');
    },
    press: (phone) => phone.tap('提交'),
  },

  "the fleet's decision": {
    as: 'leader',
    path: path('fleet/updateDealRepair'),
    stored: countIn('FINISH'),
    // A repair under the maker's warranty needs no quotation, so the decision takes the order
    // straight to FINISH. Choosing a partner provider would lead to another state and leave the
    // count unchanged.
    async fill(phone) {
      await phone.open('FleetRepairDetail', { repairId: REPAIR.STAY_DEAL });
      await phone.tap('处理');
      await choose(phone, '审核', '同意维修');
      await choose(phone, '维修方式', '厂家三包');
    },
    press: (phone) => phone.tap('确定'),
    // The confirming button sits in the drawer, so the step is on offer for as long as the drawer
    // is visible.
    isOffered: (phone) => phone.page.getByTestId('drawer').isVisible(),
  },

  'a quotation': {
    as: 'service',
    path: path('servicer/updateQuote'),
    stored: countIn('STAY_AUDIT'),
    // The repair order already exists and moves to STAY_AUDIT, which is why stored counts that
    // state and not the orders.
    async fill(phone) {
      await phone.open('RepairTaskDetail', { repairId: REPAIR.STAY_QUOTED });
      await phone.tap('报价');
      await phone.tap('+ 添加维保项');
      await phone.fill('服务内容', '更换灯泡');
      await tapRadio(phone, '维修');
      await phone.fill('费用', '80.5');
      await addPhoto(phone, 'quotedList[].faultPhotos');
    },
    press: (phone) => phone.tap('提交'),
  },

  'a ledger without new photos': {
    as: 'service',
    path: path('service/saveAccount'),
    stored: countIn('LEDGER_WAIT_AUDIT'),
    // The turned-down ledger comes back with its stored lines, so it can be sent as it stands.
    // Nothing is typed and no photo is added.
    async fill(phone) {
      await phone.open('RepairTaskDetail', { repairId: REPAIR.LEDGER_REJECT });
      await phone.tap('重新提报');
    },
    press: (phone) => phone.tap('确认'),
    isOffered: (phone) => phone.page.getByTestId('drawer').isVisible(),
  },

  'a tyre report': {
    path: '/api/tyreReport/insert',
    stored: (backend) => backend.use(tyreState).length,
    // Plants two reports with the same plate, fault and place as the one to be sent: one by
    // drivers[1] at the present time, one by the signed-in driver an hour ago. A search for the
    // sent report that ignored the reporter or the time would mistake one of them for it.
    alike(backend) {
      const fault = { brokenCarId: '沪DA1286', tyreBrokenAppear: '轮胎爆胎', serviceSite: centres.shanghai.address };
      const { clock } = backend;
      backend
        .use(tyreState)
        .unshift(
          { ...fault, reporter: drivers[1].empId, createTime: clock.time() },
          { ...fault, reporter: backend.use(accounts).driver.loginName, createTime: clock.time(-1, 'hour') },
        );
    },
    // The plate comes from the scanner and the fault from a radio button. These give the same
    // plate and fault that alike plants.
    async fill(phone) {
      await phone.open('TireService');
      await phone.tap(field(phone, 'brokenCarId').getByLabel('扫码'));
      await scanVehicle(phone, '沪DA1286');
      await tapRadio(phone, '轮胎爆胎');
      // Photos are added one group after another, because each addition works through the same
      // screen.
      for (const photos of ['carPhoto', 'tyrePhoto', 'brokenAttachInfo']) await addPhoto(phone, photos);
    },
    press: (phone) => phone.tap('确认上报'),
  },

  'a device report without photos': {
    path: '/api/deviceRepairApp/add',
    stored: (backend) => backend.use(deviceState).length,
    // The damage time is the one choice the form still demands, so the report can go out with no
    // photo or description.
    async fill(phone) {
      await phone.open('DeviceWarrantyList');
      await phone.tap('新增');
      await phone.tap('硬件损坏时间');
      await phone.tap('确认');
    },
    press: (phone) => phone.tap('上报'),
  },

  'an annual inspection': {
    as: 'service',
    path: '/api/car/annualInspectionCost/submit',
    stored: (backend) => backend.use(annualState).records.length,
    // The pass answer is left untouched here, and in that case the licence photos are required.
    // Settling after each picture lets its upload finish before the next one starts or the form is
    // sent.
    async fill(phone) {
      await phone.open('AnnualDetail', { type: 'add' });
      await search(phone, '车牌号', '苏EJ2049');
      for (const card of ['vehicleLicenseFirstAnnex', 'vehicleLicenseSecondAnnex']) {
        await phone.tap(field(phone, card).getByRole('button'));
        await phone.pick('拍照');
        await phone.settle();
      }
    },
    press: (phone) => phone.tap('提交'),
  },
});
