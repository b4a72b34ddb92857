/*
 * Opens the document at `uri` and lays out one full-height, snapping sheet per page, but draws
 * only the current page and its direct neighbours. Scrolling sets `current`, which decides the
 * pages to mount and is reported through `onPageChanged`. The effect that opens a document also
 * destroys it, when `uri` changes or the view unmounts.
 */
import type { PDFDocumentProxy } from 'pdfjs-dist';
import { type CSSProperties, type UIEvent, useEffect, useEffectEvent, useRef, useState } from 'react';
import { ActivityIndicator, Pressable, StyleSheet, View } from 'react-native';
import { drawPage, openPdf } from './openPdf.web';
import type { PdfViewProps } from './types';

const PAGER: CSSProperties = { position: 'absolute', inset: 0, overflowY: 'auto', scrollSnapType: 'y mandatory' };
const SHEET: CSSProperties = { height: '100%', display: 'grid', overflowY: 'auto', scrollSnapAlign: 'start' };

/** Shows a local PDF fitted to the width, one page at a time. */
export function PdfView({ uri, style, activityIndicatorProps, onError, onPageSingleTap, onPageChanged }: PdfViewProps) {
  const [pdf, setPdf] = useState<PDFDocumentProxy | null>(null);
  const [current, setCurrent] = useState(1);
  // An effect event calls the latest callback without being a dependency, so a new `onError` does
  // not reopen the document.
  const fail = useEffectEvent((error: Error) => onError?.(error));
  const announce = useEffectEvent((page: number, count: number) => onPageChanged?.(page, count));

  useEffect(() => {
    let open = true;
    const opening = openPdf(uri);
    opening.then(
      (opened) => open && setPdf(opened),
      (error: Error) => open && fail(error),
    );
    return () => {
      open = false;
      setPdf(null);
      setCurrent(1);
      // Waits for the promise, not the state, so a document that arrives after the cleanup is
      // destroyed too.
      opening.then((opened) => opened.destroy()).catch(() => {});
    };
  }, [uri]);

  useEffect(() => {
    if (pdf) announce(current, pdf.numPages);
  }, [pdf, current]);

  // Rounds to the nearest sheet: 1300 scrolled over sheets 800 high is 1.625, so 2, which is page
  // 3. A pager without height would otherwise divide by zero.
  const follow = ({ currentTarget: pager }: UIEvent<HTMLDivElement>) =>
    setCurrent(Math.round(pager.scrollTop / (pager.clientHeight || 1)) + 1);

  return (
    <View testID="pdf-view" style={[styles.view, style]}>
      {pdf ? (
        <div style={PAGER} onScroll={follow}>
          {Array.from({ length: pdf.numPages }, (_, index) => index + 1).map((page) => (
            <div key={page} style={SHEET}>
              {Math.abs(page - current) <= 1 ? (
                <Page pdf={pdf} page={page} onTap={onPageSingleTap} onError={onError} />
              ) : null}
            </div>
          ))}
        </div>
      ) : (
        <ActivityIndicator {...activityIndicatorProps} />
      )}
    </View>
  );
}

interface PageProps {
  pdf: PDFDocumentProxy;
  page: number;
  onTap?: (page: number) => void;
  onError?: (error: Error) => void;
}

function Page({ pdf, page, onTap, onError }: PageProps) {
  const holder = useRef<HTMLDivElement>(null);
  const fail = useEffectEvent((error: Error) => onError?.(error));

  useEffect(() => {
    let shown = true;
    // Draws at least two canvas pixels per CSS pixel, and the style shrinks the result to the
    // width: a holder 400 wide at ratio 3 gets a canvas 1200 wide.
    drawPage(pdf, page, (holder.current?.clientWidth || window.innerWidth) * Math.max(2, window.devicePixelRatio)).then(
      (canvas) => {
        canvas.style.cssText = 'display: block; width: 100%';
        if (shown) holder.current?.replaceChildren(canvas);
      },
      (error: Error) => shown && fail(error),
    );
    return () => {
      shown = false;
    };
  }, [pdf, page]);

  return (
    <Pressable role="img" aria-label={`第${page}页`} style={styles.page} onPress={() => onTap?.(page)}>
      <div ref={holder} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  view: { justifyContent: 'center', overflow: 'hidden' },
  page: { justifyContent: 'center', minHeight: 'auto', cursor: 'auto' },
});
