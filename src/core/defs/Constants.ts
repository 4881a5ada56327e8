/** Measures, separators and settings that every room reads. */

/** The design page, in portrait. */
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

/** How many main files hold the configuration tables of a language. */
export const RefCount = 1;

/** Finds a web address anywhere in a text. */
export const UrlReg = /(?:https?|ftp):\/\/[\w-]+(?:\.[\w-]+)+(?:[\w\-.,@?^=%&;:/~+#]*[\w\-@?^=%&;/~+#])?/;

export const INTERVAL_SECOND = 20;
export const ROLL_SPEED = 0.16;

/** The names by which the notice rule decides whether a notice opens by itself. */
export const LOGIN_NOTICE_ID = 'LOGIN_NOTICE_ID';
export const GROUP_NOTICE_ID = 'GROUP_NOTICE_ID';

/** The socket tries again after each interval, until they add up to the duration. */
export const SOCKET_RECONNECT_INTERVAL = 3 * Second;
export const SOCKET_RECONNECT_DURATION = Minute;

/** A product's listed price over the price paid, but for iOS and mini-game hosts. */
export const priceDiscount = 100;

export const OVERTIME_COUNT = 8000;

export const BuildingRedirect: Readonly<Record<number, number>> = { 106: 77, 2: 11, 3: 110 };
