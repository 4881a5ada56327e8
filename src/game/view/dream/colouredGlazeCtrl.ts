/** The pavilions are new to her each day, until she has looked into one. */
import { eFnId } from '../../../core/defs/eFnId';
import { eRpSkinType } from '../../../framework/RPFactory';
import type { CmdPlayerDataVO } from '../../../gen/proto/player_pb';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';
import { RPFnCtrl } from '../../../redpoint/RPFnCtrl';
import { today } from './glazeSeen';

const { colouredGlaze } = eFnId;

class GlazeFn extends RPBaseFn<ColouredGlazeCtrl> {
  protected override onCheck() {
    const isNew = this.owner.seen?.data !== today();
    this.toggle(isNew, this.prePath(), { skinType: eRpSkinType.newType });
    return true;
  }
}

class ColouredGlazeCtrl extends RPFnCtrl {
  /** As the server last told; nothing since the client started. */
  seen: Pick<CmdPlayerDataVO, 'data'> | null = null;
  protected readonly fn = new GlazeFn(this, colouredGlaze);

  /** Each session starts without the record: the mark is back at each login. */
  override init() {
    this.seen = null;
    this.throttle();
  }

  override recheck() {
    this.throttle();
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
