/** Returns how many coins all of the player's shops earn per minute. Calculates the sum from the single shops. */
import { FightUtil } from '../talent/FightUtil';

export const incomePerMinute = () => FightUtil.getBuildingTotalDollarProfit();
