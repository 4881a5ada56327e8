/**
 * Dialog for the player who has just become spokesman (代言人), a title for the wealthiest player. It shows the
 * privileges, and the portrait frame and chat bubble that the player can now use.
 */
import { NodeEvent, type PointerEvent } from '../../../engine';
import { SpokesmanGetPrivViewUI } from '../../../gen/ui/ui/spokesman/SpokesmanGetPrivViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { DressHelper } from '../../../model/dress/DressHelper';
import { ItemVO } from '../../../model/item/ItemVO';
import { PlayerProxy } from '../../../model/player/PlayerProxy';
import { SpokesmanProxy } from '../../../model/spokesman/SpokesmanProxy';
import { SpokesmanRefMgr } from '../../../model/spokesman/SpokesmanRefMgr';
import { SpokesmanRewardRefMgr } from '../../../model/spokesman/SpokesmanRewardRefMgr';
import { CmdPlayerPersonalityType } from '../../../runtime/net/protocol/enums';

/**
 * Fills the dialog once, from the first reward entry and the first spokesman entry, and previews a
 * frame, a bubble and a title. The ids shown are the same ones that btnWear sends, so preview and
 * request agree. btnDetails moves on to SpokesmanCountView and closes the dialog, while btnWear
 * leaves it open.
 */
const { avatarFrame: FRAME, chatBubble: BUBBLE, designation: TITLE } = CmdPlayerPersonalityType;

export class SpokesmanGetPrivView extends BaseMediator<SpokesmanGetPrivViewUI> {
  static override readonly NAME = 'SpokesmanGetPrivView';
  override readonly layout = SpokesmanGetPrivViewUI;

  override onInitUI() {
    const { view } = this;
    const { spokesmanClothes } = SpokesmanProxy.re;
    // Without a reward entry, all three ids become 0, so the calls below still receive numbers.
    const { avatarFrame = 0, chatFace = 0, designation = 0 } = SpokesmanRewardRefMgr.it.getFirst() ?? {};
    if (spokesmanClothes?.length) DressHelper.putModelWithClothes(view.roleBox, spokesmanClothes, null, true);
    view.imageHead.setData(new ItemVO(avatarFrame, 1));
    view.imgBubble.setData(new ItemVO(chatFace, 1));
    view.viewTitle.setTitle(designation, 0);
    view.viewTitle.on(NodeEvent.Tap, this, (event: PointerEvent) => UIHelper.showPlayerTitle(designation, event));
    view.htmlDesc.html = SpokesmanRefMgr.it.getAllRefs().at(0)?.privilegeDesc ?? '';
    view.btnDetails.on(NodeEvent.Tap, this, (event: PointerEvent) => {
      // The tapped button belongs to this dialog and is the starting point of the new screen, so
      // the dialog is destroyed afterwards.
      ViewMgr.it.pushFrom(event.target, 'SpokesmanCountView');
      this.destroy();
    });
    view.btnWear.on(NodeEvent.Tap, this, () => {
      // Sends one request per kind, without waiting for the one before. The last argument is true
      // for the title and false for the frame and the bubble.
      for (const [kind, refId] of [
        [FRAME, avatarFrame],
        [BUBBLE, chatFace],
        [TITLE, designation],
      ])
        void PlayerProxy.re.requestChangePlayerPersonality(kind, refId, kind === TITLE);
    });
  }
}
