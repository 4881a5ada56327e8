/**
 * Data tables of sharing and invitations (每日分享, 邀请好友), and of rewards (专属礼包) for using the app that hosts the game: for
 * example, for subscribing to its messages.
 */
import type { ConstantRef as Constant } from '../../src/core/config/ConstantRefMgr';
import type { GetAwayRef as Jump } from '../../src/core/config/GetAwayRefMgr';
import type { ResultCodeRef as Result } from '../../src/core/config/ResultCodeRefMgr';
import type { SystemDescRef as Rules } from '../../src/core/config/SystemDescRefMgr';
import { eFnId } from '../../src/core/defs/eFnId';
import { eGetWay } from '../../src/core/defs/eGetWay';
import { eSysType } from '../../src/core/defs/eSysType';
import { WxRewardType } from '../../src/core/defs/WxRewardType';
import type { WxRewardRef as HostReward } from '../../src/model/wxFunction/WxRewardRefMgr';
import type { ShareConfigRef as Share, ShareTaskRef as Task } from '../../src/model/wxShare/shareTables';
import { CmdShareType } from '../../src/runtime/net/protocol/enums';
import { PlayerIdentityRef } from './PlayerIdentityRef';
import { event, stands } from './support/functions';

/**
 * Keys written after `...event` win over the same keys in it, so the spread has to stay first.
 * Each `getWayRefId` names a row of `GetAwayRef`, whose `jumpClass` leads back to the same
 * function id.
 */
export const FunctionOpenRef = [
  stands(eFnId.WxFriendShare, {
    ...event,
    name: '邀请好友',
    icon: 'inviteFriend',
    order: 1,
    getWayRefId: eGetWay.WxFriendShare,
  }),
  // Invitation screen that some host apps have instead of `WxFriendShare`. Its badge (red dot) appears on the same
  // icon.
  stands(eFnId.NativeFriendShare, { name: '邀请好友', parentId: eFnId.WxFriendShare }),
  stands(eFnId.WxDayShare, {
    ...event,
    name: '每日分享',
    icon: 'dayShare',
    order: 2,
    getWayRefId: eGetWay.WxDayShare,
  }),
  stands(eFnId.WxSubscribe, {
    ...event,
    name: '专属礼包',
    icon: 'hostGift',
    order: 3,
    getWayRefId: eGetWay.WxSubscribe,
  }),
  stands(eFnId.WxAddDesktop),
  stands(eFnId.WxAddApplets),
  stands(eFnId.WxBindPhone),
];

/**
 * A new link needs the same pair of ids here and in `FunctionOpenRef`, or the two tables no longer
 * point at each other.
 */
export const GetAwayRef: Jump[] = [
  { id: eGetWay.WxDayShare, name: '每日分享', jumpClass: eFnId.WxDayShare, showJump: 1 },
  { id: eGetWay.WxFriendShare, name: '邀请好友', jumpClass: eFnId.WxFriendShare, showJump: 1 },
  { id: eGetWay.NativeFriendShare, name: '邀请好友', jumpClass: eFnId.NativeFriendShare, showJump: 1 },
  { id: eGetWay.WxSubscribe, name: '专属礼包', jumpClass: eFnId.WxSubscribe, showJump: 1 },
];

/**
 * Lists are stored as JSON text: a `count` of 2 gives `["share_1","share_2"]` as `imgId`.
 * Numbering starts at 1 in each call, so all kinds of sharing use `share_1`, and replacing that
 * picture changes all of them. The number of titles may differ from `count`.
 */
const pictures = (titles: readonly string[], count: number) => ({
  title: JSON.stringify(titles),
  imgId: JSON.stringify(Array.from({ length: count }, (_, index) => `share_${index + 1}`)),
  imgUrl: JSON.stringify(Array.from({ length: count }, (_, index) => `single/wxShare/share_${index + 1}.jpg`)),
});

export const ShareConfigRef: Share[] = [
  {
    refId: CmdShareType.DailyShare,
    shareCount: 3,
    CDTime: 600,
    reward: '1_100002_10,1_100005_200',
    ...pictures(['我的铺子今日开张，来坐坐？'], 2),
  },
  {
    refId: CmdShareType.FriendShare,
    shareCount: 5,
    CDTime: 60,
    reward: '',
    ...pictures(['掌柜缺个合伙人，就等你了！'], 1),
  },
  {
    refId: CmdShareType.NewGetShare,
    shareCount: 3,
    CDTime: 0,
    reward: '1_100002_10',
    ...pictures(['快看我得了什么！', '今日遇见一位有缘人。', '我家添了一只灵宠！'], 3),
  },
];

/**
 * Gives undefined for an id without a row, and the task texts below would then contain the word
 * "undefined". The texts are built while this module loads, so `PlayerIdentityRef` has to be
 * filled by then.
 */
const rank = (id: number) => PlayerIdentityRef.find(({ identityRefId }) => identityRefId === id)?.name;

/**
 * Rewards for what invited friends achieve. `category` is 1 for merchant rank, 2 for income and 3 for VIP level.
 * `count` friends have to reach `need`.
 */
const tasks: readonly (readonly [category: number, need: number, count: number, desc: string, reward: string])[] = [
  [1, 2, 1, `1位好友的身份达到${rank(2)}`, '1_100002_30'],
  [1, 2, 3, `3位好友的身份达到${rank(2)}`, '1_200118_1,1_100002_50'],
  [1, 3, 1, `1位好友的身份达到${rank(3)}`, '1_200011_2,1_100002_50'],
  [1, 3, 3, `3位好友的身份达到${rank(3)}`, '1_200118_2,1_100002_100'],
  [2, 500, 1, '1位好友每分钟赚500铜钱', '1_100005_500'],
  [2, 2000, 1, '1位好友每分钟赚2000铜钱', '1_100005_1000,1_100002_30'],
  [2, 2000, 3, '3位好友每分钟赚2000铜钱', '1_200118_2,1_100002_100'],
  [3, 1, 1, '1位好友的VIP达到1级', '1_100002_50'],
  [3, 3, 1, '1位好友的VIP达到3级', '1_200118_2,1_100002_100'],
];

/**
 * Ids come from the position in `tasks`: the fifth row, 500 copper coins per minute, gets `refId`
 * 5. Inserting or moving a row renumbers those after it, so add new tasks at the end to keep
 * existing ids.
 */
export const ShareTaskRef: Task[] = tasks.map(([category, need, count, desc, reward], index) => ({
  refId: index + 1,
  category,
  need,
  count,
  desc,
  reward,
}));

/**
 * Unlike the tasks above, these rows take their ids from an enum, so their order can change
 * freely. A comma separates the stacks of a reward.
 */
export const WxRewardRef: HostReward[] = [
  { refId: WxRewardType.subscribe, reward: '1_100002_50,1_200118_1' },
  { refId: WxRewardType.addDesktop, reward: '1_100002_50,1_200011_2' },
  { refId: WxRewardType.addApplets, reward: '1_100002_50,1_200002_10' },
  { refId: WxRewardType.bindPhone, reward: '1_100002_200' },
];

/**
 * Values are text even where they hold a number, such as the level '15'.
 */
export const ConstantRef: Constant[] = [
  { refId: 'nativeInviteLv', value: '15' },
  { refId: 'nativeInviteReward', value: '1_100002_100,1_200118_1,1_200011_2' },
];

/**
 * Speaks to the invited player: the gifts that it promises to the friend are the rewards in
 * `ShareTaskRef`.
 */
export const SystemDescRef: Rules[] = [
  { refId: eSysType.wxShare, desc: '你的好友邀你一起开铺子！进城之后，你每有长进，好友也会收到一份谢礼。' },
];

/**
 * Code 2521 is about sharing too soon, and the others are about entering an invitation code: it is
 * unknown, an inviter is already set, the player's level is too high, or the code is the player's
 * own.
 */
export const ResultCodeRef: Result[] = [
  { refId: 2521, tip: '刚刚分享过，请稍后再来' },
  { refId: 2522, tip: '邀请码不存在' },
  { refId: 2523, tip: '已经绑定过邀请人了' },
  { refId: 2524, tip: '等级太高，不可绑定邀请人了' },
  { refId: 2525, tip: '不可填入自己的邀请码' },
];
