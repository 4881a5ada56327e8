/** List entry for one part (stage) of the theatre play, with the stars and the score that the player has won in it. */
import { Lang } from '../../../../core/text/Lang';
import { type Node, NodeEvent, type PointerEvent } from '../../../../engine';
import { RPMgr } from '../../../../framework/RPMgr';
import { BuildingNewStarAuditionActionItemUI } from '../../../../gen/ui/ui/buildingNewStar/item/BuildingNewStarAuditionActionItemUI';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { BuildingStarNewProxy } from '../../../../model/buildingStar/BuildingStarNewProxy';
import type { BuildingStarNewPlayRef } from '../../../../model/buildingStar/newStarTables';
import { performStage } from '../performStage';
import { showStars } from '../showStars';

/**
 * Shows one stage and lets the player perform it. `setData` compares the stage with the play's
 * progress, and from that sets the stars, the score and which of two buttons is visible. Both
 * buttons lead to `start`, which reads the tapped button's grey state to decide whether to perform
 * the stage or show a tip, so `setData` must keep that state correct.
 */
export class BuildingNewStarAuditionActionItem extends BuildingNewStarAuditionActionItemUI {
  override $varName = 'BuildingNewStarAuditionActionItem';
  private stage: BuildingStarNewPlayRef | null = null;

  constructor() {
    super();
    for (const button of [this.btnStart, this.btnDone]) button.on(NodeEvent.Tap, this, this.start);
  }

  setData(stage: BuildingStarNewPlayRef) {
    const play = BuildingStarNewProxy.re.getBuildingStarNewPlayVO();
    const performed = play?.getStage(stage.stageId);
    // Without play data both this and `performed` are falsy, so the stage appears locked with a
    // score of 0.
    const isNext = play?.getLatestRef()?.stageId === stage.stageId;
    const hasCostume = stage.clothingStageRefId > 0;
    this.stage = stage;
    this.imgBg.skin = isNext ? 'ui/common/row_on.png' : 'ui/common/row.png';
    this.lbTitle.text = stage.stageTitle;
    this.lbDesc.text = stage.stageDesc;
    this.lbScore.text = String(performed?.score ?? 0);
    showStars([this.imgStar1, this.imgStar2, this.imgStar3], performed?.star ?? 0);
    this.boxDress.visible = hasCostume;
    this.boxPlot.visible = !hasCostume;
    // A stage without an outfit contest gets a "done" stamp after a performance. All stages can be performed again.
    this.imgDone.visible = !!performed && !hasCostume;
    this.btnDone.visible = !performed && !hasCostume;
    // Exactly one button shows. An unperformed dialogue stage uses `btnDone`, while costume stages
    // and repeats use `btnStart`.
    this.btnStart.visible = !this.btnDone.visible;
    this.btnStart.label = performed ? Lang.m247 : Lang.x59;
    this.btnDone.label = Lang.x59;
    // Only a stage that is neither performed nor next is grey. If stage 3 is next, stages 1 and 2
    // can be repeated and stage 4 is grey.
    this.btnStart.gray = this.btnDone.gray = !performed && !isNext;
    RPMgr.setIcon(isNext && hasCostume, this.btnStart);
  }

  private start({ currentTarget }: PointerEvent) {
    if (!this.stage) return;
    if ((currentTarget as Node).gray) return UIHelper.showTips(Lang.x113);
    void performStage(this.stage);
  }
}
