/** Where players find fame of the guild. */
import { eFnId } from '../../core/defs/eFnId';
import { eGetWay } from '../../core/defs/eGetWay';
import { callByName } from '../../framework/callByName';
import { CmdEnumActivityType as Kind } from '../../runtime/net/protocol/enums';
import { ActivityEntry } from '../activity/ActivityEntry';
import { during, open, same } from '../jump/ways';

export const guildNameEntry = new ActivityEntry({
  kind: Kind.DyGuildName,
  functions: [eFnId.guildMass],
  isShown: () => !!callByName('GuildNameProxy', 'isShowIcon'),
  face: 'first',
  ways: same([eGetWay.GuildMassTask, eGetWay.guildName], during(Kind.DyGuildName, open('GuildNameView'))),
});
