/** The part of the page's script that speaks with the app: readiness, messages, logs and errors. */
export const PAGE_REPORTING = `
var platform = /iPhone|iPad|iPod/.test(navigator.userAgent) ? 'iOS' : /Android/.test(navigator.userAgent) ? 'Android' : 'unknown';
var debugEnabled = false;
var loadSuccessSent = false;

function post(message) {
  try {
    window.ReactNativeWebView.postMessage(JSON.stringify(message));
  } catch (error) {}
}

function postStatus(type, status) {
  post({ type: type, data: status, platform: platform });
}

function logMessage(message, level) {
  if (debugEnabled || level === 'error') post({ type: 'log', data: { message: message, level: level || 'info' } });
}

function showError(text, withRetry) {
  document.getElementById('error-text').textContent = text;
  // The API's time-out follows a failed drawing, and must not take its button away.
  if (withRetry) document.getElementById('retry').hidden = false;
  document.getElementById('error').hidden = false;
}

function hideError() {
  document.getElementById('error').hidden = true;
}

function reportError(message, details) {
  showError('加载错误: ' + message);
  post({ type: 'error', data: { message: message, details: details || {}, platform: platform } });
}

function retryFromHtml() {
  hideError();
  post({ type: 'retryRequest', data: { timestamp: Date.now() } });
}

function checkNetwork() {
  if (!navigator.onLine) reportError('网络连接已断开，无法加载地图资源');
  return navigator.onLine;
}

function monitorApiLoading() {
  var waitTime = 0;
  var monitor = setInterval(function () {
    waitTime += 500;
    if (!window.AMap && waitTime < 10000) return;
    clearInterval(monitor);
    if (window.AMap) {
      logMessage('地图API已加载');
      return postStatus('amapLoaded', 'AMAP_LOADED_SUCCESS');
    }
    logMessage('高德地图API加载超时', 'error');
    reportError('地图API加载超时，请检查网络连接', { type: 'api_timeout', waitTime: waitTime });
  }, 500);
}

function notifyLoadSuccess() {
  if (!checkNetwork() || loadSuccessSent) return;
  loadSuccessSent = true;
  postStatus('DOMContentLoaded', 'LOAD_SUCCESS');
  logMessage('已通知页面就绪');
  monitorApiLoading();
}

function receiveOn(target, name) {
  target.addEventListener('message', function (event) {
    try {
      var data = JSON.parse(event.data);
      if (data.debugEnabled !== undefined) {
        debugEnabled = data.debugEnabled;
        logMessage('调试模式: ' + debugEnabled);
      }
      drawMap(data);
    } catch (error) {
      logMessage('处理' + name + '消息事件出错: ' + error.message, 'error');
    }
  });
}
receiveOn(window, 'window');
receiveOn(document, 'document');

document.addEventListener('DOMContentLoaded', function () {
  logMessage('文档已解析');
  setTimeout(notifyLoadSuccess, 300);
});
window.addEventListener('load', function () {
  logMessage('窗口已加载');
  if (!loadSuccessSent) setTimeout(notifyLoadSuccess, 100);
});
window.addEventListener('offline', function () {
  logMessage('网络连接已断开', 'error');
  reportError('网络连接已断开，请检查网络后重试', { type: 'network_offline' });
});
window.addEventListener('online', function () {
  logMessage('网络连接已恢复');
  retryFromHtml();
});
window.onerror = function (message, source, lineno, colno, error) {
  if (message === 'Script error.' && !source) {
    reportError('跨域脚本错误，请检查网络连接和API Key', {
      type: 'cors_error',
      networkStatus: navigator.onLine ? 'online' : 'offline',
    });
  } else {
    reportError(message, { source: source, lineno: lineno, colno: colno, stack: (error && error.stack) || null });
  }
  return true;
};`;
