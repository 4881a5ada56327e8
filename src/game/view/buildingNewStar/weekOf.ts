/** First and last day of a past theatre play, as text. */
import { longToNumber } from '../../../core/util/longToNumber';
import { TimerUtils } from '../../../core/util/TimerUtils';
import type { CmdBuildingStarNewTopHistory } from '../../../gen/proto/buildingStarNew_pb';

export const weekOf = ({ openTime, closeTime }: Pick<CmdBuildingStarNewTopHistory, 'openTime' | 'closeTime'>) =>
  [openTime, closeTime].map((time) => TimerUtils.timeFormat(longToNumber(time), 'yyyy.MM.dd')).join('-');
