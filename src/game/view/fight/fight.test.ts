/** Tests battles: each kind ends with the right result screen, and then returns to the screen before the battle. */
import { create } from '@bufbuild/protobuf';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { fight } from '../../../../sandbox/game/battle';
import type { GameServer } from '../../../../sandbox/game/GameServer';
import { eBackgroundMusic } from '../../../core/defs/eBackgroundMusic';
import { eFnId } from '../../../core/defs/eFnId';
import { FightType } from '../../../core/defs/FightType';
import { NotifyName } from '../../../core/defs/NotifyName';
import { ResultType } from '../../../core/defs/ResultType';
import { loader, type Node, skeletonCache, stage, timer } from '../../../engine';
import { EventCenter } from '../../../framework/EventCenter';
import { CmdBattleResultSchema } from '../../../gen/proto/battle_pb';
import { CmdItemVOSchema } from '../../../gen/proto/item_pb';
import { FightProxy } from '../../../model/fight/FightProxy';
import { PlotUtil } from '../../../model/plot/PlotUtil';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { game } from '../../../testing/game';
import type { TestPlayer } from '../../../testing/TestPlayer';

/**
 * Runs battles in a simulated game and checks which screen is on top and which results are
 * announced. Before each test, a new game opens on the city screen and a listener starts to record
 * results in `results`. Most battle tests call `hand`, which fills `FightProxy` and posts a
 * report, and then let game time pass with `player.wait`. Other tests open a fight screen directly
 * with made-up arguments.
 */
let player: TestPlayer;
let server: GameServer;
/**
 * This one array is both the record and the owner under which the listener is registered. It is
 * emptied through `length` and never replaced, because the listener and `offAllCaller` rely on the
 * same object.
 */
const results: ResultType[] = [];

beforeEach(async () => {
  ({ player, server } = await game({ open: 'MainCityView' }));
  results.length = 0;
  // The listener of the previous test is removed first. If it stayed registered, one battle would
  // be recorded twice.
  EventCenter.ED.offAllCaller(results);
  EventCenter.ED.on(NotifyName.postFightOver, results, (result: ResultType) => results.push(result));
});

// Without this, the replaced `loadAsync` of the test about pictures would stay in place, and
// pictures would never finish loading in the tests after it.
afterEach(() => vi.restoreAllMocks());

const fighter = (power: number) => ({ talentRefId: 900001, level: 1, star: 0, onBattle: true, power, atk: 9, hp: 90 });

/**
 * An empty list and a missing list are separate cases, because `fightResult` treats them
 * differently after a win over a rich buyer: `[]` opens the win screen, and `undefined` leads back
 * to the city.
 */
type Reward = 'something' | 'nothing' | undefined;

/** Starts the replay of a made-up battle, in the same way as the game does after the server's reply. */
function hand(type: FightType, hasWon: boolean, reward: Reward = undefined) {
  const { re } = FightProxy;
  re.fightType = type;
  re.fightReward = reward && (reward === 'nothing' ? [] : [create(CmdItemVOSchema, { itemRefId: 100001, count: 5n })]);
  // `hasWon` only decides which side gets a power of 200 and which gets 100. The fighters are
  // otherwise equal, and the outcome in the report comes from the simulated battle.
  const [own, other] = hasWon ? [200, 100] : [100, 200];
  const report = fight({ fighters: [fighter(own)] }, { fighters: [fighter(other)] });
  re.postFightReport(create(CmdBattleResultSchema, report));
}

/** Unlocks the button that skips battles. */
const openSkipping = () =>
  server.push(player.id, CmdCode.FuncOpenBc, { openTime: [{ refId: eFnId.skipBattle, openTime: 1n }] });

const { win, lose } = ResultType;
const [CITY, WON, LOST] = ['MainCityView', 'FightWinView', 'FightLoseView'];

// The last column lists the results announced by the time the player is back in the city. A win is
// announced when the win screen closes, or at once if a story battle has no rewards. A defeat is
// announced as soon as the lose screen opens. The replay of an old victory announces nothing,
// because `fightResult` just closes it.
it.each<[string, FightType, hasWon: boolean, reward: Reward, screen: string, result: ResultType[]]>([
  ['a won battle', FightType.default, true, undefined, WON, [win]],
  ['a lost battle', FightType.default, false, undefined, LOST, [lose]],
  ['a won story battle with rewards', FightType.mainline, true, 'something', WON, [win]],
  ['a won story battle without rewards', FightType.mainline, true, 'nothing', CITY, [win]],
  ['a lost story battle', FightType.mainline, false, undefined, LOST, [lose]],
  ['a beaten rich buyer with an empty list of rewards', FightType.bargainBoss, true, 'nothing', WON, [win]],
  ['a beaten rich buyer without a list of rewards', FightType.bargainBoss, true, undefined, CITY, [win]],
  ['a battle lost to a rich buyer', FightType.bargainBoss, false, undefined, LOST, [lose]],
  ['a beaten guard of the climbing tower', FightType.climbing, true, undefined, WON, [win]],
  ['a battle lost to a guard of the climbing tower', FightType.climbing, false, undefined, LOST, [lose]],
  ['a won arena battle', FightType.land, true, undefined, 'ArenaSucDialog', [win]],
  ['a lost arena battle', FightType.land, false, undefined, 'ArenaLoseDialog', []],
  ['the replay of an old victory', FightType.landBattle, true, undefined, CITY, []],
  ['the replay of an old defeat', FightType.landBattle, false, undefined, LOST, [lose]],
  ['a battle in the cross-server market whose data is missing', FightType.kfStall, true, undefined, CITY, []],
])('opens the right screen after the replay or a skip: %s', async (_, type, hasWon, reward, screen, result) => {
  // Both passes run in the same game, so the results of the first have to be cleared here. The
  // skip button is unlocked only for the second pass.
  for (const isSkipped of [false, true]) {
    results.length = 0;
    if (isSkipped) openSkipping();
    hand(type, hasWon, reward);
    await player.wait(1_500);
    expect(player.screen).toBe('FightView');
    if (isSkipped) await player.tap('skipBtn');
    // Waits up to 60 × 500 ms, which is 30 seconds of game time, until neither the battle nor a
    // skill scene is on top. After a skip the loop doesn't run at all, so the next screen has to
    // be there right after the tap.
    for (let tries = 0; tries < 60 && !isSkipped && /Fight(Skill)?View/.test(player.screen); tries++)
      await player.wait(500);
    expect(player.screen).toBe(screen);
    if (screen !== CITY) await player.tap('btnOK');
    await player.wait(500);
    // `?? []` accepts both ways in which no rewards are left: the win screen sets the field to
    // `undefined`, while a story battle without rewards leaves its empty list. A list that still
    // holds an item fails the test.
    expect([player.screen, results, FightProxy.re.fightReward ?? []]).toEqual([CITY, result, []]);
  }
});

it('shows the leaders and starts the battle even if no picture loads', async () => {
  // This promise never settles, so anything that waits for a picture waits forever. That is
  // stricter than a load that fails, which would at least let the waiting code go on.
  vi.spyOn(loader, 'loadAsync').mockReturnValue(new Promise(() => {}));
  hand(FightType.default, true);
  await player.wait(600);
  // Kept in a variable because the leaders have to be visible after 600 ms, while the screen is
  // checked only after 3,600 ms.
  const hasLeaders = player.sees('imgSelf');
  await player.wait(3_000);
  expect([hasLeaders, player.screen]).toEqual([true, 'FightView']);
});

it('lists features that make the player stronger, with links to them', async () => {
  await player.open('FightLoseView', [FightType.default]);
  const ways = [0, 1, 2].map((row) => [player.text('txtWay', { row }), player.sees('btnGo', { row })]);
  expect(ways).toEqual([
    ['提升门客', true],
    ['提升伙伴招募', true],
    ['提升车马行', true],
  ]);
});

it('frees all nodes, timers and pictures after many battles and story scenes', async () => {
  // Counts the node itself and everything below it: a node with two childless children gives 3.
  const nodes = (node: Node): number => node.children.reduce((sum, child) => sum + nodes(child as Node), 1);
  const rounds = async (count: number) => {
    for (let round = 0; round < count; round++) {
      hand(FightType.landBattle, true);
      // Waits at least five times, or 2.5 seconds, even if the city is on top, because the replay
      // may not have opened yet. After that, it stops as soon as the city is back, or after 60
      // tries.
      for (let tries = 0; tries < 60 && (tries < 5 || player.screen !== CITY); tries++) await player.wait(500);
      PlotUtil.openPlotDialogView(1011, eBackgroundMusic.Home);
      await player.wait(2_500);
      await player.tap('btnSkip');
      await player.wait(1_000);
      expect(player.screen).toBe(CITY);
    }
    return { nodes: nodes(stage), timers: timer.count, atlases: loader.atlases.size, skeletons: skeletonCache.size };
  };
  // The first two rounds may fill caches, so their counts are the baseline. If each round left one
  // node behind, the 18 further rounds would end with 18 nodes too many.
  const two = await rounds(2);
  expect(await rounds(18)).toEqual(two);
});

it('says what unlocks the skip button until it is unlocked', async () => {
  hand(FightType.default, true);
  await player.wait(1_500);
  const before = player.text('lbLock');
  openSkipping();
  await player.wait(20);
  expect([before, player.sees('lbLock')]).toEqual(['通关剧情关卡1-5开启', false]);
});

it('enables the skip button during a skill as soon as it is unlocked', async () => {
  await player.open('FightSkillView', [undefined, 0, 1, []]);
  // Copies the value before the unlock. Keeping only the button would compare its later state with
  // itself.
  const { gray: before } = player.find('btnSkip');
  openSkipping();
  await player.wait(20);
  expect([before, player.find('btnSkip').gray]).toEqual([true, false]);
});

it('fits the portraits of all targets of a skill on the screen', async () => {
  const reached = Array.from({ length: 7 }, () => ({ talentRefId: 1 }));
  await player.open('FightSkillView', [undefined, 0, 1, reached]);
  const { x, displayWidth } = player.find('boxTargets');
  // The right edge of the box has to stay left of 750: a box at 40 that is 700 wide ends at 740
  // and passes.
  expect(x + displayWidth).toBeLessThan(750);
});
