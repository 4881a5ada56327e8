/**
 * State and requests of the diamond spending rewards (千金散尽), which players claim when they have spent enough diamonds.
 */
import { DynamicActivityNames } from '../../core/defs/DynamicActivityNames';
import { eReceiveStatus } from '../../core/defs/eReceiveStatus';
import { longToNumber } from '../../core/util/longToNumber';
import { BaseProxy } from '../../framework/BaseProxy';
import { EventCenter } from '../../framework/EventCenter';
import { registered } from '../../framework/registered';
import type { CmdDiamondConsumeBC } from '../../gen/proto/diamondConsume_pb';
import { CmdCode } from '../../runtime/net/CmdCode';
import { CmdEnumActivityType } from '../../runtime/net/protocol/enums';
import { SocketClient } from '../../runtime/net/SocketClient';
import { DynamicActivityProxy } from '../activity/DynamicActivityProxy';
import type { DynamicActivityVO } from '../activity/DynamicActivityVO';
import { showGains } from '../item/showGains';
import { DiamondConsumeRewardRefMgr } from './DiamondConsumeRewardRefMgr';

/**
 * Tracks the diamonds spent and the rewards claimed, and works out from both whether a reward can
 * be claimed. The info reply replaces both values, a broadcast replaces just the total, and a
 * claim adds one ID. The info is requested when an activity of this type is added, and both values
 * are reset when it is removed. State changes before the notification goes out, so listeners can
 * read it at once.
 */
const { DiamondConsume } = CmdEnumActivityType;

export class DiamondConsumeProxy extends BaseProxy {
  static override readonly NAME = 'DiamondConsumeProxy';

  static get re() {
    return registered(this);
  }

  /** How many diamonds the player has spent during the activity. */
  private totalCount = 0;
  /** IDs of the rewards that the player has claimed. */
  private claimed: number[] = [];

  override onRegister() {
    SocketClient.it.on(CmdCode.DiamondConsumeBc, this, ({ totalCount }: CmdDiamondConsumeBC) => {
      // The message carries the new total, not an increase, so it replaces the old value.
      this.totalCount = longToNumber(totalCount);
      this.sendNotification(CmdCode.DiamondConsumeBc);
    });
    const { ED } = EventCenter;
    ED.on(DynamicActivityNames.ACTIVITY_REMOVE, this, ({ activityType }: DynamicActivityVO) => {
      // Other activities raise the same event, and their removal must not erase this progress.
      if (activityType !== DiamondConsume) return;
      this.clear();
      this.sendNotification(CmdCode.DiamondConsumeInfo);
    });
    ED.on(DynamicActivityNames.ACTIVITY_ADD, this, (activityId: string) => {
      // If the ID is unknown, the type is undefined and no request is sent.
      const { activityType } = DynamicActivityProxy.re.getActivityVOById(activityId) ?? {};
      if (activityType === DiamondConsume) void this.sendDiamondConsumeInfo(activityId);
    });
  }

  override clear() {
    this.totalCount = 0;
    this.claimed = [];
  }

  getInfo() {
    return { totalCount: this.totalCount };
  }

  getState(refId: number) {
    // This check must come first, because a claimed reward normally still meets the spending
    // condition below and would look claimable again. With a `costNum` of 500, a total of 499
    // gives `notReceive` and 500 gives `canReceive`. A `refId` without a row gives `notReceive`.
    if (this.claimed.includes(refId)) return eReceiveStatus.isReceive;
    const tier = DiamondConsumeRewardRefMgr.it.getRewardRefs().find((row) => row.refId === refId);
    return tier && tier.costNum <= this.totalCount ? eReceiveStatus.canReceive : eReceiveStatus.notReceive;
  }

  async sendDiamondConsumeInfo(activityId: string) {
    const { totalCount, rewardIds } = await SocketClient.it.send(CmdCode.DiamondConsumeInfo, { activityId });
    this.totalCount = longToNumber(totalCount);
    this.claimed = rewardIds;
    this.sendNotification(CmdCode.DiamondConsumeInfo);
  }

  async sendDiamondConsumeProcessReward(activityId: string, refId: number) {
    const reply = await SocketClient.it.send(CmdCode.DiamondConsumeProcessReward, { activityId, refId });
    // Builds a new array, because the current one may belong to the info reply. The ID comes from
    // the server's answer, so a request that fails marks nothing as claimed.
    this.claimed = [...this.claimed, reply.refId];
    showGains(reply.reward);
    this.sendNotification(CmdCode.DiamondConsumeProcessReward);
  }
}
