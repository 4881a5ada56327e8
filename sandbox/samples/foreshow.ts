/**
 * Sample data for `npm run shot`, which draws the feature preview, a dialog that shows which features the player will
 * unlock later.
 */
export const FuncForeshowDialog = () => undefined;
