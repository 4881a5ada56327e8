/** Badge for the monthly sign-in (每日签到): on until the player has signed in today. */
import { eFnId } from '../../../core/defs/eFnId';
import { WelfareProxy } from '../../../model/welfare/WelfareProxy';
import { WelfareCtrl } from './WelfareCtrl';

export const monthSignInCtrl = new WelfareCtrl(
  eFnId.monthSignIn,
  () => WelfareProxy.re.monthSignInInfoVO?.signIn === false,
  ['MonthSignInInfo', 'MonthSignIn'],
  eFnId.welfare,
);
