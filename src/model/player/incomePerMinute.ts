/** What all shops earn in a minute, reckoned shop by shop. */
import { FightUtil } from '../talent/FightUtil';

export const incomePerMinute = () => FightUtil.getBuildingTotalDollarProfit();
