/** Tab page with the skills of a soulmate. A tap on a skill shows its details below. */
import { NodeEvent, type PointerEvent } from '../../../../../engine';
import { EventCenter } from '../../../../../framework/EventCenter';
import { SoulmateSubSkillUI } from '../../../../../gen/ui/ui/soulmate/view/sub/SoulmateSubSkillUI';
import { UIHelper } from '../../../../../mg/view/tips/UIHelper';
import { SoulmateProxy } from '../../../../../model/soulmate/SoulmateProxy';
import { CmdCode } from '../../../../../runtime/net/CmdCode';
import { SoulmateSkillIconItem } from '../item/SoulmateSkillIconItem';
import { SoulmateSkillInfoItem } from '../item/SoulmateSkillInfoItem';

/**
 * Places skill icons in a grid of four columns and opens one shared details box beneath the row of
 * the tapped icon. update builds the icons for a soulmate. A tap goes through onTap, which
 * restores the plain grid with layOut before openUnder moves the lower rows. A level-up message
 * goes to refresh, which rewrites the data and leaves all positions alone. Icons and skills are
 * matched by index throughout.
 */
const COLUMNS = 4;
const OVERLAP = 15;
const BOX_OVERLAP = 10;
const SCROLL = 25;
const NONE = -1;

const rowOf = (index: number) => Math.floor(index / COLUMNS);

export class SoulmateSubSkill extends SoulmateSubSkillUI {
  private soulmateRefId = 0;
  private icons: SoulmateSkillIconItem[] = [];
  private chosen = NONE;
  private readonly info = new SoulmateSkillInfoItem();

  constructor() {
    super();
    EventCenter.ED.on(CmdCode.SoulmateSkillLevelUp, this, this.refresh);
  }

  /** Looked up each time, because the proxy replaces the soulmate's data when the server sends changes. */
  private get skills() {
    return SoulmateProxy.re.getSoulmateInfo(this.soulmateRefId)?.soulmateSkillInfoVO ?? [];
  }

  getSkillItem(index: number) {
    return this.icons[index];
  }

  getUpgradeBtn() {
    return this.info.btnUp;
  }

  update(soulmateRefId: number) {
    // Must come before the icons are built, because the skills getter looks up this id.
    this.soulmateRefId = soulmateRefId;
    this.chosen = NONE;
    for (const icon of this.icons) icon.destroy();
    this.icons = this.skills.map((skill, index) => {
      const icon = this.panel.addChild(new SoulmateSkillIconItem());
      icon.on(NodeEvent.Tap, this, (event: PointerEvent) => this.onTap(index, event));
      icon.setData(skill);
      return icon;
    });
    this.layOut();
    this.panel.scrollTo(0, 0);
  }

  private layOut() {
    const column = this.panel.width / COLUMNS;
    this.icons.forEach((icon, index) => {
      // Centres the icon in its column. With a panel 400 wide and icons 80 wide, a column is 100,
      // so index 5 gets x = 10 + 1 * 100 = 110.
      const x = (column - icon.width) / 2 + (index % COLUMNS) * column;
      icon.pos(x, rowOf(index) * (icon.height - OVERLAP));
    });
    // Takes the box out without destroying it, so that the next tap can use it again.
    this.info.parent?.removeChild(this.info);
    this.panel.refresh();
  }

  private onTap(index: number, event: PointerEvent) {
    event.stopPropagation();
    const skill = this.skills[index];
    // Returns before chosen changes, so a box that is already open stays with its skill.
    if (skill.locked) {
      UIHelper.showTips(skill.skillRef.targetIntimacyDesc);
      return;
    }
    this.chosen = index;
    for (const [at, icon] of this.icons.entries()) icon.setSelect(at === index);
    // Undoes the shift left by an earlier box. openUnder reads icon.y, which would otherwise be
    // wrong for a row that had been moved down.
    this.layOut();
    this.openUnder(index);
  }

  /** Shows the details of a skill below its icon, and moves all lower rows of icons down. */
  private openUnder(index: number) {
    const { info, panel } = this;
    const icon = this.icons[index];
    panel.addChild(info);
    info.setData(this.skills[index]);
    info.pos((panel.width - info.width) / 2, icon.y + icon.height - BOX_OVERLAP);
    // Starts at the first icon of the next row: index 5 is in row 1, so the slice begins at 8. It
    // is empty for the last row.
    const below = this.icons.slice((rowOf(index) + 1) * COLUMNS);
    below.forEach((other, at) => {
      // Here at counts from 0 within the slice, so the first lower row begins exactly at the
      // bottom edge of the box.
      other.y = info.y + info.height + rowOf(at) * (other.height - OVERLAP);
    });
    panel.refresh();
    panel.scrollTo(0, below.length ? SCROLL : panel.vScrollBar.max);
  }

  private refresh() {
    const { skills } = this;
    this.icons.forEach((icon, index) => {
      icon.setData(skills[index]);
      icon.setSelect(index === this.chosen);
    });
    if (this.chosen !== NONE) this.info.setData(skills[this.chosen]);
  }

  protected override onDestroy() {
    EventCenter.ED.offAllCaller(this);
    // A closed box has no parent, so destroying the node tree would not reach it.
    if (!this.info.parent) this.info.destroy();
    super.onDestroy();
  }
}
