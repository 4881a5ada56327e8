/** A fighter's card in the rows above and below the battle. */
import { TalentNameOrderColor } from '../../../../core/defs/Colors';
import { Lang } from '../../../../core/text/Lang';
import { Image } from '../../../../engine';
import { PlayerItemUI } from '../../../../gen/ui/ui/fight/PlayerItemUI';
import { EffectHelper } from '../../../../mg/effect/EffectHelper';
import type { TalentInfo } from '../../../../model/fight/FightProxy';
import { TalentRefMgr } from '../../../../model/talent/config/TalentRefMgr';
import { TalentUtil } from '../../../../model/talent/TalentUtil';
import { PathUtil } from '../../../../runtime/assets/PathUtil';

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
    const row = TalentRefMgr.it.getTalentRefById(fighter.talentRefId);
    const order = fighter.order || row?.order || 1;
    this.imgPainting.skin = row ? PathUtil.getPaintingBgOfCfg(row) : '';
    this.imgQuality.skin = PathUtil.getCharacterQualityBg(order);
    this.imgBottom.skin = PathUtil.getCharacterBottomQualityBg(order);
    this.lbName.text = fighter.name || (row?.name ?? '');
    this.lbName.color = TalentNameOrderColor[order];
    this.lbLevel.text = `${fighter.level}${Lang.t43}`;
    this.showStars(fighter.star);
    this.gray = !Number(fighter.hp);
  }

  /** One star with their number: the card is narrow. */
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
