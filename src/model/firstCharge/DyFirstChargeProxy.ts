/** State and requests of the first-payment packs (首充豪礼). Each is bought once, and gives rewards on three days. */
import type { eFirstType } from '../../core/defs/eFirstType';
import { NotifyName } from '../../core/defs/NotifyName';
import { EventCenter } from '../../framework/EventCenter';
import type { PlainNews } from '../../framework/news';
import { registered } from '../../framework/registered';
import type { CmdDynamicFirstChargeActiveBC, CmdDynamicFirstChargeRewardRspMsg } from '../../gen/proto/welfare_pb';
import { badgeControllers } from '../../redpoint/badgeControllers';
import { CmdCode } from '../../runtime/net/CmdCode';
import { CmdEnumActivityType } from '../../runtime/net/protocol/enums';
import { SocketClient } from '../../runtime/net/SocketClient';
import { ActivityStateProxy } from '../activity/ActivityStateProxy';
import { showGains } from '../item/showGains';
import { DyFirstChargeVO } from './DyFirstChargeVO';

/**
 * The fields that the replies to both claim requests have in common, so that `take` can handle
 * either.
 */
type Claimed = Pick<CmdDynamicFirstChargeRewardRspMsg, 'activityId' | 'info' | 'reward'>;

export class DyFirstChargeProxy extends ActivityStateProxy<DyFirstChargeVO> {
  static override readonly NAME = 'DyFirstChargeProxy';
  protected override readonly types = [CmdEnumActivityType.FirstCharge];

  static get re() {
    return registered(this);
  }

  override onRegister() {
    super.onRegister();
    // This message carries no reward, so `onActive` updates one pack and opens no reward display.
    SocketClient.it.on(CmdCode.DynamicFirstChargeActiveBc, this, this.onActive);
  }

  protected override make(activityId: string) {
    return new DyFirstChargeVO(activityId);
  }

  protected override request(activityId: string) {
    return this.sendFirstChargeInfoList(activityId);
  }

  getDyFirstChargeVO(activityId: string) {
    return this.activityMap.get(activityId) ?? null;
  }

  findFirstOpenActivity() {
    return this.find('isUse');
  }

  /**
   * Loads the state of the first-payment packs. Their button on the city screen appears only when this data has loaded.
   */
  async sendFirstChargeInfoList(activityId: string) {
    const { infos } = await SocketClient.it.send(CmdCode.DynamicFirstChargeInfoList, { activityId });
    // Replaces the data of all packs at once, whereas `updateInfo` changes a single pack and keeps
    // the others. If the activity has no state here, the reply is dropped, but the notifications
    // below still go out.
    this.activityMap.get(activityId)?.setInfos(infos);
    this.tell(CmdCode.DynamicFirstChargeInfoList);
    // Must come after `setInfos`, because `getFirstChargeState` returns `noData` until the packs
    // are stored.
    EventCenter.eventAll(NotifyName.MAIN_CITY_UPDATE_ICON);
  }

  async sendFirstChargeReward(activityId: string, refId: eFirstType) {
    this.take(await SocketClient.it.send(CmdCode.DynamicFirstChargeReward, { activityId, refId }));
  }

  async sendFirstChargeDailyReward(activityId: string, refId: eFirstType, day: number) {
    this.take(await SocketClient.it.send(CmdCode.DynamicFirstChargeDailyReward, { activityId, refId, day }));
  }

  /**
   * Finishes both kinds of claim. The new pack state is stored before anyone is told, so that
   * listeners and the badge don't still see the reward as claimable. A claim for a later day is
   * also announced as `DynamicFirstChargeReward`, so listeners need only that one code.
   */
  private take({ activityId, info, reward }: Claimed) {
    this.activityMap.get(activityId)?.updateInfo(info);
    this.tell(CmdCode.DynamicFirstChargeReward);
    showGains(reward);
  }

  private onActive({ activityId, info }: CmdDynamicFirstChargeActiveBC) {
    this.activityMap.get(activityId)?.updateInfo(info);
    this.tell(CmdCode.DynamicFirstChargeActiveBc);
  }

  /**
   * Every change of state ends here, which keeps the badge in step with the data. The badge is
   * skipped if its controller isn't registered.
   */
  private tell(code: PlainNews) {
    this.sendNotification(code);
    badgeControllers.get('dyFirstChargeCtrl')?.init();
  }
}
