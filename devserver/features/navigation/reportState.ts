import type { AbnormalEventReport, TrackFeedback } from '@/features/navigation/types';
import { defineEnum } from '../../framework/enums';
import { defineState } from '../../framework/feature';

export const eventTypes = defineEnum(21300, {
  TRAFFIC_JAM: '堵车',
  WEIGHBRIDGE_QUEUE: '过磅排队',
  VEHICLE_BREAKDOWN: '车辆故障',
  TRAFFIC_ACCIDENT: '交通事故',
  ROAD_CLOSED: '道路封闭',
  BAD_WEATHER: '恶劣天气',
  ABNORMAL_ARRIVE_PUNCH: '到车打卡异常',
  SYSTEM_LATE_WARNING: '晚点预警',
  SYSTEM_STOP_WARNING: '停车预警',
  OTHER_EVENT: '其他',
  TRAFFIC_CONTROL: '交通管制',
  ABNORMAL_DEPARTURE_PUNCH: '发车打卡异常',
  ROADSIDE_INSPECTION: '路政检查',
  WAITING_FOR_LOADING: '等待装卸',
  DETOUR: '绕行',
});

export const feedbackTypes = defineEnum(88890, {
  FEEDBACK_HEIGHT_LIMIT: '限高限宽',
  FEEDBACK_NO_TRUCKS: '货车禁行',
  FEEDBACK_ROAD_CLOSED: '道路封闭',
  FEEDBACK_DETOUR: '路线绕远',
  FEEDBACK_WRONG_END: '终点错误',
  FEEDBACK_OTHER: '其他问题',
});

export const reportState = defineState(() => ({
  events: [] as AbnormalEventReport[],
  /** By order id. */
  feedback: new Map<unknown, Pick<TrackFeedback, 'feedbackType' | 'problemDesc'>>(),
  /** What a new photo request answers, look by look; the last state stays. */
  photoStates: [20, 30],
  /** The states that each request has still to answer, by its id less one. */
  photoRequests: [] as number[][],
}));
