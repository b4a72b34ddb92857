/** The user record of log-in and token check. */
export interface User {
  userId: string;
  loginName: string;
  userName: string;
  /** Employee code. */
  code: string;
  mobile: string;
  /** 10 is an internal driver, 60 an external one, 1060 service staff. */
  userType: number;
  siteId: string;
  siteCode: string;
  siteName: string;
  permissions: string[];
  /** 3 demands a new password at log-in. */
  forceChangePassword: number;
}
