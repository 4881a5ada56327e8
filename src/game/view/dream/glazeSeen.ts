/**
 * Saves and loads the day on which the player last opened one of the two suit shops (织梦阁, 云想阁). The shops' badge
 * depends on that day.
 */
import { TEMP_DATA_KEY } from '../../../core/defs/TEMP_DATA_KEY';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { PlayerProxy } from '../../../model/player/PlayerProxy';

const { COLOURED_GLAZE_NEW } = TEMP_DATA_KEY;

export const today = () => String(TimerUtils.getNowZeroPoint());

export const markGlazeSeen = () => void PlayerProxy.re.sendPlayerSaveTempData(COLOURED_GLAZE_NEW, today());

export const readGlazeSeen = () => void PlayerProxy.re.sendPlayerGetTempData(COLOURED_GLAZE_NEW);
