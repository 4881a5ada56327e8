/**
 * Slot at a stall of the cross-server market (南唐商圈): who holds it, with which talents (staff members), and until when.
 */
import { longToNumber } from '../../core/util/longToNumber';
import { copyMessage } from '../../framework/copyMessage';
import type { CmdItemVO } from '../../gen/proto/item_pb';
import type { CmdKFStallPoint, CmdKFStallTalent } from '../../gen/proto/kfStall_pb';
import { GlobalData } from '../player/GlobalData';
import type { Personality } from '../player/PlayerData';

export interface SeatTalent {
  talentRefId: number;
  hp: number;
  maxHp: number;
  power: number;
}

export const toSeatTalent = ({ talentRefId, hp, maxHp, power }: CmdKFStallTalent): SeatTalent => ({
  talentRefId,
  hp: longToNumber(hp),
  maxHp: longToNumber(maxHp),
  power: longToNumber(power),
});

export class KFStallPointVO {
  index = 0;
  /** ID of the player who holds the slot; 0 if guards defend it. */
  playerId = 0;
  serverId = 0;
  playerName = '';
  guildId = 0;
  guildName = '';
  personality: readonly Personality[] = [];
  clothingRefIds: readonly number[] = [];
  talents: SeatTalent[] = [];
  /** Items that the player in this slot has earned so far. */
  reward: readonly CmdItemVO[] = [];
  /** Server time at which the team leaves the slot, in milliseconds. */
  endTime = 0;
  /** Rank of the slot at its stall. The best one is 1, and earns the most. */
  rank = 0;
  /** How long the team can stay in the slot altogether, in minutes. */
  totalMin = 0;

  constructor(private readonly market: { readonly enemyIds: readonly number[] }) {}

  update(point: CmdKFStallPoint) {
    const { $typeName: _, $unknown: _rest, talents, endTime, ...fields } = copyMessage(point);
    Object.assign(this, fields, { talents: talents.map(toSeatTalent), endTime: longToNumber(endTime) });
    return this;
  }

  get isPlayers() {
    return this.playerId > 0;
  }

  get isMyStall() {
    return this.isPlayers && this.playerId === GlobalData.player.playerId;
  }

  get isMyEnemy() {
    return this.isPlayers && this.market.enemyIds.includes(this.playerId);
  }

  getPower() {
    return this.talents.reduce((sum, { power }) => sum + power, 0);
  }

  get power() {
    return this.getPower();
  }

  /** Share of health that the defenders have left, from 0 to 1. */
  get health() {
    const [hp, maxHp] = [this.sum('hp'), this.sum('maxHp')];
    return maxHp > 0 ? hp / maxHp : 0;
  }

  private sum(field: 'hp' | 'maxHp') {
    return this.talents.reduce((sum, talent) => sum + talent[field], 0);
  }
}
