/** Phase between the login on the game server and the main city: loads the player's data. */
import { BaseManager } from '../../framework/BaseManager';
import { GameMgr } from './GameMgr';
import type { Procedure } from './GameProcedure';

export class RequestProcedure extends BaseManager implements Procedure {
  enterProcedure() {
    GameMgr.it.enter();
  }

  exitProcedure() {}
}
