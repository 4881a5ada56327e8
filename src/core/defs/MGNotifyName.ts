/** The notifications of the framework itself; each is called after its own key. */
import { EMGWinType } from './EMGWinType';

export const MGNotifyName = {
  Startup: 'Startup',
  NetError: 'NetError',
  JumpEvent: 'JumpEvent',
  RedPointInit: 'RedPointInit',
  SDK_Submit_Player_Data: 'SDK_Submit_Player_Data',
  MediatorOpen: 'MediatorOpen',
  MediatorClose: 'MediatorClose',
  EVENT_MEDIATOR_CLOSE: 'EVENT_MEDIATOR_CLOSE',
  OcclusionCulling: 'OcclusionCulling',

  // Behaviour records: what was opened, closed and asked for by which tap.
  SEND_BE_OPEN_CMD: 'SEND_BE_OPEN_CMD',
  SEND_BE_CLOSE_CMD: 'SEND_BE_CLOSE_CMD',
  SEND_BE_NET_ADD_CMD: 'SEND_BE_NET_ADD_CMD',
  SEND_BE_NET_REMOVE_CMD: 'SEND_BE_NET_REMOVE_CMD',
  SEND_BE_NET_REWARD_CMD: 'SEND_BE_NET_REWARD_CMD',
  SEND_BE_NET_BIND_VIEW_CMD: 'SEND_BE_NET_BIND_VIEW_CMD',
  SEND_BE_NET_BIND_CODE_CMD: 'SEND_BE_NET_BIND_CODE_CMD',
} as const;

/** The notification that opens a window. */
export const getOpenName = (window: EMGWinType) => `Open_${EMGWinType[window] as keyof typeof EMGWinType}` as const;

/** The notification that closes a window. */
export const getCloseName = (window: EMGWinType) => `Close_${EMGWinType[window]}`;
