/*
 * Lists the inspection screens together with what is needed to open each one as a sample: its
 * parameters, and in some cases a role or a screen to come from.
 */
import { END, PENDING, VIEW_PENDING } from '@/core/enums';
import { PENDING_INSPECTION } from '../../devserver/features/inspections/state';
import { ORDER } from '../../devserver/features/tasks/state';
import { defineSamples } from '../support/samples';

/**
 * An empty entry is a screen that opens without parameters. The three handling forms each get a
 * different status, PENDING, VIEW_PENDING and END, so that together they cover the states of a
 * record.
 */
export const samples = defineSamples({
  CarCheck: {
    via: 'TaskDetail',
    params: { checkType: 'DISPATCH_CAR_CHECK', orderId: ORDER.internal, title: '出车检查' },
  },
  Inspection: {},
  CarInspection: {},
  DormInspection: {},
  AlcoholInspection: {},
  CarInspectionHistory: { as: 'leader' },
  DormInspectionHistory: { as: 'leader' },
  AlcoholInspectionHistory: { as: 'leader' },
  AddInspection: {},
  AddDormInspection: {},
  AddAlcoholInspection: {},
  CarForm: { params: { carTrailerId: '沪DA1286' } },
  DormForm: {},
  AlcoholForm: {},
  SubmitInspection: { params: { tempIdList: [1] } },
  SubmitDormInspection: { params: { tempIdList: [1] } },
  SubmitAlcoholInspection: { params: { tempIdList: [1] } },
  CarHandleForm: { params: { checkId: PENDING_INSPECTION.car, checkStatus: PENDING } },
  DormHandleForm: { params: { checkId: PENDING_INSPECTION.dorm, checkStatus: VIEW_PENDING } },
  AlcoholHandleForm: { params: { checkId: PENDING_INSPECTION.alcohol + 3, checkStatus: END } },
});
