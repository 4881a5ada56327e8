/**
 * Tells where characters can walk in the current scene, such as the manor. All positions are in layout pixels of the
 * scene.
 */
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

  /**
   * Debug switches. They draw all tiles of the map, the way that a character is about to walk, or the tiles where
   * scenery covers characters.
   */
  static showBarrier = false;
  static showPath = false;
  static showHide = false;

  mapData: MapData | null = null;
  mapRoot: MapRoot | null = null;
  private readonly model = new MapModel();
  /** The latest request for a map. */
  private newest: { name: string; scene: unknown } | null = null;

  get tileWidth() {
    return this.mapData?.tileWidth ?? 0;
  }

  get tileHeight() {
    return this.mapData?.tileHeight ?? 0;
  }

  /** Loads a map and makes it the current one. Returns false if another map has been requested meanwhile. */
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

  /**
   * Releases the map of a scene that closes, even if the map is still loading. Has no effect if another scene already
   * uses the same map.
   */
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

  /** Returns true if scenery covers characters at this position. */
  isShileByMapPos(x: number, y: number) {
    return !!this.mapData?.isCovered(this.mapData.tileAt(x, y));
  }

  getTilePositionByMapPos(x: number, y: number): Tile {
    return this.mapData?.tileAt(x, y) ?? { column: 0, row: 0 };
  }

  /** Returns true if the tile is inside the map, although the name suggests the opposite. */
  checkOutSide(tile: Tile) {
    return !!this.mapData?.isInside(tile);
  }

  /**
   * Returns the way to a position, or as near to it as characters can get. The way is empty if the character can't get
   * any nearer.
   */
  findWay(from: { x: number; y: number }, to: { x: number; y: number }) {
    const way = this.mapData ? findWay(this.mapData, from, to) : [];
    if (MapFacade.showPath) this.mapRoot?.showWay([from, ...way]);
    return way;
  }
}
