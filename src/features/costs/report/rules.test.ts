/*
 * Checks how stored records and site prices are turned into the form's values, including records
 * whose fields have unexpected types.
 */
import { photosOf } from './form/rules';
import { fuelChoices, toFormShape, withPrices } from './rules';
import type { CostReportForm } from './types';

// Figures become text, so 0 barrels give "0", while the id stays the number 77. The place is split
// at the hyphen into two options, and a photo entry without an image gives the empty text.
test('a stored fine takes the shape of the form', () => {
  const fine = {
    id: 77,
    cost: 120.5,
    carCostApplyConfigName: '三超罚款',
    happenPlace: '江苏省-苏州市',
    otherFields: { emptyBarrels: 0 },
    annexFieldRange: [{ annexName: 'annex8Id', image: 'F8' }, { annexName: 'annex9Id' }],
  };
  expect(toFormShape(fine, 'driver')).toEqual({
    ...fine,
    cost: '120.5',
    happenPlace: [
      { label: '江苏省', value: '江苏省' },
      { label: '苏州市', value: '苏州市' },
    ],
    otherFields: { emptyBarrels: '0' },
    annex8Id: 'F8',
    annex9Id: '',
    dieselOilType: {},
  });
});

test('a place that comes as a number, and a photo list as an empty text, can be read', () => {
  const odd = JSON.parse('{"carCostApplyConfigName":"违章罚款","happenPlace":320500,"annexFieldRange":""}');
  expect(toFormShape(odd, 'driver')).toMatchObject({ happenPlace: [{ label: '320500', value: '320500' }] });
  expect(photosOf(JSON.parse('{"annexConfigList":""}'))).toEqual([]);
});

const diesel = { dieselOilType: { name: 'ZERO', value: '0#' }, unitPrice: 7.2 };
const gas = { dieselOilType: { name: 'LNG', value: '天然气LNG' }, unitPrice: 4.5 };
const held: CostReportForm = { locationCode: '9', unitPrice: '4', dieselOilType: { value: 'LNG', label: '天然气LNG' } };

// A single grade replaces the held one and locks the choice. With two, the held LNG and its price
// "4" stay. With none, site, grade and price are emptied, and `fuelChoices` returns no lock at
// all, hence undefined.
test.each([
  ['one grade', [diesel], { unitPrice: 7.2, dieselOilType: { value: 'ZERO', label: '0#' } }, true],
  ['two grades', [diesel, gas], held, false],
  ['no grade', [], { locationCode: '', locationName: '', unitPrice: '', dieselOilType: '' }, undefined],
])('a site with %s', (_, oilPriceVos, report, disabledOil) => {
  const prices = { carCostApplyConfigName: '加油费', oilPriceVos };
  expect(withPrices(held, prices)).toMatchObject(report);
  expect(fuelChoices(held, prices).disabledOil).toBe(disabledOil);
});
