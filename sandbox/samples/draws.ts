/**
 * Sample data with which `npm run shot` draws the screens of several features where players win random prizes, such as
 * prize wheels.
 */
import { eFnId } from '../../src/core/defs/eFnId';
import { DynamicActivityProxy } from '../../src/model/activity/DynamicActivityProxy';
import { CmdEnumActivityType } from '../../src/runtime/net/protocol/enums';

/**
 * The samples leave the server's data unchanged and only choose the arguments with which the
 * screens open. Some return null, while others look up the running activity by its type and pass
 * its ID or its reward rows.
 */
export const GlazedPagodaView = () => null;
export const GlazedPagodaTaskView = () => null;
export const GlazedPagodaGiftView = () => null;
export const PuckyView = () => null;
export const PuckyRewardDialog = () => null;
export const EggMachineView = () => null;
export const EggMachineReward = () =>
  DynamicActivityProxy.re.getActivityVO(CmdEnumActivityType.EggMachine)?.rows('eggMachineRewardRef');

/**
 * Gives undefined, without throwing, if no activity of the type is found.
 * `DynamicTreasureDailyReward` then still returns an array, with undefined as its one element.
 */
const first = (type: CmdEnumActivityType) => DynamicActivityProxy.re.getActivityVO(type)?.activityId;
export const LuckyDrawMainView = () => first(CmdEnumActivityType.LuckyDraw);
export const LuckyDrawRewardPreviewDialog = () => first(CmdEnumActivityType.LuckyDraw);
export const LuckyTurnMain = () => first(CmdEnumActivityType.LuckyTurn);
export const WelfareDialog$treasure = () => [eFnId.DynamicTreasure];
export const DynamicTreasureDailyReward = () => [first(CmdEnumActivityType.Treasure)];
export const HouseTurntableDialog = () => null;
