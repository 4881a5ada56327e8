/**
 * Feast that a player can hold after winning the whole suit of clothes in an observatory activity (观星). Other players
 * take gifts at the feast.
 */
import { Minute } from '../../core/defs/Constants';
import { longToNumber } from '../../core/util/longToNumber';
import { TimerUtils } from '../../core/util/TimerUtils';
import type { CmdObservatoryFeastInfo } from '../../gen/proto/observatory_pb';
import type { CmdPlayerDescVO } from '../../gen/proto/player_pb';
import { DynamicActivityProxy } from '../activity/DynamicActivityProxy';

export class ObservatoryFeastVO {
  activityId = '';
  /** Player who holds the feast. */
  playerDesc: CmdPlayerDescVO | undefined;
  /** Garments that the host wears at the feast. */
  clothingRefIds: number[] = [];
  /** How many gifts the guests have taken. */
  giftCount = 0;
  /** True if the player can take a gift at this feast. */
  canReward = false;
  openTime = 0;
  /** When the host last invited everybody in the chat. Only set for the player's own feast. */
  lastSendInvitedTime = 0;

  setData(info: CmdObservatoryFeastInfo) {
    this.playerDesc = info.playerDesc;
    this.clothingRefIds = info.clothingRefIds;
    this.giftCount = info.giftCount;
    this.canReward = info.canReward;
    this.openTime = longToNumber(info.openTime);
    this.lastSendInvitedTime = longToNumber(info.lastSendInvitedTime);
  }

  get playerId() {
    return this.playerDesc?.playerId ?? 0;
  }

  private get settings() {
    return DynamicActivityProxy.re.getActivityVOById(this.activityId)?.rows('observatoryConfigRef')[0];
  }

  isOpening() {
    return TimerUtils.serverTime < this.getEndTime();
  }

  getEndTime() {
    return this.openTime + (this.settings?.feastTime ?? 0) * Minute;
  }

  getSurplusGift() {
    return Math.max(0, (this.settings?.giftCount ?? 0) - this.giftCount);
  }

  /** Returns the time from which the host can invite everybody again. */
  getInviteTime() {
    return this.lastSendInvitedTime + (this.settings?.inviteTime ?? 0) * Minute;
  }
}
