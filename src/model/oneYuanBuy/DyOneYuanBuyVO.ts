/** Small daily packs (一元特惠) of one activity, and which of them the player has already got today. */
import type { CmdDynamicOneYuanBuyInfo } from '../../gen/proto/welfare_pb';
import { PackActivityState, type PackSettings } from '../activity/PackActivityState';
import { ItemUtils } from '../item/ItemUtils';

/** Status of a pack that the player has already got today. */
const TAKEN = 2;

export interface OneYuanBuyRef {
  refId: number;
  name: string;
  /** 0 if the pack is free. Packs with other types cost real money. */
  type: number;
  reward: string;
  productId: number;
  /** Not 0 if players must watch an advertisement to get this free pack. */
  watchAd?: number;
}

export interface OneYuanBuyConfigRef extends PackSettings {
  /** Feature (`eFnId`) of another offer. The player must buy its paid packs to unlock this offer. */
  uPunlockFnRefid?: number | string;
  /** Product that contains all paid packs. */
  productId: number;
  /** Extra items that players get with each purchase, such as "1_100002_50" for 50 diamonds. Can be empty. */
  reward: string;
  desc: string;
}

declare global {
  interface ActivityTables {
    oneYuanBuyRef: OneYuanBuyRef;
    oneYuanBuyConfigRef: OneYuanBuyConfigRef;
  }
}

export class DyOneYuanBuyVO extends PackActivityState {
  infoList: CmdDynamicOneYuanBuyInfo[] = [];

  get refs() {
    return this.rows('oneYuanBuyRef').map((row) => ({ ...row, free: row.type === 0 }));
  }

  get config(): OneYuanBuyConfigRef | undefined {
    return this.rows('oneYuanBuyConfigRef')[0];
  }

  protected override get settings() {
    return this.config;
  }

  /** IDs of the extra items that players get each time they buy one of these packs. Dialogs mark them as a gift. */
  get give() {
    return ItemUtils.design2itemList(this.config?.reward).map(({ itemRefId }) => itemRefId);
  }

  /** Returns true if the player has already got the pack today, or if the server doesn't list it. */
  isTakeReward(refId: number) {
    const info = this.infoList.find((info) => info.refId === refId);
    return !info || info.status === TAKEN;
  }

  isBuyPackage(refId: number) {
    return this.isTakeReward(refId);
  }

  setRewardTaken(refIds: readonly number[]) {
    for (const info of this.infoList) if (refIds.includes(info.refId)) info.status = TAKEN;
  }

  /** Returns true if the player can buy all packs at once, because they haven't bought any paid pack today. */
  isAllowBuyAll() {
    return this.paid.every(({ refId }) => !this.isTakeReward(refId));
  }

  isBuyAll() {
    return this.paid.every(({ refId }) => this.isTakeReward(refId));
  }

  isAllowBuyAll1() {
    return this.isBuyAll();
  }

  hasRedPoint() {
    return this.refs.some(({ free, refId }) => free && !this.isTakeReward(refId));
  }

  private get paid() {
    return this.refs.filter(({ free }) => !free);
  }
}
