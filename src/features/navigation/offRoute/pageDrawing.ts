import { DEFAULT_MAP_DATA, LINE_COLORS } from './mapData';

/** The part of the page's script that draws one `OffRouteMapData`. */
export const PAGE_DRAWING = `
var map = null;
// The message that is on the map, as JSON text; null while none is.
var drawnData = null;

function addLine(path, color, zIndex, rounded) {
  if (path.length === 0) return;
  var options = { path: path, strokeColor: color, strokeOpacity: 1, strokeWeight: 6, strokeStyle: 'solid', zIndex: zIndex };
  map.add(new AMap.Polyline(rounded ? Object.assign(options, { lineJoin: 'round', lineCap: 'round' }) : options));
  logMessage('已添加线路，点数: ' + path.length);
}

function addPin(position, color, character) {
  if (!position) return;
  var svg =
    '<svg xmlns="http://www.w3.org/2000/svg" width="25" height="34">' +
    '<path d="M12.5 34C8 27 0 20 0 12.5a12.5 12.5 0 0 1 25 0C25 20 17 27 12.5 34z" fill="' + color + '"/>' +
    '<text x="12.5" y="16" fill="#fff" font-size="12" font-weight="bold" text-anchor="middle">' + character + '</text></svg>';
  var size = new AMap.Size(25, 34);
  var icon = new AMap.Icon({ image: 'data:image/svg+xml;charset=utf-8,' + encodeURIComponent(svg), size: size, imageSize: size });
  map.add(new AMap.Marker({ position: position, icon: icon, offset: new AMap.Pixel(-13, -30), zIndex: 100 }));
}

function addOverlays(data) {
  var track = data.orderLine || [];
  addLine(data.standardLine || [], '${LINE_COLORS.standard}', 50, true);
  addLine(track, '${LINE_COLORS.actual}', 60, true);
  if (Array.isArray(data.errorIndexRange)) {
    data.errorIndexRange.forEach(function (range, index) {
      addLine(track.slice(range[0], range[1] + 1), '${LINE_COLORS.offRoute}', 70 + index, false);
    });
  }
  addPin(data.startPoint, '#3366FF', '起');
  (data.middleSites || []).forEach(function (site) { addPin(site, '#00BCD4', '途'); });
  addPin(data.endPoint, '#FF0000', '终');
}

function destroyMap() {
  try {
    map.destroy();
    logMessage('已销毁上一个地图实例');
  } catch (error) {
    logMessage('销毁地图实例出错: ' + error.message, 'error');
  }
  map = null;
}

function createMap(center) {
  if (!window.AMap) throw new Error('高德地图API未加载，请检查网络连接和API Key');
  var timer = setTimeout(function () {
    logMessage('地图创建超时', 'error');
    reportError('地图创建超时，请重试', { type: 'map_creation_timeout' });
  }, 8000);
  try {
    map = new AMap.Map('container', { viewMode: '3D', zoom: 11, center: center, resizeEnable: true });
  } finally {
    clearTimeout(timer);
  }
  logMessage('地图已创建');
  map.on('complete', function () { logMessage('地图图块加载完成'); });
  map.on('error', function (event) {
    logMessage('地图加载错误: ' + JSON.stringify(event), 'error');
    reportError('地图加载错误，请重试', event);
  });
}

function drawMap(data) {
  if (!checkNetwork()) return;
  var text = JSON.stringify(data);
  if (text === drawnData) {
    logMessage('数据未变化，跳过绘制');
    return postStatus('mapStatus', 'MAP_RENDER_SUCCESS');
  }

  logMessage('开始绘制地图');
  drawnData = null;
  if (map) destroyMap();
  try {
    createMap(data.centerPint || ${JSON.stringify(DEFAULT_MAP_DATA.centerPint)});
    addOverlays(data);
    map.setFitView();
    logMessage('已调整视野');
    drawnData = text;
    hideError();
    postStatus('mapStatus', 'MAP_RENDER_SUCCESS');
    logMessage('已通知绘制成功');
  } catch (error) {
    logMessage('地图绘制出错: ' + error.message + ' - ' + (error.stack || '无堆栈信息'), 'error');
    showError('地图加载失败: ' + error.message, true);
    post({ type: 'error', data: { message: error.message, stack: error.stack, platform: platform } });
  }
}`;
