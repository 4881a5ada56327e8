/** Sample data with which `npm run shot` draws the rewards screen (福利) with its pages, such as the monthly sign-in. */
import { eFnId } from '../../src/core/defs/eFnId';
import { eMonthSignlnSignInAgain } from '../../src/core/defs/eMonthSignlnSignInAgain';
import { EnterGameProxy } from '../../src/model/enterGame/EnterGameProxy';
import { MonthSignInInfoVO } from '../../src/model/welfare/MonthSignInInfoVO';
import { SevenDaySignProxy } from '../../src/model/welfare/SevenDaySignProxy';
import { WelfareProxy } from '../../src/model/welfare/WelfareProxy';

/** Things that `npm run shot -- --tour` must not report as faults when it checks these screens. */
export const meant = {
  // These pages are shown inside a larger screen, so they have no close button.
  DynamicTreasureView: { stays: true },
  WelfareGiftExpressView: { stays: true },
  WelfareMonthSignInView: { stays: true },
  WelfarePushView: { stays: true },
  WelfareWeekendView: { stays: true },
};

/**
 * Prepares the monthly sign-in with this state, and blocks the request for it, because the reply would replace this
 * data.
 */
const month = (fields: object) => () => {
  const { re } = WelfareProxy;
  re.monthSignInInfoVO = MonthSignInInfoVO.create({ signInAgain: 0, ...fields });
  re.sendMonthSignInInfo = async () => {};
  return [eFnId.monthSignIn] as const;
};
const signedIn = { signIn: true, todayRefId: 8, currRefId: 9, progressRefId: 14 };

export const WelfareDialog = month({ signIn: false, todayRefId: 1, currRefId: 0, progressRefId: 1 });
export const WelfareDialog$later = month(signedIn);
export const WelfareDialog$full = month({
  ...signedIn,
  currRefId: 30,
  progressRefId: 30,
  signInAgain: eMonthSignlnSignInAgain.YI_CHECK_IN,
});

const sevenDays = (cumulativeLoginDays: number, receivedRefId: number[]) => () => {
  Object.assign(SevenDaySignProxy.re, { cumulativeLoginDays, receivedRefId });
  SevenDaySignProxy.re.sendCmdSevenDaySignInfoReqMsg = async () => {};
};

export const SevenDaySignView = sevenDays(3, [1]);
export const SevenDaySignView$done = sevenDays(9, [1, 2, 3, 4, 5, 6, 7]);
export const WelfareDialog$sevenDays = () => {
  sevenDays(3, [1])();
  return [eFnId.sevenDaySign] as const;
};

const gifts = (signForRefIds: number[]) => () => {
  const { re } = WelfareProxy;
  re.signForRefIds = signForRefIds;
  re.sendGlobalTalentSignForInfo = async () => {};
  return [eFnId.giftExpress] as const;
};
export const WelfareDialog$gifts = gifts([1, 2]);

export const WelfareDialog$weekend = () => [eFnId.weekendReward] as const;
export const WelfareSevenDayPushDialog = () => undefined;
export const WelfareWeiXinPushDialog = () => undefined;
export const WelfareWeiBoPushDialog = () => undefined;

const welcome = (refIds: number[]) => () => {
  Object.assign(EnterGameProxy.re, { refIds });
};
export const EnterGameDialog = welcome([]);
export const EnterGameDialog$later = welcome([1, 2, 3, 4, 5, 6]);

export const Onlinerewards = () => undefined;
export const WelfareDialog$limitTime = () => [eFnId.limitActivity] as const;
