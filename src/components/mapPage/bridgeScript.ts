// The scripts are texts because Hermes keeps no source of a function.

/** Runs once in a page, and gives it the debug flag and the logger. */
const bridge = (guard: string, debug: boolean, body: string) => `(function () {
  if (window.${guard}) return;
  window.${guard} = true;
  window.MAP_DEBUG_ENABLED = ${debug};

  function post(type, data) {
    try {
      if (window.ReactNativeWebView) window.ReactNativeWebView.postMessage(JSON.stringify({ type: type, data: data }));
    } catch (error) {}
  }
  window.mapLog = function (message, level) {
    if (window.MAP_DEBUG_ENABLED || level === 'error') post('log', { message: message, level: level || 'debug' });
  };
${body}
})();
true;`;

const DELIVER_MESSAGES = `
  document.addEventListener('message', function (event) {
    try {
      window.mapLog('收到消息');
      var data = JSON.parse(event.data);
      if (data && data.debugEnabled !== undefined) window.MAP_DEBUG_ENABLED = data.debugEnabled;
      if (typeof window.drawMap === 'function') window.drawMap(data);
    } catch (error) {
      window.mapLog('处理消息出错: ' + error.message, 'error');
    }
  });`;

const REPORT_READINESS = `
  function reportReady() {
    post('DOMContentLoaded', 'LOAD_SUCCESS');
  }
  if (document.readyState !== 'loading') setTimeout(reportReady, 100);
  else document.addEventListener('DOMContentLoaded', function () { setTimeout(reportReady, 100); });
  window.addEventListener('load', function () {
    var container = document.getElementById('container');
    if (container) Object.assign(container.style, { width: '100%', height: '100%', display: 'block' });
    reportReady();
  });
  window.onerror = function (message, source, lineno, colno, error) {
    window.mapLog(message, 'error');
    post('error', { message: message, source: source, lineno: lineno, colno: colno, stack: error ? error.stack : null });
    return true;
  };`;

export const generateAndroidScript = (debug: boolean) => bridge('androidScriptInjected', debug, DELIVER_MESSAGES);

export const generateIOSScript = (debug: boolean) => bridge('iosScriptInjected', debug, REPORT_READINESS);

/** The script that a map page gets once it has loaded. It hands the app's messages to the page's `drawMap`, if any. */
export const getPlatformScript = generateAndroidScript;
