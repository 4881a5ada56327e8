/** Gives the client's classes their places and sets out for the login. */
import { Command } from '../framework/Command';
import { GameMgr } from '../model/session/GameMgr';
import { bootClasses } from './bootClasses';
import { GameStartup } from './GameStartup';
import { loadFeatures } from './loadFeatures';
import { takeClasses } from './takeClasses';

export class StartupCmd extends Command {
  override async execute() {
    takeClasses(bootClasses);
    GameMgr.features = loadFeatures;
    await GameStartup.startup();
  }
}
