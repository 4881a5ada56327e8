/**
 * Dialog before an outfit contest in a soulmate's story. Shows the contest's theme, rewards and best players, and has
 * the buttons that start it.
 */
import { CGuideUid } from '../../../core/defs/CGuideUid';
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { eSoulmateStageType } from '../../../core/defs/eSoulmateStageType';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { StringUtil } from '../../../core/util/StringUtil';
import { NodeEvent, type PointerEvent } from '../../../engine';
import { onAny, type Reactions } from '../../../framework/Mediator';
import { SoulmateFlowerDialogUI } from '../../../gen/ui/ui/soulmate/SoulmateFlowerDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { opens } from '../../../mg/view/common/opens';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { DressUtil } from '../../../model/dress/DressUtil';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { SoulmateInfoStageInfoVO } from '../../../model/soulmate/SoulmateInfoStageInfoVO';
import { SoulmateProxy } from '../../../model/soulmate/SoulmateProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { listGoods } from '../item/item/listGoods';
import { checkTipsPlay, ENOUGH, stamina, TOO_FEW } from './club/stamina';
import { SoulmateFlowerRankingItem } from './item/SoulmateFlowerRankingItem';

/**
 * Works on one stage, known by the id in the arguments, and reads its current data from
 * SoulmateProxy for each draw. Opening wires the buttons and fills the dialog from data the proxy
 * already holds, while the ranks are requested when the dialog becomes visible and drawn when the
 * reply arrives. Later replies redraw just the part they can change: ranks, costs or everything.
 * Starting a contest closes this dialog and passes control to the dress view, while the quick
 * clear opens a further dialog and leaves this one in place.
 */
declare global {
  interface ScreenArgs {
    SoulmateFlowerDialog: SoulmateInfoStageInfoVO;
  }
}

/**
 * Number of places shown from the top of the rank list.
 */
const PODIUM = 3;
const ITEMS_A_ROW = 4;

export class SoulmateFlowerDialog extends BaseMediator<SoulmateFlowerDialogUI> {
  static override readonly NAME = 'SoulmateFlowerDialog';
  static override readonly fnId = eFnId.soulmate;
  override readonly layout = SoulmateFlowerDialogUI;

  private get stageRefId() {
    return this.getArgs<'SoulmateFlowerDialog'>().stageRefId;
  }

  /** Current data of the stage. The data with which the dialog was opened may be outdated. */
  private get stage() {
    return SoulmateProxy.re.getSoulmateInfoStageList(this.stageRefId);
  }

  /**
   * Compares ids, not objects, so a newer data object for the same stage still counts as the
   * content already shown.
   */
  override shows({ stageRefId }: ScreenArgs['SoulmateFlowerDialog']) {
    return stageRefId === this.stageRefId;
  }

  override onInitUI() {
    const { view } = this;
    view.btnStart.on(NodeEvent.Tap, this, this.onStart);
    view.btnFast.on(NodeEvent.Tap, this, this.onFast);
    view.btnTips.on(NodeEvent.Tap, this, () =>
      DressUtil.openDressCollocationTipsView(this.stage?.ref?.conditionRefId ?? 0, false),
    );
    opens(view.btnRank, 'SoulmateRankingDialog', () => [this.stage?.soulmateRefId ?? 0, this.stageRefId]);
    this.draw();
  }

  override collectGuideNode() {
    this.setGuideUI(CGuideUid.uid167, this.view.btnStart);
  }

  // ---- rewards, costs and ranks

  private draw() {
    const { view, stage } = this;
    // Without the stage or its table row, the labels and buttons stay as they are.
    if (!stage?.ref) return;
    const { ref, starCount } = stage;
    const isContest = ref.type === eSoulmateStageType.reloading;
    const starsToSweep = GameUtil.getConstantRefNumber('SOULMATE_QUICK_PASS_STAR');
    view.lbTitleStage.text = ref.name;
    view.lbDesc.text = ref.desc;
    view.lbFast.text = starCount < starsToSweep ? StringUtil.format(Lang.m214, starsToSweep) : '';
    // One condition drives the hint and both button flags. If the constant is 3, two stars give a
    // grey, disabled button with the hint, and three stars clear the hint and enable it.
    view.btnFast.disabled = view.btnFast.gray = starCount < starsToSweep;
    view.boxStar.visible = view.listReward.visible = isContest;
    // With a `starCount` of 2, indexes 0 and 1 get `star.png` and index 2 gets `star_off.png`.
    for (const [index, star] of [view.imgStar1, view.imgStar2, view.imgStar3].entries())
      star.skin = `ui/common/star${index < starCount ? '' : '_off'}.png`;
    // The list shows the goods of `starReward3` whatever number of stars the player has now.
    const items = ItemUtils.design2itemList(ref.starReward3);
    listGoods(view.listReward, items);
    GameUtil.setListItemMiddle(view.listReward, items.length, ITEMS_A_ROW);
    this.showCosts();
  }

  /**
   * Kept apart from draw() so that a change of stamina or of the plays left can update these two
   * labels alone. A stage that can't be found counts as having no plays left.
   */
  private showCosts() {
    const { lbPlays, lbCost } = this.view;
    const left = this.stage?.surplusDailyCount ?? 0;
    lbPlays.text = `${left}/${SoulmateInfoStageInfoVO.dailyCount}`;
    lbPlays.color = left > 0 ? ENOUGH : TOO_FEW;
    lbCost.color = stamina() > 0 ? ENOUGH : TOO_FEW;
  }

  /**
   * The proxy holds one rank list, which the leaderboard also uses and which can be longer than
   * the podium, so it is cut here.
   */
  private showRanks() {
    GameUtil.setList(this.view.listRank, SoulmateProxy.re.getRanks().slice(0, PODIUM), SoulmateFlowerRankingItem);
  }

  // ---- outfit contest and quick clear

  private onStart(event: PointerEvent) {
    // Both values are read before destroy(), because the callback below runs later, when this
    // dialog is already closed.
    const { stage, stageRefId } = this;
    // If the check fails, the dialog stays open. With no plays left today, the player sees a tip
    // instead of the dress view.
    if (!stage?.ref || !checkTipsPlay(stage.surplusDailyCount, 1, event)) return;
    this.destroy();
    // Nothing is sent to the server yet. The battle request goes out when the dress view calls
    // this with the chosen clothes.
    const enter = (clothes: number[]) => SoulmateProxy.re.sendSoulmateStageBattle(stageRefId, clothes, false);
    DressUtil.openDressLevelView(stage.ref.conditionRefId, enter, SoulmateFlowerDialog.NAME);
  }

  private onFast(event: PointerEvent) {
    if (checkTipsPlay(this.stage?.surplusDailyCount ?? 0, 1, event))
      ViewMgr.it.pushByName('SoulmateHoneyFastPass', this.stageRefId);
  }

  // ---- notifications

  protected override readonly reactions: Reactions = {
    [CmdCode.SoulmateStageScoreRank]: () => this.showRanks(),
    ...onAny([CmdCode.SoulmateStageBattle, CmdCode.SoulmateStageList], () => this.draw()),
    // Plays left and stamina are redrawn here without touching stars, rewards or ranks.
    [CmdCode.SoulmateStageQuickBattle]: () => this.showCosts(),
    // Changes to other items are ignored, because stamina is the only item whose amount this
    // dialog shows.
    [CmdCode.ItemBc]: (changed) => changed.includes(eItem.PHYSICAL) && this.showCosts(),
  };

  /**
   * Loads this contest's ranks again after the leaderboard dialog has closed, because that dialog has replaced them
   * with the ranks of other contests.
   */
  override onVisibleUI(visible: boolean) {
    super.onVisibleUI(visible);
    // onInitUI() asks for no ranks, so the first podium also depends on this request.
    if (visible) SoulmateProxy.re.sendSoulmateStageScoreRank(this.stageRefId, false);
  }
}
