/**
 * Page of the talent book (图鉴) for one talent (staff member). The talent is grey until the player activates this page.
 */
import { NotifyName } from '../../../../core/defs/NotifyName';
import { GameUtil } from '../../../../core/util/GameUtil';
import { type Node, NodeEvent, type PointerEvent } from '../../../../engine';
import { EventCenter } from '../../../../framework/EventCenter';
import { RPMgr } from '../../../../framework/RPMgr';
import { TalentBookItemUI } from '../../../../gen/ui/ui/talent/item/TalentBookItemUI';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import type { TalentBookVO } from '../../../../model/talent/TalentBookVO';
import { PathUtil } from '../../../../runtime/assets/PathUtil';

/** Id of a talent whose portrait is so wide that it can't be in the middle. */
const WIDE = 900066;
/**
 * Horizontal shift from the middle, used for the portrait of `WIDE` alone.
 */
const ASIDE = 100;
const LETTER = 36;
const NAME_END = 238;
/** Highest level that is shown as a row of stars. Higher levels are shown as a number. */
const IN_A_ROW = 5;
const [ONE_DIGIT, NARROW] = [10, 26];

export class TalentBookItem extends TalentBookItemUI {
  override $varName = 'TalentBookItem';
  private entry: TalentBookVO | null = null;
  /**
   * The position from the layout, read before `showStars` can overwrite it.
   */
  private readonly numberX = this.lbNumber.x;

  constructor() {
    super();
    // Reads `this.entry` at the time of the tap, so the listeners are added once and still report
    // the right talent after the page is reused. The flag is false for the name and true for the
    // other three nodes.
    const tells = (node: Node, action: boolean) =>
      node.on(NodeEvent.Tap, this, (event: PointerEvent) => {
        event.stopPropagation();
        EventCenter.event(NotifyName.TALENT_BOOK_ITEM_CLICK, this.entry, action);
      });
    tells(this.boxPainting, true);
    tells(this.boxUp, true);
    tells(this.btnActive, true);
    tells(this.boxName, false);
  }

  setData(entry: TalentBookVO | null) {
    this.entry = entry;
    this.visible = !!entry;
    if (!entry) return;
    const row = entry.getTalentRef();
    const { boxActive, btnActive, boxUp, imgPainting, lbName, imgLine } = this;
    const canActivate = entry.isCanActive();
    boxActive.visible = entry.isGary();
    btnActive.visible = canActivate;
    RPMgr.setIcon(canActivate, btnActive);
    boxUp.visible = entry.isCanLevelUp();
    // Pages are reused, so the effect of an earlier talent has to be cleared when this one has no
    // upgrade.
    if (boxUp.visible) UIHelper.playScaleEffect(boxUp, true);
    else UIHelper.clearScaleEffect(boxUp);
    imgPainting.skin = PathUtil.getPaintingLargeBg(row, false);
    imgPainting.centerX = row.talentId === WIDE ? ASIDE : 0;
    imgPainting.gray = entry.isGary();
    // One character per line makes the name run downwards.
    lbName.text = [...row.name].join('\n');
    lbName.color = GameUtil.getOrderColor(entry.getOrder());
    // The line starts 5 below the name and ends at `NAME_END`. With three characters and a label
    // at y 20, it starts at 20 + 108 + 5 = 133 and is 105 high. A long name leaves no room, and
    // the height stops at 0.
    imgLine.y = lbName.y + LETTER * row.name.length + 5;
    imgLine.height = Math.max(0, NAME_END - imgLine.y);
    // A level below 0 is shown as no stars.
    this.showStars(Math.max(0, entry.bookLevel));
  }

  private showStars(level: number) {
    const { viewStar, boxNumber, lbNumber } = this;
    viewStar.visible = level <= IN_A_ROW;
    boxNumber.visible = !viewStar.visible;
    viewStar.setData(level);
    lbNumber.text = String(level);
    // The position from the layout has to be restored for higher levels, since a reused page may
    // still have `NARROW`.
    lbNumber.x = level <= ONE_DIGIT ? NARROW : this.numberX;
  }

  protected override onDestroy() {
    UIHelper.clearScaleEffect(this.boxUp);
    super.onDestroy();
  }
}
