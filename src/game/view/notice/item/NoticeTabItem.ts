/** A tab of the login notice. */

import { NoticeTabItemUI } from '../../../../gen/ui/ui/notice/NoticeTabItemUI';
import { PathUtil } from '../../../../runtime/assets/PathUtil';

const LABEL_SIZE = 26;

export class NoticeTabItem extends NoticeTabItemUI {
  setVarNameAndTitle(name: string, title: string) {
    this.name = this.$varName = name;
    this.lbTitle.text = title;
  }

  set select(isSelected: boolean) {
    this.imgBg.skin = PathUtil.getServerIcon(isSelected ? 'dl_xq_an1' : 'dl_xq_an2');
    this.lbTitle.color = isSelected ? '#fff3d6' : '#5a3a22';
  }

  /** The usual size unless one is given. */
  setLabelSize(size: number) {
    this.lbTitle.fontSize = size > 0 ? size : LABEL_SIZE;
  }
}
