import { type Answer, isAnswered, isSuccess } from '../http/envelope';
import type { Id } from '../id';
import { isSameData } from '../isSameData';
import { takeFiles } from '../send/uploadedFiles';
import { currentSession } from '../store/session';

interface Copy<Body> {
  /** The entries last given. */
  body: Body;
  /** The server's word on just these. */
  answer?: Answer;
  running?: Promise<Answer>;
}

/**
 * The automatic saves of one kind of record. Those of one record go out one after another, and only the latest waits.
 * Entries that the server has not accepted are held: a reader of the record puts them over its answer, and the next save
 * brings them along. The end of the sign-in forgets them.
 */
export class Autosaves<Body> {
  private session = currentSession();
  private copies = new Map<string, Copy<Body>>();
  private closed = new Set<string>();
  private submissions = new Map<string, Promise<unknown>>();

  constructor(
    private readonly send: (body: Body) => Promise<Answer>,
    private readonly idOf: (body: Body) => Id | undefined,
  ) {}

  private forgetFormerUser() {
    if (this.session === currentSession()) return;
    this.session = currentSession();
    this.copies = new Map();
    this.closed = new Set();
  }

  private copyOf(id: Id) {
    this.forgetFormerUser();
    return this.copies.get(String(id));
  }

  /** The answer to the latest entries; none for a record that is closed. */
  save = async (body: Body): Promise<Answer> => {
    const id = String(this.idOf(body));
    const copy = this.copyOf(id) ?? { body };
    if (this.closed.has(id)) return undefined;
    if (copy.running && isSameData(copy.body, body)) return copy.running;
    Object.assign(copy, { body, answer: undefined });
    this.copies.set(id, copy);
    copy.running ??= this.sendLatest(id, copy).finally(() => {
      copy.running = undefined;
    });
    return copy.running;
  };

  private async sendLatest(id: string, copy: Copy<Body>) {
    let sent: Body | undefined;
    while (copy.body !== sent && this.copyOf(id) === copy && !this.closed.has(id)) {
      sent = copy.body;
      // From now on they do not show that a submission has arrived.
      takeFiles(sent, 'autosave');
      const answer = await this.send(sent);
      if (copy.body === sent) copy.answer = answer;
    }
    return copy.answer;
  }

  /** The entries given since the record was last read, whether or not the server has them. */
  entered(id: Id) {
    return this.copyOf(id)?.body;
  }

  unsaved(id: Id) {
    const copy = this.copyOf(id);
    return isSuccess(copy?.answer) ? undefined : copy?.body;
  }

  /**
   * Awaited before the record is read, since what he entered while it is being submitted would be lost. After a good answer
   * the result opens the record, and gives what to put over it.
   */
  async reading(id: Id) {
    await this.submissions.get(String(id));
    // A save that is accepted meanwhile may be missing from the answer all the same.
    const before = this.unsaved(id);
    const { copies } = this;
    return () => {
      const entries = this.unsaved(id) ?? (copies === this.copies ? before : undefined);
      if (!entries) this.copies.delete(String(id));
      this.closed.delete(String(id));
      return entries;
    };
  }

  /** Waits for the running saves and repeats each record's last one if it has failed. True when the server has all. */
  async flush() {
    this.forgetFormerUser();
    const outcomes = [...this.copies].map(async ([id, copy]) => {
      await copy.running;
      const unsaved = this.unsaved(id);
      return !unsaved || isSuccess(await this.save(unsaved));
    });
    return (await Promise.all(outcomes)).every(Boolean);
  }

  /** Called when records are opened that were not read one by one: what the server has answered counts no more. */
  keepUnanswered() {
    this.forgetFormerUser();
    for (const [id, { answer }] of this.copies) if (isAnswered(answer)) this.copies.delete(id);
  }

  /** No form has the record any more: until it is read again, none of its saves goes out. */
  close(id: Id) {
    this.forgetFormerUser();
    this.closed.add(String(id));
  }

  /** The record takes no more changes from this user, so nothing is held for it either. */
  end(id: Id) {
    this.close(id);
    this.copies.delete(String(id));
  }

  /** Sends the last word on a record. A running save ends first, and none follows unless the submission has failed. */
  submit<Data>(id: Id, send: () => Promise<Answer<Data>>) {
    const submission = this.sendLastWord(id, send).finally(() => this.submissions.delete(String(id)));
    this.submissions.set(String(id), submission);
    return submission;
  }

  private async sendLastWord<Data>(id: Id, send: () => Promise<Answer<Data>>) {
    this.close(id);
    const { session } = this;
    await this.copyOf(id)?.running;
    if (session !== currentSession()) return undefined;
    const answer = await send();
    if (isSuccess(answer)) this.end(id);
    else this.closed.delete(String(id));
    return answer;
  }
}
