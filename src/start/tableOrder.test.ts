/** Tests that levels and limits are found in the data tables even if the rows are in another order. */
import { expect, it } from 'vitest';
import { table, tables } from '../../sandbox/tables';
import type { ClothingSuitRef, ClothingSuitStageRef } from '../core/config/ClothingSuitRefMgr';
import { DressUtil } from '../model/dress/DressUtil';
import { InvestRefMgr } from '../model/invest/InvestRefMgr';
import { PetLevelRefMgr } from '../model/pet/config/PetLevelRefMgr';
import { PetSoulRefMgr } from '../model/pet/config/PetSoulRefMgr';
import { PetStarRefMgr } from '../model/pet/config/PetStarRefMgr';
import { FightUtil } from '../model/talent/FightUtil';
import { TalentProxy } from '../model/talent/TalentProxy';
import { TempleRefMgr } from '../model/temple/TempleRefMgr';
import { VehicleInscriptionRefMgr } from '../model/vehicle/config/VehicleInscriptionRefMgr';
import { VehicleRefMgr } from '../model/vehicle/config/VehicleRefMgr';
import { game } from '../testing/game';

/**
 * Plays the same player twice, first with the tables as they are and then with all rows reversed,
 * and compares what `found` reads each time. A lookup that relies on the first or last row gives
 * another result in the second game.
 */
const PET = 610101;
const VEHICLE = 600401;

/**
 * Reads from whichever game was started last, so it must be called again after each `game`.
 * `wrongPowers` keeps the pairs where client and server disagree.
 */
const found = () => ({
  petLevels: PetLevelRefMgr.it.getPetMaxLevel(PET),
  petStars: PetStarRefMgr.it.getPetMaxStar(PET),
  injectionLevels: PetSoulRefMgr.it.getPetMaxSoul(PET),
  godLevels: TempleRefMgr.it.getMaxLv(1),
  echo: VehicleInscriptionRefMgr.it.getRefByEffLv(VEHICLE, 2),
  simplestVehicle: VehicleRefMgr.it.getAllRefs()[0].id,
  coins: InvestRefMgr.it.getCoinRef(100),
  grade: DressUtil.getClothesEvaluationRef(300),
  wrongPowers: TalentProxy.re.talentInfoVOs
    .map(({ talentRefId: id }) => [FightUtil.getTalentPower(id), FightUtil.getServerTalentPower(id)])
    .filter(([own, server]) => own !== server),
});

it('finds levels and limits in data tables with rows in another order, and the same power as the server', async () => {
  // Picks a suit that has a stage above 0 and gives the player one of each of its clothes. If no
  // suit matched, `items` would be empty and the game would run without clothes.
  const upgradable = table<ClothingSuitStageRef>('ClothingSuitStageRef').find(({ stage }) => stage > 0);
  const suit = table<ClothingSuitRef>('ClothingSuitRef').find(({ refId }) => refId === upgradable?.refId);
  const items = Object.fromEntries((suit?.clothingRefIds ?? []).map((id) => [id, 1]));
  await game({ player: { level: 30, items } });
  const usual = found();
  // Checked by itself, because the comparison below would also pass if both games had the same
  // wrong powers.
  expect(usual.wrongPowers).toEqual([]);

  await game({
    player: { level: 30, items },
    tables: Object.fromEntries(Object.entries(tables).map(([name, rows]) => [name, [...rows].reverse()])),
  });
  expect(found()).toEqual(usual);
});
