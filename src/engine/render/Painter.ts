import { CORNER_WORDS, type DrawCall, type DrawList } from './DrawList.ts';
import { ATTRIBUTES, createProgram } from './shader.ts';
import { type Drawing, Texture } from './Texture.ts';

/** The shader goes through the textures one by one; more of them cost more than another draw call. */
const MOST_TEXTURES = 16;
/** Every device has so many; a context that is lost does not tell its own number. */
const FEWEST_TEXTURES = 8;

const CONTEXT: WebGLContextAttributes = { alpha: false, antialias: false, depth: false, stencil: true };

/** The canvas's WebGL 2 context, or WebGL 1 on an old device; throws if it has neither. */
export function contextOf(canvas: HTMLCanvasElement): WebGLRenderingContext {
  const gl = canvas.getContext('webgl2', CONTEXT) ?? canvas.getContext('webgl', CONTEXT);
  if (!gl) throw new Error('This browser has no WebGL');
  return gl;
}

/**
 * Hands a `DrawList` to the graphics device. Nothing else uses the context, so what is set up once stays as it is.
 * When the context is lost, all that the painter has uploaded goes with it, and a new painter has to take over.
 */
export class Painter {
  /** How many textures one draw call may use. */
  readonly slots: number;
  /** Set by whoever learns that the context is lost. */
  isLost = false;

  private readonly bound: Texture[] = [];
  private readonly pixelSize: WebGLUniformLocation | null;
  /** WebGL 1 makes mipmaps only for sizes that are a power of two, which ours are not. */
  private readonly makesMipmaps: boolean;

  /** `background` fills the canvas before each frame. */
  constructor(
    private readonly gl: WebGLRenderingContext,
    private readonly background: number,
  ) {
    this.slots = Math.min(MOST_TEXTURES, gl.getParameter(gl.MAX_TEXTURE_IMAGE_UNITS) ?? FEWEST_TEXTURES);
    this.makesMipmaps = 'texStorage2D' in gl;
    gl.getExtension('OES_element_index_uint');
    gl.enable(gl.BLEND);
    gl.blendFunc(gl.ONE, gl.ONE_MINUS_SRC_ALPHA);

    const program = createProgram(gl, this.slots);
    const units = Array.from({ length: this.slots }, (_, slot) => slot);
    gl.useProgram(program);
    gl.uniform1iv(gl.getUniformLocation(program, 'textures'), units);
    this.pixelSize = gl.getUniformLocation(program, 'pixelSize');
    for (const slot of units) this.bind(Texture.WHITE, slot); // browsers warn of a slot that is empty

    gl.bindBuffer(gl.ARRAY_BUFFER, gl.createBuffer());
    gl.bindBuffer(gl.ELEMENT_ARRAY_BUFFER, gl.createBuffer());
    let offset = 0;
    for (const [index, { count, type, bytes }] of ATTRIBUTES.entries()) {
      gl.enableVertexAttribArray(index);
      gl.vertexAttribPointer(index, count, gl[type], false, CORNER_WORDS * 4, offset);
      offset += bytes;
    }
    this.aimAtCanvas();
  }

  /** Has the next lists drawn on the canvas; due whenever its size has changed. */
  aimAtCanvas(): void {
    const { gl, background } = this;
    const { width, height } = gl.canvas;
    gl.bindFramebuffer(gl.FRAMEBUFFER, null);
    gl.viewport(0, 0, gl.drawingBufferWidth, gl.drawingBufferHeight);
    gl.uniform2f(this.pixelSize, 2 / width, -2 / height);
    gl.clearColor((background >> 16) / 255, ((background >> 8) & 255) / 255, (background & 255) / 255, 1);
  }

  /** Draws a list whose places are pixels from the upper left corner. */
  paint({ floats, indices, cornerCount, indexCount, calls }: DrawList): void {
    const { gl } = this;
    gl.clear(gl.COLOR_BUFFER_BIT | gl.STENCIL_BUFFER_BIT);
    if (indexCount === 0) return;
    gl.bufferData(gl.ARRAY_BUFFER, floats.subarray(0, cornerCount * CORNER_WORDS), gl.STREAM_DRAW);
    gl.bufferData(gl.ELEMENT_ARRAY_BUFFER, indices.subarray(0, indexCount), gl.STREAM_DRAW);
    const hasMasks = calls.some(({ maskStep }) => maskStep !== 0);
    if (hasMasks) gl.enable(gl.STENCIL_TEST);
    calls.forEach((call, i) => {
      const { start, textures } = call;
      const count = (calls[i + 1]?.start ?? indexCount) - start;
      if (hasMasks) this.setStencil(call);
      for (let slot = 0; slot < textures.length; slot++) this.bind(textures[slot], slot);
      if (count > 0) gl.drawElements(gl.TRIANGLES, count, gl.UNSIGNED_INT, start * indices.BYTES_PER_ELEMENT);
    });
    if (hasMasks) gl.disable(gl.STENCIL_TEST);
  }

  /** Draws a list on a texture, which is transparent wherever the list has nothing. */
  paintOn(target: Texture, list: DrawList): void {
    const { gl } = this;
    const { width, height } = target;
    const framebuffer = gl.createFramebuffer();
    const stencil = gl.createRenderbuffer();
    const handle = this.bind(target, 0);
    this.unbind(target); // no texture can be read while it is drawn on
    gl.bindRenderbuffer(gl.RENDERBUFFER, stencil);
    gl.renderbufferStorage(gl.RENDERBUFFER, gl.DEPTH_STENCIL, width, height);
    gl.bindFramebuffer(gl.FRAMEBUFFER, framebuffer);
    gl.framebufferTexture2D(gl.FRAMEBUFFER, gl.COLOR_ATTACHMENT0, gl.TEXTURE_2D, handle, 0);
    gl.framebufferRenderbuffer(gl.FRAMEBUFFER, gl.DEPTH_STENCIL_ATTACHMENT, gl.RENDERBUFFER, stencil);
    gl.viewport(0, 0, width, height);
    gl.uniform2f(this.pixelSize, 2 / width, 2 / height);
    gl.clearColor(0, 0, 0, 0);
    this.paint(list);
    this.aimAtCanvas();
    gl.deleteFramebuffer(framebuffer);
    gl.deleteRenderbuffer(stencil);
  }

  /** @internal For `Texture.unload`. */
  free(texture: Texture, handle: WebGLTexture): void {
    if (this.isLost) return;
    this.unbind(texture);
    this.gl.deleteTexture(handle);
  }

  private setStencil({ masks, maskStep }: DrawCall): void {
    const { gl } = this;
    const shows = maskStep === 0;
    gl.stencilFunc(gl.EQUAL, masks, 0xff);
    gl.stencilOp(gl.KEEP, gl.KEEP, shows ? gl.KEEP : maskStep > 0 ? gl.INCR : gl.DECR);
    gl.colorMask(shows, shows, shows, shows);
  }

  private bind(texture: Texture, slot: number): WebGLTexture {
    const { gl, bound } = this;
    const known = texture.upload?.painter === this ? texture.upload.handle : null;
    if (known && bound[slot] === texture) return known;
    const handle = known ?? gl.createTexture();
    bound[slot] = texture;
    gl.activeTexture(gl.TEXTURE0 + slot);
    gl.bindTexture(gl.TEXTURE_2D, handle);
    if (!known) this.upload(texture, handle);
    return handle;
  }

  private unbind(texture: Texture): void {
    for (const [slot, other] of this.bound.entries()) if (other === texture) this.bind(Texture.WHITE, slot);
  }

  /** Fills the texture that was bound last. */
  private upload(texture: Texture, handle: WebGLTexture): void {
    const { gl } = this;
    const { TEXTURE_2D, RGBA, UNSIGNED_BYTE } = gl;
    const { width, height } = texture;
    const pixels = typeof texture.pixels === 'function' ? drawn(texture.pixels, width, height) : texture.pixels;
    const isImage = pixels !== null && !(pixels instanceof Uint8Array);
    const hasMipmaps = texture.hasMipmaps && this.makesMipmaps;
    texture.upload = { handle, painter: this };
    gl.texParameteri(TEXTURE_2D, gl.TEXTURE_WRAP_S, gl.CLAMP_TO_EDGE);
    gl.texParameteri(TEXTURE_2D, gl.TEXTURE_WRAP_T, gl.CLAMP_TO_EDGE);
    gl.texParameteri(TEXTURE_2D, gl.TEXTURE_MIN_FILTER, hasMipmaps ? gl.LINEAR_MIPMAP_LINEAR : gl.LINEAR);
    gl.pixelStorei(gl.UNPACK_PREMULTIPLY_ALPHA_WEBGL, isImage);
    if (isImage) gl.texImage2D(TEXTURE_2D, 0, RGBA, RGBA, UNSIGNED_BYTE, pixels);
    else gl.texImage2D(TEXTURE_2D, 0, RGBA, width, height, 0, RGBA, UNSIGNED_BYTE, pixels);
    if (hasMipmaps) gl.generateMipmap(TEXTURE_2D);
    // Some phones count the memory of a canvas for long after it is gone.
    if (pixels !== texture.pixels) (pixels as HTMLCanvasElement).width = 0;
  }
}

function drawn(drawing: Drawing, width: number, height: number): HTMLCanvasElement {
  const canvas = document.createElement('canvas');
  canvas.width = width;
  canvas.height = height;
  const pen = canvas.getContext('2d');
  if (pen) drawing(pen);
  return canvas;
}
