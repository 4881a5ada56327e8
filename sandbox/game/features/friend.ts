/**
 * Server side of friends (好友): friend requests, the block list, and the gifts that friends send each other every day.
 */
import { Second } from '../../../src/core/defs/Constants';
import { eItem } from '../../../src/core/defs/eItem';
import { FriendListType } from '../../../src/core/defs/FriendListType';
import type { CmdFriendInfoVO, CmdFriendRecommendVO } from '../../../src/gen/proto/friend_pb';
import { FriendApplyDeed, FriendDeed } from '../../../src/model/friend/deeds';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import type { Init } from '../../../src/runtime/net/protocol/protocol';
import { constant } from '../../tables';
import type { Call, Handlers } from '../Call';
import { cast } from '../cast';
import type { Feature } from '../Feature';
import { areFriends, type Circle, circleOf, friendBase, hasAsked, hasBanned, knownOf } from '../friendship';
import { error } from '../GameError';
import type { GameServer } from '../GameServer';
import type { Player } from '../Player';
import { NOBODY, UNWANTED, USED_UP } from '../refusals';
import { isThere } from '../standing';
import { dataOf } from '../Watch';
import { sendLetter } from './email';
import { flowersOf } from './flowers';

/**
 * Keeps friendships as two ties, one in each player's circle, and changes both sides together. A
 * request only puts the sender's ID on the other player's list of applicants; accepting it creates
 * the ties and clears requests and blocks between the two. Requests to simulated players schedule
 * a delayed answer, which comes back through `due`. Daily gifts are limited by use counters on the
 * sender and the claimer, while a flag on the receiver's tie shows that a gift waits. Most replies
 * are built from the same records that are broadcast to the other player.
 */
declare global {
  interface Deeds {
    /** Number of friends that the player has made. */
    befriend: true;
    /** Number of daily gifts that the player has sent to friends. */
    friendGift: true;
  }
}

/**
 * Error codes that tell apart whose side is the obstacle: `FULL` is about the player's own list
 * and `SHE_IS_FULL` about the lists of the applicants. `BANNED_HER` means that the player has
 * blocked the other one; the reverse case gives `UNWANTED`.
 */
const IS_FRIEND = 1752;
const BANNED_HER = 1754;
const FULL = 1755;
const ASKED = 1756;
const SHE_IS_FULL = 1761;
const NO_GIFT = 1757;
const NOT_ASKED = 1758;
const MYSELF = 1759;

/**
 * Points per gift. The claimer gets this many `FriendNum` items, and the same number counts
 * towards the sender's daily limit.
 */
const GIFT = 10;
/** Stands for all friends in replies that list friends' IDs. */
const EVERYBODY = -1;
const RECOMMENDED = 8;
/** Delay before a simulated player answers a friend request. */
const THINKS = 8 * Second;

/**
 * Read once when the module loads, unlike the gift limits, which are looked up on each use.
 */
const mostFriends = constant('FRIEND_MAX_SIZE');

// ---- requests

export const handlers: Handlers = {
  [CmdCode.FriendList]({ type = FriendListType.Friend }, { server, player }) {
    const { friends, banned } = circleOf(server, player);
    // IDs are object keys and thus text, so they are turned into numbers for the lookup. Any type
    // other than `Black` lists the friends.
    const ids = type === FriendListType.Black ? banned : Object.keys(friends).map(Number);
    return {
      type: type || FriendListType.Friend,
      friend: people(server, ids).map((friend) => friendRecord(server, player, friend)),
      countInfo: countsOf(server, player),
      ...flowersOf(server, player),
    };
  },

  [CmdCode.FriendRecommendList](_, { server, player }) {
    const { friends, banned, applicants } = circleOf(server, player);
    // Leaves out people who have already asked the player, since they appear among the applicants.
    // Those whom the player has asked can still be recommended, marked by `hadApplied`.
    const known = new Set([player.playerId, ...Object.keys(friends).map(Number), ...banned, ...applicants]);
    // Names of the simulated players who take part in friendships. Others without an `openId` are
    // never recommended.
    const sociable = new Set(cast.filter(({ places }) => places.includes('friends')).map(({ name }) => name));
    const { serverId, level } = player;
    const strangers = server.world.players.flatMap((other) => {
      const { playerId, openId, nickname, serverId: hers, level: reached } = dataOf(other);
      if (hers !== serverId || known.has(playerId) || !(openId || sociable.has(nickname))) return [];
      // Players who are online come first, then those of a similar level.
      return [{ other, distance: (isThere(server, dataOf(other)) ? 0 : 100) + Math.abs(reached - level) }];
    });
    // The smallest distance comes first. Someone online and 30 levels away has 30, while someone
    // offline and 5 levels away has 100 + 5 = 105.
    strangers.sort((a, b) => a.distance - b.distance);
    return { recommend: strangers.slice(0, RECOMMENDED).map(({ other }) => stranger(server, player, other)) };
  },

  [CmdCode.FriendFind]({ search = '', serverId = 0 }, { server, player }) {
    const wanted = search.trim();
    // Needs the exact nickname or the full ID, apart from spaces around the search text. A server
    // ID of 0 means the player's own server.
    const found = server.world.players.find(
      (other) =>
        other.serverId === (serverId || player.serverId) &&
        (other.nickname === wanted || String(other.playerId) === wanted),
    );
    return { info: found && stranger(server, player, found) };
  },

  [CmdCode.FriendApply]({ player: target }, call) {
    const other = find(call.server, target);
    ask(call, other);
    return { playerId: other.playerId };
  },

  /**
   * Sends friend requests to several players, and skips those who can't be asked. If nobody can be asked, the error
   * reply gives the reason for the first player.
   */
  [CmdCode.FriendApplyOneKey]({ players = [] }, call) {
    const refusals: unknown[] = [];
    const playerIds = players.flatMap((target) => {
      try {
        const other = find(call.server, target);
        ask(call, other);
        return [other.playerId];
      } catch (refusal) {
        // A refusal ends only this one request. Requests sent to earlier players stay valid, and
        // the loop goes on.
        refusals.push(refusal);
        return [];
      }
    });
    // An empty list of players causes no refusals, so this falls back to `NOBODY`.
    if (!playerIds.length) throw refusals[0] ?? error(NOBODY);
    return { playerIds };
  },

  [CmdCode.FriendApplyList]: (_, { server, player }) => ({
    apply: people(server, circleOf(server, player).applicants).map((other) => stranger(server, player, other)),
  }),

  [CmdCode.FriendApplyOpera]({ type = 0, playerId = 0 }, { server, player }) {
    const circle = circleOf(server, player);
    if (!FriendApplyDeed[type]) throw error(NOBODY);
    const isOne = type === FriendApplyDeed.Accept || type === FriendApplyDeed.Refuse;
    // For a single request, the filter also proves that it exists: an ID that isn't among the
    // applicants gives an empty list and `NOT_ASKED`. Without this, a client could make anyone a
    // friend.
    const chosen = isOne ? circle.applicants.filter((id) => id === playerId) : [...circle.applicants];
    if (!chosen.length) throw error(NOT_ASKED);
    if (type === FriendApplyDeed.Accept || type === FriendApplyDeed.AcceptAll) {
      // The requests of players whose own friend list is full stay in the list.
      const friends = people(server, chosen).filter((friend) => countOf(circleOf(server, friend)) < mostFriends);
      if (!friends.length) throw error(SHE_IS_FULL);
      // If the player's friend list would become too long, accepts none.
      if (countOf(circle) + friends.length > mostFriends) throw error(FULL);
      // `befriend` also removes the request from the list, so nothing else needs clearing here.
      for (const friend of friends) befriend(server, player, friend);
    } else circle.applicants = circle.applicants.filter((id) => !chosen.includes(id));
    return isOne ? { type, playerId } : { type };
  },

  [CmdCode.FriendOpera]({ type = 0, players = [] }, { server, player }) {
    // Finds all players before changing anything, so one unknown ID stops the whole request
    // without leaving it half done.
    const others = players.map((target) => find(server, target));
    if (!FriendDeed[type]) throw error(NOBODY);
    if (others.includes(player)) throw error(MYSELF);
    const circle = circleOf(server, player);
    for (const other of others) {
      // Both other cases, deleting and blocking, end the friendship. `part` does nothing if there
      // is none, so strangers can be blocked too.
      if (type === FriendDeed.Unban) circle.banned = circle.banned.filter((id) => id !== other.playerId);
      else part(server, player, other);
      if (type !== FriendDeed.Ban) continue;
      // Also deletes open friend requests between the two players, so that neither can accept one later.
      dropApplicant(circle, other);
      dropApplicant(circleOf(server, other), player);
      // Keeps each ID in the list at most once, even if the player blocks somebody twice.
      if (!circle.banned.includes(other.playerId)) circle.banned.push(other.playerId);
    }
    return { playerId: others.map(({ playerId }) => playerId) };
  },

  [CmdCode.FriendSendGift]({ playerId = 0 }, { server, player }) {
    const friends = people(server, Object.keys(circleOf(server, player).friends).map(Number));
    // The filter sends gifts as it goes. The limit is checked again for each friend because every
    // gift uses up points: with a limit of 30 and 20 points sent, one more friend gets a gift and
    // the rest are skipped. A `playerId` of 0 means all friends.
    const given = friends.filter((friend) => {
      const isMeant = !playerId || friend.playerId === playerId;
      return isMeant && hasGiftLeft(server, player) && sendGift(server, player, friend);
    });
    // Also reached if the chosen player isn't a friend or has already got today's gift.
    if (!given.length) throw error(USED_UP);
    // `EVERYBODY` tells the client that the player can't send any more gifts today.
    return { playerId: hasGiftLeft(server, player) ? given.map((friend) => friend.playerId) : [EVERYBODY] };
  },

  [CmdCode.FriendRewardGift]({ playerId = 0 }, call) {
    const { server, player } = call;
    const { friends } = circleOf(server, player);
    const waiting = Object.entries(friends).filter(([id, { gift }]) => gift && (!playerId || Number(id) === playerId));
    const left = constant('FRIEND_GIFT_REWARD_LIMIT') - server.used(player, 'friendGifts');
    // The lower bound of 0 matters: with a negative end, `slice` would count from the back and
    // still return gifts.
    const taken = waiting.slice(0, Math.max(0, left));
    // Gifts that wait but exceed the daily limit give 104; `NO_GIFT` means that none was waiting.
    if (!taken.length) throw error(waiting.length ? 104 : NO_GIFT);
    // These are the stored ties, not copies, so this marks the gifts as claimed.
    for (const [, tie] of taken) tie.gift = false;
    // Needs no limit of its own, because `taken` was already cut to what is left today. It must
    // run before `countsOf`, so that the reply includes these gifts.
    server.use(player, 'friendGifts', Number.POSITIVE_INFINITY, 'day', taken.length);
    // Multiplies one stack by the number of gifts: three gifts give 30 points.
    const reward = call.give([[eItem.FriendNum, GIFT]], taken.length);
    return { playerId, countInfo: countsOf(server, player), reward };
  },
};

/**
 * Returns today's numbers: gifts claimed from friends, points that these gifts gave the player, and points that the
 * player has sent to friends.
 */
function countsOf(server: GameServer, player: Player) {
  const gifts = server.used(player, 'friendGifts');
  return {
    rewardGiftCount: gifts,
    rewardPointCount: gifts * GIFT,
    sendPointCount: server.used(player, 'friendPointsSent'),
  };
}

// ---- friend requests, friendships and gifts

function ask({ server, player }: Call, other: Player) {
  // Any failed check throws, so a request is stored only if all of them pass. Whether the other
  // player's list is full isn't checked here but when the request is accepted.
  if (other === player) throw error(MYSELF);
  if (areFriends(server, player, other)) throw error(IS_FRIEND);
  if (hasBanned(server, player, other)) throw error(BANNED_HER);
  if (hasBanned(server, other, player)) throw error(UNWANTED);
  if (hasAsked(server, player, other)) throw error(ASKED);
  if (countOf(circleOf(server, player)) >= mostFriends) throw error(FULL);
  apply(server, player, other);
}

function apply(server: GameServer, player: Player, other: Player) {
  // Adds the ID without looking for duplicates, so callers must first make sure that there is no
  // open request.
  circleOf(server, other).applicants.push(player.playerId);
  // The arguments are swapped on purpose: the record describes the applicant as seen by the
  // receiver.
  server.tell(other, CmdCode.FriendApplyBc, { apply: stranger(server, other, player) });
  // Spreads the answers over 8 to 16 seconds by ID. For ID 10003, 10003 % 5 = 3, so the delay is 8
  // + 3 × 2 = 14 seconds.
  const thinks = THINKS + (other.playerId % 5) * 2 * Second;
  // The name leads to `agrees` in `due` below, which gets the applicant's ID. Real players answer
  // for themselves.
  if (!other.openId) server.later(server.now() + thinks, 'friend.agrees', other, player.playerId);
}

function befriend(server: GameServer, player: Player, other: Player) {
  const pairs = [
    [player, other],
    [other, player],
  ];
  // Updates both circles before the second loop builds any message, so neither client is told of a
  // friendship that exists on one side only.
  for (const [one, friend] of pairs) {
    const circle = circleOf(server, one);
    // Keeps an existing tie, with its friendship value and waiting gift, instead of resetting it.
    circle.friends[friend.playerId] ??= { value: 0, gift: false };
    dropApplicant(circle, friend);
    circle.banned = circle.banned.filter((id) => id !== friend.playerId);
  }
  for (const [one, friend] of pairs) {
    server.tell(one, CmdCode.FriendBecomeBc, { info: friendRecord(server, one, friend) });
    const circle = circleOf(server, one);
    // Remembers everyone who was ever a friend. `part` doesn't clear it, so ending and renewing a
    // friendship neither counts as a new friend nor brings another letter with a gift.
    circle.once ??= [];
    if (circle.once.includes(friend.playerId)) continue;
    circle.once.push(friend.playerId);
    server.count(one, 'befriend');
    if (one.openId) sendLetter(server, one, { ...BEGINNING, values: [friend.nickname] });
  }
}

function dropApplicant(circle: Circle, { playerId }: Player) {
  // Assigns a new array rather than changing the old one, so a list that a caller has already
  // picked up stays as it was.
  circle.applicants = circle.applicants.filter((id) => id !== playerId);
}

/**
 * `befriend` adds the new friend's nickname as the value for `{0}`.
 */
const BEGINNING = {
  title: '金兰之喜',
  text:
    '您与<font color="#b23a22">{0}</font>结为好友，街坊们都来道贺。<br><br>' +
    '好友每日可互赠一份人情，也可以鲜花相赠。随信附上一枝芍药，不妨先送出去。',
  goods: '1_200127_1',
};

function part(server: GameServer, player: Player, other: Player) {
  if (!areFriends(server, player, other)) return;
  // Deleting the ties also discards the friendship value and any unclaimed gift on both sides.
  delete circleOf(server, player).friends[other.playerId];
  delete circleOf(server, other).friends[player.playerId];
  // Only the other player gets a message; the one who ended the friendship learns it from the
  // reply.
  server.tell(other, CmdCode.FriendDeleteBc, { playerId: player.playerId });
}

/** Sends a friend the daily gift. Returns false if the friend has already got it today. */
function sendGift(server: GameServer, player: Player, friend: Player) {
  // This is the receiver's tie to the sender, where the waiting gift is recorded.
  const tie = circleOf(server, friend).friends[player.playerId];
  // Doesn't check the sender's daily points. `FriendSendGift` does so with `hasGiftLeft` before
  // each call.
  if (!tie || server.used(player, giftTo(friend))) return false;
  server.use(player, giftTo(friend), 1);
  server.use(player, 'friendPointsSent', Number.POSITIVE_INFINITY, 'day', GIFT);
  server.count(player, 'friendGift');
  // A flag and not a counter, so at most one gift from each friend waits to be claimed.
  tie.gift = true;
  server.tell(friend, CmdCode.FriendRewardGiftBc, { playerId: player.playerId });
  return true;
}

/**
 * Asks whether one more whole gift fits: with a limit of 30, 20 points sent still pass and 21
 * don't.
 */
const hasGiftLeft = (server: GameServer, player: Player) =>
  server.used(player, 'friendPointsSent') + GIFT <= constant('FRIEND_POINT_SEND_LIMIT');

/**
 * A separate counter name for each friend allows one gift per friend.
 */
const giftTo = ({ playerId }: Player) => `friendGift${playerId}`;

// ---- simulated players

export const due: Feature['due'] = {
  /** A simulated player accepts a friend request. */
  agrees(server, neighbour, playerId: number) {
    const player = server.world.byId(playerId);
    // The request may have disappeared during the delay, for example because one of the two
    // blocked the other.
    if (!player || !hasAsked(server, player, neighbour)) return;
    // Either list may have filled up in the meantime. The request then stays open, and the
    // neighbour still counts as recently seen.
    const isRoom = [player, neighbour].every((one) => countOf(circleOf(server, one)) < mostFriends);
    neighbour.lastSeenTime = server.now();
    if (isRoom) befriend(server, neighbour, player);
  },
};

/** Lets a simulated player send a friend the daily gift, or ask another player to be their friend. */
export const neighbours: Feature['neighbours'] = (server, neighbour, { places, serverId = 1 }) => {
  if (!places.includes('friends')) return false;
  for (const guest of server.neighbours.guests()) {
    if (areFriends(server, neighbour, guest)) {
      // Ends the turn after one successful gift. If this guest already has today's gift, the loop
      // moves on to the next.
      if (sendGift(server, neighbour, guest)) return true;
      continue;
    }
    const isMet =
      hasAsked(server, neighbour, guest) || hasAsked(server, guest, neighbour) || hasBanned(server, guest, neighbour);
    // `approached` is counted on the guest, so all simulated players share it and don't flood one
    // guest with requests.
    if (isMet || serverId !== guest.serverId || server.used(guest, 'approached')) continue;
    server.use(guest, 'approached', 1);
    // Skips `ask`, since the conditions above already rule out friends, open requests in both
    // directions and guests who blocked the neighbour.
    apply(server, neighbour, guest);
    return true;
  }
  return false;
};

// ---- finding players, and data about them

const countOf = ({ friends }: Circle) => Object.keys(friends).length;

/**
 * Drops IDs that no longer belong to a player, so results can be shorter than the input.
 */
const people = (server: GameServer, ids: readonly number[]) =>
  ids.map((id) => server.world.byId(id)).filter((one) => one !== null);

function find(server: GameServer, target?: { playerId?: number; serverId?: number }) {
  const player = server.world.byId(target?.playerId ?? 0);
  // The server is compared only if the client names one; a missing ID or server becomes 0 or is
  // ignored.
  if (!player || (target?.serverId && target.serverId !== player.serverId)) throw error(NOBODY);
  return player;
}

function friendRecord(server: GameServer, player: Player, friend: Player): Init<CmdFriendInfoVO> {
  // Each side has its own tie. This one, the player's, tells whether a gift from the friend waits,
  // while the sending limit depends on the player's counters.
  const tie = circleOf(server, player).friends[friend.playerId];
  const { isLike, canHelpClean, rpRecord, rpIsSend } = knownOf(server, friend, player);
  return {
    baseInfo: friendBase(server, friend),
    isLike,
    canHelpClean,
    rpRecord,
    rpIsSend,
    canSendGift: !!tie && hasGiftLeft(server, player) && !server.used(player, giftTo(friend)),
    canRewardGift: !!tie?.gift,
    friendValue: BigInt(tie?.value ?? 0),
  };
}

/**
 * `hadApplied` tells whether `player` has asked `other`, not the reverse, so the order of the two
 * arguments matters.
 */
const stranger = (server: GameServer, player: Player, other: Player): Init<CmdFriendRecommendVO> => ({
  baseInfo: friendBase(server, other),
  hadApplied: hasAsked(server, player, other),
});
