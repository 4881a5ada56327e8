/** The refusals that several features give; their texts are rows of `ResultCodeRef`. A feature's own stand with it. */
export const BAD_REQUEST = 2;
/** Needs a whole text, such as "铜钱不足": the client shows it in place of a tip that contains {0}. */
export const NOT_ENOUGH = 102;
export const CLOSED = 103;
export const USED_UP = 104;
export const NO_TASK = 1401;
export const NOT_DONE = 1402;
export const CLAIMED = 1403;
/** No such player. */
export const NOBODY = 1751;
/** One of the two has shut the other out. */
export const UNWANTED = 1753;
/** The spokesman keeps one of the two from others. */
export const KEPT_APART = 3301;
export const NOTHING_READY = 2511;
/** Her VIP level is too low. */
export const LOW_VIP = 2102;
