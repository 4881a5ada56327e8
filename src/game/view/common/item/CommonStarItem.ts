/** Row of five stars. The last lit star can appear with an effect. */
import { Image } from '../../../../engine';
import { CommonStarItemUI } from '../../../../gen/ui/ui/common/item/CommonStarItemUI';
import { EffectHelper } from '../../../../mg/effect/EffectHelper';
import { EffectParams } from '../../../../mg/effect/EffectParams';
import { starSkins, starTier } from './starSkins';

/**
 * `setData` gets one picture per star from `starSkins` and puts them on the images in `listStar`.
 * If `isPlay` was set beforehand, `sparkle` then plays effects at the last lit star, whose image
 * exists by that time.
 */
export class CommonStarItem extends CommonStarItemUI {
  override $varName = 'CommonStarItem';
  /** True if the last lit star appears with an effect. */
  isPlay = false;

  setData(stars: number) {
    const { listStar } = this;
    for (const [index, skin] of starSkins(stars).entries()) {
      // Images from an earlier call are reused, so repeated calls don't add more stars.
      const star = (listStar.children[index] as Image | undefined) ?? listStar.addChild(new Image());
      star.size(36, 36).skin = skin;
    }
    // With zero stars there is no lit star to place the effect on.
    if (this.isPlay && stars) this.sparkle(stars);
  }

  private sparkle(stars: number) {
    const { tier, lit } = starTier(stars);
    // `lit` counts from 1: the third star is child 2.
    const { x, y } = this.listStar.children[lit - 1];
    const light = { x: x - 5, y: y - 70 };
    EffectHelper.playOnceAtlas(EffectParams.create(`talentStar/order${tier}`, { x: x - 30, y: y - 90 }), this);
    EffectHelper.playOnceAtlas(EffectParams.create('talentStar/light', light), this);
    EffectHelper.playOnceAtlas(EffectParams.create('talentStar/light', light), this);
  }
}
