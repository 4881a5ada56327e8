/** Badge "new" of the two suit shops (织梦阁, 云想阁), shown each day until the player opens one of them. */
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
  /** Day on which the player last opened one of the two suit shops (织梦阁, 云想阁). Null until the server has sent it. */
  seen: Pick<CmdPlayerDataVO, 'data'> | null = null;
  protected readonly fn = new GlazeFn(this, colouredGlaze);

  /** Shows the badge again after each login, even if the player has already opened one of the shops today. */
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
