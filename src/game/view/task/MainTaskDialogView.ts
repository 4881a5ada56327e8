/**
 * Dialog with the current main task (主线任务) and its rewards. Its button opens the screen for the task, or claims the
 * rewards.
 */
import { CGuideUid } from '../../../core/defs/CGuideUid';
import { eGetWay } from '../../../core/defs/eGetWay';
import { Global } from '../../../core/defs/Global';
import { NotifyName } from '../../../core/defs/NotifyName';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { clock, type Node, NodeEvent, type PointerEvent, Skeleton, Tween } from '../../../engine';
import { EventCenter } from '../../../framework/EventCenter';
import type { Reactions } from '../../../framework/Mediator';
import { MainTaskDialogViewUI } from '../../../gen/ui/ui/task/MainTaskDialogViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { GetWayMgr } from '../../../model/jump/GetWayMgr';
import type { MainTaskRef } from '../../../model/task/MainTaskRefMgr';
import { TaskProxy } from '../../../model/task/TaskProxy';
import { GlobalRes } from '../../../runtime/assets/GlobalRes';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CmdTaskType, TaskState } from '../../../runtime/net/protocol/enums';
import { listGoods } from '../item/item/listGoods';
import { showCardLine } from '../monthCard/cardLine';
import { brokenAtPause, currentMainTask, type MainTask, progressOf } from './mainTask';

/**
 * Text higher than this counts as more than one line.
 */
const ONE_LINE = 50;
/**
 * Shortest time in milliseconds between two taps that count.
 */
const CLICK_PAUSE = 300;
const FADE = 50;
const FRONT_FADE = 500;
const { Accepted, Achieved } = TaskState;

/**
 * The dialog never changes its task by itself after a claim. It sends the request, and the
 * server's task update makes it read the current task again, so a refused claim leaves everything
 * as it was.
 */
export class MainTaskDialogView extends BaseMediator<MainTaskDialogViewUI> {
  static override readonly NAME = 'MainTaskDialogView';
  override readonly layout = MainTaskDialogViewUI;

  /**
   * Read once when the dialog is created, and replaced by each later task. It is empty if no main
   * task is left, which the opening code and the tap handler both check.
   */
  private current = currentMainTask();
  /** State of the task that the dialog shows. */
  private state: TaskState | null = null;
  private clickedAt = 0;

  override init() {
    super.init();
    this.toDialog(false, false);
  }

  override onInitUI() {
    // Closes the dialog in the next frame, because it isn't completely open yet.
    if (!this.current) return this.autoClose(0);
    this.view.btnGo.on(NodeEvent.Tap, this, this.onGo);
    this.show(this.current);
    showCardLine(this.view);
    this.appear();
    // Not awaited, so the dialog can be used while the title animation is still loading.
    void this.playTitle();
  }

  override collectGuideNode() {
    this.setGuideUI(CGuideUid.uid29, this.view.btnGo);
    this.setGuideUI(CGuideUid.uid36, this.view.btnClose);
  }

  /**
   * Resets the flag that `showButton` sets, so that it doesn't outlast the dialog.
   */
  override onClose() {
    super.onClose();
    Global.isContinuationTask = false;
  }

  // ---- current main task

  protected override readonly reactions: Reactions = {
    // The same message reports progress on the shown task and the arrival of the next one, so both
    // cases go through `follow`.
    [CmdCode.TaskInfoVobc]: () => this.follow(),
    [CmdCode.MonthlyCardBc]: () => showCardLine(this.view),
  };

  /** Shows the next task. After the last task, its text stays, but the button disappears. */
  private follow() {
    // When nothing is left, `current` still holds the last task. Hiding the button keeps the
    // player from claiming it again.
    const next = currentMainTask();
    if (next) this.show(next);
    else this.view.btnGo.visible = false;
  }

  private show(current: MainTask) {
    this.current = current;
    const { task, ref } = current;
    const { lbDesc, lbProgress, listReward } = this.view;
    const rewards = ItemUtils.design2itemList(ref.reward);
    lbDesc.text = ref.desc;
    // The height is known only after the text has been set, so the full text goes in first and is
    // replaced if it takes more than one line.
    if (lbDesc.textHeight > ONE_LINE) lbDesc.text = brokenAtPause(ref.desc);
    lbProgress.text = progressOf(current);
    lbProgress.color = task.state === Accepted ? '#ff625e' : '#3c8a4a';
    listGoods(listReward, rewards);
    GameUtil.setListItemMiddle(listReward, rewards.length);
    this.showButton(task.state);
  }

  private showButton(state: TaskState) {
    // True if the player has just claimed a reward, and the next task is finished already.
    Global.isContinuationTask = state === Achieved && this.state === Achieved;
    // Stored only after the comparison above, which needs the previous state. On the first call
    // that state is null, so a dialog that opens with a finished task leaves the flag false.
    this.state = state;
    this.view.btnGo.label = state === Achieved ? Lang.p343 : Lang.p342;
  }

  private onGo(event: PointerEvent) {
    // After a tap at 1000 ms, one at 1299 ms is dropped and one at 1300 ms counts. Dropped taps
    // don't extend the pause, because the time is stored only after this check.
    if (!this.current || clock.now() - this.clickedAt < CLICK_PAUSE) return;
    this.clickedAt = clock.now();
    const { task, ref } = this.current;
    if (task.state === Achieved) TaskProxy.re.taskReward(CmdTaskType.mainType, task.taskRefId);
    else if (ref.targetLocation) this.jump(ref, event);
    // Sent for every tap that counts, whether it claims, jumps, or does nothing because the task
    // has no target.
    EventCenter.event(NotifyName.MAIN_TASK_CLICK, ref.id);
  }

  /** Opens the screen where the player can do the task. This dialog stays open below that screen. */
  private jump({ id, targetLocation }: MainTaskRef, event: PointerEvent) {
    const place = Number(targetLocation);
    EventCenter.eventAll(NotifyName.MainTaskEvent, id, place);
    // The chapter screen is opened directly, and all other places go through `GetWayMgr`. Both get
    // the name of this dialog.
    if (place === eGetWay.MAINLINE) ViewMgr.it.pushByName('MainlineChapterView', [MainTaskDialogView.NAME]);
    else GetWayMgr.it.pushMediatorOfId(place, MainTaskDialogView.NAME, event);
  }

  // ---- opening animation

  private appear() {
    const { btnClose, boxDesc, listReward, btnGo, boxCard } = this.view;
    const order: [Node, number][] = [
      [btnClose, 100],
      [boxDesc, 150],
      [listReward, 200],
      [btnGo, 250],
      [boxCard, 250],
    ];
    // Hides all parts at once, then fades each one in after its own delay, so nothing is visible
    // before its turn. The reward list, for example, starts at 200 ms and is fully visible at 250
    // ms.
    for (const [node, delay] of order) {
      node.alpha = 0;
      Tween.to(node, { alpha: 1 }, FADE, { delay });
    }
  }

  private async playTitle() {
    const [title, front] = await GlobalRes.it.loadAni1();
    // The dialog may have been closed during loading, and then nothing may be added to its view
    // any more.
    if (this._isClose) return;
    if (title) {
      const figure = this.view.boxTitle.addChild(new Skeleton(title));
      // The handler is set before the opening animation starts. That one plays a single time, and
      // when it stops, the handler switches to the second animation. `once` keeps later stops from
      // triggering it again.
      figure.once(NodeEvent.Stopped, this, () => figure.play('xunhuan'));
      figure.play('chuxian', false);
    }
    if (front) {
      const light = this.view.boxFront.addChild(new Skeleton(front));
      light.blendMode = 'add';
      // Starts invisible, so that the light fades in over half a second instead of popping up.
      light.alpha = 0;
      light.play(0);
      Tween.to(light, { alpha: 1 }, FRONT_FADE);
    }
  }
}
