import { md5 } from './md5';

/** Texts as Base64, and their digests. Both work on the UTF-8 bytes. */
export class CryptoUtils {
  static encryptBase64(text: string): string {
    const bytes = new TextEncoder().encode(text);
    let binary = '';
    for (const byte of bytes) binary += String.fromCharCode(byte);
    return btoa(binary);
  }

  /** Throws on what isn't Base64. */
  static decryptBase64(b64: string): string {
    const bytes = Uint8Array.from(atob(b64), (char) => char.charCodeAt(0));
    return new TextDecoder('utf-8', { ignoreBOM: true }).decode(bytes);
  }

  static md5(text: string): string {
    return md5(new TextEncoder().encode(text));
  }
}
