/** Counts what the page lays on the graphics card, and what it has decoded to be heard. Runs before the page's own scripts. */

const bytesOfPixel = 4;
const bytesOfSample = 4;

/** The halved copies of a texture take a third of what it takes itself. */
const halves = 4 / 3;

const textures = new Map<WebGLTexture, number>();
const sounds: WeakRef<AudioBuffer>[] = [];

const card = WebGL2RenderingContext.prototype;
const { texImage2D, generateMipmap, deleteTexture } = card;
const bound = (gl: WebGL2RenderingContext): WebGLTexture => gl.getParameter(gl.TEXTURE_BINDING_2D);

card.texImage2D = function (this: WebGL2RenderingContext, ...values: any[]) {
  texImage2D.apply(this, values as Parameters<typeof texImage2D>);
  const [, level, , width, height] = values;
  if (level === 0) textures.set(bound(this), width * height * bytesOfPixel);
};

card.generateMipmap = function (this: WebGL2RenderingContext, target) {
  generateMipmap.call(this, target);
  textures.set(bound(this), textures.get(bound(this))! * halves);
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

const bytesOnCard = (): number => [...textures.values()].reduce((sum, bytes) => sum + bytes, 0);

const bytesOfSounds = (): number =>
  sounds.reduce((sum, sound) => {
    const { length = 0, numberOfChannels = 0 } = sound.deref() ?? {};
    return sum + length * numberOfChannels * bytesOfSample;
  }, 0);

Object.assign(globalThis, { bytesOnCard, bytesOfSounds });
