/** How many of a pack or suit the player has bought. */
import { BaseVO } from '../../framework/BaseVO';

export class DestinyBuyInfoVO extends BaseVO {
  declare refId: number;
  declare count: number;
}
