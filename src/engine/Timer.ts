/** Timers in milliseconds and in frames, keyed by owner and method and driven by the frame loop. */
import { clock } from './Clock';
import { type Listener, reportLater } from './EventDispatcher';

interface Task {
  owner: object;
  method: Listener;
  args: readonly unknown[];
  inFrames: boolean;
  interval: number;
  due: number;
  repeats: boolean;
  dead: boolean;
}

/** How many calls may join those that wait for later in a frame. */
const MOST_JOINING = 1000;

export class Timer {
  /** Frames since the start. */
  frame = 0;
  private tasks: Task[] = [];
  private readonly byOwner = new Map<object, Task[]>();
  private later: Task[] = [];

  /**
   * Runs a method once after some milliseconds. Arming the same owner and method again replaces the wait,
   * unless `replace` is false: then calls with different arguments stand side by side.
   */
  once(ms: number, owner: object, method: Listener, args: readonly unknown[] = [], replace = true) {
    this.arm(owner, method, args, false, ms, false, replace);
  }

  /** Runs a method every so many milliseconds, the first time after one interval. */
  loop(ms: number, owner: object, method: Listener, args: readonly unknown[] = [], replace = true) {
    this.arm(owner, method, args, false, ms, true, replace);
  }

  frameOnce(frames: number, owner: object, method: Listener, args: readonly unknown[] = [], replace = true) {
    this.arm(owner, method, args, true, frames, false, replace);
  }

  frameLoop(frames: number, owner: object, method: Listener, args: readonly unknown[] = [], replace = true) {
    this.arm(owner, method, args, true, frames, true, replace);
  }

  /** Runs a method later in this frame, before the next redraw; repeats are merged, with the latest arguments. */
  callLater(owner: object, method: Listener, args: readonly unknown[] = []) {
    const waiting = this.later.find((task) => !task.dead && task.owner === owner && task.method === method);
    if (waiting) waiting.args = args;
    else this.later.push(newTask(owner, method, args, true, 0, false, 0));
  }

  /** Runs what `callLater` holds for this owner and method now. */
  runCallLater(owner: object, method: Listener) {
    const waiting = this.later.find((task) => !task.dead && task.owner === owner && task.method === method);
    if (!waiting) return;
    waiting.dead = true;
    run(waiting);
  }

  clear(owner: object, method: Listener) {
    for (const task of this.byOwner.get(owner) ?? []) if (task.method === method) task.dead = true;
    for (const task of this.later) if (task.owner === owner && task.method === method) task.dead = true;
    this.forgetDead(owner);
  }

  /** Ends every timer of an owner. */
  clearAll(owner: object) {
    for (const task of this.byOwner.get(owner) ?? []) task.dead = true;
    this.byOwner.delete(owner);
    for (const task of this.later) if (task.owner === owner) task.dead = true;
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
      const task = this.later[ran];
      if (task.dead) continue;
      task.dead = true;
      run(task);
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

  private arm(
    owner: object,
    method: Listener,
    args: readonly unknown[],
    inFrames: boolean,
    interval: number,
    repeats: boolean,
    replace: boolean,
  ) {
    if (replace) this.clear(owner, method);
    const from = inFrames ? this.frame : clock.now();
    const wait = inFrames ? Math.max(1, interval) : interval;
    const task = newTask(owner, method, args, inFrames, wait, repeats, from + wait);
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

function newTask(
  owner: object,
  method: Listener,
  args: readonly unknown[],
  inFrames: boolean,
  interval: number,
  repeats: boolean,
  due: number,
): Task {
  return { owner, method, args, inFrames, interval, repeats, due, dead: false };
}

function run(task: Task) {
  try {
    task.method.apply(task.owner, task.args as unknown[]);
  } catch (error) {
    reportLater(error);
  }
}

/** The game's one timer. */
export const timer = new Timer();
