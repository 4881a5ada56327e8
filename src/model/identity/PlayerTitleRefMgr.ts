/** Data table of the texts on players' animated titles. Some texts are made for only one player. */
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';
import { GlobalData } from '../player/GlobalData';

export interface PlayerTitleRef {
  titleRefId: number;
  /** Id of the player for whom this text was made. 0 for the text that everybody else gets. */
  playerId: number;
  titleName: string;
  titleFontSize: number;
  titleFontColor: string;
  titleStrokeColor: string;
  /** Position relative to the middle of the animation, such as "10_-5". */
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
