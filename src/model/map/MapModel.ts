/** Loads walkable maps, and keeps them for some time after their scene has closed. */
import { Lang } from '../../core/text/Lang';
import { clock, loader, timer } from '../../engine';
import { PathUtil } from '../../runtime/assets/PathUtil';
import { MapData } from './MapData';

/** Milliseconds between two searches for unused maps. */
const SWEEP = 30_000;
/** Milliseconds after which an unused map is removed. */
const IDLE = 600_000;
/** Name of the city's map, which always stays in memory, because players often return to the city. */
const KEPT = 'zhucheng';

export class MapModel {
  private readonly maps = new Map<string, MapData>();
  /** When each unused map was last needed, in milliseconds since 1970. */
  private readonly left = new Map<string, number>();

  constructor() {
    timer.loop(SWEEP, this, this.clearUnuseMapData);
  }

  async getMapData(name: string): Promise<MapData> {
    this.left.delete(name);
    const known = this.maps.get(name);
    if (known) return known;
    const data = new MapData(name);
    await data.loadJson();
    this.maps.set(name, data);
    return data;
  }

  exitMap(name: string) {
    if (this.maps.has(name)) this.left.set(name, clock.now());
  }

  clearUnuseMapData() {
    const now = clock.now();
    for (const [name, since] of this.left) {
      if (name === KEPT || now - since <= IDLE) continue;
      console.log(Lang.m20 + name);
      this.maps.get(name)?.destroy();
      this.maps.delete(name);
      this.left.delete(name);
      loader.drop(PathUtil.getMapPath(name));
    }
  }
}
