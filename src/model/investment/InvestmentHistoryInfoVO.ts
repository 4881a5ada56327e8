/** Type of product in product development (研制坊): how often the player has developed it, and whether it is unlocked. */
import type { CmdInvestmentHistoryInfo } from '../../gen/proto/investment_pb';
import { InvestmentRefMgr } from './InvestmentRefMgr';

export class InvestmentHistoryInfoVO {
  investmentRefId = 0;
  unlocked = false;
  count = 0;
  progress = 0;

  setInvestmentHistoryInfoVO({ investmentRefId, unlocked, count, progress }: CmdInvestmentHistoryInfo): this {
    this.investmentRefId = investmentRefId;
    this.unlocked = unlocked;
    this.count = count;
    this.progress = Number(progress);
    return this;
  }

  get ref() {
    return InvestmentRefMgr.it.getRef(this.investmentRefId);
  }
}
