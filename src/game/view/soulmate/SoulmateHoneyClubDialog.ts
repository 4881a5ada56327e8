/**
 * Screen with the chapters of a soulmate's story (蜜会). Players read dialogues, and win stars in contests where their
 * clothes are scored.
 */
import { CGuideUid } from '../../../core/defs/CGuideUid';
import { eFnId } from '../../../core/defs/eFnId';
import { eGetWay } from '../../../core/defs/eGetWay';
import { eItem } from '../../../core/defs/eItem';
import { eSoulmateStageType } from '../../../core/defs/eSoulmateStageType';
import { eSysType } from '../../../core/defs/eSysType';
import { Lang } from '../../../core/text/Lang';
import { hearTaps } from '../../../core/util/listBinding';
import { StringUtil } from '../../../core/util/StringUtil';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { NodeEvent, type PointerEvent } from '../../../engine';
import { onAny, type Reactions } from '../../../framework/Mediator';
import { RPMgr } from '../../../framework/RPMgr';
import { SoulmateHoneyClubDialogUI } from '../../../gen/ui/ui/soulmate/SoulmateHoneyClubDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { opens } from '../../../mg/view/common/opens';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { CommonName } from '../../../model/common/CommonName';
import { CommonProxy } from '../../../model/common/CommonProxy';
import { GetWayMgr } from '../../../model/jump/GetWayMgr';
import { type SoulmateChapterRef, SoulmateChapterRefMgr } from '../../../model/soulmate/config/SoulmateChapterRefMgr';
import { SoulmateStageRefMgr } from '../../../model/soulmate/config/SoulmateStageRefMgr';
import { RPSoulmatePath } from '../../../model/soulmate/RPSoulmatePath';
import { SoulmateProxy } from '../../../model/soulmate/SoulmateProxy';
import { PathUtil } from '../../../runtime/assets/PathUtil';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { SdkUtils } from '../../../sdk/SdkUtils';
import { buyStamina } from './club/stamina';
import { SoulmateHoneyClubItem } from './item/SoulmateHoneyClubItem';
import { fullStars, isCloseEnough, SoulmateHoneyTabItem } from './item/SoulmateHoneyTabItem';
import { soulmateIds } from './soulmateIds';

/**
 * Everything here follows a chain of requests and replies. The chapter list arrives, buildTabs()
 * makes the tabs and selects the newest chapter, choose() requests its stages, and that reply
 * draws the chapter and its stage list. Switching to another soulmate starts the chain again from
 * the top. Battles enter it at the stage request, while quick clears only refresh the cells. The
 * selection is an index into the unlocked chapters, and the locked chapter sits one place behind
 * them.
 */
declare global {
  interface ScreenArgs {
    SoulmateHoneyClubDialog: number;
  }
}

/**
 * Number of characters in a chapter name that gets a smaller font. All other names, even longer ones, keep the large
 * font.
 */
const SHORT_NAME = 4;

export class SoulmateHoneyClubDialog extends BaseMediator<SoulmateHoneyClubDialogUI> {
  static override readonly NAME = 'SoulmateHoneyClubDialog';
  static override readonly fnId = eFnId.soulmate;
  override readonly layout = SoulmateHoneyClubDialogUI;

  /**
   * Copied from the arguments at the start, because step() changes it while the screen stays open.
   */
  private soulmateRefId = 0;
  private chapters: SoulmateChapterRef[] = [];
  /** The chapter after the last unlocked one. Null if there is none. */
  private locked: SoulmateChapterRef | null = null;
  /**
   * Id of the newest unlocked chapter, not of the selected one. It is 0 if there are no chapters.
   */
  private current = 0;
  /**
   * Index in `chapters`. At -1 nothing is selected, and `chapter` is undefined.
   */
  private chosen = -1;

  /**
   * Compares with the soulmate on screen now, who may differ from the one in the arguments after
   * step().
   */
  override shows(soulmateRefId: number) {
    return soulmateRefId === this.soulmateRefId;
  }

  override onInitUI() {
    const { view } = this;
    this.soulmateRefId = this.getArgs<'SoulmateHoneyClubDialog'>();
    view.res.dataSource = eItem.DIAMONDS;
    view.resStamina.dataSource = eItem.PHYSICAL;
    view.btnShop.visible = !SdkUtils.hideRecharge;
    view.btnHelp.on(NodeEvent.Tap, this, () => UIHelper.showSysDescView(eSysType.honeyClub));
    view.btnShop.on(NodeEvent.Tap, this, () => GetWayMgr.it.pushMediatorOfIdWithoutArgs(eGetWay.SoulmateShop));
    opens(view.btnRank, 'SoulmateRankingDialog', () => [this.soulmateRefId]);
    view.btnLeft.on(NodeEvent.Tap, this, () => this.step(-1));
    view.btnRight.on(NodeEvent.Tap, this, () => this.step(1));
    view.btnAdd.on(NodeEvent.Tap, this, (event: PointerEvent) => {
      // Keeps the tap from also reaching handlers on the nodes around the button.
      event.stopPropagation();
      buyStamina(event);
    });
    view.imgTake.on(NodeEvent.Tap, this, this.onTake);
    view.listTab.itemRender = SoulmateHoneyTabItem;
    view.listTab.renderHandler = (tab: SoulmateHoneyTabItem, index: number) => this.drawTab(tab, index);
    hearTaps(view.listTab, (index) => this.choose(index));
    SoulmateProxy.re.sendSoulmateChapterList(this.soulmateRefId);
  }

  override collectGuideNode() {
    const { listStage, btnBack } = this.view;
    // Looked up through functions, because the cells exist only after the stage list has arrived.
    const stage = (index: number) => listStage.getCell(index) as SoulmateHoneyClubItem | undefined;
    this.setGuideUI(CGuideUid.uid157, () => stage(0)?.btnStart);
    this.setGuideUI(CGuideUid.uid158, () => stage(1)?.btnStart);
    this.setGuideUI(CGuideUid.uid159, btnBack);
    this.setGuideUI(CGuideUid.uid162, () => stage(1)?.imgBox);
  }

  override onClose() {
    // Without chapters, `chapter` is undefined, so showChapter() and onTake() return early.
    this.chapters = [];
    this.locked = null;
  }

  /** Shows the next or the previous soulmate. */
  private step(by: number) {
    const known = soulmateIds.filter((id) => SoulmateProxy.re.isHasSoulmate(id));
    const at = known.indexOf(this.soulmateRefId);
    // Adding the length keeps the remainder from being negative. With three soulmates, a step of
    // -1 from index 0 gives (0 - 1 + 3) % 3 = 2, the last one.
    const next = known[(at + by + known.length) % known.length];
    // Stops if the shown soulmate isn't among the player's own, or is the only one.
    if (at < 0 || next === this.soulmateRefId) return;
    this.soulmateRefId = next;
    // The old index must not select anything until the new soulmate's chapters arrive.
    this.chosen = -1;
    SoulmateProxy.re.sendSoulmateChapterList(next);
  }

  // ---- chapters

  private get chapter() {
    return this.chapters[this.chosen];
  }

  private get record() {
    return this.chapter && SoulmateProxy.re.getSoulmateChapterInfo(this.soulmateRefId, this.chapter.refId);
  }

  /** Shows all chapters up to the first that isn't passed, and the next chapter with a lock. */
  private buildTabs() {
    // Records without a data row are dropped first, because the steps below read `pass` from it.
    const records = SoulmateProxy.re.getSoulmateChapterInfos(this.soulmateRefId)?.filter((one) => one.getData()) ?? [];
    const first = records.findIndex((one) => !one.getData()?.pass);
    // If the chapters have `pass` values true, false, false, `first` is 1 and two chapters are
    // shown. A result of -1 means that all are passed, so all are shown.
    const shown = first < 0 ? records : records.slice(0, first + 1);
    const rowOf = (id: number) => SoulmateChapterRefMgr.it.getSoulmateChapterRefById(id);
    this.chapters = shown.flatMap(({ chapterRefId }) => rowOf(chapterRefId) ?? []);
    const last = this.chapters.at(-1);
    this.current = last?.refId ?? 0;
    this.locked = last ? (rowOf(last.nextChapterRefId) ?? null) : null;
    const index = Math.max(0, this.chapters.length - 1);
    // The locked chapter goes last, at index `chapters.length`. drawTab() and choose() rely on
    // this when they find no chapter at an index.
    this.view.listTab.array = this.locked ? [...this.chapters, this.locked] : this.chapters;
    // Scrolls to the tab before the newest one, so with three chapters to index 1.
    this.view.listTab.scrollTo(Math.max(0, index - 1));
    // Every rebuild selects the newest chapter, also after a chapter reward or an unlock. With no
    // chapters, choose(0) does nothing, as there is no locked one either.
    this.choose(index);
  }

  private drawTab(tab: SoulmateHoneyTabItem, index: number) {
    const chapter = this.chapters[index] ?? this.locked;
    if (!chapter) return;
    tab.setData(chapter);
    tab.update(chapter === this.locked, index, this.current);
    // The locked tab is never drawn as selected, even if its index were chosen.
    tab.setSelected(chapter !== this.locked && index === this.chosen);
  }

  private choose(index: number) {
    const chapter = this.chapters[index];
    // An index without a chapter is the locked tab. It explains what is missing and leaves the
    // selection as it was.
    if (!chapter) {
      if (!this.locked) return;
      const isClose = isCloseEnough(this.locked);
      UIHelper.showTips(isClose ? Lang.p664 : StringUtil.format(Lang.p665, this.locked.targetIntimacy));
      return;
    }
    this.chosen = index;
    // Moves the highlight at once, while the chapter's content changes only when the stage list
    // arrives.
    this.view.listTab.refresh();
    SoulmateProxy.re.sendSoulmateInfoStageList(this.soulmateRefId, chapter.refId);
  }

  private showChapter() {
    const { view, chapter, record } = this;
    if (!chapter) return;
    // The chapter's number for the title is the part before the hyphen in the name of its second
    // stage: "3-2" gives "3". If there is no such row, it stays empty.
    const second = SoulmateStageRefMgr.it
      .getAllRefs()
      .find((row) => row.chapterRefId === chapter.refId && row.sort === 2);
    const [stars, full] = [record?.starCount ?? 0, fullStars(chapter.refId)];
    view.imgSoulmate.skin = PathUtil.getSoulmateHoneyPath(this.soulmateRefId);
    view.imgSoulmate.hideOld();
    view.lbTitle.text = `${StringUtil.format(Lang.p542, second?.barrierName.split('-')[0] ?? '')} ${chapter.name}`;
    view.lbTitle.fontSize = chapter.name.length === SHORT_NAME ? 24 : 30;
    view.lbDesc.text = chapter.desc;
    view.lbStar.text = `${stars}/${full}`;
    // Three states of the chest: stars missing, reward ready to take, and all stars but no reward
    // waiting, as after a claim.
    const look = stars < full ? 'sh_hz__1' : record?.chapterReward ? 'sh_hz_1__1' : 'sh_hz__2';
    view.imgTake.skin = `ui/common/${look}.png`;
    // The same nodes serve every chapter and soulmate, so the badges must move to the new paths
    // with each draw.
    RPMgr.rebind(view.imgTake, RPSoulmatePath.soulmateSamsungTreasureImgTakePath(this.soulmateRefId, chapter.refId));
    RPMgr.rebind(view.btnShop, RPSoulmatePath.soulmateMHShopPath1(this.soulmateRefId));
    this.showStages();
  }

  private onTake() {
    const { chapter, record } = this;
    if (!chapter) return;
    // Sends the claim only with every star won and the reward still waiting. In all other cases,
    // the tap shows a preview.
    if (record?.chapterReward && record.starCount === fullStars(chapter.refId))
      SoulmateProxy.re.sendSoulmateChapterReward(this.soulmateRefId, chapter.refId);
    else ViewMgr.it.pushByName('SoulmateRewardPreviewDialog', [chapter.refId]);
  }

  // ---- stages of the selected chapter

  private get stages() {
    return SoulmateProxy.re.getSoulmateInfoStageLists(this.soulmateRefId, this.chapter?.refId ?? 0);
  }

  private showStages() {
    const { listStage } = this.view;
    const { stages } = this;
    // An empty result leaves the previous list on screen.
    if (!stages.length) return;
    listStage.itemRender = SoulmateHoneyClubItem;
    // The handler holds the `stages` of this call, so it has to be set again with each new list,
    // or cells and array would no longer match.
    listStage.renderHandler = (cell: SoulmateHoneyClubItem, index: number) => cell.setData(stages[index], this.current);
    listStage.array = stages;
    // Finds the first stage that needs the player: one with a reward to collect, or a contest
    // without stars.
    const next = stages.findIndex(
      ({ stageReward, starCount, ref }) => stageReward || (ref?.type === eSoulmateStageType.reloading && !starCount),
    );
    // Keeps the stage before it in view. If the third of four stages is found, `next` is 2 and the
    // list scrolls to 1. If none is found, it scrolls to 2, near the end.
    listStage.scrollTo(next < 0 ? Math.max(0, stages.length - 2) : Math.max(0, next - 1));
  }

  /** Saves that the player has played a stage today, which removes the daily badge. */
  private notePlay() {
    const key = `${CommonName.SoulmateMH}#${this.soulmateRefId}`;
    // Later plays on the same day send nothing, because the first one has already been saved.
    if (!CommonProxy.re.getIsDayFirst(key)) return;
    CommonProxy.re.sendPlayerAppendInfoSave(key, String(TimerUtils.serverTime)).then(
      () => this.viewComponent && this.view.listStage.refresh(),
      () => {},
    );
  }

  // ---- notifications

  protected override readonly reactions: Reactions = {
    [CmdCode.ItemBc]: (changed) => changed.includes(eItem.PHYSICAL) && this.view.listStage.refresh(),
    ...onAny([CmdCode.SoulmateChapterList, CmdCode.SoulmateChapterReward, CmdCode.SoulmateChapterUnlockBc], () =>
      this.buildTabs(),
    ),
    // The tabs are refreshed from the data at hand, while stars and unlocked stages follow with
    // the new stage list, whose reply calls showChapter().
    [CmdCode.SoulmateStageBattle]: () => {
      this.view.listTab.refresh();
      if (this.chapter) SoulmateProxy.re.sendSoulmateInfoStageList(this.soulmateRefId, this.chapter.refId);
      this.notePlay();
    },
    ...onAny([CmdCode.SoulmateStageList, CmdCode.SoulmateStageReward], () => this.showChapter()),
    // No new stage list is requested here. Drawing the existing cells again is enough to show the
    // plays that were used.
    [CmdCode.SoulmateStageQuickBattle]: () => {
      this.view.listStage.refresh();
      this.notePlay();
    },
  };
}
