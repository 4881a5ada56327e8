/** The base of activities that sell packs: one of each kind is a page of the recharge screen, the others have icons of their own. */
import { elimitBuyGift } from '../../core/defs/elimitBuyGift';
import { SdkPlatform } from '../../sdk/SdkPlatform';
import { ActivityStateProxy } from './ActivityStateProxy';
import type { PackActivityState } from './PackActivityState';

export abstract class PackActivityProxy<State extends PackActivityState> extends ActivityStateProxy<State> {
  get activityIds() {
    return [...this.activityMap.keys()];
  }

  /** The one on the recharge screen. */
  findFirstOpenActivity() {
    return this.find('isUse', (state) => state.isIndex(elimitBuyGift.BuyGift1));
  }

  /** Asks anew for what the player has of an activity. */
  refresh(activityId: string) {
    return this.request(activityId);
  }

  isAdFreeGift({ watchAd }: { watchAd?: number }) {
    return !!watchAd && SdkPlatform.instance.isOpenAD();
  }
}
