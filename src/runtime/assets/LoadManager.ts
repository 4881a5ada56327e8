/** Loads what the game needs after the player taps Start, and moves the progress bar on the login screen. */
import { RefLoader } from '../../core/config/RefLoader';
import { SOCKET_RECONNECT_DURATION, SOCKET_RECONNECT_INTERVAL } from '../../core/defs/Constants';
import { FontConst } from '../../core/defs/FontConst';
import { Global } from '../../core/defs/Global';
import { NotifyName } from '../../core/defs/NotifyName';
import { Lang } from '../../core/text/Lang';
import { LangMgr } from '../../core/text/LangMgr';
import { sleep } from '../../core/util/sleep';
import { type Callback, clock, loader, runCallback, type SceneTree, sceneMap, timer } from '../../engine';
import { AppFacade } from '../../framework/AppFacade';
import { BaseManager } from '../../framework/BaseManager';
import { callByName } from '../../framework/callByName';
import { EventCenter } from '../../framework/EventCenter';
import { host } from '../../framework/host';
import { LogEvent } from '../../runtime/log/LogEvent';
import { bbLog, LoginLog } from '../log/loggers';
import { BigResPathUtils } from './BigResPathUtils';
import { loadTextFont } from './loadTextFont';
import { openingFiles } from './openingFiles';
import { PathUtil } from './PathUtil';
import { WxLocalFile } from './WxLocalFile';

/** Next movement of the progress bar. */
export interface LoadProgress {
  /** Position of the bar at the end of this movement, from 0 to 1. */
  value: number;
  /** Milliseconds that the progress bar takes to reach `value`. */
  duration: number;
  tips: string;
  /** True if everything has loaded: the progress bar then moves to its end, and the main city opens. */
  finish: boolean;
  /** True if it's time to connect to the game server. */
  request: boolean;
}

const PRE_UI_JSON = 'preui.json';
/** Atlas with the frames that are drawn around item icons. Nearly all screens need it. */
const COMMON_ATLAS = 'res/atlas/ui/common/pj/wupin.atlas';
/** Animation of the opening story, and the background of its screen. */
export const OPENING_ANIMATION = 'ani/OpenningAnimation2.ani';
const OPENING_GROUND = 'ui/bg/page_dark.jpg';
/** Maximum milliseconds to wait for the opening story, because players can skip it. */
const STORY_PATIENCE = 10_000;
/** Background, frames and icons that are visible as soon as the main city opens. */
const FIRST_STREET_FILES = [
  'ui/jgg/jgg_35.png',
  'res/atlas/ui/common.atlas',
  'res/atlas/ui/main.atlas',
  'res/atlas/ui/mainItem.atlas',
  'res/atlas/ui/personnel/head.atlas',
];
/** Number of shops that are visible as soon as the main city opens. */
const FIRST_SHOPS = 5;
const MAIN_CITY_FILES = ['ui/bg/yefu.jpg', 'res/atlas/ui/dress.atlas', 'res/atlas/ui/investment.atlas'];

/**
 * How many times a file is requested again if the connection breaks during the game. At the login, the player sees an
 * error instead.
 */
const LINE_PATIENCE = SOCKET_RECONNECT_DURATION / SOCKET_RECONNECT_INTERVAL;

export class LoadManager extends BaseManager {
  /** Paths of the vector fonts, by font name. */
  readonly ttfResMap: Record<string, string> = {
    fz: 'font/fz.ttf',
    hky: LangMgr.isLangTypeKr() ? 'font/fz.ttf' : 'font/hky.ttf',
  };

  private _isLoaded = false;
  private _isRequestEnd = false;
  private _loadTime = 0;
  private texts: readonly string[] = [];
  private textIndex = 0;
  private onProgress: Callback | null = null;
  private onText: Callback | null = null;
  /** Number of the current loading process. A logout changes it, and the old process stops. */
  private run = 0;
  /** Ends when players have waited long enough for the opening story. */
  private storyPatience: Promise<void> | null = null;

  constructor() {
    super();
    EventCenter.ED.on(NotifyName.postViewAssetsLoaded, this, this.moduleLoadComplete);
    EventCenter.ED.on(NotifyName.LOAD_REF, this, this.onRefDownloaded);
    EventCenter.ED.on(NotifyName.LOAD_REF_JSON, this, () => this.printLoadTime('反序列[ref]结束'));
    EventCenter.ED.on(NotifyName.LOAD_REF_UNPACK, this, () => this.printLoadTime('解压[ref]结束'));
  }

  /** True if all files have loaded. */
  get isLoaded() {
    return this._isLoaded;
  }

  /** True if the server has sent all data that the client requests after the login. */
  get isRequestEnd() {
    return this._isRequestEnd;
  }

  set isRequestEnd(isEnd: boolean) {
    this._isRequestEnd = isEnd;
    this.checkAllComplete();
  }

  /** Resets the state. Called at logout. */
  clear() {
    this._isLoaded = this._isRequestEnd = false;
    loader.patience = 0;
    this.run++;
    EventCenter.ED.off(NotifyName.LOAD_OPENING_RES, this, this.startLoadOpeningRes);
    // The player may have left before the opening story could begin.
    this.clearOpeningRes();
  }

  clearLoadProgress() {
    timer.clear(this, this.nextText);
    this.onProgress = this.onText = null;
  }

  // ---- loading steps

  /**
   * Starts loading. `onProgress` gets a `LoadProgress` at each step. `onText` gets the texts below the bar, which
   * change every second.
   */
  enterGameLoad(onProgress: Callback, onText: Callback) {
    this.onProgress = onProgress;
    this.onText = onText;
    EventCenter.ED.off(NotifyName.LOAD_OPENING_RES, this, this.startLoadOpeningRes);
    void this.load(++this.run);
  }

  private async load(run: number) {
    const stages = [
      () => this.loadTables(),
      () => this.loadScenes(),
      () => this.loadFonts(),
      () => this.announceBitmapFonts(),
    ];
    for (const stage of stages) {
      const isIn = await stage();
      if (run !== this.run) return;
      if (!isIn) return AppFacade.it.sendNotification(NotifyName.LOAD_FAIL);
    }
    if (Global.isLogin) {
      bbLog.log('normal load OpeningRes');
      await this.loadCommon(15_000);
    } else {
      EventCenter.ED.once(NotifyName.LOAD_OPENING_RES, this, this.startLoadOpeningRes);
    }
  }

  private async loadTables() {
    this.printLoadTime('加载计时初始化');
    LogEvent.loadingAsset('loading_ani_1');
    this.setLoadingPercent(0.5, 10_000, Lang.p6);
    this.rotate(Lang.p011, Lang.p012);
    const tables = RefLoader.it.getRefName();
    if (host.isMiniGame) await WxLocalFile.cacheFile(tables, tables);
    await RefLoader.it.loadRef();
    this.printLoadTime('加载[ref]结束');
    if (Global.parseRefErr) return false;
    LogEvent.loadingAsset('loading_ref_2_2');
    return true;
  }

  private async loadScenes() {
    this.setLoadingPercent(0.65, 10_000, Lang.zz33);
    this.rotate(Lang.p023, Lang.p022);
    const name = LangMgr.it.getLangUIJsonName(Global.langType);
    const isIn = await readScenes(name);
    this.printLoadTime('下载[ui]结束');
    if (!isIn) {
      EventCenter.event('logException', `ui loadFail, url=${loader.formatUrl(name)}`);
      return false;
    }
    this.printLoadTime('加载[ui]结束');
    LogEvent.loadingAsset('loading_ui_3');
    return true;
  }

  private async loadFonts() {
    this.setLoadingPercent(0.8, 10_000, Lang.p7, { request: true });
    this.rotate(Lang.p031, Lang.p032);
    // Requests only fonts that haven't loaded yet, for example because the connection was broken.
    if (this.fonts) await this.fetchFonts();
    this.printLoadTime('加载[font]结束');
    LogEvent.loadingAsset('loading_font_4');
    return true;
  }

  /**
   * Only moves the progress bar. `loadRest` loads the bitmap fonts later, because no text needs them before the city
   * opens.
   */
  private async announceBitmapFonts() {
    this.setLoadingPercent(0.9, 8000, Lang.p041);
    this.rotate(Lang.p042, Lang.p043);
    this.printLoadTime('加载[bitMap]结束');
    LogEvent.loadingAsset('loading_bmfont_5');
    return true;
  }

  /** Loads the last files, which wait for the login. Called if the login finishes after all other files have loaded. */
  private startLoadOpeningRes() {
    bbLog.log('event load OpeningRes');
    Global.isLogin = true;
    void this.loadCommon(20_000);
  }

  private async loadCommon(duration: number) {
    const { run } = this;
    this.setLoadingPercent(0.95, duration, Lang.p8);
    await loader.loadAsync(COMMON_ATLAS);
    if (run !== this.run) return;
    this.printLoadTime('加载[common]结束');
    LogEvent.loadingAsset('loading_res_6');
    this._isLoaded = true;
    LogEvent.loadingCompleted();
    this.checkAllComplete();
    this.loadFirstStreet();
  }

  /**
   * Loads what players see first in the main city. The game doesn't wait for these files, but most of them arrive while
   * the loading bar fills. Files that are needed earlier, such as those of the opening story, overtake them.
   */
  private loadFirstStreet() {
    // The street opens at its right end, with the last two tiles of the ground and the first shops.
    const ground = ['03', '02'].map((tile) => BigResPathUtils.getMainHallBg(tile));
    const shops = callByName('BuildingUtil', 'getBuildingRef')?.slice(0, FIRST_SHOPS) ?? [];
    const houses = shops.map(({ imgBuilding }) => BigResPathUtils.getBuildingPath(imgBuilding));
    loader.load([...FIRST_STREET_FILES, ...ground, ...houses], { priority: 2 });
  }

  private checkAllComplete() {
    if (!this._isLoaded || !this._isRequestEnd) return;
    loader.patience = LINE_PATIENCE;
    this.setLoadingPercent(1, 500, Lang.p9, { finish: true });
  }

  // ---- progress bar

  private setLoadingPercent(
    value: number,
    duration: number,
    tips: string,
    { finish = false, request = false }: Partial<LoadProgress> = {},
  ) {
    const progress: LoadProgress = { value, duration, tips, finish, request };
    if (this.onProgress) runCallback(this.onProgress, progress);
  }

  private rotate(...texts: string[]) {
    this.texts = texts;
    this.textIndex = 0;
    timer.loop(1000, this, this.nextText);
  }

  private nextText() {
    if (this.textIndex >= this.texts.length) return timer.clear(this, this.nextText);
    if (this.onText) runCallback(this.onText, this.texts[this.textIndex++]);
  }

  private onRefDownloaded() {
    this.printLoadTime('下载[ref]结束');
    LogEvent.loadingAsset('loading_ref_2_1');
  }

  private printLoadTime(label: string) {
    const now = clock.now();
    LoginLog.info(this._loadTime ? `${label} 耗时: ${Math.round(now - this._loadTime)}ms` : label);
    this._loadTime = now;
  }

  // ---- loading before the player taps Start

  /**
   * Loads the layouts of the first screens, before the file with all layouts. Returns false if they can't be loaded.
   */
  preLoadUiJson(): Promise<boolean> {
    return readScenes(PRE_UI_JSON);
  }

  /**
   * Small fonts with only the letters that the login needs. If the build has no such files, these are the full fonts.
   */
  private firstFonts: Promise<unknown> = Promise.resolve();

  /** Resolves when the full fonts have loaded. Undefined on a slow connection: the game starts without them. */
  private fonts?: Promise<unknown>;
  private isLineSlow = false;

  preLoadFirstFonts(): Promise<unknown> {
    const files = Object.entries(this.ttfResMap).map(([name, path]) => [name, path.replace('font/', 'font/first/')]);
    const isThere = files.every(([, path]) => path in loader.versions);
    this.firstFonts = isThere ? Promise.all(files.map(([name, path]) => loadTextFont(name, path))) : this.fetchFonts();
    return this.firstFonts;
  }

  /** Loads the full fonts, which are the largest files. If the connection is slow, the game starts without them. */
  preLoadFonts(isLineSlow = false) {
    // This method runs again after a logout. If the connection was slow before, the fonts may still be loading, and the
    // next login mustn't wait for them.
    this.isLineSlow ||= isLineSlow;
    if (this.isLineSlow) void this.fetchFontsInTurn();
    else this.fonts = this.fetchFonts();
  }

  /** Loads the full fonts, but waits only for the last one in `ttfResMap`, which most texts use. */
  private async fetchFonts() {
    await this.firstFonts;
    await this.fontFiles()
      .map(([name, path]) => loadTextFont(name, path))
      .at(-1);
  }

  /**
   * Loads one font after another, and only while no other file loads.
   * Starts with the last font, because texts use it for letters that the other fonts lack.
   */
  private async fetchFontsInTurn() {
    await this.firstFonts;
    for (const [name, path] of this.fontFiles().reverse()) {
      for (let rest = 4; rest > 0; rest--) {
        await sleep(250);
        if (loader.busy || this.onProgress) rest = 4;
      }
      await loadTextFont(name, path);
    }
  }

  private fontFiles() {
    if (Global.fzFontName) this.ttfResMap.fz = `font/${Global.fzFontName}.ttf`;
    return Object.entries(this.ttfResMap);
  }

  // ---- files for the next screens

  /** Loads a file in advance, when no other file is waiting. */
  loadNext(path: string) {
    bbLog.log(`preload res : ${path}`);
    if (!loader.get(path)) loader.load(path, { priority: 4 });
  }

  loadEnterMainCityRes() {
    for (const path of MAIN_CITY_FILES) this.loadNext(path);
  }

  /** Loads the backgrounds of the main city, in the order in which new players visit its parts. */
  async loadGrounds() {
    const grounds = [
      ['01', '02', '03'].map((tile) => BigResPathUtils.getMainHallBg(tile)),
      ['01', '02', '03', '04'].map((tile) => BigResPathUtils.getMainShopBg(tile)),
      ['01', '02'].map((tile) => BigResPathUtils.getHomeBg(tile)),
    ];
    for (const tiles of grounds) await loader.loadAsync(tiles, { priority: 4 });
  }

  /** Loads the backgrounds and bitmap fonts that the player may need soon. Called after the main city has opened. */
  async loadRest() {
    await this.loadGrounds();
    await FontConst.loadBMFont();
  }

  private moduleLoadComplete(viewName: string) {
    if (viewName === 'MainHallView' || viewName === 'OpeningView') this.loadEnterMainCityRes();
  }

  /** Returns the paths of all pictures in the opening story. */
  loadOpeningRes(): readonly string[] {
    return openingFiles;
  }

  /**
   * Loads everything that the opening story shows. If the connection is slow or down, resolves without the missing files
   * after some seconds. Further calls don't wait longer than the first one.
   */
  loadStory(): Promise<unknown> {
    const files = loader.loadAsync([OPENING_ANIMATION, OPENING_GROUND, ...this.loadOpeningRes()]);
    this.storyPatience ??= sleep(STORY_PATIENCE);
    return Promise.race([loader.soon(files), this.storyPatience]);
  }

  clearOpeningRes() {
    this.storyPatience = null;
    loader.cancel(openingFiles);
    for (const path of openingFiles) loader.drop(path);
  }

  /** Loads the pictures of the dialogue with which the next stage of the story begins. */
  loadNextLevelRes({ stageRefId }: { stageRefId: number }) {
    const stage = callByName('StageRefMgr', 'getStageRefById', stageRefId);
    const next = stage && callByName('StageRefMgr', 'getStageRefById', stage.nextStageRefId);
    if (next) this.loadDialogRes(next.enterScriptId);
  }

  loadDialogRes(scriptId: number) {
    for (const { iconType, icon, bg } of callByName('PlotUtil', 'getGroudIdDialogueRef', scriptId) ?? []) {
      if (iconType === 1 && icon) this.loadNext(PathUtil.getPaintingLargeBase(icon, true));
      if (bg) this.loadNext(PathUtil.getBgJpg(bg));
    }
  }
}

/** Reads a file of layouts into the engine. Returns false if the file can't be loaded. */
async function readScenes(name: string): Promise<boolean> {
  if (host.isMiniGame) await WxLocalFile.cacheFile(name, name, undefined, 'json');
  const scenes = await loader.read<Record<string, SceneTree>>(name, { type: 'json' });
  if (!scenes) return false;
  sceneMap.add(scenes);
  loader.drop(name);
  return true;
}
