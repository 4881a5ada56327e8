/**
 * Server side of furniture in the player's shops (店铺): players buy it piece by piece, and it increases the shop's
 * income.
 */
import type { BuildingRef } from '../../../src/model/building/config/BuildingRefMgr';
import type { FurnitureRef, FurnitureSlotRef } from '../../../src/model/building/config/IndustryRefMgr';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { table } from '../../tables';
import type { Call, Handlers } from '../Call';
import type { Feature } from '../Feature';
import { error } from '../GameError';
import type { GameServer } from '../GameServer';
import type { Player } from '../Player';
import { ownsShop, shopLevel } from './shops';

declare global {
  interface Deeds {
    /** Number of pieces of furniture that the player has bought, in total and by shop id. */
    furnish: true;
  }
}

const UNKNOWN = 1530;
const OWNED = 1531;
const NOT_YET = 1532;
const LEVEL_TOO_LOW = 1533;
const SLOT_CLOSED = 1534;
const FESTIVE = 3;

const pieces = new Map(table<FurnitureRef>('IndustryFurnitureRef').map((row) => [row.refId, row]));
const slots = new Map(table<FurnitureSlotRef>('IndustryFurnitureSlotRef').map((row) => [row.refId, row]));

interface Furniture {
  /** Time when the player bought each piece of furniture, by its ID. */
  owned: Record<number, number>;
  /** ID of the piece of furniture in each slot, by slot ID. */
  placed: Record<number, number>;
}

const furnitureOf = (server: GameServer, player: Player) =>
  server.stateOf<Furniture>(player, 'furniture', () =>
    player.openId ? { owned: {}, placed: {} } : townFurniture(server, player),
  );

/**
 * Returns the furniture of a simulated player. It depends on their level, and differs a little from player to player.
 */
function townFurniture(server: GameServer, player: Player): Furniture {
  const own = [...pieces.values()].filter(({ slotId, playerLevel, type }) => {
    const { buildingRefId = 0, condition = '' } = slots.get(slotId) ?? {};
    const taste = (player.playerId * 7 + slotId) % 9;
    const isOpen = shopLevel(server, player, buildingRefId) >= Number(condition.split('_')[1]);
    return isOpen && type < FESTIVE && playerLevel + taste <= player.level;
  });
  return {
    owned: Object.fromEntries(own.map(({ refId }) => [refId, 1])),
    placed: Object.fromEntries(own.map(({ slotId, refId }) => [slotId, refId])),
  };
}

const shopOf = ({ slotId }: FurnitureRef) => slots.get(slotId)?.buildingRefId ?? 0;

const all = [...pieces.values()];
const byShop = new Map(
  table<BuildingRef>('BuildingRef').map(({ refId }) => [refId, all.filter((row) => shopOf(row) === refId)]),
);

/**
 * Returns the pieces of furniture that the player owns. Pieces without a price belong to the shop from the beginning.
 */
function ownPieces(server: GameServer, player: Player, rows: readonly FurnitureRef[] = all) {
  const { owned } = furnitureOf(server, player);
  return rows.filter((row) => owned[row.refId] || (!row.cost && ownsShop(server, player, shopOf(row))));
}

const owns = (server: GameServer, player: Player, row: FurnitureRef) => ownPieces(server, player, [row]).length > 0;

const ownPiecesIn = (server: GameServer, player: Player, shop: number) =>
  ownPieces(server, player, byShop.get(shop) ?? []);

export function furnitureInfo(server: GameServer, player: Player) {
  const { owned, placed } = furnitureOf(server, player);
  const own = ownPieces(server, player);
  const standing = Object.fromEntries(own.filter(({ cost }) => !cost).map(({ slotId, refId }) => [slotId, refId]));
  return {
    furnitures: own.map(({ refId }) => ({ refId, activeTime: BigInt(owned[refId] ?? 1) })),
    slotInfo: Object.entries<number>({ ...standing, ...placed }).map(([slot, refId]) => ({
      furnitureSlotId: Number(slot),
      furnitureRefId: refId,
    })),
  };
}

/** Returns how much the furniture of a shop earns, in coins per minute. */
const decorationIncome = (server: GameServer, player: Player, shop: number) =>
  ownPiecesIn(server, player, shop).reduce((sum, row) => sum + Number(row.attr), 0);

export const shopBonus: Feature['shopBonus'] = (...shop) => ({ coins: decorationIncome(...shop) });

/** Tells the client which furniture a new shop contains from the beginning. */
export function tellFurniture(server: GameServer, player: Player, shop: number) {
  const own = ownPiecesIn(server, player, shop);
  const vos = own.map(({ slotId, refId }) => ({ furnitureSlotId: slotId, furnitureRefId: refId }));
  server.tell(player, CmdCode.BuildingFurnitureUnlockBc, { refIds: own.map(({ refId }) => refId) });
  server.tell(player, CmdCode.BuildingFurnitureSlotUnlockBc, { vos });
}

function known({ server, player }: Call, refId: number): FurnitureRef {
  const row = pieces.get(refId);
  if (!row || !ownsShop(server, player, shopOf(row))) throw error(UNKNOWN);
  const level = Number(slots.get(row.slotId)?.condition.split('_')[1]);
  if (shopLevel(server, player, shopOf(row)) < level) throw error(SLOT_CLOSED);
  return row;
}

/** Leaderboards of the best furnished shops, one for each kind of shop. */
export const boards: Feature['boards'] = Object.fromEntries(
  table<BuildingRef>('BuildingRef').map(({ rankType, refId }) => [
    rankType,
    (server: GameServer, player: Player) => decorationIncome(server, player, refId),
  ]),
);

export const handlers: Handlers = {
  [CmdCode.BuildingFurnitureUnlock]({ refId = 0 }, call) {
    const { server, player } = call;
    const row = known(call, refId);
    const before = pieces.get(row.preRefId);
    if (owns(server, player, row)) throw error(OWNED);
    if (before && !owns(server, player, before)) throw error(NOT_YET);
    if (player.level < row.playerLevel) throw error(LEVEL_TOO_LOW);
    call.take(row.cost);
    furnitureOf(server, player).owned[refId] = call.now;
    server.count(player, 'furnish', 1, shopOf(row));
    server.figure(player, 'income', server.income(player));
    return { refId };
  },

  [CmdCode.BuildingFurnitureSet]({ slotRefId = 0, furnitureRefId = 0 }, call) {
    const { server, player } = call;
    const row = known(call, furnitureRefId);
    if (row.slotId !== slotRefId || !owns(server, player, row)) throw error(UNKNOWN);
    furnitureOf(server, player).placed[slotRefId] = furnitureRefId;
    return { slotRefId, furnitureRefId };
  },
};
