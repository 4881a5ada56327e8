/** Somebody else's product: open to join, or offered to the player alone. */
import type { CmdInvestmentWorldInfo } from '../../gen/proto/investment_pb';
import { InvestmentBaseInfoVO } from './InvestmentBaseInfoVO';

export class InvestmentWorldInfoVO {
  readonly baseInfo = new InvestmentBaseInfoVO();
  playerId = 0;
  nickname = '';
  guildId = 0;
  /** Its owner is the player's friend. */
  friend = false;
  /** 0 for a player; others have no card. */
  robotRefId = 0;
  invitedTime = 0;

  setInvestmentWorldInfoVO(info: CmdInvestmentWorldInfo): this {
    const { baseInfo, playerId, nickname, guildId, friend, robotRefId, invitedTime } = info;
    this.baseInfo.setInvestmentBaseInfoVO(baseInfo);
    const times = { guildId: Number(guildId), invitedTime: Number(invitedTime) };
    return Object.assign(this, { playerId, nickname, friend, robotRefId, ...times });
  }
}
