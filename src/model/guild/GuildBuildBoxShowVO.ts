/** Chests that members can open when the guild has received enough donations in a day, and their states. */
import { GuildConstructionBoxRefMgr } from './config/GuildConstructionBoxRefMgr';

export enum eGuildBox {
  Closed = 0,
  Ready = 1,
  Taken = 2,
}

export class GuildBuildBoxShowVO {
  private progress = 0;
  private taken: readonly number[] = [];

  setCurrentProgress(progress: number) {
    this.progress = progress;
  }

  setReceiveBoxId(taken: readonly number[]) {
    this.taken = taken;
  }

  private get rows() {
    return GuildConstructionBoxRefMgr.it.getList();
  }

  getRefOfIndex(index: number) {
    return this.rows[index];
  }

  getIdOfIndex(index: number) {
    return this.rows[index]?.refId;
  }

  getStateOfIndex(index: number): eGuildBox {
    const row = this.rows[index];
    if (!row || this.progress < row.targetDailyGuildExp) return eGuildBox.Closed;
    return this.taken.includes(row.refId) ? eGuildBox.Taken : eGuildBox.Ready;
  }

  isAnyReady() {
    return this.rows.some((_, index) => this.getStateOfIndex(index) === eGuildBox.Ready);
  }

  /** Returns how much of the progress bar is filled, from 0 to 1. All chests on the bar are equally far apart. */
  getProgressValue() {
    const needs = this.rows.map(({ targetDailyGuildExp }) => targetDailyGuildExp);
    const next = needs.findIndex((need) => this.progress < need);
    if (next < 0) return 1;
    const before = needs[next - 1] ?? 0;
    return (next + (this.progress - before) / (needs[next] - before)) / needs.length;
  }
}
