/**
 * Stage on the star chart of an observatory: a story scene, or an outfit contest with up to three stars for the
 * player's result.
 */
import { eBackgroundMusic } from '../../../../core/defs/eBackgroundMusic';
import { Lang } from '../../../../core/text/Lang';
import { GameUtil } from '../../../../core/util/GameUtil';
import { Component, type Image, type Label, type Node, NodeEvent, type PointerEvent } from '../../../../engine';
import { ViewMgr } from '../../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { ObservatoryProxy } from '../../../../model/observatory/ObservatoryProxy';
import { ObservatoryUtils } from '../../../../model/observatory/ObservatoryUtils';
import type { ObservatoryStageRef } from '../../../../model/observatory/observatoryTables';
import { PlotUtil } from '../../../../model/plot/PlotUtil';

/**
 * Draws a stage from its table row and the player's state in the activity, and decides what a tap
 * does. Set `activityId` before `dataSource`, because assigning the row draws at once and looks up
 * the state by that id. Later changes of the state need a new assignment to become visible, but a
 * tap checks the lock and the activity afresh.
 */
const STORY = 1;
const STARS = 3;
/** Value of `PlotArgs.kind` for a dialogue before a stage. */
const BEGINS = 1;

/**
 * Paths before theming. `setViewSkin` adapts them: for theme 3, the folder `ui/observatory`
 * becomes `ui/observatory3`.
 */
const pictures = {
  story: { open: 'ui/observatory/gxl_img_02.png', locked: 'ui/observatory/gxl_img_02_1.png' },
  contest: { open: 'ui/observatory/gxl_img_03.png', locked: 'ui/observatory/gxl_img_03_1.png' },
};

export class ObservatoryLevelItem extends Component {
  activityId = '';
  private row: ObservatoryStageRef | undefined;

  override onAwake() {
    this.owner.on(NodeEvent.Tap, this, this.onTap);
  }

  get dataSource(): ObservatoryStageRef | undefined {
    return this.row;
  }

  set dataSource(row: ObservatoryStageRef | undefined) {
    this.row = row;
    if (row) this.draw(row);
  }

  private get state() {
    return ObservatoryProxy.re.getObservatoryVO(this.activityId);
  }

  /**
   * A missing row or an unknown activity counts as locked, so nothing can be started before both
   * are there.
   */
  private get isLocked() {
    return !this.row || !this.state?.isStageOpen(this.row.refId);
  }

  private part<T extends Node>(name: string) {
    return this.owner.findByName<T>(name) as T;
  }

  private draw({ refId, barrierName, type }: ObservatoryStageRef) {
    const { isLocked, state } = this;
    const theme = state?.refMgr.getConfigRef()?.type ?? 0;
    // A stage without a result counts as 0 stars. The loop below lights the stars whose entry is
    // `'1'`.
    const stars = GameUtil.getStarPro(state?.getStageInfo(refId)?.starCount ?? 0, STARS);
    const boxStar = this.part('boxStar');
    boxStar.visible = type !== STORY && !isLocked;
    for (const [index, star] of (boxStar.children as Image[]).entries())
      star.skin = `ui/common/star${stars[index] === '1' ? '' : '_off'}.png`;
    const label = this.part<Label>('lbName');
    label.text = barrierName;
    label.visible = !isLocked;
    ObservatoryUtils.setLabelColor7(theme, label);
    for (const name of ['imgLock', 'imgVeil']) this.part(name).visible = isLocked;
    const picture = this.part<Image>('imgStage');
    picture.skin = pictures[type === STORY ? 'story' : 'contest'][isLocked ? 'locked' : 'open'];
    ObservatoryUtils.setViewSkin(theme, picture);
  }

  private onTap({ target }: PointerEvent) {
    const { row, activityId } = this;
    if (!row) return;
    if (this.isLocked) return UIHelper.showTips(Lang.m98);
    if (!this.state?.isActivity()) return UIHelper.showTips(Lang.p510);
    // A stage with neighbours on both sides opens its details. One at either end of the chain
    // lacks a neighbour, so its dialogue plays directly from here.
    if (row.preStageRefId && row.nextStageRefId) {
      ViewMgr.it.pushFrom(target, 'ObservatoryLevelDetails', [row, activityId]);
      return;
    }
    // A second tap during the dialogue would start it again and could report the stage twice.
    if (PlotUtil.isPlaying) return;
    // Passed on as the callback for the end of the dialogue, so the stage isn't reported as passed
    // when the dialogue starts.
    const pass = () => ObservatoryProxy.re.sendObservatoryStagePass(activityId, row.refId);
    PlotUtil.openPlotDialogView(row.conditionRefId, eBackgroundMusic.Home, pass, BEGINS, row.refId);
  }
}
