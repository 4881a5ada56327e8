/** Base class for the player's state in a timed activity that sells packs of items. */
import { elimitBuyGift } from '../../core/defs/elimitBuyGift';
import { ActivityState } from './ActivityState';

export interface PackSettings {
  refId: number;
  /** Where the packs are sold: `BuyGift1` means the top-up screen. */
  index: elimitBuyGift;
  /**
   * Feature (`eFnId`) to which the activity belongs. Its icon opens the activity, unless the packs are sold on the
   * top-up screen.
   */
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

  /** Feature whose icon opens the activity, or 0 if the activity is on the top-up screen. */
  get iconFnId() {
    return this.isIndex(elimitBuyGift.BuyGift1) ? 0 : this.fnId;
  }
}
