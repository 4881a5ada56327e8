/** What hangs on much, such as the strength of a whole staff, is reckoned anew only once something changed that it read. */
import { eItem } from '../../src/core/defs/eItem';
import type { Player } from './Player';

type Read = () => unknown;

interface Reckoned {
  answer: unknown;
  /** How to read again what the reckoning asked for, with each one's text as it was. */
  reads: readonly { name: string; read: Read; text: string }[];
}

const known = new WeakMap<Player, Map<string, Reckoned>>();
/** What the present reckoning has asked for, by names of their own. */
let asked: Map<string, Read> | undefined;
/** Nothing changes while something is reckoned, so whatever the reckonings within it read again has the same text. */
let texts: Map<string, string> | undefined;

/** Whoever hands out what can change says how to read it again. */
export function noteRead(name: string, read: Read) {
  asked?.set(name, read);
}

/** The player's own fields and items may be read without a word. Who gets an answer leaves it as it is. */
export function reckon<T>(player: Player, name: string, run: () => T): T {
  const outer = texts;
  texts ??= new Map();
  try {
    const reckoned = current(player, name, run);
    for (const { name, read } of reckoned.reads) noteRead(name, read);
    return reckoned.answer as T;
  } finally {
    texts = outer;
  }
}

function current(player: Player, name: string, run: () => unknown): Reckoned {
  const answers = known.get(player) ?? new Map<string, Reckoned>();
  known.set(player, answers);
  const before = answers.get(name);
  if (before?.reads.every(({ name, read, text }) => textOf(name, read) === text)) return before;
  const reckoned = anew(player, run);
  answers.set(name, reckoned);
  return reckoned;
}

function textOf(name: string, read: Read): string {
  const text = texts?.get(name) ?? JSON.stringify(read());
  texts?.set(name, text);
  return text;
}

/** But for what comes by the second: no strength hangs on it. */
const ownOf = ({ features, lastSeenTime, items, ...own }: Player) => ({ ...own, ...items, [eItem.DOLLAR]: 0 });

function anew(player: Player, run: () => unknown): Reckoned {
  const outer = asked;
  asked = new Map([[`${player.playerId}`, () => ownOf(player)]]);
  try {
    const answer = run();
    return { answer, reads: [...asked].map(([name, read]) => ({ name, read, text: textOf(name, read) })) };
  } finally {
    asked = outer;
  }
}
