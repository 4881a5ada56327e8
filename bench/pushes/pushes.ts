/**
 * Measures how long an open screen takes to handle one push (message without a request) from the server if the player
 * owns very many things.
 */
import '../../src/engine/testing/headless';
import { create } from '@bufbuild/protobuf';
import { table } from '../../sandbox/tables';
import type { ItemRef } from '../../src/core/config/ItemRefMgr';
import { eFnId } from '../../src/core/defs/eFnId';
import { eItem } from '../../src/core/defs/eItem';
import { MainCityTab } from '../../src/core/defs/MainCityTab';
import { NotifyName } from '../../src/core/defs/NotifyName';
import { clock, type List, stage } from '../../src/engine';
import { EventCenter } from '../../src/framework/EventCenter';
import { CmdInvestPointBCSchema } from '../../src/gen/proto/invest_pb';
import { CmdItemBCSchema } from '../../src/gen/proto/item_pb';
import { CmdPetCreateBCSchema } from '../../src/gen/proto/pet_pb';
import { CmdTaskInfoVoBCSchema } from '../../src/gen/proto/task_pb';
import { CmdVehicleCreateBCSchema } from '../../src/gen/proto/vehicle_pb';
import { TabArgs } from '../../src/mg/view/common/TabArgs';
import { FuncOpenProxy } from '../../src/model/funcOpen/FuncOpenProxy';
import { InvestProxy } from '../../src/model/invest/InvestProxy';
import type { InvestPointRef } from '../../src/model/invest/InvestTables';
import type { PetRef } from '../../src/model/pet/config/PetRefMgr';
import { GlobalData } from '../../src/model/player/GlobalData';
import type { TaskRef } from '../../src/model/task/DailyTaskRefMgr';
import type { VehicleRef } from '../../src/model/vehicle/config/VehicleRefMgr';
import { CmdCode } from '../../src/runtime/net/CmdCode';
import { CmdTaskType, TaskState } from '../../src/runtime/net/protocol/enums';
import { SocketClient } from '../../src/runtime/net/SocketClient';
import { game } from '../../src/testing/game';
import type { TestPlayer } from '../../src/testing/TestPlayer';
import { quickestOf } from '../support/inTurns';

/**
 * A push often changes a different row in each round, so that the client can't skip it as old
 * news.
 */
const ROUNDS = 25;
/**
 * How many frames are measured after each push (message that the server sends without a request). In these frames, the
 * client checks badges and redraws lists.
 */
const FRAMES = 15;
/**
 * Milliseconds on the game's clock, not real time. The 15 frames after a push cover 300 ms of the
 * game.
 */
const FRAME = 20;
/** The menu of offers on the city screen must show at least this many offers, so that the measurement is realistic. */
const OFFERS = 20;

/**
 * Raises the message as an event inside the client, as if it had just arrived. The server takes no
 * part, so its work isn't in the measured time.
 */
const send = (code: string, message: object) => SocketClient.it.event(code, message);

/**
 * The measurements run strictly one after the other, and each starts a game of its own. The keys
 * are the names in the report, and the goals are milliseconds.
 */
export async function costs() {
  return {
    'item changes while a bag with 500 kinds of items is open': { value: await bag(), goal: 16 },
    'one of 500 tasks makes progress while the city is open': { value: await tasks(), goal: 8 },
    'new vehicle while a garage with 200 vehicles is open': { value: await garage(), goal: 16 },
    'new pet while a list of 200 pets is open': { value: await pets(), goal: 16 },
    'offer changes while the city is open and shows all offers': { value: await icons(), goal: 16 },
    'new team while a map of the guild war with 300 teams is open': { value: await war(), goal: 8 },
  };
}

async function bag() {
  const items = table<ItemRef>('ItemRef');
  const chest = items.find(({ refId }) => refId === 200901) as ItemRef;
  // Copies of one chest with ids from 2990000 to 2990499. They are added to the item table, so
  // that the client finds a row for each.
  const kinds = Array.from({ length: 500 }, (_, index) => ({ ...chest, refId: 2_990_000 + index }));
  const { player } = await game({ tables: { ItemRef: [...items, ...kinds] } });
  const tell = (rows: readonly ItemRef[], count: number) =>
    send(
      CmdCode.ItemBc,
      create(CmdItemBCSchema, { itemList: rows.map(({ refId }) => ({ itemRefId: refId, count: BigInt(count) })) }),
    );
  // The player gets five of each kind before the bag opens. Later, round 0 sets the first kind to
  // 6 and round 1 sets the second kind to 7, so each push brings a count that differs from the one
  // before.
  tell(kinds, 5);
  await player.open('BagView');
  expectRows(player, 'listItem', kinds.length);
  return cost((round) => tell([kinds[round]], 6 + round));
}

async function tasks() {
  const rows = table<TaskRef>('AchievementTaskRef');
  // Repeats the rows of the table until there are 500 tasks. Each copy has its own id, from 50000
  // on.
  const many = Array.from({ length: 500 }, (_, index) => ({ ...rows[index % rows.length], id: 50_000 + index }));
  await game({ open: 'MainCityView', player: { level: 14 }, tables: { AchievementTaskRef: [...rows, ...many] } });
  const tell = (moved: readonly TaskRef[], progress: number) =>
    send(
      CmdCode.TaskInfoVobc,
      create(CmdTaskInfoVoBCSchema, {
        taskInfo: moved.map(({ id }) => ({
          type: CmdTaskType.achievementType,
          taskRefId: id,
          state: TaskState.Accepted,
          progress: BigInt(progress),
        })),
      }),
    );
  // Makes all 500 tasks known with progress 0. Each round then moves another task from 0 to 1.
  tell(many, 0);
  return cost((round) => tell([many[round]], 1));
}

async function war() {
  const { player } = await game({ open: 'MainCityView', player: { level: 16, items: { 100001: 300 } } });
  await SocketClient.it.send(CmdCode.GuildApply, {});
  const { re } = InvestProxy;
  const points = table<InvestPointRef>('InvestPointRef');
  const { talentInfos } = await SocketClient.it.send(CmdCode.InvestInfo);
  const talents = talentInfos.slice(0, 3);
  const { playerId } = GlobalData.player;
  // Describes a point of the map as held by a team of `owner`. The team's id follows from the
  // owner: 2001 has team 2001001.
  const held = ({ refId }: InvestPointRef, owner: number) => ({
    refId,
    coin: 200n,
    playerInfo: { playerId: owner, playerName: '陆九川', guildId: 9001n },
    teamInfo: { id: BigInt(owner * 1000 + 1), talents },
  });
  // The id follows the same formula as in `held`, so the player's saved team is the one that holds
  // point 1101 in the pushes below.
  await re.sendInvestSaveTeam(playerId * 1000 + 1, [talents[0].talentId]);
  await re.sendInvestAllCity();
  await player.open('InvestCityMain');
  await player.wait(500);
  const tell = (rows: readonly InvestPointRef[], owner: number) => {
    // Point 1101 stays with the player, whichever owner is passed.
    const vos = rows.map((row) => held(row, row.refId === 1101 ? playerId : owner));
    send(CmdCode.InvestPointBc, create(CmdInvestPointBCSchema, { vos }));
  };
  // At first, owner 2001 holds the other points. Round 0 then gives the second point to owner
  // 3000, round 1 the third point to owner 3001, so each push brings a team that the map hasn't
  // shown yet.
  tell(points, 2001);
  return cost((round) => tell([points[round + 1]], 3000 + round));
}

async function garage() {
  const kinds = table<VehicleRef>('VehicleRef');
  const { player } = await game({ player: { level: 14 } });
  // Sends `count` vehicles with ids from `first` on. If there are fewer kinds than vehicles, the
  // kinds repeat, and the levels run from 1 to 9 again and again.
  const come = (count: number, first: number) =>
    send(
      CmdCode.VehicleCreateBc,
      create(CmdVehicleCreateBCSchema, {
        vehicleInfo: Array.from({ length: count }, (_, index) => ({
          uniqueId: first + index,
          itemRefId: kinds[index % kinds.length].id,
          level: 1 + (index % 9),
        })),
      }),
    );
  // These vehicles have the ids 10000 to 10199. The later ones start at 20000, so each push adds a
  // vehicle instead of changing one, and the list grows during the measurement.
  come(200, 10_000);
  await player.open('VehicleGarageView');
  await player.tap('btnUnBattle');
  expectRows(player, 'list', 200);
  return cost((round) => come(1, 20_000 + round));
}

async function pets() {
  const kinds = table<PetRef>('PetRef');
  const { player } = await game({ player: { level: 14 } });
  // Works like `come` in `garage`, but the kinds of pets are identified by `refId` instead of
  // `id`.
  const come = (count: number, first: number) =>
    send(
      CmdCode.PetCreateBc,
      create(CmdPetCreateBCSchema, {
        petInfo: Array.from({ length: count }, (_, index) => ({
          uniqueId: first + index,
          itemRefId: kinds[index % kinds.length].refId,
          level: 1 + (index % 9),
        })),
      }),
    );
  come(200, 10_000);
  await player.open('PetBag');
  // The tap comes before the check, since the rows are counted in the list that is shown
  // afterwards.
  await player.tap('btnUnBattle');
  expectRows(player, 'list', 200);
  return cost((round) => come(1, 20_000 + round));
}

/** Measures how long the city screen takes to update its icons. It updates them after many kinds of replies. */
async function icons() {
  const { player } = await game({ player: { level: 20, items: { [eItem.DIAMONDS]: 5_000 } } });
  await player.open('MainCityView', TabArgs.create({ tabIndex: MainCityTab.Building }));
  const offers = FuncOpenProxy.re.getOpenSubFnIds(eFnId.SuperOneyuan).length;
  if (offers < OFFERS) throw new Error(`the city shows only ${offers} offers`);
  // Raises the event for updating the icons directly, without a message from the server. The round
  // doesn't matter, because nothing in the data changes.
  return cost(() => EventCenter.eventAll(NotifyName.MAIN_CITY_UPDATE_ICON));
}

/**
 * Guards against a good result from a screen that is nearly empty. It counts the entries in the
 * list's data, not the rows drawn, and accepts more than `rows`, since the player may own other
 * things too.
 */
function expectRows(player: TestPlayer, list: string, rows: number) {
  const shown = player.find<List>(list).array.length;
  if (shown < rows) throw new Error(`${player.screen} lists only ${shown} of ${rows} entries`);
}

/**
 * Returns the milliseconds that a push costs: the time with the push minus the time of equally many frames without it.
 */
async function cost(tell: (round: number) => void) {
  // Counts the pushes, not the idle runs, so `tell` gets 0, 1, 2 and so on.
  let round = 0;
  const [busy, idle] = await quickestOf(
    ROUNDS,
    () => time(() => tell(round++)),
    () => time(() => {}),
  );
  // If the frames take 9 ms with the push and 4 ms without it, the push costs 5 ms. Noise can make
  // a very cheap push slightly negative.
  return busy - idle;
}

/**
 * Runs without a pause from start to end. Work that a push leaves to a promise happens after the
 * clock is read and isn't counted.
 */
function time(act: () => void) {
  const start = performance.now();
  act();
  for (let frame = 0; frame < FRAMES; frame++) {
    clock.move(FRAME);
    stage.step();
  }
  return performance.now() - start;
}
