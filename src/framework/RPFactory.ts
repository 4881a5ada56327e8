/** Makes the little pictures that stand for news on a control. */
import { Image } from '../engine';

export enum ERPIconType {
  Default = 0,
  NewIcon = 1,
}

export enum eRpSkinType {
  defalut = 0,
  upType = 1,
  newType = 2,
}

const SKINS: Record<eRpSkinType, string> = {
  [eRpSkinType.defalut]: 'ui/common/badge.png',
  [eRpSkinType.upType]: 'ui/common/badge_up.png',
  [eRpSkinType.newType]: 'ui/common/badge_new.png',
};

export class RPFactory {
  /** A badge to place and show by hand, in front of what it is added to. */
  static createIcon(kind: ERPIconType | null = ERPIconType.Default, skinType?: eRpSkinType): Image {
    const icon = new Image();
    icon.name = 'badge';
    icon.zOrder = 1000;
    // It tells of the control, and leaves the tap to it.
    icon.mouseEnabled = false;
    icon.skin = RPFactory.skinOf(kind, skinType);
    return icon;
  }

  /** The kind's own look, unless another is asked for. */
  static skinOf(kind: ERPIconType | null, skinType?: eRpSkinType): string {
    return SKINS[skinType ?? (kind === ERPIconType.NewIcon ? eRpSkinType.newType : eRpSkinType.defalut)];
  }
}
