/** Dialog with advice for a goal, such as a rank in a contest, and links to the features that help to reach it. */
import { GameUtil } from '../../../../core/util/GameUtil';
import { ToolHtmlText } from '../../../../core/util/ToolHtmlText';
import { GetWayDescDialogUI } from '../../../../gen/ui/ui/common/GetWayDescDialogUI';
import { BaseMediator } from '../../../../mg/view/common/BaseMediator';
import { ItemFucitem1 } from '../../item/item/ItemFucitem1';

const ROW = 60;
const GAP = 20;
const BELOW = 50;
/** Maximum height of the text in layout pixels. Longer texts scroll. */
const HIGHEST = 640;

declare global {
  interface ScreenArgs {
    GetWayDescDialog: [ways?: number[], desc?: string, title?: string] | undefined;
  }
}

export class GetWayDescDialog extends BaseMediator<GetWayDescDialogUI> {
  static override readonly NAME = 'GetWayDescDialog';
  override readonly layout = GetWayDescDialogUI;
  override readonly opensAnew = true;

  override onInitUI() {
    const [ways = [], desc = '', title = ''] = this.getArgs<'GetWayDescDialog'>() ?? [];
    const { boxDesc, panelDesc, htmlDesc, listChannel, lbTitle } = this.view;
    ToolHtmlText.setHtml(htmlDesc, desc);
    if (title) lbTitle.text = title;
    const edges = boxDesc.height - panelDesc.height;
    boxDesc.height = Math.min(HIGHEST, Math.max(htmlDesc.textHeight + 10 + edges, boxDesc.height));
    GameUtil.setList(listChannel, ways, ItemFucitem1);
    listChannel.y = boxDesc.y + boxDesc.height + GAP;
    listChannel.height = ways.length ? ROW * ways.length + (ways.length - 1) * listChannel.spaceY : 0;
    this.view.height = listChannel.y + listChannel.height + BELOW;
  }
}
