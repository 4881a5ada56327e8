/** A newcomer's first hour: whoever follows the main task has the money, the level and the power for it in time. */
import { beforeEach, expect, it, vi } from 'vitest';
import type { ClothingRef } from '../../src/core/config/ClothingRefMgr';
import { Minute, Second } from '../../src/core/defs/Constants';
import { eItem } from '../../src/core/defs/eItem';
import { eShopId } from '../../src/core/defs/eShopId';
import type { ShopItemRef } from '../../src/model/shop/ShopItemRefMgr';
import type { MainTaskRef } from '../../src/model/task/MainTaskRefMgr';
import { CmdCode } from '../../src/runtime/net/CmdCode';
import { CmdOptEnum, CmdTaskType, TaskState } from '../../src/runtime/net/protocol/enums';
import type { CommandTypes } from '../../src/runtime/net/protocol/protocol';
import { chanceOf } from '../art/brush/random';
import { table } from '../tables';
import { type Kind, kindOf } from './conditions';
import { checkLook, lookOf } from './features/dress';
import { GameServer } from './GameServer';
import { clothingStageRef, judgeOutfit } from './judge';
import type { Deed } from './kinds';
import type { OtherPlayer } from './OtherPlayer';
import type { Player } from './Player';
import { staffOf } from './talents';
import { mainTaskOf, recordOf } from './tasks';

const NOON = Date.UTC(2026, 2, 5, 4);
/** What she does for a task takes so long, besides what it costs. */
const PACE = Minute;
const STEP = 30 * Second;
const PATIENCE = 3 * Minute;
/** Main tasks are numbered by ten times the minute. */
const LAST = 10_600;

const rows = new Map(table<MainTaskRef>('MainTaskRef').map((row) => [row.id, row]));
const stages = table<{ stageRefId: number; clothingStageRefId: number }>('StageRef');
const clothes = table<ClothingRef>('ClothingRef');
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

/** Null where the server refuses. */
const tries = <C extends keyof CommandTypes>(code: C, request: CommandTypes[C]['req'] = {}) =>
  client.ask(code, request).catch(() => null);

/** True for the first that the server grants. */
async function any<Row>(list: readonly Row[], ask: (row: Row) => Promise<unknown>) {
  for (const row of list) if (await ask(row)) return true;
  return false;
}

const talents = () => staffOf(server, her).talents;

/** What lies beside the road: visitors, rewards, better talents, and shops unless she saves for one. */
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
  for (const { talentRefId, level, onBattle } of talents()) {
    if (!onBattle) await tries(CmdCode.TalentOnBattle, { talentRefId, onBattle: true });
    await tries(CmdCode.TalentLevelUp, { talentRefId, targetLevel: level + 1 });
  }
  if (saves) return;
  for (const { baseInfo } of (await tries(CmdCode.BuildingInfoList))?.industry ?? []) {
    const buildingRefId = baseInfo?.refId;
    await tries(CmdCode.BuildingLevelUp, { buildingRefId });
    if ((her.items[eItem.DOLLAR] ?? 0) > server.income(her))
      await tries(CmdCode.IndustryRecruitment, { buildingRefId, count: 3 });
  }
}

/** One thing after another, until the level is passed or something is missing. */
async function walk(level: number) {
  while (!server.sum(her, 'story', level)) {
    const stageRefId = (await tries(CmdCode.MainGetCurrentStage))?.stageId;
    const goesOn =
      (await tries(CmdCode.MainForward)) ??
      (await tries(CmdCode.MainOptSelect, { select: CmdOptEnum.A })) ??
      (await tries(CmdCode.MainTalentSelect, { talentRefId: [talents()[0].talentRefId] })) ??
      (await tries(CmdCode.MainDialogStage, { stageRefId })) ??
      (await tries(CmdCode.MainBossBattle))?.result?.isVictory ??
      (await tries(CmdCode.MainClothingBattle, { clothingRefId: bestLook(stageRefId) }))?.info?.star;
    if (!goesOn) return;
    server.ahead(3 * Second);
  }
}

/** Each of her garments in its turn, where it does better than what she wears. */
function bestLook(stageRefId = 0) {
  const contest = clothingStageRef(stages.find((row) => row.stageRefId === stageRefId)?.clothingStageRefId ?? 0);
  let look = lookOf(server, her);
  if (!contest) return look;
  const scoreOf = (one: number[]) =>
    (judgeOutfit(one, contest).scoreInfo ?? []).reduce((sum, { score }) => sum + Number(score), 0);
  const typeOf = (refId: number) => clothes.find((row) => row.refId === refId)?.typeRefId;
  for (const { refId, typeRefId } of clothes.filter(({ refId }) => her.items[refId])) {
    const other = [...look.filter((worn) => typeOf(worn) !== typeRefId), refId];
    try {
      checkLook(her, other);
      if (scoreOf(other) > scoreOf(look)) look = other;
    } catch {
      // It doesn't go with the rest.
    }
  }
  return look;
}

/** How she does what takes money, a level or power. All else takes what she has from the beginning. */
const deeds: Partial<Record<Kind, (what: number, target: number) => unknown>> = {
  shopLevel: (buildingRefId, target) =>
    tries(target > 1 ? CmdCode.BuildingLevelUp : CmdCode.UnlockIndustry, { buildingRefId }),
  hire: () => tries(CmdCode.IndustryRecruitment, { buildingRefId: 1, count: 1 }),
  train: () => business(),
  visitor: () => business(),
  story: walk,
  furnish: () => any(furniture, ({ refId }) => tries(CmdCode.BuildingFurnitureUnlock, { refId })),
  firework: () => tries(CmdCode.StartActivity),
  identity: () => tries(CmdCode.IdentityUp),
  purchase: (shop) =>
    any(
      goods.filter(({ shopId }) => (shop ? shopId === shop : shopping.includes(shopId))),
      ({ shopId, id }) => tries(CmdCode.ShopPurchaseItem, { shopId, shopItemRefId: id, count: 1 }),
    ),
};

it('never has her wait long for what a main task takes', { timeout: 120_000 }, async () => {
  const stuck: string[] = [];
  let last = 0;
  for (let task = mainTaskOf(server, her); task && task.id <= LAST && !stuck.length; task = mainTaskOf(server, her)) {
    const { id, desc, finishCondition } = rows.get(task.id) as MainTaskRef;
    const { condition = 0, target } = finishCondition;
    const kind = kindOf(finishCondition);
    const saves = kind === 'shopLevel' && target === 1;
    const start = server.now();
    while (server.now() < start + PACE) await business(saves);
    while (recordOf(server, her, task).state !== TaskState.Achieved && server.now() < start + PACE + PATIENCE) {
      const before = server.sum(her, kind, condition);
      if (deeds[kind]) await deeds[kind](condition, target);
      else server.count(her, kind as Deed, target, condition);
      if (server.sum(her, kind, condition) === before) await business(saves);
    }
    const isDone = await tries(CmdCode.TaskReward, { type: CmdTaskType.mainType, taskRefId: id });
    if (!isDone) stuck.push(`${id} ${desc}`);
    last = id;
  }
  expect([stuck, last, her.level]).toEqual([[], LAST, 14]);
});
