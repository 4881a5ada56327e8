/**
 * Server side of the design workshop (设计工坊): players make suits of clothes, piece by piece. Each suit needs a certain
 * player level.
 */
import { eFnId } from '../../../src/core/defs/eFnId';
import type {
  DesignWorkshopMakeRef,
  DesignWorkshopSuitRef,
} from '../../../src/model/designWorkshop/DesignWorkshoRefMgr';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { table } from '../../tables';
import type { Handlers } from '../Call';
import type { Feature } from '../Feature';
import { error } from '../GameError';
import type { GameServer } from '../GameServer';
import type { Player } from '../Player';
import { CLOSED } from '../refusals';
import { isOpen } from './funcOpen';

declare global {
  interface Deeds {
    /** Counts the clothes that the player has made in the design workshop. */
    design: true;
  }
}

const LOCKED = 9801;
const MADE = 9802;
const NOT_NEXT = 9803;

const suits = table<DesignWorkshopSuitRef>('DesignWorkshopSuitRef');
const pieces = table<DesignWorkshopMakeRef>('DesignWorkshopMakeRef');

/**
 * The make handler pushes into this array and never writes it back, so it depends on `stateOf`
 * handing out the stored array itself. A filtered or copied list here would lose new pieces.
 */
const madeBy = (server: GameServer, player: Player) => server.stateOf<number[]>(player, 'workshop', () => []);

/**
 * The player's pieces are kept in one flat list for all suits. The filter picks those that the
 * table assigns to this suit, so an ID without a table row shows up in no suit.
 */
const infoOf = (server: GameServer, player: Player, { suitRefId, level }: DesignWorkshopSuitRef) => ({
  suitRefId,
  unlock: player.level >= level,
  makeRefIds: madeBy(server, player).filter((id) =>
    pieces.some((row) => row.refId === id && row.suitRefId === suitRefId),
  ),
});

export const onCount: Feature['onCount'] = (server, player, kind, amount) => {
  if (kind !== 'level') return;
  // This expects `player.level` to include `amount` already. A rise from level 4 to 7 arrives as
  // amount 3 and matches suits that need level 5, 6 or 7, so a jump over several levels skips no
  // suit.
  const unlocked = suits.filter(({ level }) => level <= player.level && level > player.level - amount);
  if (!unlocked.length) return;
  const suitInfos = unlocked.map((suit) => infoOf(server, player, suit));
  server.tell(player, CmdCode.DesignWorkShopSuitInfoChangeBc, { suitInfos });
};

export const handlers: Handlers = {
  [CmdCode.DesignWorkShopInfo]: (_, { server, player }) => ({
    suitInfos: suits.map((suit) => infoOf(server, player, suit)),
  }),

  [CmdCode.DesignWorkShopMakeClothes]({ refId }, call) {
    const { server, player } = call;
    const made = madeBy(server, player);
    const piece = pieces.find((row) => row.refId === refId);
    const suit = suits.find(({ suitRefId }) => suitRefId === piece?.suitRefId);
    if (!isOpen(server, player, eFnId.DesignWorkshop)) throw error(CLOSED);
    // An unknown `refId` leaves `piece` undefined and is refused here, with the same error as a
    // suit above the player's level. The lines below can therefore use both rows without further
    // tests.
    if (!piece || !suit || player.level < suit.level) throw error(LOCKED);
    if (made.includes(piece.refId)) throw error(MADE);
    // A piece whose `preRefId` is 0 or missing can be made at any time.
    if (piece.preRefId && !made.includes(piece.preRefId)) throw error(NOT_NEXT);
    call.take(piece.cost);
    made.push(piece.refId);
    server.count(player, 'design');
    // `infoOf` runs after the push, so the answer already lists the new piece.
    return { suitInfo: infoOf(server, player, suit), reward: call.give(piece.reward) };
  },
};
