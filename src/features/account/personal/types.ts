/**
 * A contact as sent, always text; DriverInfo is the looser form read back.
 */
export interface EmergencyContact {
  emergencyContact: string;
  emergencyPhone: string;
}

export type DriverInfo = { [Field in keyof EmergencyContact]?: string | number | null };
