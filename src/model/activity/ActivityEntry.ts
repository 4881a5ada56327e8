/**
 * Opens one kind of timed activity from icons on the city screen, and from links on other screens.
 * Each kind has an `ActivityEntry` in a file `…Entry.ts` beside its other files. All of them are registered at startup.
 */
import type { FunctionOpenRef } from '../../core/config/FunctionOpenRefMgr';
import type { eGetWay } from '../../core/defs/eGetWay';
import { reportLater } from '../../engine';
import { callByName } from '../../framework/callByName';
import type { CmdEnumActivityType } from '../../runtime/net/protocol/enums';
import type { Way, Ways } from '../jump/ways';
import type { DynamicActivityVO } from './DynamicActivityVO';

/** Id of the activity that a feature's icon opens. */
export interface Running {
  activityId: string;
}

export const asRunning = (activityId: unknown): Running | null =>
  activityId ? { activityId: String(activityId) } : null;

interface Place {
  kind: CmdEnumActivityType;
  /** Features (`eFnId`) whose icons on the city screen open the activity. */
  functions: readonly number[];
  /**
   * Returns the activity that a feature's icon opens. Only needed if several activities of the same type can run at
   * once.
   */
  find?: (fnId: number) => Running | null | undefined;
  /**
   * Returns true if the icon is visible. Without this function, the icon is visible while an activity of the type
   * `kind` is open.
   */
  isShown?: (row: FunctionOpenRef) => boolean;
  /**
   * Activity whose picture, name and times the icon shows. `first` is the first activity of the type `kind`, `own` is
   * the one that the icon opens. Without `face`, the icon shows its feature's picture and name.
   */
  face?: 'first' | 'own' | ((fnId: number) => DynamicActivityVO | null | undefined);
  /** Functions that open the activity, one for each link (`eGetWay`) that leads to it. */
  ways?: Ways;
}

const byFunction = new Map<number, ActivityEntry>();
const byJump = new Map<number, ActivityEntry>();

export class ActivityEntry {
  constructor(readonly place: Place) {}

  /** Returns the entry of the activity that this feature's icon opens. */
  static of(fnId: number) {
    return byFunction.get(fnId);
  }

  /**
   * Returns the function that opens an activity when the player follows the link `jumpId`, or undefined if no activity
   * has this link.
   */
  static wayOf(jumpId: number): Way | undefined {
    return byJump.get(jumpId)?.place.ways?.[jumpId as eGetWay];
  }

  /** Registers this entry. Runs once at startup. */
  take() {
    const { functions, ways = {} } = this.place;
    for (const fnId of functions) this.claim(byFunction, fnId, 'feature');
    for (const jumpId of Object.keys(ways)) this.claim(byJump, Number(jumpId), 'link');
  }

  isShown(row: FunctionOpenRef) {
    const { kind, find, isShown } = this.place;
    if (isShown) return isShown(row);
    return find ? !!find(row.refId) : !!callByName('DynamicActivityProxy', 'activityIsOpen', kind);
  }

  private claim(places: Map<number, ActivityEntry>, id: number, what: string) {
    if ((places.get(id) ?? this) !== this) reportLater(new Error(`Two activities have the same ${what}: ${id}`));
    places.set(id, this);
  }
}
