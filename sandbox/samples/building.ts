/** The shop street. */
import { MainCityTab } from '../../src/core/defs/MainCityTab';
import { TabArgs } from '../../src/mg/view/common/TabArgs';

export const MainCityView$shops = () => TabArgs.create({ tabIndex: MainCityTab.mainShop });
export const BuildingBuildlDialog = () => [2];
export const BuildingBuildlDialog$locked = () => [3];
export const BuildingBuySucDialog = () => [1];
export const BuildingExtensionDialog = () => [1];
export const BuildingExtensionSucDialog = () => [1, 1, 60];
export const IndustryUnlockTips = () => 2;
export const BuildingProfitDetailsDialog = () => [1];
export const IndustryMain = () => [1];
export const TalentAppointmentDialog = () => [1, 0];
