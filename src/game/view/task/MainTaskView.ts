/** Button on the city screen that shows the current main task (主线任务) and opens its dialog. */
import { Lang } from '../../../core/text/Lang';
import { clock, glow, type PointerEvent, timer } from '../../../engine';
import { EventCenter } from '../../../framework/EventCenter';
import { MainTaskViewUI } from '../../../gen/ui/ui/task/MainTaskViewUI';
import { ClickEffect } from '../../../mg/view/common/ClickEffect';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { GlobalData } from '../../../model/player/GlobalData';
import { TaskProxy } from '../../../model/task/TaskProxy';
import { BeMgr } from '../../../runtime/be/BeMgr';
import { BeTransVO } from '../../../runtime/be/BeTransVO';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { TaskState } from '../../../runtime/net/protocol/enums';
import { MainTaskDialogView } from './MainTaskDialogView';
import { MainTaskTipMgr } from './MainTaskTipMgr';
import { brokenAtPause, currentMainTask, progressOf } from './mainTask';

const CLICK_PAUSE = 500;
const GAP = 10;
const EDGE = 24;
const WIDEST = 620;

export class MainTaskView extends MainTaskViewUI {
  override $varName = 'MainTaskView';
  private clickedAt = 0;

  constructor() {
    super();
    ClickEffect.onTap(this, this, this.onClick);
    EventCenter.ED.on(CmdCode.TaskInfoVobc, this, this.refresh);
    EventCenter.ED.on(CmdCode.TaskMainSweep, this, this.refresh);
    MainTaskTipMgr.it.init();
    // Waits one frame with the dialog about newly added tasks. Otherwise the city screen would cover the dialog.
    if (GlobalData.player.sweepTaskFlag) timer.frameOnce(1, this, this.askForSweep);
    this.refresh();
  }

  dispose() {
    EventCenter.ED.offAllCaller(this);
    timer.clearAll(this);
  }

  protected override onDestroy() {
    this.dispose();
  }

  private refresh() {
    const current = currentMainTask();
    this.visible = !!current;
    if (!current) return;
    const { task, ref } = current;
    const { lbDesc, lbProgress, imgBg } = this;
    lbProgress.text = `(${progressOf(current)})`;
    lbProgress.color = task.state === TaskState.Accepted ? '#f61f1f' : '#22a74a';
    lbDesc.text = withoutNumber(ref.desc);
    const room = WIDEST - lbDesc.x - GAP - lbProgress.textWidth - EDGE;
    // Breaks a long text into two lines, so that it doesn't reach under the icon beside it.
    if (lbDesc.textWidth > room) lbDesc.text = brokenAtPause(lbDesc.text);
    lbProgress.x = lbDesc.x + lbDesc.textWidth + GAP;
    this.width = lbProgress.x + lbProgress.textWidth + EDGE;
    glow(imgBg, task.state === TaskState.Achieved ? undefined : null);
  }

  private onClick({ target }: PointerEvent) {
    if (clock.now() - this.clickedAt < CLICK_PAUSE) return;
    this.clickedAt = clock.now();
    BeMgr.it.bindView(MainTaskDialogView.NAME, BeTransVO.create(target));
    ViewMgr.it.push(MainTaskDialogView);
  }

  /** Asks whether the player wants to do new tasks that a game update has inserted before their current task. */
  private askForSweep() {
    const answer = (wanted: boolean) => () => TaskProxy.re.taskMainSweep(wanted);
    UIHelper.showConfirmView(`${Lang.p790}?`, answer(true), answer(false));
  }
}

/** Returns only the sentence from a text such as "3.开一间铺子.新手". */
function withoutNumber(desc: string) {
  return desc.split('.')[1] ?? desc;
}
