/**
 * Base class of proxies for timed activities that sell packs of items.
 * One activity of each type is a tab page of the top-up screen. All others have their own icons on the city screen.
 */
import { elimitBuyGift } from '../../core/defs/elimitBuyGift';
import { SdkPlatform } from '../../sdk/SdkPlatform';
import { ActivityStateProxy } from './ActivityStateProxy';
import type { PackActivityState } from './PackActivityState';

export abstract class PackActivityProxy<State extends PackActivityState> extends ActivityStateProxy<State> {
  get activityIds() {
    return [...this.activityMap.keys()];
  }

  /** Returns the player's state in the activity whose packs are sold on the top-up screen. */
  findFirstOpenActivity() {
    return this.find('isUse', (state) => state.isIndex(elimitBuyGift.BuyGift1));
  }

  /** Loads the player's state in an activity again. */
  refresh(activityId: string) {
    return this.request(activityId);
  }

  isAdFreeGift({ watchAd }: { watchAd?: number }) {
    return !!watchAd && SdkPlatform.instance.isOpenAD();
  }
}
