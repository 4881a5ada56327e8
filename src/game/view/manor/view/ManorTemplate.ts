/** Dialog with samples of manor rooms that are furnished with the same furniture suit (matching set). */
import { GameUtil } from '../../../../core/util/GameUtil';
import { ManorTemplateUI } from '../../../../gen/ui/ui/manor/ManorTemplateUI';
import { BaseMediator } from '../../../../mg/view/common/BaseMediator';
import { type FurnitureSuitRef, type ManorLayoutRef, ManorRefMgr } from '../../../../model/manor/config/ManorRefMgr';
import { ManorTemplateItem } from './item/ManorTemplateItem';

/**
 * Picks the layout rows that belong to the suit passed as the screen's argument and fills the list
 * with them once, when the UI is set up.
 */
declare global {
  interface ScreenArgs {
    ManorTemplate: FurnitureSuitRef;
  }
}

export class ManorTemplate extends BaseMediator<ManorTemplateUI> {
  static override readonly NAME: string = 'ManorTemplate';
  override readonly layout = ManorTemplateUI;

  override onInitUI() {
    const rows = ManorRefMgr.it.getLayoutRefs().filter((row) => this.isShown(row));
    GameUtil.setList(this.view.list, rows, ManorTemplateItem);
  }

  /**
   * `onInitUI` calls this for each layout row. A suit without layouts leaves the list empty. It is
   * protected, so a subclass can choose rows by another rule.
   */
  protected isShown({ suitRefId }: ManorLayoutRef) {
    return suitRefId === this.getArgs<'ManorTemplate'>().refId;
  }
}
