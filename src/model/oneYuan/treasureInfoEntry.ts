/**
 * Opens the treasure packs (聚宝礼包), which players buy singly or all at once. Players tap a button on the city screen, or
 * a link on another screen.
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
