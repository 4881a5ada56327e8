/**
 * Sample data with which `npm run shot` draws the screens of product development, where players develop products and
 * look for a partner to sell them with.
 */
import { create } from '@bufbuild/protobuf';
import { Hour } from '../../src/core/defs/Constants';
import { eItem } from '../../src/core/defs/eItem';
import { eState } from '../../src/core/defs/eState';
import { TimerUtils } from '../../src/core/util/TimerUtils';
import { timer } from '../../src/engine';
import { CmdFriendInfoVOSchema } from '../../src/gen/proto/friend_pb';
import {
  type CmdInvestmentInfo,
  CmdInvestmentListRspMsgSchema,
  CmdInvestmentPersonalInvitedRspMsgSchema,
  type CmdInvestmentQuickResult,
  CmdInvestmentQuickStartRspMsgSchema,
} from '../../src/gen/proto/investment_pb';
import type { CombineDialogUI } from '../../src/gen/ui/ui/investment/CombineDialogUI';
import { TabArgs } from '../../src/mg/view/common/TabArgs';
import { ViewMgr } from '../../src/mg/view/common/ViewMgr';
import { FriendInfo } from '../../src/model/friend/FriendInfo';
import { FriendProxy } from '../../src/model/friend/FriendProxy';
import { InvestmentProxy } from '../../src/model/investment/InvestmentProxy';
import { GlobalData } from '../../src/model/player/GlobalData';
import { CmdCode } from '../../src/runtime/net/CmdCode';
import { CmdInvestmentQuickResultType as Result } from '../../src/runtime/net/protocol/enums';
import type { Init } from '../../src/runtime/net/protocol/protocol';

const { capitalInjection, endOfProject, listing } = eState;

/**
 * Returns plain fields instead of a finished message, so the same product can be nested in a list,
 * a sale or an invitation. `uniqueId` tells the player's products apart, while `investmentRefId`
 * says which kind of product it is, so two products may share the latter.
 */
const product = (uniqueId: number, investmentRefId: number, investmentOrder: number, state: eState) => ({
  uniqueId: BigInt(uniqueId),
  identityRefId: 2,
  investmentRefId,
  investmentOrder,
  state,
});

/** Sets the player's products, and blocks the request for them, because the reply would replace this data. */
function own(...info: Init<CmdInvestmentInfo>[]) {
  // Fills the proxy through `postList`, then replaces the request with one that does nothing.
  // Called without arguments, it leaves the player with an empty list, as
  // `InvestmentMainView$empty` needs. The proxy is returned so that callers can look up a product
  // at once.
  const { re } = InvestmentProxy;
  const reply = create(CmdInvestmentListRspMsgSchema, { info, firstFinishFlag: true } as object);
  re.postList(reply);
  re.send1650 = async () => {};
  return re;
}

/**
 * Sets five products: the first is in the `listing` state, the others in `endOfProject` with
 * different ending information. `CombineDialog` looks up id 2 and `CompleteDialog` id 3, so keep
 * those ids. For product 2, the next message to player 101 is possible a quarter of an hour from
 * now.
 */
const products = () =>
  own(
    { baseInfo: product(1, 1, 2, listing) },
    {
      baseInfo: product(2, 5, 5, endOfProject),
      endingInfo: {
        worldFlag: true,
        guildFlag: true,
        Infos: [{ playerId: 101, nextSendToPlayerTime: BigInt(TimerUtils.serverTime + Hour / 4) }],
      },
    },
    { baseInfo: product(3, 3, 3, endOfProject) },
    { baseInfo: product(4, 2, 4, endOfProject), endingInfo: { guildFlag: true } },
    { baseInfo: product(5, 4, 1, endOfProject) },
  );

/** Result of selling a product together with a friend: the products of both players, and the rewards. */
const sale = {
  myInvestment: product(1, 1, 3, endOfProject),
  targetInfo: {
    playerId: 101,
    nickname: '盛一篮',
    friend: true,
    guildId: 0n,
    robotRefId: 0,
    baseInfo: product(2, 5, 5, endOfProject),
  },
  reward: [
    { itemRefId: eItem.DOLLAR, count: 8_800n },
    { itemRefId: eItem.OLD_CITY_ITEM2, count: 3n },
    { itemRefId: eItem.ZhaoMuQuan, count: 1n },
  ],
  specialReward: [{ itemRefId: eItem.GOLD, count: 480n }],
  targetReward: [{ itemRefId: eItem.DIAMONDS, count: 30n }],
  extReward: [{ itemRefId: eItem.DOLLAR, count: 880n }],
};

export const InvestmentMainView = () => undefined;
export const InvestmentMainView$products = () => {
  products();
  return TabArgs.create({ tabIndex: 1 });
};
export const InvestmentMainView$empty = () => {
  own();
  return TabArgs.create({ tabIndex: 1 });
};
export const InvestmentStepMainMediator = () => {
  // Shows a product after 9 injections without the automatic flag. The `$amber` variant uses
  // another product, with 17 injections and the flag set.
  own({ baseInfo: product(1, 1, 3, capitalInjection), injectionInfo: { injectionTimes: 9 } });
};
export const InvestmentStepMainMediator$amber = () => {
  own({ baseInfo: product(1, 5, 5, capitalInjection), injectionInfo: { injectionTimes: 17, autoFlag: true } });
};
export const InvestmentListOverviewDialog = () => undefined;
export const InvestmentAutoSetting = () => undefined;
export const InvestmentAutoSettle = () => {
  const { re } = InvestmentProxy;
  const base = product(1, 1, 3, endOfProject);
  // One result for each of four outcomes, so the dialog draws every kind of row used here. Both
  // successes share the same product, and the joint one takes its partner and rewards from `sale`.
  const results: Init<CmdInvestmentQuickResult>[] = [
    { resultType: Result.Quick_Result_Type_Not_Project },
    { resultType: Result.Quick_Result_Type_Success, investmentInfo: { baseInfo: base }, publishType: [1, 2] },
    {
      resultType: Result.Quick_Result_Type_Success_Coop,
      investmentInfo: { baseInfo: base },
      reward: sale.reward,
      targetBaseInfo: sale.targetInfo.baseInfo,
      targetNickName: '盛一篮',
    },
    { resultType: Result.Quick_Result_Type_Not_Enough_Refresh },
  ];
  const reply = create(CmdInvestmentQuickStartRspMsgSchema, { results } as object);
  // Nothing happens until the dialog sends its request. The answer then follows after a delay of
  // 300 instead of within the same call, and it carries just the list of results, not the whole
  // reply.
  re.send1674 = async () => {
    timer.once(300, re, () => re.sendNotification(CmdCode.InvestmentQuickStart, reply.results));
  };
};
/**
 * `products()` must run before the lookup, because it puts product 2 into the proxy.
 */
export const CombineDialog = () => [products().getInvestmentInfoVO(2)];
export const CombineDialog$friends = () => {
  const { personality: playerPersonality } = GlobalData.player;
  const friends = ['盛一篮', '温小炉', '名字很长很长的一位掌柜'].map((nickname, index) => {
    // Friends get ids 101 to 103 and borrow the player's own personality, so their pictures use
    // values that the player already has.
    const baseInfo = { playerId: 101 + index, nickname, playerPersonality };
    return FriendInfo.parse(create(CmdFriendInfoVOSchema, { baseInfo } as object));
  });
  // Replaces the method on the shared proxy, so whoever asks for the friend list later also gets
  // these three.
  FriendProxy.re.getFriendList = () => friends;
  // The dialog opens after this function returns, so the tab is selected from a timer. Index 2 is
  // the third tab. If the dialog isn't open yet, the tab stays as it is.
  timer.once(100, FriendProxy.re, () => {
    const view = ViewMgr.it.getMediator('CombineDialog')?.view as CombineDialogUI | undefined;
    if (view) view.tab.selectedIndex = 2;
  });
  return CombineDialog();
};
export const CompleteDialog = () => [products().getInvestmentInfoVO(3)];
export const InviteDialog = () => {
  products();
  const { personality: playerPersonality } = GlobalData.player;
  return { nickname: '盛一篮', playerPersonality, friend: true, guildId: 0n, playerId: 101, serverId: 1 };
};
/** Adds invitations from other players who want to sell a product together with the player. */
const invited = () => {
  // The player's own products are set first, because an invitation needs a product to be combined
  // with.
  products();
  const { re } = InvestmentProxy;
  const invitedTime = BigInt(TimerUtils.serverTime - Hour / 4);
  // Each invitation is built from its order. For example, order 4 is player 104, not a friend,
  // with product 14 of kind 4 and `investmentOrder` 2. The first two senders are friends and the
  // last two aren't.
  const inviteds = [1, 2, 3, 4].map((order) => ({
    playerId: 100 + order,
    nickname: ['盛一篮', '温小炉', '祝灯儿', '名字很长很长的一位掌柜'][order - 1],
    friend: order < 3,
    invitedTime,
    baseInfo: product(10 + order, order, 6 - order, endOfProject),
  }));
  const reply = create(CmdInvestmentPersonalInvitedRspMsgSchema, { inviteds } as object);
  // The invitations reach the proxy only when a screen requests them. Each request posts the same
  // reply again.
  re.send1668 = async () => re.postInvitations(reply);
};
export const ApplyDialog = invited;
export const ApplyDialog$empty = () => undefined;
export const SelectCombineDialog = () => {
  // The number returned below equals the product id of the second invitation, 10 + 2, so it
  // depends on how `invited` numbers its products.
  invited();
  return 12;
};
export const SuccessDialog = () => sale;
