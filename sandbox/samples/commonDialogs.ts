/** Sample data with which `npm run shot` draws the dialogs that all features share, such as help and rewards. */
import { ItemVO } from '../../src/model/item/ItemVO';
import { someStacks } from './support/stacks';

/** Things that `npm run shot -- --tour` must not report as faults when it checks these screens. */
export const meant = {
  // Rewards cover the middle of the background on purpose: a tap on its edges closes these dialogs.
  ItemRewardDialog: { covered: ['boxBgClose', 'boxClose'] },
  PetLotteryDetailDialog: { covered: ['boxBgClose'] },
  TalentRecruitRewardDialog: { covered: ['boxBgClose', 'boxClose'] },
};

const nothing = () => {};

export const CommonHelpDialog = () => [10, '', '商会说明', false];
export const CommonHelpDialog$long = () => {
  const section = (_: unknown, index: number) =>
    `第${index + 1}条_每日辰时开市，酉时收市，逾时不候。_入市者须持牌照，牌照可在牙行领取，每旬更换一次。`;
  return [0, Array.from({ length: 8 }, section).join('<br><br>'), '市集规矩', false];
};
export const CommonHelpDialog$agreement = () => [1003, '', '用户协议', true, true];

export const GetWayDescDialog = () => [
  [3, 32],
  '旬日之内，各家铺子比拼进账，<font color="#b23a22">进账最多者</font>得牌匾一块。多聘门客、常去市集，进账自然水涨船高。',
  '商战攻略',
];

export const AttrSimpleDialog = () => [
  { name: '经营力', value: 3200 },
  { name: '武力', value: 180 },
  { name: '暴击', value: 1250, percent: true },
  { name: '增伤', value: 10_000, percent: true },
];

export const ItemRewardDialog = () => [someStacks(3), null, null, true];
export const ItemRewardDialog$many = () => [someStacks(18), null, null, true, '额外获得：会徽一枚'];
export const ItemRewardExtraDialog = () => [
  someStacks(5),
  nothing,
  someStacks(3),
  '首次通关奖励',
  '再来一次',
  false,
  'VIP经验 +20',
];
export const ItemRewardExtraDialog$ticket = () => [someStacks(2), nothing, [], '', '再抽十次', true];

export const ItemPreviewDialog = () => [someStacks(10), '宝箱内含'];
export const ItemPreviewCheckDialog = () => [someStacks(22)];
export const CommonRewardPreviewDialog = () => ({
  desc: '每次宣传均有可能获得以下奖励',
  itemList: someStacks(6),
  double: true,
});

export const CommonBuyConfirmDialog2 = () => [
  new ItemVO(200011, 1),
  new ItemVO(100002, 20),
  nothing,
  null,
  99,
  true,
  '兑换数量',
];
export const CommonBuyPackConfirmDialog = () => ['购买红木书架', '1_100002_300', nothing];
export const SoulmateMeetConfirmDialog = () => [new ItemVO(100002, 50), nothing];
export const CommonCustomDialog = () => ['今日铺子打烊得早，要不要去夜市走走？', '夜市', nothing];

/** Shows a game picture in the dialog for web pages, because this works without an internet connection. */
export const WebviewDialog = () => `${location.origin}/res/ui/bg/garden.jpg`;
export const CommonBuySelectDialog = () => [200011, 100022];

export const TalentAppointmentDispatchDialog = () => [() => [], () => {}];
