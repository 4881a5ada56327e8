/** Counts the pictures in the dialog for automatic trade in the silk road feature, after a given number of trades. */
import '../../src/engine/testing/headless';
import { clock, Image, Label, type Node, stage } from '../../src/engine';
import type { SilkRoadAutoDialogUI } from '../../src/gen/ui/ui/silkRoad/SilkRoadAutoDialogUI';
import type { BaseMediator } from '../../src/mg/view/common/BaseMediator';
import { ViewMgr } from '../../src/mg/view/common/ViewMgr';
import { SilkRoadProxy } from '../../src/model/silkRoad/SilkRoadProxy';
import { CmdCode } from '../../src/runtime/net/CmdCode';
import { game } from '../../src/testing/game';

const FRAME = 20;
/** Number of frames until all entries of the list have moved to their final position. */
const REST = 60;

/** Counts the textures of a node and its children: texts, pictures, and rows that are cached as one picture. */
function picturesIn(node: Node): number {
  const own = Number(node.cached) + Number(node instanceof Label || (node instanceof Image && !!node.skin));
  return node.children.reduce((sum, child) => sum + picturesIn(child as Node), own);
}

export async function picturesAfter(steps: number) {
  const { server } = await game({ open: 'SilkRoadAutoDialog', player: { level: 12 } });
  const items = [207101, 207102].map((itemRefId) => ({ itemRefId, count: 3, price: 800 }));
  const result = { tradeCity: 2, sale: { items, saleReward: 4_800n }, buy: { items, buyCost: 4_800n } };
  server.answer(CmdCode.SilkRoadOneKeyDeal, { curCity: 2, results: [result] });
  for (let step = 0; step < steps; step++) await SilkRoadProxy.re.send6900(!step);
  for (let frame = 0; frame < REST; frame++) {
    clock.move(FRAME);
    stage.step();
  }
  const dialog = ViewMgr.it.getMediator<BaseMediator<SilkRoadAutoDialogUI>>('SilkRoadAutoDialog');
  const panel = dialog?.view.panel;
  if (panel?.length !== steps) throw new Error(`the dialog lists ${panel?.length} of ${steps} steps`);
  return picturesIn(panel);
}
