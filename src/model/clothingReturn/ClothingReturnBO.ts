/** What an encore of clothes gathers: the activities that it takes over, by its own tables. */
import type { EClothingReturn } from '../../core/defs/EClothingReturn';
import { CmdEnumActivityType } from '../../runtime/net/protocol/enums';
import { DynamicActivityProxy } from '../activity/DynamicActivityProxy';
import type { DynamicActivityVO } from '../activity/DynamicActivityVO';
import { NormalClothingProxy } from '../normalClothing/NormalClothingProxy';
import { ObservatoryProxy } from '../observatory/ObservatoryProxy';

/** A part of the encore. */
export interface ClothingReturnConfigRef {
  refId: EClothingReturn;
  activityType: CmdEnumActivityType;
  /** Names of its tile's pictures. */
  imgBG: string;
  icon: string;
}

/** A function that is reached through the encore while that lasts. */
export interface ClothingReturnRef {
  fnId: number;
  /** The part that it belongs to. */
  type: EClothingReturn;
  /** 1 marks it as new until its suit is complete, too. */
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

  /** Null once it is over. */
  setDynamicActivityVO(activity: DynamicActivityVO | null) {
    this.activity = activity;
  }

  get activityId() {
    return this.activity?.activityId;
  }

  // ---- its tables

  getClothingReturnConfigRefs() {
    return this.activity?.rows('clothingReturnConfigRef') ?? [];
  }

  getClothingReturnRefs() {
    return this.activity?.rows('clothingReturnRef') ?? [];
  }

  getClothingReturnConfigRef(type: CmdEnumActivityType) {
    return this.getClothingReturnConfigRefs().find(({ activityType }) => activityType === type);
  }

  getClothingReturnRef(type: CmdEnumActivityType, fnId: number) {
    const part = this.getClothingReturnConfigRef(type);
    return part && this.getClothingReturnRefs().find((row) => row.fnId === fnId && row.type === part.refId);
  }

  /** Whatever part it belongs to. */
  getFnIdReturnRef(fnId: number) {
    return this.getClothingReturnRefs().find((row) => row.fnId === fnId);
  }

  // ---- the activities behind it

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

  private takenOver(type: CmdEnumActivityType, stateOf: (activityId: string) => OfFunction | null | undefined) {
    return DynamicActivityProxy.re.getActivityVOs(type).filter(({ activityId }) => {
      const state = stateOf(activityId);
      return !!state && !!this.getClothingReturnRef(type, state.getFnId());
    });
  }
}
