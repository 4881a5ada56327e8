/** Gives the room that she looks at another name. */
import { eFnId } from '../../../../core/defs/eFnId';
import { Lang } from '../../../../core/text/Lang';
import { NodeEvent } from '../../../../engine';
import { ManorRenameViewUI } from '../../../../gen/ui/ui/manor/ManorRenameViewUI';
import { BaseMediator } from '../../../../mg/view/common/BaseMediator';
import { ManorProxy } from '../../../../model/manor/ManorProxy';
import { checkManorName } from './checkManorName';

export class ManorRenameView extends BaseMediator<ManorRenameViewUI> {
  static override readonly NAME = 'ManorRenameView';
  static override readonly fnId = eFnId.manor;
  override readonly layout = ManorRenameViewUI;

  /** She may look at another one before the name is checked. */
  private readonly areaId = ManorProxy.re.getCurAreaId();

  override onInitUI() {
    this.view.txtName.prompt = Lang.p586;
    this.view.btnOK.on(NodeEvent.Tap, this, this.rename);
  }

  private async rename() {
    const name = await checkManorName(this.view.txtName);
    if (!name || this._isClose) return;
    this.destroy();
    void ManorProxy.re.requestRename(this.areaId, name);
  }
}
