/** Progress bar of today's guild donations. Members can open its chests once the guild has donated enough. */
import { type Image, type Label, type Node, NodeEvent, type PointerEvent } from '../../../../engine';
import { RPMgr } from '../../../../framework/RPMgr';
import { GuildBuildBoxItemUI } from '../../../../gen/ui/ui/guild/item/GuildBuildBoxItemUI';
import { controlOf } from '../../../../mg/view/common/controlOf';
import { ViewMgr } from '../../../../mg/view/common/ViewMgr';
import { eGuildBox, type GuildBuildBoxShowVO } from '../../../../model/guild/GuildBuildBoxShowVO';
import { GuildProxy } from '../../../../model/guild/GuildProxy';

/**
 * Groups the controls of one chest, so that drawing and tapping can work by index. The constructor
 * collects the chests once, `setData` stores the progress object and draws each chest's state from
 * it, and `open` asks the same object again when a chest is tapped. `setData` therefore decides
 * both what is seen and what a tap does.
 */
interface Chest {
  box: Node;
  picture: Image;
  light: Image;
  taken: Image;
  need: Label;
}

export class GuildBuildBoxItem extends GuildBuildBoxItemUI {
  override $varName = 'GuildBuildBoxItem';
  private boxes: GuildBuildBoxShowVO | undefined;
  private readonly chests: Chest[];

  constructor() {
    super();
    // The names are put together from the index, so the layout must contain `box0` to `box4` and
    // the matching pictures, lights, stamps and labels.
    this.chests = [0, 1, 2, 3, 4].map((index) => ({
      box: controlOf(this, `box${index}`),
      picture: controlOf<Image>(this, `imgBox${index}`),
      light: controlOf(this, `imgLight${index}`),
      taken: controlOf(this, `imgTaken${index}`),
      need: controlOf<Label>(this, `lbNeed${index}`),
    }));
    for (const [index, { box }] of this.chests.entries())
      box.on(NodeEvent.Tap, this, (event: PointerEvent) => this.open(index, event));
  }

  setData(boxes: GuildBuildBoxShowVO) {
    this.boxes = boxes;
    this.bar.value = boxes.getProgressValue();
    for (const [index, { box, picture, light, taken, need }] of this.chests.entries()) {
      const state = boxes.getStateOfIndex(index);
      // A chest without a configured entry is hidden. With three entries, indexes 3 and 4
      // disappear.
      box.visible = !!boxes.getRefOfIndex(index);
      need.text = String(boxes.getRefOfIndex(index)?.targetDailyGuildExp ?? '');
      light.visible = state === eGuildBox.Ready;
      taken.visible = picture.gray = state === eGuildBox.Taken;
      RPMgr.setIcon(state === eGuildBox.Ready, picture);
    }
  }

  /**
   * Claims a chest that is ready and previews the rewards in any other state, so a chest already
   * taken can still be looked at. Before the first `setData` there is no id and the tap does
   * nothing. Claiming doesn't redraw the chest; that takes another `setData`.
   */
  private open(index: number, { target }: PointerEvent) {
    const id = this.boxes?.getIdOfIndex(index);
    if (!id) return;
    if (this.boxes?.getStateOfIndex(index) === eGuildBox.Ready) {
      GuildProxy.re.sendGuildConstructBoxRewardReqMsg(id);
      return;
    }
    ViewMgr.it.pushFrom(target, 'GuildBuildRewardPreviewDialog', [id]);
  }
}
