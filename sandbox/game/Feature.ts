/** Everything that a file in `features/` can export. The server finds the exports by these names. */
import type { eFnId } from '../../src/core/defs/eFnId';
import type { CmdPlayerVO } from '../../src/gen/proto/player_pb';
import type { ShopBonus } from '../../src/model/building/shopIncome';
import type { Sources } from '../../src/model/talent/talentSources';
import type { CmdRankType, CmdRedPointType } from '../../src/runtime/net/protocol/enums';
import type { Init } from '../../src/runtime/net/protocol/protocol';
import type { Activities } from './activities';
import type { Call, Handlers } from './Call';
import type { Neighbour } from './cast';
import type { ContestRound } from './contests';
import type { GameServer } from './GameServer';
import type { Records } from './goods';
import type { Deed, Figure } from './kinds';
import type { Offers } from './offers';
import type { Player } from './Player';
import type { Place } from './ranking';
import type { Talent } from './talents';

export interface Feature {
  /** Called once when the server starts, for example to create guilds before the first player logs in. */
  begin(server: GameServer): void;
  handlers: Handlers;
  /** How many of each item a new account owns, by item id. */
  startItems: Record<number, number>;
  /**
   * Returns this feature's fields of the player's record. The client gets them at login, and again whenever one of them
   * changes.
   */
  record(player: Player, server: GameServer): Init<CmdPlayerVO>;
  /**
   * Functions that give items which don't simply go into the bag, such as talents (staff members), by item type or item
   * id. They can return other items to show as the reward, such as fragments of a talent that the player has already.
   */
  goods: Record<number, GiveGoods>;
  /**
   * Items that refill by themselves, such as stamina, by item id: minutes until the player gets one more, and the
   * number at which this stops.
   */
  refills: Record<number, { minutes: number; most(player: Player, server: GameServer): number }>;
  /** Products that this feature sells for real money, by payment type. See `features/recharge.ts`. */
  offers: Offers;
  /** Timed activities of this feature, each with a unique name. See `activities.ts`. */
  activities: Activities;
  /** Coins that this feature earns the player each minute. */
  income(player: Player, server: GameServer): number;
  /**
   * Returns this feature's bonus to the income of a player's shop. The client calculates the bonus, too, and must get
   * the same result.
   */
  shopBonus(server: GameServer, player: Player, buildingRefId: number): ShopBonus;
  /**
   * Returns the bonus that a talent (staff member) adds to a shop's income, in ten-thousandths, or null if the player
   * doesn't have this talent.
   */
  operate(server: GameServer, player: Player, talentRefId: number, buildingRefId: number): number | null;
  /** Scores for this feature's leaderboards. Players with the score 0 aren't listed. */
  boards: Partial<Record<CmdRankType, (server: GameServer, player: Player) => number>>;
  /** Leaderboards of a special group, such as the player's guild. Each entry can contain extra data. */
  rosters: Partial<Record<CmdRankType, (server: GameServer, player: Player) => Place[]>>;
  /**
   * Badges (red dots on buttons) that the server controls. Each function returns true if its badge is shown, or an
   * object such as `{ taskRed: true }` if several tabs have badges. Changes are sent to the client automatically.
   */
  badges: Partial<Record<CmdRedPointType, (server: GameServer, player: Player) => boolean | Record<string, boolean>>>;
  /** Extra data that a leaderboard shows with the player's own rank, such as rewards to claim. */
  ownPlace: Partial<Record<CmdRankType, (server: GameServer, player: Player) => object>>;
  /**
   * Called when a ranking contest has ended, with everybody who has a rank, the best first. If each server holds the
   * contest for itself, this is called once for each server.
   */
  contestEnded(server: GameServer, round: ContestRound, places: readonly Place[]): void;
  /**
   * Returns this feature's bonuses to the attributes of a talent (staff member), such as attack. The keys of the result
   * are listed in `talentSources.ts`. The client must calculate the same bonuses.
   */
  strength(server: GameServer, player: Player, talent: Talent): Sources;
  /**
   * Returns this feature's data about a player that another player, `viewer`, can see, for example in the friend list.
   */
  known(server: GameServer, player: Player, viewer: Player): Known;
  /**
   * Conditions for buying an item in a shop, by `purchaseAuthority`: returns true if the player may buy it. `parameter`
   * comes from the item's data row. The client's `unlockRules.ts` must have the same conditions.
   */
  unlocks: Record<number, (server: GameServer, player: Player, parameter: string) => boolean>;
  /**
   * Functions that use an item on a target such as a talent (staff member), by item type or item id. They take the item
   * from the player, and return the rewards.
   */
  uses: Record<number, (call: Call, itemRefId: number, count: number, target: string) => Records>;
  /**
   * Called after each request or event, for every online player who is affected. Updates values that many actions can
   * change, such as the player's income.
   */
  follow(server: GameServer, player: Player): void;
  /**
   * Functions that `server.later` calls at a set time. A planned call can't be cancelled, so the function must check
   * whether it is still needed.
   */
  due: Record<string, (server: GameServer, player: Player, payload: any) => void>;
  /** Called at every full hour in the server's time zone, before `daily`. For data that all players share. */
  hourly(server: GameServer, hour: number): void;
  /**
   * Rewards that the player left unclaimed yesterday and can still claim for some days, by feature id. Each function
   * returns an item string such as "1_100002_50". Called before `daily`; `end` is yesterday's last millisecond.
   */
  missed: Partial<Record<eFnId, (server: GameServer, player: Player, end: number) => string>>;
  /** Called at midnight for every player, online or not. */
  daily(server: GameServer, player: Player): void;
  /**
   * Called when one of the player's counts or values changes, such as hired workers or income. `amount` is the
   * difference.
   */
  onCount(server: GameServer, player: Player, kind: Deed | Figure, amount: number, detail?: number | string): void;
  /**
   * Lets a simulated player do one thing in this feature. Returns false if there was nothing to do. Simulated players
   * may only contact players from `server.neighbours.guests()`.
   */
  neighbours(server: GameServer, neighbour: Player, character: Neighbour): boolean;
}

/** Data about a player that another player, the viewer, can see. Features add it with `known`. */
export interface Known {
  guildName?: string;
  /** True if the player has a manor that others can visit. */
  manorOpen?: boolean;
  /** True if the player has liked the viewer's manor today. The viewer is another player who sees this data. */
  isLike?: boolean;
  /**
   * True if there is rubbish in the player's manor, and the viewer (another player who sees this data) may still clean
   * it today.
   */
  canHelpClean?: boolean;
  /**
   * How many red packets with diamonds the player has got from the viewer (another player who sees this data) while the
   * viewer was the spokesman.
   */
  rpRecord?: number;
  /** True if the viewer (another player who sees this data) has sent the player a red packet with diamonds today. */
  rpIsSend?: boolean;
  /** The player's fame level in the star tower. */
  popularityLevel?: number;
  /** Clothes that the player wore on the guild's most recent night tour. */
  guildNoctivagantClothingId?: number[];
}

export type GiveGoods = (server: GameServer, player: Player, refId: number, count: number) => Records | undefined;
