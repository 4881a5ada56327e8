/**
 * Opens the lantern fair (走马灯会) from a button on the city screen, and from links on other screens. Players do tasks
 * there, and exchange lantern parts for rewards.
 */
import { CyclicityType } from '../../core/defs/CyclicityType';
import { eFnId } from '../../core/defs/eFnId';
import { eGetWay } from '../../core/defs/eGetWay';
import { TabArgs } from '../../mg/view/common/TabArgs';
import { CmdEnumActivityType as Kind } from '../../runtime/net/protocol/enums';
import { ActivityEntry } from '../activity/ActivityEntry';
import { during, type Jump, open } from '../jump/ways';
import { CyclicityActivityProxy } from './CyclicityActivityProxy';

/**
 * Returns the tab page to open. Links on the city screen open the default page. All other links open the prize draw, if
 * the lantern fair has one.
 */
const page = ({ source }: Jump) => {
  const hasSummons = CyclicityActivityProxy.re.isOpen(CyclicityType.summon);
  return source !== 'MainCityView' && hasSummons ? TabArgs.create({ data: CyclicityType.summon }) : undefined;
};

export const cyclicityEntry = new ActivityEntry({
  kind: Kind.CyclicityActivity,
  functions: [eFnId.CyclicityActivity],
  face: 'first',
  ways: { [eGetWay.CYCLICITY_ACTIVITY]: during(Kind.CyclicityActivity, open('CyclicityMainView', page)) },
});
