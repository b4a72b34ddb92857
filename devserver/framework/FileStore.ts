import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { drawPdf } from '../pictures/drawPdf';
import { drawPicture, type Scene } from '../pictures/drawPicture';
import type { UploadedFile } from './feature';

export interface StoredFile {
  id: string;
  name: string;
  type: string;
  /** Seconds, for a video. */
  duration?: number;
  read(): string | Uint8Array<ArrayBuffer>;
}

const CLIP_SECONDS = { road: 6, lesson: 30 };

/** The file service's disk. Each method gives the new file's id; seeded files are only drawn when viewed. */
export class FileStore {
  private readonly files = new Map<string, StoredFile>();

  picture(scene: Scene, caption = '') {
    return this.add({
      name: `${caption || scene}.jpg`,
      type: 'image/svg+xml',
      read: () => drawPicture(scene, caption),
    });
  }

  /** A document with one page for each list of lines. */
  pdf(title: string, pages: string[][] = [['请全体驾驶员认真阅读并遵照执行。']]) {
    return this.add({ name: `${title}.pdf`, type: 'application/pdf', read: () => drawPdf(title, pages) });
  }

  video(title: string, clip: keyof typeof CLIP_SECONDS = 'road') {
    const read = () => new Uint8Array(readFileSync(join(__dirname, `../pictures/${clip}.mp4`)));
    return this.add({ name: `${title}.mp4`, type: 'video/mp4', duration: CLIP_SECONDS[clip], read });
  }

  save({ name, type, bytes }: UploadedFile) {
    return this.add({ name, type, read: () => bytes });
  }

  /** Also serves a file under an id that the app's settings fix. */
  alias(fixedId: string, id: string) {
    const file = this.files.get(id);
    if (file) this.files.set(fixedId, { ...file, id: fixedId });
  }

  get(id: string) {
    return this.files.get(id);
  }

  private add(file: Omit<StoredFile, 'id'>) {
    const id = String(700001 + this.files.size);
    this.files.set(id, { id, ...file });
    return id;
  }
}
