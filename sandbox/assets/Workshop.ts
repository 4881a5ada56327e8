/** Makes resources, such as pictures and fonts, in worker processes on all cores. */
import { type ChildProcess, fork } from 'node:child_process';
import { availableParallelism } from 'node:os';
import { fileURLToPath } from 'node:url';
import type { Answer, Order } from './worker';

type Task = Order extends infer One ? (One extends Order ? Omit<One, 'number'> : never) : never;

interface Waiting {
  order: Order;
  done: (answer: Answer) => void;
  fail: (error: Error) => void;
}

/**
 * Another worker starts only if more than this many orders are waiting for each running worker, because starting a
 * worker takes long.
 */
const ORDERS_A_WORKER = 6;

export class Workshop {
  private readonly queue: Waiting[] = [];
  private readonly idle: ChildProcess[] = [];
  readonly workers = new Set<ChildProcess>();
  private count = 0;

  constructor(private readonly root: string) {}

  order(task: Task): Promise<Answer> {
    return new Promise((done, fail) => {
      this.queue.push({ order: { ...task, number: ++this.count } as Order, done, fail });
      this.handOut();
    });
  }

  /**
   * Ends idle workers now, and busy workers after their current order. Called after source files have changed: the next
   * order starts workers that load the new code.
   */
  close() {
    for (const worker of this.idle.splice(0)) worker.disconnect();
    this.workers.clear();
  }

  private handOut() {
    while (this.idle.length && this.queue.length) this.give(this.idle.pop()!);
    const busy = this.workers.size;
    const isWorth = busy === 0 || this.queue.length > busy * ORDERS_A_WORKER;
    if (this.queue.length && isWorth && busy < availableParallelism()) this.give(this.start());
  }

  private start(): ChildProcess {
    const worker = fork(fileURLToPath(new URL('./worker.ts', import.meta.url)), {
      cwd: this.root,
      execArgv: ['--import', 'tsx'],
      serialization: 'advanced',
    });
    this.workers.add(worker);
    worker.once('exit', () => this.replace(worker));
    return worker;
  }

  /** Forgets a worker that has ended, for example after a crash, and starts another one if orders are waiting. */
  private replace(worker: ChildProcess) {
    this.workers.delete(worker);
    const place = this.idle.indexOf(worker);
    if (place >= 0) this.idle.splice(place, 1);
    this.handOut();
  }

  private give(worker: ChildProcess) {
    const { order, done, fail } = this.queue.shift()!;
    const lost = () => fail(new Error('a worker process ended without an answer'));
    worker.ref();
    worker.channel?.ref();
    worker.once('exit', lost);
    worker.once('message', (answer: Answer) => {
      worker.off('exit', lost);
      // An idle worker must not keep this process from ending.
      worker.unref();
      worker.channel?.unref();
      if (this.workers.has(worker)) this.idle.push(worker);
      else worker.disconnect();
      if (answer.fault) fail(new Error(answer.fault));
      else done(answer);
      this.handOut();
    });
    worker.send(order);
  }
}
