import { hasNewFile, replyBody, reportBody } from './rules';

test('a listed type is sent as it is', () => {
  const texts = {
    subject: 's',
    reportType: '吃空饷',
    reportName: 'n',
    eventDescribe: 'e',
    complaintName: '',
    complaintPhone: '',
  };
  expect(reportBody({ ...texts, attachInfo: { id: 'f', name: 'a.mp3' } })).toEqual({
    ...texts,
    otherReportType: 'WHETHER_NO',
    attachInfo: ['f'],
  });
});

test.each([
  ['', ['old']],
  [{ name: 'a.mp3' }, ['old']],
  ['new', ['old', 'new']],
])('a reply with the file %j sends %j', (attachInfo, sent) => {
  expect(replyBody({ fraudReportId: 1, attachInfo: ['old'] }, { content: 'c', attachInfo }).attachInfo).toEqual(sent);
});

test.each([
  [['old', 'new'], ['old', 'new'], true],
  [['old', 'new'], ['old'], false],
  // Without a file of its own it cannot be told from what was there.
  [['old'], ['old'], undefined],
])('a reply sent with the files %j is known to have arrived among %j: %s', (attachInfo, held, known) => {
  const reply = { fraudReportId: 1, content: 'c', attachInfo };
  expect(hasNewFile({ attachInfo: ['old'] }, { attachInfo: held }, reply)).toBe(known);
});
