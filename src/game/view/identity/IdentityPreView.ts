/** Screen with the merchant ranks (身份): what each rank gives, and the tasks that lead to the next one. */
import { type PlayerIdentityRef, PlayerIdentityRefMgr } from '../../../core/config/PlayerIdentityRefMgr';
import { CGuideUid } from '../../../core/defs/CGuideUid';
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { NotifyName } from '../../../core/defs/NotifyName';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { ToolHtmlText } from '../../../core/util/ToolHtmlText';
import { NodeEvent } from '../../../engine';
import { EventCenter } from '../../../framework/EventCenter';
import { onAny, type Reactions } from '../../../framework/Mediator';
import { IdentityPreViewUI } from '../../../gen/ui/ui/identity/IdentityPreViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { IdentityProxy } from '../../../model/identity/IdentityProxy';
import { IdentityTaskVO } from '../../../model/identity/IdentityTaskVO';
import { PlayerIdentityRefTaskMgr } from '../../../model/identity/PlayerIdentityRefTaskMgr';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { GlobalData } from '../../../model/player/GlobalData';
import { FightUtil } from '../../../model/talent/FightUtil';
import { TaskProxy } from '../../../model/task/TaskProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CmdTaskType, TaskState } from '../../../runtime/net/protocol/enums';
import { dressButton } from '../common/dressButton';
import { IdentityRankRewardItem } from './item/IdentityRankRewardItem';
import { IdentityTaskItem } from './item/IdentityTaskItem';

/**
 * Lets the player page through the ranks in order, while the tasks of each rank are kept in a map
 * by rank id. Config gives the ranks and tasks once at opening; progress is merged in by
 * takeTasks, at first from what is known and again after server messages. It jumps back to the
 * current rank and calls show, which draws the rank and then its tasks. Showing the tasks also
 * decides whether the player may rise. After a rise, the income is compared and the tasks are
 * requested again.
 */
const claims = [CGuideUid.uid87, CGuideUid.uid88, CGuideUid.uid89, CGuideUid.uid90];

export class IdentityPreView extends BaseMediator<IdentityPreViewUI> {
  static override readonly NAME = 'IdentityPreView';
  static override readonly fnId = eFnId.industryLevel;
  override readonly layout = IdentityPreViewUI;

  private ranks: PlayerIdentityRef[] = [];
  private readonly tasks = new Map<number, IdentityTaskVO[]>();
  /**
   * Position in ranks of the rank on view, which is not always the player's own and is not a rank
   * id.
   */
  private index = 0;
  /**
   * True only while the player's own rank is on view, has a next rank and has all its tasks
   * finished. Set by showTasks and cleared by rise.
   */
  private canRise = false;
  /**
   * The profit last measured, kept as the "before" value for the next rise.
   */
  private income = 0;

  override onInitUI() {
    const { view } = this;
    this.fitItemsTopHeight = [view.boxRes, view.boxRank, view.boxTasks];
    view.viewRes.dataSource = eItem.DIAMONDS;
    // Paging and the search for the next rank use neighbouring positions, so the list must be in
    // ascending order of id.
    this.ranks = PlayerIdentityRefMgr.it.getPlayerIdentityRefList().sort((a, b) => a.identityRefId - b.identityRefId);
    for (const row of PlayerIdentityRefTaskMgr.it.getPlayerIdentityRefTaskList()) {
      // Groups the task rows by the rank they belong to; the first row of a rank starts a new
      // list.
      const tasks = this.tasks.get(row.identityRefId) ?? [];
      this.tasks.set(row.identityRefId, [...tasks, new IdentityTaskVO(row)]);
    }
    for (const tasks of this.tasks.values()) tasks.sort((a, b) => a.getSort() - b.getSort());
    this.income = FightUtil.getBuildingTotalDollarProfit() ?? 0;
    view.btnLast.on(NodeEvent.Tap, this, () => this.turn(-1));
    view.btnNext.on(NodeEvent.Tap, this, () => this.turn(1));
    view.btnUp.on(NodeEvent.Tap, this, this.rise);
    // Shows the known progress at once. The server's reply updates it.
    this.takeTasks();
    TaskProxy.re.requestIdentityTaskInfo();
  }

  protected override readonly reactions: Reactions = {
    ...onAny([CmdCode.TaskInfoList, CmdCode.TaskReward], () => this.takeTasks()),
    // Skipped while the rise button is active. Otherwise the screen is redrawn and returns to the
    // player's own rank, even if another one was on view.
    [CmdCode.TaskInfoVobc]: () => {
      if (!this.canRise) this.takeTasks();
    },
    [CmdCode.IdentityUp]: () => {
      // The old value must be saved before it is overwritten, as the event carries both. A profit
      // that goes from 1000 to 1200 is sent as [1000, 1200], and 1200 is the start for the next
      // rise.
      const before = this.income;
      this.income = FightUtil.getBuildingTotalDollarProfit() ?? 0;
      EventCenter.eventAll(NotifyName.FIGHT_ATTR_CHANGE_TIP, [before, this.income]);
      // If the request fails, the screen still moves on to the new rank with the progress already
      // known.
      TaskProxy.re.requestIdentityTaskInfo().catch(() => this.takeTasks());
    },
  };

  private takeTasks() {
    const { identityRefId } = GlobalData.player;
    for (const task of this.tasks.get(identityRefId) ?? []) {
      const record = TaskProxy.re.getTaskInfo(CmdTaskType.identityTask, task.getTaskId());
      // A task without a record keeps the data it has.
      if (record) task.setData(record);
    }
    // The player has finished all tasks of lower merchant ranks, even if the server doesn't list them any more.
    for (const [rankId, tasks] of this.tasks) if (rankId < identityRefId) for (const task of tasks) task.finish();
    // findIndex gives -1 for a rank that is not in the list; the first rank is then shown.
    this.index = Math.max(
      0,
      this.ranks.findIndex((rank) => rank.identityRefId === identityRefId),
    );
    this.show();
  }

  private turn(step: number) {
    // Stops at both ends: from index 0 a step of -1 looks up ranks[-1], which is undefined.
    if (!this.ranks[this.index + step]) return;
    this.index += step;
    this.show();
  }

  // ---- selected merchant rank and its tasks

  private show() {
    const { view, index, ranks } = this;
    const rank = ranks[index];
    if (!rank) return;
    const current = GlobalData.player.identityRefId;
    // Ids are compared by size, so a rank is passed, current or unreached. With a current id of 5,
    // rank 5 shows the "current" nodes, rank 6 the mask, and rank 4 neither.
    view.imgCurrent.visible = view.lblCurrent.visible = rank.identityRefId === current;
    view.imgMask.visible = view.lblUnreached.visible = rank.identityRefId > current;
    view.lblName.text = rank.name;
    ToolHtmlText.setHtml(view.txtDesc, rank.dec);
    const rewards = ItemUtils.design2itemList(rank.reward);
    GameUtil.setListItemMiddle(view.listReward, rewards.length);
    GameUtil.setSelectableList(
      view.listReward,
      rewards,
      IdentityRankRewardItem,
      null,
      null,
      (cell: IdentityRankRewardItem) => {
        // The reward of the current rank is still open; it counts as received only after the rise
        // to the next one.
        cell.isReceived = rank.identityRefId < current;
      },
    );
    view.btnLast.visible = index > 0;
    view.btnNext.visible = index < ranks.length - 1;
    this.showTasks(rank);
  }

  private showTasks({ identityRefId }: PlayerIdentityRef) {
    const { view, index, ranks } = this;
    const next = ranks[index + 1];
    view.lblTop.visible = !next;
    view.boxTasks.visible = !!next;
    // Cleared before the early return, so the highest rank can't keep a value from the rank shown
    // before.
    this.canRise = false;
    if (!next) return;
    view.lblHeading.text = Lang.p483 + next.name;
    const tasks = this.tasks.get(identityRefId) ?? [];
    const finished = tasks.filter((task) => task.getTaskState() === TaskState.Finished).length;
    // A rank without tasks counts as done, since 0 of 0 are finished.
    const isDone = finished === tasks.length;
    view.lblCount.text = `(${finished}/${tasks.length})`;
    view.lblCount.color = isDone ? '#00a11a' : '#eb2f2f';
    // Finished tasks are not enough: every lower rank has them too, so the rank on view must also
    // be the player's own.
    this.canRise = isDone && identityRefId === GlobalData.player.identityRefId;
    GameUtil.setList(view.list, tasks, IdentityTaskItem);
    dressButton(view.btnUp, this.canRise ? 'main' : 'off');
    // The cells have new content now, so the guide targets are set again.
    this.collectGuideNode();
  }

  override collectGuideNode() {
    const { list, btnUp } = this.view;
    // Pairs the first four cells with the four guide ids. A place whose cell is missing or has
    // nothing to claim loses its target, so none is left from an earlier state.
    for (const [place, uid] of claims.entries()) {
      const cell = list.cells[place] as IdentityTaskItem | undefined;
      if (cell?.canClaim) this.setGuideUI(uid, cell.btnClaim);
      else this.removeGuideUI(uid);
    }
    this.setGuideUI(CGuideUid.uid91, btnUp);
    // Given as a function, so the button is worked out when it is asked for and not now.
    this.setGuideUI(CGuideUid.uid207, () => this.nextStep);
  }

  /** Button that the new-player guide points at: to claim a reward, to open a task, or to reach the next rank. */
  private get nextStep() {
    const { list, btnUp } = this.view;
    const cells = list.cells as IdentityTaskItem[];
    // The order is the priority: a reward to claim in any cell comes before the first task that
    // can be opened, and the rise button is the fallback.
    return cells.find(({ canClaim }) => canClaim)?.btnClaim ?? cells.find(({ btnGo }) => btnGo.visible)?.btnGo ?? btnUp;
  }

  private rise() {
    if (!this.canRise) return;
    // Cleared before sending, so a second tap during the request does nothing.
    this.canRise = false;
    IdentityProxy.re.sendIdentityUp().catch(() => {
      // After a failure show works out canRise again and makes the button usable. This is skipped
      // if the screen was closed in the meantime.
      if (!this._isClose) this.show();
    });
  }
}
