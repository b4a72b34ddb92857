import { defineModel } from '@/core/store/defineModel';

/** A driver's claims for daily expenses. */
export const dailyReport = defineModel('dailyReport', {
  state: {
    isView: false,
    formType: 'add' as 'add' | 'edit' | 'view',
    /** The list's filter; `startCreateTime` holds a number of months. */
    queryData: { startCreateTime: [3] } as Record<string, (string | number)[]>,
    /** The claim opened for editing or viewing. */
    queryInfo: {},
  },
  effects: ({ resetState }) => ({
    /** Returns the form to a new claim. */
    rest: async () => resetState('isView', 'formType', 'queryData', 'queryInfo'),
  }),
});
