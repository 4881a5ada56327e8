/** Shows the portrait, quality, name and level of a talent (staff member) who takes part in a battle. */
import { TalentNameOrderColor } from '../../../../core/defs/Colors';
import { Lang } from '../../../../core/text/Lang';
import type { Image, Label } from '../../../../engine';
import type { TalentInfo } from '../../../../model/fight/FightProxy';
import { TalentRefMgr } from '../../../../model/talent/config/TalentRefMgr';
import { PathUtil } from '../../../../runtime/assets/PathUtil';

/**
 * Fits by structure, whatever the class: `PlayerImgComponent` passes itself as the card.
 */
type Card = Record<'imgPainting' | 'imgQuality' | 'imgBottom', Image> & Record<'lbName' | 'lbLevel', Label>;

export function showFighter(card: Card, { talentRefId, order: ownOrder, name, level }: TalentInfo) {
  const row = TalentRefMgr.it.getTalentRefById(talentRefId);
  // `||` also passes over an order of 0. A fighter with order 0 gets 3 if the row says 3, and 1 if
  // there is no row. Both quality pictures and the name's colour use this one value, so they
  // match.
  const order = ownOrder || row?.order || 1;
  card.imgPainting.skin = row ? PathUtil.getPaintingBgOfCfg(row) : '';
  card.imgQuality.skin = PathUtil.getCharacterQualityBg(order);
  card.imgBottom.skin = PathUtil.getCharacterBottomQualityBg(order);
  card.lbName.text = name || (row?.name ?? '');
  card.lbName.color = TalentNameOrderColor[order];
  card.lbLevel.text = `${level}${Lang.t43}`;
}
