// The one program that draws everything. Its language is that of WebGL 1, which WebGL 2 understands too.
import { Effect } from './Picture.ts';

/** The inputs of each corner, in the order in which a `DrawList` holds them. */
export const ATTRIBUTES = [
  { name: 'place', count: 2, type: 'FLOAT', bytes: 8 },
  { name: 'uv', count: 2, type: 'FLOAT', bytes: 8 },
  { name: 'color', count: 4, type: 'UNSIGNED_BYTE', bytes: 4 },
  { name: 'effectsAndSlot', count: 2, type: 'UNSIGNED_SHORT', bytes: 4 },
] as const;

const VERTEX = `
  uniform vec2 pixelSize;
  attribute vec2 place, uv, effectsAndSlot;
  attribute vec4 color;
  varying vec2 vUv;
  varying vec4 vColor, vEffect;
  varying float vSlot;

  void main() {
    gl_Position = vec4(place * pixelSize - sign(pixelSize), 0., 1.);
    vUv = uv;
    vColor = vec4(color.rgb * (color.a / 255.), color.a) / 255.;
    vec4 effects = floor(effectsAndSlot.x / vec4(${Effect.Glow}, ${Effect.Grey}, ${Effect.CutOut}, ${Effect.White}));
    vEffect = vec4(mod(effects.xyz, 2.), effects.w / 255.);
    vSlot = effectsAndSlot.y;
  }`;

// A shader can choose among its textures only by constants.
const readSlot = (slot: number) => `if (vSlot < ${slot}.5) pixel = texture2D(textures[${slot}], vUv);`;

const fragment = (slots: number) => `
  #ifdef GL_FRAGMENT_PRECISION_HIGH
  precision highp float;
  #else
  precision mediump float;
  #endif
  uniform sampler2D textures[${slots}];
  varying vec2 vUv;
  varying vec4 vColor, vEffect;
  varying float vSlot;

  void main() {
    vec4 pixel = vec4(0.);
    ${Array.from({ length: slots }, (_, slot) => readSlot(slot)).join('\n    else ')}
    pixel *= vColor;
    if (vEffect.z > .5 && pixel.a < .5) discard;
    pixel.rgb = mix(pixel.rgb, vec3(dot(pixel.rgb, vec3(.299, .587, .114))), vEffect.y);
    pixel.rgb = mix(pixel.rgb, vec3(pixel.a), vEffect.w);
    pixel.a *= 1. - vEffect.x;
    gl_FragColor = pixel;
  }`;

/** Compiles the program for so many textures at once; throws if the device refuses it. */
export function createProgram(gl: WebGLRenderingContext, slots: number): WebGLProgram {
  const program = gl.createProgram();
  const attach = (type: GLenum, source: string) => {
    const shader = gl.createShader(type);
    if (!shader) return;
    gl.shaderSource(shader, source);
    gl.compileShader(shader);
    gl.attachShader(program, shader);
  };
  attach(gl.VERTEX_SHADER, VERTEX);
  attach(gl.FRAGMENT_SHADER, fragment(slots));
  for (const [index, { name }] of ATTRIBUTES.entries()) gl.bindAttribLocation(program, index, name);
  gl.linkProgram(program);
  if (!gl.getProgramParameter(program, gl.LINK_STATUS) && !gl.isContextLost()) {
    const logs = gl.getAttachedShaders(program)?.map((shader) => gl.getShaderInfoLog(shader));
    throw new Error(`The shader does not compile: ${gl.getProgramInfoLog(program)} ${logs?.join(' ')}`);
  }
  return program;
}
