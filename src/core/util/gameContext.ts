/** What the shared helpers need of the player, the login, the channel and the network: the rooms above put their part in when they start. */
import type { Node } from '../../engine';
import type { Long } from './longToNumber';

export interface PlayerFacts {
  playerId: Long;
  nickname: string;
  level: number;
  vipLevel: number;
  cumulativeChargeDaily: Long;
  /** The login record. */
  vo: {
    /** The server zone's offset from UTC in hours, east positive. */
    serverTimezone: number;
    openServerTime: Long;
  };
}

/** The account that the channel's login gave. */
export interface AccountFacts {
  openId: string;
  /** Its id at the mini-game's host, empty elsewhere. */
  wxOpenId?: string;
  userType?: number;
}

export interface ChannelFacts {
  /** Channels with a text check of their own answer with JSON: `code` 0 passed, `count` the text, `state` 1 the verdict counts. */
  checkUserInput?(text: string, source: string, callback: (answer: string) => void): void;
  sendMessageToPlatform?(message: object): unknown;
  openBrowser?(page: { url: string }): void;
  /** Of mini-game hosts, which load fonts themselves. */
  loadFont?(name: string, address: string, callback: (font: any) => void): unknown;
}

export interface GameContext {
  player(): PlayerFacts | null;
  account(): AccountFacts | null;
  /** The game server that is chosen. */
  loginServer(): { id: number; openTime?: Long } | null;
  channel(): ChannelFacts | null;
  /** The layer of the main interface, whose coordinates screens share. */
  mainUILayer(): Node | null;
  /** The UI id of a screen by its name or class: that of the open one, else a new one. */
  screenId(screen: unknown): number;
  /** The address that checks texts typed on mini-game hosts, empty without one. */
  wordCheckUrl(): string;
  deviceId(): string;
  /** Posts a form to the operator's back end; the parsed reply. */
  post(url: string, fields: object): Promise<any>;
  /** Keeps a file on a mini-game host's device, before the loader reads it. */
  cacheFile(name: string): Promise<unknown>;
}

export const gameContext: GameContext = {
  player: () => null,
  account: () => null,
  loginServer: () => null,
  channel: () => null,
  mainUILayer: () => null,
  screenId: () => 0,
  wordCheckUrl: () => '',
  deviceId: () => '',
  post: () => Promise.reject(new Error('no connection to the back end yet')),
  cacheFile: () => Promise.resolve(),
};
