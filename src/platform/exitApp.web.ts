import { alert } from './alert';

/** A page cannot close itself, so it hides the app until it is opened again. */
export function exitApp(): void {
  document.getElementById('root')?.style.setProperty('display', 'none');
  alert({ title: '应用已退出', buttons: [{ text: '重新打开', onPress: () => window.location.reload() }] });
}
