/** How many times the player has used one offer in the exchange of the fortune festival. */
import { BaseMsgVO } from '../../framework/BaseMsgVO';

export class ShzfExchangeInfoVO extends BaseMsgVO {
  declare readonly refId: number;
  declare readonly purchaseCount: number;
}
