/** What each level of the player allows, from a first stall to a house that the whole town knows. */
import type { PlayerLevelRef as Row } from '../../src/core/config/PlayerLevelRefMgr';

export const keys = { PlayerLevelRef: ['level'] };

const LAST = 60;
/** What leads to the levels from 2 on, in all. */
const renown = [150, 450, 800, 1200, 1600, 2100, 2600, 3100, 3700, 4200, 4700, 5300, 6000];
while (renown.length < LAST) renown.push(Math.round(renown[renown.length - 1] / 80) * 100);
/** The levels that each bring one more talent into the team. */
const placeFrom = [3, 6, 9, 12, 18, 24, 30];

export const PlayerLevelRef: Row[] = renown.map((targetRenown, index) => {
  const level = index + 1;
  return {
    level,
    targetRenown,
    maxTalentNum: 3 + placeFrom.filter((from) => from <= level).length,
    maxTalentLevel: level * 20,
    maxWorkerNum: level * 50,
    maxVehicleLevel: level * 10,
    soulmateSkillLevelLimit: level * 5,
    soulmateRandomDialogCountLimit: 4 + level,
    count: 2 + level,
    configValue: '10_10_10_10_10_10',
    superFactoryAddAtkCost: '1_100002_20',
    // Filled in with the functions that stand.
    obtainMethod: [],
  };
});
