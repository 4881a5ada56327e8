/** The player's month cards: what she holds, and what it changes. */
import { MonthlyCardRefMgr } from '../../core/config/MonthlyCardRefMgr';
import { eFnId } from '../../core/defs/eFnId';
import { eMonthCardType } from '../../core/defs/eMonthCardType';
import { eReceiveStatus } from '../../core/defs/eReceiveStatus';
import { NotifyName } from '../../core/defs/NotifyName';
import { BaseProxy } from '../../framework/BaseProxy';
import { EventCenter } from '../../framework/EventCenter';
import { registered } from '../../framework/registered';
import type { CmdMonthlyCardBC, CmdMonthlyCardInfoRspMsg, CmdMonthlyCardVO } from '../../gen/proto/monthlyCard_pb';
import { DialogViewManager } from '../../mg/view/common/DialogViewManager';
import { UIHelper } from '../../mg/view/tips/UIHelper';
import { CmdCode } from '../../runtime/net/CmdCode';
import { SocketClient } from '../../runtime/net/SocketClient';
import { SdkUtils } from '../../sdk/SdkUtils';
import { withIncomeFrame } from '../building/incomeFrame';
import { OpenMgr } from '../funcOpen/OpenMgr';
import { ItemUtils } from '../item/ItemUtils';
import { MainlineProxy } from '../mainline/MainlineProxy';
import { GlobalData } from '../player/GlobalData';

const { silver, gold, lifePrivilege } = eMonthCardType;
const PUSH_PRIORITY = 100;

export class ActivityProxy extends BaseProxy {
  static override readonly NAME = 'ActivityProxy';

  static get re() {
    return registered(this);
  }

  /** All kinds, those that she doesn't hold included. */
  monthCardList: CmdMonthlyCardVO[] = [];

  override onRegister() {
    SocketClient.it.on(CmdCode.MonthlyCardBc, this, this.onCard);
  }

  override getInitReqFns() {
    return { cmdCode: CmdCode.MonthlyCardInfo, fn: (reply: CmdMonthlyCardInfoRspMsg) => this.store(reply) };
  }

  override async dealOClock() {
    await this.sendMonthlyCardInfo();
  }

  override clear() {
    this.monthCardList = [];
  }

  // ---- what she holds

  getMonthCard(card: eMonthCardType) {
    return this.monthCardList.find(({ refId }) => refId === card) ?? null;
  }

  isMonthCardEnable(card: eMonthCardType) {
    return Number(this.getMonthCard(card)?.effectTime ?? 0) > 0;
  }

  /** The same for who speaks of a card beside something else: undefined while there are none to buy. */
  stateOfCard(card: eMonthCardType): boolean | undefined {
    return this.isMonthCardEnable(card) || (OpenMgr.checkOpenId(eFnId.monthCard) ? false : undefined);
  }

  isBuyLifeCard() {
    return (this.getMonthCard(lifePrivilege)?.days ?? 0) <= -1;
  }

  /** What her cards change of an item's costs, in ten-thousandths. */
  getEffectNum(itemRefId: number) {
    const held = this.monthCardList.filter(({ refId }) => this.isMonthCardEnable(refId));
    const effects = held.flatMap(({ refId }) => MonthlyCardRefMgr.it.getMonthlyCardRefById(refId)?.effect ?? []);
    return effects.reduce((sum, [, item, , change]) => sum + (item === itemRefId ? change : 0), 0);
  }

  // ---- news

  async sendMonthlyCardInfo() {
    this.store(await SocketClient.it.send(CmdCode.MonthlyCardInfo, {}));
  }

  private store(reply: CmdMonthlyCardInfoRspMsg) {
    this.monthCardList = reply.infos;
    this.sendNotification(CmdCode.MonthlyCardInfo, reply);
  }

  private onCard({ info, reward }: CmdMonthlyCardBC) {
    withIncomeFrame(() => {
      if (info) this.monthCardList = this.monthCardList.map((card) => (card.refId === info.refId ? info : card));
      UIHelper.showRewardView(ItemUtils.server2itemList(reward));
      this.sendNotification(CmdCode.MonthlyCardBc);
    });
    EventCenter.eventAll(NotifyName.MAIN_CITY_UPDATE_ICON);
  }

  // ---- offers that come by themselves

  /** After the login, for cards that have run out. */
  pushMonthCardLogin() {
    for (const card of GlobalData.player.vo.expireMonthCard) this.openMonthCardPush(card);
  }

  private async openMonthCardPush(card: eMonthCardType) {
    const record = this.getMonthCard(card);
    if (![silver, gold].includes(card) || !record || !canPush(record)) return;
    const counts = await SocketClient.it.send(CmdCode.MonthlyCardPush, { refId: card });
    record.dailyPushCount = counts.dailyPushCount;
    record.pushCount = counts.pushCount;
    if (!SdkUtils.hideRecharge) DialogViewManager.ins().pushWithPriority(PUSH_PRIORITY, 'MonthCardPushDialog', [card]);
  }
}

function canPush({ refId, status, dailyPushCount, pushCount }: CmdMonthlyCardVO) {
  const row = MonthlyCardRefMgr.it.getMonthlyCardPushRefById(refId);
  return (
    !!row &&
    status === eReceiveStatus.notReceive &&
    MainlineProxy.re.getCurrentRefId() > row.pushStage &&
    Number(GlobalData.player.cumulativeChargeDaily) >= row.rechargeAmount &&
    dailyPushCount < row.dailyPushLimit &&
    pushCount < row.pushLimit
  );
}
