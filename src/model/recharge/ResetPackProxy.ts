/**
 * Base class for features that sell packs once a day, once a week or only once. Knows which packs the player has
 * bought.
 */
import { BaseProxy } from '../../framework/BaseProxy';
import type { PlainNews } from '../../framework/news';
import type { CmdItemVO } from '../../gen/proto/item_pb';
import { showGains } from '../item/showGains';

interface Pack {
  refId: number;
  state: number;
}

/** Value of `state` for a pack that the player has bought. */
const BOUGHT = 1;

export abstract class ResetPackProxy<VO extends Pack> extends BaseProxy {
  protected readonly packs = new Map<number, VO>();

  override clear() {
    this.packs.clear();
  }

  /** Returns true if the player has bought the pack. For daily and weekly packs, only the current day or week counts. */
  isBought(refId: number) {
    return !!this.packs.get(refId)?.state;
  }

  /**
   * Returns true if the player has bought the pack `refId`, which another pack requires. Also returns true if `refId`
   * is 0, because then no pack is required.
   */
  opens(refId: number) {
    return !refId || this.packs.get(refId)?.state === BOUGHT;
  }

  protected take(news: PlainNews, packs: readonly (VO | undefined)[], reward: readonly CmdItemVO[] = []) {
    for (const pack of packs) if (pack) this.packs.set(pack.refId, pack);
    if (reward.length) showGains(reward);
    this.sendNotification(news);
  }
}
