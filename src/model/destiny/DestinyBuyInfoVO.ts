/** How many times the player has bought a suit or a pack in the destiny feature (天命). */
import { BaseVO } from '../../framework/BaseVO';

export class DestinyBuyInfoVO extends BaseVO {
  declare refId: number;
  declare count: number;
}
