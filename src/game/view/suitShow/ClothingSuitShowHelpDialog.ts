/**
 * Dialog where the player asks friends to lend suits for the suit show (服饰展), and answers requests from friends. Suits
 * on show earn items.
 */
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { onAny, type Reactions } from '../../../framework/Mediator';
import { RPMgr } from '../../../framework/RPMgr';
import { ClothingSuitShowHelpDialogUI } from '../../../gen/ui/ui/suitShow/ClothingSuitShowHelpDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { EmptyTip } from '../../../mg/view/common/EmptyTip';
import { ClothingSuitShowProxy } from '../../../model/suitShow/ClothingSuitShowProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CommonTagBtn5 } from '../common/item/CommonTagBtn5';
import { fashionShowCtrl } from './fashionShowCtrl';
import { ClothingSuitShowHelpItem } from './item/ClothingSuitShowHelpItem';

/** Index of the tab with requests from friends. */
const RECEIVED = 1;

export class ClothingSuitShowHelpDialog extends BaseMediator<ClothingSuitShowHelpDialogUI> {
  static override readonly NAME = 'ClothingSuitShowHelpDialog';
  override readonly layout = ClothingSuitShowHelpDialogUI;
  private tab = 0;

  override onInitUI() {
    const { listTab } = this.view;
    ClothingSuitShowProxy.re.sendCmdClothingSuitShowHelpInfoReqMsg();
    const mark = (cell: CommonTagBtn5, index: number) => {
      if (index === RECEIVED) RPMgr.setNode(cell, fashionShowCtrl.getBorrowPath());
    };
    const choose = (index: number) => {
      this.tab = index;
      this.showTab();
    };
    GameUtil.setSelectableList(listTab, Lang.assistTagName, CommonTagBtn5, choose, null, mark);
    listTab.selectedIndex = 0;
  }

  override onClose() {
    super.onClose();
    fashionShowCtrl.checkBorrowRedPoint(false);
  }

  private showTab() {
    const { list, labDesc1, labDesc2 } = this.view;
    const show = ClothingSuitShowProxy.re.getClothingSuitShowBO();
    const isReceived = this.tab === RECEIVED;
    const rows = isReceived ? show.getReceiveInfo() : show.getChooseInfo();
    GameUtil.setList<(typeof rows)[number]>(list, rows, ClothingSuitShowHelpItem);
    EmptyTip.checkTip(!rows.length, isReceived ? Lang.xf77 : Lang.xf76, list);
    labDesc1.text = isReceived ? Lang.x17 : Lang.x15;
    labDesc2.text = isReceived ? Lang.x18 : Lang.x16;
  }

  protected override readonly reactions: Reactions = {
    ...onAny(
      [CmdCode.ClothingSuitShowHelpOperate, CmdCode.ClothingSuitShowHelpChangeBc, CmdCode.ClothingSuitShowHelpInfo],
      () => this.showTab(),
    ),
    // Loads the lists of both tabs again when the theme has changed, or when a friend has asked for a suit.
    ...onAny([CmdCode.ClothingSuitShowGlobalInfoChangeBc, CmdCode.ClothingSuitShowReceiveBc], () => {
      ClothingSuitShowProxy.re.sendCmdClothingSuitShowHelpInfoReqMsg();
      this.showTab();
    }),
  };
}
