/** Draws a single layout, without the code of its screen. */
import { buildScene, classRegistry, Image, List, type Node, sceneMap } from '../../src/engine';
import { LayerMgr } from '../../src/mg/view/common/LayerMgr';
import { ViewMask } from '../../src/mg/view/common/ViewMask';

const SAMPLE_ROWS = 12;
const LARGEST_PIECE = 380;

export function drawScene(path: string) {
  const tree = sceneMap.get(path);
  if (!tree) throw new Error(`there is no layout ${path}`);
  const layer = LayerMgr.it.uiLayer;
  const isPage = tree.type === 'View';
  const view: Node = new (classRegistry.get(tree.type)!)();
  buildScene(view, path);
  // Dialogs and other large layouts are drawn over the dimmed city, small layouts over a paper background.
  if (tree.type === 'Dialog' || view.height > LARGEST_PIECE) layer.addChild(new ViewMask(0.7)).show(true);
  else if (!isPage) layer.addChild(new Image('ui/bg/page.jpg'));
  if (!isPage) view.centerX = view.centerY = 0;
  layer.addChild(view);
  fillLists(view);
}

/** Fills empty lists with blank sample entries. Skips lists with a render handler, because controls fill them. */
function fillLists(node: Node) {
  for (const child of node.children) {
    if (child instanceof List && !child.length && !child.renderHandler)
      child.array = Array.from({ length: SAMPLE_ROWS }, () => ({}));
    fillLists(child);
  }
}
