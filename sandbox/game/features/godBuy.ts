/** Server side of god packs (恭请财神): players buy gods for the temple with real money, one after another. */
import type { TempleBuyRef } from '../../../src/model/temple/TempleRefMgr';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { CmdPayType } from '../../../src/runtime/net/protocol/enums';
import { table } from '../../tables';
import { priced } from '../../tables/support/priced';
import type { Handlers } from '../Call';
import type { Feature } from '../Feature';
import { error } from '../GameError';
import type { GameServer } from '../GameServer';
import type { Player } from '../Player';
import { CLOSED, USED_UP } from '../refusals';
import { openDayOf } from '../serverZone';
import { bringGod, needsNoMoney } from './temple';

const gods = table<TempleBuyRef>('TempleBuyRef');
/** Prices of the gods in hundredths of a yuan. */
const PRICES = [3_000, 6_800, 12_800];

const boughtBy = (server: GameServer, player: Player) => server.stateOf<number[]>(player, 'godsBought', () => []);

/** Returns the ids of offers that the player doesn't need, because they own the god or can get it without paying. */
const doneBy = (server: GameServer, player: Player) =>
  gods
    .filter(({ refId, godId }) => boughtBy(server, player).includes(refId) || needsNoMoney(server, player, godId))
    .map(({ refId }) => refId);

/** Returns the god that the player can buy now. Only one is offered at a time. */
function currentFor(server: GameServer, player: Player) {
  const done = doneBy(server, player);
  const today = openDayOf(server.world.openTime, server.now());
  return gods.find(
    ({ refId, level, openDay, preBuy }) =>
      !done.includes(refId) && player.level >= level && today >= openDay && (!preBuy || done.includes(preBuy)),
  );
}

const infoOf = (server: GameServer, player: Player) => ({
  curRefId: currentFor(server, player)?.refId ?? 0,
  buyRefIds: doneBy(server, player),
});

export const handlers: Handlers = {
  [CmdCode.FiveGodsDirectBuyInfo]: (_, { server, player }) => ({ info: infoOf(server, player) }),
};

const tell = (server: GameServer, player: Player) =>
  server.tell(player, CmdCode.FiveGodsDirectBuyInfoBc, { info: infoOf(server, player) });

/** Tells the client which god is for sale, because a higher level or another god in the temple can change the offer. */
export const onCount: Feature['onCount'] = (server, player, kind) => {
  if (kind === 'level' || kind === 'god') tell(server, player);
};
export const daily: Feature['daily'] = tell;

const godOf = (product: number) => gods.find(({ productId }) => productId === product) as TempleBuyRef;

export const offers: Feature['offers'] = {
  [CmdPayType.fiveGodsDirectBuy]: {
    products: gods.map(({ productId, name }, index) => priced(productId, name, PRICES[index])),
    check(server, player, { id }) {
      const god = godOf(id);
      if (doneBy(server, player).includes(god.refId)) throw error(USED_UP);
      if (currentFor(server, player) !== god) throw error(CLOSED);
    },
    deliver(server, player, { id }) {
      const { refId, godId, reward } = godOf(id);
      boughtBy(server, player).push(refId);
      bringGod(server, player, godId);
      server.tell(player, CmdCode.FiveGodsDirectBuyPayBc, { buyId: refId, reward: server.give(player, reward) });
    },
  },
};
