/** Tracks which nodes use which atlases, and removes an atlas from memory when no node uses it any more. */
import { NotifyName } from '../../core/defs/NotifyName';
import { engineHooks, loader, miniGameHost, type Node, skeletonCache, stage } from '../../engine';
import { AppFacade } from '../../framework/AppFacade';
import { host } from '../../framework/host';
import { ObjPool } from '../../framework/ObjPool';
import { single } from '../../framework/single';
import { LaunchConfig } from '../boot/LaunchConfig';
import { AssetsLog } from '../log/loggers';
import { AssetConfig } from './AssetConfig';
import { AssetVO, EnumAsset } from './AssetVO';

/** Unused pictures outside atlases stay in memory until all pictures together take up this many megabytes. */
const ROOM = 200;

export class AutoAssetMgr {
  static get it() {
    return single(this);
  }

  /** Atlases and animation files, by path. */
  readonly assetMap = new Map<string, AssetVO>();
  /** Pictures outside atlases, such as backgrounds and portraits. Unused ones stay in memory until it gets full. */
  private readonly loose = new Map<string, AssetVO>();
  /**
   * Files that were in memory when a screen opened. Filled only if the page's address has the parameter `memory`, to
   * find leaks.
   */
  readonly viewAssetMap = new Map<string, Set<string>>();
  /** Atlases that no node uses any more, but that haven't loaded yet. They are removed after they have loaded. */
  private readonly late = new Set<string>();

  init() {
    engineHooks.imageSet = (url, node) => this.trackingAssetImg(url, node);
    engineHooks.skeletonUsed = (url, node) => this.trackingAssetSk(url, node);
    stage.hooks.on('onMemoryWarning', this, this.onMemoryWarning);
  }

  /** Memory that pictures use, in whole megabytes. */
  get gpuMemory(): number {
    return Math.floor(loader.gpuBytes / 2 ** 20);
  }

  // ---- which nodes use which files

  /** Records that a node shows a picture. Atlases that always stay in memory aren't tracked. */
  trackingAssetImg(url: string, node: Node | null | undefined) {
    if (!url) return;
    const atlas = loader.atlasOf(url);
    if (!atlas) this.track(url, EnumAsset.Image, node, this.loose);
    else if (!AssetConfig.isResident(atlas)) this.track(atlas, EnumAsset.Image, node);
  }

  trackingAssetSk(url: string, node: Node | null | undefined) {
    if (url) this.track(url, EnumAsset.Skeleton, node);
  }

  trackingAssetAni(url: string, node: Node | null | undefined) {
    if (url) this.track(url, EnumAsset.Animation, node);
  }

  private track(url: string, kind: EnumAsset, node: Node | null | undefined, assets = this.assetMap) {
    if (!node || node.destroyed) return;
    let asset = assets.get(url);
    if (!asset) {
      asset = ObjPool.it.getObj(AssetVO).init(url, kind);
      assets.set(url, asset);
    }
    asset.addRef(node);
  }

  /** Records that a screen uses the atlases in its `_atlasNames`. Called when the screen opens. */
  addViewAtlas(urls: readonly string[] | null, view: Node | null, screenName: string) {
    if (urls && view) for (const url of urls) this.trackingAssetImg(url, view);
    if (AssetConfig.inBigSceneSwitchList(screenName)) this.wxTriggerGC();
  }

  /**
   * Removes an atlas picture from a node. With `dispose`, also removes the atlas from memory if no other node uses it.
   */
  removerAssetRef(url: string, node: Node | null | undefined, dispose = true) {
    const atlas = url && node && loader.atlasOf(url);
    if (!atlas) return;
    const asset = this.assetMap.get(atlas);
    asset?.removeRef(node.$_GID);
    if (asset && dispose && !asset.isInUse()) this.dispose(asset);
    if ((node as { skin?: string }).skin) (node as { skin?: string }).skin = '';
  }

  /** Records that a node doesn't use any files any more. */
  removeAssetByGid(globalId: number) {
    for (const asset of [...this.assetMap.values(), ...this.loose.values()]) asset.removeRef(globalId);
  }

  // ---- removing unused files from memory

  /**
   * Removes unused atlases and animations from memory. Other unused pictures stay there until memory gets full. Called
   * when a screen has closed.
   */
  clearAsset(screenName = '') {
    const before = this.gpuMemory;
    const unused = [...this.assetMap.values()].filter((asset) => !asset.isInUse());
    const urls = unused.map(({ url }) => url);
    for (const asset of unused) this.dispose(asset);
    this.dropLate();
    this.dropLoose();
    AssetsLog.info(
      `关闭界面${screenName}，内存变化${before}MB->${this.gpuMemory}MB 清理资源数量:${urls.length} 清理资源列表:`,
    );
    AssetsLog.info(urls);
  }

  private dispose(asset: AssetVO) {
    const { url, kind } = asset;
    this.assetMap.delete(url);
    if (kind === EnumAsset.Image && !loader.atlases.has(url)) this.late.add(url);
    asset.dispose();
  }

  private dropLate() {
    for (const url of this.late) {
      const isWanted = this.assetMap.has(url);
      if (!isWanted && !loader.atlases.has(url)) continue;
      if (!isWanted) loader.drop(url);
      this.late.delete(url);
    }
  }

  private dropLoose() {
    const unused = [...this.loose.values()].filter((asset) => !asset.isInUse());
    if (this.gpuMemory < ROOM) return;
    for (const asset of unused) {
      this.loose.delete(asset.url);
      asset.dispose();
    }
  }

  private onMemoryWarning(level: number) {
    AssetsLog.warn(`the device has little memory left, gpuMemory: ${this.gpuMemory}`);
    AppFacade.dsp.event(NotifyName.MemoryWarn, [level]);
    skeletonCache.release(true);
  }

  /** Frees memory. This may cause a short pause, so call it only when a large screen opens or closes. */
  wxTriggerGC() {
    skeletonCache.release(true);
    if (!host.isMiniGame) return;
    try {
      miniGameHost()?.triggerGC?.();
      AssetsLog.info(`asked the host app to free memory, gpuMemory: ${this.gpuMemory}`);
    } catch {
      // The game goes on if the host can't free memory.
    }
  }

  // ---- search for memory leaks

  dump(print = true): string[] {
    const lines = [...this.assetMap.values()].map((asset) => asset.dump());
    if (print) {
      AssetsLog.info('========== 导出资源使用开始');
      for (const line of lines) AssetsLog.info(line);
      AssetsLog.info(`========== 导出资源使用结束 资源总数: ${lines.length} gpuMemory: ${this.gpuMemory}`);
      AssetsLog.log(lines);
    }
    return lines;
  }

  openViewAsset(screenName: string) {
    if (screenName && LaunchConfig.url.memory) this.viewAssetMap.set(screenName, new Set(loader.list()));
  }

  /**
   * Called when a screen has closed. Frees memory if the screen used many files. If the page's address has the
   * parameter `memory`, also logs the files that the screen has left in memory.
   */
  closeViewAsset(screenName: string) {
    if (!screenName) return;
    if (AssetConfig.inViewCloseList(screenName)) this.wxTriggerGC();
    const before = this.viewAssetMap.get(screenName);
    if (!before || !LaunchConfig.url.memory) return;
    for (const path of loader.list()) {
      if (path.includes('bin/sound') || before.has(path) || AssetConfig.isResident2(path)) continue;
      AssetsLog.warn(`关闭界面${screenName}后资源${path}没有被清理掉`);
    }
  }

  printLoadedMap() {
    if (AssetsLog.getLevel() <= AssetsLog.levels.DEBUG) AssetsLog.debug(loader.list());
  }
}
