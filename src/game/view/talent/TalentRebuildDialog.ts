/** Dialog that asks before a talent (staff member) or shop is reset, and lists the items that the player gets back. */
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { eRetouchType } from '../../../core/defs/eRetouchType';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { type Callback, NodeEvent } from '../../../engine';
import type { Reactions } from '../../../framework/Mediator';
import { TalentRebuildDialogUI } from '../../../gen/ui/ui/talent/TalentRebuildDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import type { ItemVO } from '../../../model/item/ItemVO';
import { PathUtil } from '../../../runtime/assets/PathUtil';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { listGoods } from '../item/item/listGoods';

/**
 * Fills its texts and item list from the opener's arguments and offers two buttons, each tied to
 * one of the opener's callbacks. Both buttons go through `choose`, which runs the callback and
 * then closes the dialog. A `TalentReset` message closes it as well.
 */
declare global {
  interface ScreenArgs {
    /**
     * The arguments are read by position. The fourth is skipped, but an opener must still fill it
     * to pass any of those after it.
     */
    TalentRebuildDialog: readonly [
      kind: eRetouchType,
      items: readonly ItemVO[],
      confirm: Callback | null,
      unused?: unknown,
      second?: Callback | null,
      message?: string,
      secondLabel?: string,
      confirmLabel?: string,
    ];
  }
}

/**
 * Every `kind` that is passed needs an entry here, because the heading is read from it even if the
 * opener gives its own message.
 */
const texts = {
  [eRetouchType.talent]: { message: Lang.p781, heading: Lang.p783 },
  [eRetouchType.building]: { message: `${Lang.p778}？`, heading: Lang.p780 },
};
const IN_SIGHT = 5;

export class TalentRebuildDialog extends BaseMediator<TalentRebuildDialogUI> {
  static override readonly NAME = 'TalentRebuildDialog';
  static override readonly fnId = eFnId.talent;
  override readonly layout = TalentRebuildDialogUI;

  override onInitUI() {
    const { view } = this;
    const [kind, items, confirm, , second, message, secondLabel, confirmLabel] = this.getArgs<'TalentRebuildDialog'>();
    // Only null or undefined selects the default, so an empty message stays empty.
    view.lbMessage.text = message ?? texts[kind].message;
    view.lbSub.text = texts[kind].heading;
    view.btnCloseTwo.label = secondLabel ?? Lang.a4;
    view.btnSuc.label = confirmLabel ?? Lang.a5;
    view.imgCost.skin = PathUtil.getItem(eItem.DIAMONDS);
    listGoods(view.list, items);
    // Three items are centred among five places, while five or more keep the list's normal
    // position.
    if (items.length < IN_SIGHT) {
      view.list.x = Number.NaN;
      GameUtil.setListItemMiddle(view.list, items.length, IN_SIGHT);
    }
    view.btnSuc.on(NodeEvent.Tap, this, () => this.choose(confirm));
    view.btnCloseTwo.on(NodeEvent.Tap, this, () => this.choose(second));
  }

  private choose(run?: Callback | null) {
    // The callback runs while the dialog still exists, and the dialog is destroyed afterwards.
    this.runForOpener(run);
    this.destroy();
  }

  protected override readonly reactions: Reactions = { [CmdCode.TalentReset]: () => this.destroy() };
}
