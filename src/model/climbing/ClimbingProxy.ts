/** The climbing tower: which of its stages she has passed. */
import { FightType } from '../../core/defs/FightType';
import { NotifyName } from '../../core/defs/NotifyName';
import { registered } from '../../framework/registered';
import type { CmdClimbingRspMsg } from '../../gen/proto/climbing_pb';
import { badgeControllers } from '../../redpoint/badgeControllers';
import { CmdCode } from '../../runtime/net/CmdCode';
import { CmdEnumActivityType } from '../../runtime/net/protocol/enums';
import { SocketClient } from '../../runtime/net/SocketClient';
import { ActivityStateProxy } from '../activity/ActivityStateProxy';
import { FightProxy } from '../fight/FightProxy';
import { showGains } from '../item/showGains';
import { ClimbingVO } from './ClimbingVO';

const checkBadge = () => (badgeControllers.get('climbingCtrl') as { throttle(): void } | undefined)?.throttle();

export class ClimbingProxy extends ActivityStateProxy<ClimbingVO> {
  static override readonly NAME = 'ClimbingProxy';
  protected override readonly types = [CmdEnumActivityType.Climbing];

  static get re() {
    return registered(this);
  }

  protected override make(activityId: string) {
    return new ClimbingVO(activityId);
  }

  protected override request(activityId: string) {
    return this.sendClimbingInfo(activityId);
  }

  /** One runs at a time; without any, an empty road. */
  getClimbingVO() {
    return this.find() ?? new ClimbingVO('');
  }

  get refIds() {
    return this.getClimbingVO().refIds;
  }

  // ---- requests: a refusal has been told, and changes nothing

  sendClimbingInfo(activityId: string) {
    return SocketClient.it.send(CmdCode.ClimbingInfo, { activityId }).then(
      ({ rewardIds }) => {
        this.stateOf(activityId).refIds = rewardIds;
        this.sendNotification(CmdCode.ClimbingInfo);
        this.refreshCity();
      },
      () => {},
    );
  }

  /** Fights whoever stands at a stage, or takes the treasure there. */
  sendClimbing(activityId: string, refId: number) {
    FightProxy.re.isRequestFight = !!this.getClimbingVO().getClimbingRef(refId)?.monsterRefId;
    SocketClient.it.send(CmdCode.Climbing, { activityId, refId }).then(
      (reply) => this.onClimbed(refId, reply),
      () => {
        FightProxy.re.isRequestFight = false;
      },
    );
  }

  private onClimbed(refId: number, reply: CmdClimbingRspMsg) {
    const { result, reward } = reply;
    if (!result || result.isVictory) this.pass(refId);
    if (result) {
      FightProxy.re.hand(FightType.climbing, reply, reward.length ? reward : undefined);
      checkBadge();
      return;
    }
    showGains(reward);
    this.refreshCity();
  }

  private pass(refId: number) {
    this.getClimbingVO().pass(refId);
    this.sendNotification(CmdCode.Climbing);
  }

  /** Its icon goes once all is passed. */
  private refreshCity() {
    this.sendNotification(NotifyName.MAIN_CITY_REDPOINT_REFRESH);
    checkBadge();
  }
}
