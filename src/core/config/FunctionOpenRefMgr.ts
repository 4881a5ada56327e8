/** The functions of the game: their names, icons and gates, and the ones announced as coming. */
import { single } from '../../framework/single';
import { RefLoader } from './RefLoader';

/** What the client itself checks before it offers something that no server function gates. */
export interface OpenCondition {
  type: string;
  target: number;
  condition: number;
}

export interface FunctionOpenRef {
  /** One of `eFnId`. */
  refId: number;
  name: string;
  /** What a player reads while the function is closed. */
  desc: string;
  /** The function that holds this one, 0 for none. */
  parentId: number;
  /** 1 gives it an icon in the main city. */
  type: number;
  /** Which of the main city's five rows of icons, from 0. */
  mainPosition: number;
  order: number;
  icon: string;
  icon2: string;
  /** Where its icon leads. */
  getWayRefId: number;
  /** Above 0 a dialog presents it when it opens. */
  dialog: number;
  /** 1 shows the time left under its icon. */
  showLeftTime: number;
  /** 1 marks it as played across servers. */
  isKf: number;
  /** 1 animates its icon. */
  aniPlay: number;
  /** 1 hides it while recharging is hidden. */
  wxGameHide: number;
  /** What must have been recharged before its icon shows. */
  cumulativeCharge: number;
  /** The VIP level that opens it early, 0 for none. */
  vipOpen: number;
  /** How many days it stays open, 0 for ever. */
  timeDays: number;
  showCondition: OpenCondition | null;
  openCondition: OpenCondition | null;
  /** Days since the server opened, 0 for none. */
  openCondition1: number;
}

export interface FunctionForeshowRef {
  /** The announced function. */
  refId: number;
  order: number;
  /** The stroke colour of its texts. */
  color: string;
  pic: string;
  desc: string;
  /** As an item string. */
  reward: string;
}

export class FunctionOpenRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<FunctionOpenRef>('FunctionOpenRef');
  private readonly all = this.rows.values();
  private readonly foreshows = RefLoader.it.gain<FunctionForeshowRef>('FunctionForeshowRef') ?? [];

  getFunctionOpenRefById(id: number) {
    return this.rows.get(id);
  }

  getFunctionOpenRef(id: number) {
    return this.rows.get(id);
  }

  getFunctionOpenRefList() {
    return this.all;
  }

  /** The function that holds another, 0 for none. */
  getParFnId(id: number) {
    return this.rows.get(id)?.parentId ?? 0;
  }

  /** The functions that a function holds, in the table's order. */
  getSubFnIds(id: number) {
    return this.all.filter((row) => row.parentId === id);
  }

  getForeshowRefs() {
    return this.foreshows;
  }
}
