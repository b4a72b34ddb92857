/*
 * Seeds handover records in their various stages and defines the enums they use. `blank` makes a
 * bare record, `filled` adds places, vehicles and check results to it, and `parties` names the two
 * drivers. The seeded list combines these by spreading, so the later part wins. The state also
 * carries the last serial used for ids and the set of tasks given by a leader.
 */
import type { CheckDetails, HandoverRecord } from '@/features/handover/types';
import { drivers } from '../../fleet/people';
import { centres } from '../../fleet/sites';
import { tractors, trailers } from '../../fleet/vehicles';
import { defineEnum } from '../../framework/enums';
import { defineState } from '../../framework/feature';
import { times } from '../../framework/rows';

export const handoverContent = defineEnum(66000, { HEAD: '车头', HANGING: '车挂', HEAD_HANGING: '车头和车挂' });

/**
 * Gives each key explicitly, unlike the enums next to it, which pass a single number.
 */
export const handoverStatus = defineEnum(66100, {
  HANDOVER_FILLING: [66102, '填写中'],
  HANDOVER_SUBMITTED: [66103, '待确认'],
  HANDOVER_AUDITING: [66104, '待审核'],
  HANDOVER_FINISHED: [66105, '已完成'],
});

export const handoverType = defineEnum(66400, { PICK_CAR: '常山提车', QUIT: '司机离职', CHANGE: '司机变更' });

/** The seeded records, as the demo's driver sees them. */
export const HANDOVER = {
  toModify: 'JJ0001',
  toConfirm: 'JJ0002',
  pickUp: 'JJ0003',
  departureToConfirm: 'JJ0004',
  leadersTask: 'JJ0005',
  finished: 'JJ0006',
} as const;

/**
 * The list runs over several lines, which is why `allFine` splits on any run of whitespace and not
 * on a single space. Names such as `lighting` and `tyre` also occur in the trailer's list, but the
 * two results are kept in separate objects.
 */
const HEAD_CHECKS = `cab driverLicense taxiLicense oilCard etcCard driverCard carKey ureaKey carAppearance lighting
  frontWindShield bumper deflector rearAxle transmissionCase engine waterTank fender tyre spareTire liftingJack towbar
  fireExtinguisher reflectiveVest absLine ureaTank`;
const TRAILER_CHECKS =
  'trailerLicense trailertaxiLicense trailerAppearance toolboxKey lighting chamberIn horseLeg tyre spareTire';

/**
 * A function, so that each check gets its own object and its own `annexList`. A shared constant
 * would let a change to one check show up in the others.
 */
const fine = () => ({ whether: 'WHETHER_YES', annexList: [] });
const allFine = (keys: string): CheckDetails => Object.fromEntries(keys.split(/\s+/).map((key) => [key, fine()]));

type Driver = (typeof drivers)[number];

/**
 * A pick-up has no one handing over: with null, the transferor's code and name stay undefined.
 */
const parties = (transferor: Driver | null, receiver: Driver) => ({
  transferorCode: transferor?.empId,
  transferorName: transferor?.driverName,
  receiverCode: receiver.empId,
  receiverName: receiver.driverName,
});

export const handoverState = defineState(({ clock, files }) => {
  // Takes the first, second and fifth driver; the empty places skip the two between.
  const [driver, coDriver, , , colleague] = drivers;
  const gauge = files.picture('dashboard', '油表');
  const tyre = files.picture('tyre', '左后轮');
  const { HANDOVER_FILLING, HANDOVER_SUBMITTED, HANDOVER_FINISHED } = handoverStatus;

  // Every seeded record starts from here as a driver change that is being filled in. Other types
  // and statuses have to be spread after it.
  const blank = (carHandoverId: string, daysAgo: number): HandoverRecord => ({
    carHandoverId,
    handoverType: handoverType.CHANGE,
    handoverStatus: HANDOVER_FILLING,
    createTime: clock.time(-daysAgo, 'day'),
  });

  // The details start with all checks passed, and the entries after the spread replace single
  // ones. The tyre thus becomes the one failed check, while `tank` is added, as it is not among
  // the listed names.
  const filled = (carHandoverId: string, daysAgo: number): HandoverRecord => ({
    ...blank(carHandoverId, daysAgo),
    handoverContent: handoverContent.HEAD_HANGING,
    handoverPlace: '江苏省苏州市相城区望亭镇物流园',
    carId: tractors[0].id,
    trailerId: trailers[0].id,
    transferorRemark: '左后轮已报修',
    carHandoverDetail: {
      ...allFine(HEAD_CHECKS),
      carKey: { ...fine(), number: '2' },
      ureaKey: { ...fine(), number: '1' },
      tyre: { whether: 'WHETHER_NO', explain: '左后轮胎面磨损', annexList: [tyre] },
      tank: { whether: 'WHETHER_YES', annexList: gauge },
    },
    trailerHandoverDetail: { ...allFine(TRAILER_CHECKS), spareTire: { ...fine(), number: '1' } },
  });

  // The first driver takes part in every record, so all of them reach his list. He has two to
  // confirm, `toConfirm` and `departureToConfirm`. The seven finished ones run from 'JJ0006' to
  // 'JJ0012', 20 to 140 days old, and he hands over in the even-indexed ones and receives in the
  // odd.
  const records: HandoverRecord[] = [
    { ...filled(HANDOVER.toModify, 0), ...parties(driver, coDriver) },
    { ...filled(HANDOVER.toConfirm, 1), ...parties(colleague, driver), handoverStatus: HANDOVER_SUBMITTED },
    {
      ...blank(HANDOVER.pickUp, 2),
      ...parties(null, driver),
      handoverType: handoverType.PICK_CAR,
      handoverContent: handoverContent.HEAD,
      handoverPlace: centres.shanghai.address,
      carId: tractors[1].id,
    },
    {
      ...filled(HANDOVER.departureToConfirm, 3),
      ...parties(colleague, driver),
      handoverType: handoverType.QUIT,
      handoverStatus: HANDOVER_SUBMITTED,
    },
    { ...blank(HANDOVER.leadersTask, 4), ...parties(driver, coDriver), handoverType: handoverType.QUIT },
    ...times(7, (index) => ({
      ...filled(`JJ${String(6 + index).padStart(4, '0')}`, 20 * (index + 1)),
      ...(index % 2 ? parties(coDriver, driver) : parties(driver, coDriver)),
      handoverStatus: HANDOVER_FINISHED,
    })),
  ];

  // Starting the serial at 100 keeps new ids clear of the seeded ones. The leader's task needs
  // both its place in this set and the filling status to be offered.
  return { records, lastSerial: 100, leadersTasks: new Set<string>([HANDOVER.leadersTask]) };
});
