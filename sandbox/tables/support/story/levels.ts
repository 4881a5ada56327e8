/** The levels of the story, as their writers give them; `sandbox/tables/mainline.ts` makes the tables of them. */

/** Who stands by the way. */
export type Passer = 'Aunt' | 'Boy' | 'Uncle' | 'Girl' | 'Granny';

/** What a step's event says, and what its choices bring. */
export interface Choice {
  title: string;
  /** Whom the title speaks of; anybody where none is named. */
  who?: Passer;
  /** What she can do, what comes of it, and the goods: item and count. */
  bold: readonly [text: string, outcome: string, item: number, count: number];
  careful: readonly [text: string, outcome: string, item: number, count: number];
}

export interface Errand {
  title: string;
  who?: Passer;
  /** Whom it suits: kind (1 country, 2 growing type, 3 sex), its value, and by how many per cent. */
  suits: readonly (readonly [kind: number, value: number, percent: number])[];
  /** Item and count. */
  brings: readonly [item: number, count: number];
}

interface Told {
  name: string;
  desc: string;
  /** Whose head stands on the card. */
  face: string;
  /** Dialogues before and after. */
  before?: string;
  after?: string;
  /** A talent who stays with her from then on. */
  joins?: string;
  /** An item string. */
  box: string;
}

export interface Walk extends Told {
  /** In coins, and the power that the boss has. */
  price: number;
  power: number;
  event: Choice | Errand;
  /** Whoever stands in the way: the first is the leader. */
  boss: readonly (readonly [talent: string, title: string])[];
  /** What the boss says before it comes to it, what she answers, and how it ends. */
  words: readonly [boss: string, me: string, end: string];
  /** The town's points, one for each step from the start. */
  path: readonly [number, number, number, number];
}

export interface Contest extends Told {
  /** A row of `ClothingStageRef`. */
  contest: number;
}

export type Level = Walk | Contest | Told;

export interface Chapter {
  name: string;
  desc: string;
  /** The player's level that it needs. */
  level: number;
  levels: readonly Level[];
}

export const isWalk = (level: Level): level is Walk => 'price' in level;
export const isContest = (level: Level): level is Contest => 'contest' in level;
export const isErrand = (event: Choice | Errand): event is Errand => 'suits' in event;
