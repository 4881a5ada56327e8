/** From when to when the guests sit at the tables. */
import { Second } from '../../../core/defs/Constants';
import { GuildFeastRefMgr } from '../../../model/guild/config/GuildFeastRefMgr';
import { GuildFeastProxy } from '../../../model/guild/GuildFeastProxy';

export function feastHours() {
  const start = GuildFeastProxy.re.getGuildFeastVO()?.openTime ?? 0;
  return { start, end: start + (GuildFeastRefMgr.it.getConfigRef()?.feastSustainTime ?? 0) * Second };
}
