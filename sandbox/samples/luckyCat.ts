/** Lucky cats. */
export const LuckyCatConsecrate = () => 1;
export const LuckyCatUnlock = () => 2;
export const LuckyCatReward = () => 1;
