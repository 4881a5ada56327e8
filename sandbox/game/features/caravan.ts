/**
 * Server side of the travelling merchant (远方商队), who sells different packs on each of three days, and of the activity
 * pop-up (活动推荐), which shows pictures of other activities after the login.
 */
import { Day } from '../../../src/core/defs/Constants';
import { eFnId } from '../../../src/core/defs/eFnId';
import { eGetWay } from '../../../src/core/defs/eGetWay';
import type { TravelMerchantGiftRef as Gift } from '../../../src/model/activity/DynamicActivityProxy';
import { CmdCode } from '../../../src/runtime/net/CmdCode';
import { CmdEnumActivityType, CmdPayType } from '../../../src/runtime/net/protocol/enums';
import { caravanGifts } from '../../tables/support/caravanGifts';
import { priced } from '../../tables/support/priced';
import { checkRound, dayIn, isPlayed, type Round, roundsOf, stateIn } from '../activities';
import type { Handlers } from '../Call';
import type { Feature } from '../Feature';
import { error } from '../GameError';
import type { GameServer } from '../GameServer';
import type { Player } from '../Player';
import { BAD_REQUEST, USED_UP } from '../refusals';

const { TravelMerchant, activityPump } = CmdEnumActivityType;
const FOR_MONEY = 1;

/** Activities that the pop-up after the login recommends, each with its picture and a link. */
const praised = [
  { funcOpen: eFnId.Flop, img: 'flop', line: eGetWay.FLOP },
  { funcOpen: eFnId.dyLimitBuyGift3680, img: 'holidayGift', line: eGetWay.DyLimitBuy439 },
];

/**
 * The two activities below are open on the same days of the week as the payment multiplier (充值扭蛋). All three open a
 * dialog after the login, so players see none on the other days.
 */
const turn = { played: 3 * Day, pause: 4 * Day };

export const activities: Feature['activities'] = {
  caravan: {
    type: TravelMerchant,
    shown: { activityName: '远方商队' },
    ...turn,
    tables: { travelMerchantGiftRef: caravanGifts },
  },
  praise: {
    type: activityPump,
    shown: { activityName: '活动推荐' },
    ...turn,
    tables: {
      activityPumpRef: praised.map((row, index) => ({
        refId: index + 1,
        show: 1,
        time: '',
        sort: index,
        imgHtml: '',
        ...row,
      })),
    },
  },
};

export const handlers: Handlers = {
  [CmdCode.TravelMerchantGiftInfo](_, { server, player }) {
    const gifts = roundsOf(server, TravelMerchant).flatMap((round) =>
      Object.entries(boughtIn(server, player, round)).map(([id, buyCount]) => recordOf(round, Number(id), buyCount)),
    );
    return { gifts };
  },

  [CmdCode.TravelMerchantGiftBuy]({ activityId, giftRefId = 0 }, call) {
    const { server, player } = call;
    const round = checkRound(server, TravelMerchant, activityId);
    const gift = caravanGifts.find(({ refId }) => refId === giftRefId);
    if (!gift || gift.giftType === FOR_MONEY) throw error(BAD_REQUEST);
    check(server, player, round, gift);
    call.take(gift.cost);
    count(server, player, round, gift);
    return { activityId, giftRefId, reward: call.give(gift.gift) };
  },
};

export const offers: Feature['offers'] = {
  [CmdPayType.TravelMerchantGift]: {
    products: caravanGifts.flatMap(({ giftType, productId: id, name, cost }) =>
      giftType === FOR_MONEY ? priced(id, name, Number(cost)) : [],
    ),
    check(server, player, { id }) {
      const round = roundsOf(server, TravelMerchant).find((round) => isPlayed(server, round));
      if (!round) throw error(USED_UP);
      check(server, player, round, soldAs(id));
    },
    deliver(server, player, { id }) {
      const gift = soldAs(id);
      const [round] = roundsOf(server, TravelMerchant);
      const buyCount = count(server, player, round, gift);
      const reward = server.give(player, gift.gift);
      server.tell(player, CmdCode.TravelMerchantGiftBuyBc, {
        gift: { ...recordOf(round, gift.refId, buyCount), reward },
      });
    },
  },
};

const soldAs = (id: number) => caravanGifts.find(({ productId }) => productId === id) as Gift;

const boughtIn = (server: GameServer, player: Player, round: Round) =>
  stateIn<Record<number, number>>(server, player, round, () => ({}));

/** Refuses a purchase if the pack isn't sold today, or if the player has already bought it as often as allowed. */
function check(server: GameServer, player: Player, round: Round, { refId, startDay, buyLimitCount }: Gift) {
  if (dayIn(server, round) !== startDay) throw error(BAD_REQUEST);
  if ((boughtIn(server, player, round)[refId] ?? 0) >= buyLimitCount) throw error(USED_UP);
}

function count(server: GameServer, player: Player, round: Round, { refId }: Gift) {
  const bought = boughtIn(server, player, round);
  bought[refId] = (bought[refId] ?? 0) + 1;
  return bought[refId];
}

const recordOf = ({ activityId }: Round, giftRefId: number, buyCount: number) => ({ activityId, giftRefId, buyCount });
