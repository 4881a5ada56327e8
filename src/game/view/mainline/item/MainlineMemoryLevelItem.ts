/**
 * List entry for a stage of the story. A tap plays its story scenes again: the one before the stage, then the one after
 * it.
 */
import { eBackgroundMusic } from '../../../../core/defs/eBackgroundMusic';
import { type Node, NodeEvent, type PointerEvent, timer } from '../../../../engine';
import { MainlineMemoryLevelItemUI } from '../../../../gen/ui/ui/mainline/MainlineMemoryLevelItemUI';
import { type StageRef, StageRefMgr } from '../../../../model/mainline/config/StageRefMgr';
import { DialogueRefMgr } from '../../../../model/plot/config/DialogueRefMgr';
import { PlotUtil } from '../../../../model/plot/PlotUtil';
import { BeMgr } from '../../../../runtime/be/BeMgr';
import { BeTransVO } from '../../../../runtime/be/BeTransVO';

export class MainlineMemoryLevelItem extends MainlineMemoryLevelItemUI {
  override $varName = 'MainlineMemoryLevelItem';
  private stage: StageRef | null = null;

  constructor() {
    super();
    this.on(NodeEvent.Tap, this, this.replay);
  }

  setData(stageId: number) {
    this.stage = StageRefMgr.it.getStageRefById(stageId);
    if (!this.stage) return;
    this.txtName.text = this.stage.name;
    this.lbStage.text = `${this.stage.chapterRefId}-${this.stage.levelId}`;
  }

  /**
   * Plays the stage's story scenes. Loads their texts first, because the client may only have those of the current
   * chapter.
   */
  private async replay({ target }: PointerEvent) {
    const { stage } = this;
    if (!stage) return;
    await DialogueRefMgr.it.loadDialogueMainRef(stage.chapterRefId);
    if (PlotUtil.isPlaying) return;
    const [first, ...rest] = [stage.enterScriptId, stage.passScriptId].filter((groupId) => groupId > 0);
    const then = () => timer.callLater(stage, () => rest.length && watch(rest[0], stage, target));
    if (first) watch(first, stage, target, then);
  }
}

function watch(groupId: number, { stageRefId }: StageRef, target: Node, ended: (() => void) | null = null) {
  BeMgr.it.bindView('NewPlotDialog', BeTransVO.create(target));
  PlotUtil.openPlotDialogView1(groupId, eBackgroundMusic.Building, true, ended, stageRefId, true);
}
