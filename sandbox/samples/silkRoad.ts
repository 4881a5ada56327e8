/**
 * Sample data with which `npm run shot` draws the screens of the silk road (丝绸之路), where players lead a caravan from
 * city to city and trade.
 */
import { create } from '@bufbuild/protobuf';
import { sleep } from '../../src/core/util/sleep';
import { type Node, NodeEvent } from '../../src/engine';
import type { SilkRoadAutoDialog as SilkRoadAuto } from '../../src/game/view/silkRoad/SilkRoadAutoDialog';
import {
  CmdSilkRoadDealResultSchema,
  CmdSilkRoadEventVOSchema,
  CmdSilkRoadRankTipsSchema,
} from '../../src/gen/proto/silkRoad_pb';
import type { ExchangeDialogUI } from '../../src/gen/ui/ui/silkRoad/ExchangeDialogUI';
import type { SilkRoadAutoDialogUI } from '../../src/gen/ui/ui/silkRoad/SilkRoadAutoDialogUI';
import type { PlainScreen } from '../../src/mg/view/common/screenArgs';
import { ViewMgr } from '../../src/mg/view/common/ViewMgr';
import { ItemUtils } from '../../src/model/item/ItemUtils';
import { GlobalData } from '../../src/model/player/GlobalData';
import { SilkRoadProxy } from '../../src/model/silkRoad/SilkRoadProxy';
import { SilkRoadRefMgr } from '../../src/model/silkRoad/SilkRoadRefMgr';
import { SilkRoadUtil } from '../../src/model/silkRoad/SilkRoadUtil';

const GOODS = [207101, 207102, 207103];

/** Loads the state of the silk road, and buys some trade goods if the caravan is still in its first city. */
async function loaded() {
  const { re } = SilkRoadProxy;
  await Promise.all([re.send7000(), re.send7006()]);
  for (const itemRefId of GOODS.slice(0, 2)) {
    await re.send7013(itemRefId);
    if (re.getItemCount() < 4 && re.getCurCity() === 1)
      await re.send7003({ itemRefId, count: 2, price: SilkRoadUtil.getPrice(itemRefId) }).catch(() => {});
  }
}

/** Returns an event of this type, which happens to the caravan on its way. */
const event = (type: number) => async () => {
  const row = SilkRoadRefMgr.it
    .getRewardRefs()
    .find(({ eventRefId }) => SilkRoadRefMgr.it.getWeightRef(eventRefId)?.type === type);
  const shopReward = ItemUtils.design2itemList(row?.reward).map(({ itemRefId, count }) => ({
    itemRefId,
    count: BigInt(count),
  }));
  return create(CmdSilkRoadEventVOSchema, {
    eventUniqueId: 900 + type,
    eventRefId: row?.eventRefId,
    playerLevel: 14,
    shopReward,
  });
};

export const SilkRoadMainView = loaded;
export const ExchangeDialog = loaded;
/** Opens a screen, taps one of its buttons, and waits `then` milliseconds before the picture is taken. */
async function tapped<View>(name: PlainScreen, button: (view: View) => Node, then: number) {
  await loaded();
  ViewMgr.it.pushByName(name);
  await sleep(500);
  const node = button(ViewMgr.it.getMediator(name)?.view as View);
  node.event(NodeEvent.Tap, { target: node });
  await sleep(then);
}
export const ExchangeDialog$sale = () => tapped<ExchangeDialogUI>('ExchangeDialog', ({ btnSale }) => btnSale, 300);
export const PriceDialog = async () => {
  await loaded();
  return [0, GOODS[1]];
};
export const EventSelectDialog = event(1);
export const EventSendDialog = event(2);
export const EventShopDialog = event(3);
export const EventDiceDialog = event(4);
export const ResultDialog = () => [
  SilkRoadRefMgr.it.getWeightRef(2),
  true,
  [
    { itemRefId: 100005, count: 600n },
    { itemRefId: 200152, count: 1n },
  ],
];
export const SilkRoadAutoDialog = loaded;
export const SilkRoadAutoDialog$running = () =>
  tapped<SilkRoadAutoDialogUI>('SilkRoadAutoDialog', ({ btnStart }) => btnStart, 3_500);
/** Shows the result of automatic trading, with more kinds of trade goods than fit side by side. */
export const SilkRoadAutoDialog$crowded = async () => {
  const { re } = SilkRoadProxy;
  const kinds = [...GOODS, ...GOODS.map((refId) => refId + 100)];
  const items = kinds.map((itemRefId, index) => ({ itemRefId, count: index + 1, price: 980 * (index + 1) }));
  const trade = {
    tradeCity: 2,
    sale: { items, saleReward: 88_200n },
    buy: { items: items.slice(1), buyCost: 87_220n },
  };
  const result = create(CmdSilkRoadDealResultSchema, trade);
  const { getResults } = re;
  re.getResults = () => [result];
  await tapped<SilkRoadAutoDialogUI>('SilkRoadAutoDialog', ({ btnStart }) => btnStart, 700);
  re.getResults = getResults;
  ViewMgr.it.getMediator<SilkRoadAuto>('SilkRoadAutoDialog')?.view.btn.event(NodeEvent.Tap);
  await sleep(1_000);
};
export const SilkRankDialog = loaded;
export const SilkRankRewardDialog = () => undefined;
export const SilkRoadPunchDialog = async () => {
  const { re } = SilkRoadProxy;
  await re.send7012(true, true);
  const places = re.getRankInfos(true).slice(0, 3);
  const { playerId, nickname } = GlobalData.player;
  const mine = { ...places[0], playerId, playerName: nickname, playerScore: 86_400n };
  const tips = [...places, mine].map((info, index) =>
    create(CmdSilkRoadRankTipsSchema, { rank: index < 3 ? index + 1 : 17, info }),
  );
  re.getLastRankTips = () => tips;
};
