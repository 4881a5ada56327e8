/** What hangs on much, such as the strength of a whole staff, is reckoned anew only once something changed that it read. */
import { eItem } from '../../src/core/defs/eItem';
import type { Player } from './Player';
import { dataOf } from './Watch';

/** What can change tells how it is now. */
interface Source {
  readonly text: string;
}

interface Reckoned {
  answer: unknown;
  /** What the reckoning asked for, with each one's text as it was. */
  reads: readonly (readonly [Source, string])[];
}

const known = new WeakMap<Player, { own: Source; answers: Map<string, Reckoned> }>();
/** What the present reckoning has asked for. */
let asked: Set<Source> | undefined;
/** Nothing changes while something is reckoned, so whatever the reckonings within it read again has the same text. */
let texts: Map<Source, string> | undefined;

/** Players' own fields, as the world keeps them. */
const fields = new WeakMap<Player, Source>();
export const knowFields = (player: Player, source: Source) => fields.set(player, source);

/** Whoever hands out what can change tells of it. */
export function noteRead(source: Source) {
  asked?.add(source);
}

/** The player's own fields and items may be read without a word. Who gets an answer leaves it as it is. */
export function reckon<T>(player: Player, name: string, run: () => T): T {
  const outer = texts;
  texts ??= new Map();
  try {
    const reckoned = current(player, name, run);
    for (const [source] of reckoned.reads) noteRead(source);
    return reckoned.answer as T;
  } finally {
    texts = outer;
  }
}

function current(player: Player, name: string, run: () => unknown): Reckoned {
  const { own, answers } = known.get(player) ?? { own: ownOf(player), answers: new Map<string, Reckoned>() };
  known.set(player, { own, answers });
  const before = answers.get(name);
  if (before?.reads.every(([source, text]) => textOf(source) === text)) return before;
  const reckoned = anew(own, run);
  answers.set(name, reckoned);
  return reckoned;
}

function textOf(source: Source): string {
  const text = texts?.get(source) ?? source.text;
  texts?.set(source, text);
  return text;
}

/** But for what comes by the second: no strength hangs on it. Those of who has left are read once. */
function ownOf(player: Player): Source {
  let [whole, text] = ['', ''];
  return {
    get text() {
      const present = fields.get(player)?.text ?? '';
      if (present !== whole || !present) {
        const { features, lastSeenTime, items, ...own } = dataOf(player);
        [whole, text] = [present, JSON.stringify({ ...own, ...items, [eItem.DOLLAR]: 0 })];
      }
      return text;
    },
  };
}

function anew(own: Source, run: () => unknown): Reckoned {
  const outer = asked;
  asked = new Set([own]);
  try {
    const answer = run();
    return { answer, reads: [...asked].map((source) => [source, textOf(source)] as const) };
  } finally {
    asked = outer;
  }
}
