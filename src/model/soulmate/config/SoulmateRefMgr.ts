/**
 * Data table with the names, pictures, voices and texts of soulmates (知己), characters whose affection the player wins.
 */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';

export interface SoulmateRef {
  refId: number;
  name: string;
  /** Position in the list of soulmates. */
  sort: number;
  /** Text that says how to meet the soulmate. */
  unlockDesc: string;
  desc: string;
  /** Name of the large picture of the soulmate. */
  circleHead: string;
  /** Name of the soulmate's portrait. */
  headSkin: string;
  /** Name of the background picture on the soulmate's screen. */
  bg: string;
  /** Clothes that the soulmate wears at first. */
  clothingRefId: number;
  /** Price of a skill's first level, such as "1_100002_50" for 50 diamonds. Higher levels cost a multiple of it. */
  skillBaseCost: string;
  /** ID of the shop that sells presents for the soulmate. */
  giftShopId: number;
  /** Names of the voice recordings in the folder "soulmate/". */
  voice: string[];
  /** Texts in the speech bubble. The last ones appear only at high intimacy levels. */
  greetings: string[];
  /** IDs of the story scenes for chance meetings, separated by commas. */
  randomDialogGroupRefIds: string;
  /** Texts at the end of the chance meetings, one for each story scene in `randomDialogGroupRefIds`. */
  randomEndDesc: string[];
  birthday: string;
  height: string;
  /** The soulmate's profession. */
  identity: string;
}

export class SoulmateRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<SoulmateRef>('SoulmateRef');

  getSoulmateRefById(refId: number) {
    return this.rows.get(refId);
  }

  getAllRefs() {
    return this.rows.values();
  }
}
