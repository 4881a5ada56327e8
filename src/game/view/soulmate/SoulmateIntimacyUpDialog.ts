/**
 * Dialog that announces that the player and a soulmate have reached a new intimacy level, and shows the reward for it.
 */
import { eFnId } from '../../../core/defs/eFnId';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { NodeEvent } from '../../../engine';
import type { CmdSoulmateIntimacyInfoBC } from '../../../gen/proto/soulmate_pb';
import { SoulmateIntimacyUpDialogUI } from '../../../gen/ui/ui/soulmate/view/SoulmateIntimacyUpDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { SoulmateIntimacyLevelRefMgr } from '../../../model/soulmate/config/SoulmateIntimacyLevelRefMgr';
import { SoulmateRefMgr } from '../../../model/soulmate/config/SoulmateRefMgr';
import { listGoods } from '../item/item/listGoods';

/**
 * Compares the old and the new intimacy level from the server's message, which is the screen
 * argument, and lists the reward that came with it. Everything is drawn once on opening, and a tap
 * on the view closes the dialog.
 */
declare global {
  interface ScreenArgs {
    SoulmateIntimacyUpDialog: CmdSoulmateIntimacyInfoBC;
  }
}

const ITEMS_A_ROW = 4;

export class SoulmateIntimacyUpDialog extends BaseMediator<SoulmateIntimacyUpDialogUI> {
  static override readonly NAME = 'SoulmateIntimacyUpDialog';
  static override readonly fnId = eFnId.soulmate;
  override readonly layout = SoulmateIntimacyUpDialogUI;
  override readonly linesUp = true;

  override onInitUI() {
    const { view } = this;
    const { soulmateRefId, intimacy } = this.getArgs<'SoulmateIntimacyUpDialog'>();
    // The default of 0 covers a message without intimacy data. A level without a row in the table
    // leaves its number and name blank.
    const levelOf = (level = 0) => SoulmateIntimacyLevelRefMgr.it.getSoulmateIntimacyLevelRefById(level);
    const [before, now] = [levelOf(intimacy?.oldLevel), levelOf(intimacy?.level)];
    view.labTcCount.text = (SoulmateRefMgr.it.getSoulmateRefById(soulmateRefId)?.name ?? '') + Lang.p683;
    view.labBeforeNum.text = String(before?.refId ?? '');
    view.labBeforeName.text = before?.name ?? '';
    view.labCurNum.text = String(now?.refId ?? '');
    view.labCurName.text = now?.name ?? '';
    // The value is a fraction, so 1 draws both hearts full, whatever the intimacy is.
    view.intimacy1.update(1);
    view.intimacy2.update(1);
    const items = ItemUtils.server2itemList(intimacy?.reward);
    listGoods(view.listItem, items);
    // Centres the goods by their number, for rows of four. This needs the list filled by the line
    // before.
    GameUtil.setListItemMiddle(view.listItem, items.length, ITEMS_A_ROW);
    view.on(NodeEvent.Tap, this, this.destroy);
  }
}
