/*
 * Runs objectionTo over a table of form values and compares the text of the first objection, with
 * undefined for values that may be sent. The rows follow the order of the checks in the function,
 * so several need earlier fields filled before they reach the check they are about.
 */
import { objectionTo } from './rules';
import type { AnnualValues } from './types';

const failed = { isContainer: 'WHETHER_NO', isPass: 'WHETHER_NO' };
/**
 * A complete first item: rows that spread it pass the check of item 1 and get as far as item 3 or
 * the duplicate check.
 */
const first = { repairItem1: '反光条', repairExp1: '0' };

test.each<[AnnualValues, string | undefined]>([
  [{}, '【是否有吊箱】、【整改项目】、【是否年审通过】至少选择一个！'],
  [{ isContainer: 'WHETHER_YES' }, undefined],
  [{ repairItem2: '反光条', repairExp2: '0' }, undefined],
  [{ repairItem1: '反光条', repairExp2: '5' }, '请补充整改项目1的信息'],
  [{ repairExp2: '5' }, '请补充整改项目2的信息'],
  [{ ...first, repairAnnex3: 'f', isPass: 'WHETHER_YES' }, '请补充整改项目3的信息'],
  [{ ...first, repairItem3: '反光条', repairExp3: '5', isPass: 'WHETHER_YES' }, '整改项不能重复'],
  [{ isPass: 'WHETHER_YES' }, '请补充行驶证正本照片'],
  [{ isPass: 'WHETHER_YES', vehicleLicenseFirstAnnex: 'f' }, '请补充行驶证副本照片'],
  [{ vehicleLicenseFirstAnnex: 'f', vehicleLicenseSecondAnnex: 'g' }, '请删除行驶证正本照片'],
  [{ vehicleLicenseSecondAnnex: 'g' }, '请删除行驶证副本照片'],
])('%j: %s', (values, text) => {
  // The row comes last in the spread, so its own isContainer or isPass replaces the WHETHER_NO of
  // the base.
  expect(objectionTo({ ...failed, ...values })?.text).toBe(text);
});
