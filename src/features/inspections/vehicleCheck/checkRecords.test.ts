/*
 * Tests how answers become the records to post. `recordsOf` uses the real `questionnaireOf` with
 * the safety section switched off, so a driver's check yields an asset and a closing record, and a
 * service provider's check the closing one alone.
 */
import { checkRecords } from './checkRecords';
import { type CheckValues, questionnaireOf, SafeOptions } from './questions';
import type { CarCheckItemGroup, CheckType } from './types';

function recordsOf(checkType: CheckType, values: Partial<CheckValues>, checkItems: CarCheckItemGroup[] = []) {
  const asked = questionnaireOf({ checkType, businessType: 'IN_BUSINESS', isCanSafeCheck: false, checkItems });
  const head = { checkType, orderId: null, city: '上海市', lat: 31, lon: 121 };
  return checkRecords(head, asked, { whichException: ['0'], ...values });
}

test('without the safety section the assets still open with its first text, and no spare tyre sends no photo', () => {
  const [assets, other] = recordsOf('RECEIVE_CAR_CHECK', {
    assetsCheckTire: { value: 'WHETHER_YES', photos: ['b'] },
    assetsCheckSpareTire: { value: '0', photos: ['a'] },
  });
  // The photo 'a' is dropped because the spare tyre count is '0'; the count itself travels as the
  // remark.
  expect(assets?.assetCheckDetail).toMatchObject([
    { checkContent: SafeOptions[0], photos: undefined, remark: '' },
    { checkContent: '再次确定车辆外观是否正常？', photos: ['b'], remark: undefined },
    { checkContent: '备胎数', photos: [], remark: '0' },
  ]);
  // Without server items the closing record is still made, with null in place of empty lists.
  expect(other).toMatchObject({ question: null, weekCheckDetail: null, dayCheckDetail: null, monthCheckDetail: null });
});

test('problems of one cycle are gathered over all its groups, even under the same text', () => {
  // Groups without items use up no position: `item0` and `item1` come from the first group,
  // `item2` from the fourth and `item3` from the last.
  const records = recordsOf(
    'SERVICE_PROVIDER_CHECK',
    {
      item0: { value: 'WHETHER_YES', remark: '左前' },
      item1: { value: 'WHETHER_NO' },
      item2: { value: 'WHETHER_YES', photos: ['a', ''] },
      item3: { value: 'WHETHER_YES', remark: '过期' },
    },
    [
      { carCheckCycle: '周期检查', items: ['胎压', '灯光'] },
      { carCheckCycle: '每单检查' },
      { carCheckCycle: '每单检查', items: '' },
      { carCheckCycle: '周期检查', items: ['胎压'] },
      { carCheckCycle: '季度检查', items: ['灭火器'] },
    ],
  );
  // `item1` reports no problem and is left out. The last group's cycle is neither of the two known
  // ones, so it lands in the month list.
  expect(records).toMatchObject([
    {
      question: ['胎压', '胎压', '灭火器'],
      weekCheckDetail: [
        { photos: '', remark: '左前' },
        { photos: ['a'], remark: '' },
      ],
      dayCheckDetail: null,
      monthCheckDetail: [{ checkContent: '灭火器' }],
    },
  ]);
});
