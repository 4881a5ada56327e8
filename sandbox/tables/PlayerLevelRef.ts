/** Data table of player levels, and the limits that rise with them. */
import type { PlayerLevelRef as Row } from '../../src/core/config/PlayerLevelRefMgr';
import { MOST_WORKERS } from './building';
import { HIGHEST_LEVEL } from './support/talentValues';

export const keys = { PlayerLevelRef: ['level'] };

const LAST = 60;
/**
 * Total renown (experience points) that the player needs for level 2, level 3 and so on. The next line calculates the
 * higher levels.
 */
const renown = [150, 450, 800, 1200, 1600, 2100, 2600, 3100, 3700, 4200, 4700, 5300, 6000];
while (renown.length < LAST) renown.push(Math.round(renown[renown.length - 1] / 80) * 100);
/** Player levels at which one more talent (staff member) can join the battle team. */
const placeFrom = [3, 6, 9, 12, 18, 24, 30];

/**
 * Returns the attributes with which a talent (staff member) always succeeds in a mission. Talents reach about these
 * values when their level is twice the player's level.
 */
const standards = (level: number) =>
  [16 + 4 * level, 12 + 5 * level, 20 + 7 * level, 75 + 25 * level, 90 + 27 * level, 56 + 14 * level].join('_');

export const PlayerLevelRef: Row[] = renown.map((targetRenown, index) => {
  const level = index + 1;
  return {
    level,
    targetRenown,
    maxTalentNum: 3 + placeFrom.filter((from) => from <= level).length,
    maxTalentLevel: Math.min(level * 20, HIGHEST_LEVEL),
    maxWorkerNum: Math.min(level * 50, MOST_WORKERS),
    maxVehicleLevel: level * 10,
    soulmateSkillLevelLimit: level * 5,
    soulmateRandomDialogCountLimit: 4 + level,
    count: 2 + level,
    configValue: standards(level),
    superFactoryAddAtkCost: '1_100002_20',
    // `followFunctions` fills this list with the most important features that this level unlocks.
    obtainMethod: [],
  };
});
