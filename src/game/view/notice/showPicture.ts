/** Shows a picture as wide as the screen. High pictures scroll, and a tap closes the picture. */
import { Image, Node, NodeEvent, Panel, type PointerEvent } from '../../../engine';
import { LayerMgr } from '../../../mg/view/common/LayerMgr';
import { ViewMask } from '../../../mg/view/common/ViewMask';

/** Layout pixels that a finger may move during a tap. If it moves further, it scrolls the picture. */
const TAP_REACH = 50;
const NAME = 'picture';

export function showPicture(path: string) {
  hidePicture();
  const { topLayer } = LayerMgr.it;
  const { width, height } = topLayer;
  const viewer = new Node().size(width, height);
  viewer.name = NAME;
  viewer.addChild(new ViewMask(0.85)).show(true);
  const panel = viewer.addChild(new Panel());
  panel.size(width, height);
  const image = panel.addChild(new Image());
  image.on(NodeEvent.Loaded, image, () => {
    const scale = width / image.width;
    image.scale.set(scale);
    image.y = Math.max(0, (height - image.height * scale) / 2);
  });
  image.skin = path;
  let from = { x: 0, y: 0 };
  viewer.on(NodeEvent.Down, viewer, ({ global }: PointerEvent) => {
    from = { x: global.x, y: global.y };
  });
  viewer.on(NodeEvent.Up, viewer, ({ global }: PointerEvent) => {
    if (Math.hypot(global.x - from.x, global.y - from.y) <= TAP_REACH) hidePicture();
  });
  topLayer.addChild(viewer);
}

/** Closes the picture. Returns true if one was open. */
export function hidePicture() {
  const viewer = LayerMgr.it.topLayer.getChildByName(NAME);
  viewer?.destroy();
  return !!viewer;
}
