/**
 * Sample data for `npm run shot`, which draws the screens of the settings, and the dialog where players enter gift
 * codes.
 */
export const SetUpView = () => undefined;
export const UserCDKeyDialog = () => undefined;
