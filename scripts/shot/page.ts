/** The page on which scenes and screens stand to be looked at: the client's real parts, without a login. */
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
  // Whoever wants to read along says so in the address.
  if (!location.search) for (const logger of Object.values(log.getLoggers())) logger.setLevel('error', false);
  await App.start({ stageSize: ScreenAdapter.init });
  holdDrawing();
  GameConfig.initDefaultFont();
  GameConfig.payChargingUrl = `${location.origin}/products`;
  SdkPlatform.instance = new SdkPlatform();
  loader.basePath = '/res/';
  // A busy machine may paint longer than players wait for a file.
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
  // Layouts can be drawn without.
  await enterGame().catch((error) => console.error('nobody could enter the game:', error));
  holdTime();
  // From now on `settle` lets frames pass; the page's own would only cost time.
  device.nextFrame = () => {};
  skeletonCache.release = () => [];
}

const releaseFigures = skeletonCache.release.bind(skeletonCache);
let shown = '';

/** Figures stay while the same screen is opened anew, on a page of another size. */
function startFigures(name: string) {
  if (name !== shown) releaseFigures(true);
  shown = name;
}

let redraw: (() => void) | undefined;

/** Without a graphics card a frame costs a lot, and nobody sees those before the last. */
function holdDrawing() {
  redraw = stage.setRenderer(undefined);
}

/** Draws what stands, for a picture once more: with what the first time prepared. */
async function draw() {
  redraw?.();
  await new Promise(requestAnimationFrame);
}

async function readJson(path: string): Promise<any> {
  return loader.read(path, { type: 'json' });
}

/** What a sample had a proxy answer holds for its own picture. */
function unsay(proxy: object) {
  const own = Object.getPrototypeOf(proxy);
  for (const name of Object.keys(proxy)) if (typeof own[name] === 'function') Reflect.deleteProperty(proxy, name);
}

/** Leaves an empty page: the main city's street, which dialogs stand over. */
function clear() {
  ViewMgr.it.popAll();
  for (const proxy of AppFacade.it.model.proxyMap.values()) unsay(proxy);
  // The picture before may have stood in a mini-game.
  host.isMiniGame = false;
  backdrop.skin = 'ui/bg/maincity_bg_01.jpg';
  backdrop.y = (stage.height - 1624) / 2;
  for (const layer of [LayerMgr.it.uiLayer, LayerMgr.it.tipsLayer]) {
    for (const child of [...layer.children] as Node[]) if (child.name !== 'mask') child.destroy();
  }
  // The city's menu lies over the page, until a tap closes it.
  for (const child of [...stage.children] as Node[]) if (isOverPage(child)) child.event(NodeEvent.Tap);
}

const isOverPage = (node: Node) => stage.getChildIndex(node) > stage.getChildIndex(LayerMgr.it.container);

const shots = {
  ready: start(),
  /** Waits until the client has taken the page's new size. */
  async fit() {
    await new Promise(requestAnimationFrame);
    fitSafeArea();
  },
  scenes: () => sceneMap.paths,
  screens: () => [...new Set([...ViewMgr.it.registered.map((screen) => screen.NAME), ...Object.keys(samples)])],
  /** Draws a layout as its file has it, with its lists filled. */
  async scene(path: string) {
    clear();
    drawScene(path);
    await settle();
    await draw();
    return '';
  },
  /** Opens a screen with its sample arguments; tells what is wrong with it. */
  async screen(name: string) {
    clear();
    startFigures(name);
    const fault = await openScreen(name);
    await draw();
    return fault;
  },
  draw,
  /** What a player would stumble over on the screen that stands. */
  judge: (name: string) => judge([...meantOf(name), ...meantOf(ViewMgr.it.getTop()?.getMediatorName() ?? '')]),
};

export type Shots = typeof shots;

Object.assign(globalThis, { shots });
