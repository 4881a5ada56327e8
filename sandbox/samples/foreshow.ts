/**
 * Sample data with which `npm run shot` draws the feature preview, a dialog that shows which features the player will
 * unlock later.
 */
export const FuncForeshowDialog = () => undefined;
