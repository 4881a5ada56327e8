/**
 * Opens the battle pass (通行证) from a button on the city screen, and from links on other screens. Players do tasks to
 * raise the level of their pass, and get rewards for each level.
 */
import { eFnId } from '../../core/defs/eFnId';
import { eGetWay } from '../../core/defs/eGetWay';
import { CmdEnumActivityType as Kind } from '../../runtime/net/protocol/enums';
import { ActivityEntry } from '../activity/ActivityEntry';
import { open, when } from '../jump/ways';
import { EasyPassProxy } from './EasyPassProxy';

const page = (index: number) =>
  when(
    () => EasyPassProxy.re.info,
    open('EasyPassView', ({ source }) => [index, source]),
  );

export const easyPassEntry = new ActivityEntry({
  kind: Kind.EasyPassActivity,
  functions: [eFnId.easyPass],
  ways: { [eGetWay.Easy_Pass]: page(0), [eGetWay.Easy_Pass_Exchange]: page(2) },
});
