/*
 * Tests the signature list against uploads that the test itself ends. `Field` plays the form and
 * copies its value to `held` on each render, which the assertions read. `sign` skips the drawing
 * and calls a tile's `onSignChange`, so several uploads can be pending and end in a chosen order.
 */
import { act, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { uploadSignature } from '@/media/signature/uploadSignature';
import { press } from '@/testing/formSteps';
import { MultiSign } from './MultiSign';
import { Sign } from './Sign';
import type { Signature, Signer } from './signatures';

jest.mock('@/media/signature/uploadSignature');
jest.mock('@/media/StoredImage', () => ({ StoredImage: () => null }));

const elder = { key: '张伟', code: '01', value: '张伟' };
/**
 * Shares the name of `elder`, so only `code` tells the two apart.
 */
const younger = { key: '张伟', code: '02', value: '张伟' };
const li = { key: '李娜', code: '03', value: '李娜' };
let held: Signature[] | undefined;

function Field({ signers }: { signers: Signer[] }) {
  const [value, setValue] = useState<Signature[]>();
  held = value;
  return <MultiSign signers={signers} value={value} onChange={setValue} />;
}

/** Saves a drawing on a tile, and gives the function that ends its upload. */
function sign(tile: number) {
  let finish = (_id: string | null) => {};
  jest.mocked(uploadSignature).mockReturnValueOnce(
    new Promise((resolve) => {
      // A failed upload is played by an answer of null, not by a rejection.
      finish = (id) => resolve(id ? { code: 1, data: { id } } : null);
    }),
  );
  act(() => void screen.UNSAFE_getAllByType(Sign)[tile]?.props.onSignChange('data:image/png;base64,AA'));
  return (id: string | null) => act(async () => finish(id));
}

test('a signature stays with its signer while others leave, during its upload too', async () => {
  render(<Field signers={[elder, younger, li]} />);
  expect(screen.getByText('李娜请进行签名')).toBeTruthy();
  await sign(0)('f-elder');
  const finishYounger = sign(1);
  const finishLi = sign(2);

  screen.rerender(<Field signers={[younger]} />);
  // The signature `f-elder` must not pass to the namesake who remains.
  expect(held).toEqual([{ ...younger, value: '' }]);
  // Li's tile is gone by now, so his late answer must leave the list untouched.
  await finishLi('f-li');
  await finishYounger('f-younger');
  expect(held).toEqual([{ ...younger, value: 'f-younger' }]);

  screen.rerender(<Field signers={[]} />);
  expect(held).toBeUndefined();
});

test('a failed upload ends the spinner, and removing it leaves the former signature', async () => {
  render(<Field signers={[li]} />);
  await sign(0)('f-li');
  // Draws again over the stored `f-li`, which must survive the failure.
  const finish = sign(0);
  expect(screen.getByLabelText('上传中')).toBeTruthy();

  await finish(null);
  expect(screen.queryByLabelText('上传中')).toBeNull();
  await press('删除');
  expect(held).toEqual([{ ...li, value: 'f-li' }]);
});
