/** Imitates the operator's web server inside a test. Answers all HTTP requests of the client, and counts them. */
import { BackOffice, type BackOfficeOptions } from '../../../sandbox/backend/BackOffice';
import { HttpRequest } from '../../engine/HttpRequest';

const HOST = 'localhost:8080';

export function openBackOffice(options: BackOfficeOptions = {}) {
  const office = new BackOffice({ lateness: 20, ...options });
  const calls: string[] = [];
  HttpRequest.fetch = async (input, init) => {
    const path = new URL(String(input), `http://${HOST}`).pathname.replace('/api', '');
    calls.push(path);
    const reply = await office.reply(path, Object.fromEntries(new URLSearchParams(String(init?.body))), HOST);
    if (reply === null) throw new TypeError('no network');
    return new Response(reply, { status: reply === undefined ? 404 : 200 });
  };
  /** Returns how many requests had a path that contains this text. */
  const count = (part: string) => calls.filter((path) => path.includes(part)).length;
  return { office, count };
}
