/** Id of the token that players use for score in the token contest (进取榜). */
export const FORWARD_TOKEN = 201360;
/** Score for using one token. */
export const TOKEN_SCORE = 10;
