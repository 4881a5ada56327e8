/** `reportFault` logs errors in the server's own code. They begin with `FAULT`, so that tests notice them and fail. */
export const FAULT = 'Server error:';

export const reportFault = (what: string, error: unknown) => console.error(FAULT, what, error);
