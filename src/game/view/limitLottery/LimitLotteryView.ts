/**
 * Screen with the prizes for throwing rings into the magpie tree (鹊桥许愿), and a character who wears the suit that can be
 * won. Buttons open the activity's tasks, and a dialog where players exchange pearls for rewards.
 */
import { ClothingSuitRefMgr } from '../../../core/config/ClothingSuitRefMgr';
import { eItem } from '../../../core/defs/eItem';
import { Lang } from '../../../core/text/Lang';
import { NodeEvent, type PointerEvent } from '../../../engine';
import { onAny } from '../../../framework/Mediator';
import { RPMgr } from '../../../framework/RPMgr';
import { LimitLotteryViewUI } from '../../../gen/ui/ui/limitLottery/LimitLotteryViewUI';
import { closeWithActivity } from '../../../mg/view/common/closeWithActivity';
import { opens } from '../../../mg/view/common/opens';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { DressHelper } from '../../../model/dress/DressHelper';
import { DressUtil } from '../../../model/dress/DressUtil';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { BeMgr } from '../../../runtime/be/BeMgr';
import { BeTransVO } from '../../../runtime/be/BeTransVO';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { listGoods } from '../item/item/listGoods';
import { LimitLotteryScreen } from './LimitLotteryScreen';
import { limitLotteryCtrl } from './limitLotteryCtrl';

/**
 * Presents the prizes and the suit, and links to the activity's other screens. Nearly everything
 * is filled once in `onInitUI()` from the activity's settings and prize pool; afterwards server
 * messages change nothing but the badge on the task button. The way to the tree depends on whether
 * that screen is already open, because the tree's screen has a button that leads here.
 */
const TREE = 'LimitLotteryTreeView';

export class LimitLotteryView extends LimitLotteryScreen<LimitLotteryViewUI> {
  static override readonly NAME = 'LimitLotteryView';
  override readonly layout = LimitLotteryViewUI;

  override onInitUI() {
    const { view, state } = this;
    const settings = state.getLimitLotteryConfigRef();
    // The suit, the odds and the model all come from the settings, so without them there is
    // nothing to show and the screen closes.
    if (!settings) return this.autoClose(0);
    view.viewRes.dataSource = eItem.LimitLotteryPearl;
    closeWithActivity(this, this.getActivityId());
    view.btnOdds.on(NodeEvent.Tap, this, () => UIHelper.showDescView(Lang.z8, settings.odds));
    view.btnSuit.on(NodeEvent.Tap, this, ({ target }: PointerEvent) => {
      // The transition from the tapped button is registered before the call that opens the suit's
      // details.
      BeMgr.it.bindView('DressSuitUpgradeView', BeTransVO.create(target));
      DressUtil.openDressSuitDetailView(settings.suitRefId, LimitLotteryView.NAME);
    });
    opens(view.btnExchange, 'LimitLotteryActivityExchangeDialog');
    opens(view.btnTask, 'LimitLotteryActivityTaskDialog');
    view.btnWish.on(NodeEvent.Tap, this, this.toTree);
    // A suit without a row gives an empty list of clothes, so the background is still set.
    const clothes = ClothingSuitRefMgr.it.getClothingSuitRefById(settings.suitRefId)?.clothingRefIds ?? [];
    this.setFemaleBg(clothes, view.getChildIndex(view.boxPage));
    DressHelper.putModelWithSuit(view.boxModel, settings.suitRefId);
    // One reward can hold several items, and `flatMap()` puts them all into a single list: two
    // pool rows with one and three items give four prizes.
    const prizes = state.getLimitLotteryPoolRefs().flatMap(({ reward }) => ItemUtils.design2itemList(reward));
    listGoods(view.list, prizes);
    this.showBadges();
  }

  /**
   * Returns to the screen with the magpie tree, into which players throw rings to win clothes. Opens that screen if it
   * isn't open yet.
   */
  private toTree() {
    // If the player came from the tree, closing this screen is enough to show it again, and
    // pushing it would open it a second time. If this screen was opened in another way, the tree
    // is pushed after the close.
    const isBelow = !!ViewMgr.it.getMediator(TREE);
    this.destroy();
    if (!isBelow) ViewMgr.it.pushByName(TREE);
  }

  private showBadges() {
    RPMgr.setIcon(limitLotteryCtrl.checkRed(), this.view.btnTask);
  }

  /**
   * These messages can change whether a task or pack needs attention. The prizes and the suit
   * aren't drawn again, so the model and the list stay as they are.
   */
  protected override readonly reactions = onAny(
    [
      CmdCode.LimitLotteryInfo,
      CmdCode.LimitLotteryTaskBc,
      CmdCode.LimitLotteryTaskReward,
      CmdCode.LimitLotteryBuy,
      CmdCode.LimitLotteryVipExpChangeBc,
    ],
    () => this.showBadges(),
  );
}
