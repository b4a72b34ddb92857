/*
 * Checks when leaving deletes a report in progress. A refused insert keeps its token, so the
 * delete is sent; a lost one may have been saved, so its token is dropped.
 */
import { fakeFetch } from '@/testing/fakeFetch';
import { costApply } from './model';

test.each([
  ['refused', true],
  ['lost', false],
])('leaving deletes a report in progress whose insert was %s: %s', async (fate, isDeleted) => {
  const sent = fakeFetch(() => {
    if (fate === 'lost') throw new Error('Software caused connection abort');
    return { body: { code: 9, message: '不行' } };
  });
  costApply.update({ insertServiceId: 'phone-1' });
  await costApply.insertServiceProviderCarCostApply({});
  await costApply.deleteServerAppplay();
  expect(sent.some(({ url }) => url.endsWith('/api/App/delete'))).toBe(isDeleted);
});
