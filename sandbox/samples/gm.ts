/**
 * Sample data for `npm run shot`, which draws the screen of the test console, where testers give themselves items and
 * run commands.
 */
export const GmView = () => undefined;
