/** Button with a soulmate's portrait, which selects the soulmate. Grey until the player has met that soulmate. */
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
