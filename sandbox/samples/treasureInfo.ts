/** Sample data with which `npm run shot` opens the treasure packs (聚宝礼包). */
import { TreasureInfoProxy } from '../../src/model/oneYuan/TreasureInfoProxy';

export const TreasureMainView = () => [...TreasureInfoProxy.re.activityMap.keys()][0];
