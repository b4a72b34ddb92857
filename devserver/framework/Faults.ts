import { Answer, bare, refusal, success } from './answers';

/** Stands for every path. */
export const ALL = '*';

/** The connection breaks instead of an answer. */
export const DROPPED = Symbol('dropped');

export type Outcome = Answer | typeof DROPPED;

type Fault = (serve: () => Promise<Answer>) => Outcome | Promise<Outcome>;

/**
 * Makes a path, or `ALL`, misbehave. Each method gives back the function that ends its fault;
 * the newest fault on a path wins.
 */
export class Faults {
  private active: { path: string; fault: Fault }[] = [];
  private readonly holding = new WeakSet<Fault>();

  refuse(path: string, message = '操作被拒绝', code?: number) {
    return this.add(path, () => refusal(message, code));
  }

  /** An HTTP error without a business code. */
  fail(path: string, status = 500) {
    return this.add(path, () => bare({ message: '服务器内部错误' }, status));
  }

  drop(path: string) {
    return this.add(path, () => DROPPED);
  }

  /** Carries the call out, and loses the answer. With `status` a gateway answers in its place. */
  lose(path: string, status?: number) {
    return this.add(path, async (serve) => {
      await serve();
      return status === undefined ? DROPPED : bare({ message: '网关超时' }, status);
    });
  }

  /** Carries the call out, and then loses its answer. All calls that follow fail too. */
  loseFrom(path: string, follow: 'drop' | 'refuse') {
    const ends: (() => void)[] = [];
    const lose: Fault = async (serve): Promise<Outcome> => {
      await serve();
      ends.push(this[follow](ALL));
      return DROPPED;
    };
    ends.push(this.add(path, lose));
    return () => {
      for (const end of ends) end();
    };
  }

  /** Code 1 without data. */
  empty(path: string) {
    return this.answer(path, null);
  }

  /** Code 1 with this data, or a whole answer made with `success` or `bare`. */
  answer(path: string, data: unknown) {
    return this.add(path, () => (data instanceof Answer ? data : success({ data })));
  }

  /** Holds the calls back; ending the fault serves them. */
  hang(path: string) {
    const held: (() => void)[] = [];
    const hold: Fault = (serve) => new Promise((resolve) => held.push(() => resolve(serve())));
    this.holding.add(hold);
    const end = this.add(path, hold);
    return () => {
      end();
      for (const release of held.splice(0)) release();
    };
  }

  isHanging(path: string) {
    const fault = this.find(path);
    return fault !== undefined && this.holding.has(fault);
  }

  find(path: string) {
    return this.active.findLast((entry) => entry.path === path || entry.path === ALL)?.fault;
  }

  private add(path: string, fault: Fault) {
    const entry = { path, fault };
    this.active.push(entry);
    return () => {
      this.active = this.active.filter((other) => other !== entry);
    };
  }
}
