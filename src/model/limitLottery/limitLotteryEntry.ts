/**
 * Opens the magpie tree (鹊桥许愿) from a button on the city screen, and from links on other screens. Players throw rings
 * into this tree to win clothes.
 */
import { eFnId } from '../../core/defs/eFnId';
import { eGetWay } from '../../core/defs/eGetWay';
import { CmdEnumActivityType as Kind } from '../../runtime/net/protocol/enums';
import { ActivityEntry } from '../activity/ActivityEntry';
import { open } from '../jump/ways';

export const limitLotteryEntry = new ActivityEntry({
  kind: Kind.LimitLottery,
  functions: [eFnId.LimitLottery],
  ways: {
    [eGetWay.LimitLottery]: open('LimitLotteryTreeView'),
    [eGetWay.LimitLotteryRing]: open('LimitLotteryActivityTaskDialog'),
  },
});
