/** Sample data with which `npm run shot` draws the screens of battles and their results. */
import { create } from '@bufbuild/protobuf';
import { FightType } from '../../src/core/defs/FightType';
import { sleep } from '../../src/core/util/sleep';
import { type BattleTalentInfo, CmdBattleResultSchema } from '../../src/gen/proto/battle_pb';
import { type CmdItemVO, CmdItemVOSchema } from '../../src/gen/proto/item_pb';
import { ViewMgr } from '../../src/mg/view/common/ViewMgr';
import { FightProxy } from '../../src/model/fight/FightProxy';
import { FuncOpenProxy } from '../../src/model/funcOpen/FuncOpenProxy';
import type { Init } from '../../src/runtime/net/protocol/protocol';

/** Things that `npm run shot -- --tour` must not report as faults when it checks these screens. */
export const meant = {
  // These screens close by themselves, so they have no close button.
  FightLoadingView: { stays: true },
  FightSkillView: { stays: true },
  FightView: { stays: true },
};

/**
 * Fighters start with full health, because `hp` fills both the current and the maximum value.
 */
const fighter = (id: number, talentRefId: number, name: string, hp: number): Init<BattleTalentInfo> => ({
  id,
  talentRefId,
  name,
  star: 3,
  level: 12,
  hp: BigInt(hp),
  maxHp: BigInt(hp),
  atk: 42n,
});

/**
 * `left` is the defender's health after the blow. It is not calculated from `damage`, so callers
 * must keep the numbers consistent.
 */
const blow = (atkId: number, defId: number, damage: number, left: number, most: number, crit = false) => ({
  atkId,
  defId,
  damage,
  crit,
  defAfterHp: BigInt(left),
  defMaxHp: BigInt(most),
});

/**
 * A battle in three rounds. Fighter 1 takes 80, 60 and 70 damage and goes from 300 to 220, 160 and
 * 90. Enemy 101 falls from 280 to 130 and then 0, and enemy 102 loses all 200 at once, which makes
 * the victory. The IDs in the blows must occur in the lineups.
 */
function report() {
  return create(CmdBattleResultSchema, {
    isVictory: true,
    selfLineup: {
      player: { playerId: 1, nickname: '沈云锦' },
      talent: [fighter(1, 900001, '柳婆婆', 300), fighter(2, 900011, '石敢言', 260), fighter(3, 900021, '陶小满', 240)],
    },
    enemyLineup: {
      player: { nickname: '总把头裴照川', figure: '900006' },
      talent: [fighter(101, 900006, '裴照川', 280), fighter(102, 900013, '独孤雁', 200)],
    },
    reportInfo: [
      { reportType: 1, atkInfo: [blow(1, 101, 150, 130, 280, true), blow(101, 1, 80, 220, 300)] },
      { reportType: 1, atkInfo: [blow(1, 101, 130, 0, 280), blow(101, 1, 60, 160, 300)] },
      { reportType: 1, atkInfo: [blow(1, 102, 200, 0, 200), blow(102, 1, 70, 90, 300)] },
    ],
  });
}

/**
 * Repeats five items in turn, so 7 rewards contain the first two items twice, and 0 gives an empty
 * list.
 */
const rewards = (count: number): CmdItemVO[] =>
  Array.from({ length: count }, (_, index) =>
    create(CmdItemVOSchema, { itemRefId: [100001, 100005, 200002, 200118, 100002][index % 5], count: 120n }),
  );

/**
 * Stores type, report and rewards in the proxy, where the battle screens find them. Without a
 * proxy it does nothing.
 */
function begin(fightType = FightType.default, count = 0) {
  const fight = FightProxy.re;
  if (!fight) return;
  fight.fightType = fightType;
  fight.fightReport = report();
  fight.fightReward = rewards(count);
}

export const FightLoadingView = () => begin();
export const FightView = () => begin();
/** Unlocks all features of the game, so that the screen shows the button for skipping the battle. */
export const FightView$skips = () => {
  // Replaces the check on the shared proxy, so it also holds for whatever is drawn afterwards in
  // the same session.
  FuncOpenProxy.re.isInOpenList = () => true;
  begin();
};
export const HurtNum$blow = async () => {
  begin();
  ViewMgr.it.pushByName('FightView');
  // Gives the battle two seconds to play, so that blows have been struck when the picture is
  // taken.
  await sleep(2000);
};
export const FightSkillView = () => {
  begin();
  // Falls back to an empty list if `begin` found no proxy. The first fighter is then undefined.
  const talents = FightProxy.re?.fightReport?.selfLineup?.talent ?? [];
  return [talents[0], 301, 1, talents];
};
/**
 * Returns a function, so that the battle is stored when the sample is drawn. Called directly while
 * the module loads, the samples below would overwrite each other's type and rewards.
 */
const ended = (type: FightType, count: number) => () => {
  begin(type, count);
  return [type];
};
export const FightWinView = ended(FightType.mainline, 7);
export const FightWinView$plain = ended(FightType.climbing, 0);
export const FightLoseView = ended(FightType.mainline, 0);
export const FightLoseView$rewarded = ended(FightType.mainline, 3);
