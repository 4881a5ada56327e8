/** The badge of the month's sign-in: today's free one is still to do. */
import { eFnId } from '../../../core/defs/eFnId';
import { WelfareProxy } from '../../../model/welfare/WelfareProxy';
import { WelfareCtrl } from './WelfareCtrl';

export const monthSignInCtrl = new WelfareCtrl(
  eFnId.monthSignIn,
  () => WelfareProxy.re.monthSignInInfoVO?.signIn === false,
  ['MonthSignInInfo', 'MonthSignIn'],
  eFnId.welfare,
);
