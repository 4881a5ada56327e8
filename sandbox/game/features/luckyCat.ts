/** Server side of lucky cats (招财猫): players collect bells to upgrade a cat, which increases a shop's income. */
import { eItem } from '../../../src/core/defs/eItem';
import type { BuildingCatRef, CatLevelRef } from '../../../src/model/building/config/LuckyCatRefMgr';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { CmdPayType } from '../../../src/runtime/net/protocol/enums';
import { table } from '../../tables';
import { FIRST_CAT } from '../../tables/luckyCat';
import { priced } from '../../tables/support/priced';
import type { Call, Handlers } from '../Call';
import type { Feature } from '../Feature';
import { error } from '../GameError';
import type { GameServer } from '../GameServer';
import type { Player } from '../Player';

/**
 * Thrown when a player has no shop for the cat, or already owns that cat.
 */
const NOT_FOR_SALE = 2301;
const NO_CAT = 1510;
const NO_BELL = 1511;

/** Maximum number of bells in a shop. Players collect them there to upgrade the shop's cat. */
const MOST_BELLS = 5;
/** Milliseconds until the next bell appears. */
const BELL_EVERY = 10 * 60_000;

const cats = table<BuildingCatRef>('BuildingCatRef');
/**
 * Keyed by level, so that a level above the highest gives undefined; the upgrade relies on this to
 * find the end.
 */
const levels = new Map(table<CatLevelRef>('BuildingCatLevelRef').map((row) => [row.level, row]));

interface Cat {
  level: number;
  /** Ids of the bells that lie in the shop. The client calculates the location of each bell from its id. */
  bells: number[];
  /** Id of the newest bell. */
  lastPlace: number;
}

/**
 * A function, so that cats don't share one object. The shop starts full, and lastPlace 5 makes the
 * next bell's id 6.
 */
const newCat = (): Cat => ({ level: 1, bells: [1, 2, 3, 4, 5], lastPlace: MOST_BELLS });

/**
 * Keyed by building id. A new player starts with the first cat; a missing key means that the
 * building has no cat.
 */
const catsOf = (server: GameServer, player: Player) =>
  server.stateOf<Record<number, Cat>>(player, 'luckyCats', () => ({ [FIRST_CAT]: newCat() }));

/**
 * Includes the building id, so that the daily reward is tracked separately for each shop.
 */
const luckOf = (buildingRefId: number) => `luckyCat${buildingRefId}`;

/**
 * Also works for a building without a cat: it reports level 0 and no bells.
 */
function info(server: GameServer, player: Player, buildingRefId: number) {
  const cat = catsOf(server, player)[buildingRefId];
  return {
    buildingRefId,
    catLevel: cat?.level ?? 0,
    dailyReward: server.used(player, luckOf(buildingRefId), 'day') > 0,
    posRefId: cat?.bells ?? [],
  };
}

export const catInfos = (server: GameServer, player: Player) =>
  cats.map(({ buildingRefId }) => info(server, player, buildingRefId));

/**
 * Looks up level 0 if the shop has no cat. Without a matching row, coins stays undefined.
 */
export const shopBonus: Feature['shopBonus'] = (server, player, buildingRefId) => {
  const level = catsOf(server, player)[buildingRefId]?.level ?? 0;
  return { coins: levels.get(level)?.makeMoneySpeed };
};

function owned({ server, player }: Call, buildingRefId: number): Cat {
  const cat = catsOf(server, player)[buildingRefId];
  if (!cat) throw error(NO_CAT);
  return cat;
}

/**
 * The same item is what a collected bell gives and what an upgrade costs.
 */
const bellOf = (buildingRefId: number) =>
  cats.find((row) => row.buildingRefId === buildingRefId)?.levelItemId as number;

export const handlers: Handlers = {
  /** Upgrades the cat by one level. At the highest level, the player only gets that level's reward again. */
  [CmdCode.BuildingCatLevelUp]({ buildingRefId = 0 }, call) {
    const cat = owned(call, buildingRefId);
    const row = levels.get(cat.level) as CatLevelRef;
    // The cost comes from the current level's row, the reward from the next one: going from 3 to 4
    // takes the costCount of row 3 and gives the reward of row 4. At the top, both are the same
    // row.
    const next = levels.get(cat.level + 1) ?? row;
    call.take([[bellOf(buildingRefId), row.costCount]]);
    cat.level = next.level;
    const reward = call.give(next.reward);
    return { cat: info(call.server, call.player, buildingRefId), reward };
  },

  [CmdCode.BuildingDailyReward]({ buildingRefId = 0 }, call) {
    const { level } = owned(call, buildingRefId);
    // Counts the claim under the name that info() reads, so the reply already shows dailyReward as
    // true. A cat of level 3 then gives 300 gold and 13 diamonds.
    call.use(luckOf(buildingRefId), 1, 'day');
    const reward = call.give([
      [eItem.GOLD, 100 * level],
      [eItem.DIAMONDS, 10 + level],
      [eItem.OLD_CITY_ITEM2, 2],
    ]);
    return { cat: info(call.server, call.player, buildingRefId), reward };
  },

  [CmdCode.BuildingBellReward]({ buildingRefId = 0, posRefId = 0 }, call) {
    const { server, player } = call;
    const cat = owned(call, buildingRefId);
    if (!cat.bells.includes(posRefId)) throw error(NO_BELL);
    // A timer runs while bells are missing, so one is started only when the shop was full.
    // Starting one at every collection would make bells appear too fast. The test must come before
    // the bell is removed.
    if (cat.bells.length === MOST_BELLS) awaitBell(server, player, buildingRefId);
    cat.bells = cat.bells.filter((place) => place !== posRefId);
    const reward = call.give([[bellOf(buildingRefId), 1]]);
    return { cat: info(server, player, buildingRefId), reward };
  },
};

/**
 * The name 'luckyCat.bell' leads to the bell function in due, so both must be renamed together.
 */
const awaitBell = (server: GameServer, player: Player, buildingRefId: number) =>
  server.later(server.now() + BELL_EVERY, 'luckyCat.bell', player, buildingRefId);

export const due: Feature['due'] = {
  bell(server, player, buildingRefId: number) {
    const cat = catsOf(server, player)[buildingRefId];
    // Ids keep counting up, so a collected bell's id isn't used again for this cat.
    cat.bells = [...cat.bells, ++cat.lastPlace];
    // Keeps the chain going until the shop is full: with four bells after this one, another
    // follows in ten minutes; with five, it stops until the player collects one.
    if (cat.bells.length < MOST_BELLS) awaitBell(server, player, buildingRefId);
    server.tell(player, CmdCode.BuildingBellCreateBc, { cat: info(server, player, buildingRefId) });
  },
};

export const offers: Feature['offers'] = {
  [CmdPayType.buildingCat]: {
    products: cats
      .filter(({ productId }) => productId)
      .map(({ productId, buildingRefId }) => priced(productId, '招财猫', 600 * (buildingRefId - 1))),
    check(server, player, { id }) {
      // An unknown product leads to building 0. Buying requires a shop level above 0 and no cat in
      // that building yet.
      const refId = cats.find(({ productId }) => productId === id)?.buildingRefId ?? 0;
      const hasShop = server.sum(player, 'shopLevel', refId) > 0;
      if (!hasShop || catsOf(server, player)[refId]) throw error(NOT_FOR_SALE);
    },

    deliver(server, player, { id }) {
      const row = cats.find(({ productId }) => productId === id);
      if (!row) return;
      // Stored before the message is sent, so that the client sees level 1 and five bells. The
      // buyer gets the purchase reward as well as the reward of level 1.
      catsOf(server, player)[row.buildingRefId] = newCat();
      server.give(player, row.accReward);
      server.give(player, levels.get(1)?.reward ?? '');
      server.tell(player, CmdCode.BuildingCatActiveBc, { cat: info(server, player, row.buildingRefId) });
    },
  },
};
