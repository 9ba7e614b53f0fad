import { combine, invert, type Matrix } from '../core/geometry.ts';
import type { Node } from '../core/Node.ts';
import type { Mesh } from './Mesh.ts';
import { Effect, type Picture } from './Picture.ts';
import {
  type BatchableElement,
  Batcher,
  type BatcherOptions,
  BatchGeometry,
  colorBitGl,
  compileHighShaderGlProgram,
  ExtensionType,
  extensions,
  generateTextureBatchBitGl,
  getBatchSamplersUniformGroup,
  type IndexBufferArray,
  type RenderPipe,
  roundPixelsBitGl,
  Shader,
} from './pixi.ts';
import { VIEW_PIPE, type View } from './View.ts';

/** Grey, white and glowing pictures, and masks cut out of a picture, without leaving the batch. */
const effectBit = {
  name: 'effect-bit',
  vertex: {
    header: 'out vec4 vEffect;',
    main: `
      float effects = aTextureIdAndRound.x;
      vEffect = vec4(
        mod(floor(effects / ${Effect.Glow}.), 2.),
        mod(floor(effects / ${Effect.Grey}.), 2.),
        mod(floor(effects / ${Effect.CutOut}.), 2.),
        floor(effects / ${Effect.White}.) / 255.);`,
  },
  fragment: {
    header: 'in vec4 vEffect;',
    end: `
      if (vEffect.z > 0.5 && finalColor.a < 0.5) discard;
      finalColor.rgb = mix(finalColor.rgb, vec3(dot(finalColor.rgb, vec3(0.299, 0.587, 0.114))), vEffect.y);
      finalColor.rgb = mix(finalColor.rgb, vec3(finalColor.a), vEffect.w);
      finalColor.a *= 1. - vEffect.x;`,
  },
};

/** The shader goes through the textures one by one; more of them cost more than another draw call. */
const MOST_TEXTURES = 16;

const shaders = new Map<number, Shader>();

function shaderFor(maxTextures: number): Shader {
  let shader = shaders.get(maxTextures);
  if (!shader) {
    const bits = [colorBitGl, generateTextureBatchBitGl(maxTextures), roundPixelsBitGl, effectBit];
    shader = new Shader({
      glProgram: compileHighShaderGlProgram({ name: 'view', bits }),
      resources: { batchSamplers: getBatchSamplersUniformGroup(maxTextures) },
    });
    shaders.set(maxTextures, shader);
  }
  return shader;
}

/** Multiplies two colours byte by byte. */
function multiply(one: number, other: number): number {
  if (one === 0xffffffff) return other;
  if (other === 0xffffffff) return one;
  const red = ((one & 255) * (other & 255)) / 255;
  const green = (((one >>> 8) & 255) * ((other >>> 8) & 255)) / 255;
  const blue = (((one >>> 16) & 255) * ((other >>> 16) & 255)) / 255;
  const alpha = ((one >>> 24) * (other >>> 24)) / 255;
  return red | (green << 8) | (blue << 16) | (alpha << 24);
}

/** The transform from the world, with y downward, to where the view is drawn. */
function fromWorld({ groupTransform }: View, node: Node): Matrix {
  const { a, b, c, d, tx, ty } = invert(node.worldMatrix());
  return combine(groupTransform, { a, b: -b, c: -c, d, tx, ty: -ty });
}

/** Writes pictures into the buffer that is drawn: place, place on the texture, colour, effects and texture. */
class ViewBatcher extends Batcher {
  static extension = { type: [ExtensionType.Batcher], name: 'view' } as const;

  readonly name = 'view';
  readonly geometry = new BatchGeometry();
  readonly shader: Shader;
  protected readonly vertexSize = 6;

  constructor(options: BatcherOptions) {
    super({ ...options, maxTextures: Math.min(MOST_TEXTURES, options.maxTextures) });
    this.shader = shaderFor(this.maxTextures);
  }

  override packQuadAttributes(
    element: BatchableElement,
    floats: Float32Array,
    words: Uint32Array,
    start: number,
    texture: number,
  ): void {
    const picture = element as Picture;
    const { view, left, right, color } = picture;
    const { a, b, c, d, tx, ty } = view.groupTransform;
    const top = -picture.top;
    const bottom = -picture.bottom;
    const { uvs } = picture.texture;
    const own = view.groupColorAlpha;
    const colour = color === 0xffffff ? own : multiply(own, color | 0xff000000);
    const last = (texture << 16) | picture.effects;

    floats[start] = a * left + c * top + tx;
    floats[start + 1] = b * left + d * top + ty;
    floats[start + 2] = uvs.x0;
    floats[start + 3] = uvs.y0;
    words[start + 4] = colour;
    words[start + 5] = last;

    floats[start + 6] = a * right + c * top + tx;
    floats[start + 7] = b * right + d * top + ty;
    floats[start + 8] = uvs.x1;
    floats[start + 9] = uvs.y1;
    words[start + 10] = colour;
    words[start + 11] = last;

    floats[start + 12] = a * right + c * bottom + tx;
    floats[start + 13] = b * right + d * bottom + ty;
    floats[start + 14] = uvs.x2;
    floats[start + 15] = uvs.y2;
    words[start + 16] = colour;
    words[start + 17] = last;

    floats[start + 18] = a * left + c * bottom + tx;
    floats[start + 19] = b * left + d * bottom + ty;
    floats[start + 20] = uvs.x3;
    floats[start + 21] = uvs.y3;
    words[start + 22] = colour;
    words[start + 23] = last;
  }

  override packAttributes(
    element: BatchableElement,
    floats: Float32Array,
    words: Uint32Array,
    start: number,
    texture: number,
  ): void {
    const picture = element as Picture;
    const { positions, places, colors, used } = picture.mesh as Mesh;
    const { view, traveller } = picture;
    const { a, b, c, d, tx, ty } = traveller ? fromWorld(view, traveller) : view.groupTransform;
    const own = multiply(view.groupColorAlpha, picture.color | 0xff000000);
    const last = (texture << 16) | picture.effects;
    let at = start;
    for (let i = 0; i < colors.length; i++) {
      const corner = i < used ? i : Math.max(used - 1, 0);
      const x = positions[corner * 2];
      const y = -positions[corner * 2 + 1];
      floats[at] = a * x + c * y + tx;
      floats[at + 1] = b * x + d * y + ty;
      floats[at + 2] = places[corner * 2];
      floats[at + 3] = places[corner * 2 + 1];
      words[at + 4] = multiply(colors[corner], own);
      words[at + 5] = last;
      at += 6;
    }
  }

  override packIndex(element: BatchableElement, indices: IndexBufferArray, start: number, first: number): void {
    const { triangles } = (element as Picture).mesh as Mesh;
    for (let i = 0; i < triangles.length; i++) indices[start + i] = first + triangles[i];
  }
}

/** Keeps the batch up to date with the pictures in it. */
class ViewPipe implements RenderPipe<View> {
  static extension = { type: [ExtensionType.WebGLPipes], name: VIEW_PIPE } as const;

  addRenderable(): void {
    throw new Error('Views add themselves');
  }

  updateRenderable({ picture }: View): void {
    if (picture?.packed) picture._batcher.updateElement(picture);
  }

  /** Answers whether everything around the view has to be collected anew. */
  validateRenderable({ picture, globalDisplayStatus }: View): boolean {
    if (!picture || globalDisplayStatus < 7) return false;
    const { packed, mesh, attributeSize, indexSize, texture } = picture;
    if (picture.refresh() !== packed) return true;
    if (!packed) return false;
    // Triangles go into the batch only then, and those of another mesh may lie between other corners.
    if (picture.mesh !== mesh || picture.attributeSize !== attributeSize || picture.indexSize !== indexSize)
      return true;
    // The batch must not go on holding a page that nobody shows and that may be destroyed.
    return picture.texture.source !== texture.source;
  }

  destroy(): void {}
}

/** Teaches the drawing library to draw pictures. */
export function registerViews(): void {
  extensions.add(ViewBatcher, ViewPipe);
}
