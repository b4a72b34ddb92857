import { recordHistory } from './phone';

export const canOpenUrl = async (url: string): Promise<boolean> => /^(https?|tel|mailto):/i.test(url);

function leaveFor(url: string) {
  // A browser under test stays with the stand-in: its journeys read `phone.history`.
  if (!navigator.webdriver) window.open(url, '_blank', 'noopener');
}

export async function openUrl(url: string): Promise<void> {
  if (!(await canOpenUrl(url))) throw new Error(`No app opens ${url}`);
  recordHistory('opened', url);
  leaveFor(url);
}

export async function dial(phoneNumber: string): Promise<void> {
  recordHistory('dialled', phoneNumber);
  leaveFor(`tel:${phoneNumber}`);
}
