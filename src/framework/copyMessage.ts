/**
 * Copies a message from the server, with the default values of fields that the server has left out. `{ ...message }`
 * only copies the fields that were sent, so the others would be undefined.
 */
export function copyMessage<T extends object>(message: T): T {
  const copy: Partial<T> = {};
  // `for … in` also finds inherited fields, which hold the default values.
  for (const name in message) copy[name] = message[name];
  return copy as T;
}
