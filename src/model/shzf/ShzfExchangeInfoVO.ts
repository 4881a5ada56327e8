/** How many times the player has bought or claimed one offer of the fortune festival (四海招福), a timed activity. */
import { BaseMsgVO } from '../../framework/BaseMsgVO';

export class ShzfExchangeInfoVO extends BaseMsgVO {
  declare readonly refId: number;
  declare readonly purchaseCount: number;
}
