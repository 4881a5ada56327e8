/** Where a screen comes from: a tapped control, or an operation that the server's answer names. */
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
