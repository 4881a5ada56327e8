/** Registers the classes that the login needs, and starts the login. */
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
