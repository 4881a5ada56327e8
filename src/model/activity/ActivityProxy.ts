/**
 * State and requests of monthly cards (月卡), which players buy for daily rewards and bonuses. Also offers monthly cards,
 * and packs for the player's first payments, after certain stages of the story.
 */
import { MonthlyCardRefMgr } from '../../core/config/MonthlyCardRefMgr';
import { eFirstStatu } from '../../core/defs/eFirstStatu';
import { eFirstType } from '../../core/defs/eFirstType';
import { eFnId } from '../../core/defs/eFnId';
import { eMonthCardType } from '../../core/defs/eMonthCardType';
import { eReceiveStatus } from '../../core/defs/eReceiveStatus';
import { NotifyName } from '../../core/defs/NotifyName';
import { GameUtil } from '../../core/util/GameUtil';
import { BaseProxy } from '../../framework/BaseProxy';
import { EventCenter } from '../../framework/EventCenter';
import { registered } from '../../framework/registered';
import type { CmdMonthlyCardBC, CmdMonthlyCardInfoRspMsg, CmdMonthlyCardVO } from '../../gen/proto/monthlyCard_pb';
import { DialogViewManager } from '../../mg/view/common/DialogViewManager';
import { ViewMgr } from '../../mg/view/common/ViewMgr';
import { BeMgr } from '../../runtime/be/BeMgr';
import { BeTransVO } from '../../runtime/be/BeTransVO';
import { CmdCode } from '../../runtime/net/CmdCode';
import { SocketClient } from '../../runtime/net/SocketClient';
import { SdkUtils } from '../../sdk/SdkUtils';
import { withIncomeFrame } from '../building/incomeFrame';
import type { ShopBonus } from '../building/shopIncome';
import { DyFirstChargeProxy } from '../firstCharge/DyFirstChargeProxy';
import { OpenMgr } from '../funcOpen/OpenMgr';
import { showGains } from '../item/showGains';
import { MainlineProxy } from '../mainline/MainlineProxy';
import { GlobalData } from '../player/GlobalData';
import { changeOf, incomeRate } from './monthCardEffects';

const { silver, gold, lifePrivilege } = eMonthCardType;
const OFFER = 'MonthCardPushDialog';
/**
 * Packs for the player's first payments (首充豪礼). Each row contains the name of a setting, then the pack. The setting
 * contains the story stage after which the pack is offered.
 */
const firstCharges = [
  ['FIRST_CHARGE_SHOW', eFirstType.type6],
  ['FIRST_CHARGE_SHOW2', eFirstType.type30],
  ['FIRST_CHARGE_SHOW3', eFirstType.type198],
  ['FIRST_CHARGE_SHOW4', eFirstType.type198],
] as const;

export class ActivityProxy extends BaseProxy {
  static override readonly NAME = 'ActivityProxy';

  static get re() {
    return registered(this);
  }

  /** All kinds of monthly cards, including those that the player doesn't have. */
  monthCardList: CmdMonthlyCardVO[] = [];

  override onRegister() {
    SocketClient.it.on(CmdCode.MonthlyCardBc, this, this.onCard);
    const passed = (_endsChapter: boolean, stageRefId: number) => this.onPassLevel(stageRefId);
    EventCenter.ED.on(NotifyName.MAINLINE_ON_PASS_LEVEL, this, passed);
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

  // ---- the player's monthly cards

  getMonthCard(card: eMonthCardType) {
    return this.monthCardList.find(({ refId }) => refId === card) ?? null;
  }

  isMonthCardEnable(card: eMonthCardType) {
    return Number(this.getMonthCard(card)?.effectTime ?? 0) > 0;
  }

  /** Returns true if the player has the card, false if they can buy it, undefined if the feature isn't unlocked. */
  stateOfCard(card: eMonthCardType): boolean | undefined {
    return this.isMonthCardEnable(card) || (OpenMgr.checkOpenId(eFnId.monthCard) ? false : undefined);
  }

  isBuyLifeCard() {
    return (this.getMonthCard(lifePrivilege)?.days ?? 0) <= -1;
  }

  /**
   * Returns how much the player's monthly cards change prices and rewards in the story, in ten-thousandths: -2000 means
   * 20 % less. `itemRefId` is the item that the player pays or receives.
   */
  getEffectNum(itemRefId: number) {
    return changeOf(this.cardsInForce(), itemRefId);
  }

  /** Returns the bonus that the player's monthly cards add to the income of each shop, in ten-thousandths. */
  getMonthCardMakeMoneyEffect() {
    return incomeRate(this.cardsInForce());
  }

  shopBonuses(): ShopBonus[] {
    const rate = this.getMonthCardMakeMoneyEffect();
    return rate ? [{ title: '月卡加成', rate }] : [];
  }

  private cardsInForce() {
    const held = this.monthCardList.filter(({ refId }) => this.isMonthCardEnable(refId));
    return held.flatMap(({ refId }) => MonthlyCardRefMgr.it.getMonthlyCardRefById(refId) ?? []);
  }

  /** Returns true if the player can claim the extra silver that a monthly card gives for playing the story. */
  hasStoryReward() {
    return this.monthCardList.some(({ refId, canTakeCulReward }) => canTakeCulReward && this.isMonthCardEnable(refId));
  }

  // ---- requests, and pushes from the server

  async sendMonthlyCardInfo() {
    this.store(await SocketClient.it.send(CmdCode.MonthlyCardInfo, {}));
  }

  async sendMonthlyCardDailyReward(refId: eMonthCardType) {
    const { reward } = await SocketClient.it.send(CmdCode.MonthlyCardDailyReward, { refId });
    this.sendMonthlyCardInfo();
    showGains(reward);
    this.sendNotification(CmdCode.MonthlyCardDailyReward);
  }

  async sendMonthlyCardMainlineCulReward(refId: eMonthCardType) {
    const { reward } = await SocketClient.it.send(CmdCode.MonthlyCardMainlineCulReward, { refId });
    this.sendMonthlyCardInfo();
    showGains(reward);
    this.sendNotification(CmdCode.MonthlyCardMainlineCulReward);
  }

  private store(reply: CmdMonthlyCardInfoRspMsg) {
    this.monthCardList = reply.infos;
    this.sendNotification(CmdCode.MonthlyCardInfo, reply);
  }

  private onCard({ info, reward }: CmdMonthlyCardBC) {
    withIncomeFrame(() => {
      if (info) this.monthCardList = this.monthCardList.map((card) => (card.refId === info.refId ? info : card));
      showGains(reward);
      this.sendNotification(CmdCode.MonthlyCardBc);
    });
    EventCenter.eventAll(NotifyName.MAIN_CITY_UPDATE_ICON);
  }

  // ---- offers that open by themselves

  /** Offers to renew monthly cards that have expired. Runs after the login. */
  pushMonthCardLogin() {
    for (const card of GlobalData.player.vo.expireMonthCard) this.openMonthCardPush(card, true);
  }

  onPassLevel(stageRefId: number) {
    for (const [constant, tier] of firstCharges) this.offerFirstCharge(constant, tier, stageRefId);
    this.pushMonthCardPassStage(stageRefId);
  }

  pushMonthCardPassStage(stageRefId: number) {
    for (const { refId, passStage } of MonthlyCardRefMgr.it.getMonthlyCardPushRef())
      if (passStage === stageRefId) this.openMonthCardPush(refId, true);
  }

  /**
   * Returns true if the player is far enough in the story, has paid enough today, and hasn't seen this offer too often.
   */
  canPushMonthCard({ refId, dailyPushCount, pushCount }: CmdMonthlyCardVO) {
    const row = MonthlyCardRefMgr.it.getMonthlyCardPushRefById(refId);
    return (
      !!row &&
      MainlineProxy.re.getCurrentRefId() > row.pushStage &&
      Number(GlobalData.player.cumulativeChargeDaily) >= row.rechargeAmount &&
      dailyPushCount < row.dailyPushLimit &&
      pushCount < row.pushLimit
    );
  }

  /** Offers a monthly card. If `isQueued` is true, the offer waits until other dialogs are closed. */
  async openMonthCardPush(card: eMonthCardType, isQueued = false) {
    const record = this.getMonthCard(card);
    if (![silver, gold].includes(card) || record?.status !== eReceiveStatus.notReceive) return;
    if (!this.canPushMonthCard(record)) return;
    const { dailyPushCount, pushCount, operationId } = await SocketClient.it.send(CmdCode.MonthlyCardPush, {
      refId: card,
    });
    Object.assign(record, { dailyPushCount, pushCount });
    if (SdkUtils.hideRecharge) return;
    if (operationId) BeMgr.it.bindView(OFFER, BeTransVO.createById(operationId));
    const isToBuy = () => this.getMonthCard(card)?.status === eReceiveStatus.notReceive;
    if (isQueued) DialogViewManager.ins().pushOffer(OFFER, [card], isToBuy);
    else ViewMgr.it.pushByName(OFFER, [card]);
  }

  /**
   * Offers a pack for the player's first payments (首充豪礼), unless the player has bought it. `constant` is the name of
   * the setting that contains the story stage after which the pack is offered.
   */
  private offerFirstCharge(constant: string, tier: eFirstType, stageRefId: number) {
    if (SdkUtils.hideRecharge || stageOf(constant) !== stageRefId) return;
    const isToBuy = () =>
      DyFirstChargeProxy.re.findFirstOpenActivity()?.getFirstChargeInfo(tier)?.status === eFirstStatu.notReceive;
    if (isToBuy()) DialogViewManager.ins().pushOffer('DyFirstChargeDialog', [ActivityProxy.NAME, tier], isToBuy);
  }
}

/** Returns the story stage in the setting `constant`, or undefined if the setting is missing or unreadable. */
function stageOf(constant: string): number | undefined {
  try {
    return JSON.parse(GameUtil.getConstantRefValue(constant) || 'null')?.condition;
  } catch {
    return undefined;
  }
}
