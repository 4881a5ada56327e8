/**
 * Screen with all soulmates (知己), characters whose affection the player wins. A button starts a chance meeting with a
 * random soulmate.
 */
import { PlayerLevelRefMgr } from '../../../core/config/PlayerLevelRefMgr';
import { VipLevelRefMgr } from '../../../core/config/VipLevelRefMgr';
import { CGuideUid } from '../../../core/defs/CGuideUid';
import { Second } from '../../../core/defs/Constants';
import { eBackgroundMusic } from '../../../core/defs/eBackgroundMusic';
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { NodeEvent, type PointerEvent, timer } from '../../../engine';
import { drawsAt, type Reactions } from '../../../framework/Mediator';
import { ERPIconType } from '../../../framework/RPFactory';
import { RPMgr } from '../../../framework/RPMgr';
import { SoulmateDialogUI } from '../../../gen/ui/ui/soulmate/SoulmateDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { OpenMgr } from '../../../model/funcOpen/OpenMgr';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { ItemVO } from '../../../model/item/ItemVO';
import { GlobalData } from '../../../model/player/GlobalData';
import { UserLocalStore } from '../../../model/player/UserLocalStore';
import { DialogueRefMgr } from '../../../model/plot/config/DialogueRefMgr';
import { SoulmateRefMgr } from '../../../model/soulmate/config/SoulmateRefMgr';
import { RPSoulmatePath } from '../../../model/soulmate/RPSoulmatePath';
import { SoulmateProxy } from '../../../model/soulmate/SoulmateProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { SdkUtils } from '../../../sdk/SdkUtils';
import { countDown, stopCountDown } from '../common/countDown';
import { UnlockTip } from '../common/item/UnlockTip';
import { showLocked } from '../common/showLocked';
import { cardsOf, drawCard } from './soulmateCards';
import { soulmateCtrl } from './soulmateCtrl';
import { soulmateIds } from './soulmateIds';

/**
 * Draws the cards and the number of attempts from cached data, and redraws them whenever a listed
 * message arrives. `onInitUI` attaches the handlers once, draws what is known and then asks the
 * server, whose reply comes back through `reactions`. While attempts are below the maximum, a
 * countdown runs to the next one, and its end leads to a new request. The tick in `imgGou` is both
 * the display and the value that `onWalk` sends, and it is stored for the next visit.
 */
const { EDGE, ENERGY_DAN, DIAMONDS } = eItem;
/**
 * Names the tip both when it is shown and when it is hidden, so the two calls have to use the same
 * key.
 */
const NEW_CHOICE = 'UnlockTip-Soulmate';

export class SoulmateDialog extends BaseMediator<SoulmateDialogUI> {
  static override readonly NAME = 'SoulmateDialog';
  static override readonly fnId = eFnId.soulmate;
  static readonly ids = soulmateIds;
  override readonly layout = SoulmateDialogUI;

  /**
   * The number of attempts at the last redraw, kept to notice a change.
   */
  private energy = 0;
  private newChoice: UnlockTip | null = null;

  override onInitUI() {
    const { view } = this;
    view.res1.dataSource = ENERGY_DAN;
    view.res2.dataSource = DIAMONDS;
    cardsOf(view).forEach((card, index) => {
      card.on(NodeEvent.Tap, this, (event: PointerEvent) => this.openSoulmate(soulmateIds[index], event));
    });
    view.boxYYTD.visible = !SdkUtils.hideRecharge;
    UIHelper.addVipUnlockItem(view.boxYYTD, eFnId.soulmateYjyytd);
    view.boxYYTD.on(NodeEvent.Tap, this, this.onChoice);
    view.imgYYTD.on(NodeEvent.Tap, this, this.onWalk);
    // Has to be restored before the player can start a meeting, because `onWalk` reads the choice
    // from this picture.
    view.imgGou.visible = UserLocalStore.getYYTD();
    this.setMusic(eBackgroundMusic.Soulmate);
    void DialogueRefMgr.it.loadDialogueCardRef();
    this.showNewChoice();
    this.updateData();
    this.ask();
  }

  override collectGuideNode() {
    this.setGuideUI(CGuideUid.uid93, this.view.uiIntimate1);
    this.setGuideUI(CGuideUid.uid98, this.view.imgYYTD);
    this.setGuideUI(CGuideUid.uid163, this.view.btnBack);
  }

  /**
   * These messages can change a soulmate, the attempts in the bag or their maximum, so they share
   * one full redraw. The opening of a feature affects just the box for using all attempts.
   */
  protected override readonly reactions: Reactions = {
    ...drawsAt(
      [
        CmdCode.SoulmateIntimacyInfoBc,
        CmdCode.SoulmateList,
        CmdCode.SoulmateInfo,
        CmdCode.SoulmateUnlockBc,
        CmdCode.VipBuyModuleChallengeCount,
        CmdCode.ItemBc,
        CmdCode.ItemTarget,
      ],
      () => this.updateData(),
    ),
    [CmdCode.FuncOpenBc]: () => this.showNewChoice(),
  };

  // ---- soulmates and attempts at chance meetings

  private updateData() {
    const { view } = this;
    const energy = ItemUtils.getResItemNum(EDGE);
    // The comparison must come before the new number is stored. Going from 5 to 4 calls the
    // controller; another redraw at 4 does not. As the field starts at 0, the first draw also
    // calls it if the player has attempts.
    if (energy !== this.energy) soulmateCtrl.soulmateYyDd();
    this.energy = energy;
    cardsOf(view).forEach((card, index) => {
      const id = soulmateIds[index];
      drawCard(card, id, SoulmateProxy.re.getSoulmateInfo(id)?.soulmateIntimacyInfoVO);
      RPMgr.setNode(card.getChildByName('rp')!, RPSoulmatePath.soulmateBasePath(id));
    });
    view.lbCount.text = `${energy}/${mostEnergy()}`;
    RPMgr.setNode(view.imgYYTD, RPSoulmatePath.soulmateYyDdRpPathSingle(), ERPIconType.Default);
    this.showRecovery(energy);
  }

  private showRecovery(energy: number) {
    const { imgTime, lbTime } = this.view;
    const { re } = SoulmateProxy;
    // At 5 of 8 with a restore time set, the countdown shows. At 8 of 8, or with a time of 0,
    // there is nothing to wait for.
    const isWaiting = re.nextRestoreEnergyTime > 0 && energy < mostEnergy();
    // Each redraw comes through here, so the countdown of the previous one has to end before
    // another starts on the same label.
    stopCountDown(lbTime);
    lbTime.text = '';
    imgTime.visible = isWaiting;
    if (!isWaiting) return;
    // Clears the display and lets the server confirm the new attempt instead of adding it here.
    // The reply triggers a redraw, which starts the next countdown if one is needed.
    const ended = () => {
      lbTime.text = '';
      imgTime.visible = false;
      // Waits another second, because the server's clock may be a little behind the client's.
      timer.once(Second, this, this.ask);
    };
    countDown(lbTime, re.nextRestoreEnergyTime, ended, (left) => TimerUtils.leftTimer(left, 'hh:mm:ss'));
  }

  private ask() {
    SoulmateProxy.re.sendSoulmateInfo();
  }

  /**
   * A tap on a locked soulmate shows how to meet them and stays here. Otherwise the main screen of
   * the soulmate opens from the tapped card, and receives this screen's name as its second
   * argument.
   */
  private openSoulmate(id: number, { target }: PointerEvent) {
    if (!SoulmateProxy.re.isHasSoulmate(id)) {
      UIHelper.showTips(SoulmateRefMgr.it.getSoulmateRefById(id)?.unlockDesc);
      return;
    }
    ViewMgr.it.pushFrom(target, 'SoulmatePlayerMainDialog', [id, this.getMediatorName()]);
  }

  // ---- chance meetings

  /**
   * Starts a meeting with a random soulmate. If the player has no attempts left, offers the item that restores them.
   */
  private onWalk(event: PointerEvent) {
    // Both features must be open. The second check runs only if the first passes, so the player
    // does not get two messages for one tap.
    if (!OpenMgr.checkTipsOpen(eFnId.soulmate, event) || !OpenMgr.checkTipsOpen(eFnId.chooseByGod, event)) return;
    // Attempts are used first, and the tick decides whether all go at once. With none left, an
    // item in the bag opens the dialog to use it, and without the item the player learns where to
    // get it.
    if (ItemUtils.getResItemNum(EDGE)) SoulmateProxy.re.sendSoulmateRandomDialog(this.view.imgGou.visible);
    else if (ItemUtils.getResItemNum(ENERGY_DAN))
      ViewMgr.it.pushByName('CommonUse1Dialog', [ENERGY_DAN, eFnId.chooseByGod]);
    else UIHelper.showItemGetWay(new ItemVO(ENERGY_DAN, 1));
  }

  /** Ticks or clears the box for using all attempts at once. Each attempt is a meeting with a random soulmate. */
  private onChoice(event: PointerEvent) {
    // Stops the tap from reaching the handlers of parent nodes, so that it changes the tick and
    // nothing else.
    event.stopPropagation();
    if (!OpenMgr.checkTipsOpen(eFnId.soulmateYjyytd, event)) return;
    const { imgGou } = this.view;
    imgGou.visible = !imgGou.visible;
    UserLocalStore.setYYTD(imgGou.visible);
    // The tip has done its work once the player has used the box.
    this.newChoice?.hide(NEW_CHOICE);
  }

  /**
   * Runs at the start and again when a feature opens, so the box can unlock while the screen is
   * shown. The `newChoice` field keeps a second call from adding a second tip.
   */
  private showNewChoice() {
    const { boxYYTD, imgCheck } = this.view;
    const isOpen = OpenMgr.checkOpenId(eFnId.soulmateYjyytd);
    showLocked(boxYYTD, !isOpen);
    if (this.newChoice || !isOpen) return;
    this.newChoice = boxYYTD.addChild(new UnlockTip()).pos(imgCheck.width / 2 - 90, -65);
    this.newChoice.show(NEW_CHOICE);
  }
}

/** Returns the maximum number of attempts to meet a random soulmate. Depends on player level and VIP level. */
function mostEnergy() {
  // The two limits are added, so 3 from the VIP level and 5 from the player level allow 8
  // attempts. A level without a table row adds 0.
  const { level, vipLevel } = GlobalData.player;
  return (
    (VipLevelRefMgr.it.getVipLevelRefById(vipLevel)?.soulmateRandomDialogCountLimit ?? 0) +
    (PlayerLevelRefMgr.it.getPlayerLevelRefById(level)?.soulmateRandomDialogCountLimit ?? 0)
  );
}
