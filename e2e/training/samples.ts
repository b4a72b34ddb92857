/*
 * Gives the training screens the route parameters they need to be opened by themselves, and hands
 * them to defineSamples. Screens that belong together share their parameters, so a result or its
 * right answers refer to the same exam as the paper.
 */
import { assessmentQuestions } from '../../devserver/features/training/questions';
import { COURSE, checkInCode, courseState, MEETING } from '../../devserver/features/training/state';
import { byId } from '../../devserver/framework/rows';
import { defineSamples } from '../support/samples';

const exam = { trainId: 1, examResultId: 1 };
/**
 * With as const, from keeps the literal type 'video' and does not widen to string.
 */
const paper = { courseId: COURSE.video, examContent: assessmentQuestions, from: 'video' } as const;

export const samples = defineSamples({
  DriverExamList: {},
  DriverExam: { params: exam },
  DriverExamResult: { params: { ...exam, passScore: 80, userScore: 100 } },
  RightAnswers: { via: 'DriverExam', params: exam },
  Training: {},
  TrainingDetail: { params: { courseId: COURSE.finished, type: 'headquarter', title: '甩挂作业规范' } },
  Material: { params: { courseId: COURSE.document, type: 'headquarter', title: '夏季行车安全手册' } },
  Assessment: { params: paper },
  AssessmentResult: { params: { ...paper, passScore: 80, userScore: 60 } },
  AssessmentRightAnswers: { params: paper },
  LocalTrainingDetail: { params: { courseInfoId: MEETING.attended } },
  CheckIn: {
    // A function, because the code is made from a meeting in the backend's own state. The screen
    // takes the parsed content, not the text of the code.
    params: (backend) => ({
      scanData: JSON.parse(checkInCode(byId(backend.use(courseState).meetings, MEETING.today))),
    }),
  },
  TrainingCommit: { params: { courseInfoId: MEETING.evaluated, type: 'FINISH_EVALUATE', title: '消防器材使用' } },
});
