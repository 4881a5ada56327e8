/** The recharge screen's page of packs with limits. */
import { Second } from '../../../core/defs/Constants';
import { eFnId } from '../../../core/defs/eFnId';
import { Lang } from '../../../core/text/Lang';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { timer } from '../../../engine';
import { DyLimitBuyGiftViewUI } from '../../../gen/ui/ui/limitBuyGift/DyLimitBuyGiftViewUI';
import { BaseActivitySubMediator } from '../../../mg/view/common/BaseActivitySubMediator';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { DyLimitBuyGiftProxy } from '../../../model/limitBuyGift/DyLimitBuyGiftProxy';
import type { DyLimitBuyGiftVO } from '../../../model/limitBuyGift/DyLimitBuyGiftVO';
import { CmdEnumActivityType } from '../../../runtime/net/protocol/enums';
import { GiftTabs, giftNews } from './GiftTabs';

const MONTHLY_TAB = 1;

/** The heading of each tab; one has a picture behind it. */
const titles = ['cz_txt_xg1', 'monthlyLb', 'cz_txt_zsxg', 'weeklyLb1'];

export class DyLimitBuyGiftView extends BaseActivitySubMediator<DyLimitBuyGiftViewUI> {
  static override readonly NAME = 'DyLimitBuyGiftView';
  static readonly fnId = eFnId.dyLimitBuyGift;

  private state: DyLimitBuyGiftVO | null = null;
  private tabs: GiftTabs | null = null;

  override getActivityType() {
    return CmdEnumActivityType.LimitBuyGiftActivity;
  }

  override getActivityId() {
    return this.state?.activityId ?? '';
  }

  override init() {
    this.setViewComponent(new DyLimitBuyGiftViewUI());
  }

  override onInitUI() {
    const { re } = DyLimitBuyGiftProxy;
    const activityId = this.getArgs<string | null>();
    this.state = activityId ? re.getDyLimitBuyGiftVO(activityId) : re.findFirstOpenActivity();
    if (!this.state) {
      UIHelper.showTips(Lang.p510);
      this.owner.destroy();
      return;
    }
    this.tabs = new GiftTabs(this.view, this.state);
    timer.loop(Second, this, this.showTitle);
    this.showTitle();
    re.sendLimitBuyGiftInfo(this.state.activityId);
  }

  override onClose() {
    timer.clearAll(this);
    this.state = this.tabs = null;
  }

  /** Also follows the chosen tab. */
  private showTitle() {
    const { imgTitle, imgTitleBg, lbReset } = this.view;
    const tab = this.tabs?.tab ?? 0;
    imgTitle.skin = `single/recharge/${titles[tab] ?? titles[0]}.png`;
    imgTitleBg.skin = tab === MONTHLY_TAB ? 'ui/limitBuyGift/cz_txtbg_02.png' : '';
    lbReset.text = tab === MONTHLY_TAB ? Lang.y102 + TimerUtils.leftTime(nextMonth() - TimerUtils.serverTime) : '';
  }

  override listNotificationInterests() {
    return giftNews;
  }

  override handleNotification() {
    this.tabs?.show();
  }
}

/** The midnight that begins it in the server's zone. */
function nextMonth() {
  const [year, month] = TimerUtils.timeFormat(TimerUtils.serverTime, 'yyyy-MM').split('-').map(Number);
  const [nextYear, next] = month === 12 ? [year + 1, 1] : [year, month + 1];
  return TimerUtils.getTimeByStr(`${nextYear}-${next}-1`);
}
