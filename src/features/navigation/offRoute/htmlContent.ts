/*
 * Assembles the page as one constant string: styles, map container, error box with its retry
 * button, and scripts. Script order matters. The WebGL probe comes first, then the map API, then
 * the reporting and drawing code together in one script. Sharing that script lets the message
 * listeners of the reporting part call `drawMap`, which is declared in the drawing part.
 */
import { mapApiUrl } from '@/components/mapPage/mapApiScript';
import { settings } from '@/platform/settings';
import { PAGE_DRAWING } from './pageDrawing';
import { PAGE_REPORTING } from './pageReporting';

/**
 * Sets `forceWebGL` before the map API's script runs. The flag is defined only if a canvas really
 * gives a WebGL context, and it cannot be reassigned afterwards. An exception is swallowed and
 * leaves it undefined.
 */
const WEB_GL_PROBE = `
try {
  var probe = document.createElement('canvas');
  if (window.WebGLRenderingContext && (probe.getContext('webgl') || probe.getContext('experimental-webgl'))) {
    Object.defineProperty(window, 'forceWebGL', { value: true, writable: false, configurable: false });
  }
} catch (error) {}`;

/** The off-route map. It holds no data: that reaches it as messages. */
export const htmlContent = `<!DOCTYPE html>
<html lang="zh-CN">
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1, user-scalable=no">
<link rel="preconnect" href="${settings.AMAP_JS_HOST}" crossorigin>
<link rel="dns-prefetch" href="${settings.AMAP_JS_HOST}">
<style>
html, body, #container { width: 100%; height: 100%; margin: 0; overflow: hidden; }
#error { position: absolute; top: 25%; left: 10%; right: 10%; z-index: 999; padding: 16px; border-radius: 8px;
  background: #fff; color: #c00; font: bold 15px sans-serif; text-align: center; }
#retry { margin-top: 12px; padding: 10px 24px; border: 0; border-radius: 4px; background: #00f; color: #fff; font: inherit; }
</style>
<script>${WEB_GL_PROBE}</script>
<script src="${mapApiUrl}" crossorigin="anonymous"></script>
</head>
<body>
<div id="container"></div>
<div id="error" role="alert" hidden>
  <div id="error-text"></div>
  <button id="retry" onclick="retryFromHtml()" hidden>点击重试</button>
</div>
<script>${PAGE_REPORTING}${PAGE_DRAWING}</script>
</body>
</html>`;
