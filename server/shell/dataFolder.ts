import { accessSync, constants, mkdirSync } from 'node:fs';
import { Accounts } from './accounts';
import { claimFolder } from './folderClaim';
import { takeOver } from './formerFiles';
import { Storage } from './storage';

/** Opens the accounts in a folder for this server alone; `leave` stores what is under way and gives the folder back. */
export async function openFolder(folder: string, log: (line: string) => void) {
  mkdirSync(folder, { recursive: true });
  accessSync(folder, constants.W_OK);
  const giveBack = await claimFolder(folder, log);
  try {
    const storage = new Storage(folder, log);
    await takeOver(folder, storage, log).catch(({ message }) => {
      throw new Error(`The files of an earlier server in ${folder} can't be taken over: ${message}`);
    });
    const accounts = new Accounts(storage);
    const leave = async () => {
      await accounts.settle();
      await storage.close();
      await giveBack();
    };
    return { accounts, leave };
  } catch (error) {
    await giveBack();
    throw error;
  }
}
