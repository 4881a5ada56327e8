/** List entry in the furniture handbook: the present and the next bonus for collecting furniture of one quality. */
import { JudgeColor } from '../../../../../core/defs/Colors';
import { Lang } from '../../../../../core/text/Lang';
import { StringUtil } from '../../../../../core/util/StringUtil';
import { NodeEvent } from '../../../../../engine';
import { RPMgr } from '../../../../../framework/RPMgr';
import { SubCollectItemUI } from '../../../../../gen/ui/ui/manor/item/SubCollectItemUI';
import { UIHelper } from '../../../../../mg/view/tips/UIHelper';
import { ItemProxy } from '../../../../../model/item/ItemProxy';
import { ManorRefMgr } from '../../../../../model/manor/config/ManorRefMgr';
import { ManorPropUtil } from '../../../../../model/manor/ManorPropUtil';
import { ManorProxy } from '../../../../../model/manor/ManorProxy';

/**
 * Indexed by quality. The empty first entry shifts the list so that quality 1 gets the first real
 * colour and quality 5 the last.
 */
const colors = ['', '#63aa8f', '#5c90b8', '#b666d1', '#dc8d48', '#f46363'];
const BEST = 5;

export class SubCollectItem extends SubCollectItemUI {
  private quality = 0;

  constructor() {
    super();
    this.btnLevel.on(NodeEvent.Tap, this, this.onLevel);
  }

  /**
   * Worked out anew at each read, so after a level-up both the texts and the request use the
   * current level plus one.
   */
  private get next() {
    return ManorProxy.re.getCollectLv(this.quality) + 1;
  }

  setData(quality: number) {
    this.quality = quality;
    const row = ManorRefMgr.it.getCollectRef(quality);
    const { next } = this;
    const can = ManorProxy.re.showRpFurnOrder(quality);
    // Describes the bonus at a given level, one attribute per line. It is called for the present
    // and the next level, so both texts have the same form.
    const attrs = (level: number) =>
      ManorPropUtil.getPropDesc(ManorPropUtil.getProp(row?.effect, level))
        .map(([name, value]) => `${name}${value}`)
        .join('\n');
    // The picture numbers run against the quality: quality 5 uses picture 00 and quality 1 uses
    // picture 04.
    this.imgQuality.skin = `ui/noCompress/common/giantshop_img_quality_0${BEST - quality}.png`;
    this.txtName.text = row?.name ?? '';
    this.txtName.color = colors[quality];
    this.txtNow.text = `${Lang.xf91}${next - 1}${Lang.xf92}`;
    this.txtNext.text = `${Lang.xf91}${next}${Lang.xf92}`;
    this.txtNowAttr.text = attrs(next - 1);
    this.txtNextAttr.text = attrs(next);
    this.txtDesc.text = StringUtil.format(row?.desc ?? '', next);
    // The next level also serves as the number of pieces shown as the goal. At level 3 with 5
    // pieces, next is 4 and the text reads (5/4).
    this.txtCount.text = `(${ItemProxy.re.getFurnitureCount(quality)}/${next})`;
    this.txtCount.color = JudgeColor(can);
    this.btnLevel.gray = !can;
    this.btnLevel.label = can ? Lang.xf44 : Lang.p905;
    RPMgr.setIcon(can, this.btnLevel);
  }

  private onLevel() {
    // Asked again at the tap, because the gray look from setData is only a display state. A tap
    // that comes too soon gets a tip instead of a request.
    if (!ManorProxy.re.showRpFurnOrder(this.quality)) {
      UIHelper.showTips(Lang.w234);
      return;
    }
    // Nothing is updated here. SubCollect redraws its list when HomeCollectLevelUp arrives.
    void ManorProxy.re.sendHomeCollectLevelUp(this.quality, this.next);
  }
}
