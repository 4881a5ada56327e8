/** One of the player's own products, which they develop and then sell with a partner (研制坊). */
import type {
  CmdInvestmentBaseInfo,
  CmdInvestmentEndingInfo,
  CmdInvestmentInfo,
  CmdInvestmentInjectionInfo,
} from '../../gen/proto/investment_pb';
import { InvestmentBaseInfoVO } from './InvestmentBaseInfoVO';

/** Invitations to sell the player's finished product together: who was invited, and when they can be invited again. */
interface Ending {
  worldFlag: boolean;
  guildFlag: boolean;
  nextSendToWorldTime: number;
  nextSendToGuildTime: number;
  /** Friends whom the player has asked to be the partner for the sale of this product. */
  Infos: { playerId: number; nextSendToPlayerTime: number }[];
}

const notOffered = (): Ending => ({
  worldFlag: false,
  guildFlag: false,
  nextSendToWorldTime: 0,
  nextSendToGuildTime: 0,
  Infos: [],
});

export class InvestmentInfoVO {
  baseInfo = new InvestmentBaseInfoVO();
  /** The player's payments for the development so far; null if the server has sent no data about them. */
  injectionInfo: Pick<CmdInvestmentInjectionInfo, 'injectionTimes' | 'autoFlag'> | null = null;
  endingInfo = notOffered();
  isReciveReward = false;

  setInvestmentInfoVO({ baseInfo, injectionInfo, endingInfo, isReciveReward }: CmdInvestmentInfo): this {
    this.setBaseInfo(baseInfo);
    this.injectionInfo = injectionInfo ?? null;
    this.setEndingInfo(endingInfo);
    this.isReciveReward = isReciveReward;
    return this;
  }

  setBaseInfo(info: CmdInvestmentBaseInfo | undefined): this {
    this.baseInfo = new InvestmentBaseInfoVO().setInvestmentBaseInfoVO(info);
    return this;
  }

  setEndingInfo(info: CmdInvestmentEndingInfo | undefined) {
    if (!info) {
      this.endingInfo = notOffered();
      return;
    }
    const { worldFlag, guildFlag, nextSendToWorldTime, nextSendToGuildTime, Infos } = info;
    this.endingInfo = {
      worldFlag,
      guildFlag,
      nextSendToWorldTime: Number(nextSendToWorldTime),
      nextSendToGuildTime: Number(nextSendToGuildTime),
      Infos: Infos.map(({ playerId, nextSendToPlayerTime }) => ({
        playerId,
        nextSendToPlayerTime: Number(nextSendToPlayerTime),
      })),
    };
  }
}
