/** Holds the data of the logged-in player, and flags about the login. */
import type { PlayerData } from './PlayerData';

const NOBODY = null as unknown as PlayerData;

export class GlobalData {
  /** Null before the login and after a logout. Code that may run at that time must check `isPlayer` first. */
  static player = NOBODY;
  /** True after the server has logged the player out. The next login resets it. */
  static isKick = false;
  /** True if the account has no player data on this game server yet. */
  static isNew = false;

  static get isPlayer() {
    return GlobalData.player !== NOBODY;
  }

  static dispose() {
    GlobalData.player = NOBODY;
    GlobalData.isNew = false;
  }
}
