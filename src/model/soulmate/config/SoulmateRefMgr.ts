/** The soulmates: who they are, and what belongs to each. */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';

export interface SoulmateRef {
  refId: number;
  name: string;
  /** Where he stands among them. */
  sort: number;
  /** How to meet him. */
  unlockDesc: string;
  desc: string;
  /** The names of his large painting, his head and his room. */
  circleHead: string;
  headSkin: string;
  bg: string;
  /** What he wears until told otherwise. */
  clothingRefId: number;
  /** What his skills cost, as an item string. */
  skillBaseCost: string;
  /** The shop with gifts for him. */
  giftShopId: number;
  /** Sound files below "soulmate/". */
  voice: string[];
  /** What he says when she comes; the last ones to those he knows well. */
  greetings: string[];
  /** The dialogues of encounters, by commas, and how each ends. */
  randomDialogGroupRefIds: string;
  randomEndDesc: string[];
  birthday: string;
  height: string;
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
