/** Fills a shop with the talents (staff members) who earn the most there, but takes nobody away from other shops. */
import { eUP_AND_DOWN } from '../../core/defs/eUP_AND_DOWN';
import { calculateTogether } from '../talent/strengthOf';
import { TalentProxy } from '../talent/TalentProxy';
import { BuildingProfit } from './BuildingProfit';
import { BuildingProxy } from './BuildingProxy';
import { BuildingUtil } from './BuildingUtil';

const { up, down } = eUP_AND_DOWN;

export async function seatBest(buildingRefId: number) {
  TalentProxy.re.isBuilding();
  const profit = (id: number) => BuildingProfit.ofTalent(buildingRefId, id);
  const free = TalentProxy.re.talentInfoVOs
    .filter((talent) => (!talent.buildingRefId || talent.buildingRefId === buildingRefId) && !talent.oldCityIndex)
    .map(({ talentRefId }) => talentRefId);
  const best = calculateTogether(() => free.sort((a, b) => profit(b) - profit(a)));
  // `open` is a copy of the unlocked seats, because `seats` changes as soon as the server answers the first request.
  const seats = BuildingProxy.re.getIndustryInfoVO(buildingRefId)?.talentInfo ?? [];
  const open = seats
    .filter(({ unlock }) => unlock)
    .map(({ index, refId }, place) => ({ index, refId, next: best[place] }));
  const changed = open.filter(({ refId, next }) => refId !== next);
  const send = (index: number, refId: number, type: eUP_AND_DOWN) =>
    BuildingProxy.re.sendIndustryTalentOpera(buildingRefId, BuildingUtil.cmdPositionVO(index, refId), type);
  await Promise.all([
    ...changed.filter(({ refId }) => refId > 0).map(({ index, refId }) => send(index, refId, down)),
    ...changed.filter(({ next }) => next).map(({ index, next }) => send(index, next, up)),
  ]);
}
