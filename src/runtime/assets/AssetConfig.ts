/** Lists the files that always stay in memory, and the large screens at which the client frees memory. */
import { LogEventConst } from '../log/LogEventConst';

/** Atlases with frames, buttons and backgrounds that nearly all screens show. */
const RESIDENT = /^res\/atlas\/ui\/(common|jgg|preLoad)\b/;
/** Fonts, and the effect that shows where the player taps. They stay in memory on purpose. */
const KEPT = /^font\/|^effect\/click\//;
/** Large screens: memory is freed when they open. */
const BIG_SCENES = [LogEventConst.MAIN_CITY_VIEW, 'HomeView', 'GuildMainView'];
/** Screens that use many files: memory is freed when they close. */
const BIG_CLOSINGS = ['OpeningView', 'FightView'];

export class AssetConfig {
  /** Returns true if an atlas is never removed from memory. */
  static isResident(atlas: string) {
    return RESIDENT.test(atlas);
  }

  /** Returns true if a file may stay in memory after a screen has closed, so that it isn't reported as a leak. */
  static isResident2(path: string) {
    return KEPT.test(path) || AssetConfig.isResident(path);
  }

  static inBigSceneSwitchList(screenName: string) {
    return BIG_SCENES.includes(screenName);
  }

  static inViewCloseList(screenName: string) {
    return BIG_CLOSINGS.includes(screenName);
  }
}
