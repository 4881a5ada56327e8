/**
 * Gives shared helpers access to the player, the login, the platform and the network. Helpers can't import these
 * directly, so `fillContexts.ts` fills `gameContext` at startup.
 */
import type { Node } from '../../engine';
import type { Long } from './longToNumber';

export interface PlayerFacts {
  playerId: Long;
  nickname: string;
  level: number;
  vipLevel: number;
  cumulativeChargeDaily: Long;
  /** Data that the server sent at login. */
  vo: {
    /** Number of hours that the server's time zone is ahead of UTC. */
    serverTimezone: number;
    openServerTime: Long;
  };
}

/** Account with which the player logged in on the platform. */
export interface AccountFacts {
  openId: string;
  /** Id of the player's account in the host app. Empty unless the client runs there as a mini-game. */
  wxOpenId?: string;
  userType?: number;
}

/**
 * Functions of the platform, which is the website or app store that offers the game. Some platforms lack some of them.
 */
export interface ChannelFacts {
  /**
   * Checks a text that the player typed. The answer is JSON: `state` is 1 if the platform did check the text, `code` is
   * 0 if the text passed, and `count`, despite its name, is the text to use.
   */
  checkUserInput?(text: string, source: string, callback: (answer: string) => void): void;
  sendMessageToPlatform?(message: object): unknown;
  openBrowser?(page: { url: string }): void;
  /** Asks the host app to load a font. A client that runs as a mini-game inside a host app can't load fonts itself. */
  loadFont?(name: string, address: string, callback: (font: any) => void): unknown;
}

export interface GameContext {
  player(): PlayerFacts | null;
  account(): AccountFacts | null;
  /** Game server that the player has chosen. */
  loginServer(): { id: number; openTime?: Long } | null;
  channel(): ChannelFacts | null;
  /** Layer that contains the main screens. `GameUtil.localToGlobal` converts positions to its coordinates. */
  mainUILayer(): Node | null;
  /** Returns the UI id of an open screen, found by its name or class. Returns a new id if the screen isn't open. */
  screenId(screen: unknown): number;
  /**
   * URL at which the operator's web server checks texts of players. Empty if the backend doesn't check them. Used only
   * when the client runs as a mini-game inside a host app.
   */
  wordCheckUrl(): string;
  deviceId(): string;
  /** Posts a form to the operator's web server, and resolves to the parsed reply. */
  post(url: string, fields: object): Promise<any>;
  /**
   * Saves a file on the device, so that the loader can read it there. Used only when the client runs as a mini-game
   * inside a host app.
   */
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
  post: () => Promise.reject(new Error('The operator server is not available yet')),
  cacheFile: () => Promise.resolve(),
};
