/** From when to when the guests sit at the tables. */
import { Second } from '../../../core/defs/Constants';
import { Lang } from '../../../core/text/Lang';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { GuildFeastRefMgr } from '../../../model/guild/config/GuildFeastRefMgr';
import { GuildFeastProxy } from '../../../model/guild/GuildFeastProxy';

/** The tables choose the day of the week. */
export const weekdayName = (time: number) => Lang.TimeI18n.weekdays[TimerUtils.getNowTimeWeek(time) % 7];

export function feastHours() {
  const start = GuildFeastProxy.re.getGuildFeastVO()?.openTime ?? 0;
  return { start, end: start + (GuildFeastRefMgr.it.getConfigRef()?.feastSustainTime ?? 0) * Second };
}
