/** The pavilions are new to her each day, until she has looked into one. */
import { eFnId } from '../../../core/defs/eFnId';
import { eRpSkinType } from '../../../framework/RPFactory';
import type { CmdPlayerDataVO } from '../../../gen/proto/player_pb';
import { RPBaseCtrl } from '../../../redpoint/RPBaseCtrl';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';
import { RPCtrlCollectVO } from '../../../redpoint/RPCtrlCollectVO';
import { today } from './glazeSeen';

const { colouredGlaze } = eFnId;

class GlazeFn extends RPBaseFn<ColouredGlazeCtrl> {
  protected override onCheck() {
    const isNew = this.owner.seen?.data !== today();
    this.toggle(isNew, this.prePath(), { skinType: eRpSkinType.newType });
    return true;
  }
}

class ColouredGlazeCtrl extends RPBaseCtrl {
  /** As the server last told; nothing since the client started. */
  seen: Pick<CmdPlayerDataVO, 'data'> | null = null;
  private readonly fn = new GlazeFn(this, colouredGlaze);

  override collect() {
    const wishes = new RPCtrlCollectVO(true);
    wishes.uiFnOpen?.set(colouredGlaze, () => this.throttle());
    wishes.uiSwitch?.set(colouredGlaze, (open) => this.fn.checkByUI(open));
    return wishes;
  }

  /** Each session starts without the record: the mark is back at each login. */
  override init() {
    this.seen = null;
    this.throttle();
  }

  throttle() {
    this.fn.throttle();
  }

  checkColouredGlazeNewState() {
    this.fn.check();
  }

  setColouredGlazeNewState(record: Pick<CmdPlayerDataVO, 'data'>) {
    this.seen = record;
    this.checkColouredGlazeNewState();
  }
}

export const colouredGlazeCtrl = new ColouredGlazeCtrl();
