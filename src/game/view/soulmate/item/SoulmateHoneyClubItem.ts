/**
 * List entry for a stage of a soulmate's story: either a dialogue to read, or a contest where the player's clothes are
 * scored.
 */
import { eBackgroundMusic } from '../../../../core/defs/eBackgroundMusic';
import { eSoulmateStageType } from '../../../../core/defs/eSoulmateStageType';
import { eStars } from '../../../../core/defs/eStars';
import { Lang } from '../../../../core/text/Lang';
import { NodeEvent } from '../../../../engine';
import { RPMgr } from '../../../../framework/RPMgr';
import { SoulmateHoneyClubItemUI } from '../../../../gen/ui/ui/soulmate/item/SoulmateHoneyClubItemUI';
import { ViewMgr } from '../../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import { PlotUtil } from '../../../../model/plot/PlotUtil';
import { SoulmateInfoStageInfoVO } from '../../../../model/soulmate/SoulmateInfoStageInfoVO';
import { SoulmateProxy } from '../../../../model/soulmate/SoulmateProxy';
import { ENOUGH, stamina, TOO_FEW } from '../club/stamina';

/** Kind of story scene that plays at the beginning of a stage. */
const BEGINS_LEVEL = 1;
const START = 'ui/soulmate/btn_zjmh_star.png';
const WATCH_AGAIN = 'ui/soulmate/btn_zjmh_star_01.png';

/**
 * A stage without a config row also counts as a scene, because undefined differs from `reloading`.
 * `onStart` therefore checks `ref` before it asks.
 */
const isPlot = (stage: SoulmateInfoStageInfoVO) => stage.ref?.type !== eSoulmateStageType.reloading;

export class SoulmateHoneyClubItem extends SoulmateHoneyClubItemUI {
  private stage: SoulmateInfoStageInfoVO | null = null;

  constructor() {
    super();
    this.btnStart.on(NodeEvent.Tap, this, this.onStart);
    this.imgBox.on(NodeEvent.Tap, this, this.onBox);
  }

  /**
   * Sets every part in both directions, shown or hidden, so that the same cell can be filled again
   * with another stage. The chapter id is needed only for the badge on the start button.
   */
  setData(stage: SoulmateInfoStageInfoVO, currentChapterId: number) {
    this.stage = stage;
    const { ref, isUnlock, passed, starCount, stageReward, surplusDailyCount } = stage;
    const isScene = isPlot(stage);
    this.lbTitle.text = `${ref?.barrierName} ${ref?.name}`;
    this.btnStart.label = isScene && passed ? Lang.m213 : Lang.p985;
    this.btnStart.skin = isScene && passed ? WATCH_AGAIN : START;
    this.btnStart.gray = !isUnlock;
    this.lbScene.visible = isScene;
    for (const part of [this.boxStar, this.boxItems]) part.visible = !isScene;
    this.boxPlays.visible = !isScene && isUnlock;
    // With a `starCount` of 2, indexes 0 and 1 get the lit star and index 2 gets the `_off`
    // picture.
    for (const [index, star] of [this.imgStar1, this.imgStar2, this.imgStar3].entries())
      star.skin = `ui/common/star${index < starCount ? '' : '_off'}.png`;
    const items = ItemUtils.design2itemList(ref?.starReward3);
    // There are two cells, so further rewards are left out. A cell without an item is hidden and
    // keeps its old data.
    for (const [index, cell] of [this.item1, this.item2].entries()) {
      cell.visible = !!items[index];
      if (items[index]) cell.setData(items[index]);
    }
    this.lbPlays.text = `${surplusDailyCount}/${SoulmateInfoStageInfoVO.dailyCount}`;
    this.lbPlays.color = surplusDailyCount > 0 ? ENOUGH : TOO_FEW;
    const isFull = starCount === eStars.three;
    // The box disappears once all stars are won and `stageReward` is no longer set. With fewer
    // stars it stays visible but grey, and a tap then shows the rewards instead of claiming them.
    this.imgBox.visible = !isScene && !(isFull && !stageReward);
    this.imgBox.gray = !isFull;
    RPMgr.setIcon(isFull && stageReward, this.imgBox);
    // `isNext` stands last because it searches the stage list, which is skipped when stamina or
    // attempts have run out.
    RPMgr.setIcon(stamina() > 0 && surplusDailyCount > 0 && isNext(stage, currentChapterId), this.btnStart);
  }

  private onStart() {
    const { stage } = this;
    if (!stage?.isUnlock || !stage.ref) {
      UIHelper.showTips(Lang.p619);
      return;
    }
    if (!isPlot(stage)) {
      ViewMgr.it.pushByName('SoulmateFlowerDialog', stage);
      return;
    }
    // Ignores taps while a scene is playing, so that neither a second scene nor a second request
    // is started.
    if (PlotUtil.isPlaying) return;
    PlotUtil.openPlotDialogView(
      stage.ref.conditionRefId,
      eBackgroundMusic.Building,
      null,
      BEGINS_LEVEL,
      stage.stageRefId,
    );
    // Goes out right after the scene opens, without waiting for the player to finish reading. It
    // is also sent when a passed scene is watched again.
    SoulmateProxy.re.sendSoulmateStageBattle(stage.stageRefId, [], false);
  }

  private onBox() {
    const { stage } = this;
    if (!stage) return;
    if (stage.starCount === eStars.three && stage.stageReward)
      SoulmateProxy.re.sendSoulmateStageReward(stage.stageRefId);
    else ViewMgr.it.pushByName('SoulmateClearanceRewardDialog', [stage.soulmateRefId, stage]);
  }
}

/** Returns true for the last unlocked stage of the current chapter, not counting story scenes that have been read. */
function isNext(stage: SoulmateInfoStageInfoVO, currentChapterId: number) {
  const all = SoulmateProxy.re.getSoulmateInfoStageLists(stage.soulmateRefId, currentChapterId);
  // Passed contests still count, but passed scenes do not. If contest A and a read scene B are
  // unlocked and contest C is locked, the result is A. If nothing matches, `next` is undefined and
  // no stage gets the badge.
  const next = all.findLast((other) => other.isUnlock && (!isPlot(other) || !other.passed));
  return next?.stageRefId === stage.stageRefId;
}
