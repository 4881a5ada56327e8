/**
 * Methods that run at certain moments of a session, such as the logout. They are called by name, because most features
 * load after the login screen.
 */
import { TEMP_DATA_KEY } from '../../core/defs/TEMP_DATA_KEY';
import { attempt } from '../../framework/attempt';
import { callNamed, type NamedCall } from '../../framework/callByName';

/** Last week's leaderboard of the cross-server market, one of `CmdKfRankType`. */
const KF_STALL_LAST_RANK = 602;

/** Steps that run before the login. */
export const gameStartSteps: readonly NamedCall[] = [
  ['MusicManager', 'init'],
  ['EffectHelper', 'init'],
];

/**
 * Steps that run when the code of the game itself, such as battles and shops, has been loaded. This code loads while
 * the login screen is open.
 */
export const featureSteps: readonly NamedCall[] = [
  ['FightUtil', 'initAttrType'],
  ['FightUtil', 'initAttrNameType'],
  ['FightUtil', 'initAttrNameRateType'],
  ['FightUtil', 'initAttrParaType'],
  ['OffLineUtils', 'init'],
];

/** Loads the player's data after the login. The game can't start without it. */
export const startupBatch: NamedCall = ['PlayerProxy', 'sendPlayerAllData'];

/**
 * Optional requests, sent at the same time as `startupBatch`. If they fail or get no reply, the game starts anyway.
 */
export const startupReads: readonly NamedCall[] = [
  ['DressHelper', 'init'],
  ['PlayerProxy', 'sendPlayerGetTempData', TEMP_DATA_KEY.ACTIVITY_PUMP_SELECT],
  ['PlayerProxy', 'sendPlayerGetTempData', TEMP_DATA_KEY.INVEST_GIFT],
  ['KFStallProxy', 'sendKFStallRankInfo', KF_STALL_LAST_RANK],
];

/** Steps that run after the login, when the game's first screen (usually the main city) has opened. */
export const mainCitySteps: readonly NamedCall[] = [
  ['GuildConst', 'init'],
  ['WelfareConst', 'init'],
  ['TalentProxy', 'setTalentPower'],
];

/** Steps that run at logout, while the screens are still open. */
export const leavingSteps: readonly NamedCall[] = [
  ['GuideNewProxy', 'dispose'],
  ['GlobalData', 'dispose'],
];

/** Steps that run at logout, after all proxies have cleared the player's data. */
export const exitSteps: readonly NamedCall[] = [
  ['DressHelper', 'dispose'],
  ['FightUtil', 'dispose'],
  ['TalentBookMgr', 'clear'],
  ['ResultsLagMgr', 'clear'],
  ['UIHelper', 'clearRewards'],
  ['EmptyDialog', 'hide'],
];

/** Runs steps one after another. If one fails, the others still run. */
export function runSteps(steps: readonly NamedCall[]) {
  for (const step of steps) attempt(() => callNamed(...step));
}
