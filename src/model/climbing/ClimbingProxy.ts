/** The climbing tower: which of its stages she has passed. */
import { DynamicActivityNames } from '../../core/defs/DynamicActivityNames';
import { FightType } from '../../core/defs/FightType';
import { NotifyName } from '../../core/defs/NotifyName';
import { BaseProxy } from '../../framework/BaseProxy';
import { EventCenter } from '../../framework/EventCenter';
import { registered } from '../../framework/registered';
import type { CmdClimbingRspMsg } from '../../gen/proto/climbing_pb';
import { UIHelper } from '../../mg/view/tips/UIHelper';
import { badgeControllers } from '../../redpoint/badgeControllers';
import { CmdCode } from '../../runtime/net/CmdCode';
import { CmdEnumActivityType } from '../../runtime/net/protocol/enums';
import { SocketClient } from '../../runtime/net/SocketClient';
import { DynamicActivityProxy } from '../activity/DynamicActivityProxy';
import { FightProxy } from '../fight/FightProxy';
import { ItemUtils } from '../item/ItemUtils';
import { ClimbingVO } from './ClimbingVO';

const checkBadge = () => (badgeControllers.get('climbingCtrl') as { throttle(): void } | undefined)?.throttle();

export class ClimbingProxy extends BaseProxy {
  static override readonly NAME = 'ClimbingProxy';

  static get re() {
    return registered(this);
  }

  /** The stages passed in the current activity. */
  refIds: number[] = [];
  private readonly tower = new ClimbingVO(() => this.refIds);

  /** Another round has a road of its own. */
  override onRegister() {
    EventCenter.ED.on(DynamicActivityNames.ACTIVITY_ADD, this, (activityId: string) => {
      if (DynamicActivityProxy.re.getActivityVOById(activityId)?.activityType === CmdEnumActivityType.Climbing)
        this.sendClimbingInfo(activityId);
    });
  }

  override clear() {
    this.refIds = [];
    this.tower.clear();
  }

  getClimbingVO() {
    return this.tower;
  }

  // ---- requests: a refusal has been told, and changes nothing

  sendClimbingInfo(activityId: string) {
    SocketClient.it.send(CmdCode.ClimbingInfo, { activityId }).then(
      ({ rewardIds }) => {
        this.refIds = [...rewardIds];
        this.tower.setDynamicActivityVO();
        this.sendNotification(CmdCode.ClimbingInfo);
        this.refreshCity();
      },
      () => {},
    );
  }

  /** Fights whoever stands at a stage, or takes the treasure there. */
  sendClimbing(activityId: string, refId: number) {
    FightProxy.re.isRequestFight = !!this.tower.getClimbingRef(refId)?.monsterRefId;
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
    UIHelper.showRewardView(ItemUtils.server2itemList(reward));
    this.refreshCity();
  }

  private pass(refId: number) {
    if (!this.refIds.includes(refId)) this.refIds.push(refId);
    this.tower.setCurMaxRefId();
    this.sendNotification(CmdCode.Climbing);
  }

  /** Its icon goes once all is passed. */
  private refreshCity() {
    this.sendNotification(NotifyName.MAIN_CITY_REDPOINT_REFRESH);
    checkBadge();
  }
}
