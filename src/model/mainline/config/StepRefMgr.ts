/** The steps of the story's levels: what they cost and what waits at their ends. Ten chapters share a file, loaded when the player comes to one of them. */
import { RefLoader } from '../../../core/config/RefLoader';
import type { MainlineEventType } from '../../../core/defs/MainlineEventType';
import { host } from '../../../framework/host';
import { single } from '../../../framework/single';
import { WxLocalFile } from '../../../runtime/assets/WxLocalFile';
import { SysLog } from '../../../runtime/log/loggers';
import { chapterGroup } from './chapterGroup';
import { powerBounds, prices } from './stepPrice';

export interface StepRow {
  /** The step's own id. */
  stageRefId: number;
  powerRequire: number;
  /** In coins. */
  forwardCost: number;
  lastEventType: MainlineEventType;
  /** The enemies of a boss step. */
  enemy: string;
}

export interface StepRef extends StepRow {
  /** From which power on each of the bands 1 to 4 begins. */
  powerList: number[];
  /** The price in the bands 0 to 4. */
  costList: number[];
}

export class StepRefMgr {
  static get it() {
    return single(this);
  }

  private readonly steps = new Map<string, StepRef>();
  private readonly files = new Map<string, Promise<void>>();

  geStepRefsByRefId(stepId: number | string) {
    return this.steps.get(String(stepId));
  }

  /** A file that couldn't be had is asked for again the next time. */
  loadStepRef(chapterId: number): Promise<void> {
    const table = `StepRef_${chapterGroup(chapterId)}`;
    const loading = this.files.get(table) ?? this.load(table);
    this.files.set(table, loading);
    return loading;
  }

  private async load(table: string) {
    const name = RefLoader.it.getSingleRefName(table);
    if (host.isMiniGame) await WxLocalFile.cacheFile(name, name);
    await RefLoader.it.loadSingleRef(table);
    const rows = RefLoader.it.gain<StepRow>(table);
    if (!rows) {
      SysLog.warn(`读取ref没有数据：${table}`);
      this.files.delete(table);
    }
    for (const row of rows ?? []) {
      this.steps.set(String(row.stageRefId), {
        ...row,
        powerList: powerBounds(row.powerRequire),
        costList: prices(row.forwardCost),
      });
    }
  }
}
