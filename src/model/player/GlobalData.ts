/** Who is playing: the logged-in player's record, and how the login stands. */
import type { PlayerData } from './PlayerData';

const NOBODY = null as unknown as PlayerData;

export class GlobalData {
  /** Set by the login and dropped at logout; what may run before or after asks `isPlayer` first. */
  static player = NOBODY;
  /** The server threw the player out; the next login clears it. */
  static isKick = false;
  /** The account has no role on this server yet. */
  static isNew = false;

  static get isPlayer() {
    return GlobalData.player !== NOBODY;
  }

  static dispose() {
    GlobalData.player = NOBODY;
    GlobalData.isNew = false;
  }
}
