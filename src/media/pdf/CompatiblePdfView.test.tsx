/*
 * Runs the PDF viewer against a disk and downloads that exist only in memory. Each download stays
 * open until the test ends it with contents or an error, so a test can look at the state in
 * between. After a step, `settle` lets pending promises and effects run before anything is
 * checked. The disk and the list of downloads are shared by the mock and the tests, and are
 * emptied before each test.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import Pdf from 'react-native-pdf';
import { CompatiblePdfView, type CompatiblePdfViewProps } from './CompatiblePdfView';

const mockDisk = new Map<string, string>();
const mockDownloads: { signal: AbortSignal; end(result: string | Error): void }[] = [];

jest.mock('expo-file-system', () => ({
  Paths: { cache: 'file:///cache' },
  File: class {
    uri: string;
    constructor(folder: string, name: string) {
      this.uri = `${folder}/${name}`;
    }
    static async downloadFileAsync(_url: string, file: { uri: string }, { signal }: { signal: AbortSignal }) {
      // Bytes are on the disk before the download ends, so a failed or cancelled load has a file
      // to clean up.
      mockDisk.set(file.uri, '%PDF-partial');
      const result = await new Promise<string | Error>((end) => mockDownloads.push({ signal, end }));
      if (typeof result !== 'string') throw result;
      mockDisk.set(file.uri, result);
    }
    get exists() {
      return mockDisk.has(this.uri);
    }
    get size() {
      return mockDisk.get(this.uri)?.length;
    }
    open = () => ({
      readBytes: (count: number) => Buffer.from(mockDisk.get(this.uri) ?? '').subarray(0, count),
      close() {},
    });
    delete = () => mockDisk.delete(this.uri);
    async move(to: { uri: string }) {
      mockDisk.set(to.uri, mockDisk.get(this.uri) ?? '');
      this.delete();
    }
  },
}));

/**
 * The cache key `a/b c.pdf` has its slash, space and dot replaced by underscores, and then gains
 * the extension.
 */
const COPY = 'file:///cache/a_b_c_pdf.pdf';
const settle = () => act(() => new Promise((resolve) => setTimeout(resolve)));
const viewer = (props?: CompatiblePdfViewProps) => (
  <CompatiblePdfView uri="https://files/1" cacheKey="a/b c.pdf" headers={{ 'x-auth': 'token' }} {...props} />
);
const shownFile = () => screen.UNSAFE_getByType(Pdf).props.source.uri;

async function open(props?: CompatiblePdfViewProps) {
  render(viewer(props));
  await settle();
}

async function finish(index: number, result: string | Error) {
  mockDownloads[index]?.end(result);
  await settle();
}

beforeEach(() => {
  mockDisk.clear();
  mockDownloads.length = 0;
});

test('a spoilt copy is fetched again, and a valid one serves later openings', async () => {
  mockDisk.set(COPY, '');
  await open();
  // A new headers object with the same values and a new callback must not start a second load; the
  // count of downloads below would show it.
  screen.rerender(viewer({ onError() {} }));
  await finish(0, '%PDF-1.4');
  expect([...mockDisk]).toEqual([[COPY, '%PDF-1.4']]);

  await open();
  expect(shownFile()).toBe(COPY);
  expect(mockDownloads).toHaveLength(1);
});

test.each([
  ['<!doctype html>', '文档格式错误或已损坏'],
  ['', '文档格式错误或已损坏'],
  [new Error('Unable to download a file: response has status: 404'), 'PDF download failed with status 404'],
  [new Error('timeout'), 'timeout'],
  [new Error(' '), '文档加载失败'],
])('a download that ends with %p shows %p and leaves no file', async (result, text) => {
  const onError = jest.fn();
  await open({ onError });
  await finish(0, result);
  expect(screen.getByText(text)).toBeTruthy();
  expect(onError).toHaveBeenCalledTimes(1);
  expect(mockDisk.size).toBe(0);
});

test('a cancelled load deletes only its own file and reports nothing', async () => {
  const onError = jest.fn();
  await open({ onError });
  screen.rerender(viewer({ onError, headers: { 'x-auth': 'renewed' } }));
  await settle();
  expect(mockDownloads.map(({ signal }) => signal.aborted)).toEqual([true, false]);

  // The mock does not end a download when its signal aborts, so the test does. The one file left
  // is the partial one of the second load.
  await finish(0, new Error('aborted'));
  expect(mockDisk.size).toBe(1);
  await finish(1, '%PDF-1.4');
  expect(shownFile()).toBe(COPY);
  expect(onError).not.toHaveBeenCalled();
});

test('a copy that cannot be rendered is not kept', async () => {
  // The start `%PDF-` is enough to pass the header check, so this copy reaches the view without a
  // download.
  mockDisk.set(COPY, '%PDF-junk');
  await open();
  fireEvent(screen.UNSAFE_getByType(Pdf), 'error', { message: 'corrupt' });
  await settle();
  expect(screen.getByText('corrupt')).toBeTruthy();
  expect(mockDisk.size).toBe(0);
});

test('an empty address loads nothing', async () => {
  await open({ uri: '' });
  expect(screen.getByText('文档地址为空')).toBeTruthy();
  expect(mockDownloads).toEqual([]);
});
