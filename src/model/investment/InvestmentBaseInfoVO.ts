/** Type, quality and state of a product that players develop and sell (研制坊). */
import { eState } from '../../core/defs/eState';
import type { CmdInvestmentBaseInfo } from '../../gen/proto/investment_pb';
import { ItemUtils } from '../item/ItemUtils';
import type { ItemVO } from '../item/ItemVO';
import { InvestmentRefMgr } from './InvestmentRefMgr';
import { specialOf } from './projectRewards';

export class InvestmentBaseInfoVO {
  uniqueId = 0;
  /** Merchant rank that the owner had when the product appeared in their list. Costs and rewards depend on it. */
  identityRefId = 0;
  /** Type of product, one of `eInvestmentType`. */
  investmentRefId = 0;
  /** Quality, from 1 to 5. */
  investmentOrder = 1;
  state = eState.notAccepted;

  setInvestmentBaseInfoVO(info: CmdInvestmentBaseInfo | undefined): this {
    if (!info) return this;
    const { uniqueId, identityRefId, investmentRefId, investmentOrder, state } = info;
    this.uniqueId = Number(uniqueId);
    this.identityRefId = identityRefId;
    this.investmentRefId = investmentRefId;
    this.investmentOrder = investmentOrder;
    this.state = state;
    return this;
  }

  get ref() {
    return InvestmentRefMgr.it.getRef(this.investmentRefId);
  }

  get investmentRewardRef() {
    return InvestmentRefMgr.it.getRewardRef(this.identityRefId);
  }

  get investmentOrderRef() {
    return InvestmentRefMgr.it.getOrderRef(this.investmentRefId, this.investmentOrder);
  }

  /** Additional reward that only this type of product gives. */
  get characteristicReward(): ItemVO[] {
    const { ref, investmentRewardRef, investmentOrder } = this;
    return ref ? ItemUtils.design2itemList(specialOf(investmentRewardRef, ref.specialIndex, investmentOrder)) : [];
  }
}
