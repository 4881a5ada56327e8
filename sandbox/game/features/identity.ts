/** Server side of the player profile (个人信息): merchant rank, motto, portrait, portrait frame, chat bubble and title. */
import type { AvatarFrameRef } from '../../../src/core/config/AvatarFrameRefMgr';
import type { ChatBubbleRef } from '../../../src/core/config/ChatBubbleMgr';
import type { PlayerIdentityRef } from '../../../src/core/config/PlayerIdentityRefMgr';
import { Day } from '../../../src/core/defs/Constants';
import { eITEM_TYPE } from '../../../src/core/defs/eITEM_TYPE';
import type { IdentityTaskRef } from '../../../src/model/identity/PlayerIdentityRefTaskMgr';
import type { DesignationRef } from '../../../src/model/player/DesignationRefMgr';
import { fillAttributes, sumBonuses } from '../../../src/model/player/titleBonuses';
import { FightAttributionVO } from '../../../src/model/talent/FightAttributionVO';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { CmdPlayerPersonalityType, CmdTaskType } from '../../../src/runtime/net/protocol/enums';
import { constant, table } from '../../tables';
import type { Call, Handlers } from '../Call';
import { listDeeds } from '../deeds';
import type { Feature } from '../Feature';
import { error } from '../GameError';
import type { GameServer } from '../GameServer';
import { itemRecord } from '../goods';
import type { Player } from '../Player';
import { figuresOf } from '../talents';
import { keptOf } from '../tasks';
import { note } from './change';

declare global {
  interface Figures {
    /** The player's merchant rank, which rises step by step during their career. */
    identity: true;
  }
}

const NOT_DONE = 1601;
const HIGHEST = 1602;
const TAKEN = 1603;
const NOT_OWNED = 1604;
const BAD_LENGTH = 1605;

const ranks = new Map(table<PlayerIdentityRef>('PlayerIdentityRef').map((row) => [row.identityRefId, row]));
const tasks = table<IdentityTaskRef>('IdentityTaskRef');
const titles = new Map(table<DesignationRef>('DesignationRef').map((row) => [row.designationRefId, row]));
/** How many days a portrait frame or a chat bubble can be used, by item id; 0 if there is no limit. */
const daysOf = new Map([
  ...table<AvatarFrameRef>('AvatarFrameRef').map((row) => [row.avatarFrameRefId, row.validDays] as const),
  ...table<ChatBubbleRef>('ChatBubbleRef').map((row) => [row.chatFaceRefId, row.validDays] as const),
]);

const { avatar, avatarFrame, chatBubble, designation } = CmdPlayerPersonalityType;
/** Parts of the profile that are items in the bag, by item type. Titles are stored separately. */
const kinds: Partial<Record<number, CmdPlayerPersonalityType>> = {
  [eITEM_TYPE.avatar]: avatar,
  [eITEM_TYPE.headPortrait]: avatarFrame,
  [eITEM_TYPE.chatBubble]: chatBubble,
};

interface Title {
  refId: number;
  /** How many copies of the title the player owns besides the active one. */
  count: number;
  /** When the active copy of the title expires, or 0 if it never does. */
  overTime: number;
  active: boolean;
}

interface Identity {
  declaration: string;
  titles: Title[];
  /** New items that the player hasn't looked at yet, by part of the profile. */
  fresh: Record<number, number[]>;
  /** When portrait frames and chat bubbles expire, by item id. Items without a limit are missing here. */
  ends?: Record<number, number>;
}

const identityOf = (server: GameServer, player: Player) =>
  server.stateOf<Identity>(player, 'identity', () => ({ declaration: '', titles: [], fresh: {} }));

export const shopBonus: Feature['shopBonus'] = (_, player) => ({ rate: ranks.get(player.identityRefId)?.effect });

export const startItems: Feature['startItems'] = { 1600001: 1, 1700001: 1, 1800001: 1 };

const wearable =
  (kind: CmdPlayerPersonalityType) => (server: GameServer, player: Player, refId: number, count: number) => {
    server.stack(player, refId, count);
    lengthen(server, player, refId, count);
    if (!player.lastSeenTime) return undefined;
    const { fresh } = identityOf(server, player);
    fresh[kind] = [...new Set([...(fresh[kind] ?? []), refId])];
    server.tell(player, CmdCode.NewPlayerPersonalityBc, { newPersonality: [{ type: kind, newPersonality: [refId] }] });
    return undefined;
  };

/**
 * Extends the time for which the player can use a portrait frame or a chat bubble. Each new copy of the item adds the
 * same number of days.
 */
function lengthen(server: GameServer, player: Player, refId: number, count: number) {
  const days = daysOf.get(refId);
  if (!days) return;
  const identity = identityOf(server, player);
  identity.ends ??= {};
  const end = Math.max(identity.ends[refId] ?? 0, server.now()) + count * days * Day;
  identity.ends[refId] = end;
  server.later(end, 'identity.wearableEnds', player, refId);
}

export const goods: Feature['goods'] = {
  ...Object.fromEntries(Object.entries(kinds).map(([type, kind]) => [type, wearable(kind as number)])),
  [eITEM_TYPE.playerTitle](server, player, refId, count) {
    const all = identityOf(server, player).titles;
    let title = all.find((other) => other.refId === refId);
    if (!title) {
      title = { refId, count: 0, overTime: 0, active: false };
      all.push(title);
    }
    title.count += count;
    server.tell(player, CmdCode.DesignationNewBc, { info: [titleRecord(title)] });
    return undefined;
  },
};

export const due: Feature['due'] = {
  titleEnds(server, player, refId: number) {
    const power = () => [...figuresOf(server, player).values()].reduce((sum, figures) => sum + figures.power, 0);
    const before = power();
    heldTitles({ server, player });
    note(server, player, 'titleEnds', [refId, before - power()]);
    takeOff(server, player, refId);
    server.tell(player, CmdCode.DesignationOverBc, { refId: [refId] });
  },
  wearableEnds(server, player, refId: number) {
    const { ends = {}, fresh } = identityOf(server, player);
    // The player may have got the same item again, which extends its time. Then the item hasn't expired yet.
    if (!ends[refId] || ends[refId] > server.now()) return;
    delete ends[refId];
    for (const ids of Object.values(fresh)) if (ids.includes(refId)) ids.splice(ids.indexOf(refId), 1);
    takeOff(server, player, refId);
    server.stack(player, refId, -(player.items[refId] ?? 0));
  },
};

/** Names of the fields in the player's record that contain the chosen items, by part of the profile. */
const wornKeys = {
  [avatar]: 'avatarId',
  [avatarFrame]: 'avatarFrameId',
  [chatBubble]: 'chatBubbleId',
  [designation]: 'titleId',
};

function takeOff(server: GameServer, player: Player, refId: number) {
  const worn = player.personality.find((one) => one.refId === refId);
  if (!worn) return;
  player.personality = player.personality.filter((one) => one !== worn);
  server.tell(player, CmdCode.PlayerBc, { attr: [{ key: wornKeys[worn.type], type: 'int', intValue: 0 }] });
}

/** Active titles strengthen all of the player's talents (staff members). */
export const strength: Feature['strength'] = (server, player) => {
  const active = identityOf(server, player).titles.filter((title) => title.active);
  const rows = active.flatMap(({ refId }) => titles.get(refId) ?? []);
  const attributes = new FightAttributionVO();
  fillAttributes(attributes, sumBonuses(rows));
  return { titles: attributes };
};

export const record: Feature['record'] = (player, server) => ({
  declaration: identityOf(server, player).declaration,
  dailyReward: !server.used(player, 'salary'),
});

const titleRecord = ({ refId, count, overTime, active }: Title) => ({
  refId,
  count,
  overTime: BigInt(overTime),
  active: Number(active),
});

/** Returns the player's titles. Removes expired titles, unless the player has more copies of them. */
function heldTitles({ server, player }: Pick<Call, 'server' | 'player'>) {
  const identity = identityOf(server, player);
  for (const title of identity.titles) {
    if (title.active && title.overTime && title.overTime <= server.now()) title.active = false;
  }
  identity.titles = identity.titles.filter(({ active, count }) => active || count > 0);
  return identity.titles;
}

const freshOf = ({ server, player }: Call) =>
  [avatar, avatarFrame, chatBubble].map((type) => ({
    type,
    newPersonality: identityOf(server, player).fresh[type] ?? [],
  }));

export const handlers: Handlers = {
  // ---- merchant rank, motto, flowers and pranks

  [CmdCode.IdentityUp](_, call) {
    const { server, player } = call;
    if (!ranks.has(player.identityRefId + 1)) throw error(HIGHEST);
    const claimed = keptOf(server, player).claimed[CmdTaskType.identityTask] ?? [];
    const asked = tasks.filter(({ identityRefId }) => identityRefId === player.identityRefId);
    if (asked.some(({ id }) => !claimed.includes(id))) throw error(NOT_DONE);
    const reward = call.give(ranks.get(player.identityRefId)?.reward ?? '');
    player.identityRefId++;
    server.figure(player, 'identity', player.identityRefId);
    return { newIdentityRefId: player.identityRefId, reward };
  },

  [CmdCode.IdentityDailyReward](_, call) {
    if (call.used('salary')) throw error(TAKEN);
    call.use('salary', 1);
    return { reward: call.give(ranks.get(call.player.identityRefId)?.dailyReward ?? '') };
  },

  [CmdCode.PlayerModifyDeclaration]({ newDeclaration = '' }, { server, player }) {
    const { length } = Buffer.from(newDeclaration);
    const isFit = length >= constant('PLAYER_DECLARATION_MIN_LEN') && length <= constant('PLAYER_DECLARATION_MAX_LEN');
    if (!isFit) throw error(BAD_LENGTH);
    identityOf(server, player).declaration = newDeclaration;
    return {};
  },

  /** Lists the flowers (type 1) or pranks (type 2) that the player got from others. */
  [CmdCode.PrankQuery]: ({ type }, { server, player }) => ({ history: listDeeds(server, player, type === 2) }),

  // ---- portrait, frame and chat bubble

  [CmdCode.ChangePlayerPersonality]({ playerPersonality }, call) {
    const { type = 0, refId = 0 } = playerPersonality ?? {};
    const { player } = call;
    const isTitle = type === designation;
    const owns = isTitle
      ? heldTitles(call).some((title) => title.refId === refId && title.active)
      : kinds[itemRecord(refId, 1).itemType ?? 0] === type && (player.items[refId] ?? 0) > 0;
    if (refId ? !owns : !isTitle) throw error(NOT_OWNED);
    player.personality = [...player.personality.filter((worn) => worn.type !== type), { type, refId }];
    return { playerPersonality: { type, refId } };
  },

  [CmdCode.NewPlayerPersonality]: (_, call) => ({ newPersonality: freshOf(call) }),
  [CmdCode.ClickNewPlayerPersonality]({ personality = [] }, call) {
    const { fresh } = identityOf(call.server, call.player);
    for (const { type = 0 } of personality) fresh[type] = [];
    return { newPersonality: freshOf(call) };
  },

  // ---- titles

  [CmdCode.DesignationList]: (_, call) => ({ info: heldTitles(call).map(titleRecord) }),
  [CmdCode.ActiveDesignation]({ refId = 0 }, call) {
    return { info: activate(call, refId) };
  },
};

/** Gives the player a title, activates it immediately, and lets it expire at the given time. */
export function award(server: GameServer, player: Player, refId: number, until: number) {
  server.give(player, [[refId, 1]]);
  const title = heldTitles({ server, player }).find((other) => other.refId === refId);
  if (!title || title.active) return;
  server.tell(player, CmdCode.DesignationNewBc, { info: [activate({ server, player }, refId, until)] });
}

/** Activates one copy of a title, so that the player can choose it for the profile. */
function activate(call: Pick<Call, 'server' | 'player'>, refId: number, until = 0) {
  const { server, player } = call;
  const title = heldTitles(call).find((other) => other.refId === refId);
  if (!title?.count || title.active) throw error(NOT_OWNED);
  const days = titles.get(refId)?.validDays ?? 0;
  title.count--;
  title.active = true;
  title.overTime = until || (days && server.now() + days * Day);
  if (title.overTime) server.later(title.overTime, 'identity.titleEnds', player, refId);
  return titleRecord(title);
}
