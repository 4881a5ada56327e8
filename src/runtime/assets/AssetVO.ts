/** Atlas, picture or animation file in memory, with the nodes that use it. */
import { loader, type Node, skeletonCache } from '../../engine';
import { ObjPoolVO } from '../../framework/ObjPool';

export enum EnumAsset {
  Image = 'image',
  Skeleton = 'skeleton',
  Animation = 'animation',
}

export class AssetVO extends ObjPoolVO {
  url = '';
  kind = EnumAsset.Image;
  private readonly users = new Map<number, Node>();
  /** Number of users at which `addRef` removes the destroyed ones. */
  private limit = 1;

  init(url: string, kind: EnumAsset): this {
    this.url = url;
    this.kind = kind;
    return this;
  }

  addRef(node: Node) {
    this.users.set(node.$_GID, node);
    if (this.users.size < this.limit) return;
    // Otherwise, visitors who have left the city would stay in memory until a screen closes.
    this.isInUse();
    this.limit = 2 * this.users.size;
  }

  removeRef(globalId: number) {
    this.users.delete(globalId);
  }

  /** Returns true if any node uses the file. Destroyed nodes don't count. */
  isInUse(): boolean {
    for (const [globalId, node] of this.users) if (node.destroyed) this.users.delete(globalId);
    return this.users.size > 0;
  }

  /** Removes the file from memory, and returns this object to its pool. Call this only if no node uses the file. */
  dispose() {
    if (this.kind === EnumAsset.Skeleton) skeletonCache.drop(this.url);
    // A new version of the game may have put the picture into an atlas. Nodes that have shown it since then count as
    // users of the atlas, so this picture may still be visible.
    else loader.drop(this.url, !loader.atlasOf(this.url));
    this.recycleSelf();
  }

  dump(): string {
    const users = [...this.users.values()].map((node) => node.$varName || node.name || node.constructor.name);
    return `${this.kind} ${this.url} (${users.length}): ${users.join(',')}`;
  }

  override onRecycle() {
    this.url = '';
    this.kind = EnumAsset.Image;
    this.users.clear();
    this.limit = 1;
  }
}
