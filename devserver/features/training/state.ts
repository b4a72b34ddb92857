/*
 * Seeds the training data that the endpoints read and change: courses and meetings in one state,
 * exam rows in another. Small builders fill in the common fields, and each entry passes only what
 * differs. The entries are chosen to cover the stages, from unfinished to finished courses and
 * from planned to evaluated meetings. The text of a check-in code is built from a meeting too,
 * with its id turned into a string.
 */
import type { Course, Evaluation, SceneCourse } from '@/features/training/course/types';
import type { ExamResultRow } from '@/features/training/induction/types';
import { centres } from '../../fleet/sites';
import { defineEnum, yesNo } from '../../framework/enums';
import { defineState } from '../../framework/feature';
import { assessmentQuestions } from './questions';

export const auditResult = defineEnum(17500, { AUDIT_RESULT_PASS: '通过', AUDIT_RESULT_UNPASS: '不通过' });
/**
 * The course list tests only whether a status is set, so holding this object is what makes a
 * course finished.
 */
export const FINISHED = { key: 1, name: 'FINISHED', value: '已完成' };

/**
 * The ids also set the creation dates through 10 - id: course 11 dates from yesterday and 16 from
 * six days ago. An id below 10 would lie in the future.
 */
export const COURSE = { video: 11, document: 12, finished: 13, antiFraud: 16 };
export const MEETING = { evaluated: 1, attended: 2, today: 3 };

/**
 * The stage of a meeting is read from its optional fields: no studyPic means planned, a studyPic
 * alone means waiting for evaluation.
 */
export interface Meeting extends SceneCourse {
  id: number;
  createTime: string;
  /** The selfie of the check-in. */
  studyPic?: string[];
  /**
   * Absent until the driver has evaluated the meeting.
   */
  evaluation?: Evaluation;
}

export const courseState = defineState(({ clock, files }) => {
  // The given fields are spread last, so they override the defaults, as studySumTime 60 does for
  // the handbook.
  const course = (id: number, courseName: string, courseIntro: string, fields: Course): Course & { id: number } => ({
    id,
    courseId: id,
    courseName,
    courseIntro,
    courseVideo: [],
    studySumTime: 0,
    isExam: yesNo(false),
    createTime: clock.time(10 - id, 'day'),
    finishDeadline: `${clock.date(15, 'day')} 23:59:59`,
    ...fields,
  });
  // Each further argument is one page, given as its lines, so the handbook below has two pages.
  // The result is meant to be spread into a course's fields.
  const pdf = (title: string, ...pages: string[][]) => ({ courseFile: [{ fileId: files.pdf(title, pages) }] });

  const courses = [
    course(COURSE.video, '安全驾驶微课', '出车检查、安全车距与疲劳驾驶的预防。学完后需签名并完成评估。', {
      courseVideo: [files.video('安全驾驶微课', 'lesson')],
      isExam: yesNo(true),
      examContent: assessmentQuestions,
    }),
    course(COURSE.document, '夏季行车安全手册', '高温天气下的轮胎、制动和防暑要点。', {
      studySumTime: 60,
      ...pdf(
        '夏季行车安全手册',
        ['一、每行驶两小时检查一次轮胎温度。', '二、严禁向过热的制动鼓浇水。'],
        ['三、驾驶室内不得存放打火机。', '四、出现头晕乏力应立即停车休息。'],
      ),
    }),
    course(COURSE.finished, '甩挂作业规范', '摘挂、接挂的标准步骤。', {
      courseVideo: [files.video('甩挂作业规范', 'lesson')],
      studyStatus: FINISHED,
      signPic: files.picture('signature'),
    }),
    course(COURSE.antiFraud, '反舞弊知识宣讲', '认识常见的舞弊行为，了解举报渠道。', {
      ...pdf('反舞弊知识宣讲', ['一、严禁虚报油耗、路桥费和维修费用。', '二、公司对举报人的信息严格保密。']),
    }),
  ];

  // A meeting lasts two hours and is created 48 hours before it starts. With hoursAgo 0 it starts
  // now and ends in two hours; with 144 it ended 142 hours ago.
  const meeting = (id: number, zoneCourseName: string, hoursAgo: number, fields: Partial<Meeting> = {}): Meeting => ({
    id,
    zoneCourseName,
    fleetName: '上海车队',
    locationName: centres.shanghai.name,
    coursePlace: `${centres.shanghai.name}二楼会议室`,
    speakName: '周建国',
    recordName: '陈晓燕',
    courseIntro: `结合近期事故案例讲解${zoneCourseName}的要点，并现场答疑。`,
    courseStartTime: clock.time(-hoursAgo, 'hour'),
    courseEndTime: clock.time(2 - hoursAgo, 'hour'),
    createTime: clock.time(-hoursAgo - 48, 'hour'),
    ...fields,
  });
  // Two meetings hold this same array. A check-in assigns a new array instead of changing this
  // one, so the other meeting is unaffected.
  const studyPic = [files.picture('person', '会场自拍')];
  // The scoreNum is the sum of the other four: 25 + 20 + 25 + 25 = 95.
  const scores = { satisfactionNum: 25, effectiveNum: 20, specialNum: 25, understandNum: 25, scoreNum: 95 };

  // One meeting for each stage: the first has no photo, the second has one but no evaluation, the
  // third has both.
  const meetings = [
    meeting(MEETING.today, '雨季行车安全', 0),
    meeting(MEETING.attended, '防御性驾驶', 6 * 24, { studyPic, attachment: [files.picture('person', '培训现场')] }),
    meeting(MEETING.evaluated, '消防器材使用', 30 * 24, {
      studyPic,
      evaluation: { courseInfoId: MEETING.evaluated, adviceRemark: '希望多安排实操。', ...scores },
    }),
  ];

  return { courses, meetings };
});

/** Whether the first exam is passed is kept in `inductionState`, which the home screen asks. */
export const examState = defineState(({ clock }): ExamResultRow[] => [
  { trainId: 1, examResultId: 1, trainName: '驾驶员入职考试', examTime: clock.time(-40, 'day') },
  { trainId: 2, examResultId: 2, trainName: '年度安全复训考试' },
]);

/** The text of the QR code shown at a meeting's venue. */
export const checkInCode = ({
  id,
  zoneCourseName,
  courseIntro,
  coursePlace,
  courseStartTime,
  courseEndTime,
}: Meeting) =>
  JSON.stringify({
    zoneCourseId: String(id),
    zoneCourseName,
    courseIntro,
    coursePlace,
    courseStartTime,
    courseEndTime,
  });
