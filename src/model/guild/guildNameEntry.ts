/**
 * Opens the guild prefix activity (商会同名) from a button on the city screen, and from links on other screens. In this
 * activity, players add their guild's prefix to their names to get rewards.
 */
import { eFnId } from '../../core/defs/eFnId';
import { eGetWay } from '../../core/defs/eGetWay';
import { CmdEnumActivityType as Kind } from '../../runtime/net/protocol/enums';
import { ActivityEntry } from '../activity/ActivityEntry';
import { during, open, same } from '../jump/ways';
import { GuildNameProxy } from './GuildNameProxy';

export const guildNameEntry = new ActivityEntry({
  kind: Kind.DyGuildName,
  functions: [eFnId.guildMass],
  isShown: () => GuildNameProxy.re.isShowIcon,
  face: 'first',
  ways: same([eGetWay.GuildMassTask, eGetWay.guildName], during(Kind.DyGuildName, open('GuildNameView'))),
});
