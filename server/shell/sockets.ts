import type { IncomingMessage, Server } from 'node:http';
import { type WebSocket, WebSocketServer } from 'ws';
import { shortestAbsence } from '#server/rules/index';
import { CloseCode } from './closeCodes';
import type { Complaints } from './complaints';
import { GameConnection } from './gameConnection';
import { isHandshake, shakeHands } from './handshake';
import { logIn } from './login';
import { publicAddress } from './publicAddress';
import type { Shell } from './shell';

const socketPath = '/tt';
/** Messages up to here are read, and dropped where they are too large; beyond it the socket goes. */
const largestMessage = 128 * 1024;
/** The first text names a player. Thousands may wait with theirs. */
const longestGreeting = 4 * 1024;
/** Browsers send what is short in one piece. Each piece costs as much as a message, but isn't counted as one. */
const mostPieces = 16;
const mostMessagesASecond = 300;
/** A hidden browser tab falls silent for minutes. From here on it is an absence, and the player comes in anew. */
const longestSilence = shortestAbsence * 1000;

/** Accepts login and game sockets at the server's address; their first text tells them apart. */
export function acceptSockets(shell: Shell, server: Server): WebSocketServer {
  const sockets = new WebSocketServer({
    noServer: true,
    path: socketPath,
    maxPayload: largestMessage,
    maxFragments: mostPieces,
  });
  server.on('upgrade', (request, socket, head) => {
    if (!sockets.shouldHandle(request)) socket.destroy();
    else sockets.handleUpgrade(request, socket, head, (opened) => greet(shell, opened, request));
  });
  return sockets;
}

function greet(shell: Shell, socket: WebSocket, request: IncomingMessage): void {
  const { complaints, door } = shell;
  socket.on('error', (error) => {
    complaints.add('Socket ended', error.message);
    socket.terminate();
  });
  endWhenSilent(socket);
  endWhenFlooded(socket, complaints);
  socket.once('message', (data, isBinary) => {
    const text = isBinary || (data as Buffer).length > longestGreeting ? '' : String(data);
    const answer = isHandshake(text) ? enterGame : answerLogin;
    const visitor = { hasLeft: () => socket.readyState !== socket.OPEN };
    const visit = async () => answer(shell, socket, text, publicAddress(shell.options, request).port);
    door.pass(visitor, visit).catch((error) => {
      complaints.add('Login failed', error);
      socket.close(CloseCode.ServerError);
    });
  });
}

/** The client closes the socket once it has its pair; after a refusal the server does. */
async function answerLogin(shell: Shell, socket: WebSocket, text: string, port: number): Promise<void> {
  const answer = await logIn(shell, text, port);
  socket.send(answer);
  if (!answer.startsWith('200')) socket.close(CloseCode.Refused);
}

async function enterGame(shell: Shell, socket: WebSocket, text: string, port: number): Promise<void> {
  const entrance = await shakeHands(shell, text, port);
  if (socket.readyState !== socket.OPEN) return;
  if (typeof entrance === 'object') {
    const { identity, session } = entrance;
    new GameConnection(shell, socket, identity.uid, session, shell.environment(port)).open();
  } else {
    // Closing is what makes the client log in anew. The text must not contain "Fail": that means a ban.
    socket.send(entrance);
    socket.close(CloseCode.Refused);
  }
}

function endWhenSilent(socket: WebSocket): void {
  const timer = setTimeout(() => socket.terminate(), longestSilence);
  socket.on('message', () => timer.refresh());
  socket.on('close', () => clearTimeout(timer));
}

/** Whoever floods the server doesn't listen to a polite word either. */
function endWhenFlooded(socket: WebSocket, complaints: Complaints): void {
  let second = 0;
  let messages = 0;
  const count = () => {
    const now = Math.floor(performance.now() / 1000);
    messages = now === second ? messages + 1 : 1;
    second = now;
    if (messages !== mostMessagesASecond + 1) return;
    complaints.add('Socket ended', `more than ${mostMessagesASecond} messages a second`);
    socket.terminate();
  };
  for (const event of ['message', 'ping', 'pong'] as const) socket.on(event, count);
}
