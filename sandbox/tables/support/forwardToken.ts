/** Id of the token that players use up in the token contest (进取榜) to raise their score. */
export const FORWARD_TOKEN = 201360;
/** Score that players get in the token contest for each token they use. */
export const TOKEN_SCORE = 10;
