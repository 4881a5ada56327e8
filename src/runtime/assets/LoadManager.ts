/** Loads what the game needs between the tap on Start and the main city, and tells the login screen's bar how far it is. */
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

/** What the bar shall do next. */
export interface LoadProgress {
  /** Where it moves to, 0 to 1, and in how many milliseconds. */
  value: number;
  duration: number;
  tips: string;
  /** The last step: the main city may open when the bar is there. */
  finish: boolean;
  /** It is time to connect to the game server. */
  request: boolean;
}

const PRE_UI_JSON = 'preui.json';
/** Holds the frames of items, which stand in every screen; the atlas brings its picture along. */
const COMMON_ATLAS = 'res/atlas/ui/common/pj/wupin.atlas';
const MAIN_CITY_FILES = ['ui/bg/yefu.jpg', 'res/atlas/ui/dress.atlas', 'res/atlas/ui/investment.atlas'];

/** In the game files wait for the line as long as the connection does; before, she is told and asked to try again. */
const LINE_PATIENCE = SOCKET_RECONNECT_DURATION / SOCKET_RECONNECT_INTERVAL;

export class LoadManager extends BaseManager {
  /** The vector fonts, by the name texts use. */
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
  /** Counts the loads: a logout makes the one that is under way outdated. */
  private run = 0;

  constructor() {
    super();
    EventCenter.ED.on(NotifyName.postViewAssetsLoaded, this, this.moduleLoadComplete);
    EventCenter.ED.on(NotifyName.LOAD_REF, this, this.onRefDownloaded);
    EventCenter.ED.on(NotifyName.LOAD_REF_JSON, this, () => this.printLoadTime('反序列[ref]结束'));
    EventCenter.ED.on(NotifyName.LOAD_REF_UNPACK, this, () => this.printLoadTime('解压[ref]结束'));
  }

  /** Every file is in. */
  get isLoaded() {
    return this._isLoaded;
  }

  /** The server has answered all that the start asked for. */
  get isRequestEnd() {
    return this._isRequestEnd;
  }

  set isRequestEnd(isEnd: boolean) {
    this._isRequestEnd = isEnd;
    this.checkAllComplete();
  }

  /** Back to the beginning, at logout. */
  clear() {
    this._isLoaded = this._isRequestEnd = false;
    loader.patience = 0;
    this.run++;
    EventCenter.ED.off(NotifyName.LOAD_OPENING_RES, this, this.startLoadOpeningRes);
  }

  clearLoadProgress() {
    timer.clear(this, this.nextText);
    this.onProgress = this.onText = null;
  }

  // ---- the stages

  /** Starts the load: one handler gets a `LoadProgress` at each stage, the other the texts that take turns below the bar. */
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
    // What a broken line kept away is asked for again, the rest is in.
    if (this.fonts) await this.fetchFonts();
    this.printLoadTime('加载[font]结束');
    LogEvent.loadingAsset('loading_font_4');
    return true;
  }

  /** No text uses a bitmap font before the city is open, so `loadRest` loads them. The bar has a step for them. */
  private async announceBitmapFonts() {
    this.setLoadingPercent(0.9, 8000, Lang.p041);
    this.rotate(Lang.p042, Lang.p043);
    this.printLoadTime('加载[bitMap]结束');
    LogEvent.loadingAsset('loading_bmfont_5');
    return true;
  }

  /** The login came after the fonts. */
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
  }

  private checkAllComplete() {
    if (!this._isLoaded || !this._isRequestEnd) return;
    loader.patience = LINE_PATIENCE;
    this.setLoadingPercent(1, 500, Lang.p9, { finish: true });
  }

  // ---- what the login screen shows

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

  // ---- before the login

  /** The layouts of the screens that come up before the full file is in; false when they can't be had. */
  preLoadUiJson(): Promise<boolean> {
    return readScenes(PRE_UI_JSON);
  }

  /** Small fonts with the letters of the way to the login; where the files have none, all letters come at once. */
  private firstFonts: Promise<unknown> = Promise.resolve();

  /** All letters, as far as the load behind Start waits for them. */
  private fonts?: Promise<unknown>;
  private isLineSlow = false;

  preLoadFirstFonts(): Promise<unknown> {
    const files = Object.entries(this.ttfResMap).map(([name, path]) => [name, path.replace('font/', 'font/first/')]);
    const isThere = files.every(([, path]) => path in loader.versions);
    this.firstFonts = isThere ? Promise.all(files.map(([name, path]) => loadTextFont(name, path))) : this.fetchFonts();
    return this.firstFonts;
  }

  /** Fetches the vector fonts, the largest files of all. On a slow line the story begins with the letters at hand. */
  preLoadFonts(isLineSlow = false) {
    // At the next login they may still be on their way.
    this.isLineSlow ||= isLineSlow;
    if (this.isLineSlow) void this.fetchFontsInTurn();
    else this.fonts = this.fetchFonts();
  }

  /** Resolves with the last, in which most texts are set. */
  private async fetchFonts() {
    await this.firstFonts;
    await this.fontFiles()
      .map(([name, path]) => loadTextFont(name, path))
      .at(-1);
  }

  /** Each once nothing else is under way. The last goes first: it lends the others the letters that they lack. */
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

  // ---- files that are about to be needed

  /** Fetches a file when nothing more urgent is waiting. */
  loadNext(path: string) {
    bbLog.log(`preload res : ${path}`);
    if (!loader.get(path)) loader.load(path, { priority: 4 });
  }

  loadEnterMainCityRes() {
    for (const path of MAIN_CITY_FILES) this.loadNext(path);
  }

  /** What the city's pages stand on, in the order of her first steps: until it has come, another town would show through. */
  async loadGrounds() {
    const grounds = [
      ['01', '02', '03'].map((tile) => BigResPathUtils.getMainHallBg(tile)),
      ['01', '02', '03', '04'].map((tile) => BigResPathUtils.getMainShopBg(tile)),
      ['01', '02'].map((tile) => BigResPathUtils.getHomeBg(tile)),
    ];
    for (const tiles of grounds) await loader.loadAsync(tiles, { priority: 4 });
  }

  /** Loads what the player may need soon after the city has opened. */
  async loadRest() {
    await this.loadGrounds();
    await FontConst.loadBMFont();
  }

  private moduleLoadComplete(viewName: string) {
    if (viewName === 'MainHallView' || viewName === 'OpeningView') this.loadEnterMainCityRes();
  }

  /** The pictures of the opening story. */
  loadOpeningRes(): readonly string[] {
    return openingFiles;
  }

  clearOpeningRes() {
    loader.cancel(openingFiles);
    for (const path of openingFiles) loader.drop(path);
  }

  /** The pictures of the dialogue that opens the story stage after this one. */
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

/** Hands a file of layouts over to the engine, and lets go of it. */
async function readScenes(name: string): Promise<boolean> {
  if (host.isMiniGame) await WxLocalFile.cacheFile(name, name, undefined, 'json');
  const scenes = await loader.read<Record<string, SceneTree>>(name, { type: 'json' });
  if (!scenes) return false;
  sceneMap.add(scenes);
  loader.drop(name);
  return true;
}
