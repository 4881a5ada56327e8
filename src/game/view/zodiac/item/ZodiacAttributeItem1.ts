/** List entry with all bonuses that the zodiac's skill trees give to the talents (staff members) of one country. */
import { Country } from '../../../../core/defs/Labels';
import { Lang } from '../../../../core/text/Lang';
import { GameUtil } from '../../../../core/util/GameUtil';
import { ZodiacAttributeItem1UI } from '../../../../gen/ui/ui/zodiac/item/ZodiacAttributeItem1UI';
import { FightUtil } from '../../../../model/talent/FightUtil';
import { ZodiacMgr } from '../../../../model/zodiac/ZodiacMgr';
import { ZodiacAttributeLine } from './ZodiacAttributeLine';

const strokes = ['', '#71d094', '#e1a168', '#d37ed0', '#789ee8'];

export class ZodiacAttributeItem1 extends ZodiacAttributeItem1UI {
  setData(country: number) {
    const { imgBg, lbCountry, listAttr } = this;
    imgBg.skin = `ui/noCompress/scale9/scale9_com_sxsh_0${country}.png`;
    lbCountry.text = [...Country[country]].join('\n');
    lbCountry.strokeColor = strokes[country];
    const now = ZodiacMgr.it.getAttribute(country);
    // Includes attributes that the zodiac can add, but that are still at 0.
    const kinds = ZodiacMgr.it
      .getTenAttribute(country)
      .getNotEmptyAttributions()
      .filter(({ isFilter }) => !isFilter);
    const lines = kinds.flatMap(({ attrRefId, attrNum, tenThousand }) => {
      const name = FightUtil.type2ChineseName(attrRefId);
      const own = now.getAttrVOByType(attrRefId);
      return [
        ...(attrNum > 0 ? [[`${name}:`, `+${own.attrNum}`]] : []),
        ...(tenThousand > 0 ? [[`${name + Lang.t38}:`, `+${own.tenThousand / 100}%`]] : []),
      ];
    });
    GameUtil.setList(listAttr, lines, ZodiacAttributeLine);
  }
}
