/**
 * What the server counts of each player. Every feature adds its own to these, and says when it is reported. A detail
 * tells them apart where one is named; without it, all count together.
 */
declare global {
  /** What she has done: `server.count(player, 'recruit', 1)`. */
  interface Deeds {
    /** Entered an outfit contest. */
    contest: true;
    /** Got items, by itself; detail: the item. */
    gain: true;
    /** Logged in on another day, by itself. */
    loginDay: true;
    /** Spent items, by itself; detail: the item. */
    spend: true;
  }

  /** What she has: `server.figure(player, 'power', 5300)`. */
  interface Figures {
    /** Of her guild, 0 without one. */
    guildLevel: true;
    /** Coins a minute. */
    income: true;
    /** With a companion; detail: the companion. */
    intimacy: true;
    /** Her own, by itself. */
    level: true;
  }
}

export type Deed = keyof Deeds;
export type Figure = keyof Figures;
