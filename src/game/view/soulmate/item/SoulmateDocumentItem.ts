/** List entry for a part of a soulmate's life story. Unfolds to show the text below the title. */
import { RPMgr } from '../../../../framework/RPMgr';
import type { CmdSoulmateBiographyVO } from '../../../../gen/proto/soulmate_pb';
import { SoulmateDocumentItemUI } from '../../../../gen/ui/ui/soulmate/item/SoulmateDocumentItemUI';
import {
  type SoulmateBiographyRef,
  SoulmateBiographyRefMgr,
} from '../../../../model/soulmate/config/SoulmateBiographyRefMgr';
import { TaskState } from '../../../../runtime/net/protocol/enums';

const FOLDED = 100;
/** Space above and below the text, in layout pixels. */
const MARGINS = 56;

export class SoulmateDocumentItem extends SoulmateDocumentItemUI {
  private record: CmdSoulmateBiographyVO | null = null;
  private row: SoulmateBiographyRef | null | undefined;

  setData(record: CmdSoulmateBiographyVO) {
    this.record = record;
    this.row = SoulmateBiographyRefMgr.it.getById(record.refId);
    const [title, ...story] = this.row?.content.split('_') ?? [];
    const isOpen = this.isUnlock();
    this.lbTitle.text = title ?? '';
    this.txtStory.text = story.join('_');
    this.lbTitle.visible = this.imgFold.visible = isOpen;
    this.boxLock.visible = !isOpen;
    this.lbLock.text = this.row?.desc ?? '';
    this.imgTitleBg.gray = !isOpen;
    this.update();
    this.fold();
  }

  /** Shows a badge if the player can claim the reward for this part of the life story. */
  update() {
    RPMgr.setIcon(this.record?.state === TaskState.Achieved, this.boxTitle);
  }

  getId() {
    return this.row?.refId ?? 0;
  }

  isUnlock() {
    return (this.record?.state ?? 0) > TaskState.Accepted;
  }

  getIsExpand() {
    return this.boxStory.visible;
  }

  expand() {
    this.boxStory.visible = true;
    this.boxStory.height = this.txtStory.height + MARGINS;
    this.imgFold.skin = 'ui/common/arrow_up.png';
    this.height = this.boxStory.y + this.boxStory.height + FOLDED - this.boxTitle.height;
  }

  fold() {
    this.boxStory.visible = false;
    this.imgFold.skin = 'ui/common/arrow_down.png';
    this.height = FOLDED;
  }
}
