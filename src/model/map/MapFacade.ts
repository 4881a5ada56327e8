/** The tile map of the scene at hand. Places are points of the scene. */
import { single } from '../../framework/single';
import { findWay } from './findWay';
import type { MapData, Tile } from './MapData';
import { MapModel } from './MapModel';
import { MapRoot } from './MapRoot';
import { TiledIsometricRender } from './TiledIsometricRender';

export class MapFacade {
  static get it() {
    return single(this);
  }

  /** To look into a map: its cells, the ways that are walked, what is covered. */
  static showBarrier = false;
  static showPath = false;
  static showHide = false;

  mapData: MapData | null = null;
  mapRoot: MapRoot | null = null;
  private readonly model = new MapModel();
  /** Who asked last. */
  private newest: { name: string; scene: unknown } | null = null;

  get tileWidth() {
    return this.mapData?.tileWidth ?? 0;
  }

  get tileHeight() {
    return this.mapData?.tileHeight ?? 0;
  }

  /** Of maps asked for in a row the last one becomes current; tells whether this one did. */
  async createMap(name: string, _isShown = false, scene?: unknown): Promise<boolean> {
    const request = { name, scene };
    this.newest = request;
    const data = await this.model.getMapData(name);
    if (request !== this.newest) {
      if (data !== this.mapData && name !== this.newest?.name) this.model.exitMap(name);
      return false;
    }
    if (this.mapData && this.mapData !== data) this.model.exitMap(this.mapData.name);
    this.mapData = data;
    this.mapRoot = new MapRoot(data, MapFacade);
    if (MapFacade.showBarrier || MapFacade.showHide) {
      new TiledIsometricRender(this.mapRoot).draw(0, 0, data.width, data.height);
    }
    return true;
  }

  /** The scene has closed: a map that is still on its way stays out, unless another scene has asked for one meanwhile. */
  leaveMap(name: string, scene?: unknown) {
    const isTaken = !!this.newest && this.newest.scene !== scene;
    if (!isTaken || this.newest?.name !== name) this.model.exitMap(name);
    if (isTaken) return;
    this.newest = null;
    if (this.mapData?.name !== name) return;
    this.mapData = this.mapRoot = null;
  }

  isMoveableByMapPos(x: number, y: number) {
    return !!this.mapData?.isFree(this.mapData.tileAt(x, y));
  }

  /** Whether scenery covers whoever stands there. */
  isShileByMapPos(x: number, y: number) {
    return !!this.mapData?.isCovered(this.mapData.tileAt(x, y));
  }

  getTilePositionByMapPos(x: number, y: number): Tile {
    return this.mapData?.tileAt(x, y) ?? { column: 0, row: 0 };
  }

  /** True inside the map. */
  checkOutSide(tile: Tile) {
    return !!this.mapData?.isInside(tile);
  }

  /** Over free tiles from one place to as near another as can be walked; nothing where nobody gets through. */
  findWay(from: { x: number; y: number }, to: { x: number; y: number }) {
    const way = this.mapData ? findWay(this.mapData, from, to) : [];
    if (MapFacade.showPath) this.mapRoot?.showWay([from, ...way]);
    return way;
  }
}
