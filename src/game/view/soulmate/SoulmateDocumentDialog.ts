/** Dialog with the profile of a soulmate, one of the game's characters: birthday, height and life story. */
import { eFnId } from '../../../core/defs/eFnId';
import { Lang } from '../../../core/text/Lang';
import { NodeEvent } from '../../../engine';
import { onAny } from '../../../framework/Mediator';
import { SoulmateDocumentDialogUI } from '../../../gen/ui/ui/soulmate/SoulmateDocumentDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { DressHelper } from '../../../model/dress/DressHelper';
import { SoulmateProxy } from '../../../model/soulmate/SoulmateProxy';
import { PathUtil } from '../../../runtime/assets/PathUtil';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { SoulmateDocumentItem } from './item/SoulmateDocumentItem';

/**
 * Fills the profile from the soulmate's table row and builds one foldable entry for each part of
 * the life story. Entries are stacked by hand in `layOut`, which has to run again after any change
 * of height. A tap changes the fold at once and also sends a request; the replies then update the
 * entries in place, without building them again.
 */
declare global {
  interface ScreenArgs {
    SoulmateDocumentDialog: number;
  }
}

export class SoulmateDocumentDialog extends BaseMediator<SoulmateDocumentDialogUI> {
  static override readonly NAME = 'SoulmateDocumentDialog';
  static override readonly fnId = eFnId.soulmate;
  override readonly layout = SoulmateDocumentDialogUI;

  /**
   * In the order of the life story, from top to bottom, which `layOut` relies on.
   */
  private entries: SoulmateDocumentItem[] = [];

  override onInitUI() {
    const soulmate = SoulmateProxy.re.getSoulmateInfo(this.getArgs<'SoulmateDocumentDialog'>());
    // Without the soulmate or its table row, the dialog stays unfilled and has no entries.
    if (!soulmate?.ref) return;
    const { view } = this;
    const { name, bg, birthday, height, identity } = soulmate.ref;
    DressHelper.putMaleModel(soulmate.clothingRefId, view.boxPlayer);
    this.setBg(PathUtil.getBgJpg(bg));
    view.lbName.text = name;
    view.lbBirthday.text = `${Lang.p675}:${birthday}`;
    view.lbHeight.text = `${Lang.p676}:${height}`;
    view.lbIdentity.text = `${Lang.p677}:${identity}`;
    this.entries = soulmate.getBiographyVOs().map((record) => {
      const entry = view.panel.addChild(new SoulmateDocumentItem());
      entry.setData(record);
      entry.boxTitle.on(NodeEvent.Tap, this, () => this.onTap(entry));
      return entry;
    });
    this.layOut();
  }

  override onClose() {
    // A reply that comes after closing then finds no entries to update.
    this.entries = [];
  }

  protected override readonly reactions = onAny([CmdCode.SoulmateBiographyReward, CmdCode.SoulmateBiographyBc], () => {
    for (const entry of this.entries) entry.update();
  });

  /** Folds or unfolds a part of the life story. The server gives the reward only at the first tap. */
  private onTap(entry: SoulmateDocumentItem) {
    // A locked part neither unfolds nor sends a request.
    if (!entry.isUnlock()) return;
    if (entry.getIsExpand()) entry.fold();
    else entry.expand();
    this.layOut();
    SoulmateProxy.re.sendSoulmateBiographyReward(entry.getId());
  }

  private layOut() {
    // Each entry starts where the one above ends: heights of 60, 200 and 60 give positions 0, 60
    // and 260. The panel is refreshed last, once all positions are final.
    let y = 0;
    for (const entry of this.entries) {
      entry.y = y;
      y += entry.height;
    }
    this.view.panel.refresh();
  }
}
