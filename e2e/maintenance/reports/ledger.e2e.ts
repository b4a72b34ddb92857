/*
 * Drives the ledger form as the service account and judges it by the requests that the mock
 * backend has recorded under REPORTS. Picking a photo saves the whole ledger in the background,
 * first through insert and later through update, and selectDetail then reads it back. Several
 * tests break or delay that read-back, since it may overwrite what is on screen. Items edited in
 * the drawer reach the ledger through confirmItems, so it comes before "保存" or "提报". Faults have
 * to be set after the screen has loaded, unless the first load is meant to fail.
 */
import { REPORT, reportState } from '../../../devserver/features/maintenance/reportState';
import { trailers } from '../../../devserver/fleet/vehicles';
import { choose, search } from '../../support/formSteps';
import { expect, test } from '../../support/test';
import { card, cardButton, confirmItems, fillItem, REPORTS, startLedger } from './steps';

const OIL = '机油（顺驰-15W-40）';

test('a new ledger with an own part is inserted once, by its first photo, and then submitted', async ({
  signIn,
  backend,
}) => {
  // The cost of 100 typed for the item does not last: once an own part is chosen, the item costs
  // its price of 0 plus 35.5 for labour, hence the total of 35.50.
  const phone = await signIn('service');
  await startLedger(phone);
  await fillItem(phone, '更换机油', '保养', '100');
  await phone.tap(phone.page.getByRole('radio', { name: '是', exact: true }));
  await search(phone, '请搜索选择', OIL);
  // The parts are looked up in the warehouse of the site that startLedger chose, so a search
  // without that site would offer the wrong stock.
  await phone.expectSent('/api/basicDataPub/matInfo/selectMatInfoDropdown', { keyword: '', warehouseArea: 'QP01' });
  // One decimal is kept and the rest is cut, not rounded up: 18.25 goes out as '18.2' in the
  // submitted ledger below.
  await phone.fill('数量', '18.25');
  await phone.fill('工时费', '35.5');

  // The id from the insert must serve even though the ledger cannot be read back.
  const recover = backend.faults.refuse(`${REPORTS}/selectDetail`, '系统繁忙');
  await phone.pick('添加照片');
  await phone.expectToast('系统繁忙');
  recover();
  await phone.pick('添加照片');
  await phone.expectToast('保存成功');
  await phone.screenshot('maintenance-item');
  await phone.expectText('合计：35.50元', '总计: 35.50元');
  await confirmItems(phone);
  await phone.expectText('总计费用：35.50 元');
  await phone.tap('提报');
  await phone.expectRoute('Maintenance');

  // A second insert here would mean that the id was lost with the refused read-back and that the
  // next photo created a duplicate ledger.
  expect(backend.sent(`${REPORTS}/insert`)).toHaveLength(1);
  const photo = { after_photo: expect.any(String) };
  // Both photos must be present, the one whose read-back was refused as well as the one that
  // followed. The part's labour cost is repeated in its sum, in the item's total and in the
  // ledger's cost.
  await phone.expectSent(`${REPORTS}/updatePresent`, {
    id: 35,
    accountNo: 'TZ26060035',
    maintainReportStatus: 'MAINTAIN_REPORT_DRAFT',
    carTrailerId: '沪DC3915',
    servicerName: '青浦顺达汽车服务站',
    maintainReportRemark: '',
    servicerId: 71,
    cost: 35.5,
    mileage: 288100.5,
    servicerZoneId: 711,
    servicerSiteName: '青浦维修站',
    accountMaintainDetails: [
      {
        id: 3501,
        accountNo: 'TZ26060035',
        serviceContent: '更换机油',
        totalCost: 35.5,
        carCostApplyConfigId: 32,
        carCostApplyConfigName: '保养',
        afterPhotos: [photo, photo],
        materialDetailList: [
          {
            id: expect.any(Number),
            matId: '5001',
            detail: OIL,
            number: '18.2',
            unit: '升',
            unit_price: '0',
            hour_cost: '35.5',
            sum_cost: '35.5',
            afterPhotos: [],
            ifOwnMat: 12301,
            warehouseArea: 'QP01',
          },
        ],
      },
    ],
  });
  await expect(card(phone, 35)).toContainText('待审核');
});

// The two items cost 300 and 120.1, so the background insert carries 420.1 and the deletion must
// bring the total down to 120.10.
test('deleting a form after a background save removes its item and no other', async ({ signIn, backend }) => {
  const phone = await signIn('service');
  await startLedger(phone);
  await fillItem(phone, '路边救援', '救援', '300');
  await phone.tap(phone.page.getByTestId('drawer').getByRole('button', { name: '+', exact: true }));
  await fillItem(phone, '例行保养', '保养', '120.1');
  await phone.pick('添加照片');
  await phone.expectSent(`${REPORTS}/insert`, expect.objectContaining({ cost: 420.1 }));
  // The answer to the insert has to arrive first, because the test is about deleting a form whose
  // item is already stored.
  await phone.settle();

  await phone.tap(phone.page.getByRole('button', { name: '删除此项' }).first());
  await phone.expectText('总计: 120.10元');
  await confirmItems(phone);
  await phone.tap('保存');
  await phone.expectRoute('Maintenance');
  // toMatchObject compares arrays by length too, so this proves a single update and a single
  // remaining item, not just that the right one is among them.
  expect(backend.sent(`${REPORTS}/update`)).toMatchObject([
    { cost: 120.1, accountMaintainDetails: [{ id: 3501, serviceContent: '例行保养' }] },
  ]);
});

// The stored items are reversed between the save and its read-back. A form tied to its position in
// the list would then write the new cost into another item; one tied to the item's id still finds
// 102.
test('a form stays with its item when the ledger is read back in another order', async ({ signIn, backend }) => {
  const phone = await signIn('service');
  await phone.open('MaintenanceDetails', { id: REPORT.draft });
  await phone.expectText('总计费用：380.50 元');
  await phone.tap('+添加维保项');
  // The corrected nature keeps the field of the after photos on screen.
  await fillItem(phone, '例行保养', '维修', '100');
  await choose(phone, '业务性质', '保养');
  // Holding the read-back leaves time to reorder the stored rows after the save has succeeded and
  // before the form sees them.
  const answer = backend.faults.hang(`${REPORTS}/selectDetail`);
  await phone.pick('添加照片');
  await phone.expectToast('保存成功');
  backend.use(reportState).reports[0]?.accountMaintainDetails?.reverse();
  answer();
  // The first read came from opening the ledger, the second follows the photo.
  await expect.poll(() => backend.sent(`${REPORTS}/selectDetail`)).toHaveLength(2);
  await phone.fill('费用', '110');
  await confirmItems(phone);
  await phone.tap('保存');
  await phone.expectRoute('Maintenance');
  // The total is the 380.5 of the draft plus the corrected 110, and the items come in the reversed
  // order of the read-back.
  expect(backend.sent(`${REPORTS}/update`).at(-1)).toMatchObject({
    cost: 490.5,
    accountMaintainDetails: [
      { id: 102, serviceContent: '例行保养', totalCost: 110 },
      { id: 101, serviceContent: '清洗燃油系统' },
      { id: 100, serviceContent: '更换后桥刹车片' },
    ],
  });
});

// Own parts are not allowed on a trailer. The ledger names the item at fault and stays unsaved
// until that item has been opened and confirmed again.
test('a ledger changed to a trailer is refused until its item has given up the own parts', async ({
  signIn,
  backend,
}) => {
  const phone = await signIn('service');
  await phone.open('MaintenanceDetails', { id: REPORT.draft });
  await phone.expectText('总计费用：380.50 元');
  await search(phone, '车牌号', trailers[0].id);
  await phone.tap('保存');
  await phone.expectToast('挂车不能使用澜驰配件，请修改维保项【更换后桥刹车片】');
  await phone.screenshot('maintenance-trailer');
  await phone.tap(phone.page.getByRole('button', { name: '更换后桥刹车片' }));
  await confirmItems(phone);
  await phone.tap('保存');
  await phone.expectRoute('Maintenance');
  // Confirming empties the part list but keeps item 100 itself, and item 101 passes through
  // untouched.
  expect(backend.sent(`${REPORTS}/update`)).toMatchObject([
    { carTrailerId: trailers[0].id, accountMaintainDetails: [{ id: 100, materialDetailList: [] }, { id: 101 }] },
  ]);
});

// Own parts belong to the warehouse of one site, so a change of site removes them at once. The
// total falls from 380.50 to 220.50, and the new part with 20 for labour raises it to 240.5.
test('another site drops the own parts, and the ledger is refused until they are chosen again', async ({
  signIn,
  backend,
}) => {
  const phone = await signIn('service');
  await phone.open('Maintenance');
  await phone.tap(cardButton(phone, REPORT.draft, '查看详情'));
  await phone.expectText('更新台账', '总计费用：380.50 元');
  await choose(phone, '维修站', '嘉定维修站');
  await phone.expectToast('维修站已切换，请重新选择维保项【更换后桥刹车片】中的澜驰配件');
  await phone.expectText('总计费用：220.50 元');
  await phone.tap('保存');
  await phone.expectToast('请重新选择维保项【更换后桥刹车片】中的澜驰配件');

  await phone.tap(phone.page.getByRole('button', { name: '更换后桥刹车片' }));
  await search(phone, '请搜索选择', '空气滤芯（恒力-K2841）');
  await confirmItems(phone);
  // A chosen part without quantity and labour cost is not accepted, so this first confirmation
  // leaves the drawer open for the two fields below.
  await phone.expectToast('请完善产品明细');
  await phone.fill('数量', '1');
  await phone.fill('工时费', '20');
  await phone.screenshot('maintenance-edit');
  await confirmItems(phone);
  await phone.tap('保存');
  await phone.expectRoute('Maintenance');
  // The before photo of item 100 survives the change of parts, and the new part carries the
  // warehouse of the new site.
  expect(backend.sent(`${REPORTS}/update`)).toMatchObject([
    {
      id: REPORT.draft,
      servicerZoneId: 712,
      cost: 240.5,
      accountMaintainDetails: [
        { id: 100, beforePhotos: [{}], materialDetailList: [{ matId: '5102', warehouseArea: 'JD01' }] },
        { id: 101 },
      ],
    },
  ]);
});

// The photo of the second item saves and reloads the whole ledger. That reload must not clear the
// note that the first item still lacks its parts, or the ledger could be submitted without them.
test('an item still waits for its own parts after a photo of another item was saved', async ({ signIn, backend }) => {
  const phone = await signIn('service');
  await phone.open('MaintenanceDetails', { id: REPORT.draft });
  await phone.expectText('总计费用：380.50 元');
  await choose(phone, '维修站', '嘉定维修站');
  await phone.tap(phone.page.getByRole('button', { name: '清洗燃油系统' }));
  await phone.pick('添加照片');
  await expect.poll(() => backend.sent(`${REPORTS}/selectDetail`)).toHaveLength(2);
  await confirmItems(phone);
  await phone.tap('提报');
  // The toast history is polled because a toast may have left the screen by the time it is looked
  // for.
  await expect.poll(() => phone.history('toast')).toContain('请重新选择维保项【更换后桥刹车片】中的澜驰配件');
  expect(backend.sent(`${REPORTS}/updatePresent`)).toEqual([]);
});

test('a read-back without data leaves the ledger as it was saved', async ({ signIn, backend }) => {
  const phone = await signIn('service');
  await phone.open('MaintenanceDetails', { id: REPORT.draft });
  await phone.tap(phone.page.getByRole('button', { name: '清洗燃油系统' }));
  // Set once the item can be pressed, so that the ledger has loaded and only the read-back after
  // the photo is answered with null.
  backend.faults.answer(`${REPORTS}/selectDetail`, null);
  await phone.pick('添加照片');
  await expect.poll(() => backend.sent(`${REPORTS}/selectDetail`)).toHaveLength(2);
  await confirmItems(phone);
  await phone.tap('保存');
  // One update comes from the photo and one from "保存". The second would carry another cost if the
  // empty answer had replaced the ledger.
  await expect.poll(() => backend.sent(`${REPORTS}/update`)).toMatchObject([{ cost: 380.5 }, { cost: 380.5 }]);
});

// The ledger and the greasing form load through different endpoints but owe the same protection:
// saving a form that never loaded would overwrite the stored report with blanks. The const
// assertion keeps the route names as literal types.
for (const [route, id, detail] of [
  ['MaintenanceDetails', REPORT.draft, 'selectDetail'],
  ['BeatButterSubmission', REPORT.greasingDraft, 'selectButterDetail'],
] as const) {
  test(`${route} offers no way to save a report that failed to load`, async ({ signIn, backend }) => {
    const phone = await signIn('service');
    backend.faults.refuse(`${REPORTS}/${detail}`, '系统繁忙');
    await phone.open(route, { id });
    await phone.expectToast('系统繁忙');
    // The form has to be drawn before buttons are counted, since a count of zero would also pass
    // on an empty screen.
    await phone.expectText('车牌号');
    await expect(phone.page.getByRole('button', { name: /^(保存|提报|\+添加维保项)$/ })).toHaveCount(0);
  });
}

test('a submitted ledger and its items are read-only', async ({ signIn }) => {
  const phone = await signIn('service');
  await phone.open('MaintenanceDetails', { id: REPORT.auditing, maintainReportStatusKey: 70002 });
  await phone.expectText('查看台账');
  // The card is pressed through its photo, beside the eye.
  await phone.page
    .getByAltText('照片')
    .first()
    .click({ force: true, position: { x: 4, y: 4 } });
  // The quantity lies inside the item, so reading it also proves that the press on the card opened
  // it, although nothing can be edited.
  await expect(phone.field('数量')).toHaveValue('2');
  await expect(phone.field('费用')).not.toBeEditable();
  // The pattern is open at its end and thus also covers longer labels such as "添加照片" and "删除此项".
  await expect(phone.page.getByRole('button', { name: /^(保存|提报|确定|添加|删除)/ })).toHaveCount(0);
});
