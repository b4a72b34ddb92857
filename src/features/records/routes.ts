/*
 * Declares which parameters the record screens take and lists the routes that open them. Each
 * route pairs a name with a function that imports its screen, so this module does not load the
 * screens itself. The wage and fine routes also pass a function that builds their header. The
 * other routes pass none.
 */
import { createElement } from 'react';
import { FLAT_BAR, HeaderBack, standardHeader } from '@/components/standardHeader';
import { modalRoute, route } from '@/core/navigation/defineRoute';
import { whiteBack } from '@/icons/arrows';
import type { FineKindName } from './fines/types';
import type { Policy } from './insurance/types';
import type { RecordId } from './types';
import type { ViolationRef } from './violations/types';
import { PAY_BLUE } from './wages/payBlue';

/**
 * Merges these entries into the shared RouteParams interface. This affects types alone, so a new
 * screen needs both an entry here and a route in the list below.
 */
declare module '@/core/navigation/types' {
  interface RouteParams {
    Wage: undefined;
    WageDetail: { id: RecordId };
    Penalty: undefined;
    /**
     * The title becomes the header text. A missing or empty one falls back to a fixed word,
     * because the route uses || and not ??.
     */
    PenaltyDetail: { id?: RecordId; title?: string; kind?: FineKindName };
    TipOff: undefined;
    TipOffHistory: undefined;
    ManagerNews: undefined;
    ManagerNewsDetails: { newsManageId: RecordId };
    ViolationQuery: undefined;
    /**
     * Both parts may be missing. The detail screen looks a record up only when it has carId and
     * serialNum together.
     */
    ViolationQueryDetail: Partial<ViolationRef> | undefined;
    CarInsurance: undefined;
    /**
     * Takes the whole policy, where most detail screens here take an id.
     */
    CarInsuranceDetails: { data: Policy };
    FraudReport: undefined;
    FillFraudReport: undefined;
    FraudReportRecords: { refresh?: boolean } | undefined;
    FraudReportContact: { fraudReportId: RecordId };
    FraudReportMessage: { fraudReportId: RecordId };
    TipOffDetail: { reportId: RecordId };
  }
}

/**
 * Kept as a group and spread into recordsRoutes, which is the list to export.
 */
const FraudReportRoutes = [
  route('FraudReport', () => import('./fraud/FraudReportScreen')),
  route('FillFraudReport', () => import('./fraud/FillFraudReportScreen')),
  route('FraudReportRecords', () => import('./fraud/FraudReportRecordsScreen')),
  route('FraudReportContact', () => import('./fraud/FraudReportContactScreen')),
  route('FraudReportMessage', () => import('./fraud/FraudReportMessageScreen')),
];

export const recordsRoutes = [
  route(
    'Wage',
    () => import('./wages/WageScreen'),
    () => standardHeader('我的工资', { headerStyle: FLAT_BAR }),
  ),
  route(
    'WageDetail',
    () => import('./wages/WageDetailScreen'),
    () =>
      standardHeader('我的工资', {
        headerTitleStyle: { color: '#fff', fontSize: 16 },
        // Uses createElement because a .ts file cannot hold JSX.
        headerLeft: () => createElement(HeaderBack, { icon: whiteBack }),
        headerStyle: { ...FLAT_BAR, backgroundColor: PAY_BLUE },
      }),
  ),
  route(
    'Penalty',
    () => import('./fines/PenaltyScreen'),
    () => standardHeader('罚款', { headerStyle: { elevation: 0 } }),
  ),
  route(
    'PenaltyDetail',
    () => import('./fines/PenaltyDetailScreen'),
    ({ route: { params } }) => standardHeader(params?.title || '标题'),
  ),
  route('TipOff', () => import('./tipOffs/TipOffScreen')),
  route('TipOffHistory', () => import('./tipOffs/TipOffHistoryScreen')),
  route('ManagerNews', () => import('./news/ManagerNewsScreen')),
  route('ManagerNewsDetails', () => import('./news/ManagerNewsDetailsScreen')),
  route('ViolationQuery', () => import('./violations/ViolationQueryScreen')),
  route('ViolationQueryDetail', () => import('./violations/ViolationQueryDetailScreen')),
  route('CarInsurance', () => import('./insurance/CarInsuranceScreen')),
  route('CarInsuranceDetails', () => import('./insurance/CarInsuranceDetailsScreen')),
  ...FraudReportRoutes,
  modalRoute('TipOffDetail', () => import('./tipOffs/TipOffDetailScreen')),
];
