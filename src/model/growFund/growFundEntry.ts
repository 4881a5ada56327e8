/**
 * Opens the growth funds (成长基金), which players buy once to get rewards as they progress. Players tap a button on the
 * city screen, or a link on another screen. The button is hidden once all funds are finished.
 */
import { eFnId } from '../../core/defs/eFnId';
import { eGetWay } from '../../core/defs/eGetWay';
import { CmdEnumActivityType as Kind } from '../../runtime/net/protocol/enums';
import { ActivityEntry } from '../activity/ActivityEntry';
import { isRunning, open, withExtra } from '../jump/ways';
import { GrowFundProxy } from './GrowFundProxy';

export const growFundEntry = new ActivityEntry({
  kind: Kind.GrowFundActivity,
  functions: [eFnId.growFund],
  isShown: () => isRunning(Kind.GrowFundActivity) && GrowFundProxy.re.getTypes().length > 0,
  ways: { [eGetWay.Cheng_Zhang_Ji_Jing]: open('GrowFundView', withExtra) },
});
