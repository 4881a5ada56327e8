/**
 * Server side of timed activities: announces new activities, and mails players their unclaimed rewards when one closes.
 */
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { type Calendar, countIn, nextTurn, type Round, recordOf, rounds, settle, tidy } from '../activities';
import { each } from '../allFeatures';
import type { Handlers } from '../Call';
import { boardsOf, endedContests } from '../contests';
import type { Feature } from '../Feature';
import type { GameServer } from '../GameServer';
import type { Player } from '../Player';
import { sendLetter } from './email';

/**
 * Rewards that a player hasn't claimed in a closed activity. `name` is the activity's name, `goods` lists the items in
 * a string like "1_100002_50".
 */
interface Left {
  name: string;
  goods: string;
}

const leftBy = (server: GameServer, player: Player) => server.stateOf<Left[]>(player, 'left', () => []);

const calendarOf = (server: GameServer) =>
  server.world.state<Calendar>('calendar', () => ({
    listed: rounds(server).map(({ activityId }) => activityId),
    next: 0,
  }));

export const handlers: Handlers = {
  [CmdCode.GetDynamicActivityInfo](_, { server }) {
    // `turn` plans its own next call, so it must be called once on a new server.
    if (calendarOf(server).next <= server.now()) turn(server);
    return { dynamicActivityInfo: rounds(server).map(recordOf) };
  },
};

export const due: Feature['due'] = {
  turn,
  /**
   * Runs just before an activity closes, and mails unclaimed rewards to everybody who took part.
   * `_player` isn't used. It is null, unless an older version of the server planned this call.
   */
  unclaimed(server, _player, activityId: string) {
    const round = rounds(server).find((round) => round.activityId === activityId);
    if (!round) return;
    for (const player of settle(server, round)) server.attempt('unclaimed', () => leave(server, player, round));
  },
  /**
   * Mails a player the rewards that they have earned today but not claimed. Runs just before midnight, because players
   * can earn rewards until then.
   */
  unclaimedToday(server, player, activityId: string) {
    const round = rounds(server).find((round) => round.activityId === activityId);
    const goods = round?.activity.unclaimedToday?.(server, player, round);
    if (!round || !goods) return;
    const name = round.activity.shown.activityName;
    const text = '您今天在“{0}”达成的奖励还没有领取，随信奉上。';
    sendLetter(server, player, { title: `${name}·每日奖励`, text, values: [name], goods });
  },
  leftLetter,
};

export const onCount: Feature['onCount'] = countIn;

/**
 * Collects a player's unclaimed rewards for `leftLetter`, which mails them. Activities that close at the same time
 * share one message.
 */
function leave(server: GameServer, player: Player, round: Round) {
  // Players who weren't online during the activity get no mail about it. Otherwise, short activities would fill their
  // mailbox.
  if (player.lastSeenTime < round.openTime) return;
  const goods = round.activity.unclaimed?.(server, player, round);
  if (!goods) return;
  const all = leftBy(server, player);
  if (!all.length) server.later(server.now(), 'activity.leftLetter', player);
  all.push({ name: round.activity.shown.activityName, goods });
}

function leftLetter(server: GameServer, player: Player) {
  const all = leftBy(server, player).splice(0);
  const names = all.map(({ name }) => name);
  sendLetter(server, player, {
    title: `${names[0]}${names.length > 1 ? `等${names.length}项` : ''}·活动奖励`,
    text: '“{0}”已经落幕，您还没有领取的奖励随信奉上。',
    values: [names.join('”“')],
    goods: all.map(({ goods }) => goods).join(','),
  });
}

/** Announces activities that have just opened, deletes the data of closed ones, and plans its own next call. */
function turn(server: GameServer) {
  const calendar = calendarOf(server);
  const known = calendar.listed;
  const listed = rounds(server);
  calendar.listed = listed.map(({ activityId }) => activityId);
  const closed = known.filter((id) => !calendar.listed.includes(id));
  if (closed.length) tidy(server, closed);
  for (const round of listed.filter(({ activityId }) => !known.includes(activityId))) {
    const dynamicActivityInfo = recordOf(round);
    for (const player of server.world.players)
      server.tell(player, CmdCode.DynamicActivityAddOrUpdate, { dynamicActivityInfo });
  }
  tellEnds(server, calendar);
  const next = nextTurn(server);
  if (next === calendar.next || !Number.isFinite(next)) return;
  calendar.next = next;
  server.later(next, 'activity.turn', null);
}

/** Calls `contestEnded` in all features for each ranking contest that has ended since the last call. */
function tellEnds(server: GameServer, calendar: Calendar) {
  const known = calendar.ended ?? [];
  const ended = endedContests(server);
  calendar.ended = ended.map(({ activityId }) => activityId);
  for (const round of ended.filter(({ activityId }) => !known.includes(activityId))) {
    for (const places of boardsOf(server, round))
      for (const hear of each('contestEnded')) server.attempt('contestEnded', () => hear(server, round, places));
  }
}
