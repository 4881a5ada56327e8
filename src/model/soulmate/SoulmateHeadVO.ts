/** Data of a button with the portrait of a soulmate (知己), a character whose affection the player wins. */
import { PathUtil } from '../../runtime/assets/PathUtil';
import { SoulmateRefMgr } from './config/SoulmateRefMgr';

export class SoulmateHeadVO {
  select = false;
  unlock = false;

  constructor(readonly soulRefId: number) {}

  private get ref() {
    return SoulmateRefMgr.it.getSoulmateRefById(this.soulRefId);
  }

  get head() {
    return PathUtil.getPaintingHeadBase(this.ref?.headSkin);
  }

  get name() {
    return this.ref?.name ?? '';
  }

  /** Text that says how to meet the soulmate. */
  get unLockDesc() {
    return this.ref?.unlockDesc ?? '';
  }
}
