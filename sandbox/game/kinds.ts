/**
 * Names of everything that the server counts for each player: deeds, such as spending items, and values, such as power.
 * Each feature adds its own names to `Deeds` and `Figures`, and reports the changes. If a deed has a detail, such as an
 * item id, the server counts it both in total and for each detail.
 */
declare global {
  /** Things that players do. Features report them like this: `server.count(player, 'recruit', 1)`. */
  interface Deeds {
    /** Counts how often the player has entered an outfit contest. */
    contest: true;
    /** Counts the items that the player has received, in total and by item id. The server does this automatically. */
    gain: true;
    /** Counts the days on which the player has logged in. The server does this automatically. */
    loginDay: true;
    /** Counts the items that the player has spent, in total and by item id. The server does this automatically. */
    spend: true;
  }

  /**
   * Numbers that describe a player at the moment, such as their level. Features report changes like this:
   * `server.figure(player, 'power', 5300)`.
   */
  interface Figures {
    /** Level of the player's guild, or 0 if they have no guild. */
    guildLevel: true;
    /** Coins that the player earns per minute. */
    income: true;
    /** Intimacy with each soulmate (a character whose affection the player wins), by the soulmate's id. */
    intimacy: true;
    /** The player's level. The server updates it automatically. */
    level: true;
  }
}

export type Deed = keyof Deeds;
export type Figure = keyof Figures;
