/**
 * Types for the chapters and stages of the story. The chapters themselves are in other files of this folder, and
 * `sandbox/tables/mainline.ts` makes data tables from them.
 */

/** Characters who can stand at the roadside. */
export type Passer = 'Aunt' | 'Boy' | 'Uncle' | 'Girl' | 'Granny';

/** Event in which the player decides between a bold and a careful answer. */
export interface Choice {
  title: string;
  /** Character who stands at the roadside. If it is missing, any character can stand there. */
  who?: Passer;
  /** Text of the answer, what happens then, and the reward: an item id and a count. */
  bold: readonly [text: string, outcome: string, item: number, count: number];
  careful: readonly [text: string, outcome: string, item: number, count: number];
}

/** Event for which the player sends a talent (staff member). */
export interface Errand {
  title: string;
  who?: Passer;
  /**
   * Traits that give a talent more power for this event: the kind of trait (1 country, 2 growth type, 3 gender), its
   * value, and the additional power in percent.
   */
  suits: readonly (readonly [kind: number, value: number, percent: number])[];
  /** Reward: an item id and a count. */
  brings: readonly [item: number, count: number];
}

/** Fields that all stages have. A stage with only these fields consists of dialogues. */
interface Told {
  name: string;
  desc: string;
  /** Name of the character whose head is shown on the stage's card. */
  face: string;
  /** Dialogue before the stage. */
  before?: string;
  /** Dialogue after the stage. */
  after?: string;
  /** Name of a talent who joins the player after this stage. */
  joins?: string;
  /** Contents of the reward box that players can open after the stage, as an item string. */
  box: string;
}

/** Stage in which the player walks through the town, meets somebody, and fights a boss. */
export interface Walk extends Told {
  /** Price of each step on the way through the town, in coins. */
  price: number;
  /** Power of all opponents together. */
  power: number;
  event: Choice | Errand;
  /** Opponents in the battle, the leader first. */
  boss: readonly (readonly [talent: string, title: string])[];
  /** Texts of the battle: challenge by the opponents' leader, the player's answer, and the leader's last words. */
  words: readonly [boss: string, me: string, end: string];
  /** Locations on the town's map: the start, and the end of each step. */
  path: readonly [number, number, number, number];
}

/** Stage with an outfit contest. */
export interface Contest extends Told {
  /** Id of the outfit contest in `ClothingStageRef`. */
  contest: number;
}

export type Level = Walk | Contest | Told;

export interface Chapter {
  name: string;
  desc: string;
  /** Player level that unlocks the chapter. */
  level: number;
  levels: readonly Level[];
}

export const isWalk = (level: Level): level is Walk => 'price' in level;
export const isContest = (level: Level): level is Contest => 'contest' in level;
export const isErrand = (event: Choice | Errand): event is Errand => 'suits' in event;
