import { togglePick } from './picks';

test('two people of one name are picked and unpicked apart', () => {
  const namesake = (code: string) => ({ key: '张伟', value: '张伟', label: `张伟-${code}`, code });
  const both = togglePick([namesake('01')], namesake('02'));
  expect(both).toEqual([namesake('01'), namesake('02')]);
  expect(togglePick(both, namesake('02'))).toEqual([namesake('01')]);
});
