/** Sample data for `npm run shot`, which draws the screens of the feature preview. */
export const FuncForeshowDialog = () => undefined;
