/** Caches values that depend on much data, such as the power of all talents, until some of that data changes. */
import type { Player } from './Player';

/** Data that can change. Its `state` is a different value after each change. */
interface Source {
  readonly state: unknown;
}

/** Data that the current computation has read so far. */
let asked: Set<Source> | undefined;
/**
 * Counts the outermost calls of `reckon`. Data can't change during such a call, so each cached value is checked only
 * once to see whether it is still up to date.
 */
let look = 0;

export const isReckoning = () => !!asked;

/**
 * Records that the current computation depends on this data. Call this function wherever data that can change is read.
 */
export function noteRead(source: Source) {
  asked?.add(source);
}

/** A cached value, and the data that it depends on. */
class Reckoning implements Source {
  private answer: unknown;
  private reads: readonly (readonly [Source, unknown])[] | undefined;
  private lastLook = 0;

  constructor(private readonly run: () => unknown) {}

  get state() {
    if (this.lastLook === look) return this.answer;
    if (!this.reads?.every(([source, state]) => source.state === state)) this.renew();
    this.lastLook = look;
    return this.answer;
  }

  private renew() {
    const outer = asked;
    asked = new Set();
    try {
      this.answer = this.run();
      this.reads = [...asked].map((source) => [source, source.state] as const);
    } finally {
      asked = outer;
    }
  }
}

const known = new WeakMap<Player, Map<string, Reckoning>>();

/**
 * Returns the player's cached value with this name. Callers must not change the value.
 * Calls `run` to compute the value the first time, and again whenever the data behind it has changed.
 */
export function reckon<T>(player: Player, name: string, run: () => T): T {
  if (!asked) look++;
  const own = known.get(player) ?? new Map<string, Reckoning>();
  known.set(player, own);
  const reckoning = own.get(name) ?? new Reckoning(run);
  own.set(name, reckoning);
  noteRead(reckoning);
  return reckoning.state as T;
}
