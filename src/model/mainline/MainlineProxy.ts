/** State and requests of the story (故事): the player's stage and step, story events and rewards. */
import { eBackgroundMusic } from '../../core/defs/eBackgroundMusic';
import { eFnId } from '../../core/defs/eFnId';
import { eITEM_TYPE } from '../../core/defs/eITEM_TYPE';
import { Global } from '../../core/defs/Global';
import { MainlineAutoFightState } from '../../core/defs/MainlineAutoFightState';
import { MainlineEventType } from '../../core/defs/MainlineEventType';
import { MainlineLevelType } from '../../core/defs/MainlineLevelType';
import { NotifyName } from '../../core/defs/NotifyName';
import { Lang } from '../../core/text/Lang';
import { GameUtil } from '../../core/util/GameUtil';
import { localStore } from '../../core/util/localStore';
import { type Callback, reportLater, runCallback } from '../../engine';
import { BaseProxy } from '../../framework/BaseProxy';
import { EventCenter } from '../../framework/EventCenter';
import { registered } from '../../framework/registered';
import type {
  CmdMainClothingBattleRspMsg,
  CmdMainGetCurrentStageRspMsg,
  CmdMainOptSelectRspMsg,
  CmdMainStageCompleteBC,
  CmdMainTakePassRewardRspMsg,
  CmdMainTalentSelectRspMsg,
} from '../../gen/proto/mainline_pb';
import { DialogViewManager } from '../../mg/view/common/DialogViewManager';
import { ViewMgr } from '../../mg/view/common/ViewMgr';
import { UIHelper } from '../../mg/view/tips/UIHelper';
import { badgeControllers } from '../../redpoint/badgeControllers';
import { RPPathMgr } from '../../redpoint/RPPathMgr';
import { CmdCode } from '../../runtime/net/CmdCode';
import { CmdOptEnum } from '../../runtime/net/protocol/enums';
import { SocketClient } from '../../runtime/net/SocketClient';
import { CommonProxy } from '../common/CommonProxy';
import { IdentityUtil } from '../identity/IdentityUtil';
import { ItemUtils } from '../item/ItemUtils';
import type { ItemVO } from '../item/ItemVO';
import { showGains, showGainTips } from '../item/showGains';
import { GlobalData } from '../player/GlobalData';
import { UserLocalStore } from '../player/UserLocalStore';
import { DialogueRefMgr } from '../plot/config/DialogueRefMgr';
import { PlotUtil } from '../plot/PlotUtil';
import { ResultsLagMgr } from '../session/ResultsLagMgr';
import { FightUtil } from '../talent/FightUtil';
import { TalentProxy } from '../talent/TalentProxy';
import { ChapterRefMgr } from './config/ChapterRefMgr';
import { type StageEventRef, StageEventRefMgr } from './config/StageEventRefMgr';
import { type StageRef, StageRefMgr } from './config/StageRefMgr';
import { StepProcessRefMgr } from './config/StepProcessRefMgr';
import { StepRefMgr } from './config/StepRefMgr';
import { StepShowCommentRefMgr } from './config/StepShowCommentRefMgr';
import { StepShowRefMgr } from './config/StepShowRefMgr';
import { stepIdsOf } from './config/stepIds';
import { dispatchOdds } from './dispatchOdds';
import { MainlineEventClothes } from './events/MainlineEventClothes';
import { MainLineAutoFightMgr } from './MainLineAutoFightMgr';
import { MainLineUtil } from './MainLineUtil';
import { MainlineEventBase } from './MainlineEventBase';
import { MainlineEventInfo } from './MainlineEventInfo';

declare global {
  interface NewsBodies {
    [CmdCode.MainTakePassReward]: CmdMainTakePassRewardRspMsg;
    [CmdCode.MainStageCompleteBc]: CmdMainStageCompleteBC;
  }
}

const AUTO_FIGHT = 'MainLineAutoFight';
const LAST_POWER = 'MainlineLastPowerRecord';
const CHAPTERS = 'MainlineChapterView';
const MAP = 'MainlineMapView';

interface DialogueEnd {
  groupId: number;
  stageRefId: number;
}

export class MainlineProxy extends BaseProxy {
  static override readonly NAME = 'MainlineProxy';

  static get re() {
    return registered(this);
  }

  /** True while the chapter screen shows the banner of a new chapter. */
  isChapterEffect = false;
  private curChapterId = 1;
  private curLevelId = 1;
  /** How many steps of the current stage the player has walked. */
  private curStep = 0;
  private curEvent: MainlineEventInfo | null = null;
  private lastDialogId = 0;
  /** Ids of passed stages whose reward box the player hasn't opened yet. */
  private unTakeLevelRewardIds: number[] = [];
  /** People on the map: for each step, an id in `StepProcessRef`, or 0 if nobody is there. */
  private curMapNpcConfigId: number[] = [];
  private chapterRefs: StageRef[][] = [];
  private skipsEvents = false;

  override onRegister() {
    const { ED } = EventCenter;
    ED.on(NotifyName.MAINLINE_DIALOG_START_LEVEL, this, this.onEntered);
    ED.on(NotifyName.MAINLINE_DIALOG_PASS_LEVEL, this, this.doPassLevel);
    ED.on(CmdCode.PlayerAppendInfo, this, this.takeUpAutoFight);
    ED.on(CmdCode.PlayerAppendInfoSave, this, this.updateAutoFight);
    SocketClient.it.on(CmdCode.MainStageCompleteBc, this, this.openMainStageCompleteBc);
  }

  override getInitReqFns() {
    return {
      cmdCode: CmdCode.MainGetCurrentStage,
      fn: (reply: CmdMainGetCurrentStageRspMsg) => this.postSceneInfo(reply),
    };
  }

  override clear() {
    this.curChapterId = this.curLevelId = 1;
    this.curStep = this.lastDialogId = 0;
    this.curEvent = null;
    this.unTakeLevelRewardIds = [];
    this.curMapNpcConfigId = [];
    this.chapterRefs = [];
    this.isChapterEffect = this.skipsEvents = false;
    Global.plotClothList = [];
    MainLineAutoFightMgr.it.clear();
    MainlineEventBase.forgetAll();
  }

  // ---- chapters, stages and current step

  getCurrentChapterId() {
    return this.curChapterId;
  }

  getCurrentLevelId() {
    return this.curLevelId;
  }

  getCurrentLevelStep() {
    return this.curStep;
  }

  getLastDialogId() {
    return this.lastDialogId;
  }

  getCurrentEvent() {
    return this.curEvent;
  }

  clearCurrentEvent() {
    this.curEvent = null;
  }

  getUnTakeLevelRewardIds() {
    return this.unTakeLevelRewardIds;
  }

  isPassChapter(chapterId: number) {
    return chapterId < this.curChapterId;
  }

  /** Returns the ids of all chapters that have stages, in ascending order. */
  getChapterIds() {
    return Object.keys(this.levelsByChapter).map(Number);
  }

  getChapterRefsById(chapterId: number): StageRef[] | undefined {
    return this.levelsByChapter[chapterId];
  }

  private get levelsByChapter() {
    if (!this.chapterRefs.length) {
      for (const row of StageRefMgr.it.getAllRefs()) {
        this.chapterRefs[row.chapterRefId] ??= [];
        this.chapterRefs[row.chapterRefId].push(row);
      }
      for (const rows of this.chapterRefs) rows?.sort((a, b) => a.stageRefId - b.stageRefId);
    }
    return this.chapterRefs;
  }

  getChapterRef(chapterId: number, levelId: number) {
    return this.getChapterRefsById(chapterId)?.find((row) => row.levelId === levelId);
  }

  getCurrentChapterRef() {
    return this.getChapterRef(this.curChapterId, this.curLevelId);
  }

  getRefId(chapterId: number, levelId: number) {
    return this.getChapterRef(chapterId, levelId)?.stageRefId ?? 0;
  }

  getCurrentRefId() {
    return this.getRefId(this.curChapterId, this.curLevelId);
  }

  /**
   * Returns the type of a stage's main challenge: an outfit contest, or the story event at the last step. 0 if there is
   * neither.
   */
  getLevelType(chapterId = this.curChapterId, levelId = this.curLevelId): MainlineEventType | 0 {
    const stage = this.getChapterRef(chapterId, levelId);
    if (!stage) return 0;
    if (stage.type === MainlineLevelType.Clothes) return MainlineEventType.CLOTHES;
    const last = stepIdsOf(stage).at(-1);
    return (last && StepRefMgr.it.geStepRefsByRefId(last)?.lastEventType) || 0;
  }

  isAllFinished() {
    const stage = this.getCurrentChapterRef();
    if (!stage || stage.nextStageRefId || stage.type !== MainlineLevelType.Normal) return false;
    return this.isAtEnd() && !this.curEvent;
  }

  /** Returns true if the player has walked all steps of the current stage. */
  isAtEnd() {
    const stage = this.getCurrentChapterRef();
    return !!stage && this.curStep >= stepIdsOf(stage).length;
  }

  isInMainline() {
    return !!ViewMgr.it.getMediator(CHAPTERS);
  }

  chapterUnlock(chapterId = this.curChapterId) {
    const ref = ChapterRefMgr.it.getChapterRefById(chapterId);
    return { unlock: !!ref && GlobalData.player.level >= ref.identityId, ref };
  }

  getMainlineRPPath() {
    return RPPathMgr.prePath(eFnId.main);
  }

  // ---- stage rewards to claim

  private isPassed(chapterId: number, levelId: number) {
    if (chapterId !== this.curChapterId) return chapterId < this.curChapterId;
    return levelId < this.curLevelId || this.isAllFinished();
  }

  isTakeReward(chapterId: number, levelId: number) {
    return this.isPassed(chapterId, levelId) && !this.hasLevelReward(chapterId, levelId);
  }

  hasLevelReward(chapterId: number, levelId: number) {
    return this.unTakeLevelRewardIds.includes(this.getRefId(chapterId, levelId));
  }

  hasChapterReward(chapterId: number) {
    if (chapterId > this.curChapterId) return false;
    return !!this.getChapterRefsById(chapterId)?.some(({ levelId }) => this.hasLevelReward(chapterId, levelId));
  }

  hasReward() {
    return this.getChapterIds().some((id) => this.hasChapterReward(id));
  }

  getTalentId(items: readonly ItemVO[]) {
    return items.find(({ type }) => type === eITEM_TYPE.talent)?.itemRefId ?? 0;
  }

  // ---- people and story events on the map

  getAllStepShowRefIds() {
    return StepShowRefMgr.it.getAllRefs().map(({ stageRefId }) => stageRefId);
  }

  getCommentRefs(id: number) {
    return StepShowCommentRefMgr.it.getStepShowCommentRefsByRefId(id);
  }

  /** Returns the person at a step of the current stage. Step 0 is the start. Undefined if nobody is there. */
  getMapNpcConfig(step: number) {
    return StepProcessRefMgr.it.getStepProcessRefById(this.curMapNpcConfigId[step] ?? 0);
  }

  get isSkipEventShow() {
    return this.skipsEvents;
  }

  setSkipEventShow(skips: boolean) {
    this.skipsEvents = skips;
    UserLocalStore.setMainlineSkipEventShow(skips);
  }

  /** Returns the total power that the player had when they last opened the map on this device. */
  getLastPower() {
    const text = localStore.get(LAST_POWER);
    return text === null ? undefined : Number.parseInt(text, 10);
  }

  setLastPower(power: number) {
    localStore.set(LAST_POWER, String(power));
  }

  getDispatchPowerAndRate(talentRefId: number, { buff }: StageEventRef) {
    const talent = TalentProxy.re.getTalentInfoVO(talentRefId);
    const power = FightUtil.getTalentPower(talentRefId);
    return dispatchOdds(talent?.ref, power, buff, this.getCurrentChapterRef()?.powerRequire ?? 0);
  }

  checkShowForwardCostTips(_band: number, handler: Callback) {
    runCallback(handler);
  }

  // ---- progress from the server

  /**
   * Loads the player's progress. If `skipsSame` is true and the progress hasn't changed, notifies nobody: the map would
   * repeat a refused step during automatic walking.
   */
  async requestSceneInfo(skipsSame = false) {
    const reply = await SocketClient.it.send(CmdCode.MainGetCurrentStage);
    if (skipsSame && this.isAt(reply)) return;
    // Loads data tables in the background, so that the caller doesn't wait for them.
    this.postSceneInfo(reply).catch(reportLater);
  }

  private isAt({ stageId, step, eventType }: CmdMainGetCurrentStageRspMsg) {
    return stageId === this.getCurrentRefId() && step === this.curStep && eventType === (this.curEvent?.eventType ?? 0);
  }

  async postSceneInfo(reply: CmdMainGetCurrentStageRspMsg) {
    const stage = StageRefMgr.it.getStageRefById(reply.stageId);
    if (!stage) return;
    this.curChapterId = stage.chapterRefId;
    this.curLevelId = stage.levelId;
    this.curStep = reply.step;
    this.lastDialogId = reply.dialogGroupRefId;
    this.curEvent = reply.eventType > 0 ? MainlineEventInfo.create(reply.eventType, reply.eventId) : null;
    this.unTakeLevelRewardIds = reply.unRewardStages;
    this.curMapNpcConfigId = reply.npcList;
    checkBadge();
    await StepRefMgr.it.loadStepRef(reply.chapterId);
    const auto = MainLineAutoFightMgr.it;
    auto.updateAutoFightRef();
    if (auto.isGuide) auto.autoState = MainlineAutoFightState.Guide;
    await DialogueRefMgr.it.loadDialogueMainRef(reply.chapterId);
    EventCenter.eventAll(CmdCode.MainGetCurrentStage, reply);
  }

  private openMainStageCompleteBc(body: CmdMainStageCompleteBC) {
    const before = StageRefMgr.it.getStageRefByNextId(body.stageRefId)?.stageRefId ?? -1;
    EventCenter.eventAll(NotifyName.MAINLINE_ON_PASS_LEVEL_GUIDE, body.stageRefId, before);
    this.sendNotification(CmdCode.MainStageCompleteBc, body);
  }

  // ---- steps through a stage

  async requestAutoForward() {
    const { player } = GlobalData;
    const reply = await SocketClient.it.send(CmdCode.MainChangeAutoForward, { status: !player.autoForward });
    player.autoForward = reply.status;
    EventCenter.eventAll(CmdCode.MainChangeAutoForward, reply);
  }

  async requestForward() {
    const reply = await SocketClient.it.send(CmdCode.MainForward);
    const { eventType, eventRefId, step } = reply;
    this.curEvent = eventType > 0 ? MainlineEventInfo.create(eventType, eventRefId, reply) : null;
    this.curStep = step;
    MainLineAutoFightMgr.it.updateAutoFightRef();
    EventCenter.eventAll(CmdCode.MainForward, reply);
  }

  async requestMainBeginStage(stageRefId: number) {
    EventCenter.eventAll(CmdCode.MainBeginStage, await SocketClient.it.send(CmdCode.MainBeginStage, { stageRefId }));
  }

  // ---- answers to story events

  async requestOptSelect(select: CmdOptEnum) {
    const reply = await SocketClient.it.send(CmdCode.MainOptSelect, { select });
    const items = this.outcomesOf(reply);
    tellGains(items);
    this.settle(items, true);
    EventCenter.eventAll(CmdCode.MainOptSelect, reply);
    return reply;
  }

  private outcomesOf({ select, result }: CmdMainOptSelectRspMsg) {
    const row = StageEventRefMgr.it.getStageEventRefById(this.curEvent?.eventId ?? 0);
    const outcomes = (select === CmdOptEnum.A ? row?.optAResult : row?.optBResult) ?? [];
    const texts = result.flatMap((index) => (outcomes[index] ? `1_${outcomes[index][0]}_${outcomes[index][1]}` : []));
    return ItemUtils.design2itemList(texts.join(','));
  }

  async requestMainTalentSelect(...talentRefIds: number[]): Promise<CmdMainTalentSelectRspMsg> {
    const reply = await SocketClient.it.send(CmdCode.MainTalentSelect, { talentRefId: talentRefIds });
    const items = reply.result ? ItemUtils.server2itemList(reply.itemList) : [];
    tellGains(items);
    if (items.length) this.settle(items);
    EventCenter.eventAll(CmdCode.MainTalentSelect, reply);
    return reply;
  }

  /**
   * If the story plays automatically while the map is closed, marks the current event as done, and keeps its rewards to
   * show them later. An event without rewards is only marked if `always` is true.
   */
  private settle(items: readonly ItemVO[], always = false) {
    if (!MainLineAutoFightMgr.it.isOffMap || !(items.length || always)) return;
    if (this.curEvent) this.curEvent.pass = true;
    if (items.length) MainLineAutoFightMgr.it.updateAwardList(items);
  }

  async requestSceneDialogCompleted(dialogGroupRefId: number) {
    const reply = await SocketClient.it.send(CmdCode.MainDialogCompleted, { dialogGroupRefId });
    this.lastDialogId = reply.dialogGroupRefId;
    EventCenter.eventAll(CmdCode.MainDialogCompleted);
  }

  /**
   * Sends the player's outfit to the contest. If the player wins, pop-ups wait until the rewards of the stage have been
   * shown.
   */
  async requestMainClothingBattle(clothingRefId: readonly number[]) {
    ResultsLagMgr.it.launch();
    let reply: CmdMainClothingBattleRspMsg;
    try {
      reply = await SocketClient.it.send(CmdCode.MainClothingBattle, { clothingRefId: [...clothingRefId] });
    } catch (error) {
      ResultsLagMgr.it.settle();
      throw error;
    }
    const hasWon = (reply.info?.star ?? 0) > 0;
    if (!hasWon) ResultsLagMgr.it.settle();
    const auto = MainLineAutoFightMgr.it;
    if (auto.canAutoFight) {
      if (!hasWon) auto.autoState = MainlineAutoFightState.Fail;
      else if (this.curEvent && !auto.inMainLineView && !auto.inDressView) this.curEvent.pass = true;
    }
    EventCenter.eventAll(CmdCode.MainClothingBattle, reply);
    return reply;
  }

  async requestMainDialogStage() {
    ResultsLagMgr.it.launch();
    try {
      const reply = await SocketClient.it.send(CmdCode.MainDialogStage, { stageRefId: this.getCurrentRefId() });
      EventCenter.eventAll(CmdCode.MainDialogStage, reply);
    } catch (error) {
      ResultsLagMgr.it.settle();
      throw error;
    }
  }

  // ---- beginning and end of a stage

  /** Plays the story scene before the current stage, unless the player has just seen it, and then opens the stage. */
  checkShowBeginDialog() {
    // Ignores the second half of a double tap. Otherwise the outfit contest would start twice, and the second one would
    // open after the player has won the first.
    const stage = this.getCurrentChapterRef();
    if (PlotUtil.isPlaying || returnToContest(stage?.clothingStageRefId)) return;
    const groupId = stage?.enterScriptId ?? 0;
    if (!stage || groupId <= 0 || groupId === this.lastDialogId) {
      MainLineUtil.showMapView();
      return;
    }
    const { MAINLINE_DIALOG_START_LEVEL } = NotifyName;
    const music = eBackgroundMusic.Building;
    PlotUtil.openPlotDialogView(groupId, music, null, 1, stage.stageRefId, false, MAINLINE_DIALOG_START_LEVEL, true);
    this.lastDialogId = groupId;
  }

  private onEntered({ groupId }: DialogueEnd) {
    this.requestSceneDialogCompleted(groupId);
    MainLineUtil.showMapView();
  }

  /** Plays the story scene after a stage, if there is one, and then finishes the stage. */
  checkShowEndDialog(stageRefId = this.getCurrentRefId()) {
    const groupId = StageRefMgr.it.getStageRefById(stageRefId)?.passScriptId ?? 0;
    if (groupId <= 0) {
      this.handlePassLevel(stageRefId);
      return;
    }
    const { MAINLINE_DIALOG_PASS_LEVEL } = NotifyName;
    const music = eBackgroundMusic.Building;
    PlotUtil.openPlotDialogView(groupId, music, null, 2, stageRefId, false, MAINLINE_DIALOG_PASS_LEVEL, true);
  }

  private doPassLevel({ groupId, stageRefId }: DialogueEnd) {
    this.requestSceneDialogCompleted(groupId);
    this.handlePassLevel(stageRefId);
  }

  /** Shows the rewards of a passed stage, and loads the player's new progress. */
  handlePassLevel(stageRefId = this.getCurrentRefId()) {
    const stage = StageRefMgr.it.getStageRefById(stageRefId);
    if (!stage) return;
    const next = StageRefMgr.it.getStageRefById(stage.nextStageRefId);
    const endsChapter = next?.chapterRefId !== stage.chapterRefId;
    this.requestSceneInfo().catch(() => MainLineAutoFightMgr.it.onRefused());
    ViewMgr.it.popByName(MAP);
    if (!this.unTakeLevelRewardIds.includes(stageRefId)) this.unTakeLevelRewardIds.push(stageRefId);
    checkBadge();
    const items = ItemUtils.design2itemList(stage.passReward);
    const talentId = this.getTalentId(items);
    const origin = MainlineProxy.NAME;
    if (talentId) DialogViewManager.ins().pushWithPriority(1, 'TalentGetDialog', [talentId, origin]);
    const name = MainLineAutoFightMgr.it.canAutoFight ? origin : '';
    const closed = () => {
      IdentityUtil.showWaitingLevelUp();
      ResultsLagMgr.it.settle();
      EventCenter.eventAll(NotifyName.MAINLINE_ON_PASS_LEVEL, endsChapter, stageRefId);
    };
    showGains(items, { closed, from: { name }, queued: true });
  }

  // ---- claiming stage rewards

  async requestMainReward(chapterId: number, levelId: number) {
    const stageRefId = this.getRefId(chapterId, levelId);
    const reply = await SocketClient.it.send(CmdCode.MainTakePassReward, { stageRefId });
    this.takeOut([reply.stageRefId]);
    showGains(reply.reward, { queued: true });
    EventCenter.eventAll(CmdCode.MainTakePassReward, reply);
  }

  async requestMainTakePassRewardOneKey() {
    const { stageRefIds, reward } = await SocketClient.it.send(CmdCode.MainTakePassRewardOneKey);
    if (!stageRefIds.length) {
      UIHelper.showTips(Lang.fc10);
      return;
    }
    this.takeOut(stageRefIds);
    showGains(reward, { queued: true });
    EventCenter.eventAll(CmdCode.MainTakePassRewardOneKey);
  }

  private takeOut(stageRefIds: readonly number[]) {
    this.unTakeLevelRewardIds = this.unTakeLevelRewardIds.filter((id) => !stageRefIds.includes(id));
    checkBadge();
  }

  // ---- automatic play

  /** Switches automatic play on or off. The switch on the screen changes when the server has saved it. */
  changeAutoFight() {
    const value = MainLineAutoFightMgr.it.autoFight ? '0' : '1';
    CommonProxy.re.sendPlayerAppendInfoSave(AUTO_FIGHT, value);
  }

  /**
   * Turns automatic play on again after login if it was on before. It then waits until the player has taken a step by
   * hand.
   */
  private takeUpAutoFight() {
    this.updateAutoFight();
    if (MainLineAutoFightMgr.it.autoFight) MainLineAutoFightMgr.it.autoState = MainlineAutoFightState.Login;
  }

  private updateAutoFight() {
    MainLineAutoFightMgr.it.autoFight = CommonProxy.re.getValue(AUTO_FIGHT) === '1';
  }
}

/**
 * Shows the rewards of a story event in a message. Also lets each reward's icon fly to the counter that shows how many
 * of this item the player owns.
 */
export function tellGains(items: readonly ItemVO[]) {
  showGainTips(items);
  GameUtil.showItemCountFlyEffectByItemVO(items);
}

/**
 * Returns true if the player has already begun this outfit contest, and brings its dress-up screen back to the front.
 * Closes the dress-up screen of an earlier contest.
 */
function returnToContest(stageId: number | undefined) {
  const room = ViewMgr.it.getMediator('DressMainView');
  if (!room) return DialogViewManager.ins().isDialogInWaiting(['DressMainView']);
  const args = room.getArgs<'DressMainView'>();
  // Leaves the dress-up screen alone if another feature has opened it.
  if (args[3] !== MainlineEventClothes.NAME) return false;
  const isHers = args[1] === stageId;
  if (isHers) ViewMgr.it.pushByName('DressMainView', args);
  else ViewMgr.it.popByName('DressMainView');
  return isHers;
}

/**
 * Updates the story's badge. Gets the badge's controller by name, because files in `src/model/` must not import from
 * `src/game/`.
 */
const checkBadge = () =>
  (badgeControllers.get('mainlineCtrl') as { checkRedPoint?(): void } | undefined)?.checkRedPoint?.();
