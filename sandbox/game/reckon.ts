/** What hangs on much, such as the strength of a whole staff, is reckoned anew only once something changed that it read. */
import type { Player } from './Player';

/** What can change: its state is another one then. */
interface Source {
  readonly state: unknown;
}

/** What the present reckoning has asked for. */
let asked: Set<Source> | undefined;
/** Nothing changes while something is reckoned: whatever the reckonings within it ask for is looked at once. */
let look = 0;

export const isReckoning = () => !!asked;

/** Whoever hands out what can change tells of it. */
export function noteRead(source: Source) {
  asked?.add(source);
}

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
 * The same name stands for the same reckoning. Who gets an answer leaves it as it is. A reckoning that asks for another
 * one runs again only if that has another answer now.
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
