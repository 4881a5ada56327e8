/** Another player's finished product (研制坊). The player can be the partner for its sale. */
import type { CmdInvestmentWorldInfo } from '../../gen/proto/investment_pb';
import { InvestmentBaseInfoVO } from './InvestmentBaseInfoVO';

export class InvestmentWorldInfoVO {
  readonly baseInfo = new InvestmentBaseInfoVO();
  playerId = 0;
  nickname = '';
  guildId = 0;
  /** True if the owner of the product is the player's friend. */
  friend = false;
  /**
   * 0 if the owner is a player. Otherwise the owner is a character of the game, and the player can't open their
   * profile.
   */
  robotRefId = 0;
  invitedTime = 0;

  setInvestmentWorldInfoVO(info: CmdInvestmentWorldInfo): this {
    const { baseInfo, playerId, nickname, guildId, friend, robotRefId, invitedTime } = info;
    this.baseInfo.setInvestmentBaseInfoVO(baseInfo);
    const times = { guildId: Number(guildId), invitedTime: Number(invitedTime) };
    return Object.assign(this, { playerId, nickname, friend, robotRefId, ...times });
  }
}
