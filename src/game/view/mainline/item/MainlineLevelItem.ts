/** Card of a stage in the story, with its description and its reward. A tap opens the stage. */
import { eItem } from '../../../../core/defs/eItem';
import { MainlineEventType } from '../../../../core/defs/MainlineEventType';
import { MainlineLevelType } from '../../../../core/defs/MainlineLevelType';
import { NotifyName } from '../../../../core/defs/NotifyName';
import { Lang } from '../../../../core/text/Lang';
import { StringUtil } from '../../../../core/util/StringUtil';
import { ShakeUtils } from '../../../../core/util/wobble';
import { Label, NodeEvent, type PointerEvent, Tween, timer } from '../../../../engine';
import { AppFacade } from '../../../../framework/AppFacade';
import { host } from '../../../../framework/host';
import { RPMgr } from '../../../../framework/RPMgr';
import { MainlineLevelItemUI } from '../../../../gen/ui/ui/mainline/MainlineLevelItemUI';
import { DialogViewManager } from '../../../../mg/view/common/DialogViewManager';
import { ViewMgr } from '../../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import { ItemVO } from '../../../../model/item/ItemVO';
import type { StageRef } from '../../../../model/mainline/config/StageRefMgr';
import { MainLineAutoFightMgr } from '../../../../model/mainline/MainLineAutoFightMgr';
import { MainlineProxy } from '../../../../model/mainline/MainlineProxy';
import { PathUtil } from '../../../../runtime/assets/PathUtil';

/**
 * Draws a stage as locked, current or passed, depending on how its id compares with the player's
 * current stage. `setData` stores the stage and its position, and `update` draws everything again
 * from them and from `MainlineProxy`, so a later call shows new progress. Taps and the timer of
 * automatic play both end in `openView`, which checks the card's position against the progress
 * before it starts the stage. The reward box has its own path: it claims a waiting reward, or else
 * shows what is inside.
 */
const plot = (name: string) => `ui/plot/${name}.png`;
/** Heights of a card, and of the current stage's card, in layout pixels. */
const [CARD, GROWN] = [900, 1095];
/**
 * Top offset of the content in a normal card and in a grown one.
 */
const [CONTENT, AT_TOP] = [40, 20];
/**
 * Duration of both growth tweens, so that the card and its content arrive together.
 */
const GROWTH = 500;
/** Milliseconds until the card opens its stage in automatic play. */
const OPENS_ITSELF = 200;
/**
 * Event types without an entry have no mark, and `showCard` hides the icon for them.
 */
const marks: Partial<Record<number, string>> = {
  [MainlineEventType.BOSS]: plot('fontui_plot_icon_type_02'),
  [MainlineEventType.CLOTHES]: plot('fontui_plot_icon_type_01'),
};

export class MainlineLevelItem extends MainlineLevelItemUI {
  private stage!: StageRef;
  /**
   * Both positions count from 0. `openView` adds 1 before it compares them with level and chapter.
   */
  private index = 0;
  private tab = 0;

  constructor() {
    super();
    this.boxCard.on(NodeEvent.Tap, this, this.openView);
    this.imgBox.on(NodeEvent.Tap, this, this.onBox);
    this.btnMinWang.on(NodeEvent.Tap, this, this.showRenown);
    for (const lock of [this.imgLock, this.boxLock]) lock.on(NodeEvent.Tap, this, this.onLock);
  }

  setData(stage: StageRef, index: number, tab: number) {
    this.stage = stage;
    this.index = index;
    this.tab = tab;
    this.update();
  }

  private get place(): [chapter: number, level: number] {
    return [this.stage.chapterRefId, this.stage.levelId];
  }

  private get isCurrent() {
    return this.stage.stageRefId === MainlineProxy.re.getCurrentRefId();
  }

  private get reward() {
    return ItemUtils.design2itemList(this.stage.boxReward);
  }

  update() {
    const { stage, isCurrent } = this;
    const story = MainlineProxy.re;
    // Relies on ids that grow along the story: if the current stage is 103, then 102 is open and
    // 104 is locked.
    const isLocked = stage.stageRefId > story.getCurrentRefId();
    const { unlock, ref } = story.chapterUnlock(stage.chapterRefId);
    // Only the current stage asks for a higher level. Later stages just show their lock, even if
    // their chapter has a condition too.
    const needsLevel = isCurrent && !unlock;
    this.imgFrame.skin = plot(isLocked ? 'scale9_plot_window_00_1' : 'scale9_plot_window_00');
    this.boxContent.visible = !isLocked;
    this.imgLock.visible = this.boxLock.visible = this.boxVeil.visible = isLocked;
    this.showCard(needsLevel);
    this.showReward();
    this.boxLevelLock.visible = needsLevel;
    this.labLevel.text = String(ref?.identityId ?? 0);
    this.grow(isCurrent && !story.isAllFinished());
    // Drops a start that an earlier `update` has planned, because the card may show another stage
    // by now or automatic play may be off.
    timer.clear(this, this.openAlone);
    if (isCurrent && MainLineAutoFightMgr.it.canAutoFight && stage.type !== MainlineLevelType.Clothes)
      this.delayOpenView();
  }

  private showCard(needsLevel: boolean) {
    const { stage, isCurrent } = this;
    const mark = marks[MainlineProxy.re.getLevelType(...this.place)];
    this.lbLevel.text = this.lbVeiled.text = this.place.join('-');
    this.lbCondition.text = Lang.c34;
    this.txtName.text = stage.name;
    this.imgHead.skin = this.imgVeiled.skin = PathUtil.getPaintingHeadBase(stage.levelIcon);
    this.imgHead.scale.set(isCurrent ? 1.4 : 1);
    this.imgHeadBg.scale.set(isCurrent ? 1.2 : 1);
    this.imgHeadBg.skin = plot(isCurrent ? 'plot_img_05' : 'plot_img_04');
    this.imgBadge.skin = plot(isCurrent ? 'plot_img_02' : 'plot_img_01');
    this.imgType.skin = mark ?? '';
    // The level condition takes the place of the mark, and in the next line of the portrait and
    // the description.
    this.imgType.visible = !!mark && !needsLevel;
    this.imgHead.visible = this.imgHeadBg.visible = this.boxDesc.visible = !needsLevel;
    this.imgSelect.visible = isCurrent;
    this.showDesc(stage.levelDesc);
  }

  /** Writes the description in columns, from right to left. */
  private showDesc(text: string) {
    const length = host.isNative ? 9 : 11;
    // A text of 25 characters with 11 per column gives 3 columns of 11, 11 and 3 characters. An
    // empty text gives none.
    const columns = Array.from({ length: Math.ceil(text.length / length) }, (_, index) =>
      text.slice(index * length, (index + 1) * length),
    );
    this.boxDesc.destroyChildren();
    for (const column of columns.reverse()) {
      // A line break between the characters makes the label run from top to bottom.
      const label = Object.assign(new Label([...column].join('\n')), { fontSize: 24, color: '#5a3a22' });
      this.boxDesc.addChild(label);
    }
  }

  private showReward() {
    const story = MainlineProxy.re;
    // Only the first item is displayed. An empty reward clears the icon and the count.
    const [item] = this.reward;
    const isWaiting = story.hasLevelReward(...this.place);
    this.imgBox.skin = item?.getItemIcon() ?? '';
    this.lbCount.text = item && item.count > 1 ? `x${item.count}` : '';
    this.imgTake.visible = story.isTakeReward(...this.place);
    RPMgr.setIcon(isWaiting, this.boxReward);
    // `update` also runs for a box that was shaking before, so the shake has to be ended here.
    if (isWaiting) ShakeUtils.shake(this.imgBox, -3, 5);
    else ShakeUtils.stopShake(this.imgBox);
  }

  /** Makes the current stage's card taller than the others. */
  private grow(isGrown: boolean) {
    const { boxCard, boxContent } = this;
    // Running tweens would go on changing the height and the offset after they are set below.
    for (const node of [boxCard, boxContent]) Tween.clearAll(node);
    // A card that already has its full height doesn't grow again at each update. During the
    // chapter effect the card keeps its normal height, and a later call can let it grow.
    const isMoving = isGrown && !MainlineProxy.re.isChapterEffect && boxCard.height !== GROWN;
    if (!isMoving) {
      boxCard.height = isGrown && !MainlineProxy.re.isChapterEffect ? GROWN : CARD;
      boxContent.top = isGrown ? AT_TOP : CONTENT;
      return;
    }
    Tween.to(boxCard, { height: GROWN }, GROWTH, { ease: 'backOut' });
    Tween.to(boxContent, { top: AT_TOP }, GROWTH, { ease: 'backOut' });
  }

  // ---- opening the stage

  delayOpenView() {
    timer.once(OPENS_ITSELF, this, this.openAlone);
  }

  /**
   * Opens the stage in automatic play. Waits while a dialog is above the chapters, and does nothing if another screen
   * hides them.
   */
  private openAlone() {
    const chapters = ViewMgr.it.getMediator('MainlineChapterView');
    // Asked again at each try, because automatic play can end or the screen can close during the
    // wait.
    if (!chapters?.isVisible() || !MainLineAutoFightMgr.it.canAutoFight) return;
    if (ViewMgr.it.getTop() === chapters) this.openView();
    else this.delayOpenView();
  }

  openView() {
    const story = MainlineProxy.re;
    const [current, level] = [story.getCurrentChapterId(), story.getCurrentLevelId()];
    // A card with tab 1 and index 2 is chapter 2, level 3.
    const [chapter, own] = [this.tab + 1, this.index + 1];
    // Comes first, so that a finished story gets its own message and not the one for a passed
    // stage.
    if (story.isAllFinished()) return UIHelper.showTips(Lang.p551);
    if (current !== chapter) return UIHelper.showTips(current > chapter ? Lang.p552 : Lang.p553);
    if (level < own) return UIHelper.showTips(Lang.p554);
    // A passed stage isn't started again. Unlike the other refusals, this one also requests the
    // scene info.
    if (level > own) {
      UIHelper.showTips(Lang.p552);
      return void story.requestSceneInfo();
    }
    // Needs no chapter id, because the checks above leave only cards of the current chapter.
    const { unlock, ref } = story.chapterUnlock();
    if (!unlock) return UIHelper.showTips(StringUtil.format(Lang.z28, ref?.identityId ?? 0));
    story.checkShowBeginDialog();
    AppFacade.it.eventAll(NotifyName.GuideFirstGotoChapter, story.getCurrentRefId());
    return undefined;
  }

  // ---- reward

  private onBox(event: PointerEvent) {
    event.stopPropagation();
    const story = MainlineProxy.re;
    if (story.hasLevelReward(...this.place)) return void this.claim();
    // Only a reward that is already taken, while `isGuide` is set, leaves the tap without effect.
    if (!story.isTakeReward(...this.place) || !MainLineAutoFightMgr.it.isGuide) this.showDetail();
    return undefined;
  }

  /** Claims the reward. If a talent (staff member) is part of it, a dialog introduces the talent. */
  private async claim() {
    // Read before the wait, because `setData` can give this card another stage while the request
    // is running.
    const talentId = MainlineProxy.re.getTalentId(this.reward);
    try {
      await MainlineProxy.re.requestMainReward(...this.place);
      if (talentId) DialogViewManager.ins().push('TalentGetDialog', [talentId]);
    } catch {
      // The reward can still be claimed, and the player has already seen the error message.
    }
  }

  private onLock(event: PointerEvent) {
    // Ends the tap here, so that no parent node handles it as well.
    event.stopPropagation();
    this.showDetail();
  }

  private showDetail() {
    const [item] = this.reward;
    if (item) ItemUtils.showCustomItemDetail(item);
  }

  private showRenown(event: PointerEvent) {
    event.stopPropagation();
    UIHelper.showItemGetWay(new ItemVO(eItem.RENOWN, ItemUtils.getResItemNum(eItem.RENOWN)));
  }

  override destroy() {
    // The shake and the tweens have to end before the nodes are destroyed, or they would go on
    // changing them.
    ShakeUtils.stopShake(this.imgBox);
    for (const node of [this.boxCard, this.boxContent]) Tween.clearAll(node);
    super.destroy();
  }
}
