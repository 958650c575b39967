/*
 * Answers small HTTP requests by path. A body is decoded from Base64 to JSON and has to hold a
 * text command and an object of arguments. A handler then checks the fields it needs, and either
 * refuses with a ServiceError or returns an object encoded the same way. Services that are spread
 * in last would replace an earlier one with the same path.
 */
import { playMiniGame } from '#server/rules/index';
import { deviceServices } from './deviceServices';
import { publicAddress } from './publicAddress';
import { publisherServices } from './publisherServices';
import { type Fields, inTurnOf, parse, type Service, ServiceError } from './serviceRequest';

/** The small HTTP services by path. The game's own ones speak Base64 of JSON, both ways. */
export const services: Record<string, Service> = {
  '/serverid.action': async (_shell, _request, body) => {
    const { openid } = readArgs(body, 'regist_user');
    if (typeof openid !== 'string') throw new ServiceError(400);
    return toBase64({ result: 0 });
  },

  '/realname.action': async (shell, _request, body) => {
    const { idcard, name } = readArgs(body, 'realname_auth');
    if (typeof idcard !== 'string' || typeof name !== 'string') throw new ServiceError(400);
    const isPerson = name.trim() !== '' && isIdentityNumber(idcard, shell.options.now());
    // A wrong identity is a regular answer with result 1; the 400 above is for fields that aren't
    // texts.
    return toBase64(isPerson ? { result: 0, msg: '' } : { result: 1, msg: 'server_wrongIdentity' });
  },

  /** The mini-games. */
  '/minigame.action': async (shell, request, body) => {
    const { cmd, args } = readCommand(body);
    const { accounts, players, options } = shell;
    return inTurnOf(shell, request, args.pid, args.subid, async (uid) => {
      const { port } = publicAddress(options, request);
      const { pushes, answer } = await accounts.use(uid, ({ account }) => {
        if (!account) throw new ServiceError(403);
        return playMiniGame(account, { cmd, args }, shell.environment(port));
      });
      // The pushes go to the player's game connection, if there is one, before the HTTP answer is
      // returned.
      players.get(uid)?.tell(pushes);
      return toBase64(answer);
    });
  },

  ...deviceServices,
  ...publisherServices,
};

/** 17 digits with a date of birth in them, and a digit or X. */
function isIdentityNumber(text: string, now: number): boolean {
  // Without a match the parts are undefined and the date is invalid: its NaN equals nothing, so
  // the result is false.
  const [, year, month, day] = /^\d{6}(\d{4})(\d{2})(\d{2})\d{3}[\dXx]$/.exec(text) ?? [];
  const date = new Date(`${year}-${month}-${day}T00:00:00Z`);
  // A date such as 20010230 may roll over to 2 March; 2 isn't 30, so it is refused, like a birth
  // in the future.
  return date.getUTCDate() === Number(day) && date.getTime() < now;
}

interface Command {
  cmd: string;
  args: Fields;
}

function readCommand(body: string): Command {
  const { cmd, args } = parse(Buffer.from(body, 'base64').toString('utf8'));
  // The check for null is needed because its typeof is 'object', too.
  if (typeof cmd !== 'string' || typeof args !== 'object' || args === null) throw new ServiceError(400);
  return { cmd, args: args as Fields };
}

function readArgs(body: string, command: string): Fields {
  const { cmd, args } = readCommand(body);
  if (cmd !== command) throw new ServiceError(400);
  return args;
}

function toBase64(value: object): string {
  return Buffer.from(JSON.stringify(value)).toString('base64');
}
