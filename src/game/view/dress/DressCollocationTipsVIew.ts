/** Dialog with advice for an outfit contest: the styles that the contest asks for, and garments that score well. */
import { type ClothingRef, ClothingRefMgr } from '../../../core/config/ClothingRefMgr';
import { ClothingStageRefMgr } from '../../../core/config/ClothingStageRefMgr';
import { CGuideUid } from '../../../core/defs/CGuideUid';
import { NotifyName } from '../../../core/defs/NotifyName';
import { GameUtil } from '../../../core/util/GameUtil';
import { onAny } from '../../../framework/Mediator';
import { DressCollocationTipsVIewUI } from '../../../gen/ui/ui/dress/DressCollocationTipsVIewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { DressUtil } from '../../../model/dress/DressUtil';
import { idsOf } from '../../../model/dress/judge';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { DressCollocationTipsItem } from './item/DressCollocationTipsItem';
import { DressStyleItem } from './item/DressStyleItem';

declare global {
  interface ScreenArgs {
    DressCollocationTipsVIew: readonly [
      /**
       * ID of an outfit contest. If given, the dialog shows this contest's styles and garments, and ignores the last
       * three arguments.
       */
      stageId?: number,
      /** True if the player is choosing clothes for the contest now. The dialog then has buttons to put them on. */
      isInLevel?: boolean,
      styles?: string,
      labels?: string,
      clothes?: string,
    ];
  }
}

export class DressCollocationTipsVIew extends BaseMediator<DressCollocationTipsVIewUI> {
  static override readonly NAME = 'DressCollocationTipsVIew';
  override readonly layout = DressCollocationTipsVIewUI;
  private _clothes: ClothingRef[] = [];

  override onInitUI() {
    const { list, listStyle, lbDesc } = this.view;
    const [stageId = 0, isInLevel, ...given] = this.getArgs<'DressCollocationTipsVIew'>();
    const stage = stageId ? ClothingStageRefMgr.it.getClothingStageRefById(stageId) : undefined;
    const [styles = '', labels = '', clothes = ''] = stage
      ? [stage.suggestStyleRefIds, stage.suggestLabelRefIds, stage.suggestClothingRefIds]
      : given;
    GameUtil.setList(listStyle, DressUtil.getStyleRefById(styles), DressStyleItem);
    lbDesc.visible = !labels;
    this._clothes = idsOf(clothes).flatMap((id) => ClothingRefMgr.it.getClothingRefById(id) ?? []);
    list.itemRender = DressCollocationTipsItem;
    list.renderHandler = (cell: DressCollocationTipsItem, index: number) =>
      cell.setData(this._clothes[index], isInLevel);
    list.array = this._clothes;
  }

  override collectGuideNode() {
    const { uid131, uid132, uid133, uid134, uid135 } = CGuideUid;
    for (const [row, uid] of [uid131, uid132, uid133, uid134].entries()) this.setGuideUI(uid, () => this.buttonOf(row));
    this.setGuideUI(uid135, this.view.btnClose);
  }

  /** Returns the button that puts on the garment of a list entry, or null if the garment can't be put on. */
  private buttonOf(row: number) {
    const { list } = this.view;
    if (row > 1) list.scrollTo(row);
    const cell = list.getCell<DressCollocationTipsItem>(row);
    return cell?.canWear ? cell.btn : null;
  }

  protected override readonly reactions = onAny([CmdCode.ItemBc, NotifyName.DRESS_SUIT_ON_REFRESH], () =>
    this.view.list.refresh(),
  );

  override finalClose() {
    this._clothes = [];
  }
}
