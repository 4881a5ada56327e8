/** How many times the player has bought one of the suits or packs that the destiny feature (天命) sells. */
import { BaseVO } from '../../framework/BaseVO';

export class DestinyBuyInfoVO extends BaseVO {
  declare refId: number;
  declare count: number;
}
