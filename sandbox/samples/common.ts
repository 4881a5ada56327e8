/** Arguments with which the shared dialogs open to be looked at. */

export const CommonAlertDialog = () => ['确定要离开商铺吗？'];
