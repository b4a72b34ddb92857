/** A position in GCJ-02, the back end's system. */
export interface Position {
  latitude: number;
  longitude: number;
}

export interface Place {
  /** May be empty. */
  address: string;
  province: string;
  city: string;
}

export interface LocationFix extends Position, Place {
  /** 0 for a good fix. */
  errorCode: number;
  errorInfo: string;
}

export type LocationFailure = Pick<LocationFix, 'errorCode' | 'errorInfo'>;

/** One look at the phone's position. */
export type Reading = (Position & Partial<Place>) | LocationFailure;

export const LOCATION_OFF: LocationFailure = { errorCode: 12, errorInfo: '缺少定位权限或定位服务未开启' };

/** It has no text, so the app words the message itself. */
export const NO_POSITION: LocationFailure = { errorCode: 6, errorInfo: '' };

export type LocationModeName = 'Hight_Accuracy' | 'Battery_Saving' | 'Device_Sensors';

export type CoordinateType = 'GPS' | 'BAIDU';

/** The contract of `NativeGeolocation`. The optional calls tune the vendor's SDK and mean nothing to our own layer. */
export interface GeolocationModule {
  start(): void;
  stop(): void;
  isStarted(): Promise<boolean>;
  getCurrentLocation(): Promise<LocationFix>;
  coordinateConvert(coordinate: Position, type: CoordinateType): Promise<Position>;
  setLocationMode(mode: LocationModeName): void;
  setOnceLocation(once: boolean): void;
  setInterval(milliseconds: number): void;
  setHttpTimeOut(milliseconds: number): void;
  setApiKey?(key: string): void;
  setNeedAddress?(needed: boolean): void;
  setWifiScan?(enabled: boolean): void;
  setSensorEnable?(enabled: boolean): void;
  setGeoLanguage?(language: string): void;
  setGpsFirst?(enabled: boolean): void;
  setOnceLocationLatest?(enabled: boolean): void;
  setLocationCacheEnable?(enabled: boolean): void;
  setLocationProtocol?(protocol: string): void;
}
