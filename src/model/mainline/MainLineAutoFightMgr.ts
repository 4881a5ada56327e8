/** Plays the story on while the player does other things: walks, answers events, fights, and stops when it can't go on. */
import { eItem } from '../../core/defs/eItem';
import { MainlineAutoFightState as State } from '../../core/defs/MainlineAutoFightState';
import { MainlineEventType } from '../../core/defs/MainlineEventType';
import { MainlineLevelType } from '../../core/defs/MainlineLevelType';
import { NotifyName } from '../../core/defs/NotifyName';
import { callByName } from '../../framework/callByName';
import { EventCenter } from '../../framework/EventCenter';
import { single } from '../../framework/single';
import { ViewMgr } from '../../mg/view/common/ViewMgr';
import { CmdOptEnum } from '../../runtime/net/protocol/enums';
import { DressUtil } from '../dress/DressUtil';
import { FightProxy } from '../fight/FightProxy';
import { ItemProxy } from '../item/ItemProxy';
import { ItemUtils } from '../item/ItemUtils';
import { ItemVO } from '../item/ItemVO';
import { TalentProxy } from '../talent/TalentProxy';
import { StageEventRefMgr } from './config/StageEventRefMgr';
import type { StageRef } from './config/StageRefMgr';
import { MainlineEventHandler } from './MainlineEventHandler';
import { MainlineProxy } from './MainlineProxy';
import { nextStepPrice } from './nextStepPrice';

const AWARDS = 'MainLineAutoFightAwardView';
const CHAPTERS = 'MainlineChapterView';
/** Where she plays the story herself. */
const OWN_SCREENS = ['DressResultView', 'FightView', 'NewPlotDialog'];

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
  /** An answer is on its way. */
  private isBusy = false;

  get autoFight() {
    return this.isOn;
  }

  set autoFight(isOn: boolean) {
    if (isOn === this.isOn) return;
    this.isOn = isOn;
    // Switched on by hand, it begins anew.
    if (isOn) this.state = State.OnGoing;
    EventCenter.eventAll(NotifyName.MAINLINE_AUTO_FIGHT);
  }

  get autoState() {
    return this.state;
  }

  set autoState(state: State) {
    if (state === this.state) return;
    this.state = state;
    EventCenter.eventAll(NotifyName.MAINLINE_AUTO_FIGHT_UPDATE_STATE);
  }

  /** A step of the guide waits for the player. */
  get isGuide() {
    return !!callByName('GuideMgr', 'isRunning');
  }

  get canAutoFight() {
    return this.isOn && this.state === State.OnGoing && !this.isGuide;
  }

  /** It answers events without their screens. */
  get isOffMap() {
    return this.canAutoFight && !this.inMainLineView;
  }

  /** What the server tells now comes with an answer of its own. */
  get isAnswering() {
    return this.isOffMap && (this.isBusy || FightProxy.re.isRequestFight);
  }

  clear() {
    this.isOn = this.inMainLineView = this.inDressView = this.isDressEvent = this.isBusy = false;
    this.state = State.OnGoing;
    this.clearAwardList();
  }

  // ---- what it brought

  updateAwardList(items: readonly ItemVO[]) {
    // Stacks of its own: those that came are still being shown, and must not grow with the sum.
    const copies = items.map(({ itemRefId, count }) => new ItemVO(itemRefId, count));
    ItemUtils.addItem(this.awardList, copies);
  }

  clearAwardList() {
    this.awardList = [];
  }

  showAwardView() {
    if (this.awardList.length) ViewMgr.it.pushByName(AWARDS);
  }

  /** Whether a dialog that the story opened has to close by itself. */
  checkAutoClose(from: unknown) {
    return from === MainlineProxy.NAME && this.canAutoFight;
  }

  // ---- going on

  /** She stands somewhere else than before: looks whether the way ends here. */
  updateAutoFightRef() {
    if (!this.isOn) return;
    const isEnd = MainlineProxy.re.isAllFinished();
    const needsLevel = !isEnd && !MainlineProxy.re.chapterUnlock().unlock;
    if (isEnd) this.autoState = State.AllFinished;
    else if (needsLevel) this.autoState = State.Level;
    else if (this.state === State.Level || this.state === State.AllFinished) this.autoState = State.OnGoing;
  }

  /** On the map. */
  doForward() {
    callByName('MainlineMapView', 'walkOn');
  }

  /** Off the map: one thing at a time. */
  async checkEvent() {
    this.updateAutoFightRef();
    // A battle is under way from its request on, long before its replay opens.
    if (!this.isOffMap || this.isBusy || this.inDressView || FightProxy.re.isRequestFight) return;
    if (OWN_SCREENS.some((name) => ViewMgr.it.getMediator(name))) return;
    // What she dresses for beside the story may wait below other pages for long.
    if (ViewMgr.it.getMediator('DressMainView')?.isVisible()) return;
    const stage = MainlineProxy.re.getCurrentChapterRef();
    if (!stage) return;
    // Among the chapters each level's card opens itself, but not a contest's.
    if (stage.type !== MainlineLevelType.Clothes && ViewMgr.it.getMediator(CHAPTERS)) return;
    this.isBusy = true;
    try {
      await this.goOn(stage);
    } catch {
      // The player has been told why; the next call tries again.
    } finally {
      this.isBusy = false;
    }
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

  /** The talent with the best chances. */
  private async send(eventId: number) {
    const event = StageEventRefMgr.it.getStageEventRefById(eventId);
    const chance = (id: number) => (event ? MainlineProxy.re.getDispatchPowerAndRate(id, event).power : 0);
    const [best] = TalentProxy.re.getTalentRefIds().sort((a, b) => chance(b) - chance(a));
    if (best) await MainlineProxy.re.requestMainTalentSelect(best);
  }

  /** The replay skips to its result, and that closes by itself. */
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
