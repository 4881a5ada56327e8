/** What scores in the forward rank. */
export const FORWARD_TOKEN = 201360;
export const TOKEN_SCORE = 10;
