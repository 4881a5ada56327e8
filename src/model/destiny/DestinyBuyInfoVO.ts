/** How many times the player has bought a suit or a pack with diamonds (天命). */
import { BaseVO } from '../../framework/BaseVO';

export class DestinyBuyInfoVO extends BaseVO {
  declare refId: number;
  declare count: number;
}
