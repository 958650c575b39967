import type { Server } from 'node:http';
import type { Complaints } from './complaints';

/** Files that the server needs besides its connections: the players' accounts, its log, what libraries open. */
const ownFiles = 64;
/**
 * Whoever neither sends nor takes anything is gone after once or twice this time (ms). The game's sockets have a patience
 * of their own.
 */
const longestStandstill = 60_000;

/** Before the server listens: strangers' connections must leave enough for those who play. */
export function limitConnections(server: Server, complaints: Complaints): void {
  const { userLimits } = process.report.getReport() as { userLimits?: { open_files: { soft: unknown } } };
  const files = Number(userLimits?.open_files.soft);
  // Each connection may have a file open besides itself. Not every system has a limit.
  if (files > 0) server.maxConnections = Math.max(1, Math.floor((files - ownFiles) / 2));
  server.timeout = longestStandstill;
  server.once('listening', () => {
    server.on('error', ({ message }) => complaints.add('Connection not accepted', message));
  });
}
