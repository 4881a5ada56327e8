/**
 * Panel with the player's teams of talents (staff members), which earn items at stalls (摆摊). It slides down from the
 * top. While it is closed, its handle has a badge if a team can be sent.
 */
import { GameUtil } from '../../../../core/util/GameUtil';
import { NodeEvent, type PointerEvent, Tween } from '../../../../engine';
import { RPMgr } from '../../../../framework/RPMgr';
import { StallStateItemUI } from '../../../../gen/ui/ui/stall/item/StallStateItemUI';
import { StallProxy } from '../../../../model/stall/StallProxy';
import { type StallTeamRef, StallTeamRefMgr } from '../../../../model/stall/StallTeamRefMgr';
import { TalentProxy } from '../../../../model/talent/TalentProxy';
import { StallTeamItem } from './StallTeamItem';

const HEIGHT = 236;
const SLIDE = 200;
/** Y of the closed panel, outside the screen. */
const PARKED = -999;
const TEAM = 6;
const [UP, DOWN] = [0, 180];

export class StallStateItem extends StallStateItemUI {
  private isDown = false;

  constructor() {
    super();
    this.btnHandle.on(NodeEvent.Tap, this, (event: PointerEvent) => {
      event.stopPropagation();
      if (this.isDown) this.fold();
      else this.unfold();
    });
    this.unfold();
  }

  protected override onDestroy() {
    Tween.clearAll(this.boxBody);
    Tween.clearAll(this.btnHandle);
    super.onDestroy();
  }

  getFirstStall() {
    return this.list.getCell<StallTeamItem>(0);
  }

  private unfold() {
    this.isDown = true;
    this.imgArrow.rotation = UP;
    RPMgr.setIcon(false, this.btnHandle);
    this.slide(-HEIGHT, 0);
  }

  private fold() {
    this.imgArrow.rotation = DOWN;
    this.slide(0, -HEIGHT, () => {
      this.isDown = false;
      this.boxBody.y = PARKED;
      this.showBadge();
    });
  }

  /** Moves the panel, and the handle at its lower edge. */
  private slide(from: number, to: number, complete?: () => void) {
    const { boxBody, btnHandle } = this;
    for (const [part, place] of [
      [boxBody, 0],
      [btnHandle, HEIGHT - 2],
    ] as const) {
      Tween.clearAll(part);
      part.y = from + place;
      Tween.to(part, { y: to + place }, SLIDE, part === boxBody ? { complete } : {});
    }
  }

  update() {
    const { re } = StallProxy;
    const rows = StallTeamRefMgr.it.getAllRefs();
    const isOut = (row: StallTeamRef) => !!re.teamOf(row)?.isOut;
    const order = (row: StallTeamRef) => (re.canTeam(row) ? 0 : 2) + (isOut(row) ? 0 : 1);
    const sorted = [...rows].sort((a, b) => order(a) - order(b) || a.stallTeamRefId - b.stallTeamRefId);
    GameUtil.setList(this.list, sorted, StallTeamItem);
    this.lbTeams.text = [rows.filter(isOut), re.openTeams, rows].map(({ length }) => length).join('/');
    if (!this.isDown) this.showBadge();
  }

  /** Shows the badge if a team is free, and there are enough free talents for it. */
  private showBadge() {
    const { re } = StallProxy;
    const free = TalentProxy.re.getTalentRefIds().length - re.getDispatchTalentRefId().length;
    const isTeamFree = re.openTeams.some((row) => re.teamOf(row) && !re.teamOf(row)?.isOut);
    RPMgr.setIcon(free >= TEAM && isTeamFree, this.btnHandle);
  }
}
