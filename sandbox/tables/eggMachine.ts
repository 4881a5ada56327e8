/**
 * Data tables of the egg machine, from whose stock all players draw prizes: its button on the city screen, prices and
 * prizes.
 */
import type { GetAwayRef as Jump } from '../../src/core/config/GetAwayRefMgr';
import type { ResultCodeRef as Result } from '../../src/core/config/ResultCodeRefMgr';
import { eFnId } from '../../src/core/defs/eFnId';
import { eGetWay } from '../../src/core/defs/eGetWay';
import { eItem } from '../../src/core/defs/eItem';
import type {
  EggMachineConfigRef as Config,
  EggMachineRewardRef as Prize,
} from '../../src/model/eggMachine/EggMachineProxy';
import { event, stands } from './support/functions';
import { stack } from './support/stacks';

export const FunctionOpenRef = [
  stands(eFnId.EggMachine, {
    ...event,
    name: '幸运扭蛋机',
    icon: 'eggMachine',
    order: 44,
    getWayRefId: eGetWay.EggMachine,
  }),
];

export const GetAwayRef: Jump[] = [
  { id: eGetWay.EggMachine, name: '幸运扭蛋机', jumpClass: eFnId.EggMachine, showJump: 1 },
];

export const ResultCodeRef: Result[] = [{ refId: 6701, tip: '{0}' }];

const { DIAMONDS, GOLD, ZhaoMuQuan, WISH_DIAMOND_COIN, FLARESTAR, CLOTH, SILVER_SURFACE, NEEDLEWORK } = eItem;

export const eggMachineConfig: Config = {
  oneTimeCost: stack(DIAMONDS, 60),
  tenTimesCost: stack(DIAMONDS, 540),
  pondType: DIAMONDS,
  addPondNum: 6,
};

/**
 * Prizes in a full egg machine. `count` is how many times the machine contains a prize. A prize with a `share` gives
 * the player this part of the jackpot.
 */
const prizes: readonly (readonly [grade: number, item: number, amount: number, count: number, share?: number])[] = [
  [1, DIAMONDS, 1, 2, 0.5],
  [1, FLARESTAR, 5, 3],
  [2, DIAMONDS, 1, 10, 0.1],
  [2, WISH_DIAMOND_COIN, 5, 10],
  [2, ZhaoMuQuan, 5, 15],
  [3, DIAMONDS, 100, 40],
  [3, ZhaoMuQuan, 1, 60],
  [3, WISH_DIAMOND_COIN, 1, 60],
  [4, CLOTH, 2, 150],
  [4, SILVER_SURFACE, 2, 150],
  [4, NEEDLEWORK, 5, 200],
  [4, GOLD, 300, 300],
];
const all = prizes.reduce((sum, [, , , count]) => sum + count, 0);

export const eggMachinePrizes: Prize[] = prizes.map(([grade, refId, amount, count, share = 0], index) => ({
  refId: index + 1,
  reward: stack(refId, amount),
  count,
  showReward: 1,
  rewardType: share ? 2 : 1,
  rewardRate: share,
  showType: grade,
  // Share of the prizes of this grade in a full egg machine.
  showRate: prizes.reduce((sum, [other, , , some]) => sum + (other === grade ? some : 0), 0) / all,
}));
