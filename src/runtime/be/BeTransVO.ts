/**
 * Tells the log which tap opens or closes a screen. Only one field is set: `gId`, the id of the tapped control, or
 * `operationId`, the id of the tap itself.
 */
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
