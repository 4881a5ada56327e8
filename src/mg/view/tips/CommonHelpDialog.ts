/** Dialog that explains the rules of a feature, in sections with headings. */
import { PreDescRefMgr } from '../../../core/config/PreDescRefMgr';
import { SystemDescRefMgr } from '../../../core/config/SystemDescRefMgr';
import { CommonHelpDialogUI } from '../../../gen/ui/ui/common/CommonHelpDialogUI';
import { BaseMediator } from '../common/BaseMediator';
import { CommonHelpItem } from './CommonHelpItem';

/**
 * If `text` is given, it replaces the text from the data table. `isPreLogin` selects the table that is loaded before
 * the login.
 */
type HelpArgs = [id: number, text?: string, title?: string, isPreLogin?: boolean, keepUnderscores?: boolean];

/** Maximum height of the text in layout pixels. Longer texts can be scrolled. */
const HIGHEST = 600;
const SECTION_GAP = 21;
const BELOW = 50;

declare global {
  interface ScreenArgs {
    CommonHelpDialog: HelpArgs;
  }
}

export class CommonHelpDialog extends BaseMediator<CommonHelpDialogUI> {
  static override readonly NAME: string = 'CommonHelpDialog';
  override readonly layout = CommonHelpDialogUI;

  override onInitUI() {
    this.updateUI();
  }

  override onReopen() {
    this.updateUI();
  }

  updateUI() {
    const [id, text, title, isPreLogin = false, keepUnderscores = false] = this.getArgs<'CommonHelpDialog'>();
    const row = isPreLogin ? PreDescRefMgr.it.getDescRefById(id) : SystemDescRefMgr.it.getSystemDescRefById(id);
    const desc = text || row?.desc;
    this.view.panel.visible = !!desc;
    if (!desc) return;
    this.showTitle(title);
    this.showDesc(desc, keepUnderscores);
  }

  showTitle(text?: string) {
    if (text) this.view.lbTitle.text = text;
  }

  showDesc(text: string, keepUnderscores = false) {
    const { panel, imgArrow } = this.view;
    for (const item of [...panel.content.children]) item.destroy();
    let y = 0;
    for (const section of text.split('<br><br>')) {
      const item = new CommonHelpItem();
      item.setData(section, keepUnderscores);
      item.y = y;
      panel.addChild(item);
      y += item.height + SECTION_GAP;
    }
    panel.height = Math.min(HIGHEST, y);
    panel.scrollTo();
    imgArrow.visible = y >= HIGHEST;
    this.view.height = panel.y + panel.height + BELOW;
  }
}
