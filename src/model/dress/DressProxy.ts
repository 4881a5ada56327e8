/** State and requests of the wardrobe (衣橱): worn clothes, saved outfits, new garments, suits and their levels. */
import type { ClothingParentTypeRef } from '../../core/config/ClothingParentTypeRefMgr';
import { type ClothingRef, ClothingRefMgr } from '../../core/config/ClothingRefMgr';
import { type ClothingSuitRef, ClothingSuitRefMgr } from '../../core/config/ClothingSuitRefMgr';
import { ClothingTypeRefMgr } from '../../core/config/ClothingTypeRefMgr';
import { eITEM_TYPE } from '../../core/defs/eITEM_TYPE';
import { NotifyName } from '../../core/defs/NotifyName';
import { Lang } from '../../core/text/Lang';
import { GameUtil } from '../../core/util/GameUtil';
import { TimerUtils } from '../../core/util/TimerUtils';
import { timer } from '../../engine';
import { BaseProxy } from '../../framework/BaseProxy';
import { Dictionary } from '../../framework/Dictionary';
import { EventCenter } from '../../framework/EventCenter';
import { registered } from '../../framework/registered';
import type {
  CmdClothingCustomizeInfoListRspMsg,
  CmdClothingInfoRspMsg,
  CmdClothingLevelInfo,
  CmdClothingLevelInfoBC,
  CmdClothingLevelInfoRspMsg,
  CmdClothingSuitActiveBC,
  CmdClothingSuitInfo,
  CmdClothingSuitInfoListRspMsg,
  CmdGetPlayerClothingRspMsg,
  CmdNewClothingBC,
  CmdNewClothingRspMsg,
  CmdOtherPlayerClothingListRspMsg,
} from '../../gen/proto/clothing_pb';
import type { CmdClothingCustomizeInfo, CmdPlayerMansionInfoRspMsg } from '../../gen/proto/player_pb';
import { ViewMgr } from '../../mg/view/common/ViewMgr';
import { UIHelper } from '../../mg/view/tips/UIHelper';
import { badgeControllers } from '../../redpoint/badgeControllers';
import type { RPBaseCtrl } from '../../redpoint/RPBaseCtrl';
import { CmdCode } from '../../runtime/net/CmdCode';
import { ChatChannel } from '../../runtime/net/protocol/enums';
import { SocketClient } from '../../runtime/net/SocketClient';
import { ItemProxy } from '../item/ItemProxy';
import { showGainTips } from '../item/showGains';
import { Catalogue } from './catalogue';
import { LEFT_OUT_TYPES, SUIT_TAB } from './figure';
import { bestOutfit } from './outfits';
import { SuitProxy } from './SuitProxy';

/**
 * Gives the body type that belongs to each of these notifications. Interface declarations with the
 * same name merge, so other modules can add entries of their own.
 */
declare global {
  interface NewsBodies {
    [CmdCode.GetPlayerClothing]: CmdGetPlayerClothingRspMsg;
    [NotifyName.DRESS_CLOTHES_CHANGED]: number[] | [number];
    [CmdCode.OtherPlayerClothingList]: CmdOtherPlayerClothingListRspMsg;
    [CmdCode.OtherPlayerClothingDelete]: number;
  }
}

type Ids = readonly number[];

/**
 * Background to show until the server's reply names another one, and again after `clear`.
 */
const FIRST_BACKGROUND = 600001;

/** Goal for a list of garments: to own them (`type` 1), or to upgrade them to the level in `parm`. */
interface ProgressCondition {
  type: number;
  /**
   * Can be text, so `getClosuitProgress` converts it to a number before comparing.
   */
  parm: number | string;
}

/**
 * Keeps the client's copy of the wardrobe state. Replies and pushes go through the `on...`
 * handlers or the request methods, which update the private fields first and then notify the
 * screens, so listeners can read the new state through the getters. A refused request rejects at
 * its `await`, before the lines that store the reply, and the caller gets the error.
 */
export class DressProxy extends BaseProxy {
  static override readonly NAME = 'DressProxy';

  static get re() {
    return registered(this);
  }

  /** The last screen with clothes that the player opened: "DressWardrobeView", or "DressShopView2" for any shop. */
  viewType = '';

  private dressClothIds: number[] = [];
  private curBackgroundId = FIRST_BACKGROUND;
  /** Number of the saved outfit that the player wears, counted from 1. */
  private curCollocationPlanIndex = 0;
  /**
   * Slots in ascending order without gaps: slot 1 is at position 0.
   * `requestClothingChooseFavorite` looks slots up by position, whereas `plansOf` compares their
   * `index`.
   */
  private collocationPlan: CmdClothingCustomizeInfo[] = [];
  /**
   * IDs of garments marked as new. An ID can be here before the garment is in the bag.
   */
  private newClothIds: number[] = [];
  /**
   * Level records by garment ID. `getDressTotal` also uses them as the list of garments to add up.
   */
  private readonly clothingLevelInfo = Dictionary.create<CmdClothingLevelInfo>();
  /** Null until the server has sent the player's suits. */
  private suits: CmdClothingSuitInfo[] | null = null;
  private bestList: ClothingRef[] = [];
  /**
   * Server time in milliseconds when the waiting time after sharing an outfit ends, or 0 if there
   * is none.
   */
  private _shareTime = 0;
  private shareBg = '';
  private shareClothes: Ids = [];

  /**
   * Listens to the pushes, which change parts of the state that the replies in `getInitReqFns`
   * load as a whole.
   */
  override onRegister() {
    SocketClient.it.on(CmdCode.NewClothingBc, this, this.onNewClothes);
    SocketClient.it.on(CmdCode.ClothingSuitActiveBc, this, this.onSuit);
    SocketClient.it.on(CmdCode.ClothingLevelInfoBc, this, this.onLevelsRaised);
  }

  /**
   * Pairs each command with the handler of its reply. The request methods further down use the
   * same handlers, so a later reload has the same effect as the first load.
   */
  override getInitReqFns() {
    return [
      { cmdCode: CmdCode.ClothingInfo, fn: (reply: CmdClothingInfoRspMsg) => this.onWorn(reply) },
      {
        cmdCode: CmdCode.ClothingCustomizeInfoList,
        fn: (reply: CmdClothingCustomizeInfoListRspMsg) => this.onPlans(reply),
      },
      { cmdCode: CmdCode.NewClothing, fn: (reply: CmdNewClothingRspMsg) => this.onMarks(reply) },
      { cmdCode: CmdCode.ClothingSuitInfoList, fn: (reply: CmdClothingSuitInfoListRspMsg) => this.onSuits(reply) },
      { cmdCode: CmdCode.ClothingLevelInfo, fn: (reply: CmdClothingLevelInfoRspMsg) => this.onLevels(reply) },
    ];
  }

  /**
   * Puts the fields back to their initial values, so that nothing of one player remains for the
   * next. `suits` becomes null and not an empty list, because `onSuit` must ignore pushes until a
   * new list has arrived.
   */
  override clear() {
    this.viewType = '';
    this.dressClothIds = [];
    this.curBackgroundId = FIRST_BACKGROUND;
    this.curCollocationPlanIndex = 0;
    this.collocationPlan = [];
    this.newClothIds = [];
    this.clothingLevelInfo.clear();
    this.suits = null;
    this.bestList = [];
    this._shareTime = 0;
    this.setShareClothes('', []);
  }

  // ---- worn clothes and saved outfits

  /** Returns the garments that the player wears. `excludesScenery` leaves out backgrounds and foregrounds. */
  getDressClothes(excludesScenery = false): number[] {
    // Returns a copy, so callers can change the result without changing the worn outfit.
    if (!excludesScenery) return [...this.dressClothIds];
    return this.dressClothIds.filter((id) => {
      // A garment without a data row is treated as type 0.
      return !LEFT_OUT_TYPES.includes(ClothingRefMgr.it.getClothingRefById(id)?.typeRefId ?? 0);
    });
  }

  /** Returns true if the character on the open dress-up screen wears this garment. */
  isDressClothes(id: number): boolean {
    // Reads the clothes shown on the screen, which can differ from the saved outfit in
    // `dressClothIds`. If the screen isn't open, the result is false.
    const screen = ViewMgr.it.getMediator('DressMainView') as { modelClothes?: Ids } | null;
    return !!screen?.modelClothes?.includes(id);
  }

  getBackgroundId() {
    return this.curBackgroundId;
  }

  getCollocationPlanIndex() {
    return this.curCollocationPlanIndex;
  }

  getCollocationPlan() {
    return [...this.collocationPlan];
  }

  /** Returns true if the player has unlocked this slot for a saved outfit. The first slot is 0. */
  isCollocationPlanOpen(place: number) {
    // `place` counts from 0, but `planIndex` in the requests counts from 1. With one unlocked
    // slot, place 0 is open and place 1 isn't.
    return place < this.collocationPlan.length;
  }

  /** Reads the player's worn clothes from the server's reply about their home. */
  postPlayerMansionInfo({ clothingInfo }: CmdPlayerMansionInfoRspMsg) {
    // Changes only the garments. The background and the slot number stay as they are, and no
    // notification is sent.
    this.dressClothIds = [...(clothingInfo?.look?.clothingRefId ?? [])];
  }

  // ---- lists of clothes by tab and type

  getTypeList(): ClothingParentTypeRef[] {
    // Leaves out the tab for suits, so callers such as `checkHasNewClothes` only go through tabs
    // with garments.
    return [...Catalogue.it.tabs];
  }

  /** Returns all tabs of the wardrobe. The last one contains the suits. */
  getTypeListAll(): ClothingParentTypeRef[] {
    return [...Catalogue.it.tabs, { refId: SUIT_TAB, name: Lang.p318 }];
  }

  /**
   * Returns a copy of the tab's garment types, or an empty list for an unknown tab.
   */
  getSubTypeList(tabId: number) {
    return [...(Catalogue.it.types.get(tabId) ?? [])];
  }

  /**
   * Finds the tab through the type's parent ID. The result is undefined if the type or its tab is
   * unknown.
   */
  getTypeBySubType(typeId: number) {
    const tabId = ClothingTypeRefMgr.it.getClothingTypeRefById(typeId)?.parentTypeRefId;
    return Catalogue.it.tabs.find(({ refId }) => refId === tabId);
  }

  getClothBySubType(typeId: number) {
    return [...(Catalogue.it.clothes.get(typeId) ?? [])];
  }

  /**
   * Joins the lists of the tab's types, in the order of those types.
   */
  getClothByType(tabId: number) {
    return this.getSubTypeList(tabId).flatMap(({ refId }) => this.getClothBySubType(refId));
  }

  /**
   * Keeps the order of `rows` and drops the garments that aren't in the bag.
   */
  getMyClothes(rows: readonly ClothingRef[]) {
    return rows.filter(({ refId }) => ItemProxy.re.hasItem(refId));
  }

  getMyClothesBySubType(typeId: number) {
    return this.getMyClothes(Catalogue.it.clothes.get(typeId) ?? []);
  }

  getMyClothesByType(tabId: number) {
    return this.getMyClothes(this.getClothByType(tabId));
  }

  getOwnedClothesNum() {
    return ItemProxy.re.getTypeItemVOs(eITEM_TYPE.clothes).length;
  }

  // ---- clothes that are marked as new

  checkIsNewClothes(id: number) {
    return this.newClothIds.includes(id);
  }

  checkSubTypeHasNewClothes(typeId: number) {
    return this.newOf(typeId).length > 0;
  }

  checkTypeHasNewClothes(tabId: number) {
    return this.getSubTypeList(tabId).some(({ refId }) => this.checkSubTypeHasNewClothes(refId));
  }

  /**
   * Goes from tabs to types to garments and stops at the first hit. Since `newOf` does the final
   * check, a mark only counts once its garment is in the bag.
   */
  checkHasNewClothes() {
    return this.getTypeList().some(({ refId }) => this.checkTypeHasNewClothes(refId));
  }

  /**
   * The early return saves a search through the bag when nothing is marked.
   */
  private newOf(typeId: number): number[] {
    if (!this.newClothIds.length) return [];
    const clothes = this.getMyClothesBySubType(typeId);
    return clothes.flatMap(({ refId }) => (this.checkIsNewClothes(refId) ? refId : []));
  }

  setSubTypeClothesChecked(typeId: number) {
    this.look(this.newOf(typeId));
  }

  /**
   * Garments without a mark cause no request.
   */
  setClothesChecked(id: number) {
    if (this.checkIsNewClothes(id)) this.look([id]);
  }

  /**
   * Sends a separate request for each marked garment of the suit. An unknown suit has no effect.
   */
  setSuitChecked(suitRefId: number) {
    for (const id of ClothingSuitRefMgr.it.getClothingSuitRefById(suitRefId)?.clothingRefIds ?? [])
      this.setClothesChecked(id);
  }

  /**
   * Removes the marks at once and tells the screens without waiting for the server. When the reply
   * arrives, `requestClickNewClothing` replaces the list with the server's.
   */
  private look(ids: Ids) {
    this.newClothIds = this.newClothIds.filter((id) => !ids.includes(id));
    this.requestClickNewClothing(ids);
    EventCenter.eventAll(NotifyName.DRESS_CLOTH_NEW_UPDATE);
  }

  // ---- suits

  /** Returns the suits of a type. Suits with a reward to claim come first. */
  getSuitTypeRefs(suitTypeId: number): ClothingSuitRef[] {
    // Becomes 1 for a suit with a reward and 0 for others, so `b - a` puts the rewards first and
    // equal suits are sorted by ID. If only suit 3 of 1, 2 and 3 has a reward, the order is 3, 1,
    // 2. The list is copied first, because `sort` would otherwise reorder the catalogue.
    const waits = ({ refId }: ClothingSuitRef) => Number(!!this.getSuitInfo(refId)?.canReward);
    return [...(Catalogue.it.suits.get(suitTypeId) ?? [])].sort((a, b) => waits(b) - waits(a) || a.refId - b.refId);
  }

  /**
   * Returns the stored record itself, or undefined if the player doesn't own the suit or the list
   * hasn't arrived.
   */
  getSuitInfo(suitRefId: number) {
    return this.suits?.find(({ refId }) => refId === suitRefId);
  }

  /**
   * A suit has a record only once it is complete, whether or not its reward has been claimed.
   */
  isGetSuit(suitRefId: number) {
    return !!this.getSuitInfo(suitRefId);
  }

  getAllSuitNum() {
    return ClothingSuitRefMgr.it.getAllRefs().length;
  }

  getAllOwnedSuitNum() {
    return this.suits?.length ?? 0;
  }

  getOwnedSuitNum(suitTypeId: number) {
    return this.getMySuit().filter(({ suitTypeRefId }) => suitTypeRefId === suitTypeId).length;
  }

  /** Returns the data rows of all suits that the player owns, sorted by type. */
  getMySuit(): ClothingSuitRef[] {
    // IDs without a data row become empty lists, which `flatMap` removes. It also builds a new
    // array, so sorting it leaves `suits` untouched.
    const rows = (this.suits ?? []).flatMap(({ refId }) => ClothingSuitRefMgr.it.getClothingSuitRefById(refId) ?? []);
    return rows.sort((a, b) => a.suitTypeRefId - b.suitTypeRefId);
  }

  // ---- levels and scores of clothes

  getClothAttrInfo(id: number) {
    return this.clothingLevelInfo.get(id);
  }

  getAllClothAttrInfo() {
    return this.clothingLevelInfo.values();
  }

  /**
   * Counts how many of the garments reach the goal. A garment without a level record counts as
   * level -1, so it fails even for level 0. With levels 3, 1 and no record, a goal of level 2
   * gives 1.
   */
  getClosuitProgress({ type, parm }: ProgressCondition, ids: Ids): number {
    if (type === 1) return ids.filter((id) => ItemProxy.re.hasItem(id)).length;
    return ids.filter((id) => (this.getClothAttrInfo(id)?.level ?? -1) >= Number(parm)).length;
  }

  /** Finds the player's best clothes for an outfit contest. `getBestList` then returns them. */
  calcBest(stageId: number) {
    this.bestList = bestOutfit(stageId);
  }

  /**
   * Returns the stored array, not a copy. It is empty until `calcBest` has run, and the next
   * `calcBest` replaces it.
   */
  getBestList() {
    return this.bestList;
  }

  /** Returns the total score of the player's clothes and suits. */
  getDressTotal(): number {
    // Adds three parts: garments at their levels, complete suits, and the steps of suits. A level
    // record without a data row adds 0.
    const clothes = this.getAllClothAttrInfo().reduce((sum, { clothingRefId }) => {
      const row = ClothingRefMgr.it.getClothingRefById(clothingRefId);
      return sum + (row ? this.getOneClothingArrScore(row) : 0);
    }, 0);
    return clothes + this.getDreamScore() + this.getDreamStageScore();
  }

  /**
   * Returns a garment's score at its current level, or 0 if the player doesn't own it. If `owned` is false, returns the
   * score at level 1.
   */
  getOneClothingArrScore({ refId, clothingAttrRefId }: ClothingRef, owned = true): number {
    const level = owned ? this.getClothAttrInfo(refId)?.level : 1;
    // Compares with undefined, because level 0 must not be mistaken for a missing record.
    // Ownership is only checked if `owned` is true, so scores of garments in a shop can be shown
    // too.
    if (level === undefined || (owned && !ItemProxy.re.hasItem(refId))) return 0;
    return ClothingRefMgr.it.getClothingAttrRef(clothingAttrRefId, level)?.score ?? 0;
  }

  /** Returns the total score for owning complete suits. */
  getDreamScore(): number {
    return this.getMySuit().reduce(
      (sum, { refId }) => sum + (ClothingSuitRefMgr.it.getAttrRef(refId)?.suitScore ?? 0),
      0,
    );
  }

  /** Returns the total score that the player gets for upgrading suits to higher steps (阶). */
  getDreamStageScore(): number {
    // Goes through the whole suit table, unlike `getDreamScore`, and takes each step from
    // `SuitProxy`. Suits without steps are skipped.
    const refs = ClothingSuitRefMgr.it;
    return refs.getAllRefs().reduce((sum, { refId }) => {
      if (!refs.canStage(refId)) return sum;
      return sum + (refs.getStageRef(refId, SuitProxy.re.getInfo(refId).stage)?.suitStageScore ?? 0);
    }, 0);
  }

  // ---- requests about outfits

  async requestClothingInfo() {
    this.onWorn(await SocketClient.it.send(CmdCode.ClothingInfo, {}));
  }

  async requestClothingCustomizeInfoList() {
    this.onPlans(await SocketClient.it.send(CmdCode.ClothingCustomizeInfoList, {}));
  }

  /** Saves an outfit in one of the player's slots, and wears it. */
  async requestClothingSaveCustomizeInfo(planIndex: number, clothingRefId: Ids) {
    const request = { index: planIndex, clothingRefId: [...clothingRefId] };
    // Nothing is stored before this reply, so a refused outfit leaves the slot and the worn
    // clothes unchanged.
    const { index, look } = await SocketClient.it.send(CmdCode.ClothingSaveCustomizeInfo, request);
    for (const plan of this.plansOf(index)) plan.look = look;
    this.dressClothIds = [...(look?.clothingRefId ?? [])];
    // Started before the notification but awaited after it. The request goes out first, and the
    // screens get the new clothes without waiting for its reply. If the slot is already chosen,
    // the call returns at once and there is just one notification; otherwise a second one follows.
    const chosen = this.requestClothingChooseFavorite(index);
    this.sendNotification(NotifyName.DRESS_CLOTHES_CHANGED, this.getDressClothes());
    await chosen;
  }

  async requestClothingChooseFavorite(planIndex: number) {
    // The chosen slot needs no request. `requestClothingSaveCustomizeInfo` relies on this when it
    // saves to the current slot.
    if (planIndex === this.curCollocationPlanIndex) return;
    const { index } = await SocketClient.it.send(CmdCode.ClothingChooseFavorite, { index: planIndex });
    this.curCollocationPlanIndex = index;
    // Slots count from 1 and the array from 0, so slot 2 is at position 1. An empty slot gives an
    // empty list.
    const look = this.collocationPlan[index - 1]?.look?.clothingRefId ?? [];
    this.sendNotification(NotifyName.DRESS_CLOTHES_CHANGED, [...look]);
  }

  async requestClothingChangeCustomizeName(planIndex: number, newName: string) {
    // Sends nothing if the name is unchanged. An unknown slot ends here too, because `some`
    // returns false for an empty list.
    if (!this.plansOf(planIndex).some(({ name }) => name !== newName)) return;
    const request = { index: planIndex, name: newName };
    const reply = await SocketClient.it.send(CmdCode.ClothingChangeCustomizeName, request);
    // Stores the name from the reply, not the one that was asked for.
    for (const plan of this.plansOf(reply.index)) plan.name = reply.name;
    EventCenter.event(CmdCode.ClothingChangeCustomizeName, reply);
  }

  /** Buys a slot for one more saved outfit. */
  async requestClothingUnlockIndex() {
    const reply = await SocketClient.it.send(CmdCode.ClothingUnlockIndex, {});
    // Added at the end, which keeps slot number and position in step.
    if (reply.info) this.collocationPlan.push(reply.info);
    EventCenter.event(CmdCode.ClothingUnlockIndex, reply);
  }

  async requestClothingChangeBmg(clothingBmgRefId: number) {
    // The current background needs no request.
    if (clothingBmgRefId === this.curBackgroundId) return;
    const reply = await SocketClient.it.send(CmdCode.ClothingChangeBmg, { clothingBmgRefId });
    this.curBackgroundId = reply.clothingBmgRefId;
    this.sendNotification(CmdCode.ClothingChangeBmg, reply);
  }

  /**
   * Returns the stored records themselves, so writing to them changes the saved outfits. An
   * unknown slot gives an empty list, and the loops over it do nothing.
   */
  private plansOf(planIndex: number) {
    return this.collocationPlan.filter(({ index }) => index === planIndex);
  }

  // ---- requests about clothes and suits

  async requestNewClothing() {
    this.onMarks(await SocketClient.it.send(CmdCode.NewClothing, {}));
  }

  async requestClickNewClothing(ids: Ids) {
    const reply = await SocketClient.it.send(CmdCode.ClickNewClothing, { clothing: [...ids] });
    // The reply contains the marks that remain, so it replaces the whole list. The badge is
    // checked afterwards because it depends on the new state.
    this.newClothIds = [...reply.newClothing];
    checkBadges();
    this.sendNotification(CmdCode.ClickNewClothing, reply);
  }

  async sendClothingLevelInfo() {
    this.onLevels(await SocketClient.it.send(CmdCode.ClothingLevelInfo, {}));
  }

  async sendClothingLevelUp(clothingRefId: number, level: number) {
    const { info } = await SocketClient.it.send(CmdCode.ClothingLevelUp, { clothingRefId, level });
    // Wraps the single record in a list, so that the player's own upgrade takes the same path as a
    // push.
    if (info) this.onLevelsRaised({ info: [info] });
  }

  async requestClothingSuitInfoList() {
    this.onSuits(await SocketClient.it.send(CmdCode.ClothingSuitInfoList, {}));
  }

  async requestClothingSuitReward(suitRefId: number) {
    const reply = await SocketClient.it.send(CmdCode.ClothingSuitReward, { suitRefId });
    const suit = this.getSuitInfo(reply.suitRefId);
    // Changes the stored record, so `getSuitTypeRefs` no longer puts this suit first. If the
    // server refuses the claim, this line isn't reached.
    if (suit) suit.canReward = false;
    showGainTips(reply.reward);
    this.sendNotification(CmdCode.ClothingSuitReward, reply);
  }

  // ---- sharing outfits, and other players' clothes

  get shareTime() {
    return this._shareTime;
  }

  /**
   * Remembers an outfit that `requestClothingShare` uses if it is called without clothes or
   * background.
   */
  setShareClothes(bg: string, clothingRefIds: Ids) {
    this.shareBg = bg;
    this.shareClothes = clothingRefIds;
  }

  /**
   * The defaults are evaluated at each call, so they use the latest values from `setShareClothes`.
   * The friend's ID is only sent if it is positive; -1 means that no friend is addressed.
   */
  async requestClothingShare(
    channel = ChatChannel.World,
    friendId = -1,
    clothingRefIds = this.shareClothes,
    bg = this.shareBg,
  ) {
    const look = { clothingRefIds: [...clothingRefIds], channel, bg };
    const reply = await SocketClient.it.send(CmdCode.ClothingShare, friendId > 0 ? { ...look, friendId } : look);
    const seconds = GameUtil.getConstantRefNumber('SHARE_SOULMATE_AND_CLOTHING_CD') || 0;
    // Adds one second to the configured time: 60 seconds give the server time plus 61,000
    // milliseconds. Without a configured time, the result is 0.
    this._shareTime = seconds ? TimerUtils.serverTime + (seconds + 1) * 1000 : 0;
    UIHelper.showTips(Lang.p1007);
    this.sendNotification(CmdCode.ClothingShare, reply);
  }

  /** Requests the clothes that another player wears. */
  async send1916(playerId: number) {
    const reply = await SocketClient.it.send(CmdCode.GetPlayerClothing, { playerId });
    // The reply isn't stored here. Screens get it only as the body of the notification.
    this.sendNotification(CmdCode.GetPlayerClothing, reply);
  }

  async sendOtherPlayerClothingSave(playerId: number, clothingRefIds: Ids) {
    await SocketClient.it.send(CmdCode.OtherPlayerClothingSave, { playerId, clothingRefIds: [...clothingRefIds] });
    UIHelper.showTips(Lang.p326);
    this.sendNotification(CmdCode.OtherPlayerClothingSave);
  }

  async sendOtherPlayerClothingList() {
    const reply = await SocketClient.it.send(CmdCode.OtherPlayerClothingList, {});
    this.sendNotification(CmdCode.OtherPlayerClothingList, reply);
  }

  async sendOtherPlayerClothingDelete(uniqueId: number) {
    const reply = await SocketClient.it.send(CmdCode.OtherPlayerClothingDelete, { uniqueId });
    // Sends just the ID of the deleted copy, as `NewsBodies` declares for this command.
    this.sendNotification(CmdCode.OtherPlayerClothingDelete, reply.uniqueId);
  }

  // ---- replies and pushes

  private onWorn(reply: CmdClothingInfoRspMsg) {
    // Without a chosen outfit, the player wears nothing and the slot number is 0, which matches no
    // slot because they count from 1.
    this.dressClothIds = [...(reply.favorite?.look?.clothingRefId ?? [])];
    this.curBackgroundId = reply.clothingBmgRefId;
    this.curCollocationPlanIndex = reply.favorite?.index ?? 0;
    this.sendNotification(CmdCode.ClothingInfo, reply);
  }

  private onPlans(reply: CmdClothingCustomizeInfoListRspMsg) {
    // Copied because `requestClothingUnlockIndex` adds to this list later.
    this.collocationPlan = [...reply.info];
    this.sendNotification(CmdCode.ClothingCustomizeInfoList, reply);
  }

  private onMarks(reply: CmdNewClothingRspMsg) {
    this.newClothIds = [...reply.newClothing];
    checkBadges();
    this.sendNotification(CmdCode.NewClothing, reply);
  }

  private onNewClothes({ newClothing }: CmdNewClothingBC) {
    // A push adds marks, whereas the replies replace the list. An ID that occurs twice does no
    // harm to `look`, which filters out all its copies.
    this.newClothIds.push(...newClothing);
    // Passes true because the garments may not be in the bag yet, and the badge would otherwise
    // not appear.
    checkBadges(true);
    timer.callLater(this, this.tellNewClothes);
  }

  /**
   * Notifies the screens about new clothes. `onNewClothes` delays this call, because the clothes aren't in the bag yet
   * when the server's push arrives.
   */
  private tellNewClothes() {
    this.sendNotification(CmdCode.NewClothingBc);
  }

  /**
   * A complete list: clearing first removes records that the reply no longer contains.
   */
  private onLevels({ info }: Pick<CmdClothingLevelInfoRspMsg, 'info'>) {
    this.clothingLevelInfo.clear();
    for (const record of info) this.clothingLevelInfo.set(record.clothingRefId, record);
  }

  /**
   * Only contains the changed garments, so the other records must stay.
   */
  private onLevelsRaised({ info }: Pick<CmdClothingLevelInfoBC, 'info'>) {
    for (const record of info) this.clothingLevelInfo.set(record.clothingRefId, record);
    this.sendNotification(NotifyName.CLOTH_LEVEL);
  }

  private onSuits(reply: CmdClothingSuitInfoListRspMsg) {
    // Drops suits without a data row, so that `getAllOwnedSuitNum` agrees with the number of rows
    // from `getMySuit`.
    this.suits = reply.info.filter(({ refId }) => ClothingSuitRefMgr.it.getClothingSuitRefById(refId));
    this.sendNotification(CmdCode.ClothingSuitInfoList, reply);
  }

  private onSuit({ info }: CmdClothingSuitActiveBC) {
    // Ignores pushes that arrive before the first list, and suits without a data row.
    if (!this.suits || !info || !ClothingSuitRefMgr.it.getClothingSuitRefById(info.refId)) return;
    const known = this.getSuitInfo(info.refId);
    // Updates the existing record instead of adding a second one, which would count the suit
    // twice.
    if (known) Object.assign(known, { level: info.level, canReward: info.canReward });
    else this.suits.push(info);
    EventCenter.eventAll(NotifyName.FIGHT_ATTR_CHANGE);
    this.sendNotification(CmdCode.ClothingSuitActiveBc);
  }
}

/**
 * Updates the wardrobe's badge for new clothes. If `isNew` is true, the badge appears even if the bag doesn't contain
 * the clothes yet.
 */
function checkBadges(isNew?: boolean) {
  const controller = badgeControllers.get('dressCtrl') as
    | (RPBaseCtrl & { checkRedPoint(isNew?: boolean): void })
    | undefined;
  // Does nothing if no controller is registered under this name.
  controller?.checkRedPoint(isNew);
}
