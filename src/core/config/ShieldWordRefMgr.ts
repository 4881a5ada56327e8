/** The words that players' texts may not hold; their table has a file of its own, loaded when the game has settled. */
import { clock } from '../../engine';
import { single } from '../../framework/single';
import { LoginLog } from '../../runtime/log/loggers';
import { ShieldWordUtil } from '../util/ShieldWordUtil';
import { RefLoader } from './RefLoader';

export interface ShieldWordRef {
  k: number;
  /** The word; in its file scrambled. */
  v: string;
}

export class ShieldWordRefMgr {
  static get it() {
    return single(this);
  }

  readonly refName = 'ShieldWordRef';
  private ShieldWordRefArr: ShieldWordRef[] | undefined;

  /** Empty until the file has come. */
  getShieldWordRefList(): readonly ShieldWordRef[] {
    return this.ShieldWordRefArr ?? [];
  }

  getRefUrl() {
    return RefLoader.it.getSingleRefName(this.refName);
  }

  async loadShieldWord() {
    const start = clock.now();
    await RefLoader.it.loadSingleRef(this.refName);
    const loaded = clock.now();
    this.ShieldWordRefArr ??= this.takeWords();
    const decoded = clock.now();
    LoginLog.info(
      `ShieldWordRefMgr下载耗时: ${Math.round(loaded - start)}ms，解析耗时：${Math.round(decoded - loaded)}ms`,
    );
  }

  private takeWords() {
    const rows = RefLoader.it.gain<ShieldWordRef>(this.refName);
    for (const row of rows ?? []) row.v = ShieldWordUtil.decrypt(row.v).trim();
    return rows;
  }
}
