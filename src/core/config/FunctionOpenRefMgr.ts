/** Data tables of features: their names and icons, what opens them, and which ones the feature preview announces. */
import { single } from '../../framework/single';
import { RefLoader } from './RefLoader';

/**
 * Condition, such as a player level to reach. Depending on the type, `target` or `condition` contains the required
 * value: see `OpenMgr`.
 */
export interface OpenCondition {
  type: string;
  target: number;
  condition: number;
}

export interface FunctionOpenRef {
  /** Id of the feature, one of `eFnId`. */
  refId: number;
  name: string;
  /** Text that tells the player how to open the feature. */
  desc: string;
  /** Feature whose screen or menu contains this one; 0 if none does. */
  parentId: number;
  /** Tab of the main city that shows the feature's icon: 1 for the main street, 3 for the home, 0 for none. */
  type: number;
  /** List on the main street that contains the icon, from 1 to 4 (see `CityIcons`); 0 if the icon is inside a menu. */
  mainPosition: number;
  order: number;
  icon: string;
  icon2: string;
  /** Link that a tap on the icon opens, one of `eGetWay`. */
  getWayRefId: number;
  /** Above 0 if a dialog announces the feature when it opens. */
  dialog: number;
  /** 1 if the remaining time is shown under the icon. */
  showLeftTime: number;
  /** 1 if the icon is marked as cross-server. */
  isKf: number;
  /** Animation around the icon, one of `RINGS` in `MainCityIconItem`; 0 for none. */
  aniPlay: number;
  /** 1 if the feature is hidden from the reviewers of an app store, because it sells something. */
  wxGameHide: number;
  /** Sum in yuan that the player must have paid before they can use the feature. Only a few features check this sum. */
  cumulativeCharge: number;
  /** VIP level that opens the feature early; 0 if none does. */
  vipOpen: number;
  /** Days until the feature closes again; 0 if it stays open. */
  timeDays: number;
  /** Condition for showing the feature's building in grey before the feature opens. */
  showCondition: OpenCondition | null;
  openCondition: OpenCondition | null;
  /** Days that the game server must have been open before the feature opens; 0 if the feature doesn't wait. */
  openCondition1: number;
}

export interface FunctionForeshowRef {
  /** Id of the announced feature, one of `eFnId`. */
  refId: number;
  order: number;
  /** Outline colour of the feature's texts. */
  color: string;
  pic: string;
  desc: string;
  /** Gift that the player can claim once the feature is open, as an item string. */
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

  /** Returns the feature whose screen or menu contains this one, or 0. */
  getParFnId(id: number) {
    return this.rows.get(id)?.parentId ?? 0;
  }

  /** Returns the features inside this feature's screen or menu, in the order of the data table. */
  getSubFnIds(id: number) {
    return this.all.filter((row) => row.parentId === id);
  }

  getForeshowRefs() {
    return this.foreshows;
  }
}
