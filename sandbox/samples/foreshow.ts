/** Sample data with which `npm run shot` opens the feature preview. */
export const FuncForeshowDialog = () => undefined;
