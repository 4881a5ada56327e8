/**
 * State and requests of the logged-in player: attributes, titles, portraits, startup data, and the logout by the
 * server.
 */
import { INS } from '../../core/defs/classes';
import { NotifyName } from '../../core/defs/NotifyName';
import { TEMP_DATA_KEY } from '../../core/defs/TEMP_DATA_KEY';
import { Lang } from '../../core/text/Lang';
import { longToNumber } from '../../core/util/longToNumber';
import { StringUtil } from '../../core/util/StringUtil';
import { TimerUtils } from '../../core/util/TimerUtils';
import { timer } from '../../engine';
import { BaseProxy } from '../../framework/BaseProxy';
import { Dictionary } from '../../framework/Dictionary';
import { EventCenter } from '../../framework/EventCenter';
import { registered } from '../../framework/registered';
import type {
  CmdChallengeCountVO,
  CmdDesignationListRspMsg,
  CmdNewPlayerPersonalityRspMsg,
  CmdPlayerAttrVO,
  CmdPlayerBC,
  CmdPlayerDataVO,
  CmdPlayerMansionInfoRspMsg,
  DesignationInfo,
  NewPlayerPersonality,
} from '../../gen/proto/player_pb';
import { UIHelper } from '../../mg/view/tips/UIHelper';
import { badgeControllers } from '../../redpoint/badgeControllers';
import { CmdCode } from '../../runtime/net/CmdCode';
import { CmdPlayerPersonalityType } from '../../runtime/net/protocol/enums';
import type { CommandTypes } from '../../runtime/net/protocol/protocol';
import { SocketClient } from '../../runtime/net/SocketClient';
import { showGains } from '../item/showGains';
import { fetchLater } from './afterOpening';
import { type AttrValue, attrValue } from './attrValue';
import { DesignationRefMgr } from './DesignationRefMgr';
import { onBan, onKick } from './expulsion';
import { GlobalData } from './GlobalData';
import { incomePerMinute } from './incomePerMinute';
import type { Personality, PlayerData } from './PlayerData';
import { fetchStartupData } from './startupBatch';
import { attrLines, type FightAttributes, fillAttributes, sumBonuses } from './titleBonuses';

declare global {
  interface NewsBodies {
    [CmdCode.PlayerGetTempData]: CmdPlayerDataVO | undefined;
    [CmdCode.PlayerMansionInfo]: CmdPlayerMansionInfoRspMsg;
  }
}

/** Title (称号) that the player has. */
export interface TitleRecord {
  refId: number;
  /** How many more copies of this title the player has, besides the active one. */
  count: number;
  /**
   * When this title expires, as a Unix timestamp in milliseconds. 0 if it never expires, or hasn't been activated yet.
   */
  overTime: number;
  /** True once the player has activated the title. Only active titles give bonuses. */
  active: boolean;
}

type SectionRecord = Partial<CommandTypes[typeof CmdCode.SectionRecord]['req']>;

/** Milliseconds from the activation of a title to the message about the player's new income. */
const INCOME_DELAY = 300;
const { avatar, avatarFrame, chatBubble } = CmdPlayerPersonalityType;

export class PlayerProxy extends BaseProxy {
  static override readonly NAME = 'PlayerProxy';
  /** How many times players can change their name for free. */
  static readonly FREE_RENAME_COUNT = 2;

  static get re() {
    return registered(this);
  }

  designationList: TitleRecord[] = [];
  /** Portraits, frames and speech bubbles that the player hasn't looked at yet, grouped by type. */
  newPersonality: NewPlayerPersonality[] = [];
  homeName = '';
  private readonly tempData = Dictionary.create<string>();
  private readonly attrs = Dictionary.create<AttrValue | null>();
  private readonly challengeCounts = Dictionary.create<number>();
  private sectionRecord: SectionRecord | null = null;

  override onRegister() {
    const client = SocketClient.it;
    client.on(CmdCode.PlayerBc, this, this.onPlayer);
    client.on(CmdCode.PlayerKick, this, this.onKicked);
    client.on(CmdCode.DesignationNewBc, this, this.onNewTitles);
    client.on(CmdCode.DesignationOverBc, this, this.onTitlesOver);
    client.on(CmdCode.DesignationChangeBc, this, this.onTitleChange);
    client.on(CmdCode.NewPlayerPersonalityBc, this, this.onNewPersonality);
    client.on(CmdCode.ChallengeCountBc, this, this.takeChallengeCounts);
    EventCenter.ED.on(NotifyName.FENG_HAO, this, (_code: number, text: string) => onBan(text, this));
    EventCenter.ED.on(NotifyName.OPEN_GAME_VIEW, this, () => fetchLater(this));
  }

  override getInitReqFns() {
    return [
      { cmdCode: CmdCode.PlayerMansionInfo, fn: (reply: CmdPlayerMansionInfoRspMsg) => this.takeHomeName(reply) },
      { cmdCode: CmdCode.DesignationList, fn: (reply: CmdDesignationListRspMsg) => this.takeTitles(reply) },
      {
        cmdCode: CmdCode.NewPlayerPersonality,
        fn: (reply: CmdNewPlayerPersonalityRspMsg) => this.takeNewPersonality(reply),
      },
    ];
  }

  override clear() {
    timer.clearAll(this);
    this.designationList = [];
    this.newPersonality = [];
    this.homeName = '';
    this.tempData.clear();
    this.attrs.clear();
    this.challengeCounts.clear();
    this.sectionRecord = null;
  }

  /** Sends the startup requests of all features. */
  sendPlayerAllData() {
    return fetchStartupData(this);
  }

  // ---- data of the player, and gift codes

  private onPlayer({ attr }: CmdPlayerBC) {
    if (!GlobalData.isPlayer) return;
    const { player } = GlobalData;
    const { vipLevel, accCharge, level } = player;
    const charges = chargesOf(player);
    player.update(attr);
    if (player.vipLevel !== vipLevel) this.sendNotification(NotifyName.VIP_LEVEL_CHANGE);
    if (player.accCharge !== accCharge) this.sendNotification(NotifyName.CustomRumorUpdate);
    if (player.level !== level) EventCenter.eventAll(NotifyName.PlayerLevelUpdate);
    if (chargesOf(player) !== charges) EventCenter.eventAll(NotifyName.RECHARGE_CHANGE);
    EventCenter.eventAll(CmdCode.PlayerBc);
  }

  private onKicked({ type }: { type: number }) {
    onKick(type, this);
    this.sendNotification(CmdCode.PlayerKick);
  }

  async playerRename(nickname: string, newNickname: string) {
    const request = { nickname, newNickname, isCheckNickname: true };
    const reply = await SocketClient.it.send(CmdCode.PlayerRename, request);
    GlobalData.player.nickname = reply.newNickname;
    this.sendNotification(CmdCode.PlayerRename);
  }

  async sendUserCDKey(code: string) {
    const { reward } = await SocketClient.it.send(CmdCode.PlayerUseCdKey, { code });
    if (reward.length) showGains(reward);
    else UIHelper.showTips(Lang.p25);
    this.sendNotification(CmdCode.PlayerUseCdKey);
  }

  async sendPlayerGetAttrs() {
    const reply = await SocketClient.it.send(CmdCode.PlayerGetAttrs);
    for (const attr of reply.attrs) this.attrs.set(attr.key, attrValue(attr as CmdPlayerAttrVO));
    return reply;
  }

  getAttr(key: string) {
    return this.attrs.get(key);
  }

  // ---- name of the manor

  async requestPlayerMansionInfo() {
    return this.takeHomeName(await SocketClient.it.send(CmdCode.PlayerMansionInfo));
  }

  async requestPlayerMansionSave(name: string) {
    const reply = await SocketClient.it.send(CmdCode.PlayerMansionSave, { name });
    this.homeName = reply.name;
    this.sendNotification(CmdCode.PlayerMansionSave, reply);
  }

  async sendEnterMansion() {
    await SocketClient.it.send(CmdCode.EnterMansion);
  }

  private takeHomeName(reply: CmdPlayerMansionInfoRspMsg) {
    this.homeName = reply.name;
    this.sendNotification(CmdCode.PlayerMansionInfo, reply);
    return reply;
  }

  // ---- values saved on the server, and values kept until the logout

  /**
   * Loads a value that is saved on the server, and passes it to the listeners of `PlayerGetTempData`. Only the value
   * `INVEST_GIFT` is also stored for `getTempData`.
   */
  async sendPlayerGetTempData(dataName: string) {
    // For a new account, this runs before the player's data has arrived. The server knows the player from the session.
    const playerId = GlobalData.player?.playerId;
    const reply = await SocketClient.it.send(CmdCode.PlayerGetTempData, { playerId, dataName });
    this.keepGift(reply.data);
    this.sendNotification(CmdCode.PlayerGetTempData, reply.data);
    EventCenter.event(CmdCode.PlayerGetTempData, reply.data);
    return reply;
  }

  async sendPlayerSaveTempData(dataName: string, data: string) {
    const { playerId } = GlobalData.player;
    const reply = await SocketClient.it.send(CmdCode.PlayerSaveTempData, { data: { playerId, dataName, data } });
    this.keepGift(reply.data);
    this.sendNotification(CmdCode.PlayerSaveTempData);
  }

  getTempData(key: string) {
    return this.tempData.get(key);
  }

  setTempData(key: string, value: string) {
    this.tempData.set(key, value);
  }

  private keepGift(record?: CmdPlayerDataVO) {
    if (record?.dataName === TEMP_DATA_KEY.INVEST_GIFT) this.setTempData(record.dataName, record.data);
  }

  // ---- how often features were used today

  async sendChallengeCount() {
    const reply = await SocketClient.it.send(CmdCode.ChallengeCount);
    this.takeChallengeCounts(reply);
    return reply;
  }

  getChallengeCount(funcOpenId: number) {
    return this.challengeCounts.get(funcOpenId) ?? 0;
  }

  private takeChallengeCounts({ challengeCount }: { challengeCount: CmdChallengeCountVO[] }) {
    for (const { funcOpenId, count } of challengeCount) this.challengeCounts.set(funcOpenId, longToNumber(count));
    this.sendNotification(CmdCode.ChallengeCount);
  }

  // ---- progress in story scenes

  /**
   * Begins a record of the player's progress in a story scene. The `build…` methods fill it, and
   * `sendSectionRecordReqMsg` sends it.
   */
  initCmdSectionRecordReqMsg(status: number) {
    this.sectionRecord = { status };
    return this;
  }

  buildDialogGroupId(dialogGroupId: number) {
    return this.fillSection({ dialogGroupId });
  }

  buildDialogueRefId(dialogueRefId: number) {
    return this.fillSection({ dialogueRefId });
  }

  buildAutoPlay(autoPlay: boolean) {
    return this.fillSection({ autoPlay });
  }

  buildStageRefId(stageRefId: number) {
    return this.fillSection({ stageRefId });
  }

  buildBackSee(backSee: boolean) {
    return this.fillSection({ backSee });
  }

  sendSectionRecordReqMsg() {
    return SocketClient.it.send(
      CmdCode.SectionRecord,
      this.sectionRecord as CommandTypes[typeof CmdCode.SectionRecord]['req'],
    );
  }

  private fillSection(fields: SectionRecord) {
    if (!this.sectionRecord) throw new Error('call initCmdSectionRecordReqMsg first');
    Object.assign(this.sectionRecord, fields);
    return this;
  }

  // ---- portrait, frame, speech bubble and title

  /** Changes the player's portrait, frame, speech bubble or title, or removes it if `refId` is 0. */
  async requestChangePlayerPersonality(type: number, refId: number, isTold = true) {
    const reply = await SocketClient.it.send(CmdCode.ChangePlayerPersonality, { playerPersonality: { type, refId } });
    if (reply.playerPersonality) GlobalData.player.setPersonality(reply.playerPersonality);
    this.sendNotification(CmdCode.ChangePlayerPersonality, reply);
    if (isTold) UIHelper.showTips(refId > 0 ? Lang.x155 : Lang.zz112);
  }

  getPersonalityId(list: readonly Personality[] | null | undefined, type: number) {
    return list?.find((worn) => worn.type === type)?.refId ?? 0;
  }

  getMyPersonalityId(type: number) {
    return this.getPersonalityId(GlobalData.player.personality, type);
  }

  isWearPersonality(type: number, refId: number) {
    return this.getMyPersonalityId(type) === refId;
  }

  async requestNewPlayerPersonality() {
    return this.takeNewPersonality(await SocketClient.it.send(CmdCode.NewPlayerPersonality));
  }

  /** Tells the server that the player has looked at new items, so that they aren't new any more. */
  async requestClickNewPlayerPersonality(type: number, refId = 0) {
    const request = { personality: [{ type, newPersonality: [refId] }] };
    const { newPersonality } = await SocketClient.it.send(CmdCode.ClickNewPlayerPersonality, request);
    this.newPersonality = newPersonality;
    this.checkNewPersonality();
    this.sendNotification(CmdCode.ClickNewPlayerPersonality);
  }

  isNewPersonalityByType(type: number) {
    return this.newOf(type).length > 0;
  }

  isNewPersonalityById(type: number, refId: number) {
    return this.newOf(type).includes(refId);
  }

  isNewPersonality() {
    return [avatar, avatarFrame, chatBubble].some((type) => this.isNewPersonalityByType(type));
  }

  private newOf(type: number): readonly number[] {
    return this.newPersonality.find((group) => group.type === type)?.newPersonality ?? [];
  }

  private takeNewPersonality(reply: CmdNewPlayerPersonalityRspMsg) {
    this.newPersonality = reply.newPersonality;
    this.checkNewPersonality();
    this.sendNotification(CmdCode.NewPlayerPersonality, reply);
    return reply;
  }

  private onNewPersonality({ newPersonality }: { newPersonality: NewPlayerPersonality[] }) {
    for (const { type, newPersonality: ids } of newPersonality) {
      this.newPersonality.find((group) => group.type === type)?.newPersonality.push(...ids);
    }
    this.checkNewPersonality();
    this.sendNotification(CmdCode.NewPlayerPersonalityBc);
  }

  /** Updates the badges (red dots) for new titles, portraits, portrait frames and speech bubbles. */
  private checkNewPersonality() {
    const badges = badgeControllers.get('personalCtrl') as { checkNewPersonality?(): void } | undefined;
    badges?.checkNewPersonality?.();
  }

  // ---- the player's titles and their bonuses

  async requestDesignationList() {
    return this.takeTitles(await SocketClient.it.send(CmdCode.DesignationList));
  }

  async requestActiveDesignation(refId: number) {
    const before = incomePerMinute();
    const reply = await SocketClient.it.send(CmdCode.ActiveDesignation, { refId });
    const { info } = reply;
    if (info)
      this.designationList = this.designationList.map((title) => (title.refId === info.refId ? read(info) : title));
    timer.once(INCOME_DELAY, this, this.tellIncome, [before], false);
    UIHelper.showTips(Lang.c65);
    this.checkNewPersonality();
    this.sendNotification(CmdCode.ActiveDesignation);
    return reply;
  }

  /** Sends events about the new income of the player's shops after a title has changed it. */
  private tellIncome(before: number) {
    EventCenter.eventAll(NotifyName.FIGHT_ATTR_CHANGE);
    EventCenter.eventAll(NotifyName.FIGHT_ATTR_CHANGE_TIP, [before, incomePerMinute()]);
  }

  private takeTitles(reply: CmdDesignationListRspMsg) {
    this.designationList = reply.info.map(read);
    this.sendNotification(CmdCode.DesignationList, reply);
    return reply;
  }

  private onNewTitles({ info }: { info: DesignationInfo[] }) {
    for (const title of info.map(read)) {
      const known = this.getDesignationInfo(title.refId);
      if (known) Object.assign(known, title);
      else this.designationList.push(title);
    }
    this.checkNewPersonality();
    // Some titles are active as soon as the player gets them, so the player's attributes change now.
    if (info.some(({ active }) => active)) EventCenter.eventAll(NotifyName.FIGHT_ATTR_CHANGE);
    this.sendNotification(CmdCode.DesignationNewBc);
  }

  private onTitlesOver({ refId }: { refId: number[] }) {
    for (const title of this.designationList) if (refId.includes(title.refId)) title.active = false;
    // Removes ended titles, unless the player has another copy.
    this.designationList = this.designationList.filter(({ active, count }) => active || count > 0);
    this.checkNewPersonality();
    EventCenter.eventAll(NotifyName.FIGHT_ATTR_CHANGE);
    this.sendNotification(CmdCode.DesignationOverBc);
  }

  private onTitleChange() {
    EventCenter.eventAll(CmdCode.DesignationChangeBc);
  }

  getDesignationInfo(refId: number) {
    return this.designationList.find((title) => title.refId === refId) ?? null;
  }

  hasDesignation(refId: number) {
    return !!this.getDesignationInfo(refId);
  }

  /** Returns true if the player has the title, but hasn't activated it yet. */
  isNewTitleById(refId: number) {
    return this.getDesignationInfo(refId)?.active === false;
  }

  isNewTitle() {
    return this.designationList.some(
      ({ refId, active }) => !active && DesignationRefMgr.it.getDesignationRefById(refId),
    );
  }

  /** Returns the sum of the bonuses of all active titles. */
  getTitleTotalAttribution() {
    const rows = this.designationList
      .filter((title) => title.active)
      .map(({ refId }) => DesignationRefMgr.it.getDesignationRefById(refId));
    return sumBonuses(rows.filter((row) => row !== null));
  }

  /**
   * Returns the bonuses of all active titles as battle attributes, or undefined if `FightAttributionVO` isn't loaded
   * yet.
   */
  getTitleTotalAttributionVO() {
    const fight = INS<FightAttributes>('FightAttributionVO');
    return fight && fillAttributes(fight, this.getTitleTotalAttribution());
  }

  getTitleAttr(refId: number) {
    const row = DesignationRefMgr.it.getDesignationRefById(refId);
    return row ? attrLines(row).filter((line) => line.value) : [];
  }

  getAllTitleAttr() {
    return attrLines(this.getTitleTotalAttribution());
  }

  /**
   * Returns when an active title ends. For a title that the player doesn't have, returns how many days it would last.
   */
  getTitleTimeLimitStr(refId: number) {
    const row = DesignationRefMgr.it.getDesignationRefById(refId);
    if (!row) return '';
    const title = this.getDesignationInfo(refId);
    if (!title) return row.validDays > 0 ? row.validDays + Lang.p156 : Lang.p517;
    if (!title.active) return '';
    return title.overTime > 0 ? TimerUtils.format(title.overTime) : Lang.p517;
  }

  getTitleTimeLimit(refId: number) {
    const title = this.getDesignationInfo(refId);
    return title?.active && title.overTime > 0 ? StringUtil.format(Lang.x192, TimerUtils.format(title.overTime)) : '';
  }

  getTitleValidDays(refId: number) {
    const days = DesignationRefMgr.it.getDesignationRefById(refId)?.validDays;
    if (days === undefined) return Lang.p623;
    return days > 0 ? StringUtil.format(Lang.x191, days) : Lang.p517;
  }
}

function read({ refId, count, overTime, active }: DesignationInfo): TitleRecord {
  return { refId, count, overTime: longToNumber(overTime), active: !!active };
}

/** Joins all values that change when the player pays. If the text differs from an earlier one, the player has paid. */
const chargesOf = (player: PlayerData) =>
  [
    player.vipExp,
    player.accCharge,
    player.cumulativeCharge,
    player.cumulativeChargeDaily,
    player.cumulativeChargeVipExp,
  ].join();
