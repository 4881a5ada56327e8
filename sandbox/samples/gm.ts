/** Sample data for `npm run shot`, which draws the screens of the test console. */
export const GmView = () => undefined;
