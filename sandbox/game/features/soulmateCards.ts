/**
 * Server side of soulmate cards: players unlock the levels of a card with items, and read one of the soulmate's
 * memories at each level.
 */
import type { SoulmateCardLevelRef } from '../../../src/model/soulmate/config/SoulmateCardLevelRefMgr';
import type { SoulmateCardRef } from '../../../src/model/soulmate/config/SoulmateCardRefMgr';
import { valuesOfRanges } from '../../../src/model/soulmate/soulmateStrength';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { CmdItemType } from '../../../src/runtime/net/protocol/enums';
import { table } from '../../tables';
import type { Call, Handlers } from '../Call';
import type { Feature } from '../Feature';
import { error } from '../GameError';
import { CLAIMED } from '../refusals';
import { type CardState, cardsOf, circleOf, findSoulmate, soulmateOf, unread } from '../soulmates';

declare global {
  interface Deeds {
    /** Counts the memories that the player has read on soulmate cards. */
    memory: true;
  }
}

const NOT_OWNED = 1961;
const OUT_OF_ORDER = 1962;
const READ = 1963;
const NOT_REACHED = 1964;

const cards = new Map(table<SoulmateCardRef>('SoulmateCardRef').map((row) => [row.refId, row]));
const levels = new Map(
  table<SoulmateCardLevelRef>('SoulmateCardLevelRef').map((row) => [`${row.refId}_${row.level}`, row]),
);
const levelRow = (cardRefId: number, level: number) => levels.get(`${cardRefId}_${level}`);

export const goods: Feature['goods'] = {
  [CmdItemType.soulmateCard](server, player, refId, count) {
    server.stack(player, refId, count);
    const soulmate = findSoulmate(server, player, cards.get(refId)?.soulmateRefId);
    const card = soulmate && cardsOf(soulmate).find(({ cardRefId }) => cardRefId === refId);
    if (card) server.tell(player, CmdCode.SoulmateCardUnlockBc, { card });
    return undefined;
  },
};

export const strength: Feature['strength'] = (server, player) => {
  const read = circleOf(server, player).soulmates.flatMap(({ cards: known }) => Object.entries(known));
  return { soulmateCards: valuesOfRanges(read.map(([id, { level }]) => levelRow(Number(id), level))) };
};

export const handlers: Handlers = {
  [CmdCode.SoulmateCardList]: (_, { server, player }) => ({
    card: circleOf(server, player).soulmates.flatMap(cardsOf),
  }),

  /**
   * Unlocks the next level of a card. If this level contains the card's second picture instead of a story scene, also
   * marks the level as read.
   */
  [CmdCode.SoulmateCardLevelUnlock]({ cardRefId = 0 }, call) {
    const [row, card] = openCard(call, cardRefId);
    const next = levelRow(cardRefId, card.unlockedLevel + 1);
    if (!next) throw error(READ);
    if (card.level + 1 < next.level) throw error(OUT_OF_ORDER);
    call.take(next.cost);
    card.unlockedLevel = next.level;
    if (next.level === row.colorEggLevel) Object.assign(card, { level: next.level, colorEggFlag: true });
    const { unlockedLevel, level, colorEggFlag } = card;
    return { cardRefId, unlockedLevel, level, colorEggFlag };
  },

  [CmdCode.SoulmateCardLevelUp]({ cardRefId = 0 }, call) {
    const [, card] = openCard(call, cardRefId);
    if (card.level >= card.unlockedLevel) throw error(OUT_OF_ORDER);
    card.level++;
    call.server.count(call.player, 'memory');
    return { cardRefId, level: card.level };
  },

  [CmdCode.SoulmateCardLevelReward]({ cardRefId = 0, level = 0 }, call) {
    const [, card] = openCard(call, cardRefId);
    const reward = levelRow(cardRefId, level)?.reward;
    if (!reward || level > card.level) throw error(NOT_REACHED);
    if (card.rewardedLevel.includes(level)) throw error(CLAIMED);
    card.rewardedLevel.push(level);
    return { cardRefId, level, reward: call.give(reward) };
  },

  [CmdCode.SoulmateCardColorEgg]({ cardRefId = 0, colorEggFlag = false }, call) {
    const [row, card] = openCard(call, cardRefId);
    if (!row.colorEggLevel || card.level < row.colorEggLevel) throw error(NOT_REACHED);
    card.colorEggFlag = colorEggFlag;
    return { cardRefId, colorEggFlag };
  },
};

/** Returns the data row and the state of a card. Refuses the request if the player doesn't own the card. */
function openCard({ server, player }: Call, cardRefId: number): [SoulmateCardRef, CardState] {
  const row = cards.get(cardRefId);
  if (!row || !player.items[cardRefId]) throw error(NOT_OWNED);
  const { cards: known } = soulmateOf(server, player, row.soulmateRefId);
  known[cardRefId] ??= unread();
  return [row, known[cardRefId]];
}
