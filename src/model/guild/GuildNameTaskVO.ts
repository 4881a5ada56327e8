/** A task of the guild-name activity, as its screen shows it. */
import { TaskState } from '../../runtime/net/protocol/enums';

export enum eGuildNameTask {
  Gather = 1,
  SameName = 2,
}

export interface GuildSameNameTaskRef {
  refId: number;
  type: eGuildNameTask;
  name: string;
  /** So many members. */
  count: number;
  reward: string;
  /** So many members of a guild may take it. */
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

  /** By how many of her guild have taken its reward. */
  setStatus(takers: number) {
    if (!this.isInGuild) this.status = NO_GUILD;
    else if (this.taskState !== TaskState.Finished && takers >= this.ref.rewardCount) this.status = USED_UP;
    else this.status = this.taskState;
  }

  /** Its state, or -1 once the guild has taken all of its rewards, or -2 without a guild. */
  getStatus() {
    return this.status;
  }

  /** Taken, by her or by all who may. */
  get isGone() {
    return this.status === TaskState.Finished || this.status === USED_UP;
  }
}
