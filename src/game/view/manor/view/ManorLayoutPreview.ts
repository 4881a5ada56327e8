/** Screen that previews a furnished room of the manor. The player can zoom and scroll, but not change anything. */
import { ManorLayoutPreviewUI } from '../../../../gen/ui/ui/manor/ManorLayoutPreviewUI';
import { BaseMediator } from '../../../../mg/view/common/BaseMediator';
import { type ManorLayoutRef, ManorRefMgr } from '../../../../model/manor/config/ManorRefMgr';
import { ManorProxy } from '../../../../model/manor/ManorProxy';
import { ManorFurnitureUtil } from './ManorFurnitureUtil';
import { ManorRoom } from './ManorRoom';
import { ScenePanel } from './ScenePanel';

declare global {
  interface ScreenArgs {
    ManorLayoutPreview: Pick<ManorLayoutRef, 'area' | 'layout' | 'name'>;
  }
}

const MAX_SCALE = 2;
const MIDDLE = 50;

export class ManorLayoutPreview extends BaseMediator<ManorLayoutPreviewUI> {
  static override readonly NAME = 'ManorLayoutPreview';
  override readonly layout = ManorLayoutPreviewUI;

  private scene!: ScenePanel;

  override onInitUI() {
    const { panel, base, slider, txtName, container, boxTitle } = this.view;
    this.fitItemsTopHeight = [boxTitle, slider];
    // The sizes of rooms and furniture sit in static maps, so they are renewed here before
    // `ManorRoom` draws anything.
    ManorFurnitureUtil.init();
    this.scene = new ScenePanel(panel, base, MAX_SCALE);
    // At this scale `base` is exactly as wide as the panel. With a panel of 750 and a base of
    // 1500, for example, the result is 0.5.
    this.scene.minScale = panel.width / base.width;
    for (const bar of [panel.hScrollBar, panel.vScrollBar]) bar.changeHandler = () => this.scene.scrolled();
    slider.changeHandler = () => this.scene.zoom(slider.value);
    const { area, layout, name } = this.getArgs<'ManorLayoutPreview'>();
    const row = ManorRefMgr.it.getHomeAreaRef(area);
    txtName.text = name;
    // If the tables have no such room, the screen stays open with its name and working zoom, but
    // nothing is drawn.
    if (!row) return;
    const decoration = ManorProxy.re.setManorDecoration(row);
    // The layout has to be in the decoration before `draw` receives it two lines below.
    decoration.updateDecoration(area, layout);
    new ManorRoom(area, container, true).draw(decoration);
    slider.value = MIDDLE;
    this.scene.moveTo({ x: base.width / 2, y: base.height / 2 }, false);
  }

  override onClose() {
    // The scene is stopped while the view still exists, before the base class closes the screen.
    this.scene.stop();
    super.onClose();
  }
}
