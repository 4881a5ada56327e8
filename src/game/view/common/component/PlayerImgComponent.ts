/** Portrait of a talent (staff member) in a battle, with effects for buffs and debuffs. */
import { PlayerImgComponentUI } from '../../../../gen/ui/ui/fight/PlayerImgComponentUI';
import { EffectHelper } from '../../../../mg/effect/EffectHelper';
import { EffectParams } from '../../../../mg/effect/EffectParams';
import type { TalentInfo } from '../../../../model/fight/FightProxy';
import { showFighter } from './showFighter';

export class PlayerImgComponent extends PlayerImgComponentUI {
  setData(fighter: TalentInfo) {
    showFighter(this, fighter);
  }

  showBuffEffect() {
    EffectHelper.playOnceAtlas(EffectParams.create('fight/buff', { x: -75, y: -94 }), this);
  }

  showDebuffEffect() {
    EffectHelper.playOnceAtlas(EffectParams.create('fight/debuff', { x: -68, y: -12 }), this);
  }
}
