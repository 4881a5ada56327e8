/**
 * Sample data with which `npm run shot` draws the screen where players buy treasure packs (聚宝礼包), singly or all
 * together.
 */
import { TreasureInfoProxy } from '../../src/model/oneYuan/TreasureInfoProxy';

export const TreasureMainView = () => [...TreasureInfoProxy.re.activityMap.keys()][0];
