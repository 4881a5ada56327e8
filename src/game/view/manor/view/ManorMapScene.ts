/** Script of the manor's map: scrolls and zooms it, and lets the player's character walk from room to room. */
import { NotifyName } from '../../../../core/defs/NotifyName';
import { Lang } from '../../../../core/text/Lang';
import { clock, type Image, type Node, NodeEvent, timer } from '../../../../engine';
import { onAny, type Reactions } from '../../../../framework/Mediator';
import { RPMgr } from '../../../../framework/RPMgr';
import { SMediator } from '../../../../mg/view/common/SMediator';
import { ViewMgr } from '../../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import { ViewTipsHelper } from '../../../../mg/view/tips/ViewTipsHelper';
import { OpenMgr } from '../../../../model/funcOpen/OpenMgr';
import { ManorRefMgr } from '../../../../model/manor/config/ManorRefMgr';
import { EMoveStateType } from '../../../../model/manor/ManorEnum';
import { ManorProxy } from '../../../../model/manor/ManorProxy';
import { canUnlock } from '../../../../model/manor/roomUnlock';
import { MapFacade } from '../../../../model/map/MapFacade';
import { bbLog } from '../../../../runtime/log/loggers';
import { CmdCode } from '../../../../runtime/net/CmdCode';
import { MaleConfidantManager } from './MaleConfidantManager';
import { MaleConfidantMeAnimation } from './MaleConfidantMeAnimation';
import { ManorFurnitureManager } from './ManorFurnitureManager';
import { ManorFurnitureUtil } from './ManorFurnitureUtil';
import type { ManorMap } from './ManorMap';
import { ManorRoomScript } from './ManorRoomScript';
import { mapPlace } from './mapPlace';
import { ScenePanel } from './ScenePanel';

declare global {
  interface NewsBodies {
    [NotifyName.ManorUpdateCityGate]: number;
    [NotifyName.ManorUpdateCityWall]: number;
    [NotifyName.ManorUpdateBulletinBoard]: number;
    [NotifyName.ManorArrowRedPoint]: [left: boolean, right: boolean];
  }
}

interface Point {
  x: number;
  y: number;
}

const MAP = 'jiayuan';
const MAX_SCALE = 3;
const FAR = 99_999;
/** Walking speed in layout pixels per millisecond, and the longest step in one frame. */
const [PACE, LONGEST] = [0.1, 3.3];
const IN_ROOM = { moveSpeed: 1.5, scale: 1 };
const OUTSIDE = { moveSpeed: 0, scale: 0.4 };
/** Position of the badge on a lock. The badge is drawn at half its size, because the map is enlarged. */
const LOCK_BADGE = { right: -14, top: -8, callback: (badge: Node) => badge.scale.set(0.5) };
/**
 * `WALLS` is the maximum number of wall pieces on the map. `HORNS` is the maximum number of corners, and also of back
 * doors.
 */
const [WALLS, HORNS] = [100, 10];

export class ManorMapScene extends SMediator<ManorMap> {
  static override readonly NAME = 'ManorMapScene';

  sceneMaleMe: MaleConfidantMeAnimation | null = null;
  /** Room in which the player's character walks, or null outside the rooms. */
  curMaleMeAreaId: number | null = null;
  private scene!: ScenePanel;
  private _dirRadian: number | null = null;
  private _moving = false;
  private steppedAt = 0;

  private get areas() {
    return ManorRefMgr.it.getHomeAreaRefs();
  }

  // ---- opening and closing

  override onRegister() {
    const { panel, base } = this.view;
    this.scene = new ScenePanel(panel, base, MAX_SCALE, (middle) => this.evaluate(middle));
    for (const bar of [panel.hScrollBar, panel.vScrollBar]) {
      bar.skin = '';
      bar.changeHandler = () => this.onScroll();
    }
    for (const { area } of this.areas) this.view.node(`lock${area}`)?.on(NodeEvent.Tap, this, () => this.onLock(area));
    this.loadMap().catch((error) => bbLog.error(`${error}`));
  }

  /** Loads the walkable map. Without it, the player's character can't leave the room. */
  private async loadMap() {
    const { it: facade } = MapFacade;
    if (!(await facade.createMap(MAP, false, this)) || this.destroyed || !facade.mapRoot || !facade.mapData) return;
    this.view.map.addChild(facade.mapRoot);
    this.view.map.size(facade.mapData.width, facade.mapData.height);
  }

  override flush() {
    this.scene.minScale = this.view.panel.height / this.view.base.height;
    this.flushRoom();
    this.createMe();
    this.showRoom();
    timer.frameOnce(3, this, this.placeMe);
  }

  /** Shows the map, and scrolls to the room that the player furnishes or likes best. */
  private showRoom() {
    const areaId = ManorProxy.re.curManageArea ?? ManorProxy.re.getFavourite()?.areaId;
    const point = this.view.node(`point${areaId}`);
    this.view.visible = true;
    if (!point) return;
    // Keeps the room in the middle if the scale of the map is set next.
    this.scene.middle = { x: point.x, y: point.y };
    this.locationScene(point.x, point.y, false);
  }

  private createMe() {
    this.sceneMaleMe ??= new MaleConfidantMeAnimation();
    return this.sceneMaleMe;
  }

  private placeMe() {
    const areaId = ManorProxy.re.getFavourite()?.areaId;
    if (areaId) this.welcome(areaId);
  }

  /** Puts the player's character into a room, where it walks around by itself. */
  private welcome(areaId: number) {
    const me = this.createMe();
    this.leave(me);
    me.setAreaId(areaId);
    me.scale.set(IN_ROOM.scale);
    MaleConfidantManager.ins(areaId).addMeMaleMeConfidant(me);
  }

  private leave(me: MaleConfidantMeAnimation) {
    MaleConfidantManager.ins(me.getAreaId()).clearMeMale();
    me.remove();
  }

  override onRemove() {
    this.scene.stop();
    if (this.sceneMaleMe) {
      this.leave(this.sceneMaleMe);
      this.sceneMaleMe.destroy();
    }
    MapFacade.it.leaveMap(MAP, this);
  }

  // ---- notifications

  protected override readonly reactions: Reactions = {
    [NotifyName.Joystick_Moving]: (radian) => this.startWalk(radian),
    ...onAny([NotifyName.Joystick_Up, NotifyName.Joystick_Click], () => this.stopWalk()),
    [NotifyName.ManorAreaLocation]: (areaId) => this.locationSceneByAreaId(areaId),
    ...onAny([CmdCode.HomeUnlockArea, CmdCode.HomeProsperityBc, CmdCode.ItemBc], () => this.updateAreaLock()),
    [NotifyName.ManorChatFace]: (face) => this.sceneMaleMe?.setFace(face),
    [NotifyName.ManorUpdateCityGate]: (refId) => this.updateCityGate(refId),
    [NotifyName.ManorUpdateCityWall]: (refId) => this.updateCityWall(refId),
    [NotifyName.ManorUpdateBulletinBoard]: (refId) => this.updateBulletinBoard(refId),
  };

  // ---- rooms and their locks

  flushRoom() {
    for (const row of this.areas) {
      const container = this.view.node(`container${row.area}`);
      if (!container) continue;
      container.mouseThrough = true;
      container.dataSource = row;
      ViewTipsHelper.regScriptFlush(container, ManorRoomScript);
    }
    this.updateAreaLock();
  }

  updateAreaLock() {
    const unlocked = ManorProxy.re.getCurUnlockAreaIds();
    for (const row of this.areas) {
      const isOpen = unlocked.includes(row.area);
      const [mask, lock] = [this.view.node<Image>(`imgMask${row.area}`), this.view.node(`lock${row.area}`)];
      if (mask) {
        mask.skin = isOpen ? '' : ManorFurnitureUtil.getManorSkin(row.iconMask);
        mask.visible = !isOpen;
      }
      const container = this.view.node(`container${row.area}`);
      if (container) container.visible = isOpen;
      const sign = lock?.getChildByName<Image>('lock');
      if (!lock || !sign) continue;
      lock.visible = !isOpen;
      const canOpen = OpenMgr.checkClientIsOpens(row.condition);
      sign.skin = `ui/manor/home_suo_0${canOpen ? 2 : 1}.png`;
      RPMgr.setIcon(!isOpen && canUnlock(row) && ManorProxy.re.isInMyHome(), lock, null, LOCK_BADGE);
    }
  }

  private onLock(areaId: number) {
    if (ManorFurnitureUtil.shieldArea(areaId)) UIHelper.showTips(Lang.p4);
    else if (ManorProxy.re.isInMyHome()) ViewMgr.it.pushByName('ManorAreaUnlock', areaId);
  }

  // ---- scrolling and zooming

  private onScroll() {
    this.sendNotification(NotifyName.ManorSceneScroll);
    this.scene.scrolled();
  }

  /**
   * Finds the room in the middle of the screen. While the player furnishes a room, the map scrolls back to that room.
   */
  private evaluate(middle: Point) {
    const manor = ManorProxy.re;
    let nearest = 0;
    let least = FAR;
    for (const { area } of this.areas) {
      const point = this.view.node(`point${area}`);
      const far = point ? Math.hypot(point.x - middle.x, point.y - middle.y) : FAR;
      if (far < least) [nearest, least] = [area, far];
    }
    if (nearest !== manor.getCurAreaId()) {
      manor.setCurAreaId(nearest);
      this.sendNotification(NotifyName.ManorAreaSwitch);
    }
    const managed = manor.curManageArea ?? 0;
    if (managed > 0 && managed !== nearest && this.scene.middle) this.springBack(managed, this.scene.middle);
    else this.scene.middle = middle;
    this.pointAtLocks();
  }

  /** Scrolls back to the room that the player furnishes. */
  private springBack(managed: number, { x, y }: Point) {
    if (this.areaAt({ x, y })?.areaId === managed) this.locationScene(x, y);
    else this.locationSceneByAreaId(managed);
  }

  /**
   * Shows a badge on an arrow if it leads to a room that can be unlocked now, but is out of sight. The arrows open the
   * previous and the next room. The badge is on the arrow that needs fewer taps.
   */
  private pointAtLocks() {
    const { panel } = this.view;
    const count = this.areas.length;
    const steps = this.areas
      .filter(({ area }) => {
        const lock = this.view.node(`lock${area}`);
        if (!lock?.visible || !RPMgr.isShowByNode(lock)) return false;
        const { x, y } = panel.toLocal({ x: 0, y: 0 }, lock);
        return x < 0 || x > panel.width || y < 0 || y > panel.height;
      })
      .map(({ area }) => (area - ManorProxy.re.getCurAreaId() + count) % count);
    // If the current room can be unlocked, neither arrow gets a badge for it, because both lead away from it.
    const [left, right] = [steps.some((step) => step > count / 2), steps.some((step) => step && step <= count / 2)];
    this.sendNotification(NotifyName.ManorArrowRedPoint, [left, right]);
  }

  locationScene(x: number, y: number, tween = true) {
    this.scene.moveTo({ x, y }, tween);
  }

  locationSceneByAreaId(areaId: number, tween = true) {
    const point = this.view.node(`point${areaId}`);
    if (point) this.locationScene(point.x, point.y, tween);
  }

  /** Zooms the map. 0 shows its whole height, and 100 is the largest zoom. */
  setSceneScale(value: number) {
    this.scene.zoom(value);
  }

  // ---- walking

  private startWalk(radian: number) {
    this._dirRadian = radian;
    if (this._moving) return;
    this._moving = true;
    this.steppedAt = clock.now();
    timer.frameLoop(1, this, this.walk);
    this.sceneMaleMe?.moveAction();
  }

  private stopWalk() {
    timer.clear(this, this.walk);
    if (this._moving) this.sceneMaleMe?.standAction();
    this._moving = false;
  }

  private stepFrom({ x, y }: Point, moveSpeed: number): Point {
    const now = clock.now();
    const step = Math.min(PACE * (now - this.steppedAt), LONGEST) * (1 + moveSpeed);
    this.steppedAt = now;
    if (this._dirRadian === null) return { x, y };
    return { x: x + step * Math.cos(this._dirRadian), y: y + step * Math.sin(this._dirRadian) };
  }

  private walk() {
    const me = this.sceneMaleMe;
    if (!me) return;
    const { moveSpeed, scale } = this.curMaleMeAreaId ? IN_ROOM : OUTSIDE;
    me.moveSpeed = moveSpeed;
    me.scale.set(scale);
    const next = this.stepFrom(me, moveSpeed);
    if (this.curMaleMeAreaId) this.walkInRoom(me, this.curMaleMeAreaId, next);
    else this.walkOutside(me, next);
  }

  private walkInRoom(me: MaleConfidantMeAnimation, areaId: number, next: Point) {
    const room = ManorFurnitureManager.ins(areaId);
    const state = room.isMoveByPos(next);
    if (state === EMoveStateType.Move) {
      me.setPos([next.x, next.y]);
      const place = MaleConfidantManager.ins(areaId).getMeMaleScenePos();
      if (place) this.locationScene(...place, false);
      return;
    }
    if (state === EMoveStateType.Transboundary) this.goOut(me, areaId, room.areaToScenePos(next));
  }

  private goOut(me: MaleConfidantMeAnimation, from: number, scene: Point) {
    if (!this.isFree(scene)) return;
    const there = this.areaAt(scene);
    if (there) {
      if (!there.canEnter) return;
      MaleConfidantManager.ins(from).clearMeMale();
      this.enterRoom(me, there.areaId, scene);
      return;
    }
    MaleConfidantManager.ins(from).clearMeMale();
    this.curMaleMeAreaId = null;
    me.moveSpeed = OUTSIDE.moveSpeed;
    me.scale.set(OUTSIDE.scale);
    this.view.box.addChild(me);
    this.goOutside(me, scene);
  }

  private walkOutside(me: MaleConfidantMeAnimation, scene: Point) {
    if (!this.isFree(scene)) return;
    const there = this.areaAt(scene);
    if (!there) this.goOutside(me, scene);
    else if (there.canEnter) this.enterRoom(me, there.areaId, scene);
  }

  private goOutside(me: MaleConfidantMeAnimation, { x, y }: Point) {
    me.setPos([x, y]);
    me.updateAlpha(false);
    this.locationScene(x, y, false);
  }

  private enterRoom(me: MaleConfidantMeAnimation, areaId: number, scene: Point) {
    this.curMaleMeAreaId = areaId;
    me.parent?.removeChild(me);
    me.moveSpeed = IN_ROOM.moveSpeed;
    me.scale.set(IN_ROOM.scale);
    me.setAlpha(1);
    MaleConfidantManager.ins(areaId).addMeMaleMeConfidant(me, false);
    const { x, y } = ManorFurnitureManager.ins(areaId).sceneToAreaPos(scene);
    me.setPos([x, y]);
    me.moveAction();
  }

  private isFree(scene: Point) {
    const { x, y } = mapPlace(scene);
    return MapFacade.it.isMoveableByMapPos(x, y);
  }

  /**
   * Returns the room at a position. `canEnter` is false if the room is locked, or if there is furniture at this
   * position.
   */
  private areaAt(scene: Point) {
    for (const { area: areaId } of this.areas) {
      const room = ManorFurnitureManager.ins(areaId);
      const state = room.isMoveByPos(room.sceneToAreaPos(scene));
      if (state === EMoveStateType.Transboundary) continue;
      return { areaId, canEnter: state === EMoveStateType.Move && ManorProxy.re.isAreaUnlock(areaId) };
    }
    return null;
  }

  // ---- browse mode: the player walks with a joystick

  enterBrowseModel() {
    const me = this.createMe();
    this.curMaleMeAreaId = me.getAreaId();
    const room = MaleConfidantManager.ins(this.curMaleMeAreaId);
    room.enterBrowseModel();
    const place = room.getMeMaleScenePos();
    if (place) this.locationScene(...place);
  }

  exitBrowseModel() {
    const me = this.createMe();
    this.stopWalk();
    if (this.curMaleMeAreaId) MaleConfidantManager.ins(this.curMaleMeAreaId).clearMeMale();
    const current = ManorProxy.re.getCurAreaId();
    const areaId = ManorProxy.re.isAreaUnlock(current) ? current : ManorProxy.re.getLikeArea();
    this.welcome(areaId);
    me.setAlpha(1);
    const room = MaleConfidantManager.ins(areaId);
    room.exitBrowseModel();
    const place = room.getMeMaleScenePos();
    if (place) this.locationScene(...place);
  }

  // ---- outer wall, gate and notice board

  updateCityWall(refId: number) {
    const row = ManorRefMgr.it.getFurnitureRefById(refId);
    this.repaint('cityWall', WALLS, refId, ManorFurnitureUtil.getFurnitureURL(refId));
    this.repaint('cityWallHorn', HORNS, refId, ManorFurnitureUtil.getUpFurnitureURL(refId));
    this.repaint('backDoor', HORNS, refId, ManorFurnitureUtil.getFurnitureSkin(row?.iconWall));
  }

  /**
   * Changes the picture of all map parts with this name and a number, such as `cityWall0`. Stops at the first number
   * that doesn't exist.
   */
  private repaint(name: string, most: number, refId: number, skin: string) {
    for (let index = 0; index < most; index++) if (!this.view.showPiece(`${name}${index}`, refId, skin)) return;
  }

  updateCityGate(refId: number) {
    this.view.showPiece('cityGate0', refId, ManorFurnitureUtil.getFurnitureURL(refId));
    this.view.showPiece('cityGate1', refId, ManorFurnitureUtil.getUpFurnitureURL(refId));
  }

  updateBulletinBoard(refId: number) {
    this.view.showPiece('bulletinBoard', refId, ManorFurnitureUtil.getFurnitureURL(refId));
  }
}
