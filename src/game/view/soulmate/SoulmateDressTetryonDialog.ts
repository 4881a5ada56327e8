/** Shows a soulmate in something that he might wear, and makes it his. */
import { eFnId } from '../../../core/defs/eFnId';
import { Lang } from '../../../core/text/Lang';
import { type Label, type Node, NodeEvent, type Skeleton } from '../../../engine';
import { SoulmateDressTetryonDialogUI } from '../../../gen/ui/ui/soulmate/SoulmateDressTetryonDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { DressHelper } from '../../../model/dress/DressHelper';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { ItemVO } from '../../../model/item/ItemVO';
import { SoulmateClothingRefMgr } from '../../../model/plot/config/SoulmateClothingRefMgr';
import { SoulmateRefMgr } from '../../../model/soulmate/config/SoulmateRefMgr';
import { SoulmateProxy } from '../../../model/soulmate/SoulmateProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';

type Args = readonly [soulmateRefId: number, clothingRefId: number];

declare global {
  interface ScreenArgs {
    SoulmateDressTetryonDialog: Args;
  }
}

const FIGURE = 0.4;

export class SoulmateDressTetryonDialog extends BaseMediator<SoulmateDressTetryonDialogUI> {
  static override readonly NAME = 'SoulmateDressTetryonDialog';
  static override readonly fnId = eFnId.soulmate;

  private get cost() {
    return new ItemVO(this.getArgs<Args>()[1], 1);
  }

  override init() {
    this.toDialog();
    this.setViewComponent(new SoulmateDressTetryonDialogUI());
  }

  override onInitUI() {
    const { view, cost } = this;
    const [, refId] = this.getArgs<Args>();
    const row = SoulmateClothingRefMgr.it.getSoulmateClothingRefById(refId);
    const { minAtk = 0, maxAtk = 0, minHp = 0, maxHp = 0, soulmateRefId = 0 } = row ?? {};
    const values: [string, number][] = [
      [Lang.p336, minAtk],
      [Lang.p337, maxAtk],
      [Lang.p338, minHp],
      [Lang.p339, maxHp],
    ];
    const shown = values.filter(([, value]) => value > 0);
    view.listAttr.renderHandler = (cell: Node, index: number) => {
      (cell.getChildByName('lbName') as Label).text = shown[index][0];
      (cell.getChildByName('lbValue') as Label).text = `+${shown[index][1]}`;
    };
    view.listAttr.array = shown;
    DressHelper.putMaleModel(refId, view.boxCharacter, (figure: Skeleton) => figure.scale.set(FIGURE));
    view.lblName.text = SoulmateRefMgr.it.getSoulmateRefById(soulmateRefId)?.name ?? '';
    view.item.setData(cost);
    view.lblNum.text = cost.getBriefBagCount();
    view.lblNum.color = cost.isEnough ? '#52b841' : '#d12020';
    view.lblTotal.text = `/${cost.count}`;
    view.btn.label = cost.isEnough ? Lang.p625 : Lang.m201;
    const isActive = !!SoulmateProxy.re.getSoulmateInfo(soulmateRefId)?.activeClothes(refId);
    view.img.visible = !isActive;
    view.imgHas.visible = isActive;
    view.btn.visible = !isActive;
    view.btn.on(NodeEvent.Tap, this, this.onActivate);
  }

  private onActivate() {
    if (this.cost.isEnough) SoulmateProxy.re.sendSoulmateClothingActive(...this.getArgs<Args>());
    else ItemUtils.showCustomItemDetail(this.cost);
  }

  override listNotificationInterests() {
    return [CmdCode.SoulmateClothingActive];
  }

  override handleNotification() {
    this.onBtnClose();
    UIHelper.showTips(Lang.c65);
  }
}
