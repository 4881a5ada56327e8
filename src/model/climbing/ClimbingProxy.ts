/** State and requests of the climbing tower (凌云塔), where players beat guards and take treasures, stage by stage. */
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

  /** Returns the state of the current activity round, or an empty one if there is none. */
  getClimbingVO() {
    return this.find() ?? new ClimbingVO('');
  }

  get refIds() {
    return this.getClimbingVO().refIds;
  }

  // ---- requests

  sendClimbingInfo(activityId: string) {
    return SocketClient.it.send(CmdCode.ClimbingInfo, { activityId }).then(
      ({ rewardIds }) => {
        this.stateOf(activityId).refIds = rewardIds;
        this.sendNotification(CmdCode.ClimbingInfo);
        this.refreshCity();
      },
      // The player has already seen the error.
      () => {},
    );
  }

  /** Fights the guards of a stage, or takes its treasure. */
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

  /** Updates the city screen, because the tower's button disappears when all stages are passed. */
  private refreshCity() {
    this.sendNotification(NotifyName.MAIN_CITY_REDPOINT_REFRESH);
    checkBadge();
  }
}
