/** Begins the way to the login. */
import { Command } from '../framework/Command';
import { GameProcedure } from '../model/session/GameProcedure';

export class QoLoginCmd extends Command {
  override execute() {
    GameProcedure.initGame();
  }
}
