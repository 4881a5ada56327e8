/** Events in which she draws: the pagoda, boxes and eggs. */
import { DynamicActivityProxy } from '../../src/model/activity/DynamicActivityProxy';
import { CmdEnumActivityType } from '../../src/runtime/net/protocol/enums';

export const GlazedPagodaView = () => null;
export const GlazedPagodaTaskView = () => null;
export const GlazedPagodaGiftView = () => null;
export const PuckyView = () => null;
export const PuckyRewardDialog = () => null;
export const EggMachineView = () => null;
export const EggMachineReward = () =>
  DynamicActivityProxy.re.getActivityVO(CmdEnumActivityType.EggMachine)?.rows('eggMachineRewardRef');
