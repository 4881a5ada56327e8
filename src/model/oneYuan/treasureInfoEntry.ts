/** Where players find treasure for sale. */
import { eFnId } from '../../core/defs/eFnId';
import { eGetWay } from '../../core/defs/eGetWay';
import { callByName } from '../../framework/callByName';
import { CmdEnumActivityType as Kind } from '../../runtime/net/protocol/enums';
import { ActivityEntry, type Running } from '../activity/ActivityEntry';
import { openFound } from '../jump/ways';

const find = (fnId: number) => callByName('TreasureInfoProxy', 'getAcviyityVo', fnId) as Running | null | undefined;

export const treasureInfoEntry = new ActivityEntry({
  kind: Kind.TreasureBuyActivity,
  functions: [eFnId.TreasureInfo],
  find,
  ways: { [eGetWay.TreasureInfo]: openFound(find, 'TreasureMainView') },
});
