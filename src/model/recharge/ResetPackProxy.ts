/** The base of lasting offers whose packs can be had once a day, a week or ever: keeps which of them she has. */
import { BaseProxy } from '../../framework/BaseProxy';
import type { PlainNews } from '../../framework/news';
import type { CmdItemVO } from '../../gen/proto/item_pb';
import { showGains } from '../item/showGains';

interface Pack {
  refId: number;
  state: number;
}

/** What opens the packs that ask for this one. */
const BOUGHT = 1;

export abstract class ResetPackProxy<VO extends Pack> extends BaseProxy {
  protected readonly packs = new Map<number, VO>();

  override clear() {
    this.packs.clear();
  }

  /** In its current period. */
  isBought(refId: number) {
    return !!this.packs.get(refId)?.state;
  }

  /** Packs that ask for no other one name 0. */
  opens(refId: number) {
    return !refId || this.packs.get(refId)?.state === BOUGHT;
  }

  protected take(news: PlainNews, packs: readonly (VO | undefined)[], reward: readonly CmdItemVO[] = []) {
    for (const pack of packs) if (pack) this.packs.set(pack.refId, pack);
    if (reward.length) showGains(reward);
    this.sendNotification(news);
  }
}
