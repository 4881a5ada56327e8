/**
 * Opens the magpie tree (鹊桥许愿), where players throw rings into a tree to win clothes. Players tap a button on the city
 * screen, or a link on another screen.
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
