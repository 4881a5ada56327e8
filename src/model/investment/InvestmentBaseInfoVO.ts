/** What a project is: its kind, its quality, and how far it has come. */
import { eState } from '../../core/defs/eState';
import type { CmdInvestmentBaseInfo } from '../../gen/proto/investment_pb';
import { ItemUtils } from '../item/ItemUtils';
import type { ItemVO } from '../item/ItemVO';
import { InvestmentRefMgr } from './InvestmentRefMgr';
import { specialOf } from './projectRewards';

export class InvestmentBaseInfoVO {
  uniqueId = 0;
  identityRefId = 0;
  investmentRefId = 0;
  /** From 1 to 5. */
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

  /** What this kind is known for. */
  get characteristicReward(): ItemVO[] {
    const { ref, investmentRewardRef, investmentOrder } = this;
    return ref ? ItemUtils.design2itemList(specialOf(investmentRewardRef, ref.specialIndex, investmentOrder)) : [];
  }
}
