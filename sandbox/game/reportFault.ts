/** Reports errors in the server's own code. Tests fail if such an error is reported, unless they expect it. */
export const FAULT = 'Server error:';

export const reportFault = (what: string, error: unknown) => console.error(FAULT, what, error);
