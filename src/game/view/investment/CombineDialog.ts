/** Dialog where the player finds a partner for a product that they have developed, so that it can be sold. */
import { CGuideUid } from '../../../core/defs/CGuideUid';
import { Second } from '../../../core/defs/Constants';
import { eFnId } from '../../../core/defs/eFnId';
import { elistType } from '../../../core/defs/elistType';
import { Lang } from '../../../core/text/Lang';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { Handler, NodeEvent, timer } from '../../../engine';
import { onAny, type Reactions } from '../../../framework/Mediator';
import { CombineDialogUI } from '../../../gen/ui/ui/investment/CombineDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { EmptyTip } from '../../../mg/view/common/EmptyTip';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { FriendProxy } from '../../../model/friend/FriendProxy';
import type { InvestmentInfoVO } from '../../../model/investment/InvestmentInfoVO';
import { InvestmentProxy } from '../../../model/investment/InvestmentProxy';
import { InvestmentUtils } from '../../../model/investment/InvestmentUtils';
import { GlobalData } from '../../../model/player/GlobalData';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { listGoods } from '../item/item/listGoods';
import { CombineItem } from './item/CombineItem';
import { InvestmenFriendItem } from './item/InvestmenFriendItem';
import { bonusText } from './item/showPartner';

/**
 * Offers one product to possible partners on three tabs: the whole server, the guild and friends.
 * The dialog keeps only the product's ID and looks the product up again for each use, so that it
 * sees the proxy's current state. choose() switches the tab and refills the list; server messages
 * run it again for the same tab, or close the dialog once the product has a partner. publish() and
 * inviteAll() send the offers, and both leave early if the product is gone.
 */
declare global {
  interface ScreenArgs {
    /** Finished product. To sell it, the player needs another player as a partner. */
    CombineDialog: readonly [InvestmentInfoVO];
  }
}

/**
 * Tab indexes, which must match the order of the tabs in the layout.
 */
const [SERVER, GUILD, FRIENDS] = [0, 1, 2];

export class CombineDialog extends BaseMediator<CombineDialogUI> {
  static override readonly NAME = 'CombineDialog';
  static override readonly fnId = eFnId.investor;
  override readonly layout = CombineDialogUI;

  private productId = 0;
  private index = SERVER;

  override onInitUI() {
    const { view } = this;
    const [{ baseInfo }] = this.getArgs<'CombineDialog'>();
    this.productId = baseInfo.uniqueId;
    view.viewCard.setData(baseInfo);
    listGoods(view.uiReward, InvestmentUtils.rewardsOf(baseInfo));
    view.lblAdd1.text = bonusText(true);
    view.lblAdd.text = `+${InvestmentUtils.bonus('Friend')}%`;
    view.lblAdd2.text = `+${InvestmentUtils.bonus('Guild')}%`;
    view.btnFullService.on(NodeEvent.Tap, this, () => this.publish(elistType.server));
    view.btnGuild.on(NodeEvent.Tap, this, () => this.publish(elistType.guild));
    view.btnFriend.on(NodeEvent.Tap, this, this.inviteAll);
    view.btnRefresh.on(NodeEvent.Tap, this, () => void InvestmentProxy.re.send1651());
    // Choosing the current tab again is ignored. This also covers choose() setting the tab back
    // when it refuses to open the guild tab.
    view.tab.selectHandler = Handler.build(this, (index: number) => index !== this.index && this.choose(index));
    view.tab.selectedIndex = SERVER;
    // index starts as SERVER, so the handler ignores the selection above, and the first tab has to
    // be opened directly.
    this.choose(SERVER);
    void this.ask();
  }

  /**
   * Sends the second request only after the first has been answered. If the first fails, the
   * second isn't sent.
   */
  private async ask() {
    await InvestmentProxy.re.send1650();
    await InvestmentProxy.re.send1651();
  }

  override collectGuideNode() {
    this.setGuideUI(CGuideUid.uid81, () => this.view.tab.items[GUILD] ?? null);
    // Looks the cell up when the guide asks for it, because the list may still be empty when the
    // dialog opens.
    this.setGuideUI(CGuideUid.uid82, () => (this.view.list.cells[0] as CombineItem | undefined)?.btnInvitation ?? null);
  }

  override onClose() {
    // Without this, the refresh countdown could go on ticking after the dialog has closed.
    timer.clear(this, this.showRefresh);
    super.onClose();
  }

  protected override readonly reactions: Reactions = {
    [CmdCode.InvestmentListingTogether]: () => this.destroy(),
    ...onAny(
      [
        CmdCode.InvestmentSendInvitation,
        CmdCode.InvestmentInWorld,
        CmdCode.InvestmentCancelInvitation,
        CmdCode.InvestmentInfoBc,
      ],
      () => {
        // Another player may have become the partner meanwhile.
        if (this.product && !InvestmentUtils.isFree(this.product)) this.destroy();
        else this.choose(this.index);
      },
    ),
  };

  private get product() {
    return InvestmentProxy.re.getInvestmentInfoVO(this.productId);
  }

  // ---- possible partners

  private choose(index: number) {
    const { view } = this;
    // Number() makes a guild ID of '0' count as no guild, although that text would pass a plain
    // truth check.
    if (index === GUILD && !Number(GlobalData.player.guildId)) {
      view.tab.selectedIndex = this.index;
      return UIHelper.showTips(Lang.w76);
    }
    this.index = index;
    view.boxFriend.visible = view.btnFriend.visible = index === FRIENDS;
    view.boxAdd1.visible = index !== FRIENDS;
    view.boxGuild.visible = view.btnGuild.visible = index === GUILD;
    view.lblTip.visible = view.btnFullService.visible = index === SERVER;
    view.btnRefresh.visible = index !== FRIENDS;
    // The loop starts before the direct call of showRefresh(), because that call ends the loop if
    // no time is left. The other way round, it would tick once more for nothing.
    timer.loop(Second, this, this.showRefresh);
    this.showRefresh();
    this.showPeople();
  }

  private showPeople() {
    const { list } = this.view;
    const isFriends = this.index === FRIENDS;
    const { re } = InvestmentProxy;
    list.itemRender = isFriends ? InvestmenFriendItem : CombineItem;
    list.renderHandler = (cell: CombineItem | InvestmenFriendItem) => this.product && cell.update(this.productId);
    // Friends with a higher count come first. Sorting a copy leaves the array from getFriendList()
    // in its own order.
    const friends = () =>
      [...FriendProxy.re.getFriendList()].sort((a, b) => re.getCount(b.playerId) - re.getCount(a.playerId));
    list.array = isFriends ? friends() : re.getWorldInfoVOs(this.index === GUILD);
    EmptyTip.checkTip(isFriends && !list.length, Lang.w75, list);
  }

  private showRefresh() {
    const { btnRefresh } = this.view;
    // With 12.7 seconds left, the button shows 12. In the last second it shows 0 and stays
    // disabled until the time has passed.
    const left = (InvestmentProxy.re.nextRefreshWorldTime - TimerUtils.serverTime) / Second;
    btnRefresh.disabled = btnRefresh.gray = left > 0;
    btnRefresh.label = left > 0 ? Math.floor(left) + Lang.p93 : Lang.p237;
    if (left <= 0) timer.clear(this, this.showRefresh);
  }

  // ---- offering the product to others

  private async publish(type: elistType) {
    const { product } = this;
    if (!product) return;
    if (type === elistType.guild && !Number(GlobalData.player.guildId)) return UIHelper.showTips(Lang.Lang.l18);
    const { nextSendToGuildTime, nextSendToWorldTime } = product.endingInfo;
    // Guild and server offers are held back by separate times, so a wait for one doesn't stop the
    // other here.
    const time = type === elistType.guild ? nextSendToGuildTime : nextSendToWorldTime;
    const wait = (time - TimerUtils.serverTime) / Second;
    if (wait > 0) return UIHelper.showTips(Math.round(wait) + Lang.p485);
    await InvestmentProxy.re.send1658(type, this.productId);
    return UIHelper.showTips(Lang.p17);
  }

  /** Invites all friends, except those who already have a valid invitation to this product. */
  private async inviteAll() {
    const { product } = this;
    if (!product) return;
    const friends = FriendProxy.re.getFriendList();
    if (!friends.length) return UIHelper.showTips(Lang.p291);
    // An invitation counts only while its time lies in the future. After that, the friend is
    // invited again.
    const stands = (id: number) =>
      product.endingInfo.Infos.some((one) => one.playerId === id && one.nextSendToPlayerTime > TimerUtils.serverTime);
    const { re } = InvestmentProxy;
    const asked = friends.filter(({ playerId }) => !stands(playerId));
    // Sends the invitations at once, not one after another. The tip below waits for all answers,
    // and a single failure keeps it from showing.
    await Promise.all(asked.map(({ playerId }) => re.send1658(elistType.Friend, this.productId, playerId)));
    return UIHelper.showTips(Lang.p17);
  }
}
