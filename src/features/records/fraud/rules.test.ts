/*
 * Checks how form values become request bodies, above all what happens to the attachments.
 */
import { replyBody, reportBody } from './rules';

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

// The three cases: nothing picked, a file that has no id yet, and a finished id, which goes after
// the stored one.
test.each([
  ['', ['old']],
  [{ name: 'a.mp3' }, ['old']],
  ['new', ['old', 'new']],
])('a reply with the file %j sends %j', (attachInfo, sent) => {
  expect(replyBody({ fraudReportId: 1, attachInfo: ['old'] }, { content: 'c', attachInfo }).attachInfo).toEqual(sent);
});
