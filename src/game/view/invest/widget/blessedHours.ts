/** Hours of the blessing (赐福) in the guild war (商会争锋), during which all cities produce more. */
import { Minute } from '../../../../core/defs/Constants';
import { Lang } from '../../../../core/text/Lang';
import { StringUtil } from '../../../../core/util/StringUtil';
import { TimerUtils } from '../../../../core/util/TimerUtils';
import type { Label } from '../../../../engine';
import { InvestProxy } from '../../../../model/invest/InvestProxy';
import { InvestRefMgr } from '../../../../model/invest/InvestRefMgr';
import { countDown } from '../../common/countDown';

/** City that is checked for the blessing. All cities are blessed at the same time. */
const CITY = 1;

export const isBlessed = () => !!InvestProxy.re.getCityInfoVO(CITY)?.blessing;

/** Shows the time until the blessing ends, or until the next one begins. */
export function countDownBlessing(label: Label) {
  const isActive = isBlessed();
  const now = TimerUtils.serverTime;
  const midnight = TimerUtils.getNowZeroPoint();
  const windows = InvestRefMgr.it.getBlessings().map((window) => window.map((minutes) => midnight + minutes * Minute));
  // Ignores the start time of an active blessing: by the client's clock, it may still be in the future.
  const target = isActive ? windows.find(([, to]) => now < to)?.[1] : windows.find(([from]) => now < from)?.[0];
  const text = isActive ? Lang.m129 : Lang.m128;
  countDown(label, target ?? 0, Lang.p181, (left) => StringUtil.format(text, TimerUtils.leftTime(left)));
}
