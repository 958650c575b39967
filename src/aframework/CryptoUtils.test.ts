/*
 * Holds the Base64 and MD5 helpers to the results of Node's `Buffer` and `crypto`.
 */
import { createHash } from 'node:crypto';
import { expect, test } from 'vitest';
import { CryptoUtils } from './CryptoUtils';

test('Base64 over UTF-8', () => {
  for (const text of ['', 'abc', '云杉灶坊 🍜', '\uFEFFx', 'é'.repeat(70_000)]) {
    const encoded = CryptoUtils.encryptBase64(text);
    expect(encoded).toBe(Buffer.from(text).toString('base64'));
    expect(CryptoUtils.decryptBase64(encoded)).toBe(text);
  }
});

test('MD5 of texts that end before, at and after the edge of a block', () => {
  for (let length = 0; length < 130; length++) {
    // 云 takes three bytes, so bytes and characters differ: at length 2 the text has 8 bytes.
    const text = '云'.repeat(length % 3) + 'x'.repeat(length);
    expect(CryptoUtils.md5(text)).toBe(createHash('md5').update(text).digest('hex'));
  }
});
