/** Phase after the login: loads the player's data before the game's main screen opens. */
import { BaseManager } from '../../framework/BaseManager';
import { GameMgr } from './GameMgr';
import type { Procedure } from './GameProcedure';

export class RequestProcedure extends BaseManager implements Procedure {
  enterProcedure() {
    GameMgr.it.enter();
  }

  exitProcedure() {}
}
