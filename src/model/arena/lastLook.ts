/** Stores the time at which the player last looked at the battle reports of the arena. */
import { TimerUtils } from '../../core/util/TimerUtils';
import { CommonName } from '../common/CommonName';
import { CommonProxy } from '../common/CommonProxy';

export const lastLook = (): number => CommonProxy.re.getJson(CommonName.ArenaReport, 0);

export const noteLook = () =>
  CommonProxy.re.sendPlayerAppendInfoSave(CommonName.ArenaReport, String(TimerUtils.serverTime), true);
