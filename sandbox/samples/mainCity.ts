/** The parts of the main city. */
import { MainCityTab } from '../../src/core/defs/MainCityTab';
import { TabArgs } from '../../src/mg/view/common/TabArgs';

export const MainCityView$home = () => TabArgs.create({ tabIndex: MainCityTab.Home });

export const MainCityView$building = () => TabArgs.create({ tabIndex: MainCityTab.Building });
