import { services } from '#engine/services/services';
import { Logger } from './Logger';

/** Text files in the folder that a device gives the game. */
export class Rw {
  static readFile(path: string, _mode = 'rb'): string | undefined {
    if (!services.device.isNative) return undefined;
    const bytes = services.files.read(path);
    return bytes && new TextDecoder().decode(bytes);
  }

  static writeFile(path: string, text: string, _mode = 'w+b'): { success: boolean; path?: string } {
    if (!services.device.isNative) return { success: false };
    services.files.write(path, new TextEncoder().encode(text));
    return { success: true, path };
  }

  /** Offers a text to the user of a browser as a file. */
  static downloadLinkSaveJsonFile(fileName: string, json: string): void {
    if (!fileName || !json || services.device.isNative) Logger.i('There is no file to save, or no browser');
    else services.device.saveFile(fileName, json, 'application/json');
  }
}
