/** What a look scored in one style, before it flies into the sum. */
import { ClothingStyleRefMgr } from '../../../../core/config/ClothingStyleRefMgr';
import { MathUtil } from '../../../../core/util/MathUtil';
import { Tween } from '../../../../engine';
import type { CmdClothingScoreInfo } from '../../../../gen/proto/clothing_pb';
import { DressResultScoreItemUI } from '../../../../gen/ui/ui/dress/item/DressResultScoreItemUI';

const TURN = 3000;

export class DressResultScoreItem extends DressResultScoreItemUI {
  override $varName = 'DressResultScoreItem';

  setData({ styleRefId, score }: CmdClothingScoreInfo) {
    this.lbStyle.text = ClothingStyleRefMgr.it.getClothingStyleRefById(styleRefId)?.name ?? '';
    this.lbScore.text = MathUtil.brief(Number(score));
  }

  /** A light that turns behind it. */
  shine() {
    Tween.to(this.imgLight, { rotation: 360 }, TURN, { repeat: true });
  }
}
