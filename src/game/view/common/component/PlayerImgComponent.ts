/** A fighter's portrait in scenes of battle. */
import { TalentNameOrderColor } from '../../../../core/defs/Colors';
import { Lang } from '../../../../core/text/Lang';
import { PlayerImgComponentUI } from '../../../../gen/ui/ui/fight/PlayerImgComponentUI';
import { EffectHelper } from '../../../../mg/effect/EffectHelper';
import { EffectParams } from '../../../../mg/effect/EffectParams';
import type { TalentInfo } from '../../../../model/fight/FightProxy';
import { TalentRefMgr } from '../../../../model/talent/config/TalentRefMgr';
import { PathUtil } from '../../../../runtime/assets/PathUtil';

export class PlayerImgComponent extends PlayerImgComponentUI {
  setData(fighter: TalentInfo) {
    const row = TalentRefMgr.it.getTalentRefById(fighter.talentRefId);
    const order = fighter.order || row?.order || 1;
    this.imgPainting.skin = row ? PathUtil.getPaintingBgOfCfg(row) : '';
    this.imgQuality.skin = PathUtil.getCharacterQualityBg(order);
    this.imgBottom.skin = PathUtil.getCharacterBottomQualityBg(order);
    this.lbName.text = fighter.name || (row?.name ?? '');
    this.lbName.color = TalentNameOrderColor[order];
    this.lbLevel.text = `${fighter.level}${Lang.t43}`;
  }

  showBuffEffect() {
    EffectHelper.playOnceAtlas(EffectParams.create('fight/buff', { x: -75, y: -94 }), this);
  }

  showDebuffEffect() {
    EffectHelper.playOnceAtlas(EffectParams.create('fight/debuff', { x: -68, y: -12 }), this);
  }
}
