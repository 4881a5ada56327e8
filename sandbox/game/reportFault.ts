/** `reportFault` logs errors in the server's own code. They begin with `FAULT`, so that tests notice them and fail. */
export const FAULT = 'Server error:';

export const reportFault = (what: string, error: unknown) => console.error(FAULT, what, error);

/**
 * Returns a function that runs code which may fail many times, such as saving to a full disk. Errors don't stop the
 * server, and only the first of several failures in a row is reported.
 */
export function reportFirstFault(what: string) {
  let isFailing = false;
  return (run: () => void) => {
    try {
      run();
      isFailing = false;
    } catch (error) {
      if (!isFailing) reportFault(what, error);
      isFailing = true;
    }
  };
}
