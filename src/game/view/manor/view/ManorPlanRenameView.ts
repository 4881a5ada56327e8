/** Dialog where the player enters a name for a saved layout of a room. */
import { Lang } from '../../../../core/text/Lang';
import { type Callback, NodeEvent, runCallback } from '../../../../engine';
import { ManorPlanRenameViewUI } from '../../../../gen/ui/ui/manor/ManorPlanRenameViewUI';
import { BaseMediator } from '../../../../mg/view/common/BaseMediator';
import { checkManorName } from './checkManorName';

declare global {
  interface ScreenArgs {
    /**
     * `mode` is 0 for a new layout, and 1 to rename one. `named` is called with the name that the player has entered.
     */
    ManorPlanRenameView: readonly [mode: number, name: string, named: Callback];
  }
}

export class ManorPlanRenameView extends BaseMediator<ManorPlanRenameViewUI> {
  static override readonly NAME = 'ManorPlanRenameView';
  override readonly layout = ManorPlanRenameViewUI;

  override onInitUI() {
    const { input, btnCancel, btnConfirm } = this.view;
    const [mode, name] = this.getArgs<'ManorPlanRenameView'>();
    this.setTitle(mode ? '预设改名' : '预设名称');
    input.prompt = Lang.p586;
    input.text = name;
    btnCancel.on(NodeEvent.Tap, this, this.destroy);
    btnConfirm.on(NodeEvent.Tap, this, this.confirm);
  }

  private async confirm() {
    const [, , named] = this.getArgs<'ManorPlanRenameView'>();
    const name = await checkManorName(this.view.input);
    if (!name || this._isClose) return;
    this.destroy();
    runCallback(named, name);
  }
}
