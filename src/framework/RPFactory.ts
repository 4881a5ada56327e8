/** Creates badges: a red dot, an arrow, or the word "new" on a control. */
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
  /** Creates a badge that is drawn above its parent's other children. The caller sets its position and visibility. */
  static createIcon(kind: ERPIconType | null = ERPIconType.Default, skinType?: eRpSkinType): Image {
    const icon = new Image();
    icon.name = 'badge';
    icon.zOrder = 1000;
    // Taps on the badge must reach the control below it.
    icon.mouseEnabled = false;
    icon.skin = RPFactory.skinOf(kind, skinType);
    return icon;
  }

  /**
   * Returns the picture for a skin type. If no skin type is given, returns the default picture for this kind of badge.
   */
  static skinOf(kind: ERPIconType | null, skinType?: eRpSkinType): string {
    return SKINS[skinType ?? (kind === ERPIconType.NewIcon ? eRpSkinType.newType : eRpSkinType.defalut)];
  }
}
