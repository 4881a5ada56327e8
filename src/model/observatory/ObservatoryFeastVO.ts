/** A feast that somebody holds at an observatory. */
import { Minute } from '../../core/defs/Constants';
import { longToNumber } from '../../core/util/longToNumber';
import { TimerUtils } from '../../core/util/TimerUtils';
import type { CmdObservatoryFeastInfo } from '../../gen/proto/observatory_pb';
import type { CmdPlayerDescVO } from '../../gen/proto/player_pb';
import { DynamicActivityProxy } from '../activity/DynamicActivityProxy';

export class ObservatoryFeastVO {
  activityId = '';
  /** The host. */
  playerDesc: CmdPlayerDescVO | undefined;
  /** What she wears at it. */
  clothingRefIds: number[] = [];
  /** Gifts that guests have taken. */
  giftCount = 0;
  /** The player may take one. */
  canReward = false;
  openTime = 0;
  /** Of her own feast only. */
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

  /** From when on she may call everybody again. */
  getInviteTime() {
    return this.lastSendInvitedTime + (this.settings?.inviteTime ?? 0) * Minute;
  }
}
