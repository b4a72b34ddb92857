/**
 * Maps each leave type to its button label and to the model fields that hold its count and
 * message.
 */
export const LEAVE_KINDS = {
  SICK_LEAVE: {
    label: '病假申请',
    count: 'sickLeaveTotalDays',
    message: 'sickLeaveErrorMessage',
  },
  BUSINESS_TRIP: {
    label: '出差申请',
    count: 'businessTripTotalDays',
    message: 'businessTripErrorMessage',
  },
  INJURY: {
    label: '工伤申请',
    count: 'workInjuryTotalDays',
    message: 'workInjuryErrorMessage',
  },
} as const;
