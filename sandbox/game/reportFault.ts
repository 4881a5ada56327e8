/** What fails on the server by its own fault, and no player's: whoever runs it reads of it, and a test fails that doesn't ask for it. */
export const FAULT = 'A fault of the server:';

export const reportFault = (what: string, error: unknown) => console.error(FAULT, what, error);
