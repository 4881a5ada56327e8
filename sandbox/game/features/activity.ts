/** Server side of timed activities: announces new ones, and mails unclaimed rewards to players when one closes. */
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { type Calendar, countIn, nextTurn, type Round, recordOf, rounds, settle, tidy } from '../activities';
import { each } from '../allFeatures';
import type { Handlers } from '../Call';
import { boardsOf, endedContests } from '../contests';
import type { Feature } from '../Feature';
import type { GameServer } from '../GameServer';
import type { Player } from '../Player';
import { sendLetter } from './email';

/** Unclaimed rewards of a player from one closed activity, as an item string. */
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
    // If this is the first request to the server, nothing has planned the next opening or closing yet.
    if (calendarOf(server).next <= server.now()) turn(server);
    return { dynamicActivityInfo: rounds(server).map(recordOf) };
  },
};

export const due: Feature['due'] = {
  turn,
  /**
   * Runs just before an activity closes, and mails unclaimed rewards to everybody who took part.
   * `_player` is null, except in deadlines that older versions saved.
   */
  unclaimed(server, _player, activityId: string) {
    const round = rounds(server).find((round) => round.activityId === activityId);
    if (!round) return;
    for (const player of settle(server, round)) server.attempt('unclaimed', () => leave(server, player, round));
  },
  /**
   * Runs just before midnight, because players can earn rewards until then. Mails those that they haven't claimed
   * today.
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

/** Collects a player's unclaimed rewards. Activities that close at the same time share one message. */
function leave(server: GameServer, player: Player, round: Round) {
  // Players who were never online during an activity get no mail about it. Short activities would fill their mailbox.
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

/** Announces new activities, cleans up after closed ones, and plans when to run again. */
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

/** Tells all features about ranking contests that have ended since the last call. */
function tellEnds(server: GameServer, calendar: Calendar) {
  const known = calendar.ended ?? [];
  const ended = endedContests(server);
  calendar.ended = ended.map(({ activityId }) => activityId);
  for (const round of ended.filter(({ activityId }) => !known.includes(activityId))) {
    for (const places of boardsOf(server, round))
      for (const hear of each('contestEnded')) server.attempt('contestEnded', () => hear(server, round, places));
  }
}
