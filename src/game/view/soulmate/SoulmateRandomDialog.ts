/** Dialog at the end of a chance meeting with a soulmate: how the meeting ended, and what the player got. */
import { eFnId } from '../../../core/defs/eFnId';
import { NodeEvent, type PointerEvent } from '../../../engine';
import { Vector } from '../../../framework/Vector';
import type { CmdItemVO } from '../../../gen/proto/item_pb';
import type { CmdSoulmateRandomDialogVO } from '../../../gen/proto/soulmate_pb';
import { SoulmateRandomDialogUI } from '../../../gen/ui/ui/soulmate/SoulmateRandomDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { DressHelper } from '../../../model/dress/DressHelper';
import { SoulmateRefMgr } from '../../../model/soulmate/config/SoulmateRefMgr';
import { getGuildFeastTaskRefItems, tellDelight, tellFeastItems } from '../../../model/soulmate/encounters';
import { PathUtil } from '../../../runtime/assets/PathUtil';
import { BeMgr } from '../../../runtime/be/BeMgr';
import { BeTransVO } from '../../../runtime/be/BeTransVO';

/**
 * Shows the outcome of one encounter, which the server sends as the screen argument: the
 * soulmate's figure and background, and the ending that belongs to the scene that was played. On
 * opening it also reports what the player has gained. A press anywhere on the view closes it.
 */
declare global {
  interface ScreenArgs {
    SoulmateRandomDialog: CmdSoulmateRandomDialogVO;
  }
}

export class SoulmateRandomDialog extends BaseMediator<SoulmateRandomDialogUI> {
  static override readonly NAME = 'SoulmateRandomDialog';
  static override readonly fnId = eFnId.soulmate;
  override readonly layout = SoulmateRandomDialogUI;

  override onInitUI() {
    const { view } = this;
    const encounter = this.getArgs<'SoulmateRandomDialog'>();
    const row = SoulmateRefMgr.it.getSoulmateRefById(encounter.soulmateRefId);
    // The scene ids are one string separated by commas, and their order matches that of the
    // endings in `randomEndDesc`. With "11,12,13" and scene 12, the index is 1, so the second
    // ending is shown. An unknown scene gives -1 and a blank text.
    const scenes = row?.randomDialogGroupRefIds.split(',') ?? [];
    view.imgBg.skin = PathUtil.getBgJpg(row?.bg ?? '');
    view.labName.text = row?.name ?? '';
    view.labCount.text = row?.randomEndDesc[scenes.indexOf(String(encounter.dialogGroupId))] ?? '';
    DressHelper.putMaleModel(row?.clothingRefId ?? 0, view.boxPlayer);
    this.tellGains(encounter);
    view.on(NodeEvent.Down, this, this.onPress);
  }

  /**
   * The helper puts the matching items of the reward into `found`. The notice about them is left
   * out when it finds none.
   */
  private tellGains(encounter: CmdSoulmateRandomDialogVO) {
    const found = Vector.create<CmdItemVO>();
    getGuildFeastTaskRefItems(encounter.reward, found);
    tellDelight(encounter);
    if (found.values.length) tellFeastItems(found);
  }

  private onPress({ target }: PointerEvent) {
    // Binds the pressed node under the dialog's name before the next line closes the dialog.
    BeMgr.it.bindView(SoulmateRandomDialog.NAME, BeTransVO.create(target));
    ViewMgr.it.popByName(SoulmateRandomDialog.NAME);
  }
}
