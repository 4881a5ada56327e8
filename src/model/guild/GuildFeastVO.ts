/** This week's guild feast (花朝宴): its phase, the votes for a host, the elected host, donated dishes, and guests. */
import { longToNumber } from '../../core/util/longToNumber';
import type {
  CmdGuildFeastAttendVO,
  CmdGuildFeastPlayerVO,
  CmdGuildFeastTaskVO,
  CmdGuildFeastTipsVO,
  CmdGuildFeastVO,
  CmdGuildFeastVoteVO,
} from '../../gen/proto/guildFeast_pb';

export class GuildFeastVO {
  /** Current phase, from `CmdGuildFeastStatus`. 0 if the server hasn't sent it yet. */
  status = 0;
  /** True if the host has chosen when the feast begins. */
  setOpen = false;
  openTime = 0;
  voteInfos: CmdGuildFeastVoteVO[] = [];
  tasks: CmdGuildFeastTaskVO[] = [];
  attendPlayers: CmdGuildFeastAttendVO[] = [];
  thisCmdGuildFeastPlayerVO: CmdGuildFeastPlayerVO | undefined;
  /** True if at least one member has a manor in which the feast can take place. */
  anyMemberHomeAreaUnlock = false;
  private tips: CmdGuildFeastTipsVO[] = [];

  setData(feast: CmdGuildFeastVO | undefined) {
    this.clear();
    if (!feast) return;
    const { status, setOpen, openTime, voteInfos, tasks, attendPlayers, tipsInfo, host } = feast;
    this.status = status;
    this.setOpen = setOpen;
    this.voteInfos = voteInfos;
    this.tasks = tasks;
    this.attendPlayers = attendPlayers;
    this.openTime = longToNumber(openTime);
    this.thisCmdGuildFeastPlayerVO = host;
    this.anyMemberHomeAreaUnlock = feast.anyMemberHomeAreaUnlock;
    this.setTipsInfo(tipsInfo);
  }

  clear() {
    this.status = this.openTime = 0;
    this.setOpen = this.anyMemberHomeAreaUnlock = false;
    this.voteInfos = [];
    this.tasks = [];
    this.attendPlayers = [];
    this.thisCmdGuildFeastPlayerVO = undefined;
    this.tips = [];
  }

  /** Undefined until a host is chosen. */
  get host() {
    return this.thisCmdGuildFeastPlayerVO;
  }

  getVoteInfos(): readonly CmdGuildFeastVoteVO[] {
    return this.voteInfos;
  }

  getTask(taskRefId: number) {
    return this.tasks.find(({ refId }) => refId === taskRefId);
  }

  setTask(task: CmdGuildFeastTaskVO) {
    const index = this.tasks.findIndex(({ refId }) => refId === task.refId);
    if (index < 0) this.tasks.push(task);
    else this.tasks[index] = task;
  }

  getAttendPlayers(): readonly CmdGuildFeastAttendVO[] {
    return this.attendPlayers;
  }

  updatEattendPlayer(isEnter: boolean, player: CmdGuildFeastAttendVO | undefined) {
    if (!player) return;
    const others = this.attendPlayers.filter(({ playerId }) => playerId !== player.playerId);
    this.attendPlayers = isEnter ? [...others, player] : others;
  }

  setTipsInfo(tipsInfo: CmdGuildFeastTipsVO[]) {
    this.tips = tipsInfo;
  }

  /** Returns how often members were asked today to donate this dish. */
  getTipsCount(taskRefId: number) {
    return this.tips.find((one) => one.taskRefId === taskRefId)?.count ?? 0;
  }
}
