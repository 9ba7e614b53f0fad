import { CORNER_WORDS, DrawList } from './DrawList.ts';
import { Effect } from './Picture.ts';
import {
  BatchGeometry,
  Container,
  colorBitGl,
  compileHighShaderGlProgram,
  generateTextureBatchBitGl,
  getBatchSamplersUniformGroup,
  RenderContainer,
  roundPixelsBitGl,
  Shader,
  STENCIL_MODES,
  State,
  type Texture,
  type WebGLRenderer,
} from './pixi.ts';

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

const ALL_CHANNELS = 0b1111;

/** Hands a `DrawList` to the graphics device. The drawing library looks after textures, buffers and the context. */
export class Painter {
  readonly list: DrawList;

  private readonly stage = new Container({ children: [new RenderContainer(() => this.execute())] });
  private readonly geometry = new BatchGeometry();
  private readonly state = State.for2d();
  private readonly shader: Shader;

  constructor(private readonly renderer: WebGLRenderer) {
    const maxTextures = Math.min(MOST_TEXTURES, renderer.limits.maxBatchableTextures);
    const bits = [colorBitGl, generateTextureBatchBitGl(maxTextures), roundPixelsBitGl, effectBit];
    this.list = new DrawList(maxTextures);
    this.shader = new Shader({
      glProgram: compileHighShaderGlProgram({ name: 'picture', bits }),
      resources: { batchSamplers: getBatchSamplersUniformGroup(maxTextures) },
    });
  }

  /** Draws the list on the canvas. */
  paint(): void {
    this.renderer.render({ container: this.stage });
  }

  /** Draws the list on a texture, which is transparent wherever the list has nothing. */
  paintOn(target: Texture): void {
    this.renderer.render({ container: this.stage, target, clear: true, clearColor: [0, 0, 0, 0] });
  }

  private execute(): void {
    const { renderer, geometry, shader } = this;
    const { floats, indices, cornerCount, indexCount, calls } = this.list;
    if (indexCount === 0) return;
    if (calls.some(({ stencil }) => stencil !== STENCIL_MODES.DISABLED)) renderer.renderTarget.ensureDepthStencil();
    geometry.buffers[0].setDataWithSize(floats, cornerCount * CORNER_WORDS, true);
    geometry.indexBuffer.setDataWithSize(indices, indexCount, true);
    renderer.shader.bind(shader);
    renderer.shader.updateUniformGroup(renderer.globalUniforms.uniformGroup);
    renderer.geometry.bind(geometry, shader.glProgram);
    renderer.state.set(this.state);
    calls.forEach(({ start, textures, stencil, masks }, i) => {
      const size = (calls[i + 1]?.start ?? indexCount) - start;
      const shapesMask =
        stencil === STENCIL_MODES.RENDERING_MASK_ADD || stencil === STENCIL_MODES.RENDERING_MASK_REMOVE;
      renderer.stencil.setStencilMode(stencil, masks);
      renderer.colorMask.setMask(shapesMask ? 0 : ALL_CHANNELS);
      for (let slot = 0; slot < textures.length; slot++) renderer.texture.bind(textures[slot], slot);
      if (size > 0) renderer.geometry.draw('triangle-list', size, start);
    });
  }
}
