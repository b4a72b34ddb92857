export interface TyreReport {
  latitude: number;
  longitude: number;
  /** The whole address, not only the city. */
  reportCity: string;
  lineName: string;
  serviceType: string;
  serviceSite: string;
  brokenCarId: string;
  relationCarId?: string | null;
  tyreBrokenAppear: string;
  carPhoto: string[];
  tyrePhoto: string[];
  brokenAttachInfo: string[];
  /** Only for a visit to a service site. */
  expectServiceTime?: string;
}

export interface TyreReportRecord {
  brokenCarId?: string;
  tyreBrokenAppear?: string;
  createTime?: string;
  serviceSite?: string;
  dispatchPerson?: string | null;
  dispatchPersonPhone?: string | null;
}
