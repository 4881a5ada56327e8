/** An announced function in the row above its picture. */
import { type FunctionForeshowRef, FunctionOpenRefMgr } from '../../../../core/config/FunctionOpenRefMgr';
import { RPMgr } from '../../../../framework/RPMgr';
import { FuncForeshowItemUI } from '../../../../gen/ui/ui/funcForeshow/item/FuncForeshowItemUI';
import { RPForeshowCtrl } from '../RPForeshowCtrl';

/** A name of four characters stands in two lines. */
const widthOf = (name: string) => (name.length === 4 ? 64 : 96);

export class FuncForeshowItem extends FuncForeshowItemUI {
  override $varName = 'FuncForeshowItem';

  setData({ refId }: FunctionForeshowRef) {
    const name = FunctionOpenRefMgr.it.getFunctionOpenRefById(refId)?.name ?? '';
    const path = RPForeshowCtrl.getPath(refId);
    this.lbName.width = widthOf(name);
    this.lbName.text = name;
    RPMgr.removeNode(path);
    RPMgr.setNode(this, path);
  }

  select(selected: boolean) {
    this.imgBg.skin = selected ? 'ui/common/wx_btn_sel_01.png' : 'ui/common/wx_btn_nor_01.png';
    this.lbName.color = selected ? '#ffffff' : '#a96946';
    this.lbName.strokeColor = selected ? '#eb745e' : '#fff6d8';
  }
}
