import type { EnumRecord } from '@/core/enums';
import type { Id } from '@/core/id';
import type { QuestionType } from '../exam/types';

export type CourseId = Id;
export type StudyMode = 'ONLINE' | 'OFFLINE';
export type CourseListLabel = 'waitLearn' | 'alreadyFinish' | 'localTraining';

/** The parameters of the video and the PDF screen. */
export interface CourseParams {
  courseId: CourseId;
  /** The course family: "headquarter" or "branch". */
  type?: string;
  title?: string;
  /** A time stamp; a new one reloads the course. */
  refresh?: number;
}

export interface AssessmentQuestion {
  questionName?: string;
  questionOptions?: string[] | null;
  questionType?: QuestionType;
  /** The letters of the right options. */
  questionAnswer?: string[] | null;
  questionAnalysis?: string | null;
}

export interface CourseRow {
  courseId: CourseId;
  courseName?: string;
  courseIntro?: string | null;
  /** The first entry is a file id or a web address; a course without one is a PDF. */
  courseVideo?: string[] | null;
  studyStatus?: EnumRecord | null;
  finishDeadline?: string | null;
  createTime?: string;
}

export interface Course extends Partial<CourseRow> {
  courseFile?: { fileId: string }[] | null;
  /** In seconds. */
  studySumTime?: number | string | null;
  isExam?: EnumRecord | null;
  examContent?: AssessmentQuestion[] | null;
  /** Key 17501 is passed, 17502 failed; empty before any assessment. */
  isPass?: EnumRecord | null;
  signPic?: string | null;
}

/** An on-site course as all its records describe it. */
interface Meeting {
  zoneCourseName?: string | null;
  courseStartTime?: string;
  courseEndTime?: string;
}

export interface SceneCourseRow extends Meeting {
  courseInfoId: number;
  speakName?: string;
  /** "WAIT_EVALUATE" or "FINISH_EVALUATE". */
  evaluateStatus?: EnumRecord | null;
  createTime?: string;
}

export interface TrainingPlan extends Meeting {
  locationName?: string | null;
  coursePlace?: string;
}

export interface SceneCourse extends TrainingPlan {
  fleetName?: string;
  speakName?: string;
  recordName?: string;
  courseIntro?: string;
  /** The file ids of the training's photos. */
  attachment?: string[] | null;
}

export interface WaitingEvaluation extends Meeting {
  courseInfoId: number;
  waitCount?: number;
}

export interface ZoneCourse extends Omit<Meeting, 'zoneCourseName'> {
  courseName?: string;
  coursePlace?: string;
}

export interface CheckInQuery {
  courseId?: CourseId;
  zoneCourseId?: CourseId;
  studyMode: StudyMode;
}

export interface CheckInRecord {
  /** The venue selfie, once the check-in is recorded. */
  studyPic?: string | string[] | null;
}

/** The text of an on-site course's QR code; it names at least one of the two ids. */
export interface TrainingCheckInQrPayload extends Meeting {
  courseId?: string;
  zoneCourseId?: string;
  coursePlace?: string;
  courseIntro?: string;
}

export interface Evaluation {
  courseInfoId: CourseId;
  adviceRemark?: string | null;
  satisfactionNum?: number | null;
  effectiveNum?: number | null;
  specialNum?: number | null;
  understandNum?: number | null;
  scoreNum?: number | null;
}

export interface StudyReport {
  courseId?: CourseId;
  zoneCourseId?: CourseId;
  studyMode?: StudyMode;
  studyStatus?: 'FINISHED';
  /** Seconds: a text from the video screen, a number from the PDF screen. */
  studySumTime?: number | string;
  signPic?: string;
  studyPic?: string[];
}

/** What the signature screen needs in order to finish a course ("triaining") or a check-in. */
export interface TrainingSignatureParams extends Omit<StudyReport, 'signPic' | 'studySumTime'> {
  actionType: 'triaining' | 'checkIn';
  /** The assessment, not the signature, finishes such a course. */
  isExam?: boolean;
  callbackId?: string;
}
