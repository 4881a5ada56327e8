/**
 * Plays a new player's first hour, and checks that the main tasks never ask for more coins, levels or power than the
 * player can have by then.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import type { PlayerLevelRef } from '../../src/core/config/PlayerLevelRefMgr';
import { Minute, Second } from '../../src/core/defs/Constants';
import { eItem } from '../../src/core/defs/eItem';
import { eShopId } from '../../src/core/defs/eShopId';
import { WishType } from '../../src/core/defs/WishType';
import type { ShopItemRef } from '../../src/model/shop/ShopItemRefMgr';
import type { MainTaskRef } from '../../src/model/task/MainTaskRefMgr';
import { CmdCode } from '../../src/runtime/net/CmdCode';
import { CmdTaskType, TaskState, WishTreeCostType } from '../../src/runtime/net/protocol/enums';
import type { CommandTypes } from '../../src/runtime/net/protocol/protocol';
import { chanceOf } from '../art/brush/random';
import { walkStory } from '../earnings/mainline';
import { table } from '../tables';
import { type Kind, kindOf } from './conditions';
import { isOpen } from './features/funcOpen';
import { GameServer } from './GameServer';
import type { Deed } from './kinds';
import type { OtherPlayer } from './OtherPlayer';
import type { Player } from './Player';
import { staffOf } from './talents';
import { mainTaskOf, recordOf } from './tasks';

const NOON = Date.UTC(2026, 2, 5, 4);
/** Time that the player spends on other things before each main task. */
const PACE = Minute;
/** Game time that passes in each step of the tests. In a step, the player looks after their shops or just waits. */
const STEP = 30 * Second;
/** The test fails if a main task takes longer than this, not counting the time for other things before it (`PACE`). */
const PATIENCE = 3 * Minute;
/**
 * Id of the last main task in the first test. The task after it takes too long for this test: players have to save
 * coins for ten minutes to buy a shop.
 */
const LAST = 11_000;
/** Id of the last stage in the story's first chapter. The test checks how soon the player passes this stage. */
const BANNER = 109;
/** The test fails if a player who does only main tasks ever has more coins than they earn in this many minutes. */
const IDLE = 13;
/**
 * Id of the last main task in the test where players do nothing but main tasks. The test ends there, because after this
 * task players have more coins than they need.
 */
const LAST_FOR_IDLE = 10_530;
/**
 * `AT_TEN` is the id of a main task that players finish at level 10 if they do only main tasks. By then, their shops
 * must earn more than `INCOME_AT_TEN` coins per minute.
 */
const [AT_TEN, INCOME_AT_TEN] = [10_301, 1_800];

const rows = new Map(table<MainTaskRef>('MainTaskRef').map((row) => [row.id, row]));
const levels = table<PlayerLevelRef>('PlayerLevelRef');
const furniture = table<{ refId: number }>('IndustryFurnitureRef');
const goods = table<ShopItemRef>('ShopItemRef');
const shopping = [eShopId.HundredGoodsShop, eShopId.ClothesShop];

let server: GameServer;
let client: OtherPlayer;
let her: Player;

beforeEach(async () => {
  vi.spyOn(Math, 'random').mockImplementation(chanceOf('a first hour'));
  server = new GameServer({ now: () => NOON });
  client = await server.join('newcomer');
  her = server.world.byId(client.id) as Player;
});

/** Sends a request. Returns null if the server refuses it. */
const tries = <C extends keyof CommandTypes>(code: C, request: CommandTypes[C]['req'] = {}) =>
  client.ask(code, request).catch(() => null);

/** Calls `ask` for one row after another until the server accepts a request. Returns false if it refuses all. */
async function any<Row>(list: readonly Row[], ask: (row: Row) => Promise<unknown>) {
  for (const row of list) if (await ask(row)) return true;
  return false;
}

const talents = () => staffOf(server, her).talents;

async function teach() {
  for (const { talentRefId, level, onBattle } of talents()) {
    if (!onBattle) await tries(CmdCode.TalentOnBattle, { talentRefId, onBattle: true });
    await tries(CmdCode.TalentLevelUp, { talentRefId, targetLevel: level + 1 });
  }
}

/**
 * Does everything except main tasks: serves visitors, claims rewards, trains talents (staff members) and improves
 * shops. If `saves` is true, the player saves coins and doesn't improve shops.
 */
async function business(saves = false) {
  server.ahead(STEP);
  const [visitor] = (await tries(CmdCode.BuildingRandomEventInfo))?.info ?? [];
  const choices = [1, ...talents().map(({ talentRefId }) => talentRefId)];
  if (visitor)
    await any(choices, (chooseRefId) =>
      tries(CmdCode.BuildingRandomEventComplete, { eventRefId: visitor.eventRefId, chooseRefId }),
    );
  for (const type of [CmdTaskType.dailyType, CmdTaskType.achievementType, CmdTaskType.identityTask])
    await tries(CmdCode.TaskOnceReward, { type });
  if (server.sum(her, 'firework')) await tries(CmdCode.StartActivity);
  await teach();
  if (saves) return;
  for (const [place, { baseInfo }] of ((await tries(CmdCode.BuildingInfoList))?.industry ?? []).entries()) {
    const buildingRefId = baseInfo?.refId;
    const refId = talents()[place]?.talentRefId;
    await tries(CmdCode.IndustryTalentOpera, { buildingRefId, talentInfo: { index: 0, refId } });
    await tries(CmdCode.BuildingLevelUp, { buildingRefId });
    if ((her.items[eItem.DOLLAR] ?? 0) > server.income(her))
      await tries(CmdCode.IndustryRecruitment, { buildingRefId, count: 3 });
  }
}

/**
 * Requests that the test sends to do a main task, by kind of task. Only contains tasks that need coins, levels or
 * power. The test simply counts all other tasks as done.
 */
const deeds: Partial<Record<Kind, (what: number, target: number) => unknown>> = {
  shopLevel: (buildingRefId, target) =>
    tries(target > 1 ? CmdCode.BuildingLevelUp : CmdCode.UnlockIndustry, { buildingRefId }),
  hire: () => tries(CmdCode.IndustryRecruitment, { buildingRefId: 1, count: 1 }),
  workers: (buildingRefId) => tries(CmdCode.IndustryRecruitment, { buildingRefId, count: 1 }),
  train: teach,
  onBattle: teach,
  visitor: () => business(),
  story: async (level) => {
    await walkStory({ server, player: her, ask: tries }, level);
    // If the stage isn't passed, the player has lost a battle. They train their talents before the next attempt.
    if (!server.sum(her, 'story', level)) await teach();
  },
  furnish: () => any(furniture, ({ refId }) => tries(CmdCode.BuildingFurnitureUnlock, { refId })),
  firework: () => tries(CmdCode.StartActivity),
  identity: () => tries(CmdCode.IdentityUp),
  talents: () => tries(CmdCode.WishTree, { refId: WishType.TALENT1, costType: WishTreeCostType.TenSummon }),
  purchase: (shop) =>
    any(
      goods.filter(({ shopId }) => (shop ? shopId === shop : shopping.includes(shopId))),
      ({ shopId, id }) => tries(CmdCode.ShopPurchaseItem, { shopId, shopItemRefId: id, count: 1 }),
    ),
};

/** Does the main tasks one after another. Returns the task at which the player got stuck, or an empty text. */
async function follow(last: number, meanwhile: (saves: boolean) => unknown, claimed: (id: number) => void) {
  for (let task = mainTaskOf(server, her); task && task.id <= last; task = mainTaskOf(server, her)) {
    const { id, desc, finishCondition } = rows.get(task.id) as MainTaskRef;
    const { condition, target } = finishCondition;
    if (!isOpen(server, her, task.fnId)) return `${id} ${desc}: level ${her.level}`;
    const kind = kindOf(finishCondition);
    const saves = kind === 'shopLevel' || kind === 'workers';
    const start = server.now();
    while (server.now() < start + PACE) await meanwhile(saves);
    while (recordOf(server, her, task).state !== TaskState.Achieved && server.now() < start + PACE + PATIENCE) {
      const before = server.sum(her, kind, condition);
      if (deeds[kind]) await deeds[kind](condition ?? 0, target);
      else server.count(her, kind as Deed, target, condition);
      if (server.sum(her, kind, condition) === before) await business(saves);
    }
    const isDone = await tries(CmdCode.TaskReward, { type: CmdTaskType.mainType, taskRefId: id });
    if (!isDone) return `${id} ${desc}`;
    claimed(id);
  }
  return '';
}

it('never makes players wait long for a main task, and gives rewards that match their income', async () => {
  const start = server.now();
  const badlyPaid: string[] = [];
  let banner = Infinity;
  const stuck = await follow(LAST, business, (id) => {
    const { finishCondition, reward } = rows.get(id) as MainTaskRef;
    const seconds = (60 * Number(reward.match(/^1_100001_(\d+)/)?.[1])) / server.income(her);
    if (!(seconds > 15 && seconds < 45)) badlyPaid.push(`${id}: ${Math.round(seconds)} seconds`);
    if (finishCondition.condition === BANNER) banner = (server.now() - start) / Minute;
  });
  // Each new shop gives renown, which raises the player's level.
  expect([stuck, her.level >= 14, badlyPaid]).toEqual(['', true, []]);
  expect(banner).toBeLessThan(30);
});

it("lets players who do only main tasks progress steadily, without piling up coins that they can't use", async () => {
  const idle: string[] = [];
  let income = 0;
  const wait = () => server.ahead(STEP);
  const stuck = await follow(LAST_FOR_IDLE, wait, (id) => {
    const minutes = (her.items[eItem.DOLLAR] ?? 0) / server.income(her);
    if (minutes > IDLE) idle.push(`${id}: ${Math.round(minutes)}`);
    if (id === AT_TEN) income = server.income(her);
  });
  expect([stuck, idle]).toEqual(['', []]);
  expect(income).toBeGreaterThan(INCOME_AT_TEN);
});

it.each([1, 4, 29])('answers requests while a player rises to level 30, %i levels at a time', async (step) => {
  await business();
  const target = (level: number) => levels.find((row) => row.level === level - 1)?.targetRenown ?? 0;
  server.answer(CmdCode.HeartBeat, (_, call) => {
    call.give([[eItem.RENOWN, target(Math.min(30, her.level + step)) - (her.items[eItem.RENOWN] ?? 0)]]);
    return {};
  });
  while (her.level < 30) await client.ask(CmdCode.HeartBeat);
  const told = client.heard(CmdCode.PlayerBc).flatMap(({ attr }) => attr.filter(({ key }) => key === 'level'));
  expect([told.at(-1)?.intValue, client.heard(CmdCode.HomeFurnitureNewBc).length]).toEqual([30, 1]);
});
