/** Timers in milliseconds and in frames, keyed by owner and method and driven by the frame loop. */
import { clock } from './Clock';
import { type Listener, reportLater } from './EventDispatcher';

interface Call {
  owner: object;
  method: Listener;
  args: readonly unknown[];
  dead: boolean;
}

interface Task extends Call {
  inFrames: boolean;
  interval: number;
  due: number;
  repeats: boolean;
}

/** How many calls may join those that wait for later in a frame. */
const MOST_JOINING = 1000;

export class Timer {
  /** Frames since the start. */
  frame = 0;
  private tasks: Task[] = [];
  private readonly byOwner = new Map<object, Task[]>();
  private later: Call[] = [];

  /**
   * Runs a method once after some milliseconds. Arming the same owner and method again replaces the wait,
   * unless `replace` is false: then calls with different arguments stand side by side.
   */
  once(ms: number, owner: object, method: Listener, args: readonly unknown[] = [], replace = true) {
    this.arm({ owner, method, args, inFrames: false, interval: ms, repeats: false }, replace);
  }

  /** Runs a method every so many milliseconds, the first time after one interval. */
  loop(ms: number, owner: object, method: Listener, args: readonly unknown[] = [], replace = true) {
    this.arm({ owner, method, args, inFrames: false, interval: ms, repeats: true }, replace);
  }

  frameOnce(frames: number, owner: object, method: Listener, args: readonly unknown[] = [], replace = true) {
    this.arm({ owner, method, args, inFrames: true, interval: frames, repeats: false }, replace);
  }

  frameLoop(frames: number, owner: object, method: Listener, args: readonly unknown[] = [], replace = true) {
    this.arm({ owner, method, args, inFrames: true, interval: frames, repeats: true }, replace);
  }

  /** Runs a method later in this frame, before the next redraw; repeats are merged, with the latest arguments. */
  callLater(owner: object, method: Listener, args: readonly unknown[] = []) {
    const waiting = this.waiting(owner, method);
    if (waiting) waiting.args = args;
    else this.later.push({ owner, method, args, dead: false });
  }

  /** Runs what `callLater` holds for this owner and method now. */
  runCallLater(owner: object, method: Listener) {
    const waiting = this.waiting(owner, method);
    if (!waiting) return;
    waiting.dead = true;
    run(waiting);
  }

  private waiting(owner: object, method: Listener) {
    return this.later.find((call) => !call.dead && call.owner === owner && call.method === method);
  }

  clear(owner: object, method: Listener) {
    for (const task of this.byOwner.get(owner) ?? []) if (task.method === method) task.dead = true;
    for (const call of this.later) if (call.owner === owner && call.method === method) call.dead = true;
    this.forgetDead(owner);
  }

  /** Ends every timer of an owner. */
  clearAll(owner: object) {
    for (const task of this.byOwner.get(owner) ?? []) task.dead = true;
    this.byOwner.delete(owner);
    for (const call of this.later) if (call.owner === owner) call.dead = true;
  }

  has(owner: object, method: Listener): boolean {
    return !!this.byOwner.get(owner)?.some((task) => task.method === method);
  }

  /** How many timers stand, for leak checks. */
  get count(): number {
    let count = 0;
    for (const list of this.byOwner.values()) count += list.length;
    return count;
  }

  /** One frame: due timers first, then what was asked for "later in this frame". */
  update() {
    this.frame++;
    const now = clock.now();
    const tasks = this.tasks;
    const length = tasks.length;
    let kept = 0;
    for (let i = 0; i < tasks.length; i++) {
      const task = tasks[i];
      if (!task.dead && i < length) this.tick(task, now);
      if (!task.dead) tasks[kept++] = task;
    }
    tasks.length = kept;
    this.runLater();
  }

  /** Runs all that waits for later in this frame, also what joins meanwhile; what asks for itself without end goes on in the next. */
  runLater() {
    const most = this.later.length + MOST_JOINING;
    let ran = 0;
    for (; ran < this.later.length && ran < most; ran++) {
      const call = this.later[ran];
      if (call.dead) continue;
      call.dead = true;
      run(call);
    }
    this.later = this.later.slice(ran);
  }

  private tick(task: Task, now: number) {
    const at = task.inFrames ? this.frame : now;
    if (at < task.due) return;
    if (task.repeats) {
      // A tab that slept catches up with one call, not with hundreds.
      task.due += task.interval;
      if (task.due <= at) task.due = at + task.interval;
    } else {
      task.dead = true;
      this.forgetDead(task.owner);
    }
    run(task);
  }

  private arm(wanted: Omit<Task, 'due' | 'dead'>, replace: boolean) {
    const { owner, method, inFrames } = wanted;
    if (replace) this.clear(owner, method);
    const interval = inFrames ? Math.max(1, wanted.interval) : wanted.interval;
    const due = (inFrames ? this.frame : clock.now()) + interval;
    const task = { ...wanted, interval, due, dead: false };
    this.tasks.push(task);
    const own = this.byOwner.get(owner);
    if (own) own.push(task);
    else this.byOwner.set(owner, [task]);
  }

  private forgetDead(owner: object) {
    const own = this.byOwner.get(owner);
    if (!own) return;
    const alive = own.filter((task) => !task.dead);
    if (alive.length) this.byOwner.set(owner, alive);
    else this.byOwner.delete(owner);
  }
}

function run({ owner, method, args }: Call) {
  try {
    method.apply(owner, args as unknown[]);
  } catch (error) {
    reportLater(error);
  }
}

/** The game's one timer. */
export const timer = new Timer();
