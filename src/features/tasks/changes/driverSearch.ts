import type { Driver } from '@/core/api/basicData';

/** The settings of a schema form's search for a driver, whose rows read as `labelOf` says. */
export const driverSearch = (placeholder: string, labelOf: (driver: Driver) => string) => ({
  placeholder,
  labelInValue: true,
  action: '/api/orderModify/selectDriverList',
  actionPayload: { id: '' },
  actionOption: { bodyType: 'body' } as const,
  formatOptions: (drivers: Driver[]) => drivers.map((driver) => ({ value: driver.id, label: labelOf(driver) })),
});

export interface ChosenDriver {
  value: string | number;
  label: string;
}
