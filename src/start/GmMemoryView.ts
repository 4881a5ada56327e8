/** Screen for engineers that lists the pictures, atlases and screens in memory. It works without layouts and fonts. */
import { Label, loader, timer, View } from '../engine';
import { BaseMediator } from '../mg/view/common/BaseMediator';
import { LayerMgr } from '../mg/view/common/LayerMgr';
import { ViewMgr } from '../mg/view/common/ViewMgr';
import { AutoAssetMgr } from '../runtime/assets/AutoAssetMgr';

export class GmMemoryView extends BaseMediator<View> {
  static override readonly NAME = 'GmMemoryView';
  override readonly layout = View;

  private readonly text = new Label();

  override onInitUI() {
    Object.assign(this.text, { font: 'monospace', fontSize: 22, color: '#f6e7c6', left: 30, top: 60, wordWrap: true });
    this.text.width = 690;
    this.view.addChild(this.text);
    timer.loop(1000, this, this.refresh);
    this.refresh();
  }

  private refresh() {
    const megabytes = (loader.gpuBytes / 2 ** 20).toFixed(1);
    const atlases = [...loader.atlases.keys()];
    const lines = [
      `${megabytes} MB in pictures, ${loader.list().length} files, ${atlases.length} atlases`,
      `screens: ${ViewMgr.it.getNameList()}`,
      ...atlases,
    ];
    this.text.text = lines.join('\n');
  }
}

export function openMemoryView() {
  LayerMgr.it.init();
  ViewMgr.it.init();
  ViewMgr.it.push(GmMemoryView);
}

/** Logs all files in use if `dump` is true. Otherwise frees the files that are no longer in use. */
export function sweepAssets(dump: boolean) {
  if (dump) AutoAssetMgr.it.dump();
  else AutoAssetMgr.it.clearAsset();
}
