/** Dialog that lists who has stolen score from the player at the welcome feast, and from whom the player has stolen. */
import { Lang } from '../../../core/text/Lang';
import { drawsAt } from '../../../framework/Mediator';
import { RevengeDialogUI } from '../../../gen/ui/ui/feast/RevengeDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { EmptyTip } from '../../../mg/view/common/EmptyTip';
import { FeastProxy } from '../../../model/feast/FeastProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { endAfter } from '../common/endAfter';
import { RevengeItem } from './item/RevengeItem';
import { emptyBox, fillBox } from './pooledRows';
import { ROBBERY } from './RPFeastCtrl';

/** Maximum height of the dialog in layout pixels. */
const HEIGHT = 920;

export class RevengeDialog extends BaseMediator<RevengeDialogUI> {
  static override readonly NAME = 'RevengeDialog';
  override readonly layout = RevengeDialogUI;

  override onInitUI() {
    this.draw();
  }

  override onClose() {
    emptyBox(this.view.box);
  }

  private draw() {
    const { box, panel } = this.view;
    const robberies = FeastProxy.re.getBossLogs().filter(({ type }) => type === ROBBERY);
    fillBox(box, RevengeItem, robberies);
    endAfter(this.view, panel, box.height, HEIGHT);
    EmptyTip.checkTip(!robberies.length, Lang.w153, panel);
  }

  protected override readonly reactions = drawsAt(
    [CmdCode.ReceptionBossLootOthers, CmdCode.ReceptionBossInfo, CmdCode.ReceptionBossInfoBc],
    () => this.draw(),
  );
}
