/**
 * Automatic play of the story (超级加速): walks, answers story events and fights while the player does other things. It
 * stops if it can't continue.
 */
import { eItem } from '../../core/defs/eItem';
import { MainlineAutoFightState as State } from '../../core/defs/MainlineAutoFightState';
import { MainlineEventType } from '../../core/defs/MainlineEventType';
import { MainlineLevelType } from '../../core/defs/MainlineLevelType';
import { NotifyName } from '../../core/defs/NotifyName';
import { Lang } from '../../core/text/Lang';
import { callByName } from '../../framework/callByName';
import { EventCenter } from '../../framework/EventCenter';
import { single } from '../../framework/single';
import { ViewMgr } from '../../mg/view/common/ViewMgr';
import { UIHelper } from '../../mg/view/tips/UIHelper';
import { CmdOptEnum } from '../../runtime/net/protocol/enums';
import { DressUtil } from '../dress/DressUtil';
import { FightProxy } from '../fight/FightProxy';
import { ItemProxy } from '../item/ItemProxy';
import { ItemUtils } from '../item/ItemUtils';
import { ItemVO } from '../item/ItemVO';
import { GlobalData } from '../player/GlobalData';
import { TalentProxy } from '../talent/TalentProxy';
import { StageEventRefMgr } from './config/StageEventRefMgr';
import type { StageRef } from './config/StageRefMgr';
import { MainlineEventHandler } from './MainlineEventHandler';
import { MainlineProxy } from './MainlineProxy';
import { nextStepPrice } from './nextStepPrice';

const AWARDS = 'MainLineAutoFightAwardView';
const CHAPTERS = 'MainlineChapterView';
/** Screens on which the player plays the story by hand. Automatic play waits until they are closed. */
const OWN_SCREENS = ['DressResultView', 'FightView', 'NewPlotDialog'];
/** How often a step may fail before automatic play stops. */
const MOST_REFUSALS = 3;

export class MainLineAutoFightMgr {
  static get it() {
    return single(this);
  }

  inMainLineView = false;
  inDressView = false;
  isDressEvent = false;
  awardList: ItemVO[] = [];
  private isOn = false;
  private state = State.OnGoing;
  /** Step for which `checkEvent()` is waiting, or null. */
  private running: Promise<unknown> | null = null;
  /** Where the story was when a step failed the last time, and how many steps have failed there. */
  private place = '';
  private refusals = 0;

  get autoFight() {
    return this.isOn;
  }

  set autoFight(isOn: boolean) {
    if (isOn === this.isOn) return;
    this.isOn = isOn;
    // Forgets why automatic play stopped the last time.
    if (isOn) this.state = State.OnGoing;
    this.startAfresh();
    EventCenter.eventAll(NotifyName.MAINLINE_AUTO_FIGHT);
  }

  get autoState() {
    return this.state;
  }

  set autoState(state: State) {
    if (state === this.state) return;
    this.state = state;
    if (state === State.OnGoing) this.startAfresh();
    EventCenter.eventAll(NotifyName.MAINLINE_AUTO_FIGHT_UPDATE_STATE);
  }

  /** Forgets earlier failures, and a step to which the server may never reply. */
  private startAfresh() {
    this.running = null;
    this.place = '';
  }

  /** True while the new-player guide points at a control and waits until the player taps it. */
  get isGuide() {
    return !!callByName('GuideMgr', 'isRunning');
  }

  get canAutoFight() {
    return this.isOn && this.state === State.OnGoing && !this.isGuide;
  }

  /** True if automatic play is running and the map is closed. No screens open for story events then. */
  get isOffMap() {
    return this.canAutoFight && !this.inMainLineView;
  }

  /**
   * True while the map is closed and automatic play is waiting for the server. If the player gets a new talent (staff
   * member) at that time, no dialog opens.
   */
  get isAnswering() {
    return this.isOffMap && (!!this.running || FightProxy.re.isRequestFight);
  }

  clear() {
    this.isOn = this.inMainLineView = this.inDressView = this.isDressEvent = false;
    this.state = State.OnGoing;
    this.startAfresh();
    this.clearAwardList();
  }

  // ---- rewards from automatic play

  updateAwardList(items: readonly ItemVO[]) {
    // Copies the items, because other screens still show the originals, and `addItem()` changes the counts.
    const copies = items.map(({ itemRefId, count }) => new ItemVO(itemRefId, count));
    ItemUtils.addItem(this.awardList, copies);
  }

  clearAwardList() {
    this.awardList = [];
  }

  showAwardView() {
    if (this.awardList.length) ViewMgr.it.pushByName(AWARDS);
  }

  /** Returns true if a dialog has to close by itself, because automatic play has opened it. */
  checkAutoClose(from: unknown) {
    return from === MainlineProxy.NAME && this.canAutoFight;
  }

  // ---- steps, story events and battles

  /**
   * Stops automatic play at the end of the story, or if the player's level is too low for the chapter. Continues it
   * once the player can go on.
   */
  updateAutoFightRef() {
    if (!this.isOn) return;
    const isEnd = MainlineProxy.re.isAllFinished();
    const needsLevel = !isEnd && !MainlineProxy.re.chapterUnlock().unlock;
    if (isEnd) this.autoState = State.AllFinished;
    else if (needsLevel) this.autoState = State.Level;
    else if (this.state === State.Level || this.state === State.AllFinished) this.autoState = State.OnGoing;
  }

  /** Takes the next step on the map, if the map is open. */
  doForward() {
    callByName('MainlineMapView', 'walkOn');
  }

  /**
   * Has to be called when the server has refused a step of the story, or hasn't answered. Loads the player's progress,
   * because the server may have taken the step nevertheless. The story then continues from there. Otherwise, only
   * automatic play repeats the step, and stops if it has failed several times.
   */
  async onRefused(): Promise<void> {
    // At logout, all screens close, and the requests that they send fail.
    if (!GlobalData.isPlayer) return;
    const story = MainlineProxy.re;
    const event = story.getCurrentEvent();
    const place = `${story.getCurrentRefId()} ${story.getCurrentLevelStep()} ${!!event && !event.pass}`;
    if (place !== this.place) this.refusals = 0;
    this.place = place;
    if (++this.refusals < MOST_REFUSALS) {
      await story.requestSceneInfo(!this.canAutoFight).catch(() => this.onRefused());
      return;
    }
    // Counts anew after the player's next tap.
    this.place = '';
    if (!this.canAutoFight) return;
    this.autoState = State.Interrupted;
    // The line about automatic play is hidden while a boss or the chapter screen is shown.
    UIHelper.showTips(Lang.c45 + Lang.p523);
  }

  /**
   * Continues the automatic play of the story while the story's map is closed: takes a step, answers a story event, or
   * passes a stage that has no steps.
   */
  async checkEvent() {
    this.updateAutoFightRef();
    // Checks `isRequestFight` too, because a battle is requested long before its replay opens.
    if (!this.isOffMap || this.running || this.inDressView || FightProxy.re.isRequestFight) return;
    if (OWN_SCREENS.some((name) => ViewMgr.it.getMediator(name))) return;
    // Waits while the player sees the dress-up screen. Continues if another screen covers it, because the dress-up
    // screen can stay open in the background for a long time.
    if (ViewMgr.it.getMediator('DressMainView')?.isVisible()) return;
    const stage = MainlineProxy.re.getCurrentChapterRef();
    if (!stage) return;
    // If the chapter screen is open, it starts the next stage by itself, unless that is an outfit contest.
    if (stage.type !== MainlineLevelType.Clothes && ViewMgr.it.getMediator(CHAPTERS)) return;
    const step = this.goOn(stage);
    this.running = step;
    try {
      await step;
    } catch {
      // The player has already seen the error message. The next call tries again.
      if (this.running === step) await this.onRefused();
    }
    // Does nothing if automatic play has been started again in the meantime.
    if (this.running === step) this.running = null;
  }

  private async goOn(stage: StageRef) {
    const story = MainlineProxy.re;
    const event = story.getCurrentEvent();
    if (event && !event.pass) return this.answer(event.eventType, event.eventId, stage);
    if (event) story.clearCurrentEvent();
    if (!event && !story.getCurrentLevelStep()) await story.requestMainBeginStage(stage.stageRefId);
    if (stage.type === MainlineLevelType.Clothes) return this.contest(stage);
    if (stage.type === MainlineLevelType.Dialog) {
      await story.requestMainDialogStage();
      return story.handlePassLevel(stage.stageRefId);
    }
    if (ItemProxy.re.getCount(eItem.DOLLAR) >= (nextStepPrice()?.price ?? 0)) return story.requestForward();
    this.autoState = State.MoneyNotEnough;
    return undefined;
  }

  private async answer(type: MainlineEventType, eventId: number, stage: StageRef) {
    const story = MainlineProxy.re;
    if (type === MainlineEventType.DECISION) await story.requestOptSelect(CmdOptEnum.A);
    else if (type === MainlineEventType.DISPATCH) await this.send(eventId);
    else if (type === MainlineEventType.BOSS) return this.fight(stage);
    else this.updateAwardList(ItemUtils.server2itemList(story.getCurrentEvent()?.reply?.reward));
    return story.clearCurrentEvent();
  }

  /** Sends the talent (staff member) with the best chance of success: the one with the most power for this mission. */
  private async send(eventId: number) {
    const event = StageEventRefMgr.it.getStageEventRefById(eventId);
    const chance = (id: number) => (event ? MainlineProxy.re.getDispatchPowerAndRate(id, event).power : 0);
    const [best] = TalentProxy.re.getTalentRefIds().sort((a, b) => chance(b) - chance(a));
    if (best) await MainlineProxy.re.requestMainTalentSelect(best);
  }

  /**
   * Fights a boss during automatic play. `FightView` skips the battle's replay, and the dialog with the result closes
   * by itself.
   */
  private fight({ stageRefId }: StageRef) {
    MainlineEventHandler.start((hasWon: boolean) => {
      if (!hasWon) return;
      MainlineProxy.re.clearCurrentEvent();
      MainlineProxy.re.handlePassLevel(stageRefId);
    });
  }

  private async contest({ clothingStageRefId, stageRefId }: StageRef) {
    const best = DressUtil.getBestList(clothingStageRefId);
    const { info } = await MainlineProxy.re.requestMainClothingBattle(best.map(({ refId }) => refId));
    if (info?.star) MainlineProxy.re.handlePassLevel(stageRefId);
  }
}
