/** Keeps the maps that were read, and drops those that no scene has used for ten minutes. */
import { Lang } from '../../core/text/Lang';
import { clock, loader, timer } from '../../engine';
import { PathUtil } from '../../runtime/assets/PathUtil';
import { MapData } from './MapData';

const SWEEP = 30_000;
const IDLE = 600_000;
/** The city is always come back to. */
const KEPT = 'zhucheng';

export class MapModel {
  private readonly maps = new Map<string, MapData>();
  /** Since when no scene uses them. */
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
