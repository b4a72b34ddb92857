/*
 * Prepares the workbench's notices and induction data, including the files they refer to. The home
 * notice carries the drawn banners as its annex, and the induction part starts with empty sets, to
 * which names are added as exceptions.
 */
import type { NoticeQuery, ProclamationRecord } from '@/features/workbench/notices/api';
import { defineState } from '../../framework/feature';
import { type Banner, drawBanner } from './drawBanner';

/**
 * The order here is the order of the annex.
 */
const BANNERS: Banner[] = [
  { title: '廉洁从业', line: '发现舞弊行为，欢迎举报', colors: ['#5B9BFF', '#1F3FDB'], motif: 'shield' },
  { title: '夏季行车公告', line: '高温多雨，出车前请仔细检查', colors: ['#35CBD6', '#0B7FC2'], motif: 'bell' },
  { title: '应急管理', line: '突发情况处置指南', colors: ['#FF9A76', '#E8434B'], motif: 'cross' },
  { title: '隐患举报', line: '人人讲安全，个个会应急', colors: ['#FFB940', '#F2711C'], motif: 'warning' },
];

export const noticeState = defineState(({ clock, files }) => {
  // Puts the PDF under a fixed name, so it can be referred to without knowing its generated id.
  files.alias(
    'hazard-report',
    files.pdf('安全隐患举报办法', [
      [
        '一、发现车辆、场站或道路隐患，请及时向车队长报告。',
        '二、举报经查实的，给予奖励。',
        '三、公司对举报人的信息严格保密。',
      ],
    ]),
  );
  // The drawing is a string, so it is encoded as UTF-8 bytes before it is saved.
  const banner = (content: Banner) =>
    files.save({
      name: `${content.title}.svg`,
      type: 'image/svg+xml',
      bytes: new TextEncoder().encode(drawBanner(content)),
    });

  // Both modules must be present as keys; null stands for a module without a notice.
  const notices: Record<NoticeQuery['module'], ProclamationRecord | null> = {
    首页: {
      id: 1,
      title: '关于做好夏季行车安全的通知',
      content:
        '<p>各位驾驶员：</p><p>近期高温多雨，请做到：</p><ol><li>出车前检查轮胎、制动和冷却液；</li><li>连续驾驶不超过 <b>4 小时</b>；</li><li>遇暴雨减速慢行，不强行涉水。</li></ol>',
      creatorName: '安全管理部',
      createTime: clock.time(-3, 'day'),
      annex: BANNERS.map(banner),
    },
    // A task notice opens a modal over the task list, so there is none until one is published.
    我的任务: null,
  };
  return { notices };
});

/** Every driver has passed and signed, unless his login name is in one of the sets. */
export const inductionState = defineState(({ files }) => ({
  failedExam: new Set<string>(),
  unsigned: new Set<string>(),
  exam: { trainId: 1, examResultId: 1, passScore: 80 },
  notifyId: files.pdf('岗位风险告知书', [
    [
      '一、本岗位的主要风险：交通事故、车辆火灾、装卸伤害。',
      '二、严禁酒后驾驶、疲劳驾驶和超速行驶。',
      '三、发生事故应立即停车、救助伤员并报告车队长。',
    ],
  ]),
}));
