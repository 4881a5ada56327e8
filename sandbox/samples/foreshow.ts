/**
 * Sample data for `npm run shot`, which draws the dialog of the feature preview, where players see which features open
 * later.
 */
export const FuncForeshowDialog = () => undefined;
