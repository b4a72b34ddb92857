/*
 * Finds out whether the server already holds a ledger that was sent, and how far it agrees with
 * it. Both sides are reduced to flat lists of plain values and then compared: a short list to find
 * the ledger, a longer one to check all its entries. Items and parts are sorted first, because the
 * server may return them in another order.
 */
import { isSameData } from '@/core/isSameData';
import * as api from '../reports/api';
import { findReport } from '../reports/findReport';
import { formatProductLabel, isOwnMaterial } from '../reports/ownParts';
import type { MaintainItem, MaintainReport, MaintainReportBody } from '../reports/types';
import { contentOf, isReadOnly, materialsOf } from './rules';

type Ledger = MaintainReport | MaintainReportBody;

const itemsOf = ({ accountMaintainDetails }: Ledger) => accountMaintainDetails ?? [];

/**
 * The mileage goes through Number, so '120' and 120 agree. Only the items are sorted; plate and
 * mileage keep their places at the front.
 */
const workOf = (ledger: Ledger) => [
  ledger.carTrailerId,
  Number(ledger.mileage),
  ...itemsOf(ledger).map(contentOf).sort(),
];

/**
 * One text for each own part, such as 'label|2|50' for a quantity of 2 at an hour cost of 50. Both
 * spellings of the fields are read, so that a stored row and a sent one give the same text.
 */
const partsOf = (item: MaintainItem) =>
  materialsOf(item)
    .filter(isOwnMaterial)
    .map(
      (row) =>
        `${formatProductLabel(row)}|${Number(row.number ?? row.partNum)}|${Number(row.hour_cost ?? row.hourCost)}`,
    );

/**
 * Adds what workOf leaves out: remark, zone and own parts. A missing remark equals an empty one.
 */
const entriesOf = (ledger: Ledger) => [
  ...workOf(ledger),
  ledger.maintainReportRemark ?? '',
  String(ledger.servicerZoneId),
  ...itemsOf(ledger).flatMap(partsOf).sort(),
];

/** What the server holds of a ledger that was sent. No other work on its vehicle has the same mileage, items and photos. */
export const findLedger = (sent: MaintainReportBody) =>
  findReport(sent, {
    selectPage: api.getMaintainReportList,
    selectDetail: api.getMaintainReportDetail,
    // Remark, zone and parts play no role here, so the ledger found may still differ in them;
    // holdsEntries tells.
    isSame: (stored) => isSameData(workOf(stored), workOf(sent)),
  });

export const holdsEntries = (stored: MaintainReport | null, sent: MaintainReportBody) =>
  stored !== null && isSameData(entriesOf(stored), entriesOf(sent));

/**
 * Goes by the same status keys that make a ledger read-only. With no stored report the key is
 * undefined and the answer is false.
 */
export const isSubmitted = (stored: MaintainReport | null) =>
  isReadOnly({ maintainReportStatusKey: stored?.maintainReportStatus?.key });
