/** Dialog where the player renames a room of the manor: the one in the middle of the screen. */
import { eFnId } from '../../../../core/defs/eFnId';
import { Lang } from '../../../../core/text/Lang';
import { NodeEvent, type PointerEvent } from '../../../../engine';
import { ManorRenameViewUI } from '../../../../gen/ui/ui/manor/ManorRenameViewUI';
import { BaseMediator } from '../../../../mg/view/common/BaseMediator';
import { ManorProxy } from '../../../../model/manor/ManorProxy';
import { BeMgr } from '../../../../runtime/be/BeMgr';
import { CmdCode } from '../../../../runtime/net/CmdCode';
import { checkManorName } from './checkManorName';

export class ManorRenameView extends BaseMediator<ManorRenameViewUI> {
  static override readonly NAME = 'ManorRenameView';
  static override readonly fnId = eFnId.manor;
  override readonly layout = ManorRenameViewUI;

  /** Room to rename: the one that was in the middle of the map when the dialog opened. */
  private readonly areaId = ManorProxy.re.getCurAreaId();

  override onInitUI() {
    this.view.txtName.prompt = Lang.p586;
    this.view.btnOK.on(NodeEvent.Tap, this, this.rename);
  }

  private async rename({ target }: PointerEvent) {
    const name = await checkManorName(this.view.txtName);
    if (!name || this._isClose) return;
    BeMgr.it.bindCode(target, CmdCode.HomeSave);
    this.destroy();
    void ManorProxy.re.requestRename(this.areaId, name);
  }
}
