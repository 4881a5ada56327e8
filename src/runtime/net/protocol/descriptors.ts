/** Reads what describes a message only when one is written or read: most of a session's messages never come. */
import type { DescFile, Message } from '@bufbuild/protobuf';
import * as generated from '@bufbuild/protobuf/codegenv2';

export function fileDesc(text: string, imports?: DescFile[]) {
  return atFirstUse(() => generated.fileDesc(text, imports));
}

export function messageDesc<T extends Message>(file: DescFile, index: number) {
  return atFirstUse(() => generated.messageDesc<T>(file, index));
}

/** Stands for what is made once somebody looks into it, and has all of it from then on. */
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
