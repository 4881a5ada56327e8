/**
 * Encodes and decodes the messages between client and game server, by command code.
 * This code loads after the login screen has opened, because the login screen doesn't need it.
 */
import { create, type DescField, type DescMessage, fromBinary, type Message, toBinary } from '@bufbuild/protobuf';
import { BinaryWriter, WireType } from '@bufbuild/protobuf/wire';
import { FeatureSet_FieldPresence } from '@bufbuild/protobuf/wkt';
import { unzlibSync } from 'fflate';
import {
  type CommandTypes,
  commandMessages,
  type Init,
  type MessageTypes,
  type PushTypes,
} from '../../../gen/proto/commands';
import {
  type ClientCmdData,
  ClientCmdDataSchema,
  type ServerCmdData,
  ServerCmdDataSchema,
} from '../../../gen/proto/envelope_pb';
import { cmdName } from '../CmdCode';
import { netContext } from '../netContext';

export type { ClientCmdData, CommandTypes, Init, MessageTypes, PushTypes, ServerCmdData };

type Values = Record<string, unknown>;

export function encodeRequest<C extends keyof CommandTypes>(code: C, record: CommandTypes[C]['req']) {
  return encode(requestOf(code), record);
}

export function decodeRequest<C extends keyof CommandTypes>(code: C, bytes: Uint8Array) {
  return decode(requestOf(code), bytes) as Extract<CommandTypes[C]['req'], Message>;
}

/** Leaves out optional fields that have their default value, as a game server may do. */
export function encodeReply<C extends keyof CommandTypes>(code: C, record: Init<CommandTypes[C]['rsp']>) {
  return encode(replyOf(code), record, true);
}

export function decodeReply<C extends keyof CommandTypes>(code: C, bytes: Uint8Array) {
  return decode(replyOf(code), bytes) as CommandTypes[C]['rsp'];
}

/** Leaves out optional fields that have their default value, as a game server may do. */
export function encodePush<C extends keyof PushTypes>(code: C, record: Init<PushTypes[C]>) {
  return encode(replyOf(code), record, true);
}

export function decodePush<C extends keyof PushTypes>(code: C, bytes: Uint8Array) {
  return decode(replyOf(code), bytes) as PushTypes[C];
}

const envelope = new BinaryWriter();
const { Varint, LengthDelimited } = WireType;

/**
 * Encodes the envelope of a request. Reuses one writer, because the library would create a new one for each request.
 */
export function encodeClientData(record: Init<ClientCmdData>) {
  const { messageId, clientIndex, clientTime, data, operationId, uiPath } = record;
  try {
    if (messageId !== undefined) envelope.tag(1, Varint).int32(messageId);
    if (clientIndex !== undefined) envelope.tag(2, Varint).int32(clientIndex);
    if (clientTime !== undefined) envelope.tag(3, Varint).int64(clientTime);
    if (data !== undefined) envelope.tag(4, LengthDelimited).bytes(data);
    if (operationId !== undefined) envelope.tag(5, LengthDelimited).string(operationId);
    if (uiPath !== undefined) envelope.tag(6, LengthDelimited).string(uiPath);
  } catch (error) {
    // Empties the writer for the next request.
    envelope.finish();
    throw error;
  }
  return envelope.finish();
}

export function decodeClientData(bytes: Uint8Array) {
  return decode(ClientCmdDataSchema, bytes) as ClientCmdData;
}

export function encodeServerData(record: Init<ServerCmdData>) {
  return encode(ServerCmdDataSchema, record, true);
}

export function decodeServerData(bytes: Uint8Array) {
  return decode(ServerCmdDataSchema, bytes) as ServerCmdData;
}

/** Functions that the connection to the game server needs. */
const wire = {
  encodeClientData,
  bodyOf: ({ data, compress }: ServerCmdData) => (compress ? unzlibSync(data) : data),
  encodeRequest,
  decodeReply,
  decodePush,
  decodeServerData,
};
export type Wire = typeof wire;
netContext.wire = wire;

/** Returns true if the record is a message of this type. */
export function isMessage<N extends keyof MessageTypes>(record: unknown, name: N): record is MessageTypes[N] {
  return (record as Message | null | undefined)?.$typeName === name;
}

function requestOf(code: string): DescMessage {
  const [file, request] = messagesOf(code);
  if (request < 0) throw new Error(`${cmdName(code)} is a push and takes no request`);
  return file.messages[request];
}

function replyOf(code: string): DescMessage {
  const [file, , reply] = messagesOf(code);
  return file.messages[reply];
}

function messagesOf(code: string) {
  const found = commandMessages[code];
  if (!found) throw new Error(`No command has the code ${code}`);
  return found;
}

const onlyKnown = { readUnknownFields: false };

function decode(schema: DescMessage, bytes: Uint8Array): Message {
  return fromBinary(schema, bytes, onlyKnown);
}

function encode(schema: DescMessage, record: object, isShort = false): Uint8Array {
  return toBinary(schema, complete(schema, record as Values, isShort));
}

/**
 * Adds default values for missing required fields, because the library refuses messages without them. If `isShort` is
 * true, leaves out optional fields that have their default value.
 */
function complete(schema: DescMessage, record: Values, isShort: boolean): Message {
  if (!isShort && isPlain(schema) && !('$typeName' in record)) return create(schema, record);
  const message = create(schema) as Message & Values;
  // Decoded messages also have values for fields that weren't set. Such defaults aren't own properties.
  const isSet = '$typeName' in record ? (name: string) => Object.hasOwn(record, name) : () => true;
  for (const field of schema.fields) {
    const name = field.localName;
    const isRequired = field.presence === FeatureSet_FieldPresence.LEGACY_REQUIRED;
    const value = (isSet(name) ? record[name] : undefined) ?? (isRequired ? message[name] : undefined);
    if (value === undefined || (isShort && !isRequired && value === message[name])) continue;
    message[name] = completeValue(field, value, isShort);
  }
  return message;
}

const plain = new WeakMap<DescMessage, boolean>();

/**
 * Returns true if a message type has no nested messages and no required fields. The library can then encode records
 * faster.
 */
function isPlain(schema: DescMessage): boolean {
  let answer = plain.get(schema);
  if (answer === undefined) {
    answer = schema.fields.every(
      ({ message, presence }) => !message && presence !== FeatureSet_FieldPresence.LEGACY_REQUIRED,
    );
    plain.set(schema, answer);
  }
  return answer;
}

function completeValue({ message, fieldKind }: DescField, value: unknown, isShort: boolean) {
  if (!message) return value;
  if (fieldKind === 'list') return (value as Values[]).map((item) => complete(message, item, isShort));
  return complete(message, value as Values, isShort);
}
