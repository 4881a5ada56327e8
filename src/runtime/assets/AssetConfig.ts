/** Which files stay for good, and which screens are worth a pause to clean up on hosts with little memory. */
import { LogEventConst } from '../log/LogEventConst';

/** Frames, buttons and grounds that stand in nearly every screen. */
const RESIDENT = /^res\/atlas\/ui\/(common|jgg|preLoad)\b/;
/** What is held by design: fonts, and what keeps itself in order. */
const KEPT = /^font\/|^effect\/click\//;
const BIG_SCENES = [LogEventConst.MAIN_CITY_VIEW, 'HomeView', 'GuildMainView'];
const BIG_CLOSINGS = ['OpeningView', 'FightView'];

export class AssetConfig {
  /** Atlases that are never let go. */
  static isResident(atlas: string) {
    return RESIDENT.test(atlas);
  }

  /** Files that no closed screen is blamed for. */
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
