/** Panel for furnishing a room of the manor. It lists the player's furniture by type. */
import { NotifyName } from '../../../../core/defs/NotifyName';
import { Lang } from '../../../../core/text/Lang';
import { hearChoices } from '../../../../core/util/listBinding';
import { type Node, NodeEvent, type PointerEvent } from '../../../../engine';
import { EventCenter } from '../../../../framework/EventCenter';
import { ManorManagePanelUI } from '../../../../gen/ui/ui/manor/ManorManagePanelUI';
import { ViewMgr } from '../../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import { type FurnitureRef, ManorRefMgr } from '../../../../model/manor/config/ManorRefMgr';
import { ManorFilterType } from '../../../../model/manor/ManorEnum';
import { ManorProxy } from '../../../../model/manor/ManorProxy';
import { mayBeIn } from '../../../../model/manor/roomContent';
import { BeMgr } from '../../../../runtime/be/BeMgr';
import { BeTransVO } from '../../../../runtime/be/BeTransVO';
import { ManorManageItem } from './item/ManorManageItem';
import { ManorParentTypeItem } from './item/ManorParentTypeItem';
import { ManorTypeItem } from './item/ManorTypeItem';
import { ManorFurnitureManager } from './ManorFurnitureManager';

/** Sent when the panel closes: `ASK` asks the player whether to save changes, `SAVE` saves them. */
const [ASK, SAVE] = [0, 1];
/**
 * Group of furniture (`parentType`) whose tab opens first. The tabs before it have parts of the house, such as floors
 * and gates.
 */
const FIRST_TAB = 4;
/** Modes of `ManorPlanView`: save the present layout, or use a saved one. */
const [KEEP, USE] = [0, 1];

const sorts = {
  [ManorFilterType.Quality]: ({ order }: FurnitureRef) => order,
  [ManorFilterType.Area]: ({ gridWidth, gridHeight }: FurnitureRef) => gridWidth * gridHeight,
};

export class ManorManagePanel extends ManorManagePanelUI {
  override $varName = 'ManorManagePanel';
  private parentType = FIRST_TAB;
  /** Type of furniture that is listed, or 0 for all types on the selected tab. */
  private type = 0;
  private sort = ManorFilterType.Quality;
  private suitIds: number[] = [];
  private rows: FurnitureRef[] = [];

  constructor() {
    super();
    const { listParentType, listType, listFurniture } = this;
    listParentType.itemRender = ManorParentTypeItem;
    listParentType.renderHandler = (cell: ManorParentTypeItem, index: number) => {
      const parentType: number = listParentType.array[index];
      cell.setData(parentType);
      cell.select(parentType === this.parentType);
    };
    hearChoices(listParentType, (index) => this.choose(listParentType.array[index]));
    listType.itemRender = ManorTypeItem;
    listType.renderHandler = (cell: ManorTypeItem, index: number) => {
      cell.setData(listType.array[index]);
      cell.select(listType.array[index].refId === this.type);
    };
    hearChoices(listType, (index) => this.chooseType(listType.array[index].refId));
    listFurniture.itemRender = ManorManageItem;
    listFurniture.renderHandler = (cell: ManorManageItem, index: number) =>
      cell.setData(this.parentType, index, this.rows);
    this.bind(this.btnOK, () => this.close(SAVE));
    this.bind(this.btnLeave, () => this.close(ASK));
    this.bind(this.btnFilter, (event) => this.openFilter(event));
    this.bind(this.btnPlan, (event) => this.openPlans(event, USE));
    this.bind(this.btnKeep, (event) => {
      // Places the picked-up piece first, because it belongs to the layout, too.
      if (ManorFurnitureManager.ins().handlePlaceFurniture()) this.openPlans(event, KEEP);
      else UIHelper.showTips(Lang.p574);
    });
  }

  private bind(button: Node, tapped: (event: PointerEvent) => void) {
    button.on(NodeEvent.Tap, this, tapped);
  }

  private close(flag: number) {
    EventCenter.event(NotifyName.MANOR_CLOSE_MANAGE_VIEW, flag);
  }

  /** Opens the panel for the room that the player furnishes now. */
  open() {
    this.visible = true;
    this.choose(FIRST_TAB);
  }

  private choose(parentType: number) {
    this.parentType = parentType;
    this.type = 0;
    this.refresh();
    this.listFurniture.scrollTo(0);
  }

  /** Lists only one type of furniture. A second tap on this type lists all types again. */
  private chooseType(type: number) {
    this.type = type === this.type ? 0 : type;
    ManorProxy.re.setTypeFurnitureChecked(type);
    this.refresh();
    this.listFurniture.scrollTo(0);
  }

  refresh() {
    const manor = ManorProxy.re;
    const { listParentType, listType, listFurniture, lbEmpty } = this;
    listParentType.array = manor.getFurnitureParentTypeIds();
    listType.array = manor.getFurnitureParentType2TypeDic(this.parentType);
    this.rows = this.parentType ? this.waiting() : this.standing();
    listFurniture.array = this.rows;
    lbEmpty.visible = !this.rows.length;
    if (lbEmpty.visible) lbEmpty.text = this.emptyText;
  }

  /** Tells the player why the list is empty, and how to get furniture for it. */
  private get emptyText() {
    if (!this.parentType) return '房间还空着，先摆上一件';
    const manor = ManorProxy.re;
    const types = manor.getFurnitureParentType2TypeDic(this.parentType).map(({ refId }) => refId);
    const kinds = (this.type ? [this.type] : types).flatMap((type) => manor.getFurnitureRefByType(type));
    const here = kinds.filter((row) => mayBeIn(row, manor.curManageArea ?? 0));
    if (!here.length) {
      const rooms = manor.myUnlockAreaIds.filter((areaId) => kinds.some((row) => mayBeIn(row, areaId)));
      return `这一类只能摆在${rooms.map((areaId) => manor.getName(areaId)).join('、')}`;
    }
    if (here.some(({ refId }) => ItemUtils.getResItemNum(refId))) return '所选的套系里还没有这一类';
    const isMade = here.some(({ refId }) => ManorRefMgr.it.getFormulaRef(refId));
    return isMade ? '这一类家具还没有，去制作几件吧' : '这一类家具做不了，要靠抽奖得来';
  }

  /** Returns all pieces in the room. Equal pieces are listed one by one. */
  private standing() {
    const ids = ManorProxy.re.editing?.getAreaFurnitureId() ?? [];
    return ids.flatMap((refId) => ManorRefMgr.it.getFurnitureRefById(refId) ?? []);
  }

  /** Returns the player's furniture of the chosen type that may be in this room and that the filter doesn't hide. */
  private waiting() {
    const manor = ManorProxy.re;
    const owned = this.type
      ? manor.getOwnedFurnitureByType(this.type)
      : manor.getOwnedFurnitureByParentType(this.parentType);
    const { suitIds } = this;
    const keyOf = sorts[this.sort];
    return (
      owned
        .filter((row) => mayBeIn(row, manor.curManageArea ?? 0))
        // Parts of the house, such as gates, belong to no furniture suit (matching set). The filter never hides them.
        .filter(({ suitRefId }) => !suitIds.length || !suitRefId || suitIds.includes(suitRefId))
        .sort((a, b) => keyOf(b) - keyOf(a) || a.refId - b.refId)
    );
  }

  private openFilter({ target }: PointerEvent) {
    BeMgr.it.bindView('ManorFilterView', BeTransVO.create(target as unknown as Node));
    const chosen = (sort: ManorFilterType, suitIds: number[]) => {
      [this.sort, this.suitIds] = [sort, suitIds];
      if (!this.destroyed && this.visible) this.refresh();
    };
    ViewMgr.it.pushByName('ManorFilterView', [this.sort, this.suitIds, chosen]);
  }

  private openPlans({ target }: PointerEvent, mode: number) {
    ViewMgr.it.pushFrom(
      target as unknown as Node,
      'ManorPlanView',
      mode === KEEP ? [KEEP, String(ManorProxy.re.editing)] : [USE],
    );
  }
}
