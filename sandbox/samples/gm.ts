/** The game master's console. */
export const GmView = () => undefined;
