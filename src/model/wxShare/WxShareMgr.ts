/** State and data tables of sharing the game (每日分享) and of inviting friends (邀请好友). */
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';
import type { CmdInviteeVO, CmdInviterVO, CmdShareTaskVO, CmdShareVO } from '../../gen/proto/share_pb';
import { CmdShareType, TaskState } from '../../runtime/net/protocol/enums';
import type { ShareConfigRef, ShareTaskRef } from './shareTables';

export class WxShareMgr {
  static get it() {
    return single(this);
  }

  private readonly configs = RefLoader.it.gainDict<ShareConfigRef>('ShareConfigRef');
  private readonly taskRows = RefLoader.it.gainDict<ShareTaskRef>('ShareTaskRef');

  private readonly shares = new Map<number, CmdShareVO>();
  private readonly tasks = new Map<number, CmdShareTaskVO>();
  /** Friends who have accepted the player's invitation, by player id. */
  readonly invitees = new Map<number, CmdInviteeVO>();
  /** Player who has invited the logged-in player. */
  inviter: CmdInviterVO | undefined;
  /** How many friends have accepted an invitation today. */
  dailyInviteCount = 0;
  InvitationCode = '';

  clear() {
    for (const records of [this.shares, this.tasks, this.invitees]) records.clear();
    this.inviter = undefined;
    this.dailyInviteCount = 0;
    this.InvitationCode = '';
  }

  // ---- data from the server

  updateShareVos(list: readonly CmdShareVO[]) {
    for (const share of list) this.shares.set(share.type, share);
  }

  updateTasks(list: readonly CmdShareTaskVO[] = []) {
    for (const task of list) this.tasks.set(task.taskRefId, task);
  }

  updateInviter(inviter: CmdInviterVO | undefined) {
    this.inviter = inviter;
  }

  updateInvitees(list: readonly CmdInviteeVO[]) {
    for (const invitee of list) this.invitees.set(invitee.playerId, invitee);
  }

  // ---- limits on sharing and invitations

  getShareConfigRef(type: CmdShareType) {
    return this.configs.get(type);
  }

  getShareVO(type: CmdShareType) {
    return this.shares.get(type);
  }

  get hasWxDayShareTimes() {
    const { DailyShare } = CmdShareType;
    return (this.getShareVO(DailyShare)?.count ?? 0) < (this.getShareConfigRef(DailyShare)?.shareCount ?? 0);
  }

  get hasWxFriendInviteTimes() {
    return this.dailyInviteCount < (this.getShareConfigRef(CmdShareType.FriendShare)?.shareCount ?? 0);
  }

  // ---- rewards when invited friends reach goals

  getTaskRefs(category: number) {
    return this.taskRows.values().filter((row) => row.category === category);
  }

  getShareTaskVO(refId: number) {
    return this.tasks.get(refId);
  }

  getHasReward(category: number) {
    return this.getTaskRefs(category).some(({ refId }) => this.getShareTaskVO(refId)?.state === TaskState.Achieved);
  }

  get hasReward() {
    return [...this.tasks.values()].some(({ state }) => state === TaskState.Achieved);
  }
}
