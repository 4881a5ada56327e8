/** How often the player had a row of the exchange. */
import { BaseMsgVO } from '../../framework/BaseMsgVO';

export class ShzfExchangeInfoVO extends BaseMsgVO {
  declare readonly refId: number;
  declare readonly purchaseCount: number;
}
