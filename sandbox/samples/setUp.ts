/** Settings and gift codes. */
export const SetUpView = () => undefined;
export const UserCDKeyDialog = () => undefined;
