/** Calls methods after some milliseconds or frames. The frame loop drives all timers. */
import { clock } from './Clock';
import { type Listener, reportLater } from './EventDispatcher';
import { runAfterTap, tapTimeLater } from './tapTime';

interface Call {
  owner: object;
  method: Listener;
  args: readonly unknown[];
  dead: boolean;
  /** Time of the tap that has led to this call. If undefined, the last tap counts. */
  tapTime?: number;
}

interface Task extends Call {
  inFrames: boolean;
  /** Milliseconds, or frames if `inFrames` is true. */
  interval: number;
  /** Time or frame at which the method is called next. */
  due: number;
  repeats: boolean;
}

/**
 * Maximum number of calls that `callLater` can add while a frame's delayed calls are running. Further calls wait for
 * the next frame.
 */
const MOST_JOINING = 1000;

export class Timer {
  /** Number of frames since startup. */
  frame = 0;
  private tasks: Task[] = [];
  private readonly byOwner = new Map<object, Task[]>();
  private later: Call[] = [];

  /**
   * Calls a method once after some milliseconds. Replaces an earlier timer with the same owner and method, unless
   * `replace` is false: then both run.
   */
  once(ms: number, owner: object, method: Listener, args: readonly unknown[] = [], replace = true) {
    this.arm({ owner, method, args, inFrames: false, interval: ms, repeats: false }, replace);
  }

  /** Calls a method again and again, at an interval of `ms` milliseconds. The first call comes after one interval. */
  loop(ms: number, owner: object, method: Listener, args: readonly unknown[] = [], replace = true) {
    this.arm({ owner, method, args, inFrames: false, interval: ms, repeats: true }, replace);
  }

  frameOnce(frames: number, owner: object, method: Listener, args: readonly unknown[] = [], replace = true) {
    this.arm({ owner, method, args, inFrames: true, interval: frames, repeats: false }, replace);
  }

  frameLoop(frames: number, owner: object, method: Listener, args: readonly unknown[] = [], replace = true) {
    this.arm({ owner, method, args, inFrames: true, interval: frames, repeats: true }, replace);
  }

  /**
   * Calls a method later in this frame, before the redraw. If this is requested several times, the method runs once,
   * with the latest arguments.
   */
  callLater(owner: object, method: Listener, args: readonly unknown[] = []) {
    const waiting = this.waiting(owner, method);
    if (waiting) waiting.args = args;
    else this.later.push({ owner, method, args, dead: false });
  }

  /** If `callLater` was used for this owner and method, makes the call now. */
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

  /** Cancels all timers of an owner, and its calls from `callLater`. */
  clearAll(owner: object) {
    for (const task of this.byOwner.get(owner) ?? []) task.dead = true;
    this.byOwner.delete(owner);
    for (const call of this.later) if (call.owner === owner) call.dead = true;
  }

  has(owner: object, method: Listener): boolean {
    return !!this.byOwner.get(owner)?.some((task) => task.method === method);
  }

  /** Number of active timers, to find those that were never cancelled. */
  get count(): number {
    let count = 0;
    for (const list of this.byOwner.values()) count += list.length;
    return count;
  }

  /** Runs one frame: first the timers that are due, then the calls from `callLater`. */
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

  /**
   * Runs the methods that were passed to `callLater`, including those that are added meanwhile. Their number is
   * limited, because a method may pass itself to `callLater` each time it runs.
   */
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
      // After a pause, for example in a background tab, call the method once, not once for each missed interval.
      task.due += task.interval;
      if (task.due <= at) task.due = at + task.interval;
    } else {
      task.dead = true;
      this.forgetDead(task.owner);
    }
    run(task);
  }

  private arm(wanted: Omit<Task, 'due' | 'dead' | 'tapTime'>, replace: boolean) {
    const { owner, method, inFrames, repeats } = wanted;
    if (replace) this.clear(owner, method);
    const interval = inFrames ? Math.max(1, wanted.interval) : wanted.interval;
    const due = (inFrames ? this.frame : clock.now()) + interval;
    // Methods that run again and again in frames move things. They often finish what a later tap has started.
    const tapTime = inFrames && repeats ? undefined : tapTimeLater();
    const task = { ...wanted, interval, due, dead: false, tapTime };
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

function run({ owner, method, args, tapTime }: Call) {
  try {
    runAfterTap(tapTime, () => method.apply(owner, args as unknown[]));
  } catch (error) {
    reportLater(error);
  }
}

/** The timer that the whole game uses. */
export const timer = new Timer();
