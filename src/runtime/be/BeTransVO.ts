/** Why a screen opens or closes: the control that the player tapped, or the id of an operation. Used in the log. */
import type { Node } from '../../engine';

export class BeTransVO {
  private constructor(
    readonly gId: number,
    readonly operationId: string,
  ) {}

  static create(node: Node | null | undefined) {
    return new BeTransVO(node?.$_GID ?? 0, '');
  }

  static createById(operationId: string | null | undefined) {
    return new BeTransVO(0, operationId ?? '');
  }
}
