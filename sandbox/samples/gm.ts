/** Sample data with which `npm run shot` opens the test console. */
export const GmView = () => undefined;
