/** Generates the message classes from `proto/`, and a list with the messages of each command. */
import { execFileSync } from 'node:child_process';
import {
  existsSync,
  mkdirSync,
  mkdtempSync,
  readdirSync,
  readFileSync,
  renameSync,
  rmSync,
  writeFileSync,
} from 'node:fs';
import { join } from 'node:path';
import { createFileRegistry, type DescMessage, fromBinary } from '@bufbuild/protobuf';
import { FileDescriptorSetSchema } from '@bufbuild/protobuf/wkt';
import { CmdCode } from '../../src/runtime/net/CmdCode';

const schemaDir = 'proto';
/**
 * `publish` deletes whatever lies here that the current run didn't generate, so handwritten files
 * can't be kept in this folder.
 */
const outDir = 'src/gen/proto';

/** Commands that the server sends without a request, although their names don't end in "Bc". */
const pushes = ['PlayerKick', 'PaySuccess', 'DynamicActivityAddOrUpdate', 'DynamicActivityDelete'];

/** Commands whose reply the server also sends without a request. */
const pushedReplies = ['GuildExit'];

/** Messages whose names don't follow from the name of their command. */
const oddRequests: Record<string, string> = {
  MainChangeAutoForward: 'CmdMainAutoForwardReqMsg',
  DyGuildCheckAffix: 'CmdDyGuildNameCheckAffixReqMsg',
  DyGuildCheckPlayerName: 'CmdDyGuildNameCheckPlayerNameReqMsg',
  GuideInfos: 'CmdGuideInfoReqMsg',
  SkyGiftWish: 'CmdSkyGiftWishAddReqMsg',
};
const oddReplies: Record<string, string> = {
  RemoteSystemRankAsync: 'CmdRemoteRankAsyncRspMsg',
  GuideInfos: 'CmdGuideInfoRspMsg',
  SkyGiftWish: 'CmdSkyGiftWishAddRspMsg',
  GuildGuildExitRpc: 'CmdGuildExitRpcRspMsg',
};

mkdirSync('.cache', { recursive: true });
/**
 * Lies inside the project because `publish` moves files with `renameSync`, which fails between
 * different file systems. The system's own folder for temporary files could be on another one.
 */
const workDir = mkdtempSync('.cache/proto-');
try {
  const messages = compile();
  // Has to run before `commands.ts` is written: that file lacks the expected import, so
  // `readAtFirstUse` would throw on it.
  for (const file of readdirSync(workDir)) readAtFirstUse(join(workDir, file));
  writeFileSync(join(workDir, 'commands.ts'), commandsText(messages));
  publish();
  console.log(`${messages.length} messages`);
} finally {
  rmSync(workDir, { recursive: true });
}

/** Generates a TypeScript file for each schema file, and returns all messages. */
function compile(): DescMessage[] {
  // Placed beside the work folder, not in it, because each file in that folder is rewritten and
  // published.
  const image = `${workDir}.binpb`;
  const template = {
    version: 'v2',
    plugins: [{ local: 'node_modules/.bin/protoc-gen-es', out: workDir, opt: 'target=ts' }],
  };
  try {
    buf('build', schemaDir, '-o', image);
    // Reads the image instead of the schema folder, so that the generated classes and the registry
    // below come from the same state of the schema.
    buf('generate', image, '--template', JSON.stringify(template));
    const registry = createFileRegistry(fromBinary(FileDescriptorSetSchema, readFileSync(image)));
    return [...registry.files].flatMap((file) => file.messages);
  } finally {
    // With `force`, a missing image is no error here. Otherwise a failed build would be hidden
    // behind a second error.
    rmSync(image, { force: true });
  }
}

function buf(...args: string[]) {
  // Throws if buf exits with an error, which ends the run before anything is published.
  execFileSync('node_modules/.bin/buf', args, { stdio: 'inherit' });
}

/** Changes a generated file so that it parses its schema only when a message is used. This makes startup faster. */
function readAtFirstUse(path: string) {
  const text = readFileSync(path, 'utf8');
  const own = 'import { fileDesc, messageDesc } from "../../runtime/net/protocol/descriptors";';
  const lazy = text.replace('import { fileDesc, messageDesc } from "@bufbuild/protobuf/codegenv2";', own);
  // An unchanged text means that the import line looks different, for example after an update of
  // the generator. Stopping here keeps the previous output in place.
  if (lazy === text) throw new Error(`${path} doesn't import fileDesc and messageDesc as expected`);
  writeFileSync(path, lazy);
}

function commandsText(messages: DescMessage[]): string {
  // Ignores upper and lower case, because some commands and their messages differ in it.
  const byName = new Map(messages.map((message) => [message.name.toLowerCase(), message]));
  const missing: string[] = [];
  // Collects unknown names instead of throwing at once, so that one run reports all of them.
  const find = (name: string) => {
    const message = byName.get(name.toLowerCase());
    if (!message) missing.push(name);
    return message;
  };

  const commandTypes: string[] = [];
  const pushTypes: string[] = [];
  const table: string[] = [];
  const owners = new Map<string, string>();
  for (const [name, code] of Object.entries(CmdCode)) {
    // The number is the key in the generated interfaces and in the table, so two commands can't
    // share one.
    if (owners.has(code)) throw new Error(`${name} and ${owners.get(code)} have the same number in CmdCode: ${code}`);
    owners.set(code, name);
    if (/bc$/i.test(name) || pushes.includes(name)) {
      // PlayerKick becomes CmdPlayerKickBC. A name that ends in "Bc" loses that ending first, so
      // it isn't doubled.
      const push = find(`Cmd${name.replace(/bc$/i, '')}BC`);
      if (!push) continue;
      pushTypes.push(`  '${code}': Received<${typeOf(push)}>;`);
      table.push(`  ${code}: [${fileOf(push)}, -1, ${indexOf(push)}],`);
      continue;
    }
    // Request and reply are looked up separately. RemoteSystemRankAsync has an entry only for its
    // reply, so its request follows the rule: CmdRemoteSystemRankAsyncReqMsg.
    const request = find(oddRequests[name] ?? `Cmd${name}ReqMsg`);
    const reply = find(oddReplies[name] ?? `Cmd${name}RspMsg`);
    if (!request || !reply) continue;
    // A table row holds one schema file for both indexes, so it couldn't describe messages from
    // two files.
    if (request.file !== reply.file) throw new Error(`${request.name} and ${reply.name} have to be in the same file`);
    commandTypes.push(`  '${code}': { req: Init<${typeOf(request)}>; rsp: Received<${typeOf(reply)}> };`);
    // Adds only a type. The table needs no second row, because the command's own row already has
    // the index of the reply.
    if (pushedReplies.includes(name)) pushTypes.push(`  '${code}': Received<${typeOf(reply)}>;`);
    table.push(`  ${code}: [${fileOf(request)}, ${indexOf(request)}, ${indexOf(reply)}],`);
  }
  if (missing.length) throw new Error(`Messages missing in ${schemaDir}/: ${missing.join(', ')}`);

  const files = [...new Set(messages.map((message) => message.file.name))].sort();
  return `/** Generated from ${schemaDir}/. */
import type { Message, MessageInitShape } from '@bufbuild/protobuf';
import type { GenFile, GenMessage } from '@bufbuild/protobuf/codegenv2';
${files.map((file) => `import * as ${file} from './${file}_pb';`).join('\n')}

/** Message to send: a whole message, or an object with some of its fields. */
export type Init<T extends Message> = MessageInitShape<GenMessage<T>>;

/** Received message. Its operationId names the tap that caused it, for the analytics. */
export type Received<T> = T & { operationId?: string };

/** Request and reply of each command, by its number. */
export interface CommandTypes {
${commandTypes.join('\n')}
}

/** Messages that the server sends without a request, by the number of their command. */
export interface PushTypes {
${pushTypes.join('\n')}
}

/** All messages, by name. */
export interface MessageTypes {
${messages.map((message) => `  ${message.name}: ${typeOf(message)};`).join('\n')}
}

/** Schema file of each command, and the indexes of its messages in that file. Pushes have the request -1. */
export const commandMessages: Record<string, readonly [file: GenFile, request: number, reply: number] | undefined> = {
${table.join('\n')}
};
`;
}

function typeOf(message: DescMessage) {
  // The schema file's name is also the name of its import in `commands.ts`, so it has to be a
  // valid identifier.
  return `${message.file.name}.${message.name}`;
}

function fileOf(message: DescMessage) {
  return `${message.file.name}.file_${message.file.name}`;
}

function indexOf(message: DescMessage) {
  // Counts only messages at the top level of the file, which are also the only ones that `compile`
  // returns.
  return message.file.messages.indexOf(message);
}

/** Replaces only files that have changed, each in one step, because other processes may be reading them. */
function publish() {
  mkdirSync(outDir, { recursive: true });
  // Listed before the moves, because these empty the work folder and the cleanup below needs the
  // full list.
  const files = readdirSync(workDir);
  for (const file of files) {
    const [from, to] = [join(workDir, file), join(outDir, file)];
    // Files with equal bytes stay behind and are removed with the work folder.
    if (!existsSync(to) || !readFileSync(from).equals(readFileSync(to))) renameSync(from, to);
  }
  for (const old of readdirSync(outDir)) if (!files.includes(old)) rmSync(join(outDir, old));
}
