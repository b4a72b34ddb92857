declare global {
  interface Window {
    /** The page's time at the end of the first frame that held what was waited for. */
    drawn: Promise<number>;
  }
}

/** Runs in the page: from now on, `window.drawn` waits for one more node that matches the XPath. */
export function whenDrawn(xpath: string) {
  const count = () => document.evaluate(`count(${xpath})`, document, null, XPathResult.NUMBER_TYPE).numberValue;
  const before = count();
  window.drawn = new Promise((resolve, reject) => {
    const patience = setTimeout(() => reject(new Error(`Never drawn: ${xpath}`)), 60_000);
    const observer = new MutationObserver(() => {
      if (count() <= before) return;
      observer.disconnect();
      clearTimeout(patience);
      // A message posted from a frame's callback arrives once that frame is laid out and painted.
      const { port1, port2 } = new MessageChannel();
      port1.onmessage = () => resolve(performance.now());
      requestAnimationFrame(() => port2.postMessage(null));
    });
    observer.observe(document, { childList: true, subtree: true });
  });
}
