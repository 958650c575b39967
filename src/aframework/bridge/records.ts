import { CryptoUtils } from '#cfw/CryptoUtils';

/** A record as it crosses the bridge, in both directions: Base64 of its JSON. */
export const packRecord = (record: unknown): string => CryptoUtils.encryptBase64(JSON.stringify(record));

/** Throws on a text that is no packed record. */
export const unpackRecord = (text: string): any => JSON.parse(CryptoUtils.decryptBase64(text));
