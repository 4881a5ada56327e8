/** Page of the top-up screen that sells limited packs (限购礼包). Each pack can be bought only a few times. */
import { eFnId } from '../../../core/defs/eFnId';
import { Lang } from '../../../core/text/Lang';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { onAny } from '../../../framework/Mediator';
import { DyLimitBuyGiftViewUI } from '../../../gen/ui/ui/limitBuyGift/DyLimitBuyGiftViewUI';
import { DyLimitBuyGiftProxy } from '../../../model/limitBuyGift/DyLimitBuyGiftProxy';
import type { DyLimitBuyGiftVO } from '../../../model/limitBuyGift/DyLimitBuyGiftVO';
import { CmdEnumActivityType } from '../../../runtime/net/protocol/enums';
import { PackPage } from '../activity/PackPage';
import { countDown } from '../common/countDown';
import { GiftTabs, giftNews } from './GiftTabs';

const MONTHLY_TAB = 1;

/** Name of the title picture of each tab. */
const titles = ['cz_txt_xg1', 'monthlyLb', 'cz_txt_zsxg', 'weeklyLb1'];

export class DyLimitBuyGiftView extends PackPage<DyLimitBuyGiftViewUI, DyLimitBuyGiftVO> {
  static override readonly NAME = 'DyLimitBuyGiftView';
  static readonly fnId = eFnId.dyLimitBuyGift;
  override readonly layout = DyLimitBuyGiftViewUI;
  protected override readonly proxy = DyLimitBuyGiftProxy.re;
  private tab = 0;

  override getActivityType() {
    return CmdEnumActivityType.LimitBuyGiftActivity;
  }

  /** Creates the tabs. When the server has replied, `refresh()` shows the packs. */
  protected override build(state: DyLimitBuyGiftVO) {
    this.showTitle();
    return new GiftTabs(this.view, state, this.tab, (tab) => {
      this.tab = tab;
      this.showTitle();
    });
  }

  private showTitle() {
    const { tab, view } = this;
    const { imgTitle, imgTitleBg, lbReset } = view;
    imgTitle.skin = `single/recharge/${titles[tab] ?? titles[0]}.png`;
    imgTitleBg.skin = tab === MONTHLY_TAB ? 'ui/limitBuyGift/cz_txtbg_02.png' : '';
    const end = tab === MONTHLY_TAB ? nextMonth : 0;
    countDown(lbReset, end, '', (left) => Lang.y102 + TimerUtils.leftTime(left));
  }

  protected override readonly reactions = onAny(giftNews, () => this.refresh());
}

/** Returns the time when the next month begins in the server's time zone. */
function nextMonth() {
  const [year, month] = TimerUtils.timeFormat(TimerUtils.serverTime, 'yyyy-MM').split('-').map(Number);
  const [nextYear, next] = month === 12 ? [year + 1, 1] : [year, month + 1];
  return TimerUtils.getTimeByStr(`${nextYear}-${next}-1`);
}
