/**
 * Sample data with which `npm run shot` draws the screens of the winners' banquet, where players ask winners of ranking
 * contests for advice. In this sample, five of the seven contests have a winner.
 */
import { create } from '@bufbuild/protobuf';
import { Hour } from '../../src/core/defs/Constants';
import { sleep } from '../../src/core/util/sleep';
import { TimerUtils } from '../../src/core/util/TimerUtils';
import { CmdDynamicBanquetInfoRspMsgSchema } from '../../src/gen/proto/rankActivity_pb';
import { TabArgs } from '../../src/mg/view/common/TabArgs';
import { ViewMgr } from '../../src/mg/view/common/ViewMgr';
import { BanquetProxy } from '../../src/model/banquet/BanquetProxy';
import { rankHubTab } from '../../src/model/rankActivity/rankHubPages';
import { suitsOfClothes } from '../tables/support/garments';

/**
 * `npm run shot -- --tour` reports controls that players can't tap. It must not report `viewRes`, the amount of
 * diamonds, because a tap anywhere closes this dialog.
 */
export const meant = { BanquetDialog: { covered: ['viewRes'] } };

const lookOf = (index: number) => suitsOfClothes[index * 4].garments.map(({ refId }) => refId);
const holders = [
  [1, '申屠瓦'],
  [2, '锦绣天下万宝商会掌柜'],
  [3, '祝灯儿'],
  [5, '麦冬生'],
  [6, '闻人栗'],
] as const;

const banquet = (index = 0) =>
  create(CmdDynamicBanquetInfoRspMsgSchema, {
    index,
    lastActivityEndTime: BigInt(TimerUtils.serverTime - Hour),
    info: holders.map(([title, playerName], index) => ({
      index: title,
      playerName,
      prestige: BigInt(86_400 * title),
      clothingRefId: lookOf(index),
    })),
  });

/**
 * Prepares the banquet screen, where players ask contest winners for advice. The player has already asked the
 * winner whose title has the id `index`.
 */
function held(index?: number) {
  const { re } = BanquetProxy;
  const take = () => re.getInitReqFns().fn(banquet(index));
  re.sendBanquetInfo = async () => take();
  take();
  return TabArgs.create({ tabIndex: rankHubTab('BanquetView') });
}

export const DyRankActivityNewView$banquet = () => held();
export const DyRankActivityNewView$consulted = () => held(2);
const portrait = (index: number, title: number): ScreenArgs['BanquetDialog'] => [
  { index: title, name: holders[index][1], prestige: 1_286_400, clothingRefId: lookOf(index) },
];
export const BanquetDialog = () => portrait(0, 1);
/**
 * Opens the picture of the clothing activity's winner, and waits until it has faded in. This winner is shown in a fixed
 * suit instead of their own clothes.
 */
export const ConsultedPortrait = async () => {
  ViewMgr.it.pushByName('BanquetDialog', portrait(2, 3));
  await sleep(2_500);
};
