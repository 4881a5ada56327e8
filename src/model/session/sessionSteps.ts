/** What features do at the turns of a session, in order. They are called by name, as most of them follow behind the login screen. */
import { TEMP_DATA_KEY } from '../../core/defs/TEMP_DATA_KEY';
import { attempt } from '../../framework/attempt';
import { callNamed, type NamedCall } from '../../framework/callByName';

/** Last week's players of the cross-server market, as the server numbers its ranks. */
const KF_STALL_LAST_RANK = 602;

/** Before the login. */
export const gameStartSteps: readonly NamedCall[] = [
  ['MusicManager', 'init'],
  ['EffectHelper', 'init'],
];

/** When the part of the script that follows the login screen has arrived. */
export const featureSteps: readonly NamedCall[] = [
  ['FightUtil', 'initAttrType'],
  ['FightUtil', 'initAttrNameType'],
  ['FightUtil', 'initAttrNameRateType'],
  ['FightUtil', 'initAttrParaType'],
  ['OffLineUtils', 'init'],
];

/** Asked for once the player is in; the game can't be played without it. */
export const startupBatch: NamedCall = ['PlayerProxy', 'sendPlayerAllData'];

/** Asked for at the same time; the game goes on when one of these fails. */
export const startupReads: readonly NamedCall[] = [
  ['DressHelper', 'init'],
  ['PlayerProxy', 'sendPlayerGetTempData', TEMP_DATA_KEY.ACTIVITY_PUMP_SELECT],
  ['PlayerProxy', 'sendPlayerGetTempData', TEMP_DATA_KEY.INVEST_GIFT],
  ['KFStallProxy', 'sendKFStallRankInfo', KF_STALL_LAST_RANK],
];

/** When the main city has opened. */
export const mainCitySteps: readonly NamedCall[] = [
  ['GuildConst', 'init'],
  ['WelfareConst', 'init'],
  ['TalentProxy', 'setTalentPower'],
];

/** At logout, while the screens still stand. */
export const leavingSteps: readonly NamedCall[] = [
  ['GuideNewProxy', 'dispose'],
  ['GlobalData', 'dispose'],
];

/** At logout, after every proxy has forgotten the account. */
export const exitSteps: readonly NamedCall[] = [
  ['DressHelper', 'dispose'],
  ['FightUtil', 'dispose'],
  ['TalentBookMgr', 'clear'],
  ['ResultsLagMgr', 'clear'],
  ['UIHelper', 'clearRewards'],
  ['EmptyDialog', 'hide'],
];

/** Runs steps one after another; one that fails doesn't keep the others from running. */
export function runSteps(steps: readonly NamedCall[]) {
  for (const step of steps) attempt(() => callNamed(...step));
}
