/**
 * Starts the client: prepares the settings, the stage and the services, loads the lists of files, and runs
 * `StartupCmd`.
 */
import { Global } from '../core/defs/Global';
import { fixHostConstants } from '../core/defs/HostConstants';
import { NotifyName } from '../core/defs/NotifyName';
import { PlatformType } from '../core/defs/PlatformType';
import { LangMgr } from '../core/text/LangMgr';
import { whenIdle } from '../core/util/whenIdle';
import { loader, miniGameHost, type Node, stage } from '../engine';
import { AppFacade, STARTUP } from '../framework/AppFacade';
import { callByName } from '../framework/callByName';
import { host, type NativeRuntime } from '../framework/host';
import { AutoAssetMgr } from '../runtime/assets/AutoAssetMgr';
import { BigResPathUtils } from '../runtime/assets/BigResPathUtils';
import { BeMgr } from '../runtime/be/BeMgr';
import { GameConfig } from '../runtime/boot/GameConfig';
import { LaunchConfig } from '../runtime/boot/LaunchConfig';
import { settings } from '../runtime/boot/settings';
import { WindowMgr } from '../runtime/boot/WindowMgr';
import { LogEvent } from '../runtime/log/LogEvent';
import { bbLog } from '../runtime/log/loggers';
import { Http } from '../runtime/net/Http';
import { SdkUtils } from '../sdk/SdkUtils';
import { setBackPressedCallback } from './backKey';
import { bootClasses } from './bootClasses';
import { followVersions, readAtlases, readVersions } from './fileLists';
import { fillContexts, fitSafeArea } from './fillContexts';
import { insist } from './insist';
import { openPage } from './openPage';
import { StartupCmd } from './StartupCmd';
import { nameClasses } from './takeClasses';

export interface HostOptions {
  /** True in mini-games. Their entry script sets this, because the client can't detect it. */
  isMiniGame?: boolean;
  /** Opens the stage, on which the game is drawn. Tests pass a function that does nothing. */
  openStage?: () => Promise<unknown>;
}

export class ClientBootstrap {
  static async start({ isMiniGame = false, openStage = openPage }: HostOptions = {}) {
    fixHost(isMiniGame);
    nameClasses(bootClasses);
    fillContexts();
    LaunchConfig.init();
    BigResPathUtils.init();
    SdkUtils.init();
    LaunchConfig.initUUID();
    const { langType } = WindowMgr.ins().urlParams;
    fixHostConstants(Global.platformName === PlatformType.IOS);
    fitSafeArea();
    stage.hooks.on('resize', ClientBootstrap, fitSafeArea);
    LangMgr.it.init(GameConfig.websiteType, langType);
    // The renderer is a separate script. While it loads, the client already requests the lists of files.
    const stageOpen = openStage();
    ClientBootstrap.startServices();
    setBackPressedCallback();
    await ClientBootstrap.findFiles();
    const isMemoryOnly = LaunchConfig.url.memory === '2';
    await Promise.all([stageOpen, isMemoryOnly || ClientBootstrap.enable()]);
    if (isMemoryOnly) return ClientBootstrap.showMemory();
    AppFacade.it.registerCommand(STARTUP, StartupCmd);
    AppFacade.it.startup();
  }

  private static startServices() {
    host.nativeRuntime?.config?.setDebugLevel(3);
    Http.init();
    BeMgr.it.init();
    AutoAssetMgr.it.init();
    stage.hooks.on('release', ClientBootstrap, announceTap);
    miniGameHost()?.onMemoryWarning?.(({ level }) => stage.hooks.event('onMemoryWarning', [level]));
    Global.OPEN_FLAG = 1;
    LogEvent.deviceActivation();
    LogEvent.engineInit();
    if (!host.isNative && !host.isMiniGame) whenIdle(addDebugKeys);
  }

  /** Sets the folder or URL from which files are loaded. Mini-games request it from the operator. */
  private static findFiles() {
    loader.basePath = settings.resources;
    return new Promise<void>((resolve) => SdkUtils.initBasePath(resolve));
  }

  private static async showMemory() {
    const { openMemoryView } = await import('./GmMemoryView');
    openMemoryView();
  }

  /** Loads the lists of all files and atlases. Without them, the client can't load any other file. */
  private static async enable() {
    bbLog.info(`[startup] enable version: ${Date.now()}`);
    await insist('the list of files', readVersions);
    SdkUtils.showPreLoadingBg();
    await insist('the list of atlases', readAtlases);
    followVersions();
    bbLog.info(`[startup] init complete: ${Date.now()}`);
    LogEvent.engineInitComplete();
  }
}

async function addDebugKeys() {
  const { addKeyBoardEvent } = await import('./debugKeys');
  addKeyBoardEvent();
}

function fixHost(isMiniGame: boolean) {
  const page = globalThis as { nativeRuntime?: NativeRuntime; onerror?: unknown };
  host.isMiniGame = isMiniGame;
  host.nativeRuntime = page.nativeRuntime ?? null;
  host.isNative = !!host.nativeRuntime;
  // The installed app shows script errors by itself.
  if (host.isNative) page.onerror = null;
}

/**
 * Sends `GlobalClick` before the tapped node handles the tap. Leaves out the control at which the new-player guide
 * points, because the guide reports that tap itself.
 */
function announceTap(node: Node | undefined) {
  if (!node || callByName('GuideNodeUtils', 'getGuideScript', node)) return;
  AppFacade.dsp.event(NotifyName.GlobalClick, [node]);
}
