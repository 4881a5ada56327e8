/**
 * Server side of product development (研制坊): players pay to develop a product, then sell it together with a partner's
 * product. Partners can be simulated players.
 */
import { Minute, Second } from '../../../src/core/defs/Constants';
import { eDestinyPrivigeEffect } from '../../../src/core/defs/eDestinyPrivigeEffect';
import { eFnId } from '../../../src/core/defs/eFnId';
import { eItem } from '../../../src/core/defs/eItem';
import { elistType } from '../../../src/core/defs/elistType';
import { eState } from '../../../src/core/defs/eState';
import type { CmdInvestmentQuickConfig, CmdInvestmentQuickResult } from '../../../src/gen/proto/investment_pb';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { CmdInvestmentQuickResultType } from '../../../src/runtime/net/protocol/enums';
import type { Init } from '../../../src/runtime/net/protocol/protocol';
import { constant } from '../../tables';
import { stackOf } from '../../tables/support/stacks';
import type { Call, Handlers } from '../Call';
import type { Feature } from '../Feature';
import { areFriends, circleOf } from '../friendship';
import { error } from '../GameError';
import type { GameServer } from '../GameServer';
import { levelOf, requireLevelOf } from '../gates';
import type { Records } from '../goods';
import { guildOf, NO_GUILD } from '../guilds';
import { collectIncome } from '../income';
import type { Player } from '../Player';
import {
  acquaintances,
  baseOf,
  costOf,
  drop,
  endingRecord,
  finishedOf,
  gainOf,
  historyOf,
  injectionsOf,
  isOpenOffer,
  matesOf,
  newOffer,
  type Offer,
  offerProjects,
  offerRecord,
  offersFor,
  type Project,
  projectBehind,
  projectRecord,
  projectsIn,
  relationTo,
  renewProjects,
  sell,
  workshopOf,
} from '../products';
import { BAD_REQUEST } from '../refusals';
import { weighted } from '../weighted';
import { destiny } from './destiny';

/**
 * Merges a key into the global `Deeds` interface, so that the `server.count(player, 'investment',
 * ...)` call in `finish` type-checks.
 */
declare global {
  interface Deeds {
    /** Counts the products that the player has finished developing, in total and by kind of product. */
    investment: true;
  }
}

/**
 * Refusal codes for `error`. GONE covers an unknown project id as well as a project in the wrong
 * state, because `ownProject` doesn't tell the two apart.
 */
const GONE = 1671;
const BUSY = 1672;
const UNFINISHED = 1673;
const FULL = 1674;
const NO_ROOM = 1675;
const TOO_SOON = 1676;
const TAKEN = 1677;
const NO_FRIEND = 1678;

/**
 * A project moves through these states in this order: `begin` sets `capitalInjection`, `finish`
 * sets `endOfProject`, and `take` sets `listing`. A player who accepts somebody's offer skips
 * `listing`, because `join` sells at once.
 */
const { notAccepted, capitalInjection, endOfProject, listing } = eState;
const { Friend, server: WORLD, guild: GUILD } = elistType;
/**
 * Quick development returns these codes as a normal result instead of throwing them, so the client
 * still gets the current list of proposals with the answer.
 */
const {
  Quick_Result_Type_Success: SUCCESS,
  Quick_Result_Type_Success_Coop: COOP,
  Quick_Result_Type_Not_Project: NO_PROJECT,
  Quick_Result_Type_Not_Enough_Money: NO_MONEY,
  Quick_Result_Type_Not_Enough_Invest_Times: NO_COUNTS,
  Quick_Result_Type_Not_Enough_Refresh: NO_CARD,
  Quick_Result_Type_Not_ChooseAuto: NONE_FITS,
} = CmdInvestmentQuickResultType;

/** Time after which a product can be offered again to the guild or to all players. */
const CALL_AGAIN = Minute;
/** Simulated players answer an offer after this time at the earliest, and after twice as long at the latest. */
const THINKS = 30 * Second;
/** Players who have this many invitations get no more from simulated players. */
const MOST_INVITATIONS = 3;

/**
 * `begin` uses up one INJECTION_NUM for a product, and `refresh` one PROJECT_CARD for a new set of
 * proposals.
 */
export const startItems: Feature['startItems'] = {
  [eItem.INJECTION_NUM]: 5,
  [eItem.INJECTION_CARD]: 1,
  [eItem.PROJECT_CARD]: 3,
};

/**
 * The check that doesn't throw. Requests that just read data use it to answer a player below the
 * level with an empty result, while requests that change something call `requireLevelOf`.
 */
const isOpen = ({ level }: Player) => level >= levelOf(eFnId.investor);

/** Returns the player's project. Refuses the request if the project isn't in this state. */
function ownProject({ server, player }: Call, uniqueId: bigint | undefined, state: eState): Project {
  requireLevelOf(player, eFnId.investor);
  // Request ids are bigints, but stored ids are numbers. A missing id becomes NaN, which equals
  // nothing, so it ends in the GONE refusal below.
  const project = workshopOf(server, player).projects.find((one) => one.uniqueId === Number(uniqueId));
  if (project?.state !== state) throw error(GONE);
  return project;
}

/**
 * Limits the developed products that wait for a partner or for their reward. Proposals and the
 * product in development don't count towards it.
 */
const capacityOf = (server: GameServer, player: Player) =>
  constant('investmentCapacity') + destiny(server, player, eDestinyPrivigeEffect.Privige14);

/**
 * Both refusals come before the item is taken, so a refused request costs nothing. Just one
 * product can be in development at a time. The state changes before `offerProjects` runs, so that
 * call already sees this project as accepted.
 */
function begin(call: Call, project: Project) {
  const workshop = workshopOf(call.server, call.player);
  if (projectsIn(workshop, endOfProject, listing).length >= capacityOf(call.server, call.player)) throw error(NO_ROOM);
  if (projectsIn(workshop, capitalInjection).length) throw error(BUSY);
  call.take([[eItem.INJECTION_NUM, 1]]);
  project.state = capitalInjection;
  offerProjects(call.server, call.player);
}

/**
 * Doesn't check the number of injections itself. Callers must make sure that it is reached:
 * `InvestmentEnd` compares it, and `runOnce` sets it. The invitation comes after 2 * 30 seconds,
 * so one minute later, and isn't scheduled if the player has one already.
 */
function finish({ server, player, now }: Call, project: Project) {
  const workshop = workshopOf(server, player);
  project.state = endOfProject;
  workshop.history[project.kind] = (workshop.history[project.kind] ?? 0) + 1;
  server.count(player, 'investment', 1, project.kind);
  // A simulated player soon offers to sell a product together with the player.
  if (!workshop.invitations.length) server.later(now + 2 * THINKS, 'investment.invites', player);
}

// ---- partners for selling a product

/** Sets the partner with whom the player sells a product. The player can now claim the reward for the sale. */
function take(server: GameServer, owner: Player, project: Project, partner: Offer) {
  // Leaving `endOfProject` is what settles the race between partners. Answers that are still
  // scheduled look the project up with `openProject`, no longer find it, and do nothing.
  Object.assign(project, { state: listing, partner });
  recall(server, project);
  server.tell(owner, CmdCode.InvestmentInfoBc, { info: baseOf(project) });
}

/** Withdraws all invitations to sell a product together, because the player has found a partner. */
function recall(server: GameServer, project: Project) {
  // The keys of `invited` are player ids as strings. Simulated friends have no `openId` and no
  // entry to remove, since their answer exists just as a scheduled event.
  for (const id of Object.keys(project.invited)) {
    const friend = server.world.byId(Number(id));
    if (friend?.openId) withdraw(server, friend, project.uniqueId);
  }
}

/**
 * Describes the player's own product as an offer for somebody else. It keeps the project's
 * `uniqueId`, by which `withdraw` finds it again. `inviteFriend` overwrites `invitedTime` with the
 * current time.
 */
const offerOf = (project: Project, { playerId }: Player): Offer => ({
  uniqueId: project.uniqueId,
  identityRefId: project.identityRefId,
  kind: project.kind,
  order: project.order,
  playerId,
  robotRefId: 0,
  invitedTime: 0,
});

/**
 * The two sides are treated differently. The player who accepts sells at once and loses the
 * project here. If a real project is behind the offer, its owner gets this product as partner
 * through `take` and claims the reward later. The offer leaves both lists so that it can't be used
 * twice, and the player's own invitations for the project are withdrawn.
 */
function join({ server, player }: Call, project: Project, offer: Offer) {
  const workshop = workshopOf(server, player);
  const behind = projectBehind(server, offer);
  if (behind) take(server, behind.owner, behind.project, offerOf(project, player));
  const isOther = ({ uniqueId }: Offer) => uniqueId !== offer.uniqueId;
  workshop.offers = workshop.offers.filter(isOther);
  workshop.invitations = workshop.invitations.filter(isOther);
  recall(server, project);
  drop(workshop, project);
  return sell(server, player, project, offer);
}

/**
 * Expects a project in state `listing`. The cast relies on `take`, which sets that state and the
 * partner together. The project leaves the workshop before the sale, so a second claim finds
 * nothing.
 */
function claim({ server, player }: Call, project: Project) {
  const partner = project.partner as Offer;
  drop(workshopOf(server, player), project);
  return {
    myInvestment: baseOf(project),
    targetInfo: offerRecord(server, partner, player),
    ...sell(server, player, project, partner),
  };
}

// ---- offering a product

const soon = (now: number) => now + Math.round(THINKS * (1 + Math.random()));

/**
 * Offers to the guild and to all players have separate waiting times, so one doesn't block the
 * other. An answer comes 30 to 60 seconds later: a random number of 0.5 gives 30 * 1.5 = 45
 * seconds. As the waiting time is a minute, that answer is due before or just when the next offer
 * is possible. Types other than Friend and GUILD take the last branch.
 */
function publish(call: Call, project: Project, type: elistType, friendId = 0) {
  const { server, player, now } = call;
  if (type === Friend) return inviteFriend(call, project, friendId);
  if (type === GUILD) {
    if (!guildOf(server, player)) throw error(NO_GUILD);
    if (now < project.nextGuildTime) throw error(TOO_SOON);
    Object.assign(project, { isInGuild: true, nextGuildTime: now + CALL_AGAIN });
  } else {
    if (now < project.nextWorldTime) throw error(TOO_SOON);
    Object.assign(project, { isInWorld: true, nextWorldTime: now + CALL_AGAIN });
  }
  // Passes the id instead of the project, because the project may be sold or have a partner by the
  // time the event runs. `due.joins` looks it up again.
  server.later(soon(now), 'investment.joins', player, { uniqueId: project.uniqueId, type });
}

/**
 * The waiting time is kept per friend, as the moment from which the same friend can be invited
 * again. A friend who hasn't been invited counts as 0 and passes. Real friends get an entry in
 * their list and decide themselves, while simulated ones accept after 30 to 60 seconds.
 */
function inviteFriend({ server, player, now }: Call, project: Project, friendId: number) {
  const friend = server.world.byId(friendId);
  if (!friend || !areFriends(server, player, friend)) throw error(NO_FRIEND);
  if (now < (project.invited[friendId] ?? 0)) throw error(TOO_SOON);
  project.invited[friendId] = now + constant('sendPersonalCD') * Second;
  if (friend.openId) invite(server, friend, { ...offerOf(project, player), invitedTime: now });
  else server.later(soon(now), 'investment.accepts', player, { uniqueId: project.uniqueId, friendId });
}

/** Adds an invitation to a player's list. The invitation expires after some time. */
function invite(server: GameServer, player: Player, offer: Offer) {
  // The invitation is stored even if the player hasn't reached the level for this feature. In that
  // case just the message is left out.
  workshopOf(server, player).invitations.push(offer);
  server.later(server.now() + constant('sendPersonalCD') * Second, 'investment.lapses', player, offer.uniqueId);
  if (isOpen(player)) server.tell(player, CmdCode.InvestmentInvitedBc, { invited: true });
}

/**
 * Does nothing and sends nothing if the invitation isn't in the list, so callers needn't check
 * first. The message tells whether other invitations remain, not which one was removed.
 */
function withdraw(server: GameServer, player: Player, uniqueId: number) {
  const workshop = workshopOf(server, player);
  const left = workshop.invitations.filter((offer) => offer.uniqueId !== uniqueId);
  if (left.length === workshop.invitations.length) return;
  workshop.invitations = left;
  server.tell(player, CmdCode.InvestmentInvitedBc, { invited: left.length > 0 });
}

/**
 * Lets a simulated player invite the player to sell products together. Returns false if the player has too many
 * invitations, or has one from every candidate already.
 */
function inviteFromTown(server: GameServer, player: Player, host?: Player) {
  // With a `host`, that player is the single candidate; otherwise one of the acquaintances is
  // picked at random. Nobody can have two invitations in the same list.
  const { invitations } = workshopOf(server, player);
  const isFree = ({ playerId }: Player) => !invitations.some((offer) => offer.playerId === playerId);
  const people = (host ? [host] : acquaintances(server, player)).filter(isFree);
  // Must come before the random pick, which would read a player from an empty list otherwise.
  if (!people.length || invitations.length >= MOST_INVITATIONS) return false;
  const { playerId } = people[Math.floor(Math.random() * people.length)];
  // The weights for orders 1 to 5 are 5, 4, 3, 2 and 1, which add up to 15. Order 1 thus has 5 of
  // 15 parts and order 5 has 1 of 15, so good partners are rare.
  const order = weighted([1, 2, 3, 4, 5].map((order) => ({ order, weight: 6 - order }))).order;
  invite(server, player, newOffer(server, player, { playerId, order }));
  return true;
}

/**
 * For scheduled events. Unlike `ownProject` it returns undefined instead of throwing, because a
 * project that has been sold or has found a partner meanwhile is a normal case there.
 */
const openProject = (server: GameServer, player: Player, uniqueId: number) =>
  projectsIn(workshopOf(server, player), endOfProject).find((project) => project.uniqueId === uniqueId);

/**
 * The partner's product has the same order as the player's or one less, with equal chance. For
 * order 3 that gives 3 or 2. Order 1 stays at 1, the lowest.
 */
const rivalOf = (server: GameServer, player: Player, { order }: Project, playerId: number) =>
  newOffer(server, player, { playerId, order: Math.max(1, order - Math.floor(Math.random() * 2)) });

/**
 * The keys are the second part of the names given to `server.later`, such as 'investment.joins'.
 * Time has passed since the scheduling, so these methods read the current state again and do
 * nothing if it no longer fits.
 */
export const due: Feature['due'] = {
  joins(server, player, { uniqueId, type }: { uniqueId: number; type: elistType }) {
    const project = openProject(server, player, uniqueId);
    if (!project) return;
    const town = type === GUILD ? matesOf(server, player) : server.neighbours.strangers(40, player.serverId);
    const people = town.filter(({ openId }) => !openId);
    // With no simulated player around, the index is 0 and the result undefined. The product then
    // stays without a partner, and the player can offer it again.
    const partner = people[Math.floor(Math.random() * people.length)];
    if (partner) take(server, player, project, rivalOf(server, player, project, partner.playerId));
  },

  // If several simulated friends were invited, the first answer wins. It moves the project out of
  // `endOfProject`, so later answers find no open project.
  accepts(server, player, { uniqueId, friendId }: { uniqueId: number; friendId: number }) {
    const project = openProject(server, player, uniqueId);
    // The player may have cancelled the invitation.
    if (project?.invited[friendId]) take(server, player, project, rivalOf(server, player, project, friendId));
  },

  invites: (server, player) => inviteFromTown(server, player),
  lapses(server, player, uniqueId: number) {
    // Finds nothing if the invitation has been accepted, declined or cancelled before it expired.
    const offer = workshopOf(server, player).invitations.find((one) => one.uniqueId === uniqueId);
    // The owner may have cancelled the invitation and sent it again. Then it expires later.
    if (offer && server.now() >= offer.invitedTime + constant('sendPersonalCD') * Second)
      withdraw(server, player, uniqueId);
  },
};

/**
 * Invites real players who have no invitation left, so this adds at most one per player and call.
 */
export const hourly: Feature['hourly'] = (server) => {
  for (const player of server.world.players)
    if (player.openId && isOpen(player) && !workshopOf(server, player).invitations.length)
      inviteFromTown(server, player);
};

/**
 * `some` stops at the first guest for whom the invitation worked, so one neighbour invites at most
 * one guest per call. The result tells whether that happened.
 */
export const neighbours: Feature['neighbours'] = (server, neighbour, { places }) =>
  places.includes('friends') &&
  server.neighbours.guests().some((guest) => isOpen(guest) && inviteFromTown(server, guest, neighbour));

// ---- quick development

const newConfig = (): Init<CmdInvestmentQuickConfig> => ({
  autoChooseOrder: 1,
  autoRefresh: false,
  autoNotFit: true,
  coopType: [Friend, GUILD, WORLD],
  publishOrder: 1,
  publishType: [WORLD],
});

/**
 * The settings sit inside a wrapper object, so that `InvestmentQuickConfigSave` can replace them
 * as a whole by assigning `config`.
 */
const configOf = (server: GameServer, player: Player) =>
  server.stateOf(player, 'investmentQuick', () => ({ config: newConfig() }));

/**
 * Forces an order from the client into the range 1 to 5: 0 becomes 1, 9 becomes 5, and a missing
 * value becomes 1.
 */
const quality = (order = 1) => Math.min(5, Math.max(1, order));
/**
 * Filters the fixed list instead of the request's list. This removes unknown types and duplicates
 * and sets the order: [WORLD, Friend, WORLD] becomes [Friend, WORLD]. `listQuickly` relies on that
 * order as its priority.
 */
const audiences = (types: readonly number[] = []) => [Friend, GUILD, WORLD].filter((type) => types.includes(type));

/** Returns the best project that the player's settings allow, or the reason why there is none. */
function choose(call: Call, config: Init<CmdInvestmentQuickConfig>): Project | CmdInvestmentQuickResultType {
  const { server, player } = call;
  // Sorted from the highest order down, so `all[0]` is the best proposal. The code below needs
  // `offerProjects` to leave at least one.
  const all = projectsIn(offerProjects(server, player), notAccepted).sort((a, b) => b.order - a.order);
  if (all[0].order >= quality(config.autoChooseOrder)) return all[0];
  const hasCard = (player.items[eItem.PROJECT_CARD] ?? 0) > 0;
  // A refresh ends this attempt even if the new proposals are good enough. One request therefore
  // uses at most one card, and the client sees the new proposals before it starts again.
  if (config.autoRefresh && hasCard) {
    refresh(call);
    return NO_PROJECT;
  }
  // Reached if refreshing is off or no card is left. The best proposal is then accepted although
  // it is below the wanted order. With this setting off too, the result says which of the two
  // stopped it.
  if (config.autoNotFit) return all[0];
  return config.autoRefresh ? NO_CARD : NONE_FITS;
}

function refresh({ server, player }: Call) {
  server.take(player, [[eItem.PROJECT_CARD, 1]]);
  return projectsIn(renewProjects(server, player), notAccepted);
}

/** Develops a whole product in one request. Costs and rewards are the same as for separate steps. */
function runOnce(call: Call): Init<CmdInvestmentQuickResult> {
  const { server, player } = call;
  const { config } = configOf(server, player);
  // Comes before `choose`, which may use up a card for new proposals. Without this order a player
  // who can't start anything would still pay for a refresh.
  if (!player.items[eItem.INJECTION_NUM]) return { resultType: NO_COUNTS };
  const project = choose(call, config);
  if (typeof project === 'number') return { resultType: project };
  const times = injectionsOf(workshopOf(server, player), project);
  // Adds the income earned so far before the balance is read, so that a player isn't refused for
  // money that is already earned.
  collectIncome(server, player);
  const [coin, price] = stackOf(costOf(project));
  // The price of all injections must be there at once: at 100 each, 5 injections need 500. The
  // check stands before `begin`, which takes an item and changes the project's state.
  if ((player.items[coin] ?? 0) < price * times) return { resultType: NO_MONEY };
  begin(call, project);
  call.take(costOf(project), times);
  project.injections = times;
  const gains = call.give(gainOf(project), times);
  finish(call, project);
  return listQuickly(call, project, config, gains);
}

/**
 * Sells the product together with a partner who fits the player's settings. If there is none, asks other players to
 * become the partner.
 */
function listQuickly(
  call: Call,
  project: Project,
  config: Init<CmdInvestmentQuickConfig>,
  gains: Records,
): Init<CmdInvestmentQuickResult> {
  const { server, player } = call;
  // Sorts a copy, so the array that `offersFor` returned keeps its order.
  const offers = [...offersFor(server, player)].sort((a, b) => b.order - a.order);
  // The type of partner counts more than the order. A friend's offer of order 2 wins over a
  // stranger's of order 5 if friends are allowed. Within one type, `find` returns the highest
  // order because of the sorting above. A partner without a relation to the player counts as
  // WORLD.
  for (const type of audiences(config.coopType)) {
    const offer = offers.find((one) => (relationTo(server, player, one) || WORLD) === type);
    if (!offer) continue;
    // Both records are made before `join`, which removes the offer from the lists and the project
    // from the workshop.
    const target = offerRecord(server, offer, player);
    const record = projectRecord(project);
    const sale = Object.values(join(call, project, offer)).flat();
    return {
      resultType: COOP,
      investmentInfo: record,
      reward: [...gains, ...sale],
      coopType: [type],
      targetBaseInfo: target.baseInfo,
      targetNickName: target.nickname,
    };
  }
  // Products below the wanted order aren't offered to anyone. With a limit of 3, a product of
  // order 2 just stays in `endOfProject` until the player acts.
  const publishType = project.order >= quality(config.publishOrder) ? audiences(config.publishType) : [];
  // The filter callback also does the work: `tellOf` publishes the offer, and the types for which
  // it returns true are reported to the client.
  const told = publishType.filter((type) => tellOf(call, project, type));
  return { resultType: SUCCESS, investmentInfo: projectRecord(project), reward: gains, publishType: told };
}

/**
 * Offers a product to friends, the guild or all players. Returns false if this is impossible because the player has no
 * friends or no guild.
 */
function tellOf(call: Call, project: Project, type: elistType) {
  const { server, player } = call;
  // `publish` would throw NO_GUILD here. The product is already paid for and developed at this
  // point, so the type is skipped instead.
  if (type === GUILD && !guildOf(server, player)) return false;
  // For the guild and all players the list holds a single 0, so that the loop runs once. `publish`
  // ignores the id for these types.
  const friends = type === Friend ? Object.keys(circleOf(server, player).friends).map(Number) : [0];
  for (const id of friends) publish(call, project, type, id);
  return friends.length > 0;
}

// ---- requests

export const handlers: Handlers = {
  [CmdCode.InvestmentList]({ state = [] }, { server, player }) {
    if (!isOpen(player)) return {};
    const workshop = offerProjects(server, player);
    // An empty list of states asks for all projects.
    const asked = workshop.projects.filter((project) => !state.length || state.includes(project.state));
    return {
      info: asked.map(projectRecord),
      firstFinishFlag: finishedOf(workshop) > 0,
      historyCount: Object.entries(workshop.partners).map(([id, historyCount]) => ({
        playerId: Number(id),
        historyCount,
      })),
    };
  },

  [CmdCode.InvestmentInWorld](_, { server, player }) {
    if (!isOpen(player)) return {};
    const info = offersFor(server, player).map((offer) => offerRecord(server, offer, player));
    return { info, nextRefreshWorldTime: BigInt(workshopOf(server, player).nextOffersTime) };
  },

  [CmdCode.InvestmentHistory]: (_, { server, player }) => ({
    info: isOpen(player) ? historyOf(workshopOf(server, player)) : [],
  }),

  [CmdCode.InvestmentBegin]({ uniqueId }, call) {
    const project = ownProject(call, uniqueId, notAccepted);
    begin(call, project);
    return { Info: projectRecord(project) };
  },

  [CmdCode.InvestmentRefresh](_, call) {
    requireLevelOf(call.player, eFnId.investor);
    const info = refresh(call).map(projectRecord);
    return { info, firstFinishFlag: finishedOf(workshopOf(call.server, call.player)) > 0 };
  },

  [CmdCode.InvestmentInjection]({ uniqueId }, call) {
    const project = ownProject(call, uniqueId, capitalInjection);
    // With 3 injections needed, this accepts requests at counts 0, 1 and 2 and refuses at 3.
    // `InvestmentEnd` has the opposite check, so it works from 3 on.
    if (project.injections >= injectionsOf(workshopOf(call.server, call.player), project)) throw error(FULL);
    call.take(costOf(project));
    project.injections++;
    return { info: projectRecord(project), reward: call.give(gainOf(project)) };
  },

  [CmdCode.InvestmentEnd]({ uniqueId }, call) {
    const project = ownProject(call, uniqueId, capitalInjection);
    if (project.injections < injectionsOf(workshopOf(call.server, call.player), project)) throw error(UNFINISHED);
    finish(call, project);
    return { info: projectRecord(project) };
  },

  [CmdCode.InvestmentAutoFlag]({ uniqueId, autoFlag = false }, call) {
    // Needs the levels of two features: this one, and the one that `ownProject` checks.
    requireLevelOf(call.player, eFnId.autoInvestor);
    ownProject(call, uniqueId, capitalInjection).auto = autoFlag;
    return { uniqueId, autoFlag };
  },

  [CmdCode.InvestmentSendInvitation]({ type = WORLD, uniqueId, friendId }, call) {
    const project = ownProject(call, uniqueId, endOfProject);
    // Without this check, an unknown type would reach the last branch of `publish` and count as an
    // offer to all players.
    if (!(type in elistType)) throw error(BAD_REQUEST);
    publish(call, project, type, friendId);
    return { uniqueId, endingInfo: endingRecord(project) };
  },

  [CmdCode.InvestmentCancelInvitation]({ uniqueId, targetId = 0 }, call) {
    const project = ownProject(call, uniqueId, endOfProject);
    // Removing the entry also ends the waiting time for this friend, and it makes the scheduled
    // answer of a simulated friend do nothing.
    delete project.invited[targetId];
    const friend = call.server.world.byId(targetId);
    if (friend?.openId) withdraw(call.server, friend, project.uniqueId);
    return {};
  },

  [CmdCode.InvestmentPersonalInvited](_, { server, player }) {
    if (!isOpen(player)) return {};
    const workshop = workshopOf(server, player);
    // Offers may have closed since they were sent. They are removed from the stored list here, not
    // just from the answer.
    workshop.invitations = workshop.invitations.filter((offer) => isOpenOffer(server, offer));
    return { inviteds: workshop.invitations.map((offer) => offerRecord(server, offer, player)) };
  },

  [CmdCode.InvestmentListingTogether]({ myUniqueId, targetUniqueId, cooperation }, call) {
    const { server, player } = call;
    requireLevelOf(player, eFnId.investor);
    // Declining needs no product of one's own, so this comes before `ownProject`.
    if (!cooperation) {
      withdraw(server, player, Number(targetUniqueId));
      return {};
    }
    const project = ownProject(call, myUniqueId, endOfProject);
    const { offers, invitations } = workshopOf(server, player);
    const offer = [...invitations, ...offers].find(({ uniqueId }) => uniqueId === Number(targetUniqueId));
    // The offer can still be in the player's list although its owner has sold the product
    // meanwhile, so it is checked again right before the sale.
    if (!offer || !isOpenOffer(server, offer)) throw error(TAKEN);
    const targetInfo = offerRecord(server, offer, player);
    // The properties are evaluated from left to right, so `myInvestment` is built before `join`
    // removes the project.
    return { myInvestment: baseOf(project), targetInfo, ...join(call, project, offer) };
  },

  [CmdCode.InvestmentReward]: ({ myUniqueId }, call) => claim(call, ownProject(call, myUniqueId, listing)),

  [CmdCode.InvestmentRewardOneKey](_, call) {
    requireLevelOf(call.player, eFnId.investor);
    const projects = projectsIn(workshopOf(call.server, call.player), listing);
    if (!projects.length) throw error(GONE);
    return { infos: projects.map((project) => claim(call, project)) };
  },

  [CmdCode.InvestmentQuickConfig]: (_, { server, player }) => ({ quickConfig: configOf(server, player).config }),

  [CmdCode.InvestmentQuickConfigSave]({ quickConfig }, { server, player }) {
    if (!quickConfig) throw error(BAD_REQUEST);
    const { autoChooseOrder, autoRefresh, autoNotFit, coopType, publishOrder, publishType } = quickConfig;
    // Stores and returns the corrected values, so the client shows what will really be used.
    const config = {
      autoChooseOrder: quality(autoChooseOrder),
      autoRefresh,
      autoNotFit,
      coopType: audiences(coopType),
      publishOrder: quality(publishOrder),
      publishType: audiences(publishType),
    };
    configOf(server, player).config = config;
    return { quickConfig: config };
  },

  [CmdCode.InvestmentQuickStart](_, call) {
    const { server, player } = call;
    requireLevelOf(player, eFnId.quickInvestor);
    const workshop = workshopOf(server, player);
    // `begin` makes the same two checks, but too late for this request: `choose` may have used up
    // a card by then.
    if (projectsIn(workshop, capitalInjection).length) throw error(BUSY);
    if (projectsIn(workshop, endOfProject, listing).length >= capacityOf(server, player)) throw error(NO_ROOM);
    const result = runOnce(call);
    // Reads the proposals after the run, because `runOnce` may have accepted one or replaced them.
    return { results: [result], info: projectsIn(workshopOf(server, player), notAccepted).map(projectRecord) };
  },
};
