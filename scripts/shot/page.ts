/** Web page on which `npm run shot` opens screens and layouts. It contains the real client, but no login screen. */
import log from 'loglevel';
import { RefLoader } from '../../src/core/config/RefLoader';
import { FontConst } from '../../src/core/defs/FontConst';
import {
  App,
  device,
  Image,
  loader,
  loadFont,
  type Node,
  NodeEvent,
  sceneMap,
  skeletonCache,
  stage,
} from '../../src/engine';
import { AppFacade } from '../../src/framework/AppFacade';
import { host } from '../../src/framework/host';
import { ScreenAdapter } from '../../src/framework/ScreenAdapter';
import { LayerMgr } from '../../src/mg/view/common/LayerMgr';
import { ViewMgr } from '../../src/mg/view/common/ViewMgr';
import { GameConfig } from '../../src/runtime/boot/GameConfig';
import { SdkPlatform } from '../../src/sdk/SdkPlatform';
import { bootClasses } from '../../src/start/bootClasses';
import { featureClasses } from '../../src/start/featureClasses';
import { fillContexts, fitSafeArea } from '../../src/start/fillContexts';
import { takeClasses } from '../../src/start/takeClasses';
import { drawScene } from './drawScene';
import { enterGame } from './enterGame';
import { judge } from './judge';
import { meantOf, openScreen, samples } from './openScreen';
import { holdTime, settle } from './settle';

const PATIENCE = 10;

const backdrop = new Image();

async function start() {
  // Prints only errors, unless `--verbose` has added a query to the page's address.
  if (!location.search) for (const logger of Object.values(log.getLoggers())) logger.setLevel('error', false);
  await App.start({ stageSize: ScreenAdapter.init });
  holdDrawing();
  GameConfig.initDefaultFont();
  GameConfig.payChargingUrl = `${location.origin}/products`;
  SdkPlatform.instance = new SdkPlatform();
  loader.basePath = '/res/';
  // On a busy machine, drawing a placeholder picture may take longer than the client normally waits for a file.
  loader.queue.retries = PATIENCE;
  loader.versions = await readJson('version.json');
  loader.atlasConfig = await readJson('fileconfig.json');
  sceneMap.add(await readJson('ui.json'));
  await Promise.all([loadFont('font/fz.ttf', 'fz'), loadFont('font/hky.ttf', 'hky'), FontConst.loadBMFont()]);
  await RefLoader.it.loadPreRef();
  await RefLoader.it.loadRef();
  fillContexts();
  fitSafeArea();
  LayerMgr.it.init();
  ViewMgr.it.init();
  takeClasses({ ...bootClasses, ...featureClasses });
  LayerMgr.it.sceneLayer.addChild(backdrop);
  // Layouts can be drawn even if the login fails.
  await enterGame().catch((error) => console.error('the login of the sample player failed:', error));
  holdTime();
  // Turns off the browser's frames, because `settle` runs all frames from now on.
  device.nextFrame = () => {};
  skeletonCache.release = () => [];
}

const releaseFigures = skeletonCache.release.bind(skeletonCache);
let shown = '';

/** Removes the animations of the previous screen from memory. Keeps them if only the page's size has changed. */
function startFigures(name: string) {
  if (name !== shown) releaseFigures(true);
  shown = name;
}

let redraw: (() => void) | undefined;

/**
 * Turns off drawing, which normally happens in each frame. Drawing is slow without a graphics card, and only the last
 * frame is needed.
 */
function holdDrawing() {
  redraw = stage.setRenderer(undefined);
}

/**
 * Draws the current screen. A screenshot needs two calls, because the first one only prepares some parts of the screen.
 */
async function draw() {
  redraw?.();
  await new Promise(requestAnimationFrame);
}

async function readJson(path: string): Promise<any> {
  return loader.read(path, { type: 'json' });
}

/** Restores the functions of a proxy that a sample has replaced. */
function unsay(proxy: object) {
  const own = Object.getPrototypeOf(proxy);
  for (const name of Object.keys(proxy)) if (typeof own[name] === 'function') Reflect.deleteProperty(proxy, name);
}

/** Closes all screens, and shows the street of the main city as a background for dialogs. */
function clear() {
  ViewMgr.it.popAll();
  for (const proxy of AppFacade.it.model.proxyMap.values()) unsay(proxy);
  // The previous sample may have set this to true.
  host.isMiniGame = false;
  backdrop.skin = 'ui/bg/maincity_bg_01.jpg';
  backdrop.y = (stage.height - 1624) / 2;
  for (const layer of [LayerMgr.it.uiLayer, LayerMgr.it.tipsLayer]) {
    for (const child of [...layer.children] as Node[]) if (child.name !== 'mask') child.destroy();
  }
  // Taps the city's menu to close it. The menu isn't in a layer, so the code above hasn't removed it.
  for (const child of [...stage.children] as Node[]) if (isOverPage(child)) child.event(NodeEvent.Tap);
}

const isOverPage = (node: Node) => stage.getChildIndex(node) > stage.getChildIndex(LayerMgr.it.container);

/** Functions of this page that `npm run shot` calls. */
const shots = {
  ready: start(),
  /** Waits until the client has adapted to a new page size. */
  async fit() {
    await new Promise(requestAnimationFrame);
    fitSafeArea();
  },
  scenes: () => sceneMap.paths,
  screens: () => [...new Set([...ViewMgr.it.registered.map((screen) => screen.NAME), ...Object.keys(samples)])],
  /** Draws a layout, with sample entries in its lists. */
  async scene(path: string) {
    clear();
    drawScene(path);
    await settle();
    await draw();
    return '';
  },
  /**
   * Opens a screen with its sample data. Resolves to an error text, or to an empty text if the screen shows something.
   */
  async screen(name: string) {
    clear();
    startFigures(name);
    const fault = await openScreen(name);
    await draw();
    return fault;
  },
  draw,
  /** Returns the faults of the open screen, except for intended ones. */
  judge: (name: string) => judge([...meantOf(name), ...meantOf(ViewMgr.it.getTop()?.getMediatorName() ?? '')]),
};

export type Shots = typeof shots;

Object.assign(globalThis, { shots });
