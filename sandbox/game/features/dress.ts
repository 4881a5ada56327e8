/**
 * Server side of the wardrobe (衣橱): worn and saved outfits, levels of garments, and suits. The garments themselves are
 * items in the player's bag.
 */
import type { ActivityCopyPriceRef } from '../../../src/core/config/ActivityCopyPriceRefMgr';
import type { ClothingBackgroundRef as Background } from '../../../src/core/config/ClothingBackgroundRefMgr';
import type { ClothingAttrRef } from '../../../src/core/config/ClothingRefMgr';
import type {
  ClothingSuitAttrRef,
  ClothingSuitLvRef,
  ClothingSuitRef,
  ClothingSuitStageRef,
} from '../../../src/core/config/ClothingSuitRefMgr';
import type { ClothingTypeRef } from '../../../src/core/config/ClothingTypeRefMgr';
import type { ItemRef } from '../../../src/core/config/ItemRefMgr';
import { Second } from '../../../src/core/defs/Constants';
import { eActivityCopyPrice } from '../../../src/core/defs/eActivityCopyPrice';
import { eGameServerMsgRefId } from '../../../src/core/defs/eGameServerMsgRefId';
import { eITEM_TYPE } from '../../../src/core/defs/eITEM_TYPE';
import { eItem } from '../../../src/core/defs/eItem';
import { rateOf, skillsOf, valuesOfPieces, valuesOfSuits } from '../../../src/model/dress/attributes';
import { slotNames } from '../../../src/model/dress/figure';
import { FightAttributionVO } from '../../../src/model/talent/FightAttributionVO';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { CmdItemType } from '../../../src/runtime/net/protocol/enums';
import { constant, constantText, table } from '../../tables';
import { everydayClothes, newcomersClothes, suitsOfClothes } from '../../tables/support/garments';
import type { Call, Handlers } from '../Call';
import type { Feature } from '../Feature';
import { error } from '../GameError';
import type { GameServer } from '../GameServer';
import { clothingRef } from '../judge';
import type { Player } from '../Player';
import { reckon } from '../reckon';
import { share } from './chat';

declare global {
  interface Deeds {
    /** Number of times that the player has saved an outfit. */
    dress: true;
  }
  interface Figures {
    /** Number of different garments that the player owns. */
    clothes: true;
  }
}

const UNKNOWN = 1901;
const NOT_OWNED = 1902;
const DOUBLE = 1903;
const NO_PLAN = 1904;
const NO_MORE_PLANS = 1905;
const SUIT_INCOMPLETE = 1906;
const CLAIMED = 1907;
const TOP_LEVEL = 1908;
const TOP_STAGE = 1909;
const BAD_NAME = 1910;
const NO_SAVED_LOOK = 1911;
const SAVED_FULL = 1912;
const UNDRESSED = 1913;
const TOO_SOON = 1914;

const SAVED_LOOKS = 20;
const FIRST_BACKGROUND = 600_001;

interface SuitLevel {
  refId: number;
  level: number;
  stage: number;
  curExp: number;
}

interface Wardrobe {
  plans: { index: number; name: string; look: number[] }[];
  /** Index of the outfit that the player wears. */
  worn: number;
  background: number;
  /** New garments that the player hasn't looked at yet. */
  fresh: number[];
  /** Level of each garment, by garment ID. Garments at level 1 are missing. */
  levels: Record<number, number>;
  /** Suits whose reward the player has claimed. */
  claimed: number[];
  suits: SuitLevel[];
  /** Outfits that the player has copied from other players. */
  saved: { uniqueId: number; playerName: string; clothingRefIds: number[] }[];
  lastSavedId: number;
  /** When the player last shared an outfit in the chat. */
  sharedAt?: number;
}

const suits = table<ClothingSuitRef>('ClothingSuitRef');
const suitOf = new Map(suits.map((suit) => [suit.refId, suit]));
const suitLevels = table<ClothingSuitLvRef>('ClothingSuitLvRef');
const suitStages = table<ClothingSuitStageRef>('ClothingSuitStageRef');
const suitAttributes = table<ClothingSuitAttrRef>('ClothingSuitAttrRef');
const garmentLevels = table<ClothingAttrRef>('ClothingAttrRef');
const planPrices = table<ActivityCopyPriceRef>('ActivityCopyPriceRef').filter(
  ({ type }) => type === eActivityCopyPrice.outfitPlan,
);
const items = new Map(table<ItemRef>('ItemRef').map((row) => [row.refId, row]));

/** New players get two of each of these garments, so that they can take one apart. */
const doubled = newcomersClothes.slice(0, 5);
export const startItems: Feature['startItems'] = Object.fromEntries(
  newcomersClothes.map((refId) => [refId, doubled.includes(refId) ? 2 : 1]),
);

export const goods: Feature['goods'] = {
  [eITEM_TYPE.suit]: (...gift) => unpack(...gift),
  [CmdItemType.clothing](server, player, refId, count) {
    const wardrobe = wardrobeOf(server, player);
    const before = player.items[refId] ?? 0;
    server.stack(player, refId, count);
    // A new account gets many garments at once. Each adds 1 to the total, because counting all garments every time
    // would be slower. None of them is marked as `fresh`.
    const isNew = !player.lastSeenTime;
    server.figure(
      player,
      'clothes',
      isNew ? server.sum(player, 'clothes') + Number(!before) : clothesOf(player).length,
    );
    if (isNew) return;
    if (!wardrobe.fresh.includes(refId)) wardrobe.fresh.push(refId);
    server.tell(player, CmdCode.NewClothingBc, { newClothing: [refId] });
    if (before) return;
    server.tell(player, CmdCode.ClothingLevelInfoBc, { info: [levelOf(wardrobe, refId)] });
    const suit = suitOf.get(clothingRef(refId)?.suitRefId ?? 0);
    if (suit && isComplete(player, suit))
      server.tell(player, CmdCode.ClothingSuitActiveBc, { info: suitRecord(wardrobe, suit) });
  },
};

/** Gives a player all garments of a suit, instead of one item that stands for the suit. */
const unpack: NonNullable<Feature['goods']>[number] = (server, player, refId, count) => {
  const suit = suits.find(({ itemId }) => itemId === refId);
  if (!suit) throw new Error(`no suit has the item ${refId}`);
  for (const piece of suit.clothingRefIds) server.give(player, [[piece, count]]);
};

/** Returns the garments that a player wears. */
export function lookOf(server: GameServer, player: Player): number[] {
  const { plans, worn } = wardrobeOf(server, player);
  return plans.find(({ index }) => index === worn)?.look ?? [];
}

/** Returns all outfits that the player has saved, and the index of the one that they wear. */
export function outfitsOf(server: GameServer, player: Player) {
  const { plans, worn } = wardrobeOf(server, player);
  return { outfits: plans.filter(({ look }) => look.length).map(planRecord), worn };
}

export const wornPlan = (server: GameServer, player: Player) => {
  const { plans, worn } = wardrobeOf(server, player);
  return planRecord(plans.find(({ index }) => index === worn) ?? plans[0]);
};

/**
 * Returns the suits of which a player owns all garments. For simulated players, this includes the suit that they wear.
 */
export function wholeSuits(server: GameServer, player: Player): ClothingSuitRef[] {
  const look = player.openId ? [] : lookOf(server, player);
  const wears = ({ clothingRefIds }: ClothingSuitRef) =>
    look.length > 0 && clothingRefIds.every((refId) => look.includes(refId));
  return suits.filter((suit) => isComplete(player, suit) || wears(suit));
}

/** Returns the types of garments that can't be worn together with this type. */
export const clashesOf = (type: number) =>
  table<ClothingTypeRef>('ClothingTypeRef').find(({ refId }) => refId === type)?.incompatibleType ?? [];

/**
 * Refuses an outfit if the player lacks one of its garments, if two of them can't be worn together, or if too little is
 * worn. All outfit contests use this.
 */
export function checkLook(player: Player, look: readonly number[]) {
  const slots = new Set<string>();
  const types = new Set<number>();
  for (const refId of look) {
    const row = clothingRef(refId);
    if (!row) throw error(UNKNOWN);
    if (!player.items[refId]) throw error(NOT_OWNED);
    const slot = slotNames[row.typeRefId];
    if (slots.has(slot)) throw error(DOUBLE);
    slots.add(slot);
    types.add(row.typeRefId);
  }
  if ([...types].some((type) => clashesOf(type).some((other) => types.has(other)))) throw error(DOUBLE);
  const groups = constantText('CLOTHING_BASE_TYPE_ID').split('#');
  if (!groups.some((group) => group.split('_').every((type) => types.has(Number(type))))) throw error(UNDRESSED);
}

/**
 * Returns the attributes that a player's garments and suits add to each of their talents (staff members). The client
 * calculates the same values.
 */
export function wardrobeAttributes(server: GameServer, player: Player): FightAttributionVO {
  const wardrobe = wardrobeOf(server, player);
  const clothes = clothesOf(player);
  const pieces = clothes.flatMap((refId) => {
    const { level } = levelOf(wardrobe, refId);
    const setId = clothingRef(refId)?.clothingAttrRefId;
    return garmentLevels.find((row) => row.refId === setId && row.level === level) ?? [];
  });
  const owned = ownedSuits(player);
  const effects = owned.flatMap(({ refId, expLevelRefId }) => {
    const stages = stagesOf(refId);
    if (stages.length < 2) return [];
    const { level, stage } = suitLevelOf(wardrobe, refId);
    return [stages[stage], suitLevels.filter((row) => row.refId === expLevelRefId)[level]];
  });
  return FightAttributionVO.sum([
    valuesOfPieces(pieces),
    valuesOfSuits(owned.flatMap(({ refId }) => suitAttributes.filter((row) => row.refId === refId))),
    ...effects.map(({ effect }) => FightAttributionVO.parseByArr(effect)),
  ]);
}

export const shopBonus: Feature['shopBonus'] = (server, player, buildingRefId) => {
  const skills = reckon(player, 'suitSkills', () => {
    const wardrobe = wardrobeOf(server, player);
    const stageOf = (refId: number) => suitLevelOf(wardrobe, refId).stage;
    return skillsOf(ownedSuits(player).map(({ refId }) => ({ stage: stageOf(refId), rows: stagesOf(refId) })));
  });
  return { rate: rateOf(skills, buildingRefId) };
};

export const strength: Feature['strength'] = (server, player) => ({
  wardrobe: reckon(player, 'wardrobe', () => wardrobeAttributes(server, player)),
});

export const handlers: Handlers = {
  // ---- outfits

  [CmdCode.ClothingInfo]: (_, call) => ({
    favorite: wornPlan(call.server, call.player),
    clothingBmgRefId: own(call).background,
  }),
  [CmdCode.ClothingCustomizeInfoList]: (_, call) => ({ info: own(call).plans.map(planRecord) }),

  [CmdCode.ClothingSaveCustomizeInfo]({ index = 0, clothingRefId = [] }, call) {
    const plan = planOf(call, index);
    checkLook(call.player, clothingRefId);
    plan.look = [...clothingRefId];
    call.server.count(call.player, 'dress', 1);
    return { index, look: { clothingRefId } };
  },
  [CmdCode.ClothingChooseFavorite]({ index = 0 }, call) {
    own(call).worn = planOf(call, index).index;
    return { index };
  },
  [CmdCode.ClothingChangeCustomizeName]({ index = 0, name = '' }, call) {
    const plan = planOf(call, index);
    const letters = [...name.trim()];
    if (!letters.length || letters.length > 8) throw error(BAD_NAME);
    plan.name = letters.join('');
    return { index, name: plan.name };
  },
  [CmdCode.ClothingUnlockIndex](_, call) {
    const { plans } = own(call);
    if (plans.length >= constant('CLOTHING_INDEX_COUNT_LIMIT')) throw error(NO_MORE_PLANS);
    call.take(planPrices[Math.min(plans.length, planPrices.length) - 1].cost);
    const plan = newPlan(plans.length + 1, []);
    plans.push(plan);
    return { info: planRecord(plan) };
  },
  [CmdCode.ClothingChangeBmg]({ clothingBmgRefId = 0 }, call) {
    if (!table('ClothingBackgroundRef').some(({ refId }) => refId === clothingBmgRefId)) throw error(UNKNOWN);
    own(call).background = clothingBmgRefId;
    return { clothingBmgRefId };
  },

  // ---- garments

  [CmdCode.NewClothing]: (_, call) => ({ newClothing: own(call).fresh }),
  [CmdCode.ClickNewClothing]({ clothing = [] }, call) {
    const wardrobe = own(call);
    wardrobe.fresh = wardrobe.fresh.filter((refId) => !clothing.includes(refId));
    return { newClothing: wardrobe.fresh };
  },
  [CmdCode.ClothingLevelInfo]: (_, call) => ({
    info: clothesOf(call.player).map((refId) => levelOf(own(call), refId)),
  }),
  /** Upgrades a garment by one level, which costs thread. */
  [CmdCode.ClothingLevelUp]({ clothingRefId = 0, level = 0 }, call) {
    const row = clothingRef(clothingRefId);
    if (!row) throw error(UNKNOWN);
    if (!call.player.items[clothingRefId]) throw error(NOT_OWNED);
    const wardrobe = own(call);
    const next = levelOf(wardrobe, clothingRefId).level + 1;
    const isThere = garmentLevels.some((attr) => attr.refId === row.clothingAttrRefId && attr.level === next);
    if (level !== next || !isThere) throw error(TOP_LEVEL);
    call.take([[eItem.NEEDLEWORK, level]]);
    wardrobe.levels[clothingRefId] = level;
    return { info: levelOf(wardrobe, clothingRefId) };
  },

  // ---- suits

  [CmdCode.ClothingSuitInfoList]: (_, call) => ({
    info: suits.filter((suit) => isComplete(call.player, suit)).map((suit) => suitRecord(own(call), suit)),
  }),
  [CmdCode.ClothingSuitReward]({ suitRefId = 0 }, call) {
    const suit = completeSuit(call, suitRefId);
    const { claimed } = own(call);
    if (claimed.includes(suitRefId)) throw error(CLAIMED);
    claimed.push(suitRefId);
    return { suitRefId, reward: call.give(suit.reward) };
  },
  [CmdCode.SuitLevelInfo]: (_, call) => ({ levelInfo: own(call).suits }),
  [CmdCode.SuitLevelUp]({ refId = 0, items: used = [] }, call) {
    const { expLevelRefId } = completeSuit(call, refId);
    const suit = suitLevelOf(own(call), refId);
    const curve = suitLevels.filter((row) => row.refId === expLevelRefId);
    const cap = Math.max(...curve.filter(({ stage }) => stage <= suit.stage).map(({ expLevel }) => expLevel));
    if (suit.level >= cap) throw error(TOP_LEVEL);
    const worth = used.reduce((sum, { itemId = 0, count = 0 }) => sum + expOf(itemId) * count, 0);
    call.take(used.map(({ itemId = 0, count = 0 }) => [itemId, count]));
    suit.curExp += worth;
    while (suit.level < cap && suit.curExp >= curve[suit.level].exp) suit.curExp -= curve[suit.level++].exp;
    return { levelInfo: keep(own(call), suit) };
  },
  [CmdCode.SuitStageUp]({ refId = 0 }, call) {
    completeSuit(call, refId);
    const suit = suitLevelOf(own(call), refId);
    const stages = stagesOf(refId);
    if (suit.stage >= stages.length - 1) throw error(TOP_STAGE);
    call.take(stages[suit.stage].cost.split(',')[0]);
    suit.stage++;
    return { levelInfo: keep(own(call), suit) };
  },

  // ---- outfits of other players

  [CmdCode.GetPlayerClothing]: ({ playerId = 0 }, { server }) => ({
    clothingInfo: wornPlan(server, otherPlayer(server, playerId)),
  }),
  [CmdCode.OtherPlayerClothingSave]({ playerId = 0, clothingRefIds = [] }, call) {
    const wardrobe = own(call);
    const { nickname: playerName } = otherPlayer(call.server, playerId);
    if (!clothingRefIds.length || clothingRefIds.length > slotNames.length) throw error(NO_SAVED_LOOK);
    if (!clothingRefIds.every(clothingRef)) throw error(UNKNOWN);
    if (wardrobe.saved.length >= SAVED_LOOKS) throw error(SAVED_FULL);
    wardrobe.saved.push({ uniqueId: ++wardrobe.lastSavedId, playerName, clothingRefIds: [...clothingRefIds] });
    return {};
  },
  /** Shares an outfit in the chat. */
  [CmdCode.ClothingShare]({ clothingRefIds = [], channel = 0, bg = '', friendId = 0 }, call) {
    const wardrobe = own(call);
    checkLook(call.player, clothingRefIds);
    if (!table<Background>('ClothingBackgroundRef').some(({ path }) => bg === `ui/bg/${path}.jpg`))
      throw error(UNKNOWN);
    if (call.now < (wardrobe.sharedAt ?? 0) + constant('SHARE_SOULMATE_AND_CLOTHING_CD') * Second)
      throw error(TOO_SOON);
    const data = JSON.stringify({ type: eGameServerMsgRefId.clothingShare, bg, clothingRefIds });
    share(call, channel, '这一身新衣如何？点开看看', data, friendId);
    wardrobe.sharedAt = call.now;
    return {};
  },
  [CmdCode.OtherPlayerClothingList]: (_, call) => ({ infos: own(call).saved }),
  [CmdCode.OtherPlayerClothingDelete]({ uniqueId = 0 }, call) {
    const wardrobe = own(call);
    if (!wardrobe.saved.some((look) => look.uniqueId === uniqueId)) throw error(NO_SAVED_LOOK);
    wardrobe.saved = wardrobe.saved.filter((look) => look.uniqueId !== uniqueId);
    return { uniqueId };
  },
};

// ---- a player's wardrobe

const own = ({ server, player }: Call) => wardrobeOf(server, player);

function wardrobeOf(server: GameServer, player: Player): Wardrobe {
  return server.stateOf<Wardrobe>(player, 'dress', () => ({
    plans: [newPlan(1, firstLook(player))],
    worn: 1,
    background: FIRST_BACKGROUND,
    fresh: [],
    levels: {},
    claimed: [],
    suits: [],
    saved: [],
    lastSavedId: 0,
  }));
}

/** New players wear plain clothes. Simulated players wear a suit that fits their level. */
function firstLook({ openId, playerId, level }: Player): number[] {
  const suit = suitsOfClothes[(playerId * 7) % Math.min(suitsOfClothes.length, 6 + level * 2)];
  return (openId ? everydayClothes[0] : suit).garments.map(({ refId }) => refId);
}

const newPlan = (index: number, look: number[]) => ({ index, name: `搭配${index}`, look });

const planRecord = ({ index, name, look }: Wardrobe['plans'][number]) => ({
  index,
  name,
  look: { clothingRefId: look },
});

function planOf(call: Call, index: number) {
  const plan = own(call).plans.find((plan) => plan.index === index);
  if (!plan) throw error(NO_PLAN);
  return plan;
}

/**
 * Returns the IDs of the player's garments. `reckon` caches them as text, because it detects changes with `===`,
 * which is false for two equal arrays.
 */
const clothesOf = (player: Player): number[] =>
  JSON.parse(
    reckon(player, 'clothes', () => {
      const { items: owned } = player;
      const ids = Object.keys(owned).map(Number);
      return JSON.stringify(ids.filter((refId) => clothingRef(refId) && owned[refId] > 0));
    }),
  );

function ownedSuits(player: Player) {
  const clothes = clothesOf(player);
  return suits.filter(({ clothingRefIds }) => clothingRefIds.every((refId) => clothes.includes(refId)));
}

const stagesOf = (suitId: number) => suitStages.filter(({ refId }) => refId === suitId);

const levelOf = ({ levels }: Wardrobe, clothingRefId: number) => ({ clothingRefId, level: levels[clothingRefId] ?? 1 });

const isComplete = ({ items: owned }: Player, { clothingRefIds }: ClothingSuitRef) =>
  clothingRefIds.every((refId) => owned[refId] > 0);

const suitRecord = ({ claimed }: Wardrobe, { refId }: ClothingSuitRef) => ({
  refId,
  level: 1,
  canReward: !claimed.includes(refId),
});

function completeSuit({ player }: Call, suitId: number) {
  const suit = suitOf.get(suitId);
  if (!suit) throw error(UNKNOWN);
  if (!isComplete(player, suit)) throw error(SUIT_INCOMPLETE);
  return suit;
}

const suitLevelOf = ({ suits: known }: Wardrobe, refId: number): SuitLevel =>
  known.find((suit) => suit.refId === refId) ?? { refId, level: 0, stage: 0, curExp: 0 };

function keep({ suits: known }: Wardrobe, suit: SuitLevel) {
  if (!known.includes(suit)) known.push(suit);
  return suit;
}

/** Returns the experience that a suit gets from an item. Only thread and cloth can be used for this. */
function expOf(itemId: number) {
  if (itemId !== eItem.NEEDLEWORK && itemId !== eItem.CLOTH) throw error(UNKNOWN);
  return Number(items.get(itemId)?.effectValue);
}

function otherPlayer(server: GameServer, playerId: number) {
  const player = server.world.byId(playerId);
  if (!player) throw error(UNKNOWN);
  return player;
}
