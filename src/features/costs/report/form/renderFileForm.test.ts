/*
 * Checks that renderFileForm reads the upload and watermark flags alike, whether they come as
 * numbers or as enum records.
 */
import { WHETHER_NO, WHETHER_YES } from '@/core/enums';
import { renderFileForm } from './renderFileForm';

test.each([
  ['plain numbers', 12301, 12302],
  ['records', WHETHER_YES, WHETHER_NO],
])('photos are required and watermarked by flags that come as %s', (_, yes, no) => {
  const annexConfigList = [
    { annexName: '通行费发票', needUpload: yes, needWatermark: no },
    { annexName: '收费站照片', needUpload: no, needWatermark: yes },
  ];
  // Two photos become annex1Id and annex2Id, so there is no notice to move and no example row; the
  // item is not fuel, so needsPumpPhoto has no effect.
  const rows = renderFileForm({
    queryInfo: {},
    currenCost: '路桥费',
    config: { id: 2, costItemName: '路桥费', annexConfigList },
    needsPumpPhoto: false,
    onNoticePhoto() {},
  });
  expect(rows).toMatchObject([
    { rules: { required: '通行费发票不能为空' }, uploadNeedMark: false },
    { rules: { required: false }, uploadNeedMark: true },
  ]);
});
