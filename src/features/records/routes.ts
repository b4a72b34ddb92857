import type { RouteEntry } from '@/core/navigation/defineRoute';

declare module '@/core/navigation/types' {
  interface RouteParams {
    Wage: undefined;
    WageDetail: { id: number | string };
    Penalty: undefined;
    PenaltyDetail: undefined;
    TipOff: undefined;
    TipOffHistory: undefined;
    ManagerNews: undefined;
    ManagerNewsDetails: undefined;
    ViolationQuery: undefined;
    ViolationQueryDetail: undefined;
    CarInsurance: undefined;
    CarInsuranceDetails: undefined;
    FraudReport: undefined;
    FillFraudReport: undefined;
    FraudReportRecords: undefined;
    FraudReportContact: undefined;
    FraudReportMessage: undefined;
    TipOffDetail: undefined;
  }
}

export const recordsRoutes: RouteEntry[] = [];
