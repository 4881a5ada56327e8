/** Cards for money: the one that is held for life brings its gifts at once. */
import type { MonthlyCardRef } from '../../../src/core/config/MonthlyCardRefMgr';
import { eReceiveStatus } from '../../../src/core/defs/eReceiveStatus';
import type { CmdMonthlyCardVO } from '../../../src/gen/proto/monthlyCard_pb';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { CmdPayType } from '../../../src/runtime/net/protocol/enums';
import type { Init } from '../../../src/runtime/net/protocol/protocol';
import { table } from '../../tables';
import type { Handlers } from '../Call';
import type { Feature } from '../Feature';
import { error } from '../GameError';
import type { GameServer } from '../GameServer';
import type { Player } from '../Player';
import { USED_UP } from '../refusals';

const FOR_LIFE = -1;

const cards = table<MonthlyCardRef>('MonthlyCardRef');
/** In hundredths. */
const PRICE = 9_800;

/** Since when she holds each card. */
const heldBy = (server: GameServer, player: Player) =>
  server.stateOf<Record<number, number>>(player, 'monthCards', () => ({}));

export const holdsCard = (server: GameServer, player: Player, refId: number) => !!heldBy(server, player)[refId];

function recordOf(server: GameServer, player: Player, { refId }: MonthlyCardRef): Init<CmdMonthlyCardVO> {
  const since = heldBy(server, player)[refId];
  if (!since) return { refId, status: eReceiveStatus.notReceive };
  return { refId, status: eReceiveStatus.isReceive, days: FOR_LIFE, effectTime: BigInt(since) };
}

export const handlers: Handlers = {
  [CmdCode.MonthlyCardInfo]: (_, { server, player }) => ({
    infos: cards.map((card) => recordOf(server, player, card)),
  }),
};

const cardOf = (product: number) => cards.find(({ productId }) => productId === product) as MonthlyCardRef;

export const offers: Feature['offers'] = {
  [CmdPayType.MonthlyCard]: {
    products: cards.map(({ productId, name }) => ({ id: productId, name, price: PRICE, vipExp: PRICE / 10 })),
    check(server, player, { id }) {
      if (heldBy(server, player)[cardOf(id).refId]) throw error(USED_UP);
    },
    deliver(server, player, { id }) {
      const card = cardOf(id);
      heldBy(server, player)[card.refId] = server.now();
      const reward = server.give(player, card.mainReward);
      server.tell(player, CmdCode.MonthlyCardBc, { info: recordOf(server, player, card), reward });
    },
  },
};
