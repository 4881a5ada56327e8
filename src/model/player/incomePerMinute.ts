/** What all shops earn in a minute: reckoned shop by shop, or by the server's word as long as nothing can reckon it. */
import { callByName } from '../../framework/callByName';
import { GlobalData } from './GlobalData';

export function incomePerMinute() {
  return callByName('FightUtil', 'getBuildingTotalDollarProfit') ?? GlobalData.player.makeMoneySpeed;
}
