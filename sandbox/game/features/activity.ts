/** Tells players of the activities that begin; what they had in those that close goes. */
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { type Calendar, countIn, nextTurn, type Round, recordOf, rounds, settle, tidy } from '../activities';
import { each } from '../allFeatures';
import type { Handlers } from '../Call';
import { boardsOf, endedContests } from '../contests';
import type { Feature } from '../Feature';
import type { GameServer } from '../GameServer';
import type { Player } from '../Player';
import { sendLetter } from './email';

/** What she had earned in an activity that has closed, as an item string. */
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
    // Nobody waits for an activity before the first player is here.
    if (calendarOf(server).next <= server.now()) turn(server);
    return { dynamicActivityInfo: rounds(server).map(recordOf) };
  },
};

export const due: Feature['due'] = {
  turn,
  /** Whoever was away while it gave its awards finds hers among the letters. Older worlds call for each player. */
  unclaimed(server, _player, activityId: string) {
    const round = rounds(server).find((round) => round.activityId === activityId);
    if (!round) return;
    for (const player of settle(server, round)) server.attempt('unclaimed', () => leave(server, player, round));
  },
  /** She may have paid for it a moment before midnight. */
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

/** A week's activities end together: what they leave lying waits a moment, and comes in one letter. */
function leave(server: GameServer, player: Player, round: Round) {
  // A place that fell to her while she never looked in is no news: events of an hour would fill her mailbox.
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

function tellEnds(server: GameServer, calendar: Calendar) {
  const known = calendar.ended ?? [];
  const ended = endedContests(server);
  calendar.ended = ended.map(({ activityId }) => activityId);
  for (const round of ended.filter(({ activityId }) => !known.includes(activityId))) {
    for (const places of boardsOf(server, round))
      for (const hear of each('contestEnded')) server.attempt('contestEnded', () => hear(server, round, places));
  }
}
