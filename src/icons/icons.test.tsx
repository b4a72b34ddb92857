/*
 * Gathers the SVG strings that the icon modules in this folder export directly and draws each
 * through react-native-svg, so a new icon constant is covered as soon as it is exported. A
 * separate table test pins the size and colour that videoUploadSvg writes into its markup.
 */
import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { render } from '@testing-library/react-native';
import { SvgXml } from 'react-native-svg';
import { videoUploadSvg } from './player';

/**
 * The lookbehind drops declaration files, and the ending .ts leaves out this .tsx test. Functions
 * and grouped objects such as shortcutIcons fail the string filter.
 */
const documents = readdirSync(__dirname, { recursive: true, encoding: 'utf8' })
  .filter((file) => /(?<!\.d)\.ts$/.test(file))
  .flatMap((file) => Object.entries(jest.requireActual<object>(join(__dirname, file))))
  .filter(([, value]) => typeof value === 'string' && value.startsWith('<svg'));

test('the Android renderer draws every document without complaint', () => {
  // Must be in place before the filter below, because the rendering happens inside it.
  const warn = jest.spyOn(console, 'warn');
  const broken = documents.filter(
    ([, xml]) =>
      /undefined|NaN|currentColor/.test(xml) || !render(<SvgXml xml={xml} width={26} height={26} />).toJSON(),
  );
  // An empty scan would let the other two checks pass with nothing drawn.
  expect(documents.length).toBeGreaterThan(100);
  expect(broken).toEqual([]);
  expect(warn).not.toHaveBeenCalled();
});

test.each([
  [undefined, 48, '#A9A9A9'],
  [{ size: 16 }, 16, '#A9A9A9'],
  [{ size: 16, color: '#ffffff' }, 16, '#ffffff'],
])('videoUploadSvg(%j)', (options, size, color) => {
  expect(videoUploadSvg(options)).toMatch(new RegExp(`width="${size}" height="${size}".*fill="${color}"`));
});
