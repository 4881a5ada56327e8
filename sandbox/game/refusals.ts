/** Error codes that several features use. The data table `ResultCodeRef` has their texts. */
export const BAD_REQUEST = 2;
/**
 * The player has too few of an item. Throw this error with a message, such as "铜钱不足" (too few coins), because the
 * message in the data table contains a placeholder {0} that is never replaced.
 */
export const NOT_ENOUGH = 102;
export const CLOSED = 103;
export const USED_UP = 104;
export const NO_TASK = 1401;
export const NOT_DONE = 1402;
export const CLAIMED = 1403;
/** The player doesn't exist. */
export const NOBODY = 1751;
/** The other player has blocked the player who sent the request. */
export const UNWANTED = 1753;
/**
 * One of the two players is banned from contact with others. The spokesman, a player with special rights, can ban
 * players.
 */
export const KEPT_APART = 3301;
export const NOTHING_READY = 2511;
/** The player's VIP level is too low. */
export const LOW_VIP = 2102;
