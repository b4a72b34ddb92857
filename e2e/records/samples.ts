/*
 * Pairs screen names with the route parameters they are opened with, as one table handed to
 * defineSamples. Most ids are fixed numbers or plates, whereas the insurance entry reads a whole
 * policy from the backend state, falling back to an empty object when there is none.
 */
import { insuranceState } from '../../devserver/features/records/insurance';
import { defineSamples } from '../support/samples';

export const samples = defineSamples({
  Penalty: {},
  PenaltyDetail: { params: { id: 70312, title: '时效考核' } },
  Wage: {},
  WageDetail: { params: { id: 1 } },
  FraudReport: {},
  FillFraudReport: {},
  FraudReportRecords: {},
  FraudReportContact: { params: { fraudReportId: 301 } },
  FraudReportMessage: { params: { fraudReportId: 301 } },
  TipOff: { needsNoAnswer: true },
  TipOffHistory: {},
  TipOffDetail: { params: { reportId: 801 } },
  ViolationQuery: {},
  ViolationQueryDetail: { params: { carId: '沪DA1286', serialNum: 'WZ2614' } },
  CarInsurance: {},
  CarInsuranceDetails: { params: (backend) => ({ data: backend.use(insuranceState).policies[0] ?? {} }) },
  ManagerNews: {},
  ManagerNewsDetails: { params: { newsManageId: 1 } },
});
