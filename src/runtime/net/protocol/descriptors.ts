/**
 * Creates the descriptions of protobuf messages when they are first used, because a session needs only a few of them.
 */
import type { DescFile, Message } from '@bufbuild/protobuf';
import * as generated from '@bufbuild/protobuf/codegenv2';

export function fileDesc(text: string, imports?: DescFile[]) {
  return atFirstUse(() => generated.fileDesc(text, imports));
}

export function messageDesc<T extends Message>(file: DescFile, index: number) {
  return atFirstUse(() => generated.messageDesc<T>(file, index));
}

/**
 * Returns an object that calls `make` when one of its properties is first read, and then takes over all properties of
 * the result.
 */
function atFirstUse<T extends object>(make: () => T): T {
  const get = (_: object, name: PropertyKey) => {
    const made = make();
    Object.setPrototypeOf(standIn, Object.getPrototypeOf(made));
    Object.defineProperties(standIn, Object.getOwnPropertyDescriptors(made));
    return Reflect.get(made, name);
  };
  const standIn: T = Object.create(new Proxy({}, { get }));
  return standIn;
}
