/** Server side of notices (公告): saves whether the player wants to see notices about activities. */
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import type { Handlers } from '../Call';
import type { Feature } from '../Feature';

export const record: Feature['record'] = ({ features }) => ({ activityNoticeSwitch: features.notice?.isOn ?? true });

export const handlers: Handlers = {
  [CmdCode.ActivityNoticeSwitch]({ flag = false }, call) {
    call.state('notice', () => ({ isOn: true })).isOn = flag;
    return { flag };
  },
};
