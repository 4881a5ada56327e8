/**
 * Dialog where players use up items from a clothing activity (节气华裳). They get tokens that buy its suit, and fame for a
 * better rank.
 */
import { GameUtil } from '../../../core/util/GameUtil';
import type { Reactions } from '../../../framework/Mediator';
import { NormalClothingUseDialogUI } from '../../../gen/ui/ui/normalClothing/NormalClothingUseDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import type { NormalClothingActivityVO } from '../../../model/normalClothing/NormalClothingActivityVO';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { NormalClothingUseItem } from './item/NormalClothingUseItem';

declare global {
  interface ScreenArgs {
    NormalClothingUseDialog: NormalClothingActivityVO;
  }
}

export class NormalClothingUseDialog extends BaseMediator<NormalClothingUseDialogUI> {
  static override readonly NAME = 'NormalClothingUseDialog';
  override readonly layout = NormalClothingUseDialogUI;

  override onInitUI() {
    const state = this.getArgs<'NormalClothingUseDialog'>();
    this.view.lbDesc.text = state.configRefDesc2;
    GameUtil.setList(this.view.list, state.uses, NormalClothingUseItem);
  }

  protected override readonly reactions: Reactions = { [CmdCode.ItemBc]: () => this.view.list.refresh() };
}
