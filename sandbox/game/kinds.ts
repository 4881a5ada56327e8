/**
 * Everything that the server counts for each player: deeds, and values such as power.
 * Each feature adds its own kinds to these lists, and reports them. Deeds with a detail, such as an item id, are
 * counted both in total and for each detail.
 */
declare global {
  /** Deeds of players, reported like this: `server.count(player, 'recruit', 1)`. */
  interface Deeds {
    /** Entered an outfit contest. */
    contest: true;
    /** Got items; detail: the item id. The server counts this by itself. */
    gain: true;
    /** Logged in on a new day. The server counts this by itself. */
    loginDay: true;
    /** Spent items; detail: the item id. The server counts this by itself. */
    spend: true;
  }

  /** Current values of players, reported like this: `server.figure(player, 'power', 5300)`. */
  interface Figures {
    /** Level of the player's guild, or 0 without one. */
    guildLevel: true;
    /** Coins per minute. */
    income: true;
    /** Intimacy with a soulmate; detail: the soulmate's id. */
    intimacy: true;
    /** The player's level. The server reports it by itself. */
    level: true;
  }
}

export type Deed = keyof Deeds;
export type Figure = keyof Figures;
