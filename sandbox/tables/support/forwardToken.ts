/** Id of the token for the token contest (进取榜). Players use up tokens to get score. */
export const FORWARD_TOKEN = 201360;
/** Score that players get for using one token. */
export const TOKEN_SCORE = 10;
