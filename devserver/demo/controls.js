/*
 * Connects the demo page's buttons, selects and file input to the app that runs in the page's
 * iframe. The fleet data is loaded first, because the selects are filled from it. From then on
 * each click reads the current choices and passes them to the app's `phone` object. A timer
 * watches the app's document for the camera preview and clears the held code or picture once the
 * camera has closed.
 */
import { answerWithSamplePhotos } from './samplePhotos.js';

const frame = document.querySelector('iframe');
const app = frame.contentWindow;
const byId = (id) => document.getElementById(id);
const loadFleet = async () => (await fetch('/demo/fleet')).json();

/** Fills a select from `[label, value]` pairs and gives the function that reads the chosen value. */
function offer(id, choices) {
  const select = byId(id);
  select.replaceChildren(...choices.map(([label]) => new Option(label)));
  // The value is found by position, so options and `choices` must keep the same order. This lets a
  // value be an object or a function, which an option element could not hold.
  return () => choices[select.selectedIndex][1];
}

const { accounts, sites, codes, refuellingId } = await loadFleet();
byId('accounts').textContent = accounts.join('\n');

const position = offer('position', [
  ...sites.map((site) => [site.name, site]),
  ['On the road, outside every fence', { longitude: 120.9512, latitude: 31.3346 }],
  ['No signal', { errorCode: 4, errorInfo: '定位失败' }],
]);
const code = offer('codes', [['Known codes…', ''], ...codes.map(({ label }) => [label, label])]);
const message = offer('message', [
  ['New task', { title: '新任务', content: '您有新的运输任务', extras: { msgType: '1' } }],
  [
    'Refuelling to confirm',
    { title: '加油确认', content: '请确认加油记录', extras: { msgType: '0', id: refuellingId } },
  ],
  ['Traffic violation', { title: '违章提示', content: '您有一条新的违章记录', extras: { msgType: '2' } }],
  ['Notice', { title: '通知', content: '沪宁高速有大雾，请减速慢行', extras: { msgType: '5' } }],
]);
/**
 * The position select is read at the moment of the call, so the closed road lies wherever the
 * phone has been put.
 */
const remaining = (seconds) => ({
  currentRoadName: '沪宁高速',
  pathRetainTime: seconds,
  notAvoidInfo: { coord2D: position() },
});
/**
 * The values are functions, hence the double call in `event()()`: the first picks the choice, the
 * second builds its arguments, such as `'onNaviInfoUpdate'` and an object with `pathRetainTime:
 * 3600`.
 */
const event = offer('event', [
  ['One hour to go', () => ['onNaviInfoUpdate', remaining(3600)]],
  ['Twelve hours to go', () => ['onNaviInfoUpdate', remaining(43_200)]],
  ['Left the route', () => ['onCalculateRouteSuccessType', { calcRouteType: 1 }]],
  ['No entry ahead', () => ['onUpdatePathSituation', [{ roadName: '沪宁高速', reason: '限高4米' }]]],
  ['Drawer is taken away', () => ['hidePopup']],
  ['Route calculated', () => ['onCalculateRouteSuccessWithData', {}]],
  ['Route cannot be restored', () => ['onMpidRestoreFail', 3]],
]);

function noteHeld(name) {
  byId('held').textContent = name ? `Holding ${name} until the camera closes.` : 'Holding nothing.';
}

function takeAway() {
  // The optional calls matter at start-up, when the app may not have set up its `phone` yet.
  app.phone?.showNothing?.();
  byId('codes').selectedIndex = 0;
  // Emptying the input lets the same file be chosen again and still fire a change event.
  byId('picture').value = '';
  noteHeld();
}

function showCode(text, name = 'this code') {
  if (!text) return takeAway();
  app.phone.showQrCode(text);
  noteHeld(name);
}

const clicks = {
  back: () => app.phone.pressBack(),
  background: () => app.phone.background(),
  foreground: () => app.phone.foreground(),
  restart: () => app.location.reload(),
  showCode: () => showCode(byId('code').value),
  showNothing: takeAway,
  arrive: () => app.phone.push(message()),
  open: () => app.phone.push({ ...message(), opened: true }),
  emit: () => app.phone.naviEvent(...event()()),
};
// The keys double as element ids, so an entry without a matching element throws here.
for (const [id, click] of Object.entries(clicks)) byId(id).onclick = click;

byId('position').onchange = () => app.phone.setPosition(position());
byId('picture').onchange = ({ target }) => {
  const [file] = target.files;
  if (!file) return takeAway();
  app.phone.showPicture(URL.createObjectURL(file));
  noteHeld(file.name);
};
// A code may carry the time, so it is fetched when it is chosen.
byId('codes').onchange = async () => {
  const chosen = code();
  byId('code').value = (await loadFleet()).codes.find(({ label }) => label === chosen)?.text ?? '';
  showCode(byId('code').value, chosen);
};

// The app shares this storage and may not have started yet.
sessionStorage.setItem('phone.position', JSON.stringify(position()));

/**
 * Runs on each load of the frame, since a reload gives the app a new window without the patched
 * file dialog. The direct call below covers a frame that had loaded before the handler was set.
 */
function onAppLoaded() {
  takeAway();
  answerWithSamplePhotos(app, () => byId('samplePhotos').checked);
}
frame.onload = onAppLoaded;
onAppLoaded();

let cameraWasOpen = false;
setInterval(() => {
  // A code left in place would be read by the next scanner too, which expects another.
  const cameraIsOpen = app.document.querySelector('[data-testid="camera-preview"]') !== null;
  // Clears only on the change from open to closed, so a code chosen before the camera opens stays
  // in place.
  if (cameraWasOpen && !cameraIsOpen) takeAway();
  cameraWasOpen = cameraIsOpen;

  byId('spoken').textContent = app.phone?.history('spoken').at(-1) ?? 'Nothing yet';
}, 200);
