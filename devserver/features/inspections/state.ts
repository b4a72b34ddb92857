/*
 * Seeds twelve inspections for each of three kinds: vehicles, dormitories and alcohol tests.
 * `kinds` holds what differs between them, and `seed` turns a kind and an index into a full record
 * by answering that kind's questionnaire. The index drives the id, age, status and inspected
 * object, so the data is varied but repeatable. The endpoints use the same state for drafts and
 * new ids.
 */
import type { DataType, InspectionRecord, StoredQuestion } from '@/features/inspections/types';
import { drivers } from '../../fleet/people';
import { centres } from '../../fleet/sites';
import { tractors } from '../../fleet/vehicles';
import { defineEnum, yesNo } from '../../framework/enums';
import { defineState } from '../../framework/feature';
import { cycle, times } from '../../framework/rows';
import { questionnaires } from './questions';

export const inspectionStatus = defineEnum(91000, { PENDING: '待处理', HANDLED: '已处理', END: '已完结' });

/**
 * Serves for drafts as well as for records, so fields that only a submission fills in may be
 * absent.
 */
export interface Inspection extends InspectionRecord {
  checkId: number;
  dataType: DataType;
  createCode?: string;
  checkOptionPojoList: StoredQuestion[];
}

/** The newest record of each kind, a pending one. The ids of the older ones follow it. */
export const PENDING_INSPECTION = { car: 100, dorm: 200, alcohol: 300 };

/**
 * The second driver goes along as a peer, and the third carries out and handles every seeded
 * inspection.
 */
const [, companion, leader] = drivers;
const { PENDING, HANDLED, END } = inspectionStatus;

/**
 * Copies the question and its options, because the questionnaires are shared by all records and by
 * the endpoint that serves them blank. Exactly the option at `chosen` is selected; an index past
 * the end selects none.
 */
const choose = (question: StoredQuestion, chosen: number): StoredQuestion => ({
  ...question,
  optionList: question.optionList?.map((option, index) => ({ ...option, selectedCurrent: yesNo(index === chosen) })),
});

export const inspectionState = defineState(({ clock, files }) => {
  const photo = files.picture('truck', '巡检照片');

  const kinds = [
    {
      firstId: PENDING_INSPECTION.car,
      dataType: 'CHECK_CAR_TRAILER_INSPECTION',
      questions: questionnaires.CAR_INSPECTION,
      remark: '左前轮外侧鼓包',
      remedy: '已更换新胎',
      object: (index: number) => ({
        carTrailerId: cycle(tractors, index).id,
        reviewedFleetName: cycle(tractors, index).fleetName,
      }),
    },
    {
      firstId: PENDING_INSPECTION.dorm,
      dataType: 'DORMITORY_INSPECTION_CHECK',
      questions: questionnaires.DORMITORY_INSPECTION,
      remark: '床头私接插线板',
      remedy: '已拆除并告知住宿人员',
      // Gives no fleet, so a filter by fleet finds none of the dormitory records.
      object: (index: number) => ({ centerName: centres.shanghai.name, roomNumber: `2号楼3层${301 + index}室` }),
    },
    {
      firstId: PENDING_INSPECTION.alcohol,
      dataType: 'ALCOHOL_INSPECTION_CHECK',
      questions: questionnaires.ALCOHOL_INSPECTION,
      remark: '吹气测试 12mg/100ml',
      remedy: '已停班并安排替班司机',
      object: (index: number) => {
        const { driverName, empId, fleetName } = cycle(drivers, index);
        return { driverName, driverEmpId: empId, reviewedFleetName: fleetName };
      },
    },
  ] as const;

  function seed(kind: (typeof kinds)[number], index: number): Inspection {
    // Repeats every four: two pending, one handled, one ended. Index 0 is therefore pending, as
    // the named ids promise.
    const checkStatus = cycle([PENDING, PENDING, HANDLED, END], index);
    // Index 2 is made 16 hours ago and handled 14 hours ago, so handling comes two hours after
    // creation.
    const createTime = clock.time(-2 - index * 7, 'hour');
    const handling =
      checkStatus === PENDING
        ? undefined
        : {
            handleType: 1,
            handleName: leader.driverName,
            handleTime: clock.time(-index * 7, 'hour'),
            handleContent: kind.remedy,
            handleAnnexList: [photo],
          };
    // While pending, `handling` is undefined and so is the list, which leaves the problem open.
    // The problem goes to the first question, which gets option 1; the others get option 0, the
    // harmless one.
    const problem = { remark: kind.remark, annexList: [photo], handleUserPojoList: handling && [handling] };
    // The ids run from `firstId` to `firstId` + 11. The kinds' first ids lie 100 apart, so their
    // ranges do not meet.
    return {
      ...kind.object(index),
      checkId: kind.firstId + index,
      dataType: kind.dataType,
      checkStatus,
      createTime,
      createCode: leader.empId,
      createName: leader.driverName,
      batchNumber: `XJ${createTime.replace(/\D/g, '').slice(0, 12)}`,
      peersWhoPojoList: index % 2 ? undefined : [{ peersWhoName: companion.driverName }],
      handleUserPojo: handling,
      checkOptionPojoList: kind.questions.map((question, position) =>
        position === 0 ? { ...choose(question, 1), ...problem } : choose(question, 0),
      ),
    };
  }

  const drafts: Inspection[] = [];
  // The highest seeded id is 311, so counting on from 1000 keeps new ids clear of them.
  return { records: kinds.flatMap((kind) => times(12, (index) => seed(kind, index))), drafts, lastId: 1000 };
});
