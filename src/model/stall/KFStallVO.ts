/** A stall of the market across servers, with its seats as the server last told of them. */
import { Minute } from '../../core/defs/Constants';
import { Lang } from '../../core/text/Lang';
import { longToNumber } from '../../core/util/longToNumber';
import { TimerUtils } from '../../core/util/TimerUtils';
import type { CmdKFStallInfo, CmdKFStallTeamInfo } from '../../gen/proto/kfStall_pb';
import { ItemVO } from '../item/ItemVO';
import { GlobalData } from '../player/GlobalData';
import type { KFStallRef } from './KFStallMgr';
import { KFStallPointVO, toSeatTalent } from './KFStallPointVO';
import { serverTag } from './marketNames';
import { StallProxy } from './StallProxy';
import { seatIncome } from './stallIncome';

export enum KFStallType {
  /** Several seats. */
  free = 1,
  single = 2,
}

export class KFStallVO {
  private seats: KFStallPointVO[] = [];

  constructor(
    readonly ref: KFStallRef,
    private readonly market: { readonly enemyIds: readonly number[] },
  ) {}

  update({ points }: CmdKFStallInfo) {
    this.seats = points.map((point) => new KFStallPointVO(this.market).update(point)).sort((a, b) => a.index - b.index);
  }

  get refId() {
    return this.ref.stallRefId;
  }

  get type() {
    return this.ref.maxPlayers > 1 ? KFStallType.free : KFStallType.single;
  }

  // ---- seats

  /** Those that players hold. */
  get count() {
    return this.seats.filter(({ isPlayers }) => isPlayers).length;
  }

  get stallList() {
    return this.seats.map((stallPointVO) => ({ stallVo: this as KFStallVO, stallPointVO }));
  }

  getInfo(index: number) {
    return this.seats.find((seat) => seat.index === index);
  }

  /** Hers, if she has one here. */
  get myInfo() {
    return this.seats.find(({ isMyStall }) => isMyStall);
  }

  get hasMyTeam() {
    return !!this.myInfo || StallProxy.re.teams.some(({ stallRefId }) => stallRefId === this.refId);
  }

  get enemyNum() {
    return this.seats.filter(({ isMyEnemy }) => isMyEnemy).length;
  }

  /** Of her own run, in milliseconds. */
  get remainTime() {
    const { myInfo } = this;
    return myInfo ? myInfo.endTime - TimerUtils.serverTime : 0;
  }

  /** Her own name where she sits, else that of the strongest. */
  get curName() {
    if (this.myInfo) return GlobalData.player.nickname;
    const [first] = this.seats.filter(({ isPlayers }) => isPlayers).sort((a, b) => b.power - a.power);
    return first ? serverTag(first.serverId) + first.playerName : Lang.c98;
  }

  /** One of her teams here has changed. */
  updateInfo({ index, endTime, talents }: CmdKFStallTeamInfo) {
    const seat = this.getInfo(index);
    if (!seat) return;
    const added = longToNumber(endTime) - seat.endTime;
    seat.totalMin += Math.round(added / Minute);
    Object.assign(seat, { endTime: longToNumber(endTime), talents: talents.map(toSeatTalent) });
  }

  // ---- income

  /** A minute, the best seat's first; a new list each time. */
  get income() {
    return [...new Set(this.ref.income.split('_').map(Number))].filter((income) => income > 0);
  }

  get incomeIcon() {
    return new ItemVO(this.ref.itemRefId).getItemIcon();
  }

  /** By a seat's rank; without one, the stall's own. */
  getRankIncome(rank = 0) {
    return seatIncome(this.ref.income, rank);
  }
}
