/**
 * What the city's icons and all jumps know of a kind of timed activity. Each stands beside its feature, in a file
 * `…Entry.ts`, and is taken in at the start; nothing lists it.
 */
import type { FunctionOpenRef } from '../../core/config/FunctionOpenRefMgr';
import type { eGetWay } from '../../core/defs/eGetWay';
import { reportLater } from '../../engine';
import { callByName } from '../../framework/callByName';
import type { CmdEnumActivityType } from '../../runtime/net/protocol/enums';
import type { Way, Ways } from '../jump/ways';
import type { DynamicActivityVO } from './DynamicActivityVO';

/** An activity as its feature keeps it. */
export interface Running {
  activityId: string;
}

export const asRunning = (activityId: unknown): Running | null =>
  activityId ? { activityId: String(activityId) } : null;

interface Place {
  kind: CmdEnumActivityType;
  /** Their icons in the main city stand for it. */
  functions: readonly number[];
  /** Where several run at once: the one that a function means. Its icon and its jumps carry the activity's id. */
  find?: (fnId: number) => Running | null | undefined;
  /** When the icon of an open function shows. Without it: while one runs, or as long as `find` finds one. */
  isShown?: (row: FunctionOpenRef) => boolean;
  /**
   * Whose picture, name and time the icon bears: those of the `first` of its kind, of its `own` activity by the id that
   * it carries, or of another one. Without it the function's row has them.
   */
  face?: 'first' | 'own' | ((fnId: number) => DynamicActivityVO | null | undefined);
  /** Where jumps to it lead. */
  ways?: Ways;
}

const byFunction = new Map<number, ActivityEntry>();
const byJump = new Map<number, ActivityEntry>();

export class ActivityEntry {
  constructor(readonly place: Place) {}

  /** The one that a function's icon stands for. */
  static of(fnId: number) {
    return byFunction.get(fnId);
  }

  static wayOf(jumpId: number): Way | undefined {
    return byJump.get(jumpId)?.place.ways?.[jumpId as eGetWay];
  }

  take() {
    const { functions, ways = {} } = this.place;
    for (const fnId of functions) this.claim(byFunction, fnId, 'function');
    for (const jumpId of Object.keys(ways)) this.claim(byJump, Number(jumpId), 'jump');
  }

  isShown(row: FunctionOpenRef) {
    const { kind, find, isShown } = this.place;
    if (isShown) return isShown(row);
    return find ? !!find(row.refId) : !!callByName('DynamicActivityProxy', 'activityIsOpen', kind);
  }

  private claim(places: Map<number, ActivityEntry>, id: number, what: string) {
    if ((places.get(id) ?? this) !== this) reportLater(new Error(`two activities claim the ${what} ${id}`));
    places.set(id, this);
  }
}
