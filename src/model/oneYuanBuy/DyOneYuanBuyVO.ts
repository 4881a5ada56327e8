/** A one-yuan buy activity: the day's packs, and which of them the player has taken. */
import type { CmdDynamicOneYuanBuyInfo } from '../../gen/proto/welfare_pb';
import { PackActivityState, type PackSettings } from '../activity/PackActivityState';
import { ItemUtils } from '../item/ItemUtils';

/** The server's status of a pack that was taken or bought today. */
const TAKEN = 2;

export interface OneYuanBuyRef {
  refId: number;
  name: string;
  /** 0 is free, all else paid. */
  type: number;
  reward: string;
  productId: number;
  /** A free one may ask for an advertisement. */
  watchAd?: number;
}

export interface OneYuanBuyConfigRef extends PackSettings {
  /** The function of the offer that must be used up before. */
  uPunlockFnRefid?: number | string;
  /** Buys all paid packs at once. */
  productId: number;
  /** What comes on top of a purchase; may be empty. */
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

  /** The items that reward dialogs mark as a gift. */
  get give() {
    return ItemUtils.design2itemList(this.config?.reward).map(({ itemRefId }) => itemRefId);
  }

  /** One that the server hasn't told of can't be had either. */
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

  /** All paid packs are left. */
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
