/** Begins the login, which first shows the user agreement. */
import { Command } from '../framework/Command';
import { GameProcedure } from '../model/session/GameProcedure';

export class QoLoginCmd extends Command {
  override execute() {
    GameProcedure.initGame();
  }
}
