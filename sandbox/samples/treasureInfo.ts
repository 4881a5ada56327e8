/** The treasure activity. */
import { TreasureInfoProxy } from '../../src/model/oneYuan/TreasureInfoProxy';

export const TreasureMainView = () => [...TreasureInfoProxy.re.activityMap.keys()][0];
