import { Share } from 'react-native';

export interface ShareContent {
  title: string;
  message: string;
  /** A picture to go with the message, where the share sheet takes one. */
  url?: string;
}

/** Opens the share sheet. Dismissing it is no failure. */
export async function share({ title, message, url }: ShareContent): Promise<void> {
  await Share.share({ title, message, url }, { dialogTitle: title });
}
