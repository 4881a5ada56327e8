/**
 * Data table of words that players may not use in their texts. It has a file of its own, loaded some seconds after the
 * login.
 */
import { clock } from '../../engine';
import { single } from '../../framework/single';
import { LoginLog } from '../../runtime/log/loggers';
import { ShieldWordUtil } from '../util/ShieldWordUtil';
import { RefLoader } from './RefLoader';

export interface ShieldWordRef {
  k: number;
  /** Forbidden word. It is scrambled in the file. */
  v: string;
}

export class ShieldWordRefMgr {
  static get it() {
    return single(this);
  }

  readonly refName = 'ShieldWordRef';
  private ShieldWordRefArr: ShieldWordRef[] | undefined;

  /** Returns an empty list until the file has loaded. */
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
