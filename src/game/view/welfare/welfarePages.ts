/** Tab pages of the rewards screen (福利). Each belongs to a feature, and is shown if this feature is available. */
import { type FunctionOpenRef, FunctionOpenRefMgr } from '../../../core/config/FunctionOpenRefMgr';
import { eFnId } from '../../../core/defs/eFnId';
import type { ScreenClass } from '../../../mg/view/common/ViewMgr';
import { DynamicActivityProxy } from '../../../model/activity/DynamicActivityProxy';
import { OpenMgr } from '../../../model/funcOpen/OpenMgr';
import { CmdEnumActivityType } from '../../../runtime/net/protocol/enums';
import { SdkPlatform } from '../../../sdk/SdkPlatform';
import { DyLimitTimeActivityDialog } from '../limitTime/DyLimitTimeActivityDialog';
import { MainCityIconCustomChecker } from '../mainCity/MainCityIconCustomChecker';
import { SevenDaySignView } from '../sevenDaySign/SevenDaySignView';
import { DynamicTreasureView } from '../treasureHunt/DynamicTreasureView';
import { WelfareGiftExpressView } from './WelfareGiftExpressView';
import { WelfareMonthSignInView } from './WelfareMonthSignInView';
import { WelfarePushView } from './WelfarePushView';
import { WelfareWeekendView } from './WelfareWeekendView';

/**
 * Builds the list of tabs from two sources: configuration rows under the welfare feature give the
 * order and the label, and the pages table gives the screen and a condition for showing it.
 * openPages joins them by feature id and returns one WelfarePage for each row that passes. Nothing
 * is cached, so a caller has to call it again to see a change.
 */
export interface WelfarePage {
  fnId: eFnId;
  label: string;
  screen: ScreenClass;
}

const always = () => true;
/** Returns true if the city screen would show a button for this feature. */
const asIcon = (row: FunctionOpenRef) => MainCityIconCustomChecker.isShowIcon(row);
const whileTreasureRuns = () => DynamicActivityProxy.re.activityIsOpen(CmdEnumActivityType.Treasure);

/**
 * The conditions are functions so that they run at each openPages call, not once when the module
 * loads. A new tab needs an entry here as well as a row under eFnId.welfare.
 */
const pages: Partial<Record<eFnId, readonly [screen: ScreenClass, isShown: (row: FunctionOpenRef) => boolean]>> = {
  [eFnId.monthSignIn]: [WelfareMonthSignInView, always],
  [eFnId.DynamicTreasure]: [DynamicTreasureView, whileTreasureRuns],
  [eFnId.sevenDaySign]: [SevenDaySignView, asIcon],
  [eFnId.limitActivity]: [DyLimitTimeActivityDialog, asIcon],
  [eFnId.weekendReward]: [WelfareWeekendView, always],
  [eFnId.giftExpress]: [WelfareGiftExpressView, always],
  [eFnId.WeiXinPush]: [WelfarePushView, () => SdkPlatform.hostCan('sendSubscribe')],
};

export function openPages(): WelfarePage[] {
  const rows = FunctionOpenRefMgr.it.getSubFnIds(eFnId.welfare).sort((a, b) => a.order - b.order);
  return rows.flatMap((row) => {
    // A row without an entry in the table gives an empty array, so screen is undefined and the row
    // is dropped below.
    const [screen, isShown] = pages[row.refId as eFnId] ?? [];
    // The feature must also be open for the player. Even a page marked always is left out while
    // checkOpenId returns false.
    if (!screen || !OpenMgr.checkOpenId(row.refId) || !isShown?.(row)) return [];
    return [{ fnId: row.refId, label: row.name, screen }];
  });
}
