/** Dialog that shows which rewards the player can get. */
import { Lang } from '../../../../core/text/Lang';
import { GameUtil } from '../../../../core/util/GameUtil';
import type { CellClass } from '../../../../core/util/listBinding';
import { ToolHtmlText } from '../../../../core/util/ToolHtmlText';
import { ItemPreviewDialogUI } from '../../../../gen/ui/ui/common/ItemPreviewDialogUI';
import { BaseMediator } from '../../../../mg/view/common/BaseMediator';
import { EmptyTip } from '../../../../mg/view/common/EmptyTip';
import type { Reward } from '../../../../mg/view/tips/rewards';
import type { ItemVO } from '../../../../model/item/ItemVO';
import { ItemBox } from '../../item/item/ItemBox';
import { fitRows } from './rewardRows';

/**
 * What `preview` hands to `onInitUI`. Subclasses override `preview` to read their own arguments,
 * and the layout work stays here. Without a title, the one from the layout remains.
 */
export interface Preview {
  items: readonly ItemVO[];
  title?: string;
  /** Text above the items, as HTML. */
  desc?: string;
}

declare global {
  interface ScreenArgs {
    ItemPreviewDialog: readonly [items: readonly Reward[], caption: string];
  }
}

const BELOW = 56;
const GAP = 22;

export class ItemPreviewDialog extends BaseMediator<ItemPreviewDialogUI> {
  static override readonly NAME: string = 'ItemPreviewDialog';
  override readonly layout = ItemPreviewDialogUI;
  protected readonly cellClass: CellClass<ItemVO> = ItemBox;

  /** Reads the dialog's arguments. A caption with HTML is shown above the items: the title shows plain text only. */
  protected preview(): Preview {
    // `caption` has to be a string, because `includes` is called on it. `ItemPreviewCheckDialog`
    // has no caption and therefore overrides this method.
    const [items, caption] = this.getArgs<[ItemVO[], string]>();
    return caption.includes('<') ? { items, desc: caption } : { items, title: caption };
  }

  override onInitUI() {
    const { items, title, desc } = this.preview();
    const { lbTitle, listItem } = this.view;
    if (title) lbTitle.text = title;
    // Moves the list down, so it has to run before the dialog's height is derived from the list's
    // position.
    if (desc) this.showDesc(desc);
    GameUtil.setList(listItem, items, this.cellClass);
    fitRows(listItem, items.length);
    // Needs the final position and height of the list. A list at y 100 with a height of 300 gives
    // a dialog height of 456.
    this.view.height = listItem.y + listItem.height + BELOW;
    EmptyTip.checkTip(!items.length, Lang.fc11, listItem);
  }

  private showDesc(desc: string) {
    const { htmlDesc, listItem } = this.view;
    ToolHtmlText.setHtml(htmlDesc, desc);
    htmlDesc.visible = true;
    // Starts the list below the real height of the text. Text at y 80 that is 50 high puts the
    // list at y 152.
    listItem.y = htmlDesc.y + htmlDesc.textHeight + GAP;
  }
}
