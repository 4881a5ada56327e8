/** State and requests of the manor (家园): the player's own rooms and furniture, and visits to other players. */
import type { eAttributeType } from '../../core/defs/eAttributeType';
import { eFnId } from '../../core/defs/eFnId';
import { NotifyName } from '../../core/defs/NotifyName';
import { Lang } from '../../core/text/Lang';
import { GameUtil } from '../../core/util/GameUtil';
import { longToNumber } from '../../core/util/longToNumber';
import { TimerUtils } from '../../core/util/TimerUtils';
import type { Node } from '../../engine';
import { callByName } from '../../framework/callByName';
import { EventCenter } from '../../framework/EventCenter';
import type { PlainNews } from '../../framework/news';
import { registered } from '../../framework/registered';
import type {
  CmdHomeContentVO,
  CmdHomeFurnitureNewBC,
  CmdHomeFurnitureNewRspMsg,
  CmdHomeInfoRspMsg,
  CmdHomeOperateRspMsg,
  CmdHomeProsperityBC,
  CmdHomeVisitOtherRspMsg,
  CmdHomeVO,
  CmdRemoteHomeVisitOtherRspMsg,
} from '../../gen/proto/home_pb';
import { ViewMgr } from '../../mg/view/common/ViewMgr';
import { UIHelper } from '../../mg/view/tips/UIHelper';
import { RPPathMgr } from '../../redpoint/RPPathMgr';
import { BeMgr } from '../../runtime/be/BeMgr';
import { BeTransVO } from '../../runtime/be/BeTransVO';
import { CmdCode } from '../../runtime/net/CmdCode';
import type { Init } from '../../runtime/net/protocol/protocol';
import { SocketClient } from '../../runtime/net/SocketClient';
import { FriendInfo } from '../friend/FriendInfo';
import { FriendProxy } from '../friend/FriendProxy';
import { ItemProxy } from '../item/ItemProxy';
import { ItemUtils } from '../item/ItemUtils';
import { showGains } from '../item/showGains';
import { GlobalData } from '../player/GlobalData';
import { FightAttributionVO } from '../talent/FightAttributionVO';
import { type HomeAreaRef, ManorRefMgr } from './config/ManorRefMgr';
import { ManorCountInfo } from './ManorCountInfo';
import { ManorDecoration } from './ManorDecoration';
import { ManorFurnitureProxy } from './ManorFurnitureProxy';
import { ManorFurnitureSize } from './ManorFurnitureSize';
import { ManorOtherCountInfo } from './ManorOtherCountInfo';
import { addCollects, addSuits, type CollectLevel, type SuitSteps } from './manorBonus';

declare global {
  interface NewsBodies {
    [CmdCode.HomeContentInfo]: CmdHomeContentVO[];
  }
}

type Rooms = Map<number, ManorDecoration>;
type Visit = CmdHomeVisitOtherRspMsg | CmdRemoteHomeVisitOtherRspMsg;
type HomeRecord = Pick<CmdHomeVO, 'name' | 'soulmates' | 'garbage' | 'content' | 'areaId'>;

/** Favourite room of another player, which can be shown without a visit. */
interface Preview {
  decoration: ManorDecoration;
  target: Visit['target'];
  /** True if the player can visit this manor. */
  open: boolean;
}

/** Value of `operate` in `HomeOperate` requests: 1 cleans garbage away, 2 leaves garbage as a prank. */
const CLEAN = 1;
/** Values of `operate` in `HomeContentSave` requests, which delete or save a layout. */
const [DELETE, SAVE] = [0, 1];
const FIRST_AREA = 1;

export class ManorProxy extends ManorFurnitureProxy {
  static override readonly NAME = 'ManorProxy';

  static get re() {
    return registered(this);
  }

  // ---- data of the player's own manor
  myDecoration: Rooms = new Map();
  myUnlockAreaIds: number[] = [];
  /** Id of the player's favourite room, or 0. */
  myLikeArea = 0;
  myCountInfo: ManorCountInfo | null = null;
  private _prosperity = 0;
  private _isUnlockHome = false;
  private _unlockFormual: number[] = [];
  private _collectLvs: CollectLevel[] = [];
  private _suitInfos: SuitSteps[] = [];

  // ---- data of the visited manor
  /** Player whose manor is shown, or null in the player's own manor. */
  otherPlayerInfo: FriendInfo | null = null;
  otherDecoration: Rooms = new Map();
  otherUnlockAreaIds: number[] = [];
  otherLikeArea = 0;
  otherCountInfo: ManorOtherCountInfo | null = null;
  private _otherProsperity = 0;
  private readonly _otherHomeVisit = new Map<number, Preview>();

  // ---- state of the screens, startup and reset
  /** Id of the room in the middle of the screen. */
  private _curAreaId = FIRST_AREA;
  /** True in browse mode, where the player walks through the manor with a joystick. */
  browseModel = false;
  preventMode = false;
  /**
   * Screen where a visit to another manor began: 2 for the manor leaderboard, 0 for all others. The leaderboard opens
   * again after the visit.
   */
  openViewMark = 0;

  override onRegister() {
    SocketClient.it.on(CmdCode.HomeFurnitureNewBc, this, this.onFurnitureNew);
    SocketClient.it.on(CmdCode.HomeProsperityBc, this, this.onProsperity);
  }

  override getInitReqFns() {
    return [
      { cmdCode: CmdCode.HomeInfo, fn: (reply: CmdHomeInfoRspMsg) => this.postHomeInfo(reply) },
      { cmdCode: CmdCode.HomeFurnitureNew, fn: (reply: CmdHomeFurnitureNewRspMsg) => this.postHomeFurnitureNew(reply) },
    ];
  }

  /**
   * Resets the daily counts. Doesn't load the rooms again, because this could undo changes while the player is
   * furnishing one.
   */
  override async dealOClock() {
    this.myCountInfo = new ManorCountInfo();
    this.otherCountInfo?.beginDay();
    this.sendNotification(CmdCode.HomeLikeOther);
  }

  override clear() {
    super.clear();
    this.myDecoration = new Map();
    this.otherDecoration = new Map();
    this._otherHomeVisit.clear();
    this.otherPlayerInfo = null;
    this.otherCountInfo = null;
    this.otherUnlockAreaIds = [];
    this.otherLikeArea = this._otherProsperity = this._prosperity = 0;
    this.myUnlockAreaIds = [];
    this.myLikeArea = 0;
    this.myCountInfo = null;
    this._isUnlockHome = false;
    this._unlockFormual = [];
    this._collectLvs = [];
    this._suitInfos = [];
    this._curAreaId = FIRST_AREA;
    this.browseModel = this.preventMode = false;
    this.openViewMark = 0;
    callByName('ManorFurnitureManager', 'clear');
    callByName('MaleConfidantManager', 'clear');
  }

  // ---- loading the player's own manor

  async requestHomeInfo() {
    const reply = await SocketClient.it.send(CmdCode.HomeInfo, {});
    this.postHomeInfo(reply);
    return reply;
  }

  private postHomeInfo(reply: CmdHomeInfoRspMsg) {
    this._isUnlockHome = reply.homes.length > 0;
    this.myDecoration = this.setManorDecorations(reply.homes);
    this.myCountInfo = new ManorCountInfo(reply.count);
    this.myUnlockAreaIds = [...reply.unlockAreaIds];
    this.myLikeArea = reply.likeArea;
    this._unlockFormual = [...reply.unlockFormula];
    this._collectLvs = reply.collectInfos.map(({ quality, lv }) => ({ quality, lv }));
    this._suitInfos = reply.suitInfos.map(({ suitRefId, counts }) => ({ suitRefId, counts: [...counts] }));
    this._prosperity = longToNumber(reply.prosperity);
    this.sendNotification(CmdCode.HomeInfo, reply);
  }

  private postHomeFurnitureNew(reply: CmdHomeFurnitureNewRspMsg) {
    this.newFurnitureIds = [...reply.list];
    this.sendNotification(CmdCode.HomeFurnitureNew, reply);
  }

  private onFurnitureNew({ list }: CmdHomeFurnitureNewBC) {
    this.newFurnitureIds.push(...list.filter((refId) => !this.checkIsNewFurniture(refId)));
    EventCenter.eventAll(NotifyName.FIGHT_ATTR_CHANGE);
    this.sendNotification(CmdCode.HomeFurnitureNewBc);
  }

  private onProsperity({ prosperity }: CmdHomeProsperityBC) {
    this._prosperity = longToNumber(prosperity);
    this.sendNotification(CmdCode.HomeProsperityBc);
  }

  get isUnlockHome() {
    return this._isUnlockHome;
  }

  /** Makes a room for each row of the data table, even if the server has no saved layout for it. */
  private setManorDecorations(homes: readonly HomeRecord[]): Rooms {
    return new Map(
      ManorRefMgr.it.getHomeAreaRefs().map((row) => {
        const home = homes.find(({ areaId }) => areaId === row.area);
        return [row.area, this.setManorDecoration(row, home)];
      }),
    );
  }

  /**
   * Creates a room from its saved layout. Without a saved layout, the room looks as it does when the player unlocks it.
   */
  setManorDecoration({ name, area }: Pick<HomeAreaRef, 'name' | 'area'>, home?: HomeRecord) {
    if (!home) return ManorDecoration.parse(name, [], [], '', area);
    return ManorDecoration.parse(home.name || name, home.soulmates, home.garbage, home.content, home.areaId);
  }

  // ---- saving rooms (new names and soulmates are undone if the request fails)

  async requestHomeSave(decoration: ManorDecoration) {
    const { areaId } = decoration;
    const reply = await SocketClient.it.send(CmdCode.HomeSave, { areaId, home: homeOf(decoration) });
    this.setMyDecoration(decoration);
    this.sendNotification(CmdCode.HomeSave, reply);
  }

  requestRename(areaId: number, name: string) {
    const decoration = this.getDecoration(areaId);
    if (!decoration) return Promise.resolve();
    const before = decoration.name;
    decoration.name = name;
    return this.save(areaId, () => {
      decoration.name = before;
    });
  }

  requestSaveNpc(areaId: number, undo = () => {}) {
    return this.save(areaId, undo);
  }

  private async save(areaId: number, undo: () => unknown) {
    const request = SocketClient.it.send(CmdCode.HomeSave, { areaId, home: this.getCmdHomeVO(areaId) });
    try {
      this.sendNotification(CmdCode.HomeSave, await request);
    } catch (error) {
      undo();
      callByName('ManorFurnitureManager', 'redraw', areaId);
      this.sendNotification(CmdCode.HomeSave);
      throw error;
    }
  }

  getCmdHomeVO(areaId: number): Init<CmdHomeVO> {
    const decoration = this.getDecoration(areaId);
    return decoration ? homeOf(decoration) : {};
  }

  addShowNpc(areaId: number, index: number) {
    const decoration = this.getDecoration(areaId);
    if (!decoration || decoration.hasShowNpc(index)) return;
    decoration.addShowNpc(index);
    void this.requestSaveNpc(areaId, () => decoration.removeShowNpc(index));
  }

  removeShowNpc(areaId: number, index: number) {
    const decoration = this.getDecoration(areaId);
    if (!decoration?.hasShowNpc(index)) return;
    decoration.removeShowNpc(index);
    void this.requestSaveNpc(areaId, () => decoration.addShowNpc(index));
  }

  /**
   * Returns the id of the room where a soulmate (a character of the game) lives, or 0. `index` is the soulmate's id
   * minus 1.
   */
  hasShowNpc(index: number) {
    return [...this.shown].find(([, decoration]) => decoration.hasShowNpc(index))?.[0] ?? 0;
  }

  // ---- shown manor: the player's own, or the visited one

  private get shown(): Rooms {
    return this.isInMyHome() ? this.myDecoration : this.otherDecoration;
  }

  isInMyHome() {
    return !this.otherPlayerInfo;
  }

  /** Ends the visit. The data of the visited manor is kept until the next visit. */
  backToMyHome() {
    this.otherPlayerInfo = null;
  }

  getDecoration(areaId: number) {
    return this.shown.get(areaId);
  }

  getMyDecoration(areaId: number) {
    return this.myDecoration.get(areaId);
  }

  setDecoration(decoration: ManorDecoration) {
    this.shown.set(decoration.areaId, decoration);
  }

  setMyDecoration(decoration: ManorDecoration) {
    this.myDecoration.set(decoration.areaId, decoration);
  }

  getFavourite() {
    return this.getDecoration(this.getLikeArea()) ?? this.getDecoration(FIRST_AREA);
  }

  getName(areaId: number) {
    return this.getDecoration(areaId)?.name ?? '';
  }

  getLikeArea() {
    return (this.isInMyHome() ? this.myLikeArea : this.otherLikeArea) || FIRST_AREA;
  }

  getCurUnlockAreaIds() {
    return this.isInMyHome() ? this.myUnlockAreaIds : this.otherUnlockAreaIds;
  }

  isAreaUnlock(areaId: number) {
    return this.getCurUnlockAreaIds().includes(areaId);
  }

  isMyAreaUnlock(areaId: number) {
    return this.myUnlockAreaIds.includes(areaId);
  }

  getProsperity() {
    return this.isInMyHome() ? this._prosperity : this._otherProsperity;
  }

  /** Returns the prosperity (繁荣度) of the player's own manor, even during a visit. */
  getMyProsperity() {
    return this._prosperity;
  }

  getMyCountInfo() {
    return this.myCountInfo;
  }

  getOtherCountInfo() {
    return this.otherCountInfo;
  }

  getOtherPlayerInfo() {
    return this.otherPlayerInfo;
  }

  getCurAreaId() {
    return this._curAreaId;
  }

  setCurAreaId(areaId: number) {
    this._curAreaId = areaId;
  }

  getMapSize(areaId = this._curAreaId) {
    const [width, height] = (ManorRefMgr.it.getHomeAreaRef(areaId)?.region ?? '').split('_').map(Number);
    return new ManorFurnitureSize(width || 0, height || 0);
  }

  // ---- visits to other players' manors

  /** Visits another player's manor. Returns false if that player has none, or if the visitor is furnishing a room. */
  visitOther(targetId: number, serverId?: number) {
    if (this.editing) {
      UIHelper.showTips(Lang.p24);
      return Promise.resolve(false);
    }
    const isFar = !!serverId && !FriendProxy.re.isSameServer(serverId);
    return isFar ? this.sendRemoteHomeVisitOther(serverId, targetId) : this.requestHomeVisitOther(targetId);
  }

  /** Visits a player on the same server. Without `targetId`, the server chooses a player. */
  async requestHomeVisitOther(targetId?: number) {
    const reply = await SocketClient.it.send(CmdCode.HomeVisitOther, targetId ? { targetId } : {});
    return this.enter(reply, CmdCode.HomeVisitOther);
  }

  async sendRemoteHomeVisitOther(serverId: number, targetId: number) {
    const reply = await SocketClient.it.send(CmdCode.RemoteHomeVisitOther, { serverId, targetId });
    return this.enter(reply, CmdCode.RemoteHomeVisitOther);
  }

  /** Stores the data of another player's manor for a visit. Returns false if that player has no manor yet. */
  private enter(reply: Visit, news: PlainNews) {
    if (!reply.open && !reply.home.length) {
      UIHelper.showTips(Lang.x144);
      return false;
    }
    if (reply.target) this.otherPlayerInfo = FriendInfo.parse(reply.target);
    this.otherCountInfo = new ManorOtherCountInfo(reply.count);
    this.otherUnlockAreaIds = [...reply.unlockAreaIds];
    this.otherLikeArea = reply.likeArea;
    this._otherProsperity = longToNumber(reply.prosperity);
    this.otherDecoration = this.setManorDecorations(reply.home);
    this.sendNotification(news, reply);
    return true;
  }

  /** Loads a player's favourite room without visiting them. Each player's room is loaded only once until logout. */
  async sendHomeVisitOther(targetId: number): Promise<Preview> {
    const known = this._otherHomeVisit.get(targetId);
    if (known) return known;
    const { home, likeArea, target, open } = await SocketClient.it.send(CmdCode.HomeVisitOther, { targetId });
    const favourite = home.find(({ areaId }) => areaId && areaId === likeArea);
    const row = ManorRefMgr.it.getHomeAreaRef(favourite?.areaId ?? FIRST_AREA);
    const decoration = this.setManorDecoration(row ?? { area: FIRST_AREA, name: '' }, favourite);
    const preview = { decoration, target, open };
    this._otherHomeVisit.set(targetId, preview);
    return preview;
  }

  getOtherHomeVisit(playerId: number) {
    return this._otherHomeVisit.get(playerId);
  }

  clearOtherHomeVisit() {
    this._otherHomeVisit.clear();
  }

  visitPlayerManor(playerId?: number, isFeast = false, serverId?: number) {
    ViewMgr.it.pushByName('ManorMain', [playerId, isFeast, null, serverId]);
  }

  visitFeastPlayerManor(clickEvent: { target: Node }, playerId: number) {
    BeMgr.it.bindView('ManorMain', BeTransVO.create(clickEvent.target));
    this.visitPlayerManor(playerId === GlobalData.player.playerId ? undefined : playerId, true);
  }

  // ---- likes, cleaning and pranks

  /** Returns how many manors the player can still like today. */
  getLackLikeCount() {
    return GameUtil.getConstantRefNumber('HOME_MAX_LIKE_COUNT') - (this.myCountInfo?.likeCount ?? 0);
  }

  /** Returns how many times the player can still clean other manors today. */
  getLackHelpCount() {
    return GameUtil.getConstantRefNumber('HOME_HELP_CLEAN_COUNT') - (this.myCountInfo?.helpCount ?? 0);
  }

  /** Returns how many pranks the player can still play today. */
  getLackPrankCount() {
    return GameUtil.getConstantRefNumber('HOME_PRANK_COUNT') - (this.myCountInfo?.prankCount ?? 0);
  }

  async requestHomeLikeOther() {
    const { otherCountInfo, myCountInfo } = this;
    const reply = await SocketClient.it.send(CmdCode.HomeLikeOther, { targetId: this.otherPlayerInfo?.playerId });
    if (myCountInfo) myCountInfo.likeCount++;
    if (otherCountInfo) {
      otherCountInfo.isLiked = true;
      otherCountInfo.totalLikeCount++;
      otherCountInfo.todayLikeCount++;
    }
    showGains(reply.reward);
    UIHelper.showTips(Lang.p21);
    this.sendNotification(CmdCode.HomeLikeOther, reply);
  }

  /**
   * Cleans garbage away, or leaves some as a prank. If the player is already in another manor when the reply arrives,
   * the reply doesn't change the rooms there.
   */
  async requestHomeOperate(areaId: number, operate: number, garbageId?: number) {
    const { shown, otherCountInfo } = this;
    const isAway = !this.isInMyHome();
    const reply = await SocketClient.it.send(CmdCode.HomeOperate, {
      areaId,
      operate,
      targetId: this.otherPlayerInfo?.playerId ?? GlobalData.player.playerId,
      ...(operate === CLEAN && { garbageId: BigInt(garbageId ?? 0) }),
    });
    const isShown = shown === this.shown;
    if (reply.operate === CLEAN) this.cleaned(reply, isAway, areaId, shown, isShown);
    else this.pranked(reply, otherCountInfo, areaId, shown, isShown);
    this.sendNotification(CmdCode.HomeOperate, reply);
  }

  private cleaned(reply: CmdHomeOperateRspMsg, isAway: boolean, areaId: number, rooms: Rooms, isShown: boolean) {
    if (reply.success) {
      showGains(reply.reward);
      if (isAway && this.myCountInfo) this.myCountInfo.helpCount++;
    }
    UIHelper.showTips(reply.success ? Lang.p22 : Lang.p23);
    const room = rooms.get(areaId);
    if (isShown) callByName('ManorFurnitureManager', 'ins', areaId)?.handleRemoveLastPrank();
    else room?.deletePrank(room.getPrankNum() - 1);
  }

  private pranked(
    { garbage, reward }: CmdHomeOperateRspMsg,
    counts: ManorOtherCountInfo | null,
    areaId: number,
    rooms: Rooms,
    isShown: boolean,
  ) {
    if (this.myCountInfo) this.myCountInfo.prankCount++;
    if (counts) {
      counts.todayPrankCount++;
      counts.lastPrankTs = TimerUtils.serverTime;
    }
    const room = rooms.get(areaId);
    // Finds the garbage that the player has just left. The server's list also contains their earlier garbage.
    const left = garbage.findIndex(
      ({ playerId, addTime }) => playerId === GlobalData.player.playerId && !room?.hasPrank(longToNumber(addTime)),
    );
    if (room && left >= 0) {
      const position = Math.min(left, room.getPrankNum());
      room.addPrank(garbage[left], position);
      if (isShown) callByName('ManorFurnitureManager', 'ins', areaId)?.handleAddOnePrank(position);
    }
    if (reward.length) showGains(reward);
  }

  /** Returns true if the player can still like or clean a friend's manor today, or play a prank. */
  hasVisitRP() {
    const open = FriendProxy.re.getFriendList().filter(({ isManorOpen }) => isManorOpen);
    return (
      (this.getLackLikeCount() > 0 && open.some(({ isLikeMe }) => !isLikeMe)) ||
      (this.getLackHelpCount() > 0 && open.some(({ canHelpClean }) => canHelpClean)) ||
      this.getLackPrankCount() > 0
    );
  }

  // ---- saved layouts of rooms

  async requestHomePlan() {
    const { list } = await SocketClient.it.send(CmdCode.HomeContentInfo, { areaId: this.curManageArea ?? 0 });
    this.sendNotification(CmdCode.HomeContentInfo, list);
  }

  requestSetHomePlan(plan: Init<CmdHomeContentVO>) {
    return this.sendPlan(SAVE, plan);
  }

  requestDeleteHomePlan(plan: Init<CmdHomeContentVO>) {
    return this.sendPlan(DELETE, plan);
  }

  private sendPlan(operate: number, plan: Init<CmdHomeContentVO>) {
    plan.areaId = this.curManageArea ?? 0;
    return SocketClient.it.send(CmdCode.HomeContentSave, { operate, vo: plan });
  }

  // ---- favourite room, and unlocking rooms

  async sendHomeLikeArea(area: number) {
    const reply = await SocketClient.it.send(CmdCode.HomeLikeArea, { area });
    this.myLikeArea = reply.area;
    this.sendNotification(CmdCode.HomeLikeArea);
  }

  async sendHomeUnlockArea(area: number) {
    const reply = await SocketClient.it.send(CmdCode.HomeUnlockArea, { area });
    this.myUnlockAreaIds.push(reply.area);
    this.sendNotification(CmdCode.HomeUnlockArea);
  }

  // ---- making and collecting furniture

  getUnlockFormual() {
    return this._unlockFormual;
  }

  async sendHomeUnlockFormula(refId: number) {
    await SocketClient.it.send(CmdCode.HomeUnlockFormula, { refId });
    this._unlockFormual.push(refId);
    this.sendNotification(CmdCode.HomeUnlockFormula);
  }

  async sendHomeMake(refId: number, count: number, first: boolean) {
    const { reward } = await SocketClient.it.send(CmdCode.HomeMake, { refId, count });
    const made = ManorRefMgr.it.getFurnitureRefById(reward[0]?.itemRefId ?? 0);
    ViewMgr.it.pushByName('ManorRewardDialog', [ItemUtils.server2itemList(reward), first, made?.prosperity ?? 0]);
    this.sendNotification(CmdCode.HomeMake);
  }

  /**
   * Returns the activated bonuses of a furniture suit (matching set). For example, [2, 4] means the bonuses for owning
   * 2 and 4 of its pieces.
   */
  getSuitInfos(suitRefId: number) {
    return this._suitInfos.find((info) => info.suitRefId === suitRefId)?.counts ?? [];
  }

  async sendHomeSuitActive(suitRefId: number, count: number) {
    const reply = await SocketClient.it.send(CmdCode.HomeSuitActive, { suitRefId, count });
    const others = this._suitInfos.filter((info) => info.suitRefId !== reply.suitRefId);
    this._suitInfos = [
      ...others,
      { suitRefId: reply.suitRefId, counts: [...this.getSuitInfos(reply.suitRefId), reply.count] },
    ];
    EventCenter.eventAll(NotifyName.FIGHT_ATTR_CHANGE);
    this.sendNotification(CmdCode.HomeSuitActive);
  }

  getCollectLv(quality: number) {
    return this._collectLvs.find((level) => level.quality === quality)?.lv ?? 0;
  }

  async sendHomeCollectLevelUp(quality: number, lv: number) {
    const { vo } = await SocketClient.it.send(CmdCode.HomeCollectLevelUp, { quality, lv });
    if (vo) {
      const others = this._collectLvs.filter((level) => level.quality !== vo.quality);
      this._collectLvs = [...others, { quality: vo.quality, lv: vo.lv }];
    }
    EventCenter.eventAll(NotifyName.FIGHT_ATTR_CHANGE);
    this.sendNotification(CmdCode.HomeCollectLevelUp);
  }

  /** Returns true if the player owns enough furniture of this quality to upgrade the bonus for it. */
  showRpFurnOrder(quality: number) {
    return ItemProxy.re.getFurnitureCount(quality) > this.getCollectLv(quality);
  }

  // ---- bonuses that talents get from furniture

  getSuitAttrVO(total = new FightAttributionVO()) {
    return addSuits(total, this._suitInfos, (suit, count) => ManorRefMgr.it.getFurnitureEffectRef(suit, count));
  }

  getCollectAttrVO(total = new FightAttributionVO()) {
    return addCollects(total, this._collectLvs, (quality) => ManorRefMgr.it.getCollectRef(quality));
  }

  getAttributionVO() {
    return this.getCollectAttrVO(this.getSuitAttrVO());
  }

  /**
   * Returns the bonus that furniture suits (matching sets) add to an attribute. Other bonuses for collected furniture
   * aren't included.
   */
  getAttributeByType(type: eAttributeType) {
    const { attrNum, tenThousand } = this.getSuitAttrVO().getAttrVOByType(type);
    return attrNum * (1 + tenThousand / 10000);
  }

  // ---- paths of badges

  getRPManorPath() {
    return RPPathMgr.p2(RPPathMgr.fnId(eFnId.leaf), RPPathMgr.fnId(eFnId.manor));
  }

  getRPManagePath() {
    return RPPathMgr.p3(RPPathMgr.fnId(eFnId.newFurniture), this.getRPManorPath(), 'btnManage');
  }

  getRPExpandPath() {
    return RPPathMgr.p2(this.getRPManorPath(), 'btnExpand');
  }
}

function homeOf(decoration: ManorDecoration): Init<CmdHomeVO> {
  const { areaId, name } = decoration;
  const soulmates = decoration.getShowNpc().map((index) => index + 1);
  return { areaId, name, soulmates, content: decoration.toString() };
}
