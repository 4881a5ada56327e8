/** Screen that shows a suit (a set of matching garments), and the suit's skill at each upgrade step (阶). */
import { ClothingSuitRefMgr } from '../../../core/config/ClothingSuitRefMgr';
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { Image, NodeEvent } from '../../../engine';
import { DressSuitDetailViewUI } from '../../../gen/ui/ui/dress/DressSuitDetailViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { DressHelper } from '../../../model/dress/DressHelper';

/**
 * Shows one suit and lets the player page through the skill texts of its upgrade stages. The
 * opening arguments give the suit and the first stage. Whatever depends on the suit alone is
 * filled once in onInitUI; after that, the opening and both arrows go through show, which limits
 * the stage and redraws the rest.
 */
declare global {
  interface ScreenArgs {
    DressSuitDetailView: readonly [suitId: number, stage: number];
  }
}

const STAR = 36;

export class DressSuitDetailView extends BaseMediator<DressSuitDetailViewUI> {
  static override readonly NAME = 'DressSuitDetailView';
  override readonly layout = DressSuitDetailViewUI;
  private suitId = 0;
  private stage = 0;

  override onInitUI() {
    const { boxAvatar, btnClose, lbName, listStar, btnPrev, btnNext } = this.view;
    this.fitItemsTopHeight = [btnClose, lbName, listStar];
    [this.suitId, this.stage] = this.getArgs<'DressSuitDetailView'>();
    const suit = ClothingSuitRefMgr.it.getClothingSuitRefById(this.suitId);
    // An unknown suit ID ends here, before any button is bound, so the code below can rely on the
    // suit.
    if (!suit) return this.autoClose(0);
    lbName.text = suit.name;
    listStar.itemRender = () =>
      Object.assign(new Image(), { skin: 'ui/common/com_icon_stars.png', width: STAR, height: STAR });
    // Makes the list exactly as wide as its stars: 5 stars take 5 × 36 = 180 pixels.
    listStar.width = suit.star * STAR;
    // The entries are all undefined. Only their number counts, because itemRender sets the picture
    // itself.
    listStar.array = Array.from({ length: suit.star });
    this.setFemaleBg(suit.clothingRefIds, this.view.getChildIndex(boxAvatar));
    DressHelper.putModelWithClothes(boxAvatar, suit.clothingRefIds);
    btnPrev.on(NodeEvent.Tap, this, () => this.show(this.stage - 1));
    btnNext.on(NodeEvent.Tap, this, () => this.show(this.stage + 1));
    this.show(this.stage);
  }

  private show(stage: number) {
    const { btnPrev, btnNext, lbStage, txtSkill, imgSkill } = this.view;
    const rows = ClothingSuitRefMgr.it.getStageRefs(this.suitId);
    // With 6 rows the stage stays within 0 to 5. Without rows, the inner max keeps the upper limit
    // at 0 instead of -1, and both arrows are hidden.
    this.stage = GameUtil.clamp(stage, 0, Math.max(0, rows.length - 1));
    btnPrev.visible = this.stage > 0;
    btnNext.visible = this.stage < rows.length - 1;
    lbStage.text = this.stage + Lang.p908;
    // A row may lack a description, and then the text of the nearest earlier row still holds. If
    // only rows 0 and 3 have one, stage 2 shows that of row 0. This needs rows in ascending order
    // of stage.
    txtSkill.html = rows.findLast((row) => row.desc && row.stage <= this.stage)?.desc ?? '';
    imgSkill.visible = !!txtSkill.html;
  }
}
