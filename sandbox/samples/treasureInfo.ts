/** Sample data for `npm run shot`, which draws the screens of the treasure packs (聚宝礼包). */
import { TreasureInfoProxy } from '../../src/model/oneYuan/TreasureInfoProxy';

export const TreasureMainView = () => [...TreasureInfoProxy.re.activityMap.keys()][0];
