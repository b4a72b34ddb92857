import dayjs from 'dayjs';
import type { News } from './types';

const timeOf = ({ createTime }: News) => (createTime ? dayjs(createTime).valueOf() : Number.NaN);

/** An item moves up only past strictly older ones. So none passes an item without a readable time, nor does that move. */
function newestFirst(items: News[]) {
  const sorted: News[] = [];
  for (const item of items) {
    const time = timeOf(item);
    sorted.splice(sorted.findLastIndex((above) => !(time > timeOf(above))) + 1, 0, item);
  }
  return sorted;
}

const isPinned = ({ priority }: News) => priority?.name === 'TOP';

export const sortNews = (items: readonly News[]) => [
  ...newestFirst(items.filter(isPinned)),
  ...newestFirst(items.filter((item) => !isPinned(item))),
];

export const viewCount = ({ browseVolume }: News) => Number(browseVolume) || 0;
