/**
 * Task of the guild prefix activity (商会同名): the guild must have enough members, or enough members must have the guild's
 * prefix in their names.
 */
import { TaskState } from '../../runtime/net/protocol/enums';

export enum eGuildNameTask {
  /** Task: the guild must have enough members. */
  Gather = 1,
  /** Task: enough members must have the guild's prefix in their names. */
  SameName = 2,
}

export interface GuildSameNameTaskRef {
  refId: number;
  type: eGuildNameTask;
  name: string;
  /** How many members the task requires. */
  count: number;
  reward: string;
  /** How many members of each guild can claim the reward. */
  rewardCount: number;
}

declare global {
  interface ActivityTables {
    guildSameNameTaskRef: GuildSameNameTaskRef;
  }
}

const [NO_GUILD, USED_UP] = [-2, -1];

export class GuildNameTaskVO {
  private isInGuild = false;
  private status = 0;
  private taskState: TaskState = TaskState.Accepted;
  private progress = 0;

  constructor(private readonly ref: GuildSameNameTaskRef) {}

  get type() {
    return this.ref.type;
  }

  getRef() {
    return this.ref;
  }

  setJoinGuild(isInGuild: boolean) {
    this.isInGuild = isInGuild;
  }

  setTaskState(state: TaskState) {
    this.taskState = state;
  }

  getTaskState() {
    return this.taskState;
  }

  setTaskProgress(progress: number) {
    this.progress = progress;
  }

  getTaskProgress() {
    return this.progress;
  }

  /** Updates the status. `takers` is the number of guild members who have claimed the reward. */
  setStatus(takers: number) {
    if (!this.isInGuild) this.status = NO_GUILD;
    else if (this.taskState !== TaskState.Finished && takers >= this.ref.rewardCount) this.status = USED_UP;
    else this.status = this.taskState;
  }

  /**
   * Returns the task's state, or -1 if other members have claimed all its rewards, or -2 if the player has no guild.
   */
  getStatus() {
    return this.status;
  }

  /** True if the player has already claimed the reward, or if other members have taken the last one. */
  get isGone() {
    return this.status === TaskState.Finished || this.status === USED_UP;
  }
}
