/** Sample player levels, from a first stall to a house that the whole town knows. */
import type { PlayerLevelRef as Row } from '../../src/core/config/PlayerLevelRefMgr';

const every: Pick<Row, 'configValue' | 'superFactoryAddAtkCost'> = {
  configValue: '10_10_10_10_10_10',
  superFactoryAddAtkCost: '1_100002_20',
};

function level(level: number, targetRenown: number, maxTalentNum: number, obtainMethod: Row['obtainMethod']): Row {
  return {
    ...every,
    level,
    targetRenown,
    maxTalentNum,
    obtainMethod,
    maxTalentLevel: level * 20,
    maxWorkerNum: level * 50,
    maxVehicleLevel: level * 10,
    soulmateSkillLevelLimit: level * 5,
    soulmateRandomDialogCountLimit: 4 + level,
    count: 2 + level,
  };
}

export const keys = { PlayerLevelRef: ['level'] };

export const PlayerLevelRef: Row[] = [
  level(1, 100, 3, [101, 301, 401]),
  level(2, 300, 4, [104, 1305]),
  level(3, 800, 5, [110, 308]),
  level(4, 2000, 6, [1201]),
  level(5, 5000, 8, [1702]),
];
