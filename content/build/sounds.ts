import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { createMp3Encoder } from 'wasm-media-encoders';
import { type SoundSource, sounds, usual } from '#content/sounds/index';
import { levelled } from '#content/sounds/synth/loudness';
import { type Signal, sampleRate, samples } from '#content/sounds/synth/signal';
import type { AssetEntry } from '#engine/assets/manifest';
import { copyMissing, keepOnly, nameWithDigest } from './files';

/** Raise it when the same sounds are written otherwise. */
const version = 2;

/** Longer sounds are compressed; shorter ones start without delay as they are. */
const longest = 3;
const bitrate = 40;
/** What surrounds a compressed loop, in seconds: decoders shift a recording by a little, and here that does no harm. */
const margin = 0.15;

interface Recording {
  path: string;
  file: string;
  loop?: [number, number];
}

/** The sounds' own code: when it changes, they are played anew. */
function sourceHash(): string {
  let root = dirname(fileURLToPath(import.meta.url));
  while (!existsSync(join(root, 'package.json'))) root = dirname(root);
  const folder = join(root, 'content', 'sounds');
  const hash = createHash('sha256').update(`${version} ${bitrate} ${longest}`);
  for (const file of readdirSync(folder, { recursive: true, encoding: 'utf8' }).sort()) {
    if (/\.ts$/.test(file) && !/\.test\.ts$/.test(file))
      hash.update(file).update(readFileSync(join(folder, file)));
  }
  return hash.digest('hex').slice(0, 12);
}

/** Plays every sound into the bundle's folder, unless the cache holds them. */
export async function buildSounds(bundleFolder: string, cacheFolder: string): Promise<AssetEntry[]> {
  const caches = join(cacheFolder, 'sounds');
  const key = sourceHash();
  const cache = join(caches, key);
  const list = join(cache, 'recordings.json');
  if (!existsSync(list)) {
    mkdirSync(cache, { recursive: true });
    const recordings: Recording[] = [];
    for (const [path, source] of Object.entries(sounds)) recordings.push(await record(path, source, cache));
    writeFileSync(list, JSON.stringify(recordings));
  }
  keepOnly([key], caches);
  const recordings: Recording[] = JSON.parse(readFileSync(list, 'utf8'));
  const files = recordings.map(({ file }) => file);
  copyMissing(files, cache, bundleFolder);
  return recordings.map(({ path, file, loop }) => ({
    type: 'sound',
    path: `audio/${path}`,
    file,
    ...(loop && { loop }),
  }));
}

async function record(
  path: string,
  { play, level = usual, loops = false }: SoundSource,
  folder: string,
): Promise<Recording> {
  const played = levelled(play(), level);
  const isLong = played.length > samples(longest);
  const bytes = isLong ? await mp3(loops ? surrounded(played) : played) : wav(loops ? played : faded(played));
  const name = path.replaceAll('/', '-');
  const file = nameWithDigest(`sound-${name}`, isLong ? 'mp3' : 'wav', bytes);
  writeFileSync(join(folder, file), bytes);
  const loop: [number, number] | undefined =
    isLong && loops ? [margin, margin + played.length / sampleRate] : undefined;
  return { path, file, ...(loop && { loop }) };
}

/** A loop between its own end and its own start. */
function surrounded(loop: Signal): Signal {
  const around = samples(margin);
  return Float32Array.from(
    { length: loop.length + around * 2 },
    (_, i) => loop[(i - around + loop.length) % loop.length]!,
  );
}

/** Takes the last moment down to silence, so that no tail ends in a crack. */
function faded(sound: Signal): Signal {
  const last = Math.min(samples(0.04), sound.length);
  return sound.map((value, i) => value * Math.min(1, (sound.length - 1 - i) / last));
}

async function mp3(sound: Signal): Promise<Buffer> {
  const encoder = await createMp3Encoder();
  encoder.configure({ sampleRate, outputSampleRate: sampleRate, channels: 1, bitrate });
  // The encoder reuses its memory: each piece is copied before the next call.
  return Buffer.concat([Buffer.from(encoder.encode([sound])), Buffer.from(encoder.finalize())]);
}

function wav(sound: Signal): Buffer {
  const header = Buffer.alloc(44);
  const size = sound.length * 2;
  header.write('RIFF', 0);
  header.writeUInt32LE(36 + size, 4);
  header.write('WAVEfmt ', 8);
  header.writeUInt32LE(16, 16);
  header.writeUInt16LE(1, 20);
  header.writeUInt16LE(1, 22);
  header.writeUInt32LE(sampleRate, 24);
  header.writeUInt32LE(sampleRate * 2, 28);
  header.writeUInt16LE(2, 32);
  header.writeUInt16LE(16, 34);
  header.write('data', 36);
  header.writeUInt32LE(size, 40);
  const data = Int16Array.from(sound, (value) => Math.round(Math.max(-1, Math.min(1, value)) * 32767));
  return Buffer.concat([header, Buffer.from(data.buffer)]);
}
