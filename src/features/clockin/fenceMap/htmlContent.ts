/*
 * Assembles the web page that draws the fence map, as one HTML string with its scripts inside. The
 * app sends a JSON payload as a message; handleMessage parses it and calls renderFence, which
 * creates the map on the first payload and afterwards updates the overlays held in the page's
 * globals. The page posts back its load, each successful drawing and its errors. As the page's
 * code lives in template literals, a backtick or a dollar sign with a brace in it would be read by
 * TypeScript first.
 */
import truck from 'lucide-static/dist/esm/icons/truck.mjs';
import user from 'lucide-static/dist/esm/icons/user.mjs';
import { mapApiScript } from '@/components/mapPage/mapApiScript';
import { canvas, outline, path, place, solid, WHITE } from '@/icons/draw';

/**
 * Shared by the pins and the dots beneath them, so that the two match.
 */
const RED = '#d81e06';

/**
 * Gives a pin with a white glyph as a data URI. The encoding is needed: a bare # of a colour would
 * begin the URI's fragment, and a double quote would end the string literal in MOVERS that holds
 * the result.
 */
function pin(glyph: string) {
  // The tip is at (15, 30), the bottom middle of the canvas. The arc of radius 11.5 spans a chord
  // 17 wide at y 19.7, so its centre lies √(11.5² − 8.5²) ≈ 7.7 higher, at about (15, 12), which
  // is where the glyph is placed.
  const shape = solid(RED, path('M15 30L6.5 19.7A11.5 11.5 0 1 1 23.5 19.7z'));
  return `data:image/svg+xml,${encodeURIComponent(canvas(30, 30, shape, place(15, 12, 14, outline(WHITE, glyph, 2.5))))}`;
}

/** Speaks with the app. It comes first, so that it can report a fault of what follows. */
const PROTOCOL = `
function post(type, data) {
  if (window.ReactNativeWebView) window.ReactNativeWebView.postMessage(JSON.stringify({ type, data }));
}

let loadSuccessSent = false;
function notifyLoadSuccess() {
  if (!loadSuccessSent) post('DOMContentLoaded', 'LOAD_SUCCESS');
  loadSuccessSent = true;
}
document.addEventListener('DOMContentLoaded', () => setTimeout(notifyLoadSuccess, 200));
window.addEventListener('load', () => setTimeout(notifyLoadSuccess, 200));

window.onerror = (message, source, lineno, colno, error) => {
  post('error', { message, source, lineno, colno, stack: (error && error.stack) || null });
  return true;
};

function handleMessage(event) {
  try {
    const payload = JSON.parse(event.data);
    if (!payload) return;
    renderFence(payload);
    post('mapStatus', 'MAP_RENDER_SUCCESS');
  } catch (error) {
    post('error', { message: (error && error.message) || String(error || 'Map render failed') });
  }
}
window.addEventListener('message', handleMessage);
document.addEventListener('message', handleMessage);`;

/** The driver and the truck: each a pin over a dot. */
const MOVERS = `
const MOVE_MS = 600;
const driver = { image: "${pin(user)}", side: 28, zIndex: 120 };
const truck = { image: "${pin(truck)}", side: 30, zIndex: 110 };

function updateMarker(mover, position, pixels) {
  const offset = new AMap.Pixel(...(pixels || [-mover.side / 2, -mover.side]));
  if (mover.marker) return mover.marker.setOffset(offset);
  const size = new AMap.Size(mover.side, mover.side);
  const icon = new AMap.Icon({ image: mover.image, size, imageSize: size });
  mover.marker = new AMap.Marker({ position, icon, anchor: 'bottom-center', offset, zIndex: mover.zIndex });
  map.add(mover.marker);
}

function updateDot(mover, center) {
  if (mover.dot) return;
  const paint = { fillColor: '${RED}', fillOpacity: 0.95, strokeColor: '#fff', strokeWeight: 1 };
  mover.dot = new AMap.CircleMarker(Object.assign(paint, { center, radius: 4, zIndex: mover.zIndex - 1 }));
  map.add(mover.dot);
}

function animateMove(mover, from, to) {
  const startedAt = performance.now();
  (function step() {
    const share = Math.min(1, (performance.now() - startedAt) / MOVE_MS);
    const point = [from.lng + (to[0] - from.lng) * share, from.lat + (to[1] - from.lat) * share];
    mover.marker.setPosition(point);
    mover.dot.setCenter(point);
    if (share < 1) mover.frame = requestAnimationFrame(step);
  })();
}

/** Gives the overlays that the mover has now. */
function updateMover(mover, position, offset) {
  cancelAnimationFrame(mover.frame);
  if (!position) {
    if (mover.marker) map.remove([mover.marker, mover.dot]);
    mover.marker = mover.dot = null;
    return [];
  }
  const from = mover.marker && mover.marker.getPosition();
  updateMarker(mover, position, offset);
  updateDot(mover, position);
  if (from) animateMove(mover, from, position);
  return [mover.marker, mover.dot];
}`;

/**
 * lastFenceKey starts empty, so the first payload always draws its fences; later ones redraw them
 * only when the polygons or circles differ. The view is fitted at first and after such a change,
 * so a mere move of the driver leaves the user's pan and zoom alone. A circle goes before a
 * polygon for the centre. A polygon's label sits in the middle of its bounding box: [1,2], [3,4],
 * [5,6] give [3,4].
 */
const FENCES = `
const DEFAULT_CENTER = [116.397428, 39.90923];
const FENCE = { strokeColor: '#2A8CFF', strokeOpacity: 1, strokeWeight: 2, fillColor: '#2A8CFF' };
const LABEL = {
  color: '#1E6BD6', 'font-size': '13px', 'font-weight': 'bold', 'white-space': 'nowrap', background: 'transparent',
  border: 'none', 'text-shadow': '1px 1px #fff, -1px 1px #fff, 1px -1px #fff, -1px -1px #fff',
};
let map, label;
let fences = [];
let lastFenceKey = '';
let fitted = false;

function initMap(center) {
  map = new AMap.Map('container', { zoom: 15, center: center || DEFAULT_CENTER, resizeEnable: true });
  AMap.plugin(['AMap.Scale'], () => map.addControl(new AMap.Scale({ position: 'LB', offset: new AMap.Pixel(10, 10) })));
}

function drawFences(polygons, circles) {
  map.remove(fences);
  fences = [
    ...polygons
      .filter((path) => path.length >= 3)
      .map((path) => new AMap.Polygon(Object.assign({ path, fillOpacity: 0.18 }, FENCE))),
    ...circles
      .filter(({ center, radius }) => center && radius)
      .map(({ center, radius }) => new AMap.Circle(Object.assign({ center, radius, fillOpacity: 0.15 }, FENCE))),
  ];
  map.add(fences);
}

function getPolygonCenter(path) {
  return [0, 1].map((axis) => {
    const values = path.map((point) => point[axis]);
    return (Math.min(...values) + Math.max(...values)) / 2;
  });
}

function updateFenceLabel(position, name) {
  if (!position || !name) {
    if (label) map.remove(label);
    label = null;
    return;
  }
  // The map API takes a label as markup.
  const text = Object.assign(document.createElement('span'), { textContent: name }).innerHTML;
  if (label) {
    label.setPosition(position);
    label.setText(text);
  } else {
    label = new AMap.Text({ position, text, anchor: 'center', zIndex: 130, style: LABEL });
    map.add(label);
  }
}

function renderFence(payload) {
  const polygons = payload.fencePolygons || [];
  const circles = payload.fenceCircles || [];
  const [[polygon], [circle]] = [polygons, circles];
  const center = circle ? circle.center : polygon ? polygon[0] : payload.mapCenter || payload.userLocation;
  if (!map) initMap(center);

  const fenceKey = JSON.stringify({ polygons, circles });
  const changed = fenceKey !== lastFenceKey;
  lastFenceKey = fenceKey;
  if (changed) drawFences(polygons, circles);
  updateFenceLabel(polygon && !circle ? getPolygonCenter(polygon) : center, payload.fenceName);

  const fitList = [
    ...fences,
    ...updateMover(driver, payload.userLocation || center, payload.userMarkerOffset),
    ...updateMover(truck, payload.carLocation, payload.carMarkerOffset),
  ];
  if (fitList.length > 0 && (!fitted || changed)) map.setFitView(fitList, true, [40, 40, 40, 40]);
  else if (center && !fitted) map.setZoomAndCenter(16, center);
  else return;
  fitted = true;
}`;

/**
 * The order of the scripts matters. PROTOCOL installs window.onerror before the map API loads, and
 * the last script follows the container that initMap looks up. PROTOCOL may name renderFence
 * before it is defined, because it calls it only when a message arrives. Likewise the functions of
 * MOVERS use the map that FENCES declares, but run only from renderFence, after initMap.
 */
export const htmlContent = `<!doctype html>
<html lang="zh-CN">
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1, user-scalable=no">
<style>html, body, #container { width: 100%; height: 100%; margin: 0; overflow: hidden; font-family: sans-serif; }</style>
<script>${PROTOCOL}</script>
${mapApiScript}
</head>
<body>
<div id="container"></div>
<script>${MOVERS}${FENCES}</script>
</body>
</html>`;
