/** The words that stand on titles' animations, for one player or for all. */
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';
import { GlobalData } from '../player/GlobalData';

export interface PlayerTitleRef {
  titleRefId: number;
  /** 0 for everybody. */
  playerId: number;
  titleName: string;
  titleFontSize: number;
  titleFontColor: string;
  titleStrokeColor: string;
  /** "x_y", from the middle. */
  titlePos: string;
}

export class PlayerTitleRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gain<PlayerTitleRef>('PlayerTitleRef') ?? [];

  getAllRef() {
    return this.rows;
  }

  getPlayerTitleRef(titleRefId: number, playerId = GlobalData.player.playerId) {
    const rows = this.rows.filter((row) => row.titleRefId === titleRefId);
    return rows.find((row) => row.playerId === playerId) ?? rows.find((row) => row.playerId === 0) ?? null;
  }
}
