/** General constants of the client, such as sizes, times and separators. */

/** Size for which all screens are designed, in layout pixels. */
export const GameWidth = 750;
export const GameHeight = 1334;

export const ClientVersion = 'v1.0.0';

// Durations in milliseconds
export const Second = 1000;
export const Minute = 60 * Second;
export const Hour = 60 * Minute;
export const Day = 24 * Hour;

export const Colon = ':';
export const Space1 = ' ';
export const Space2 = '  ';
export const Space4 = '    ';

/** Number of files that contain the main data tables of one language. */
export const RefCount = 1;

/** Matches a web address anywhere in a text. */
export const UrlReg = /(?:https?|ftp):\/\/[\w-]+(?:\.[\w-]+)+(?:[\w\-.,@?^=%&;:/~+#]*[\w\-@?^=%&;/~+#])?/;

export const INTERVAL_SECOND = 20;
export const ROLL_SPEED = 0.16;

export const LOGIN_NOTICE_ID = 'LOGIN_NOTICE_ID';
export const GROUP_NOTICE_ID = 'GROUP_NOTICE_ID';

/** Milliseconds between two attempts to reconnect to the game server. */
export const SOCKET_RECONNECT_INTERVAL = 3 * Second;
/** Milliseconds after which the client stops trying to reconnect to the game server. */
export const SOCKET_RECONNECT_DURATION = Minute;

/**
 * Amount of soul jade that costs one yuan. Players buy this item with real money, and the operator lists all prices in
 * soul jade.
 */
export const priceDiscount = 100;

export const OVERTIME_COUNT = 8000;

export const BuildingRedirect: Readonly<Record<number, number>> = { 106: 77, 2: 11, 3: 110 };
