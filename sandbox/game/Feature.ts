/** What a file of `features/` may export. Nothing registers a feature: its exports are found by these names. */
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
  /** Once as the server starts: for what stands there before anybody comes. */
  begin(server: GameServer): void;
  /** Answers requests. */
  handlers: Handlers;
  /** How many of each item a new account owns. */
  startItems: Record<number, number>;
  /** This feature's fields of the player's record. They go out at login, and again by themselves when one changes. */
  record(player: Player, server: GameServer): Init<CmdPlayerVO>;
  /**
   * Goods that are more than a stack in the bag, by item type or by item id: each function hands them out. What it
   * returns is shown as the reward instead, such as the fragments of a talent that she has already.
   */
  goods: Record<number, GiveGoods>;
  /** Items that come back one by one, by item id: how long each takes, and up to how many. */
  refills: Record<number, { minutes: number; most(player: Player, server: GameServer): number }>;
  /** What it sells for money, by pay type: see `features/recharge.ts`. */
  offers: Offers;
  /** Timed activities, by names of their own: see `activities.ts`. */
  activities: Activities;
  /** What the player earns a minute, in coins. */
  income(player: Player, server: GameServer): number;
  /** What it adds to a shop's income; its proxy on the client must say the same. */
  shopBonus(server: GameServer, player: Player, buildingRefId: number): ShopBonus;
  /** What a talent adds to a shop's income in ten-thousandths; null for one that the player doesn't have. */
  operate(server: GameServer, player: Player, talentRefId: number, buildingRefId: number): number | null;
  /** The boards that rank by this feature's figures: each tells how far somebody is, 0 for who has no place. */
  boards: Partial<Record<CmdRankType, (server: GameServer, player: Player) => number>>;
  /** Boards of a circle of its own, such as a guild: everybody there has a place, with what else is told of her. */
  rosters: Partial<Record<CmdRankType, (server: GameServer, player: Player) => Place[]>>;
  /**
   * The badges that the server decides: whether each is lit or, where it has parts such as icons or tabs, which of them
   * are, by their names. The changes go out by themselves.
   */
  badges: Partial<Record<CmdRedPointType, (server: GameServer, player: Player) => boolean | Record<string, boolean>>>;
  /** What else a board tells a player beside her own place on it. */
  ownPlace: Partial<Record<CmdRankType, (server: GameServer, player: Player) => object>>;
  /**
   * A contest's time is over, and `places` are all who have one, the first one first. One of a single server has a board
   * on each, and is told for each.
   */
  contestEnded(server: GameServer, round: ContestRound, places: readonly Place[]): void;
  /** What it lends to one of the player's talents, by the sources of `talentSources.ts`; the client must count the same. */
  strength(server: GameServer, player: Player, talent: Talent): Sources;
  /** Its fields of what others see of a player, on her card and in their lists of friends; `viewer` looks. */
  known(server: GameServer, player: Player, viewer: Player): Known;
  /**
   * What unlocks goods of the store, by their `purchaseAuthority`: whether she may buy them, by the row's parameter. The
   * client's `unlockRules.ts` must say the same.
   */
  unlocks: Record<number, (server: GameServer, player: Player, parameter: string) => boolean>;
  /** Using an item on somebody or something, by item type or by item id: takes it, and answers what it gives. */
  uses: Record<number, (call: Call, itemRefId: number, count: number, target: string) => Records>;
  /** At the end of every turn, for each player who is there: for figures that hang on much else. */
  follow(server: GameServer, player: Player): void;
  /** What `server.later` calls when its time has come. Nobody cancels a deadline: look whether it still means anything. */
  due: Record<string, (server: GameServer, player: Player, payload: any) => void>;
  /** At every full hour of the server's zone, before `daily`: for what all players share, such as a board's end. */
  hourly(server: GameServer, hour: number): void;
  /**
   * What a player left lying of a function's rewards on the day that ends with a moment, as an item string, by
   * function: she can have it back later. Asked for before `daily`.
   */
  missed: Partial<Record<eFnId, (server: GameServer, player: Player, end: number) => string>>;
  /** At midnight for every player, online or away. */
  daily(server: GameServer, player: Player): void;
  /** Hears every change of what a player has or has done; `amount` is the difference. */
  onCount(server: GameServer, player: Player, kind: Deed | Figure, amount: number, detail?: number | string): void;
  /**
   * Lets a simulated player do one thing in this feature, and returns whether there was something to do. Simulated
   * players address only `server.neighbours.guests()`.
   */
  neighbours(server: GameServer, neighbour: Player, character: Neighbour): boolean;
}

/** What features know of somebody, as another player sees it. */
export interface Known {
  guildName?: string;
  /** Her home receives guests. */
  manorOpen?: boolean;
  /** She has praised the viewer's home today. */
  isLike?: boolean;
  /** Her home needs a broom, and the viewer may swing it. */
  canHelpClean?: boolean;
  /** How many of the spokeswoman's red packets the viewer gave her, and whether she gave one today. */
  rpRecord?: number;
  rpIsSend?: boolean;
  /** Her fame as a star. */
  popularityLevel?: number;
  /** What she wore on the guild's last night tour. */
  guildNoctivagantClothingId?: number[];
}

export type GiveGoods = (server: GameServer, player: Player, refId: number, count: number) => Records | undefined;
