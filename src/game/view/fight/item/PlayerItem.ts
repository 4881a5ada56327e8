/** Card of a talent (staff member) who takes part in a battle. Each side has a row of cards. */
import { Image } from '../../../../engine';
import { PlayerItemUI } from '../../../../gen/ui/ui/fight/PlayerItemUI';
import { EffectHelper } from '../../../../mg/effect/EffectHelper';
import type { TalentInfo } from '../../../../model/fight/FightProxy';
import { TalentUtil } from '../../../../model/talent/TalentUtil';
import { showFighter } from '../../common/component/showFighter';

const STAR = 24;
const GLOW = { x: -66, y: -118 };

export class PlayerItem extends PlayerItemUI {
  override $varName = 'PlayerItem';
  isSelf = false;
  private hasGlow = false;

  setIsSelf() {
    this.isSelf = true;
  }

  updateView(fighter: TalentInfo | undefined) {
    if (!fighter) return;
    showFighter(this, fighter);
    this.showStars(fighter.star);
    this.gray = !Number(fighter.hp);
  }

  /** Shows one star and the number of stars, because the card is too narrow for all of them. */
  private showStars(stars: number) {
    const [first] = stars ? TalentUtil.getStarArrCommon1(stars) : [];
    this.boxStars.destroyChildren();
    this.lbStar.text = stars ? `x${stars}` : '';
    if (!first) return;
    const star = Object.assign(new Image(), first);
    star.size(STAR, STAR);
    this.boxStars.addChild(star);
  }

  select(on: boolean) {
    if (on && !this.hasGlow) {
      this.hasGlow = true;
      for (const blend of ['', 'lighter'])
        void EffectHelper.putAtlasEffect('fight/select', this.boxSelect, GLOW.x, GLOW.y, 1, blend);
    }
    this.setSelect(on);
  }

  setSelect(on: boolean) {
    this.boxSelect.visible = on;
  }
}
