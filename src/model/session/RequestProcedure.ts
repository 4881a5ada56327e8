/** From the login on the game server to the main city: asks for all that the player owns. */
import { BaseManager } from '../../framework/BaseManager';
import { GameMgr } from './GameMgr';
import type { Procedure } from './GameProcedure';

export class RequestProcedure extends BaseManager implements Procedure {
  enterProcedure() {
    GameMgr.it.enter();
  }

  exitProcedure() {}
}
