/** Calculates how many coins all of the player's shops together earn per minute. */
import { FightUtil } from '../talent/FightUtil';

export const incomePerMinute = () => FightUtil.getBuildingTotalDollarProfit();
