/**
 * Dialog where the spokesman (代言人), the wealthiest player, gives today's red packets (gifts): to friends, to all
 * players and to the guild.
 */
import { Lang } from '../../../core/text/Lang';
import { NodeEvent, type PointerEvent } from '../../../engine';
import { drawsAt } from '../../../framework/Mediator';
import { RPMgr } from '../../../framework/RPMgr';
import { SpokesmanGiveRedBagViewUI } from '../../../gen/ui/ui/spokesman/SpokesmanGiveRedBagViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { GlobalData } from '../../../model/player/GlobalData';
import { SpokesmanProxy } from '../../../model/spokesman/SpokesmanProxy';
import { SpokesmanRefMgr } from '../../../model/spokesman/SpokesmanRefMgr';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { listGoods } from '../item/item/listGoods';
import { spokesmanPath } from './spokesmanCtrl';

/**
 * Gives out red packets in three ways. btnFriends opens a further view, while btnGlobal and
 * btnGuild each describe their packet as an Offer and pass it to handOut, which makes the shared
 * checks and asks for confirmation before sending. The counts are read from infoVO at each tap and
 * each draw, and the dialog keeps no copy. The messages listed in reactions therefore just trigger
 * a new draw.
 */
interface Offer {
  /**
   * Packets of this kind that can still be sent today; 0 or less means none.
   */
  left: number;
  question: string;
  /**
   * Messages for players who aren't the spokesman: `gone` if the red packet has already been sent, otherwise `waits`.
   */
  told: readonly [gone: string, waits: string];
  /**
   * A function, so that building the offer doesn't start the request. handOut calls it after the
   * player confirms.
   */
  send(): Promise<void>;
}

export class SpokesmanGiveRedBagView extends BaseMediator<SpokesmanGiveRedBagViewUI> {
  static override readonly NAME = 'SpokesmanGiveRedBagView';
  override readonly layout = SpokesmanGiveRedBagViewUI;

  override onInitUI() {
    const { view } = this;
    const { re } = SpokesmanProxy;
    // The fixed half of the counter, set once: an exclusiveC of 10 gives "/10". The changing
    // number is in lbCount, which draw updates.
    view.lbMost.text = `/${SpokesmanRefMgr.it.getAllRefs().at(0)?.exclusiveC ?? 0}`;
    RPMgr.setNode(view.btnFriends, spokesmanPath('rp'));
    RPMgr.setNode(view.btnGlobal, spokesmanPath('global'));
    RPMgr.setNode(view.btnGuild, spokesmanPath('guild'));
    view.btnFriends.on(NodeEvent.Tap, this, (event: PointerEvent) => {
      if (re.infoVO.dailyRPCount <= 0) UIHelper.showTips(Lang.z18);
      else ViewMgr.it.pushFrom(event.target, 'SpokesmanRedBagDetailView');
    });
    // The offer is built anew at each tap, so left is the count at that moment and not the one
    // from when the dialog opened.
    view.btnGlobal.on(NodeEvent.Tap, this, () =>
      this.handOut({
        left: re.infoVO.dailyGlobalCount,
        question: Lang.zz65,
        told: [Lang.zz57, Lang.zz59],
        send: () => re.sendSpokesmanGlobalRedPackage(),
      }),
    );
    view.btnGuild.on(NodeEvent.Tap, this, () => {
      // Comes before handOut, so a player without a guild gets this message whatever the count is
      // and whether or not they are the spokesman.
      if (GlobalData.player.guildId <= 0) return UIHelper.showTips(Lang.p176);
      return this.handOut({
        left: re.infoVO.dailyGuildCount,
        question: Lang.zz66,
        told: [Lang.zz58, Lang.zz60],
        send: () => re.sendSpokesmanGuildRedPackage(),
      });
    });
    this.draw();
  }

  /**
   * The role is checked first, because other players need a message about the packet and not about
   * their own supply. With left at 1 they see waits, and with 0 they see gone. The spokesman sees
   * Lang.z18 at 0, and the question at 1.
   */
  private handOut({ left, question, told: [gone, waits], send }: Offer) {
    if (!SpokesmanProxy.re.isSpokesman) return UIHelper.showTips(left > 0 ? waits : gone);
    if (left <= 0) return UIHelper.showTips(Lang.z18);
    return UIHelper.showConfirmView(question, () => void send());
  }

  protected override readonly reactions = drawsAt(
    [
      CmdCode.SpokesmanInfo,
      CmdCode.SpokesmanRedPackage,
      CmdCode.SpokesmanGlobalRedPackage,
      CmdCode.SpokesmanGuildRedPackage,
    ],
    () => this.draw(),
  );

  /**
   * Can run any number of times, since it overwrites values and adds no listeners.
   */
  private draw() {
    const { view } = this;
    const { infoVO, isSpokesman } = SpokesmanProxy.re;
    listGoods(view.list, infoVO.rpReward);
    view.boxFriends.visible = isSpokesman;
    view.lbCount.text = String(infoVO.dailyRPCount);
    // Uses the same limit as handOut: a count of 0 shows the sign and greys the button, and a
    // count of 1 does neither.
    view.imgGlobalSent.visible = infoVO.dailyGlobalCount <= 0;
    view.imgGuildSent.visible = infoVO.dailyGuildCount <= 0;
    view.btnGlobal.gray = view.imgGlobalSent.visible;
    view.btnGuild.gray = view.imgGuildSent.visible;
  }
}
