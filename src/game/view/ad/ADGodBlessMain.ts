/**
 * Screen where the player watches advertisements for rewards (财神赐福). Watching several on one day gives extra rewards.
 */
import { eFnId } from '../../../core/defs/eFnId';
import { NotifyName } from '../../../core/defs/NotifyName';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { NodeEvent } from '../../../engine';
import { onAny } from '../../../framework/Mediator';
import { ADGodBlessMainUI } from '../../../gen/ui/ui/ad/ADGodBlessMainUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { ADGodBlessProxy } from '../../../model/ad/ADGodBlessProxy';
import { ADProxy, tellWhy } from '../../../model/ad/ADProxy';
import { AdRefMgr } from '../../../model/ad/AdRefMgr';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { ADGodBlessItem } from './item/ADGodBlessItem';

export class ADGodBlessMain extends BaseMediator<ADGodBlessMainUI> {
  static override readonly NAME = 'ADGodBlessMain';
  static override readonly fnId = eFnId.ADGodBless;
  override readonly layout = ADGodBlessMainUI;

  override onInitUI() {
    this.view.btnWatch.on(NodeEvent.Tap, this, this.watch);
    const [reward] = ItemUtils.design2itemList(GameUtil.getConstantRefValue('ADReward'));
    this.view.itemReward.setData(reward);
    // Draws at once with the data already at hand. The reply to the request below draws the screen
    // again through `reactions`.
    this.refresh();
    ADGodBlessProxy.re.sendAdInfo();
    // This is the badge that `ADGodBlessCtrl` sets after login. Opening the screen turns it off,
    // even if the player watches nothing. The badge for rewards to claim has another path and
    // isn't touched here.
    const badge = RPPathMgr.p2(RPPathMgr.prePath(eFnId.ADGodBless), RPPathMgr.None);
    this.sendNotification(NotifyName.CheckRPToggle, false, badge);
  }

  /**
   * Each of these replies can change the count or the claimed rewards, so the whole screen is
   * drawn again.
   */
  protected override readonly reactions = onAny([CmdCode.AdInfo, CmdCode.AdWatch, CmdCode.AdGetReward], () =>
    this.refresh(),
  );

  private refresh() {
    const { list, lbCount } = this.view;
    const { re } = ADGodBlessProxy;
    const rows = AdRefMgr.it.getAdRefs();
    GameUtil.setList(list, [...rows], ADGodBlessItem);
    // Scrolls to the first reward that the player hasn't received. If all are received,
    // `findIndex` returns -1, and `Math.max` turns this into the top of the list.
    list.scrollTo(
      Math.max(
        0,
        rows.findIndex(({ count }) => !re.isReceive(count)),
      ),
    );
    lbCount.text = `${re.count}/${re.limit}`;
  }

  private watch() {
    const { re } = ADGodBlessProxy;
    // Checked before the advertisement starts, so the player doesn't watch one that can't count
    // any more.
    if (re.limit <= re.count) return UIHelper.showTips(Lang.m65);
    // The server is told only after a successful answer. For any other answer, `tellWhy` gets the
    // result and nothing is sent, so the attempt isn't used up.
    ADProxy.re.play((answer) => {
      if (!answer.success) return tellWhy(answer);
      re.sendAdWatch();
    });
  }
}
