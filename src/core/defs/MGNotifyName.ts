/** Notifications of the framework, such as opened and closed screens. Each value is the same as its key. */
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

  // Notifications for the log that records the player's taps, and the screens, requests and rewards that follow.
  SEND_BE_OPEN_CMD: 'SEND_BE_OPEN_CMD',
  SEND_BE_CLOSE_CMD: 'SEND_BE_CLOSE_CMD',
  SEND_BE_NET_ADD_CMD: 'SEND_BE_NET_ADD_CMD',
  SEND_BE_NET_REMOVE_CMD: 'SEND_BE_NET_REMOVE_CMD',
  SEND_BE_NET_REWARD_CMD: 'SEND_BE_NET_REWARD_CMD',
  SEND_BE_NET_BIND_VIEW_CMD: 'SEND_BE_NET_BIND_VIEW_CMD',
  SEND_BE_NET_BIND_CODE_CMD: 'SEND_BE_NET_BIND_CODE_CMD',
} as const;

/** Returns the name of the notification that opens a screen. */
export const getOpenName = (window: EMGWinType) => `Open_${EMGWinType[window] as keyof typeof EMGWinType}` as const;

/** Returns the name of the notification that closes a screen. */
export const getCloseName = (window: EMGWinType) => `Close_${EMGWinType[window]}`;
