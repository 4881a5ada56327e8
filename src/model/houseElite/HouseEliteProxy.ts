/** State and requests of the club for paying players (贵客雅集): rewards for today's payments and for all payments. */
import type { eHouseElite } from '../../core/defs/eHouseElite';
import { NotifyName } from '../../core/defs/NotifyName';
import { EventCenter } from '../../framework/EventCenter';
import type { PlainNews } from '../../framework/news';
import { registered } from '../../framework/registered';
import type { CmdHouseEliteBC, CmdHouseEliteInfo } from '../../gen/proto/houseElite_pb';
import { CmdCode } from '../../runtime/net/CmdCode';
import { CmdEnumActivityType, TaskState } from '../../runtime/net/protocol/enums';
import { SocketClient } from '../../runtime/net/SocketClient';
import { ActivityStateProxy } from '../activity/ActivityStateProxy';
import { showGains } from '../item/showGains';
import { HouseEliteActivityVO } from './HouseEliteActivityVO';
import { HouseEliteInfoVO } from './HouseEliteInfoVO';

/**
 * Joins two sources: the activity's tables say which rewards exist, and the last progress from the
 * server says what state each one is in. Progress arrives in the reply to a request, in the reply
 * to a claim and in a broadcast, and all three end in `take`, which stores it and notifies
 * listeners under the code of that message. Before the first progress arrives, and after `clear`,
 * no reward counts as claimable.
 */
export class HouseEliteProxy extends ActivityStateProxy<HouseEliteActivityVO> {
  static override readonly NAME = 'HouseEliteProxy';
  protected override readonly types = [CmdEnumActivityType.HouseElite];

  static get re() {
    return registered(this);
  }

  private info: HouseEliteInfoVO | null = null;

  override onRegister() {
    super.onRegister();
    SocketClient.it.on(CmdCode.HouseEliteBc, this, this.postHouseEliteBC);
  }

  override clear() {
    super.clear();
    this.info = null;
  }

  protected override make(activityId: string) {
    return new HouseEliteActivityVO(activityId);
  }

  protected override request(activityId: string) {
    return this.sendHouseEliteInfo(activityId);
  }

  getInfo() {
    return this.info;
  }

  getHouseEliteActivityVO() {
    return this.find('isAction');
  }

  getTaskRefs(label: eHouseElite) {
    return this.getHouseEliteActivityVO()?.getLabelHouseEliteTaskRefs(label) ?? [];
  }

  /** Returns true if the player can claim a reward of these kinds. */
  isAllRedHouseElite(labels: readonly eHouseElite[]) {
    // If no activity is found, this list is empty, so the result is false even while `info` still
    // holds progress.
    const tasks = labels.flatMap((label) => this.getTaskRefs(label));
    return tasks.some(({ refId }) => this.info?.stateOf(refId) === TaskState.Achieved);
  }

  async sendHouseEliteInfo(activityId: string) {
    this.take(CmdCode.HouseEliteInfo, (await SocketClient.it.send(CmdCode.HouseEliteInfo, { activityId })).info);
    // Comes after `take`, so listeners that update the icon already find the new progress.
    EventCenter.eventAll(NotifyName.MAIN_CITY_UPDATE_ICON);
  }

  async sendHouseEliteReward(refId: number) {
    const activityId = this.getHouseEliteActivityVO()?.activityId;
    const { info, reward } = await SocketClient.it.send(CmdCode.HouseEliteReward, { activityId, refId });
    showGains(reward);
    this.take(CmdCode.HouseEliteReward, info);
  }

  private postHouseEliteBC({ info }: CmdHouseEliteBC) {
    this.take(CmdCode.HouseEliteBc, info);
  }

  private take(news: PlainNews, info: CmdHouseEliteInfo | undefined) {
    // A message without progress keeps the old one but still notifies. Otherwise the progress is
    // replaced, not merged: a reward that the new message leaves out counts as locked.
    if (info) this.info = HouseEliteInfoVO.create(info);
    this.sendNotification(news);
  }
}
