/** Shows a character that tries on one garment at a time, zoomed in on that garment. */
import type { ClothingRef } from '../../../../core/config/ClothingRefMgr';
import type { Node } from '../../../../engine';
import { femaleBgPath } from '../../../../mg/view/common/BaseMediator';
import { DressHelper } from '../../../../model/dress/DressHelper';
import type { DressModelBox } from '../../../../model/dress/DressModelBox';
import { frameFigure } from './frameFigure';

const HAIR = 1;
/** Hairstyle that the character wears unless the player tries on another hairstyle. */
const PLAIN_HAIR = 501012;

export class FittingRoom {
  private model: DressModelBox | null = null;
  private worn = 0;
  /** Counts the garments that were tried on. If an earlier one finishes loading later, it isn't shown. */
  private fitting = 0;

  /** `frame` is hidden if the garment has its own background. If `hair` is 0, the character wears only the garment. */
  constructor(
    private readonly box: Node,
    private readonly frame: Node,
    private readonly showBackground: (clothes: readonly number[]) => void,
    private readonly hair = PLAIN_HAIR,
  ) {
    frameFigure(box);
  }

  tryOn({ refId, typeRefId }: Pick<ClothingRef, 'refId' | 'typeRefId'>) {
    if (refId === this.worn) return;
    this.worn = refId;
    const fitting = ++this.fitting;
    const clothes = typeRefId === HAIR || !this.hair ? [refId] : [refId, this.hair];
    const ready = () => {
      if (this.box.destroyed || fitting !== this.fitting) return;
      DressHelper.focusOn(this.model, refId);
    };
    this.frame.visible = !femaleBgPath(clothes);
    this.showBackground(clothes);
    if (this.model) DressHelper.setModelClothes(this.model, clothes, ready);
    else
      DressHelper.putModelWithClothes(this.box, clothes, (model: DressModelBox) => {
        if (fitting !== this.fitting) return;
        this.model = model;
        ready();
      });
  }
}
