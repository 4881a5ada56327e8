/**
 * Data table of the texts that are written on players' titles. These titles are animated pictures. Some texts are for
 * only one player.
 */
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';
import { GlobalData } from '../player/GlobalData';

export interface PlayerTitleRef {
  titleRefId: number;
  /** Id of the player whose title has this text. 0 for the text on all other players' titles. */
  playerId: number;
  titleName: string;
  titleFontSize: number;
  titleFontColor: string;
  titleStrokeColor: string;
  /** Position of the text: x and y from the middle of the title's animation, such as "10_-5". */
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
