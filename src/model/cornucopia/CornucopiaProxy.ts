/**
 * State and requests of the treasure pots (聚宝盆, 招财盆), which fill with diamonds when players spend diamonds or real
 * money. Players have to buy a pot once to take the diamonds out.
 */
import { EventCenter } from '../../framework/EventCenter';
import { registered } from '../../framework/registered';
import type { CmdTreasureInfo } from '../../gen/proto/treasurePot_pb';
import { CmdCode } from '../../runtime/net/CmdCode';
import { CmdEnumActivityType } from '../../runtime/net/protocol/enums';
import { SocketClient } from '../../runtime/net/SocketClient';
import { ActivityStateProxy } from '../activity/ActivityStateProxy';
import type { DynamicActivityVO } from '../activity/DynamicActivityVO';
import { showGains } from '../item/showGains';
import { CornucopiaVO } from './CornucopiaVO';

/**
 * Keeps a state object for each treasure pot activity and refreshes it from the server's replies
 * and pushes. Pot info from either source goes through `take` first, and the notification follows,
 * so listeners that read the state then see the new numbers. An activity must already have its
 * state object in `activityMap`, because info about an unknown activity is dropped.
 */
const { treasure_Pot } = CmdEnumActivityType;

export class CornucopiaProxy extends ActivityStateProxy<CornucopiaVO> {
  static override readonly NAME = 'CornucopiaProxy';
  protected override readonly types = [treasure_Pot];

  static get re() {
    return registered(this);
  }

  override onRegister() {
    super.onRegister();
    SocketClient.it.on(CmdCode.TreasurePotBuyBc, this, this.onBought);
    SocketClient.it.on(CmdCode.TreasurePotInfoBc, this, this.onInfo);
  }

  protected override make(activityId: string) {
    return new CornucopiaVO(activityId);
  }

  protected override request(activityId: string) {
    return this.sendTreasurePotInfo(activityId);
  }

  /**
   * Announces the removal under the same code as a new info reply. Activities of other types are
   * ignored.
   */
  protected override onRemoved({ activityType }: DynamicActivityVO) {
    if (activityType === treasure_Pot) EventCenter.eventAll(CmdCode.TreasurePotInfo);
  }

  // ---- finding treasure pots

  /** Returns the current treasure pot. If there is none, returns one that will be available later. */
  findFirstOpenActivity() {
    return this.find('isAction') ?? this.find();
  }

  getDyCornucopiaVO(activityId: string) {
    return this.activityMap.get(activityId) ?? null;
  }

  // ---- requests

  async sendTreasurePotInfo(activityId: string) {
    this.take((await SocketClient.it.send(CmdCode.TreasurePotInfo, { activityId })).info);
    this.sendNotification(CmdCode.TreasurePotInfo);
  }

  async sendTreasurePotGain(activityId: string) {
    const { info, reward } = await SocketClient.it.send(CmdCode.TreasurePotGain, { activityId });
    this.take(info);
    showGains(reward);
    this.sendNotification(CmdCode.TreasurePotGain);
  }

  async sendTreasurePotHistory(activityId: string) {
    const { saves, takes } = await SocketClient.it.send(CmdCode.TreasurePotHistory, { activityId });
    // Looked up only after the reply, since the activity can disappear during the wait. The two
    // lists are then dropped, but the notification still goes out.
    const state = this.getDyCornucopiaVO(activityId);
    if (state) Object.assign(state, { saves, takes });
    this.sendNotification(CmdCode.TreasurePotHistory);
  }

  // ---- pushes from the server

  private onBought({ info }: { info?: CmdTreasureInfo }) {
    this.take(info);
    this.sendNotification(CmdCode.TreasurePotBuyBc);
  }

  private onInfo({ info }: { info?: CmdTreasureInfo }) {
    this.take(info);
    this.sendNotification(CmdCode.TreasurePotInfo);
  }

  /**
   * Replaces the whole pot info instead of merging it, so `isBuy`, `diamond` and `totalCount` in
   * `CornucopiaVO` change together. Does nothing if the message has no info or the activity has no
   * state.
   */
  private take(pot: CmdTreasureInfo | undefined) {
    const state = pot && this.getDyCornucopiaVO(pot.activityId);
    if (state) state.pot = pot;
  }
}
