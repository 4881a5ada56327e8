/** Error codes that several features use. The data table `ResultCodeRef` has their texts. */
export const BAD_REQUEST = 2;
/** Always add a complete text, such as "铜钱不足". The text in the data table has a placeholder, {0}, that nobody fills. */
export const NOT_ENOUGH = 102;
export const CLOSED = 103;
export const USED_UP = 104;
export const NO_TASK = 1401;
export const NOT_DONE = 1402;
export const CLAIMED = 1403;
/** The player doesn't exist. */
export const NOBODY = 1751;
/** The other player has blocked this one. */
export const UNWANTED = 1753;
/** The spokesman has forbidden one of the two players any contact. */
export const KEPT_APART = 3301;
export const NOTHING_READY = 2511;
/** The player's VIP level is too low. */
export const LOW_VIP = 2102;
