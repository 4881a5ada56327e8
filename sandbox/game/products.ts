/** Product development (研制坊): players pay to develop a product, then sell it together with the product of a partner. */
import { Second } from '../../src/core/defs/Constants';
import { eItem } from '../../src/core/defs/eItem';
import { elistType } from '../../src/core/defs/elistType';
import { eState } from '../../src/core/defs/eState';
import type {
  CmdInvestmentBaseInfo,
  CmdInvestmentInfo,
  CmdInvestmentWorldInfo,
} from '../../src/gen/proto/investment_pb';
import type {
  InvestmentRef,
  InvestmentRewardRef,
  InvestmentStepRef,
} from '../../src/model/investment/InvestmentRefMgr';
import { partOf, specialOf } from '../../src/model/investment/projectRewards';
import { totalOf } from '../../src/model/investment/projectSteps';
import type { Init } from '../../src/runtime/net/protocol/protocol';
import { constant, table } from '../tables';
import { areFriends, circleOf } from './friendship';
import type { GameServer } from './GameServer';
import { guildById, guildIdOf, guildOf, person } from './guilds';
import type { Player } from './Player';
import { weighted } from './weighted';

export interface Product {
  uniqueId: number;
  identityRefId: number;
  /** Kind of product: an id of the data table `InvestmentRef`. */
  kind: number;
  /** Quality of the product: 1 is the lowest. */
  order: number;
}

/** A finished product whose owner looks for a partner. */
export interface Offer extends Product {
  /** Id of the player who owns the product, or 0 if a traveller does. */
  playerId: number;
  /** Id of the traveller who owns the product, or 0 if a player does. Travellers are listed in `passersBy`. */
  robotRefId: number;
  invitedTime: number;
}

export interface Project extends Product {
  state: eState;
  /** How often the player has paid for the development. */
  injections: number;
  auto: boolean;
  isInWorld: boolean;
  isInGuild: boolean;
  nextWorldTime: number;
  nextGuildTime: number;
  /** When the player can invite each friend again to sell the product together, by the friend's id. */
  invited: Record<number, number>;
  /** The partner's product, which is sold together with this one. */
  partner?: Offer;
}

interface Workshop {
  projects: Project[];
  /** How many products of each kind the player has finished. */
  history: Record<number, number>;
  /** How often the player has sold a product with each partner, by the partner's id. */
  partners: Record<number, number>;
  /** Products whose owners have invited the player to sell them together. */
  invitations: Offer[];
  /** Products of possible partners. The player chooses one, and sells it together with their own product. */
  offers: Offer[];
  nextOffersTime: number;
}

const kinds = table<InvestmentRef>('InvestmentRef');
const rewards = new Map(table<InvestmentRewardRef>('InvestmentRewardRef').map((row) => [row.identityRefId, row]));
const steps = table<InvestmentStepRef>('InvestmentStepRef');

const CANDIDATES = 3;
/** Chance of each quality for new projects. */
const chances = [40, 30, 17, 9, 4].map((weight, index) => ({ order: index + 1, weight }));
/** Quality levels of the first projects that a new player is offered. 1 is the lowest. */
const FIRST_ORDERS = [1, 3, 2];

export const workshopOf = (server: GameServer, player: Player) =>
  server.stateOf<Workshop>(player, 'investment', () => ({
    projects: [],
    history: {},
    partners: {},
    invitations: [],
    offers: [],
    nextOffersTime: 0,
  }));

// ---- projects to develop products

function newId(server: GameServer) {
  const ids = server.world.state('investmentIds', () => ({ last: 0 }));
  return ++ids.last;
}

export const finishedOf = ({ history }: Workshop) => Object.values(history).reduce((sum, count) => sum + count, 0);

function isUnlocked(workshop: Workshop, { unlockCondition }: InvestmentRef) {
  if (!unlockCondition) return true;
  const { target, condition } = unlockCondition;
  return (condition ? (workshop.history[condition] ?? 0) : finishedOf(workshop)) >= target;
}

export const historyOf = (workshop: Workshop) =>
  kinds.map((row) => ({
    investmentRefId: row.id,
    unlocked: isUnlocked(workshop, row),
    count: workshop.history[row.id] ?? 0,
  }));

const anyOf = <T>(list: readonly T[]) => list[Math.floor(Math.random() * list.length)];

export const projectsIn = ({ projects }: Workshop, ...states: eState[]) =>
  projects.filter(({ state }) => states.includes(state));

/** Removes the projects that the player hasn't begun, and adds new ones. */
export function renewProjects(server: GameServer, player: Player) {
  const workshop = workshopOf(server, player);
  workshop.projects = workshop.projects.filter(({ state }) => state !== eState.notAccepted);
  return offerProjects(server, player, false);
}

/** Adds projects until the player has enough to choose from. */
export function offerProjects(server: GameServer, player: Player, mayBeFirst = true) {
  const workshop = workshopOf(server, player);
  const isNew = mayBeFirst && !workshop.projects.length && !finishedOf(workshop);
  const open = kinds.filter((row) => isUnlocked(workshop, row));
  for (let place = projectsIn(workshop, eState.notAccepted).length; place < CANDIDATES; place++) {
    workshop.projects.push({
      uniqueId: newId(server),
      identityRefId: player.identityRefId,
      kind: anyOf(open).id,
      order: isNew ? FIRST_ORDERS[place] : weighted(chances).order,
      state: eState.notAccepted,
      injections: 0,
      auto: false,
      isInWorld: false,
      isInGuild: false,
      nextWorldTime: 0,
      nextGuildTime: 0,
      invited: {},
    });
  }
  return workshop;
}

export const drop = (workshop: Workshop, { uniqueId }: Product) => {
  workshop.projects = workshop.projects.filter((project) => project.uniqueId !== uniqueId);
};

/** Returns how often the player has to pay to develop a product. Their first product needs fewer payments. */
export const injectionsOf = (workshop: Workshop, { kind }: Product) =>
  totalOf(
    steps.filter(({ id }) => id === kind),
    !finishedOf(workshop),
  );

const rowOf = ({ identityRefId }: Product) => rewards.get(identityRefId) as InvestmentRewardRef;
export const costOf = (product: Product) => rowOf(product).onceCost;
export const gainOf = (product: Product) => partOf(rowOf(product).onceReward, product.order);

function specialOfKind(product: Product) {
  const row = kinds.find(({ id }) => id === product.kind);
  return row ? specialOf(rowOf(product), row.specialIndex, product.order) : '';
}

// ---- data for the client

const baseRecord = ({ uniqueId, identityRefId, kind, order }: Product, state: eState) => ({
  uniqueId: BigInt(uniqueId),
  identityRefId,
  investmentRefId: kind,
  investmentOrder: order,
  state,
});

export const baseOf = (project: Project): Init<CmdInvestmentBaseInfo> => baseRecord(project, project.state);

export const endingRecord = ({ isInWorld, isInGuild, nextWorldTime, nextGuildTime, invited }: Project) => ({
  worldFlag: isInWorld,
  guildFlag: isInGuild,
  nextSendToWorldTime: BigInt(nextWorldTime),
  nextSendToGuildTime: BigInt(nextGuildTime),
  Infos: Object.entries(invited).map(([id, until]) => ({ playerId: Number(id), nextSendToPlayerTime: BigInt(until) })),
});

export const projectRecord = (project: Project): Init<CmdInvestmentInfo> => ({
  baseInfo: baseOf(project),
  injectionInfo: { injectionTimes: project.injections, autoFlag: project.auto },
  endingInfo: endingRecord(project),
});

/** Names of travellers, who offer products but aren't players. */
const passersBy = ['担花阿婆', '过路货郎', '江南船主', '西域胡商', '京城大掌柜'];

export function offerRecord(server: GameServer, offer: Offer, viewer: Player): Init<CmdInvestmentWorldInfo> {
  const { playerId, robotRefId, invitedTime } = offer;
  const owner = playerId ? person(server, playerId) : null;
  return {
    baseInfo: baseRecord(offer, eState.endOfProject),
    playerId,
    robotRefId,
    invitedTime: BigInt(invitedTime),
    nickname: owner?.nickname ?? passersBy[robotRefId - 1],
    guildId: BigInt(owner ? guildIdOf(server, owner) : 0),
    friend: !!owner && areFriends(server, viewer, owner),
  };
}

// ---- possible partners

export function newOffer(server: GameServer, player: Player, own: Partial<Offer>): Offer {
  return {
    uniqueId: newId(server),
    identityRefId: player.identityRefId,
    kind: anyOf(kinds).id,
    order: 1,
    playerId: 0,
    robotRefId: 0,
    invitedTime: server.now(),
    ...own,
  };
}

const some = <T>(list: readonly T[], count: number) => {
  const rest = [...list];
  while (rest.length > count) rest.splice(Math.floor(Math.random() * rest.length), 1);
  return rest;
};

/** Returns simulated players: first the player's friends, then those with the place `friends` in `cast.ts`. */
export function acquaintances(server: GameServer, player: Player): Player[] {
  const friends = Object.keys(circleOf(server, player).friends).map((id) => person(server, Number(id)));
  const neighbours = server.neighbours.of('friends');
  return [...new Set([...friends, ...neighbours])].filter(({ openId }) => !openId);
}

/** Returns the other members of the player's guild. */
export const matesOf = (server: GameServer, player: Player): Player[] =>
  (guildOf(server, player)?.members ?? [])
    .filter(({ playerId }) => playerId !== player.playerId)
    .map(({ playerId }) => person(server, playerId));

/**
 * Returns products that don't belong to real players: one of each quality from invented travellers, and others from
 * simulated friends and guild members.
 */
function townOffers(server: GameServer, player: Player): Offer[] {
  const known = acquaintances(server, player).slice(0, 4);
  const mates = some(
    matesOf(server, player).filter(
      ({ openId, playerId }) => !openId && !known.some((one) => one.playerId === playerId),
    ),
    4,
  );
  return [
    ...passersBy.map((_, index) => newOffer(server, player, { robotRefId: index + 1, order: index + 1 })),
    ...[...known, ...mates].map(({ playerId }) =>
      newOffer(server, player, { playerId, order: weighted(chances).order }),
    ),
  ];
}

const isPublishedTo = (server: GameServer, player: Player, owner: Player, { isInWorld, isInGuild }: Project) =>
  isInWorld || (isInGuild && guildIdOf(server, owner) === guildIdOf(server, player));

/** Returns finished products that other real players want to sell together with a partner. */
const playersOffers = (server: GameServer, player: Player): Offer[] =>
  server.world.players
    .filter((owner) => owner.openId && owner !== player && owner.features.investment)
    .flatMap((owner) =>
      projectsIn(workshopOf(server, owner), eState.endOfProject)
        .filter((project) => isPublishedTo(server, player, owner, project))
        .map(({ uniqueId, identityRefId, kind, order }) => ({
          uniqueId,
          identityRefId,
          kind,
          order,
          playerId: owner.playerId,
          robotRefId: 0,
          invitedTime: server.now(),
        })),
    );

/**
 * Returns the product behind an offer, and its owner. Returns undefined if the owner isn't a real player, or if the
 * product already has a partner.
 */
export function projectBehind(server: GameServer, { playerId, uniqueId }: Offer) {
  const owner = playerId ? server.world.byId(playerId) : undefined;
  if (!owner?.openId) return undefined;
  const project = workshopOf(server, owner).projects.find((one) => one.uniqueId === uniqueId);
  return project?.state === eState.endOfProject ? { owner, project } : undefined;
}

export function isOpenOffer(server: GameServer, offer: Offer) {
  const isPlayers = !!offer.playerId && !!server.world.byId(offer.playerId)?.openId;
  return !isPlayers || !!projectBehind(server, offer);
}

/** Minimum time between two updates of the list of products that can be sold together with the player's product. */
const REFRESH = 30 * Second;

/**
 * Returns the products of possible partners, from which the player chooses one. The list is renewed after `REFRESH` at
 * the earliest.
 */
export function offersFor(server: GameServer, player: Player): Offer[] {
  const workshop = workshopOf(server, player);
  if (server.now() >= workshop.nextOffersTime) {
    workshop.offers = [...playersOffers(server, player), ...townOffers(server, player)];
    workshop.nextOffersTime = server.now() + REFRESH;
  }
  workshop.offers = workshop.offers.filter((offer) => isOpenOffer(server, offer));
  return workshop.offers;
}

// ---- rewards for selling a product

/** Returns `Friend` if the partner is a friend, `guild` if they are in the player's guild, otherwise 0. */
export function relationTo(server: GameServer, player: Player, { playerId }: Offer): elistType | 0 {
  const partner = playerId ? person(server, playerId) : null;
  if (!partner) return 0;
  if (areFriends(server, player, partner)) return elistType.Friend;
  const guildId = guildIdOf(server, player);
  return guildId && guildById(server, guildId) && guildIdOf(server, partner) === guildId ? elistType.guild : 0;
}

const COINS = `1_${eItem.DOLLAR}_`;

/**
 * Gives the player the rewards for selling their product together with a partner's product. The player gets additional
 * coins if the partner is a friend or in the same guild.
 */
export function sell(server: GameServer, player: Player, product: Product, partner: Offer) {
  const workshop = workshopOf(server, player);
  if (partner.playerId) workshop.partners[partner.playerId] = (workshop.partners[partner.playerId] ?? 0) + 1;
  const own = partOf(rowOf(product).reward, product.order);
  const relation = relationTo(server, player, partner);
  const share = relation ? constant(`investment${relation === elistType.Friend ? 'Friend' : 'Guild'}Buff`) : 0;
  const coins = Number(
    own
      .split(',')
      .find((entry) => entry.startsWith(COINS))
      ?.slice(COINS.length) ?? 0,
  );
  const more = Math.floor((coins * share) / 10_000);
  return {
    reward: server.give(player, own),
    specialReward: server.give(player, specialOfKind(product)),
    targetReward: server.give(player, specialOfKind(partner)),
    extReward: more ? server.give(player, [[eItem.DOLLAR, more]]) : [],
  };
}
