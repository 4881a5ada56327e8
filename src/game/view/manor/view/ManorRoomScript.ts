/**
 * Controls one room on the manor's map: shows its furniture and characters. `view.dataSource` is the room's data row.
 */
import { SMediator } from '../../../../mg/view/common/SMediator';
import type { HomeAreaRef } from '../../../../model/manor/config/ManorRefMgr';
import { MaleConfidantManager } from './MaleConfidantManager';
import { ManorFurnitureManager } from './ManorFurnitureManager';
import { ManorFurnitureUtil } from './ManorFurnitureUtil';

/**
 * Runs two managers for as long as the room is on the map, both looked up by the `area` of the
 * view's data row. `onRegister` sets up the grid and the hit area before `init` receives the view,
 * and `flush` then has the furniture manager set decoration and characters.
 */
export class ManorRoomScript extends SMediator {
  static override readonly NAME = '#ManorRoomScript';

  private get areaId() {
    return (this.view.dataSource as HomeAreaRef).area;
  }

  private get furniture() {
    return ManorFurnitureManager.ins(this.areaId);
  }

  override onRegister() {
    ManorFurnitureUtil.setGridEndPoint();
    this.furniture.setContainerHitArea();
    this.furniture.init(this.view);
    MaleConfidantManager.ins(this.areaId).init();
  }

  override flush() {
    this.furniture.setDecoration();
    this.furniture.setNpc();
  }

  override onRemove() {
    // Ends the managers in the reverse of the order in which `onRegister` started them.
    MaleConfidantManager.ins(this.areaId).dispose();
    this.furniture.dispose();
  }
}
