/** A soulmate's head in a row of them: grey until she has met him. */
import { SoulmateHeadItemUI } from '../../../../gen/ui/ui/soulmate/item/SoulmateHeadItemUI';
import type { SoulmateHeadVO } from '../../../../model/soulmate/SoulmateHeadVO';

export class SoulmateHeadItem extends SoulmateHeadItemUI {
  override $varName = 'SoulmateHeadItem';
  private head: SoulmateHeadVO | null = null;

  headVO() {
    return this.head;
  }

  setData(head: SoulmateHeadVO) {
    this.head = head;
    this.update();
  }

  update() {
    if (!this.head) return;
    const { select, unlock, head, name } = this.head;
    this.imgSelect.visible = select;
    this.imgHead.skin = head;
    this.lbName.text = name;
    this.gray = !unlock;
  }

  override onDestroy() {
    this.head = null;
    super.onDestroy();
  }
}
