import type { Identity } from './http/credentials';

export interface UserData {
  loginName: string;
  userName: string;
  userId?: number | string;
  /** The employee code. */
  code?: string;
  siteId?: number | string;
  siteCode?: string;
  siteName?: string;
  /** Paths such as "/app/costConfirm". */
  permissions?: string[] | null;
  /** The server sends it as a number or as text. */
  userType?: number | string;
  forceChangePassword?: number;
}

export const USER_TYPE = { INTERNAL_DRIVER: 10, EXTERNAL_DRIVER: 60 } as const;

/** Everyone but the fleet's own drivers counts as service staff, external drivers included. */
export const identityOf = (user: UserData): Identity =>
  Number(user.userType) === USER_TYPE.INTERNAL_DRIVER ? 'driver' : 'service';
