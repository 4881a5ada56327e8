/** Main screen of the story (剧情): lists the chapters, the stages of one chapter, and the rewards to claim. */
import { ClothingSuitRefMgr } from '../../../core/config/ClothingSuitRefMgr';
import { CGuideUid } from '../../../core/defs/CGuideUid';
import { eBackgroundMusic } from '../../../core/defs/eBackgroundMusic';
import { eFnId } from '../../../core/defs/eFnId';
import { eGetWay } from '../../../core/defs/eGetWay';
import { eItem } from '../../../core/defs/eItem';
import { eSysType } from '../../../core/defs/eSysType';
import { MainlineAutoFightState } from '../../../core/defs/MainlineAutoFightState';
import { NotifyName } from '../../../core/defs/NotifyName';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { StringUtil } from '../../../core/util/StringUtil';
import { followTap, type List, type Node, NodeEvent, type PointerEvent, Tween, timer } from '../../../engine';
import { EventCenter } from '../../../framework/EventCenter';
import type { Reactions } from '../../../framework/Mediator';
import { RPMgr } from '../../../framework/RPMgr';
import type { CmdMainStageCompleteBC, CmdMainTakePassRewardRspMsg } from '../../../gen/proto/mainline_pb';
import type { ScreenName } from '../../../gen/screens';
import { MainlineChapterViewUI } from '../../../gen/ui/ui/mainline/MainlineChapterViewUI';
import { MainlineMapViewUI } from '../../../gen/ui/ui/mainline/MainlineMapViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { DialogViewManager } from '../../../mg/view/common/DialogViewManager';
import { buildAhead } from '../../../mg/view/common/layoutsAhead';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { OpenMgr } from '../../../model/funcOpen/OpenMgr';
import { GetWayMgr } from '../../../model/jump/GetWayMgr';
import { MainlineRewardClothesRefMgr } from '../../../model/mainline/config/MainlineRewardClothesRefMgr';
import { StageRefMgr } from '../../../model/mainline/config/StageRefMgr';
import { MainLineAutoFightMgr } from '../../../model/mainline/MainLineAutoFightMgr';
import { MainlineProxy } from '../../../model/mainline/MainlineProxy';
import { PathUtil } from '../../../runtime/assets/PathUtil';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { MainlineChapterItem } from './item/MainlineChapterItem';
import { MainlineLevelItem } from './item/MainlineLevelItem';
import { MainlineChapterEffect } from './MainlineChapterEffect';

declare global {
  interface ScreenArgs {
    MainlineChapterView: readonly [from?: unknown] | null | undefined;
  }
}

/** Higher than the number of any stage, so that `moveToLevel` scrolls to the end of the list. */
const END = 500;
const TASKS = 'MainTaskDialogView';
/** Dialogs that may open after a passed stage. The next stage or chapter is shown only after they are closed. */
const POP_UPS: readonly ScreenName[] = [
  'ItemRewardDialog',
  'IdentityPromoteDialog',
  'DressDetailView',
  'TalentGetDialog',
  'SoulmateUnlockDialog',
  'NewPlotDialog',
  'FuncOpenDialog',
  'LimitGiftDialog',
  'DyFirstChargeDialog',
];
const SECOND_GIFT = 'LimitGiftDialog1';
const LOOK = 500;
const SCROLL = 500;
const FRAMES = 3;
const PROGRESS = 174;

export class MainlineChapterView extends BaseMediator<MainlineChapterViewUI> {
  static override readonly NAME = 'MainlineChapterView';
  static override readonly fnId = eFnId.main;
  override readonly layout = MainlineChapterViewUI;
  protected override _isEventSwitch = true;

  private hasMovedToReward = false;
  /** 1 from the end of a chapter until the banner of the next chapter opens, otherwise 0. */
  private resLoadedMark = 0;
  /** Chapter whose banner still has to be shown, otherwise 0. */
  private effectChapterId = 0;
  private chapter = 0;
  private _curClothesInfo: number[] | null = null;

  /** Returns true, so that the open screen isn't built again when the player comes back from another screen. */
  override shows() {
    return true;
  }

  override onInitUI() {
    const { btnMemory, btnTips, btnOnekeyReceive, clothesImg, viewRes, listChapter, list } = this.view;
    this.fitItemsTopHeight = [viewRes, btnTips];
    btnMemory.on(NodeEvent.Tap, this, this.onMemory);
    btnTips.on(NodeEvent.Tap, this, () => UIHelper.showSysDescView(eSysType.mainline));
    btnOnekeyReceive.on(NodeEvent.Tap, this, this.claimAll);
    clothesImg.on(NodeEvent.Tap, this, this.onClothes);
    viewRes.dataSource = eItem.DIAMONDS;
    listChapter.itemRender = MainlineChapterItem;
    listChapter.renderHandler = (cell: MainlineChapterItem, index: number) => {
      cell.setData(index + 1);
      cell.select(index + 1 === this.chapter);
      cell.clickHandler = () => this.onListChapterSelected(index, true, cell);
    };
    list.itemRender = MainlineLevelItem;
    list.renderHandler = (cell: MainlineLevelItem, index: number) =>
      cell.setData(list.array[index], index, this.chapter - 1);
    EventCenter.ED.on(NotifyName.MAINLINE_ON_PASS_LEVEL, this, this.onPassed);
    this.update();
    this.setMusic(eBackgroundMusic.Mainline);
    timer.once(LOOK, this, this.showAwards);
    timer.once(LOOK, this, this.prepareMap);
  }

  /** Builds the layout of the story's map in advance, so that the map opens quickly on cheap phones, too. */
  private prepareMap() {
    if (ViewMgr.it.getTop() === this) buildAhead([MainlineMapViewUI]);
  }

  private showAwards() {
    const { autoState } = MainLineAutoFightMgr.it;
    if (autoState !== MainlineAutoFightState.OnGoing && autoState !== MainlineAutoFightState.AllFinished)
      MainLineAutoFightMgr.it.showAwardView();
  }

  // ---- chapters and stages

  private update(rebuilds = true) {
    const story = MainlineProxy.re;
    // The chapter after the current one is listed, too, but it is locked.
    const next = story.getCurrentChapterId() + 1;
    if (rebuilds) this.view.listChapter.array = story.getChapterIds().filter((chapter) => chapter <= next);
    const [chapter, level] = this.firstPlace();
    this._updateClothesItem();
    this.showClaims();
    this.showChapter(chapter);
    this.view.listChapter.scrollTo(Math.max(0, chapter - 2));
    timer.frameOnce(FRAMES, this, this.moveToLevel, [level]);
  }

  private get hasGifts() {
    return MainlineProxy.re.getUnTakeLevelRewardIds().length > 0;
  }

  /**
   * Returns the chapter and the stage to which the lists scroll. This is the current stage, but if the player has
   * opened this screen from the main task's dialog, the first call returns the stage of the first unclaimed reward.
   */
  private firstPlace(): [chapter: number, level: number] {
    const story = MainlineProxy.re;
    const waiting = story.getUnTakeLevelRewardIds();
    const isFromTask = this.getArgs<'MainlineChapterView'>()?.[0] === TASKS;
    if (isFromTask && !this.hasMovedToReward && waiting.length) {
      this.hasMovedToReward = true;
      const stage = StageRefMgr.it.getStageRefById(Math.min(...waiting));
      if (stage) return [stage.chapterRefId, stage.levelId];
    }
    return [story.getCurrentChapterId(), story.getCurrentLevelId()];
  }

  /** Scrolls until the card before the given stage is the first one on the screen. */
  private moveToLevel(level: number) {
    const { scrollBar, array, spaceX } = this.view.list;
    const step = 210 + spaceX;
    const before = level === 3 ? 1.5 : Math.min(Math.max(0, level - 2), array.length - 1);
    scrollBar.stop();
    Tween.clearAll(scrollBar);
    Tween.to(scrollBar, { value: Math.min(before * step, scrollBar.max) }, SCROLL);
  }

  private showChapter(chapter: number) {
    const { list, listChapter } = this.view;
    this.chapter = chapter;
    this.setTitle(StringUtil.format(Lang.p542, chapter));
    list.visible = true;
    list.array = MainlineProxy.re.getChapterRefsById(chapter) ?? [];
    listChapter.refresh();
  }

  onListChapterSelected(index: number, scrolls = true, cell?: MainlineChapterItem) {
    if (cell?.unlock) return UIHelper.showTips(cell.unlock);
    const chapter = index + 1;
    const story = MainlineProxy.re;
    this.showChapter(chapter);
    if (scrolls) this.moveToLevel(chapter === story.getCurrentChapterId() ? story.getCurrentLevelId() : END);
    return undefined;
  }

  // ---- buttons

  private onMemory({ target }: PointerEvent) {
    ViewMgr.it.pushFrom(target, 'MainlineMemoryView');
  }

  private claimAll() {
    MainlineProxy.re.requestMainTakePassRewardOneKey();
  }

  private showClaims() {
    RPMgr.setIcon(MainlineProxy.re.hasReward(), this.view.btnOnekeyReceive);
  }

  // ---- suit that the stages give as a reward

  private _updateClothesItem(force = false) {
    const { clothesImg, imgSuit, imgStar, lbSuit, imgProgress, lbSuitCount } = this.view;
    const info = OpenMgr.checkOpenId(eFnId.mainlineClothes) ? MainlineRewardClothesRefMgr.it.getCurclothesInfo() : null;
    const [suitId = 0, ...collected] = info ?? [];
    const suit = ClothingSuitRefMgr.it.getClothingSuitRefById(suitId);
    const isDone = !force && MainlineRewardClothesRefMgr.it.getIsAll(suitId, collected.length);
    this._curClothesInfo = info;
    clothesImg.visible = !!suit && !isDone;
    if (!suit) return;
    const count = suit.clothingRefIds.length;
    imgSuit.skin = PathUtil.getDressSuitIconPathByRef(suit);
    imgStar.skin = `ui/common/newStar_h_0${suit.star}.png`;
    imgStar.x = 259.5 - (30 * suit.star) / 2;
    lbSuit.text = suit.name;
    lbSuitCount.text = `${collected.length}/${count}`;
    imgProgress.width = (PROGRESS * collected.length) / count;
  }

  private onClothes(event: PointerEvent) {
    if (OpenMgr.checkTipsOpen(eFnId.mainlineClothes, event))
      GetWayMgr.it.pushMediatorOfIdWithoutArgs(eGetWay.mainlineClothes, event, this._curClothesInfo);
  }

  // ---- notifications

  protected override readonly reactions: Reactions = {
    [CmdCode.MainGetCurrentStage]: () => this.update(),
    [CmdCode.MainTakePassReward]: (reply) => this.onClaimed(reply),
    [CmdCode.MainTakePassRewardOneKey]: () => this.onClaimed(),
    [CmdCode.MainStageCompleteBc]: (body) => this.onCompleted(body),
    // When automatic play continues, redraws the cards: the current stage's card then opens its stage by itself.
    [NotifyName.MAINLINE_AUTO_FIGHT_UPDATE_STATE]: () => MainLineAutoFightMgr.it.canAutoFight && this.update(false),
    [NotifyName.MAINLINE_START_LEVEL]: () => {
      this.resLoadedMark = 0;
    },
  };

  private onClaimed(reply?: CmdMainTakePassRewardRspMsg) {
    const { clothesImg, list, listChapter } = this.view;
    const piece = reply && MainlineRewardClothesRefMgr.it.getRefByStage(reply.stageRefId);
    if (piece && clothesImg.visible) {
      const target = GameUtil.localToGlobal(clothesImg, clothesImg.width / 2, clothesImg.height / 2);
      GameUtil.showItemCountFlyEffect(piece.clothingRefId, 1, target);
    }
    list.refresh();
    listChapter.refresh();
    this.showClaims();
    this._updateClothesItem(true);
    // The list was at the unclaimed rewards. When all are claimed, it scrolls to the current stage.
    if (this.hasMovedToReward && !this.hasGifts) this.update(false);
  }

  /**
   * After the last stage of a chapter, shows the banner of the next chapter as soon as all other dialogs are closed.
   */
  private onCompleted({ stageRefId }: CmdMainStageCompleteBC) {
    const stage = StageRefMgr.it.getStageRefById(stageRefId);
    const next = stage && StageRefMgr.it.getStageRefById(stage.nextStageRefId);
    if (!next || next.chapterRefId === stage.chapterRefId) return;
    this.effectChapterId = next.chapterRefId;
    timer.loop(LOOK, this, this.waitForBanner);
  }

  private waitForBanner() {
    if (DialogViewManager.ins().isDialogInWaiting(POP_UPS) || !this.resLoadedMark || !this.effectChapterId) return;
    timer.clear(this, this.waitForBanner);
    this.resLoadedMark = 0;
    this.presentChapter(this.effectChapterId);
  }

  private presentChapter(chapter: number) {
    const story = MainlineProxy.re;
    story.isChapterEffect = true;
    // Blocks taps until the reply: otherwise the banner could cover a stage that the player starts meanwhile.
    followTap(true);
    story.requestSceneInfo().finally(() => {
      if (this._isClose) return;
      this.update();
      ViewMgr.it.push(MainlineChapterEffect, [chapter]);
      this.effectChapterId = 0;
    });
  }

  override onFront() {
    super.onFront();
    timer.once(LOOK, this, this.prepareMap);
    const story = MainlineProxy.re;
    if (!story.isChapterEffect) return;
    // The new chapter's banner has closed. Redraws the list, so that the first stage's card grows in an animation.
    story.isChapterEffect = false;
    this.view.list.refresh();
  }

  private onPassed(endsChapter: boolean) {
    if (!endsChapter || MainlineProxy.re.isAllFinished()) return timer.loop(LOOK, this, this.waitForPopUps);
    this.resLoadedMark = 1;
    // Only a few pop-ups may open in a row. Counts the new chapter's banner as one of them.
    DialogViewManager.ins().countOneMore();
  }

  private waitForPopUps() {
    if (DialogViewManager.ins().isDialogInWaiting([...POP_UPS, SECOND_GIFT])) return;
    timer.clear(this, this.waitForPopUps);
    this.update();
  }

  // ---- new-player guide and closing

  getLevelItem = (index: number) => this.view.list.getCell<MainlineLevelItem>(index);
  getLevelItemReward = (index: number) => this.getLevelItem(index)?.imgBox ?? null;
  getChapterItem = (index: number) => this.view.listChapter.getCell<MainlineChapterItem>(index);

  /**
   * Control at which the new-player guide points: usually the current stage's card. If the list has scrolled to
   * unclaimed rewards, it is the button that claims them all.
   */
  private get nextToTap() {
    if (this.hasMovedToReward && this.hasGifts) return this.view.btnOnekeyReceive;
    return this.getLevelItem(this.placeOfCurrent);
  }

  /** Index of the current stage's card, -1 if another chapter is selected. */
  private get placeOfCurrent() {
    const story = MainlineProxy.re;
    if (this.chapter !== story.getCurrentChapterId()) return -1;
    return this.view.list.array.findIndex(({ levelId }) => levelId === story.getCurrentLevelId());
  }

  getListChapterScrollTo(index: number) {
    this.view.listChapter.scrollTo(index);
  }

  getListScrollTo(index: number) {
    this.view.list.scrollTo(index);
  }

  /** Selects a chapter and scrolls to one of its cards. */
  guidInitItem(_uid: number, chapterIndex: number, index: number) {
    this.onListChapterSelected(chapterIndex, false);
    this.getListScrollTo(index);
  }

  override collectGuideNode() {
    const { uid13, uid30, uid41, uid141, uid142, uid15, uid31, uid43, uid78, uid75, uid16 } = CGuideUid;
    const { uid104, uid105, uid106, uid107, uid108, uid109, uid139, uid140 } = CGuideUid;
    const { uid149, uid150, uid151, uid152, uid153, uid205 } = CGuideUid;
    const scrolled = (list: List, index: number, find: () => Node | null) => () => {
      list.scrollTo(index);
      return find();
    };
    const { list, listChapter } = this.view;
    for (const [index, uid] of [uid13, uid30, uid41, uid141, uid142].entries())
      this.setGuideUI(uid, () => this.getLevelItem(index));
    for (const [index, uid] of [uid15, uid31, uid43, uid78].entries())
      this.setGuideUI(uid, () => this.getLevelItemReward(index));
    this.setGuideUI(
      uid75,
      scrolled(list, 4, () => this.getLevelItemReward(4)),
    );
    this.setGuideUI(uid205, () => this.nextToTap);
    this.setGuideUI(uid16, this.view.btnBack);
    for (const [index, uid] of [uid104, uid105, uid106, uid107, uid108, uid109, uid139, uid140].entries())
      this.setGuideUI(
        uid,
        scrolled(listChapter, index, () => this.getChapterItem(index)),
      );
    for (const [index, uid] of [uid149, uid150, uid151, uid152, uid153].entries()) {
      this.setGuideUI(uid, () => {
        this.guidInitItem(uid, index, 4);
        return this.getLevelItemReward(4);
      });
    }
  }

  override onClose() {
    super.onClose();
    Tween.clearAll(this.view.list.scrollBar);
    ViewMgr.it.popByName('MainlineMapView');
    ViewMgr.it.popByName(MainlineChapterEffect.NAME);
    MainlineProxy.re.isChapterEffect = false;
    this._curClothesInfo = null;
  }
}
