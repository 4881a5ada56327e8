/**
 * Sample data with which `npm run shot` draws the screen of the test console, where testers give themselves items and
 * run commands.
 */
export const GmView = () => undefined;
