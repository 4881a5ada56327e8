/**
 * State and requests of the activities that sell big packs of items (锦绣大礼, 驰骋大礼). Several of these activities can run
 * at once.
 */
import { NotifyName } from '../../core/defs/NotifyName';
import { EventCenter } from '../../framework/EventCenter';
import type { PlainNews } from '../../framework/news';
import { registered } from '../../framework/registered';
import type { CmdBigGiftPayBC } from '../../gen/proto/bigGift_pb';
import { CmdCode } from '../../runtime/net/CmdCode';
import { CmdEnumActivityType } from '../../runtime/net/protocol/enums';
import { SocketClient } from '../../runtime/net/SocketClient';
import { ActivityStateProxy } from '../activity/ActivityStateProxy';
import { showGains } from '../item/showGains';
import { BigGiftVO } from './BigGiftVO';

export class BigGiftProxy extends ActivityStateProxy<BigGiftVO> {
  static override readonly NAME = 'BigGiftProxy';
  protected override readonly types = [CmdEnumActivityType.BigGift];

  static get re() {
    return registered(this);
  }

  override onRegister() {
    super.onRegister();
    SocketClient.it.on(CmdCode.BigGiftPayBc, this, this.onPaid);
  }

  protected override make(activityId: string) {
    return new BigGiftVO(activityId);
  }

  protected override request(activityId: string) {
    return this.sendBigGiftInfo(activityId);
  }

  /**
   * Returns the player's state in the activity that belongs to a feature, if the player can still buy something there.
   */
  override getAcviyityVo(fnId: number) {
    return this.findFor(fnId, 'noClose');
  }

  /** Returns the player's state in the activity that belongs to a feature, even if the player has bought everything. */
  getRefMgrByfnId(fnId: number) {
    return this.find('noClose', (state) => state.fnId === fnId);
  }

  async sendBigGiftInfo(activityId: string) {
    const { bigGiftVO } = await SocketClient.it.send(CmdCode.BigGiftInfo, { activityId });
    if (bigGiftVO) this.stateOf(bigGiftVO.activityId).setDate(bigGiftVO);
    this.tell(CmdCode.BigGiftInfo, activityId);
  }

  private onPaid({ bigGiftVO, reward }: CmdBigGiftPayBC) {
    const state = this.activityMap.get(bigGiftVO?.activityId ?? '');
    if (!bigGiftVO || !state) return;
    state.setDate(bigGiftVO);
    showGains(reward);
    this.tell(CmdCode.BigGiftPayBc);
  }

  private tell(news: PlainNews, activityId?: string) {
    this.sendNotification(news, activityId);
    EventCenter.eventAll(NotifyName.MAIN_CITY_UPDATE_ICON);
  }
}
