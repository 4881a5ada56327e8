/** Sample data with which `npm run shot` draws alerts, and short messages that appear over the screen for a moment. */
import { NotifyName } from '../../src/core/defs/NotifyName';
import { sleep } from '../../src/core/util/sleep';
import { toAlertArgs } from '../../src/mg/view/tips/alertArgs';
import { UIHelper } from '../../src/mg/view/tips/UIHelper';

/**
 * Passed where a dialog's arguments include a callback; running it has no effect.
 */
const nothing = () => {};

export const CommonAlertDialog = () =>
  toAlertArgs({ content: '遣散后，<font color="#ee423f">伙计身上的物件</font>会退回行囊。<br>确定要遣散吗？' });

export const CommonAlertDialog$single = () =>
  toAlertArgs({ content: '您的账号已在别处登录。', isSingleBtn: true, confirmTitle: '重新登录' });

/**
 * There is no `content` here: the message comes as three parts in `ext`, a text, the path of a
 * picture and the text after it.
 */
export const CommonAlertDialog$buy = () =>
  toAlertArgs({ from: NotifyName.DIAMOND_BUY, ext: ['是否花费', 'ui/item/100002.png', '100进行一次许愿'] });

export const CommonAlertDialog$cost = () =>
  toAlertArgs({
    content: '要请说书先生再讲一回吗？',
    from: NotifyName.COST_ITEM,
    ext: ['消耗：', 'ui/item/100001.png', '*500'],
  });

/**
 * The sentence is repeated four times, which gives a much longer text than in the other alerts.
 */
export const CommonAlertDialog$long = () =>
  toAlertArgs({
    content: '商会解散后，会中仓库、会徽与历年账册尽数封存，会友各自散去，不可再聚。'.repeat(4),
    title: '解散商会',
  });

export const CommonAlertTopDialog = () => ['网络不通畅，请重试', nothing];

export const CommonTimerAlertDialog = () => ['账号注销后无法找回，请仔细阅读后再作决定。', nothing, nothing, '', '', 5];

export const UIHelper$tips = async () => {
  UIHelper.showTips('铺子今日进账<font color="#ffdd53">3.2万</font>');
  UIHelper.showTips('门客已入住东厢房');
  UIHelper.showTips('今日拜访次数已用尽，明日辰时再来与掌柜叙旧，顺路带一壶好茶，莫要空手而归');
  UIHelper.showTopTips('商会宴席即将开始');
  UIHelper.showMoneyTips('铜钱 +12.5万');
  // The calls above don't wait for each other. This keeps the promise pending for one more second,
  // so code that awaits the sample continues only after that time.
  await sleep(1000);
};

export const UIHelper$pop = async () => {
  UIHelper.showTips('身份晋升为<font color="#ffdd53">大掌柜</font>', 1);
  UIHelper.showBlessLottery('财运亨通，好事成双');
  await sleep(600);
};
