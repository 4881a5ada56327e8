/** Characters in one room of a manor: the player's character, soulmates, and guests of the guild feast. */
import { EMoveStateType } from '../../../../model/manor/ManorEnum';
import { ManorProxy } from '../../../../model/manor/ManorProxy';
import { SoulmateRefMgr } from '../../../../model/soulmate/config/SoulmateRefMgr';
import { MaleConfidantFeastAnimation } from '../../guildFeast/MaleConfidantFeastAnimation';
import type { MaleConfidantAnimation } from './MaleConfidantAnimation';
import type { MaleConfidantMeAnimation } from './MaleConfidantMeAnimation';
import { MaleConfidantNpcAnimation } from './MaleConfidantNpcAnimation';
import { ManorFurnitureManager } from './ManorFurnitureManager';
import { ManorFurnitureUtil } from './ManorFurnitureUtil';

/** How many soulmates fit into a room. */
const MOST = 4;
/** Distance in cells between guests when they arrive, so that their names don't overlap. */
const GUESTS_APART = 4;

export class MaleConfidantManager {
  private static readonly rooms = new Map<number, MaleConfidantManager>();

  /** Returns the characters of a room. Without `areaId`, it is the room in the middle of the screen. */
  static ins(areaId = ManorProxy.re.getCurAreaId()) {
    const known = MaleConfidantManager.rooms.get(areaId) ?? new MaleConfidantManager(areaId);
    MaleConfidantManager.rooms.set(areaId, known);
    return known;
  }

  static clear() {
    for (const room of MaleConfidantManager.rooms.values()) room.dispose();
    MaleConfidantManager.rooms.clear();
  }

  private readonly companions = new Map<number, MaleConfidantNpcAnimation>();
  private readonly guests = new Map<number, MaleConfidantFeastAnimation>();
  private me: MaleConfidantMeAnimation | null = null;
  private isPaused = false;

  private constructor(readonly areaId: number) {}

  private get room() {
    return ManorFurnitureManager.ins(this.areaId);
  }

  private get everybody(): MaleConfidantAnimation[] {
    return [...this.companions.values(), ...this.guests.values(), ...(this.me ? [this.me] : [])];
  }

  init() {
    this.dispose();
  }

  dispose() {
    for (const figure of [...this.companions.values(), ...this.guests.values()]) this.sendAway(figure);
    this.companions.clear();
    this.guests.clear();
    this.clearMeMale();
    this.isPaused = false;
  }

  private sendAway(figure: MaleConfidantAnimation) {
    figure.remove();
    this.room.removePerson(figure);
    figure.destroy();
  }

  /** Stops all characters while the player furnishes the room. */
  setPause(isPaused: boolean) {
    this.isPaused = isPaused;
    for (const figure of this.everybody) {
      if (isPaused) figure.pause();
      else this.goOn(figure);
    }
  }

  /**
   * Lets a character walk on. If there is furniture at the character's position now, first moves the character to a
   * free place.
   */
  private goOn(figure: MaleConfidantAnimation) {
    const place = this.room.isMoveByPos(figure) === EMoveStateType.FurnitureStop && this.freePlace();
    if (place) figure.pos(place.x, place.y);
    figure.delayMove();
  }

  // ---- soulmates

  /** Shows exactly these soulmates. `indexes` are positions in the data table `SoulmateRef`. */
  setCompanions(indexes: readonly number[]) {
    for (const index of this.companions.keys()) if (!indexes.includes(index)) this.removeMaleConfidant(index);
    for (const index of indexes) this.addMaleConfidant(index);
  }

  /** Adds a soulmate. Returns false if the room is full. */
  addMaleConfidant(index: number) {
    const row = SoulmateRefMgr.it.getAllRefs()[index];
    if (this.companions.has(index)) return true;
    const place = this.freePlace();
    if (!row || !place || this.companions.size >= MOST) return false;
    const figure = new MaleConfidantNpcAnimation(this.areaId, row.refId);
    figure.url = `effect/manor/soulmate${row.refId}.sk`;
    this.companions.set(index, figure);
    this.settle(figure, place);
    return true;
  }

  removeMaleConfidant(index: number) {
    const figure = this.companions.get(index);
    this.companions.delete(index);
    if (figure) this.sendAway(figure);
  }

  private settle(figure: MaleConfidantAnimation, { x, y }: { x: number; y: number }) {
    figure.pos(x, y);
    this.room.addPerson(figure);
    if (!this.isPaused) figure.delayMove();
  }

  /**
   * Returns the middle of a free cell that is at least `apart` cells away from all characters, as close as possible to
   * the middle of the room. Returns null if there is none.
   */
  private freePlace(apart = 1) {
    const { width, height } = ManorFurnitureUtil.getRoom(this.areaId);
    const cells = Array.from({ length: width * height }, (_, index) => ({
      x: (index % width) + 0.5,
      y: Math.floor(index / width) + 0.5,
    }));
    const far = ({ x, y }: { x: number; y: number }) => Math.hypot(x - width / 2, y - height / 2);
    const points = cells.sort((a, b) => far(a) - far(b)).map(ManorFurnitureUtil.coordinateToScreen);
    const isTaken = (point: { x: number; y: number }) =>
      this.everybody.some(
        (figure) => Math.hypot(figure.x - point.x, figure.y - point.y) < ManorFurnitureUtil.gridWidth * apart,
      );
    return points.find((point) => this.room.isMoveByPos(point) === EMoveStateType.Move && !isTaken(point)) ?? null;
  }

  // ---- the player's character

  /**
   * If `strolls` is true, the character gets a free place and walks around by itself. Otherwise the joystick moves it.
   */
  addMeMaleMeConfidant(figure: MaleConfidantMeAnimation, strolls = true) {
    this.me = figure;
    figure.setAreaId(this.areaId);
    const place = strolls && this.freePlace();
    if (place) figure.pos(place.x, place.y);
    this.room.addPerson(figure);
    if (strolls && !this.isPaused) figure.delayMove();
  }

  clearMeMale() {
    const { me } = this;
    this.me = null;
    if (!me) return;
    me.remove();
    this.room.removePerson(me);
  }

  getMeMaleScenePos(): [x: number, y: number] | null {
    if (!this.me) return null;
    const { x, y } = this.room.areaToScenePos(this.me.getPosition());
    return [x, y];
  }

  enterBrowseModel() {
    this.me?.enterBrowseModel();
  }

  exitBrowseModel() {
    this.me?.exitBrowseModel();
  }

  // ---- guests of the guild feast

  addMaleFeastConfidant(playerId: number, nickname: string) {
    const place = this.freePlace(GUESTS_APART) ?? this.freePlace();
    if (this.guests.has(playerId) || !place) return;
    const guest = new MaleConfidantFeastAnimation(this.areaId, playerId);
    guest.hideName(nickname);
    guest.hideSee();
    this.guests.set(playerId, guest);
    this.settle(guest, place);
  }

  removeMaleFeastConfidant(playerId: number) {
    const guest = this.guests.get(playerId);
    this.guests.delete(playerId);
    if (guest) this.sendAway(guest);
  }
}
