/** State and requests of the guild prefix (商会同名): members add their guild's prefix to their names to get rewards. */
import { DynamicActivityNames } from '../../core/defs/DynamicActivityNames';
import { eFnId } from '../../core/defs/eFnId';
import { PlayerAttrType } from '../../core/defs/PlayerAttrType';
import { Lang } from '../../core/text/Lang';
import { GameUtil } from '../../core/util/GameUtil';
import { HtmlTextUtil } from '../../core/util/HtmlTextUtil';
import { longToNumber } from '../../core/util/longToNumber';
import { StringUtil } from '../../core/util/StringUtil';
import { TimerUtils } from '../../core/util/TimerUtils';
import { escapeMarkup } from '../../engine';
import { BaseProxy } from '../../framework/BaseProxy';
import { EventCenter } from '../../framework/EventCenter';
import { registered } from '../../framework/registered';
import type {
  CmdDyGuildNameBC,
  CmdDyGuildNameGuildInfo,
  CmdDyGuildNameInfoRspMsg,
  CmdDyGuildNameRewardBC,
} from '../../gen/proto/guildName_pb';
import type { CmdTaskVO } from '../../gen/proto/task_pb';
import { UIHelper } from '../../mg/view/tips/UIHelper';
import { CmdCode } from '../../runtime/net/CmdCode';
import { CmdEnumActivityType, TaskState } from '../../runtime/net/protocol/enums';
import { SocketClient } from '../../runtime/net/SocketClient';
import { DynamicActivityProxy } from '../activity/DynamicActivityProxy';
import { OpenMgr } from '../funcOpen/OpenMgr';
import { ItemUtils } from '../item/ItemUtils';
import { showGains } from '../item/showGains';
import { GlobalData } from '../player/GlobalData';
import { PlayerProxy } from '../player/PlayerProxy';
import { carriesPrefix } from './carriesPrefix';
import { GuildNameTaskVO } from './GuildNameTaskVO';

const [GREEN, RED] = ['#38bf45', '#fd5858'];
const SIZE = 24;
/**
 * Escapes the text before wrapping it in the font tag, so characters in a player's name or prefix
 * can't act as markup in the dialog.
 */
const mark = (text: string | number, color = GREEN) => HtmlTextUtil.font(escapeMarkup(String(text)), color, SIZE);

export class GuildNameProxy extends BaseProxy {
  static override readonly NAME = 'GuildNameProxy';

  static get re() {
    return registered(this);
  }

  /**
   * Latest record of each task as the server sent it, by task id. `getTaskInfoList` joins these
   * with the activity's configuration.
   */
  private readonly tasks = new Map<number, CmdTaskVO>();
  /** How many members of the guild have claimed each task's reward, by task id. */
  private readonly takers = new Map<number, number>();
  /** Prefix that the guild's president has chosen. Empty if there is none yet. */
  prefixName = '';
  /**
   * The `change` flag from the guild's data, updated together with `prefixName`.
   */
  isChangeName = false;

  override onRegister() {
    const { ACTIVITY_ADD, ACTIVITY_ALL_REFRESH } = DynamicActivityNames;
    const { ED } = EventCenter;
    ED.on(ACTIVITY_ADD, this, (activityId: string) => {
      // The event reports every new activity, so others are filtered out. The id is looked up when
      // the event fires, not when the listener is registered.
      if (activityId === this.activityId) void this.follow();
    });
    // Joining or leaving a guild changes the prefix and the tasks' state, so these events reload
    // the data too.
    for (const name of [ACTIVITY_ALL_REFRESH, CmdCode.GuildInfo, CmdCode.GuildExit]) ED.on(name, this, this.follow);
    SocketClient.it.on(CmdCode.DyGuildNameBc, this, this.onTasks);
    SocketClient.it.on(CmdCode.DyGuildNameRewardBc, this, this.onGuild);
  }

  override getInitReqFns() {
    return { cmdCode: CmdCode.DyGuildNameInfo, fn: (reply: CmdDyGuildNameInfoRspMsg) => this.onInfo(reply) };
  }

  override clear() {
    this.tasks.clear();
    this.takers.clear();
    this.prefixName = '';
    this.isChangeName = false;
  }

  // ---- current state

  get vo() {
    return DynamicActivityProxy.re.getActivityVO(CmdEnumActivityType.DyGuildName);
  }

  private get activityId() {
    // Empty while there is no such activity. `sendDyGuildNameInfo` then sends nothing.
    return this.vo?.activityId ?? '';
  }

  get inActivityTime() {
    const { vo } = this;
    const now = TimerUtils.serverTime;
    // Both limits are inclusive. Without an activity the result is false.
    return !!vo && vo.startTime <= now && now <= vo.endTime;
  }

  /**
   * True if the player has claimed all rewards. Finished tasks are sorted to the end of the list, so if the first task
   * is finished, all are.
   */
  get hasAllGet() {
    // Depends on the order that `getTaskInfoList` sets up. An empty list has no first task, so the
    // result is false and not true.
    return this.getTaskInfoList()[0]?.getStatus() === TaskState.Finished;
  }

  get isShowIcon() {
    // The task list is built and sorted only if the first two conditions hold, because `&&` stops
    // at the first false one.
    return OpenMgr.checkOpenId(eFnId.guildMass) && this.inActivityTime && !this.hasAllGet;
  }

  /** True if the player's name contains the guild's prefix. */
  get isNamed() {
    return carriesPrefix(GlobalData.player.nickname, this.prefixName);
  }

  /** Returns the tasks, first those whose reward can be claimed, and last those whose reward was claimed. */
  getTaskInfoList(): GuildNameTaskVO[] {
    const rows = this.vo?.rows('guildSameNameTaskRef') ?? [];
    const order = (task: GuildNameTaskVO) => {
      const state = task.getTaskState();
      // Moves claimable tasks to the front with -1. The other states are sorted by their own
      // numbers, so `Finished` must be the highest for claimed tasks to come last, on which
      // `hasAllGet` relies.
      return state === TaskState.Achieved ? -1 : state;
    };
    return rows
      .flatMap((row) => {
        const record = this.tasks.get(row.refId);
        // An empty array makes `flatMap` leave out the row, so a configured task appears only once
        // the server has sent its record.
        if (!record) return [];
        // Built anew on each call, so changes to a returned task don't reach the stored records.
        const task = new GuildNameTaskVO(row);
        task.setJoinGuild(GlobalData.player.guildId > 0);
        task.setTaskState(record.state);
        task.setTaskProgress(longToNumber(record.progress));
        task.setStatus(this.takers.get(row.refId) ?? 0);
        return [task];
      })
      .sort((a, b) => order(a) - order(b) || a.getRef().refId - b.getRef().refId);
  }

  // ---- requests

  private follow() {
    // Returns the promise of the request, or undefined if the activity isn't open.
    if (this.vo?.isOpen) return this.sendDyGuildNameInfo();
  }

  async sendDyGuildNameInfo() {
    const { activityId } = this;
    if (activityId) this.onInfo(await SocketClient.it.send(CmdCode.DyGuildNameInfo, { activityId }));
  }

  private onInfo({ infos }: CmdDyGuildNameInfoRspMsg) {
    for (const { taskInfos, guildInfo } of infos) {
      // Task records are merged while the guild's data is replaced, so a task that is missing from
      // the reply keeps its last known state.
      this.take(taskInfos);
      this.updateGuildInfo(guildInfo);
    }
    this.sendNotification(CmdCode.DyGuildNameInfo);
  }

  async sendDyGuildNameReward(refId: number) {
    const { activityId } = this;
    const { taskInfo, rewards } = await SocketClient.it.send(CmdCode.DyGuildNameReward, { activityId, refId });
    // Comes before the notification, so that listeners which check `hasAllGet` or the list already
    // see the new state.
    if (taskInfo) this.take([taskInfo]);
    showGains(rewards);
    this.sendNotification(CmdCode.DyGuildNameReward);
  }

  /**
   * Lets the server check a new prefix for the members' names. Then asks the president to confirm the prefix, because
   * it can't be changed later.
   */
  async sendDyGuildNameCheckAffix(affix: string) {
    // If the server's check fails, the exception ends the method here and the president isn't
    // asked.
    await SocketClient.it.send(CmdCode.DyGuildCheckAffix, { activityId: this.activityId, affix });
    const question = StringUtil.format(Lang.c92, mark(affix), mark(Lang.c91, RED));
    UIHelper.showConfirmView(question, () => this.sendDyGuildNameChangeAffix(affix));
    // Sent as soon as the question is open, without waiting for the answer.
    // `DyGuildNameChangeAffix` reports the actual change.
    this.sendNotification(CmdCode.DyGuildCheckAffix);
  }

  async sendDyGuildNameChangeAffix(affix: string) {
    const { activityId } = this;
    const { guildInfo } = await SocketClient.it.send(CmdCode.DyGuildNameChangeAffix, { activityId, affix });
    this.updateGuildInfo(guildInfo);
    this.sendNotification(CmdCode.DyGuildNameChangeAffix);
  }

  async sendDyGuildNameCheckPlayerName(playerName: string) {
    await SocketClient.it.send(CmdCode.DyGuildCheckPlayerName, { activityId: this.activityId, playerName });
    // Same two steps as for the prefix: the server checks the name first, and the change is
    // requested only when the player confirms.
    UIHelper.showConfirmView(renameQuestion(playerName), () => this.sendDyGuildNameChangePlayerName(playerName));
    this.sendNotification(CmdCode.DyGuildCheckPlayerName);
  }

  async sendDyGuildNameChangePlayerName(playerName: string) {
    const { activityId } = this;
    const request = { activityId, playerName };
    const { newPlayerName } = await SocketClient.it.send(CmdCode.DyGuildNameChangePlayerName, request);
    // Uses the name from the reply, which is the one the server has stored. It must be set before
    // the notification, because `isNamed` reads it.
    GlobalData.player.nickname = newPlayerName;
    this.sendNotification(CmdCode.DyGuildNameChangePlayerName);
    // Loads the tasks again, because the new name may have completed one. Listeners of the
    // notification above still see the old tasks, and are notified again by `onInfo`.
    await this.sendDyGuildNameInfo();
  }

  // ---- pushes from the server

  private onTasks({ taskInfos }: CmdDyGuildNameBC) {
    this.take(taskInfos);
    this.sendNotification(CmdCode.DyGuildNameBc);
  }

  private onGuild({ info }: CmdDyGuildNameRewardBC) {
    this.updateGuildInfo(info);
    this.sendNotification(CmdCode.DyGuildNameRewardBc);
  }

  private take(tasks: readonly CmdTaskVO[]) {
    // Adds or overwrites by task id, so callers can pass a single task or a full list.
    for (const task of tasks) this.tasks.set(task.taskRefId, task);
  }

  private updateGuildInfo(info: CmdDyGuildNameGuildInfo | undefined) {
    // Without guild data, the prefix and the counts stay as they are.
    if (!info) return;
    this.prefixName = info.affix;
    this.isChangeName = info.change;
    // The counts are replaced, not added up. Without this, a task that the new list leaves out
    // would keep its old count.
    this.takers.clear();
    for (const { taskRefId, count } of info.memberCount) this.takers.set(taskRefId, count);
  }
}

/**
 * Returns the question that players confirm before their name changes. It contains the price, or how many free changes
 * are left.
 */
function renameQuestion(name: string) {
  const used = Number(PlayerProxy.re.getAttr(PlayerAttrType.CHANGE_NAME_COUNT) ?? 0);
  // With a limit of 3 and 1 change used, for example, 2 are left and the question mentions no
  // price. At 0 or below, the price is shown.
  const free = PlayerProxy.FREE_RENAME_COUNT - used;
  if (free > 0) return StringUtil.format(Lang.c93, mark(name), mark(StringUtil.format(Lang.c94, free)));
  // The price is a configured item list, of which the question shows only the first item, with its
  // icon and amount.
  const [cost] = ItemUtils.design2itemList(GameUtil.getConstantRefValue('PLAYER_RENAME_COST'));
  return StringUtil.format(Lang.c95, HtmlTextUtil.imageSize(cost.getItemIcon(), 30, 30), mark(cost.count), mark(name));
}
