/** What somebody who looks around can order of the running game: `POST /api/sandbox/<order>`. */
import { Hour } from '../src/core/defs/Constants';
import { orders } from './backend/backend';
import type { GameServer } from './game/GameServer';
import { outfit } from './game/outfit';

/** Each hour happens: a year of them takes a moment. */
const MOST_HOURS = 24 * 366;

export function takeOrders(game: GameServer) {
  /** `{"hours": 5}` sets the clock ahead. */
  orders.clock = ({ hours }) => {
    const isTaken = hours > 0 && hours <= MOST_HOURS;
    if (isTaken) game.ahead(hours * Hour);
    return isTaken;
  };
  /** `{"level": 8, "items": {"100002": 5000}}`, with `"account": "ning"` where more than one is there. */
  orders.player = ({ account, level, items }) => {
    const { players } = game.world;
    const player = players.find(
      ({ openId, playerId }) => openId && (account ? openId === account : game.isOnline(playerId)),
    );
    if (player) outfit(game, player.openId, { level, items });
    return !!player;
  };
}
