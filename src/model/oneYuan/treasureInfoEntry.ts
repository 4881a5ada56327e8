/**
 * Opens the screen that sells treasure packs (聚宝礼包) from a button on the city screen, and from links on other screens.
 * Players buy these packs singly or all at once.
 */
import { eFnId } from '../../core/defs/eFnId';
import { eGetWay } from '../../core/defs/eGetWay';
import { CmdEnumActivityType as Kind } from '../../runtime/net/protocol/enums';
import { ActivityEntry } from '../activity/ActivityEntry';
import { openFound } from '../jump/ways';
import { TreasureInfoProxy } from './TreasureInfoProxy';

const find = (fnId: number) => TreasureInfoProxy.re.getAcviyityVo(fnId);

export const treasureInfoEntry = new ActivityEntry({
  kind: Kind.TreasureBuyActivity,
  functions: [eFnId.TreasureInfo],
  find,
  ways: { [eGetWay.TreasureInfo]: openFound(find, 'TreasureMainView') },
});
