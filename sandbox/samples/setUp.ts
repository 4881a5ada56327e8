/**
 * Sample data with which `npm run shot` draws the screens of the settings, and the dialog where players enter gift
 * codes.
 */
export const SetUpView = () => undefined;
export const UserCDKeyDialog = () => undefined;
