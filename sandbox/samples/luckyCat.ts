/**
 * Sample data with which `npm run shot` draws the screens of the lucky cats. Players raise them to increase the income
 * of their shops.
 */
export const LuckyCatConsecrate = () => 1;
export const LuckyCatUnlock = () => 2;
export const LuckyCatReward = () => 1;
