/** Beginning and end of this week's guild feast, and the names of weekdays. */
import { Second } from '../../../core/defs/Constants';
import { Lang } from '../../../core/text/Lang';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { GuildFeastRefMgr } from '../../../model/guild/config/GuildFeastRefMgr';
import { GuildFeastProxy } from '../../../model/guild/GuildFeastProxy';

export const weekdayName = (time: number) => Lang.TimeI18n.weekdays[TimerUtils.getNowTimeWeek(time) % 7];

export function feastHours() {
  const start = GuildFeastProxy.re.getGuildFeastVO()?.openTime ?? 0;
  return { start, end: start + (GuildFeastRefMgr.it.getConfigRef()?.feastSustainTime ?? 0) * Second };
}
