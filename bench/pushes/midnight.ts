/** Measures how long the city screen is blocked at midnight, when many timed activities end and just as many begin. */
import '../../src/engine/testing/headless';
import { type Activity, rounds } from '../../sandbox/game/activities';
import { joined } from '../../sandbox/game/allFeatures';
import type { GameServer } from '../../sandbox/game/GameServer';
import { Day, Hour, Minute } from '../../src/core/defs/Constants';
import { clock, stage } from '../../src/engine';
import { DynamicActivityProxy } from '../../src/model/activity/DynamicActivityProxy';
import { SocketClient } from '../../src/runtime/net/SocketClient';
import { game } from '../../src/testing/game';

const ACTIVITIES = 40;
/**
 * Timed activities that this measurement copies. Several activities of each of these kinds can take place at the same
 * time.
 */
const KINDS = ['flop', 'garmentSale', 'caravan', 'firstCharge', 'dailyRecharge', 'signInRecharge', 'rechargeGift'];
const NIGHTS = 5;
const FRAME = 20;

/**
 * Returns the longest time in milliseconds for which the client blocks the page at midnight. Measures several nights,
 * and returns the best result.
 */
export async function midnight() {
  const kinds = KINDS.map((name) => joined.activities[name]);
  for (let index = 0; index < ACTIVITIES; index++) {
    joined.activities[`nightly${index}`] = { ...kinds[index % kinds.length], ...EACH_NIGHT };
  }
  const { player, server } = await game({ open: 'MainCityView', player: { level: 14 } });
  const inServer = serverTime(server);
  const nights: number[] = [];
  await player.wait(12 * Hour - Minute);
  for (let night = 0; night < NIGHTS; night++) {
    const before = idsOf(server);
    nights.push(await longest(2 * Minute, inServer));
    const begun = idsOf(server).filter((id) => !before.includes(id));
    const known = begun.filter((id) => DynamicActivityProxy.re.getActivityVOById(id));
    if (known.length < ACTIVITIES)
      throw new Error(`the client knows ${known.length} of ${begun.length} new activities`);
    await player.wait(Day - 2 * Minute);
  }
  return Math.min(...nights);
}

/** Lets an activity last exactly one day, so that it ends and begins again each midnight. */
const EACH_NIGHT: Partial<Activity> = { announced: 0, played: Day, awarded: 0, pause: 0 };
const idsOf = (server: GameServer) => rounds(server).map(({ activityId }) => activityId);

async function longest(ms: number, inServer: () => number) {
  let most = 0;
  const piece = async (work: () => unknown) => {
    const [start, server] = [performance.now(), inServer()];
    await work();
    most = Math.max(most, performance.now() - start - (inServer() - server));
  };
  for (let rest = ms; rest > 0; rest -= FRAME) {
    clock.move(FRAME);
    await piece(() => stage.step());
    while (SocketClient.it.isWaiting) await piece(() => new Promise((next) => setImmediate(next)));
  }
  return most;
}

/**
 * Returns a function that tells how many milliseconds the server has used. The server runs in the same process as the
 * client, so its time has to be subtracted.
 */
function serverTime(server: GameServer) {
  let spent = 0;
  let depth = 0;
  for (const name of ['catchUp', 'handle'] as const) {
    const methods = server as unknown as Record<typeof name, (...values: unknown[]) => unknown>;
    const own = methods[name];
    methods[name] = (...values) => {
      const start = performance.now();
      depth++;
      try {
        return own.apply(server, values);
      } finally {
        if (!--depth) spent += performance.now() - start;
      }
    };
  }
  return () => spent;
}
