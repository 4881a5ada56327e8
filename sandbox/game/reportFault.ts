/** Reports errors in the server's own code. Each report begins with `FAULT`, so that tests notice it and fail. */
export const FAULT = 'Server error:';

export const reportFault = (what: string, error: unknown) => console.error(FAULT, what, error);
