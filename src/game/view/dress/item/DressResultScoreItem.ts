/** Score of an outfit in one style, shown in the result of an outfit contest before all scores are added up. */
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

  /** Makes the light behind the score turn. */
  shine() {
    Tween.to(this.imgLight, { rotation: 360 }, TURN, { repeat: true });
  }
}
