/** The functions that are still to come. */
export const FuncForeshowDialog = () => undefined;
