/** Commands with which testers change a running game. They send them as requests: `POST /api/sandbox/<command>`. */
import { Hour } from '../src/core/defs/Constants';
import { orders } from './backend/backend';
import type { GameServer } from './game/GameServer';
import { outfit } from './game/outfit';

/**
 * How many hours one command can set the clock ahead, at most. The server runs the events in between, which takes time.
 */
const MOST_HOURS = 24 * 366;

export function takeOrders(game: GameServer) {
  /** Sets the server's clock ahead. The request's body says by how much: `{"hours": 5}`. */
  orders.clock = ({ hours }) => {
    const isTaken = hours > 0 && hours <= MOST_HOURS;
    if (isTaken) game.ahead(Math.round(hours * Hour));
    return isTaken;
  };
  /**
   * Sets a player's level and items. Example of the request's body: `{"level": 8, "items": {"100002": 5000}}`. If
   * several players are online, add the account: `"account": "ning"`.
   */
  orders.player = ({ account, level, items }) => {
    const { players } = game.world;
    const player = players.find(
      ({ openId, playerId }) => openId && (account ? openId === account : game.isOnline(playerId)),
    );
    if (player) outfit(game, player.openId, { level, items });
    return !!player;
  };
}
