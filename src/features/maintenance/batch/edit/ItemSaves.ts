import type { ItemSave, QuotedRepairItem } from '../types';

type ItemId = QuotedRepairItem['quotedId'];

/** The photo saves of one visit to the editor. Those of one item go out in order, so the latest is the one stored. */
export class ItemSaves {
  private readonly latest = new Map<ItemId, { body: ItemSave; accepted: Promise<boolean> }>();

  /** `send` tells whether the server accepted the body. */
  constructor(private readonly send: (body: ItemSave) => Promise<boolean>) {}

  save(body: ItemSave) {
    const before = this.latest.get(body.quotedId)?.accepted ?? Promise.resolve(true);
    const accepted = before.then(() => this.send(body));
    this.latest.set(body.quotedId, { body, accepted });
    return accepted;
  }

  /** The item with the photos last entered for it, which the server may not have yet. */
  asEntered(item: QuotedRepairItem): QuotedRepairItem {
    return { ...item, ...this.latest.get(item.quotedId)?.body };
  }

  /** Waits for the running saves and repeats each item's last one if it failed. True when all are stored. */
  async flush() {
    const outcomes = await Promise.all([...this.latest.keys()].map((id) => this.flushItem(id)));
    return outcomes.every(Boolean);
  }

  private async flushItem(id: ItemId): Promise<boolean> {
    const last = this.latest.get(id);
    const accepted = await last?.accepted;
    if (this.latest.get(id) !== last) return this.flushItem(id);
    return !last || accepted || this.save(last.body);
  }
}
