/** When the cities are blessed: city 1 stands for all. */
import { Minute } from '../../../../core/defs/Constants';
import { Lang } from '../../../../core/text/Lang';
import { StringUtil } from '../../../../core/util/StringUtil';
import { TimerUtils } from '../../../../core/util/TimerUtils';
import type { Label } from '../../../../engine';
import { InvestProxy } from '../../../../model/invest/InvestProxy';
import { InvestRefMgr } from '../../../../model/invest/InvestRefMgr';
import { countDown } from '../../common/countDown';

const CITY = 1;

export const isBlessed = () => !!InvestProxy.re.getCityInfoVO(CITY)?.blessing;

/** Until the blessing ends, or the next one begins. */
export function countDownBlessing(label: Label) {
  const isActive = isBlessed();
  const now = TimerUtils.serverTime;
  const midnight = TimerUtils.getNowZeroPoint();
  const windows = InvestRefMgr.it.getBlessings().map((window) => window.map((minutes) => midnight + minutes * Minute));
  // News of the blessing may come a moment before its hour has begun by this clock.
  const target = isActive ? windows.find(([, to]) => now < to)?.[1] : windows.find(([from]) => now < from)?.[0];
  const text = isActive ? Lang.m129 : Lang.m128;
  countDown(label, target ?? 0, Lang.p181, (left) => StringUtil.format(text, TimerUtils.leftTime(left)));
}
