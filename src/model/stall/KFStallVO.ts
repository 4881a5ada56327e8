/** Stall in the cross-server market (南唐商圈). It has one or more slots, where players' teams earn income. */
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
  /** Stall with several slots. */
  free = 1,
  /** Stall with only one slot. */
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

  // ---- slots for players' teams

  /** How many slots are held by players. */
  get count() {
    return this.seats.filter(({ isPlayers }) => isPlayers).length;
  }

  get stallList() {
    return this.seats.map((stallPointVO) => ({ stallVo: this as KFStallVO, stallPointVO }));
  }

  getInfo(index: number) {
    return this.seats.find((seat) => seat.index === index);
  }

  /** The player's own slot at this stall, or undefined. */
  get myInfo() {
    return this.seats.find(({ isMyStall }) => isMyStall);
  }

  get hasMyTeam() {
    return !!this.myInfo || StallProxy.re.teams.some(({ stallRefId }) => stallRefId === this.refId);
  }

  /** How many slots the player's enemies hold. An enemy is somebody who has taken a stall from the player. */
  get enemyNum() {
    return this.seats.filter(({ isMyEnemy }) => isMyEnemy).length;
  }

  /** Milliseconds until the player's team leaves; 0 if the player has no slot here. */
  get remainTime() {
    const { myInfo } = this;
    return myInfo ? myInfo.endTime - TimerUtils.serverTime : 0;
  }

  /**
   * Name to show for the stall: the player's own name if they have a slot here, otherwise the name of the strongest
   * player who has one.
   */
  get curName() {
    if (this.myInfo) return GlobalData.player.nickname;
    const [first] = this.seats.filter(({ isPlayers }) => isPlayers).sort((a, b) => b.power - a.power);
    return first ? serverTag(first.serverId) + first.playerName : Lang.c98;
  }

  /** Updates the player's slot after they have bought more time for its team. */
  updateInfo({ index, endTime, talents }: CmdKFStallTeamInfo) {
    const seat = this.getInfo(index);
    if (!seat) return;
    const added = longToNumber(endTime) - seat.endTime;
    seat.totalMin += Math.round(added / Minute);
    Object.assign(seat, { endTime: longToNumber(endTime), talents: talents.map(toSeatTalent) });
  }

  // ---- income

  /** All different incomes per minute at this stall, the highest first. */
  get income() {
    return [...new Set(this.ref.income.split('_').map(Number))].filter((income) => income > 0);
  }

  get incomeIcon() {
    return new ItemVO(this.ref.itemRefId).getItemIcon();
  }

  /** Returns the income per minute of the slot with this rank. Without a rank, returns that of the best slot. */
  getRankIncome(rank = 0) {
    return seatIncome(this.ref.income, rank);
  }
}
