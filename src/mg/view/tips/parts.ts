/** Builds optional parts of a node when they are first needed. The parts are in a separate layout. */
import { ToolHtmlText } from '../../../core/util/ToolHtmlText';
import { buildNode, findPart, type Image, type Label, type Node, sceneMap } from '../../../engine';

/** Node with optional parts. `extUIName` is the layout that contains them. Each part becomes a field of the node. */
export type PartOwner = Node & { extUIName?: string } & Record<string, any>;

/** Returns the layout data of a node with this name. */
export function getUIDataByName(path: string, name: string) {
  const tree = sceneMap.get(path);
  return tree && findPart(tree, name);
}

export function getUIByUIMap<T extends Node = Node>(path: string, name: string): T | null {
  const data = getUIDataByName(path, name);
  return data ? (buildNode(data, null) as T) : null;
}

/** Returns the node `owner[name]`. If it doesn't exist yet, builds it from the layout `owner.extUIName`. */
export function dynamicCreateUI(owner: PartOwner, name: string, parent: Node = owner, index?: number): Node | null {
  if (alive(owner[name])) return owner[name];
  const data = getUIDataByName(owner.extUIName ?? '', name);
  if (!data) return null;
  const part = buildNode(data, owner);
  owner[name] = part;
  return parent.addChildAt(part, index ?? parent.children.length);
}

/** Shows or hides the node `owner[name]`. Builds the node when it is shown for the first time. */
export function dealExtUI(owner: PartOwner, name: string, shown: boolean, parent?: Node, index?: number) {
  const part = shown ? dynamicCreateUI(owner, name, parent, index) : owner[name];
  if (alive(part)) part.visible = shown;
  return shown;
}

export function dealExtImg(owner: PartOwner, name: string, skin: string, parent?: Node, index?: number) {
  const shown = dealExtUI(owner, name, !!skin, parent, index);
  if (shown && owner[name]) (owner[name] as Image).skin = skin;
  return shown;
}

export function dealExtLabel(owner: PartOwner, name: string, text: string, color?: string) {
  const shown = dealExtUI(owner, name, !!text);
  if (shown && owner[name]) Object.assign(owner[name] as Label, { text }, color && { color });
  return shown;
}

export function dealExtDiv(owner: PartOwner, name: string, html: string, color?: string, fontSize?: number) {
  const shown = dealExtUI(owner, name, !!html);
  const label: Label | undefined = owner[name];
  if (!shown || !label) return shown;
  Object.assign(label, color && { color }, fontSize && { fontSize });
  ToolHtmlText.setHtml(label, html);
  return shown;
}

export function destroyUI(owner: PartOwner, name: string) {
  if (alive(owner[name])) owner[name].destroy();
  owner[name] = null;
}

function alive(part: Node | null | undefined): part is Node {
  return !!part && !part.destroyed;
}
