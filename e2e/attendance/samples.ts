/*
 * Gives the attendance page's sample presses in order, each tab before the buttons it brings up.
 */
import { defineSamples } from '../support/samples';

export const samples = defineSamples({
  DriverAttendance: {
    presses: ['补打卡', '添加日期', '病假', '出差', '添加目的地', '场地挪挂', '挪挂补打卡', '工伤', '统计', '选择月份'],
  },
});
