/** Every kind of battle leads from its replay back to where she was, played out or skipped. */
import { create } from '@bufbuild/protobuf';
import { beforeEach, expect, it } from 'vitest';
import { fight } from '../../../../sandbox/game/battle';
import { FightType } from '../../../core/defs/FightType';
import { NotifyName } from '../../../core/defs/NotifyName';
import { ResultType } from '../../../core/defs/ResultType';
import { stage } from '../../../engine';
import { EventCenter } from '../../../framework/EventCenter';
import { CmdBattleResultSchema } from '../../../gen/proto/battle_pb';
import { CmdItemVOSchema } from '../../../gen/proto/item_pb';
import { FightProxy } from '../../../model/fight/FightProxy';
import { game } from '../../../testing/game';
import type { TestPlayer } from '../../../testing/TestPlayer';

let player: TestPlayer;
const results: ResultType[] = [];

beforeEach(async () => {
  ({ player } = await game({ open: 'MainCityView' }));
  results.length = 0;
  EventCenter.ED.offAllCaller(results);
  EventCenter.ED.on(NotifyName.postFightOver, results, (result: ResultType) => results.push(result));
});

const fighter = (power: number) => ({ talentRefId: 900001, level: 1, star: 0, onBattle: true, power, atk: 9, hp: 90 });

function hand(type: FightType, hasWon: boolean, isRewarded = false) {
  const { re } = FightProxy;
  re.fightType = type;
  re.fightReward = isRewarded ? [create(CmdItemVOSchema, { itemRefId: 100001, count: 5n })] : undefined;
  const [own, other] = hasWon ? [200, 100] : [100, 200];
  const report = fight({ fighters: [fighter(own)] }, { fighters: [fighter(other)] });
  re.postFightReport(create(CmdBattleResultSchema, report));
}

const { win, lose } = ResultType;
const CITY = 'MainCityView';

it.each<[string, FightType, hasWon: boolean, isRewarded: boolean, screen: string, result: ResultType[]]>([
  ['a plain win', FightType.default, true, false, 'FightWinView', [win]],
  ['a plain loss', FightType.default, false, false, 'FightLoseView', [lose]],
  ['a boss of the story with a reward', FightType.mainline, true, true, 'FightWinView', [win]],
  ['a boss of the story without one', FightType.mainline, true, false, CITY, [win]],
  ['a lost boss of the story', FightType.mainline, false, false, 'FightLoseView', [lose]],
  ['an old battle that was won', FightType.landBattle, true, false, CITY, []],
  ['a kind whose result screen is missing', FightType.kfStall, true, false, CITY, []],
])('%s', async (_, type, hasWon, isRewarded, screen, result) => {
  hand(type, hasWon, isRewarded);
  await player.wait(1_500);
  expect(player.screen).toBe('FightView');
  for (let tries = 0; tries < 60 && !['FightWinView', 'FightLoseView', CITY].includes(player.screen); tries++)
    await player.wait(500);
  expect(player.screen).toBe(screen);
  if (screen !== CITY) await player.tap('btnOK');
  await player.wait(500);
  expect([player.screen, results, FightProxy.re.fightReward]).toEqual([CITY, result, undefined]);
});

it('leaves nothing behind, however many battles there were', async () => {
  const count = async () => {
    hand(FightType.landBattle, true);
    for (let tries = 0; tries < 60 && (tries < 5 || player.screen !== CITY); tries++) await player.wait(500);
    const nodes = (node: { children: readonly unknown[] }): number =>
      node.children.reduce<number>((sum, child) => sum + nodes(child as typeof node), 1);
    return nodes(stage);
  };
  await count();
  const second = await count();
  for (let battle = 0; battle < 5; battle++) await count();
  expect(await count()).toBe(second);
});
