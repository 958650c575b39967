/** Counts what the page lays on the graphics card, and what it has decoded to be heard. Runs before the page's own scripts. */

const bytesOfPixel = 4;
const bytesOfSample = 4;

/** With the number of sizes in which each is kept, every one half as large as the one before. */
const textures = new Map<WebGLTexture, { width: number; height: number; sizes: number }>();
const sounds: WeakRef<AudioBuffer>[] = [];

const card = WebGL2RenderingContext.prototype;
const { texImage2D, generateMipmap, deleteTexture } = card;
const bound = (gl: WebGL2RenderingContext): WebGLTexture => gl.getParameter(gl.TEXTURE_BINDING_2D);

card.texImage2D = function (this: WebGL2RenderingContext, ...values: any[]) {
  texImage2D.apply(this, values as Parameters<typeof texImage2D>);
  const [, level, , width, height] = values;
  if (level === 0) textures.set(bound(this), { width, height, sizes: 1 });
  else textures.get(bound(this))!.sizes = level + 1;
};

card.generateMipmap = function (this: WebGL2RenderingContext, target) {
  generateMipmap.call(this, target);
  textures.get(bound(this))!.sizes = this.getTexParameter(target, this.TEXTURE_MAX_LEVEL) + 1;
};

card.deleteTexture = function (this: WebGL2RenderingContext, texture) {
  deleteTexture.call(this, texture);
  if (texture) textures.delete(texture);
};

const { decodeAudioData } = BaseAudioContext.prototype;
BaseAudioContext.prototype.decodeAudioData = async function (this: BaseAudioContext, data) {
  const sound = await decodeAudioData.call(this, data);
  sounds.push(new WeakRef(sound));
  return sound;
};

function bytesOnCard(): number {
  let bytes = 0;
  for (const { width, height, sizes } of textures.values()) {
    for (let size = 0; size < sizes; size++) bytes += (width >> size) * (height >> size) * bytesOfPixel;
  }
  return bytes;
}

const bytesOfSounds = (): number =>
  sounds.reduce((sum, sound) => {
    const { length = 0, numberOfChannels = 0 } = sound.deref() ?? {};
    return sum + length * numberOfChannels * bytesOfSample;
  }, 0);

Object.assign(globalThis, { bytesOnCard, bytesOfSounds });
