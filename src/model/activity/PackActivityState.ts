/** What the player has of an activity that sells packs. */
import { elimitBuyGift } from '../../core/defs/elimitBuyGift';
import { ActivityState } from './ActivityState';

export interface PackSettings {
  refId: number;
  /** Where its packs are shown: the first kind on the recharge screen. */
  index: elimitBuyGift;
  /** The function that it is bound to. */
  fnRefid: number | string;
}

export abstract class PackActivityState extends ActivityState {
  protected abstract get settings(): PackSettings | undefined;

  isIndex(index: elimitBuyGift) {
    return this.settings?.index === index;
  }

  override get fnId() {
    return Number(this.settings?.fnRefid ?? 0);
  }

  /** The function whose icon leads to it; 0 for the one on the recharge screen. */
  get iconFnId() {
    return this.isIndex(elimitBuyGift.BuyGift1) ? 0 : this.fnId;
  }
}
