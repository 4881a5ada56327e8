/** Finished product that another player wants to sell together with a partner (研制坊). */
import type { CmdInvestmentWorldInfo } from '../../gen/proto/investment_pb';
import { InvestmentBaseInfoVO } from './InvestmentBaseInfoVO';

export class InvestmentWorldInfoVO {
  readonly baseInfo = new InvestmentBaseInfoVO();
  playerId = 0;
  nickname = '';
  guildId = 0;
  /** True if the owner of the product is the player's friend. */
  friend = false;
  /** ID of the computer-controlled character who owns the product; 0 if the owner is a player. */
  robotRefId = 0;
  invitedTime = 0;

  setInvestmentWorldInfoVO(info: CmdInvestmentWorldInfo): this {
    const { baseInfo, playerId, nickname, guildId, friend, robotRefId, invitedTime } = info;
    this.baseInfo.setInvestmentBaseInfoVO(baseInfo);
    const times = { guildId: Number(guildId), invitedTime: Number(invitedTime) };
    return Object.assign(this, { playerId, nickname, friend, robotRefId, ...times });
  }
}
