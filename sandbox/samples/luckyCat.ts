/** Sample data with which `npm run shot` opens the lucky cats. */
export const LuckyCatConsecrate = () => 1;
export const LuckyCatUnlock = () => 2;
export const LuckyCatReward = () => 1;
