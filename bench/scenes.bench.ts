/**
 * Measures how fast screens are built from their layouts and opened, and whether closed screens leave anything behind.
 */
import '../src/engine/testing/headless';
import {
  Button,
  buildScene,
  clock,
  Dialog,
  Image,
  Label,
  type SceneTree,
  sceneMap,
  stage,
  Tween,
  timer,
} from '../src/engine';
import { AppFacade } from '../src/framework/AppFacade';
import { EventCenter } from '../src/framework/EventCenter';
import { BaseMediator } from '../src/mg/view/common/BaseMediator';
import { LayerMgr } from '../src/mg/view/common/LayerMgr';
import { ViewMgr } from '../src/mg/view/common/ViewMgr';
import { LogMgr } from '../src/runtime/log/loggers';
import { quickest } from './support/inTurns';

const NODES = 300;
const ROUNDS = 60;
const OPENINGS = 200;
/**
 * Connects the layout with `FromLayout`: `figures` registers the layout under this path, and
 * `buildScene` looks it up there.
 */
const path = 'ui/bench/Dialog';

/**
 * Places the nodes in ten columns and cycles through three types. Node 14 is a button in column 4
 * and row 1, so its distances are 240 from the right and 40 from the top. Buttons use `right` and
 * `top` so that relative positions are measured too.
 */
function propsOf(i: number): { type: string; props: Record<string, unknown> } {
  const x = (i % 10) * 60;
  const y = Math.floor(i / 10) * 40;
  if (i % 3 === 0) return { type: 'Image', props: { var: `img${i}`, x, y, width: 50, height: 30 } };
  if (i % 3 === 1) return { type: 'Label', props: { var: `lb${i}`, text: `第${i}行`, fontSize: 20, x, y } };
  return { type: 'Button', props: { var: `btn${i}`, label: '确定', right: x, top: y, width: 50, height: 30 } };
}

const layout: SceneTree = {
  type: 'Dialog',
  props: { width: 620, height: 1300 },
  child: Array.from({ length: NODES }, (_, i) => propsOf(i)),
};

/**
 * Can be created only after `figures` has added the layout to `sceneMap`.
 */
class FromLayout extends Dialog {
  constructor() {
    super();
    buildScene(this, path);
  }
}

/**
 * The keys have to match the types that `propsOf` returns.
 */
const controls = { Image, Label, Button };

/** Builds the test dialog by code, to compare this with building it from a layout. */
function byHand() {
  const dialog = new Dialog() as Dialog & Record<string, unknown>;
  dialog.size(620, 1300);
  for (let i = 0; i < NODES; i++) {
    const { type, props } = propsOf(i);
    const node = new controls[type as keyof typeof controls]();
    // `var` isn't a property of the node but the name of the dialog's field for it: node 3 becomes
    // `dialog.img3`.
    const { var: name, ...rest } = props;
    Object.assign(node, rest);
    dialog[String(name)] = node;
    dialog.addChild(node);
  }
  return dialog;
}

class BenchDialog extends BaseMediator<FromLayout> {
  static override readonly NAME = 'BenchDialog';
  override readonly layout = FromLayout;
}

/**
 * Moves the clock in steps of 50 ms and rounds up: 200 ms take four steps, 120 ms would take
 * three.
 */
function pass(ms: number) {
  for (let rest = ms; rest > 0; rest -= 50) {
    clock.move(50);
    stage.step();
  }
}

/**
 * The time after closing lets delayed cleanup run, so that `standing` doesn't count things that
 * are about to go.
 */
function openAndClose() {
  ViewMgr.it.push(BenchDialog);
  pass(200);
  ViewMgr.it.popByName(BenchDialog.NAME);
  pass(300);
}

/** Counts all nodes, listeners, timers and tweens that exist. */
function standing() {
  // The sum has no meaning by itself; `figures` uses the difference between two calls. The stage
  // itself is counted too, and a node adds one for each event name it listens to.
  let nodes = 0;
  let listeners = 0;
  const count = (node: (typeof stage.children)[number]) => {
    nodes++;
    listeners += node.eventNames().length;
    for (const child of node.children) count(child);
  };
  count(stage);
  return (
    nodes + listeners + timer.count + Tween.count + EventCenter.ED.listeners.length + AppFacade.dsp.listeners.length
  );
}

export async function figures() {
  LogMgr.disableAll();
  sceneMap.add({ [path]: layout });
  LayerMgr.it.init();
  ViewMgr.it.init();
  clock.hold();
  // The order has to match the names that receive the results below. The third run closes the
  // dialog without moving the clock, so no animation time is included.
  const runs = [
    () => byHand().destroy(),
    () => new FromLayout().destroy(),
    () => {
      ViewMgr.it.push(BenchDialog);
      ViewMgr.it.popAll();
    },
  ];
  const [hand, scene, opening] = await quickest(2 * ROUNDS, ...runs);
  // One opening before the first count, so that things created once and then kept don't look like
  // leftovers of the 200 dialogs.
  openAndClose();
  const before = standing();
  for (let i = 0; i < OPENINGS; i++) openAndClose();
  const left = standing() - before;
  clock.release();
  return [
    { name: `building ${NODES} nodes from a layout, compared with plain code`, ratio: scene / hand, goal: 1.5 },
    {
      name: `opening a dialog of ${NODES} nodes, compared with building its layout`,
      ratio: opening / scene,
      goal: 1.3,
    },
    { name: `nodes, listeners, timers and tweens left behind by ${OPENINGS} dialogs`, value: left, unit: '', goal: 0 },
  ];
}
