/** Data tables of features: their names and icons, what unlocks them, and what the feature preview (新功能预告) shows. */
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
  /** Text that tells the player how to unlock the feature. */
  desc: string;
  /** Feature whose screen or menu contains this feature; 0 if none does. */
  parentId: number;
  /** Tab of the main city screen that shows the feature's icon: 1 for the main street, 3 for the home, 0 for none. */
  type: number;
  /** Icon list of the main street screen that shows the icon: 1 to 4 (see `CityIcons`); 0 if it is inside a menu. */
  mainPosition: number;
  order: number;
  icon: string;
  icon2: string;
  /** Link that a tap on the icon opens, one of `eGetWay`. */
  getWayRefId: number;
  /** Above 0 if a dialog tells the player that the feature has been unlocked. */
  dialog: number;
  /** 1 if the time until the feature's activity ends is shown under the icon. */
  showLeftTime: number;
  /** 1 if the icon is marked as cross-server. */
  isKf: number;
  /** Animation around the icon, one of `RINGS` in `MainCityIconItem`; 0 for none. */
  aniPlay: number;
  /** 1 if the feature is hidden from the reviewers of an app store, because it sells something. */
  wxGameHide: number;
  /** Sum in yuan that the player must have paid before they can use the feature. Only a few features check this sum. */
  cumulativeCharge: number;
  /** VIP level that unlocks the feature early; 0 if none does. */
  vipOpen: number;
  /** Number of days for which the feature stays unlocked; 0 for no limit. */
  timeDays: number;
  /**
   * While the feature is locked, the home screen shows its building in grey if this condition is met, and hides the
   * building if not.
   */
  showCondition: OpenCondition | null;
  openCondition: OpenCondition | null;
  /** Age of the game server, in days, from which the feature can be unlocked; 0 for any age. */
  openCondition1: number;
}

export interface FunctionForeshowRef {
  /** Id of the feature that the preview shows, one of `eFnId`. */
  refId: number;
  order: number;
  /** Outline colour of the feature's texts. */
  color: string;
  pic: string;
  desc: string;
  /** Gift that the player can claim once the feature is unlocked, such as "1_100002_50" for 50 diamonds. */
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

  /** Returns the feature whose screen or menu contains the given feature, or 0 if none does. */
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
