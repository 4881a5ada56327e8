/**
 * Data tables of the clothing rerun (旧梦重裳), an activity that repeats earlier clothing activities. Also lists the
 * activities that are being repeated.
 */
import type { EClothingReturn } from '../../core/defs/EClothingReturn';
import { CmdEnumActivityType } from '../../runtime/net/protocol/enums';
import { DynamicActivityProxy } from '../activity/DynamicActivityProxy';
import type { DynamicActivityVO } from '../activity/DynamicActivityVO';
import { NormalClothingProxy } from '../normalClothing/NormalClothingProxy';
import { ObservatoryProxy } from '../observatory/ObservatoryProxy';

/** Kind of earlier activity that can be repeated, and the pictures on its button. */
export interface ClothingReturnConfigRef {
  refId: EClothingReturn;
  activityType: CmdEnumActivityType;
  /** Name of the button's background picture. */
  imgBG: string;
  /** Name of the main picture on the button. It shows a suit of clothes. */
  icon: string;
}

/**
 * Earlier activity that takes place again. Players open it from the screen of the clothing rerun, not from the city
 * screen.
 */
export interface ClothingReturnRef {
  fnId: number;
  /** Kind of the earlier activity that is being repeated. */
  type: EClothingReturn;
  /** 1 if the suit of this activity is marked as new until the player has it. */
  allNew: number;
}

declare global {
  interface ActivityTables {
    clothingReturnConfigRef: ClothingReturnConfigRef;
    clothingReturnRef: ClothingReturnRef;
  }
}

interface OfFunction {
  getFnId(): number;
}

const { observatory, normalClothing, CollectWord } = CmdEnumActivityType;

export class ClothingReturnBO {
  private activity: DynamicActivityVO | null = null;

  /** Sets the current activity round, or null if it is over. */
  setDynamicActivityVO(activity: DynamicActivityVO | null) {
    this.activity = activity;
  }

  get activityId() {
    return this.activity?.activityId;
  }

  // ---- data tables

  getClothingReturnConfigRefs() {
    return this.activity?.rows('clothingReturnConfigRef') ?? [];
  }

  getClothingReturnRefs() {
    return this.activity?.rows('clothingReturnRef') ?? [];
  }

  getClothingReturnConfigRef(type: CmdEnumActivityType) {
    return this.getClothingReturnConfigRefs().find(({ activityType }) => activityType === type);
  }

  /** Returns the row of `clothingReturnRef` for a feature ID and this type of activity. */
  getClothingReturnRef(type: CmdEnumActivityType, fnId: number) {
    const part = this.getClothingReturnConfigRef(type);
    return part && this.getClothingReturnRefs().find((row) => row.fnId === fnId && row.type === part.refId);
  }

  /** Returns the row of `clothingReturnRef` for a feature ID, or undefined if there is none. */
  getFnIdReturnRef(fnId: number) {
    return this.getClothingReturnRefs().find((row) => row.fnId === fnId);
  }

  // ---- activities in the clothing rerun

  getObservatoryVos() {
    return this.takenOver(observatory, this.getObservatory);
  }

  getNormalClothingVos() {
    return this.takenOver(normalClothing, this.getNormalClothing);
  }

  getObservatory(activityId: string) {
    return ObservatoryProxy.re.getObservatoryVO(activityId);
  }

  getNormalClothing(activityId: string) {
    return NormalClothingProxy.re.getActivityVO(activityId);
  }

  getCollectWordVo() {
    return DynamicActivityProxy.re.getActivityVO(CollectWord);
  }

  /** Returns the activities of this type that have a row in `clothingReturnRef`. */
  private takenOver(type: CmdEnumActivityType, stateOf: (activityId: string) => OfFunction | null | undefined) {
    return DynamicActivityProxy.re.getActivityVOs(type).filter(({ activityId }) => {
      const state = stateOf(activityId);
      return !!state && !!this.getClothingReturnRef(type, state.getFnId());
    });
  }
}
