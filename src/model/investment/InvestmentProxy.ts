/** State and requests of product development (研制坊): players pay to develop a product, then sell it with a partner. */
import { eFnId } from '../../core/defs/eFnId';
import { eItem } from '../../core/defs/eItem';
import { elistType } from '../../core/defs/elistType';
import { eState } from '../../core/defs/eState';
import { ITEM_QUALITY } from '../../core/defs/ITEM_QUALITY';
import { NotifyName } from '../../core/defs/NotifyName';
import { Lang } from '../../core/text/Lang';
import { BaseProxy } from '../../framework/BaseProxy';
import { EventCenter } from '../../framework/EventCenter';
import { registered } from '../../framework/registered';
import type {
  CmdInvestmentHistoryCount,
  CmdInvestmentHistoryRspMsg,
  CmdInvestmentInfo,
  CmdInvestmentInfoBC,
  CmdInvestmentInjectionRspMsg,
  CmdInvestmentInvitedBC,
  CmdInvestmentInWorldRspMsg,
  CmdInvestmentListingTogetherRspMsg,
  CmdInvestmentListRspMsg,
  CmdInvestmentPersonalInvitedRspMsg,
  CmdInvestmentQuickConfig,
  CmdInvestmentQuickResult,
  CmdInvestmentRewardRspMsg,
  CmdInvestmentWorldInfo,
} from '../../gen/proto/investment_pb';
import { UIHelper } from '../../mg/view/tips/UIHelper';
import { CmdCode } from '../../runtime/net/CmdCode';
import { CmdInvestmentQuickResultType } from '../../runtime/net/protocol/enums';
import type { Init } from '../../runtime/net/protocol/protocol';
import { SocketClient } from '../../runtime/net/SocketClient';
import { ItemUtils } from '../item/ItemUtils';
import type { ItemVO } from '../item/ItemVO';
import { showGains, showGainTips } from '../item/showGains';
import { GlobalData } from '../player/GlobalData';
import { InvestmentHistoryInfoVO } from './InvestmentHistoryInfoVO';
import { InvestmentInfoVO } from './InvestmentInfoVO';
import { InvestmentWorldInfoVO } from './InvestmentWorldInfoVO';

declare global {
  interface NewsBodies {
    [CmdCode.InvestmentInvitedBc]: boolean;
    [CmdCode.InvestmentPersonalInvited]: InvestmentWorldInfoVO[];
    [CmdCode.InvestmentQuickStart]: CmdInvestmentQuickResult[];
    [CmdCode.InvestmentInjection]: CmdInvestmentInjectionRspMsg;
    [CmdCode.InvestmentReward]: CmdInvestmentRewardRspMsg;
    [CmdCode.InvestmentListingTogether]: CmdInvestmentListingTogetherRspMsg | undefined;
  }
}

const { Quick_Result_Type_Success, Quick_Result_Type_Success_Coop } = CmdInvestmentQuickResultType;
const STATES = [1, 2, 3, 4, 5];

const worldOf = (records: readonly CmdInvestmentWorldInfo[]) =>
  records.map((record) => new InvestmentWorldInfoVO().setInvestmentWorldInfoVO(record));

export class InvestmentProxy extends BaseProxy {
  static override readonly NAME = 'InvestmentProxy';

  static get re() {
    return registered(this);
  }

  /** The player's own products. A product moves to the end when its state changes. */
  private projects: InvestmentInfoVO[] = [];
  /** Finished products that other players want to sell together with a partner, by the product's ID. */
  private readonly world = new Map<number, InvestmentWorldInfoVO>();
  /** Products of players who have invited the player to be their partner, by the product's ID. */
  private readonly invitations = new Map<number, InvestmentWorldInfoVO>();
  /** How often the player has developed each type of product, by the ID of the type. */
  private readonly history = new Map<number, InvestmentHistoryInfoVO>();
  /** How often the player has sold products together with each partner. */
  private counts: CmdInvestmentHistoryCount[] = [];
  private quickConfig: CmdInvestmentQuickConfig | null = null;
  /** True until the player has developed their first product, which takes fewer payments than later ones. */
  isFirst = false;
  nextRefreshWorldTime = 0;
  /** Product that was just finished. It is stored until the player sees the dialog about it. */
  vo: InvestmentInfoVO | null = null;

  override onRegister() {
    SocketClient.it.on(CmdCode.InvestmentInfoBc, this, this.onState);
    SocketClient.it.on(CmdCode.InvestmentInvitedBc, this, this.onInvited);
    EventCenter.ED.on(NotifyName.FUC_OPEN_NEW, this, (ids: readonly number[] = []) => {
      if (ids.includes(eFnId.investor)) for (const ask of [this.send1650, this.send1651, this.send1652]) ask.call(this);
    });
  }

  override getInitReqFns() {
    return [
      { cmdCode: CmdCode.InvestmentList, fn: (reply: CmdInvestmentListRspMsg) => this.postList(reply) },
      { cmdCode: CmdCode.InvestmentInWorld, fn: (reply: CmdInvestmentInWorldRspMsg) => this.postWorld(reply) },
      { cmdCode: CmdCode.InvestmentHistory, fn: (reply: CmdInvestmentHistoryRspMsg) => this.postHistory(reply) },
      {
        cmdCode: CmdCode.InvestmentPersonalInvited,
        fn: (reply: CmdInvestmentPersonalInvitedRspMsg) => this.postInvitations(reply),
      },
    ];
  }

  override clear() {
    this.projects = [];
    this.world.clear();
    this.invitations.clear();
    this.history.clear();
    this.counts = [];
    this.quickConfig = null;
    this.isFirst = false;
    this.nextRefreshWorldTime = 0;
    this.vo = null;
  }

  // ---- products, invitations and settings

  getInvestmentInfoVO(uniqueId: number) {
    return this.projects.find(({ baseInfo }) => baseInfo.uniqueId === uniqueId) ?? null;
  }

  getTypeInvestmentInfoVOs1(state: eState) {
    return this.projects.filter(({ baseInfo }) => baseInfo.state === state);
  }

  /** Returns true if the player has a product in this state with at least this quality. */
  isInvestmentInfoVO(state: eState, order: number = ITEM_QUALITY.ORANGE) {
    return this.getTypeInvestmentInfoVOs1(state).some(({ baseInfo }) => baseInfo.investmentOrder >= order);
  }

  /**
   * Returns products that need a partner for their sale: those of guild members if `isOfGuild` is true, otherwise all
   * others. Sorts them by quality. At the same quality, products of friends come first.
   */
  getWorldInfoVOs(isOfGuild: boolean): InvestmentWorldInfoVO[] {
    const own = Number(GlobalData.player.guildId);
    const isMate = ({ guildId }: InvestmentWorldInfoVO) => own > 0 && guildId === own;
    const rank = (one: InvestmentWorldInfoVO) => [
      -one.baseInfo.investmentOrder,
      one.friend ? 0 : 1,
      isMate(one) ? 0 : 1,
      one.robotRefId ? 1 : 0,
      one.invitedTime,
    ];
    const ranked = [...this.world.values()]
      .filter((one) => isMate(one) === isOfGuild)
      .map((one) => ({ one, keys: rank(one) }));
    ranked.sort((a, b) => a.keys.map((key, index) => key - b.keys[index]).find((difference) => difference) ?? 0);
    return ranked.map(({ one }) => one);
  }

  getInvestmentWorldInfoVO(uniqueId: number) {
    return this.world.get(uniqueId) ?? null;
  }

  getInvitedsInfoVO(uniqueId: number) {
    return this.invitations.get(uniqueId) ?? null;
  }

  getInvitedsInfoVOs() {
    return [...this.invitations.values()];
  }

  get verInvestmentHistoryInfoVOs() {
    return [...this.history.values()];
  }

  getInvestmentHistoryInfoVO(investmentRefId: number) {
    return this.history.get(investmentRefId) ?? null;
  }

  /** Returns how often the player has sold a product together with another player. */
  getCount(playerId: number) {
    return this.counts.find((one) => one.playerId === playerId)?.historyCount ?? 0;
  }

  getQuickConfig() {
    return this.quickConfig;
  }

  // ---- loading the lists of products

  /** Loads the player's own products. */
  async send1650() {
    this.postList(await SocketClient.it.send(CmdCode.InvestmentList, { state: STATES }));
  }

  /** Loads the finished products that other players want to sell together with a partner. */
  async send1651() {
    this.postWorld(await SocketClient.it.send(CmdCode.InvestmentInWorld));
  }

  /** Loads how often the player has developed each type of product. */
  async send1652() {
    this.postHistory(await SocketClient.it.send(CmdCode.InvestmentHistory));
  }

  /** Loads invitations to sell a product together. */
  async send1668() {
    this.postInvitations(await SocketClient.it.send(CmdCode.InvestmentPersonalInvited));
  }

  postList({ info, firstFinishFlag, historyCount }: CmdInvestmentListRspMsg) {
    this.projects = sorted(info);
    this.isFirst = !firstFinishFlag;
    this.counts = historyCount;
    this.sendNotification(CmdCode.InvestmentList);
  }

  private postWorld({ info, nextRefreshWorldTime }: CmdInvestmentInWorldRspMsg) {
    this.world.clear();
    for (const one of worldOf(info)) this.world.set(one.baseInfo.uniqueId, one);
    this.nextRefreshWorldTime = Number(nextRefreshWorldTime);
    this.sendNotification(CmdCode.InvestmentInWorld);
  }

  private postHistory({ info }: CmdInvestmentHistoryRspMsg) {
    for (const record of info) {
      this.history.set(record.investmentRefId, new InvestmentHistoryInfoVO().setInvestmentHistoryInfoVO(record));
    }
    this.sendNotification(CmdCode.InvestmentHistory);
  }

  postInvitations({ inviteds }: CmdInvestmentPersonalInvitedRspMsg) {
    const invitations = worldOf(inviteds);
    this.invitations.clear();
    for (const one of invitations) this.invitations.set(one.baseInfo.uniqueId, one);
    this.sendNotification(CmdCode.InvestmentPersonalInvited, invitations);
  }

  // ---- developing a product

  /** Begins to develop a product. */
  async send1653(uniqueId: number) {
    const { Info } = await SocketClient.it.send(CmdCode.InvestmentBegin, { uniqueId: BigInt(uniqueId) });
    this.replace(Info);
    this.sendNotification(CmdCode.InvestmentBegin);
  }

  /** Replaces the products that are offered to the player for development. This costs a refresh card (刷新券). */
  async send1654() {
    if (!ItemUtils.getResItemNum(eItem.PROJECT_CARD)) {
      UIHelper.showTips(ItemUtils.getItemName(eItem.PROJECT_CARD) + Lang.p16);
      return;
    }
    const { info, firstFinishFlag } = await SocketClient.it.send(CmdCode.InvestmentRefresh);
    this.fill(info);
    this.isFirst = !firstFinishFlag;
    this.sendNotification(CmdCode.InvestmentRefresh);
  }

  /** Makes one of the many payments for the development of a product. */
  async send1655(uniqueId: number) {
    const reply = await SocketClient.it.send(CmdCode.InvestmentInjection, { uniqueId: BigInt(uniqueId) });
    this.replace(reply.info);
    showGainTips(reply.reward);
    if (reply.reward.length) this.sendNotification(CmdCode.InvestmentInjection, reply);
  }

  /** Finishes the development of a product after the player's last payment. */
  async send1656(uniqueId: number) {
    const reply = await SocketClient.it.send(CmdCode.InvestmentEnd, { uniqueId: BigInt(uniqueId) });
    this.vo = this.replace(reply.info);
    void this.send1650();
    this.sendNotification(CmdCode.InvestmentEnd, reply);
  }

  /** Turns automatic payments for a product's development on or off. */
  async send1660(uniqueId: number, autoFlag: boolean) {
    const request = { uniqueId: BigInt(uniqueId), autoFlag };
    const reply = await SocketClient.it.send(CmdCode.InvestmentAutoFlag, request);
    const injection = this.getInvestmentInfoVO(Number(reply.uniqueId))?.injectionInfo;
    if (injection) injection.autoFlag = reply.autoFlag;
    this.sendNotification(CmdCode.InvestmentAutoFlag);
  }

  // ---- finding a partner

  /** Invites all players, the guild or one friend to sell a finished product together with the player. */
  async send1658(type: elistType, uniqueId: number, friendId = 0) {
    const request = { type, uniqueId: BigInt(uniqueId), friendId: friendId || undefined };
    const reply = await SocketClient.it.send(CmdCode.InvestmentSendInvitation, request);
    if (reply.endingInfo) this.getInvestmentInfoVO(Number(reply.uniqueId))?.setEndingInfo(reply.endingInfo);
    this.sendNotification(CmdCode.InvestmentSendInvitation);
  }

  /** Cancels the player's invitation to a friend to sell a product together. */
  async send1669(uniqueId: number, targetId: number) {
    await SocketClient.it.send(CmdCode.InvestmentCancelInvitation, { uniqueId: BigInt(uniqueId), targetId });
    const ending = this.getInvestmentInfoVO(uniqueId)?.endingInfo;
    if (ending) ending.Infos = ending.Infos.filter(({ playerId }) => playerId !== targetId);
    this.sendNotification(CmdCode.InvestmentCancelInvitation);
  }

  /** Sells one of the player's products together with another player's, or declines an invitation to do so. */
  async send1659(myUniqueId: number | null, targetPlayerId: number, targetUniqueId: number, cooperation: boolean) {
    const request = {
      myUniqueId: myUniqueId === null ? undefined : BigInt(myUniqueId),
      targetUniqueId: BigInt(targetUniqueId),
      targetPlayerId,
      cooperation,
    };
    const reply = await SocketClient.it.send(CmdCode.InvestmentListingTogether, request).catch((error) => {
      // Loads the offers again, because another player may have become the partner.
      void this.send1651();
      void this.send1668();
      throw error;
    });
    if (cooperation) {
      this.sell(reply);
      this.invitations.delete(targetUniqueId);
      void this.send1651();
    } else {
      void this.send1668();
    }
    this.sendNotification(CmdCode.InvestmentListingTogether, cooperation ? reply : undefined);
  }

  /** Claims the reward for a sold product. */
  async send1661(myUniqueId: number) {
    const reply = await SocketClient.it.send(CmdCode.InvestmentReward, { myUniqueId: BigInt(myUniqueId) });
    this.sell(reply);
    this.sendNotification(CmdCode.InvestmentReward, reply);
  }

  /** Claims the rewards for all sold products. */
  async send1675() {
    const { infos } = await SocketClient.it.send(CmdCode.InvestmentRewardOneKey);
    const gains: ItemVO[] = [];
    for (const { reward, specialReward, targetReward, extReward } of infos)
      for (const records of [reward, specialReward, targetReward, extReward])
        ItemUtils.addItem(gains, ItemUtils.server2itemList(records));
    showGains(gains);
    this.projects = this.projects.filter(({ baseInfo }) => baseInfo.state !== eState.listing);
    this.sendNotification(CmdCode.InvestmentRewardOneKey);
  }

  /** Removes two products that were sold together. */
  private sell({
    myInvestment,
    targetInfo,
  }: {
    myInvestment?: { uniqueId: bigint };
    targetInfo?: CmdInvestmentWorldInfo;
  }) {
    if (myInvestment) this.drop(Number(myInvestment.uniqueId));
    if (targetInfo?.baseInfo) this.world.delete(Number(targetInfo.baseInfo.uniqueId));
  }

  // ---- quick development

  /** Loads the player's settings for developing a whole product at once. */
  async send1670() {
    const { quickConfig } = await SocketClient.it.send(CmdCode.InvestmentQuickConfig);
    this.quickConfig = quickConfig ?? null;
    this.sendNotification(CmdCode.InvestmentQuickConfig);
  }

  /** Saves the player's settings for developing a whole product at once. */
  async send1673(config: Init<CmdInvestmentQuickConfig>) {
    const { quickConfig } = await SocketClient.it.send(CmdCode.InvestmentQuickConfigSave, { quickConfig: config });
    this.quickConfig = quickConfig ?? null;
    this.sendNotification(CmdCode.InvestmentQuickConfigSave);
  }

  /**
   * Develops a product in one go, without a tap for each payment. If that isn't possible, the reply contains the
   * reason.
   */
  async send1674() {
    const { results, info } = await SocketClient.it.send(CmdCode.InvestmentQuickStart);
    for (const { resultType, investmentInfo, reward, coopType } of results) {
      if (resultType === Quick_Result_Type_Success) this.replace(investmentInfo);
      // The player has finished a product. Only the first product needs fewer payments than usual.
      if (resultType === Quick_Result_Type_Success || resultType === Quick_Result_Type_Success_Coop)
        this.isFirst = false;
      showGainTips(reward);
      if (coopType.includes(elistType.Friend)) void this.send1668();
    }
    this.fill(info);
    this.sendNotification(CmdCode.InvestmentQuickStart, results);
  }

  // ---- updating products

  private drop(uniqueId: number) {
    this.projects = this.projects.filter(({ baseInfo }) => baseInfo.uniqueId !== uniqueId);
  }

  /** Stores a product's new data, and moves the product to the end of the list. */
  private replace(record: CmdInvestmentInfo | undefined) {
    if (!record) return null;
    const project = new InvestmentInfoVO().setInvestmentInfoVO(record);
    this.drop(project.baseInfo.uniqueId);
    this.projects.push(project);
    return project;
  }

  /**
   * Replaces the stored products of one state with `records`, which are all in this state. Changes nothing if `records`
   * is empty.
   */
  private fill(records: readonly CmdInvestmentInfo[]) {
    const [first] = records;
    if (!first) return;
    const others = this.projects.filter(({ baseInfo }) => baseInfo.state !== first.baseInfo?.state);
    this.projects = [...others, ...sorted(records)];
  }

  private onState({ info }: CmdInvestmentInfoBC) {
    const project = this.getInvestmentInfoVO(Number(info?.uniqueId ?? 0));
    if (!project) return;
    this.drop(project.baseInfo.uniqueId);
    this.projects.push(project.setBaseInfo(info));
    this.sendNotification(CmdCode.InvestmentInfoBc);
  }

  private onInvited({ invited }: CmdInvestmentInvitedBC) {
    void this.send1668();
    this.sendNotification(CmdCode.InvestmentInvitedBc, invited);
  }
}

const sorted = (records: readonly CmdInvestmentInfo[]) =>
  records
    .map((record) => new InvestmentInfoVO().setInvestmentInfoVO(record))
    .sort((a, b) => a.baseInfo.uniqueId - b.baseInfo.uniqueId);
