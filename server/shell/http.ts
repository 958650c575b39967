/*
 * Reads a request's body, then hands a POST to the service registered for its path, and looks for
 * a GET or HEAD among the configuration, the documents and the static files. What can't be
 * answered is thrown as a ServiceError, which the returned listener turns into a status. Two maps
 * keyed by socket keep the answers of one connection in turn and count those still open.
 */
import { type IncomingMessage, type RequestListener, type ServerResponse, STATUS_CODES } from 'node:http';
import type { Socket } from 'node:net';
import { configurationFile } from './configuration';
import { documentPage } from './documents';
import { publicAddress } from './publicAddress';
import { readBody, ServiceError } from './serviceRequest';
import { services } from './services';
import type { Shell } from './shell';
import { StaticFiles } from './staticFiles';
import { updatePath } from './updates';

/** How many requests may wait for an answer on one line. Browsers wait themselves before they ask again. */
const mostUnanswered = 3;

/** Answers everything that isn't a socket: the game's page and files, its configuration, the small services. */
export function answerHttp(shell: Shell): RequestListener {
  const { options, complaints } = shell;
  const page = new StaticFiles(options.pageFolder);
  const updates = new StaticFiles(options.updateFolder);

  async function answer(request: IncomingMessage, response: ServerResponse): Promise<void> {
    // Also where none belongs: it would come all the same.
    const body = await readBody(request);
    const path = (request.url ?? '/').split('?', 1)[0]!;
    if (request.method === 'POST') {
      const service = Object.hasOwn(services, path) ? services[path] : undefined;
      if (!service) throw new ServiceError(404);
      return sendText(response, await service(shell, request, body));
    }
    if (request.method !== 'GET' && request.method !== 'HEAD') throw new ServiceError(405);

    // The first match wins: a static file at the path of a configuration or document stays hidden.
    const configuration = await configurationFile(path, options, publicAddress(options, request));
    if (configuration)
      return sendText(response, JSON.stringify(configuration), 'application/json; charset=utf-8');
    const document = documentPage(path);
    if (document) return sendText(response, document, 'text/html; charset=utf-8');
    const isUpdate = path.startsWith(updatePath);
    const found = isUpdate
      ? await updates.serve(request, response, path.slice(updatePath.length - 1))
      : await page.serve(request, response, path);
    if (!found) throw new ServiceError(404);
  }

  /** One after the other: a line that takes nothing has no more than one file open. */
  const lastAnswers = new WeakMap<Socket, Promise<unknown>>();
  const unanswered = new WeakMap<Socket, number>();
  const countUnanswered = (socket: Socket, change: number): number => {
    const count = (unanswered.get(socket) ?? 0) + change;
    unanswered.set(socket, count);
    return count;
  };

  return (request, response) => {
    const { socket } = request;
    // Three may be open: a fourth makes the count 4 and ends the connection, along with the
    // answers still due on it.
    if (countUnanswered(socket, 1) > mostUnanswered) {
      socket.destroy();
      return;
    }
    // Read before the map gets this request's own promise, or the request would wait for itself.
    // That promise settles on 'close', which also comes when the connection breaks, so the chain
    // doesn't hang.
    const earlier = lastAnswers.get(socket);
    lastAnswers.set(socket, new Promise((closed) => response.on('close', closed)));
    response.on('close', () => countUnanswered(socket, -1));
    const answerInTurn = async () => {
      await earlier;
      await answer(request, response);
    };
    answerInTurn().catch((error) => {
      const status = error instanceof ServiceError ? error.status : 500;
      if (status === 500 && !response.destroyed)
        complaints.add('Request failed', `${request.method} ${request.url}: ${error}`);
      // Once the headers are out the status can't change: only a broken connection still shows
      // that the answer is incomplete.
      if (response.headersSent) response.destroy();
      else sendText(response.writeHead(status), STATUS_CODES[status]!);
    });
  };
}

function sendText(response: ServerResponse, text: string, type = 'text/plain; charset=utf-8'): void {
  // For an error the header is already written: its status stays, and these fields are left out.
  if (!response.headersSent) response.writeHead(200, { 'Content-Type': type, 'Cache-Control': 'no-store' });
  response.end(text);
}
