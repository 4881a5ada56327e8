/** Dialog with the bonuses for collecting a furniture suit (matching set). The player activates one after another. */
import { Lang } from '../../../../core/text/Lang';
import { GameUtil } from '../../../../core/util/GameUtil';
import { timer } from '../../../../engine';
import type { Reactions } from '../../../../framework/Mediator';
import { SuitAttrDialogUI } from '../../../../gen/ui/ui/manor/SuitAttrDialogUI';
import { BaseMediator } from '../../../../mg/view/common/BaseMediator';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import type { FurnitureSuitRef } from '../../../../model/manor/config/ManorRefMgr';
import { suitState } from '../../../../model/manor/suitState';
import { CmdCode } from '../../../../runtime/net/CmdCode';
import { SuitAttrItem } from './item/SuitAttrItem';

declare global {
  interface ScreenArgs {
    SuitAttrDialog: FurnitureSuitRef;
  }
}

/** Milliseconds before the list scrolls to the next bonus that the player can activate. */
const SCROLL = 100;
/** How many activated bonuses stay visible above the bonus that the player can activate next. */
const BEFORE = 2;

export class SuitAttrDialog extends BaseMediator<SuitAttrDialogUI> {
  static override readonly NAME = 'SuitAttrDialog';
  override readonly layout = SuitAttrDialogUI;

  override onInitUI() {
    this.refresh();
  }

  protected override readonly reactions: Reactions = {
    [CmdCode.HomeSuitActive]: () => {
      UIHelper.showTips(Lang.c65);
      this.refresh();
    },
  };

  private refresh() {
    const suit = this.getArgs<'SuitAttrDialog'>();
    const { steps, next } = suitState(suit);
    this.setTitle(suit.name);
    GameUtil.setList(
      this.view.list,
      steps.map((_, index) => ({ suit, index })),
      SuitAttrItem,
    );
    this.view.imgEnd.visible = next < 0;
    timer.once(SCROLL, this, () => this.view?.list.scrollTo(Math.max(0, next - BEFORE)));
  }
}
