// A body as a round thing with light on it: a strip of points along joints, which a small shader paints as a tube. It rolls, so that
// one that turns round shows its back.
import { GlProgram, Mesh, type MeshGeometry, Shader, Texture } from 'pixi.js';
import { inBrowser } from '#engine/platform';
import { gridOver } from '../bending';
import { type Line, PIECES, pointsOn } from './joints';

const VERTEX = `
in vec2 aPosition;
in vec2 aUV;
in vec3 aSide;
out vec2 vUV;
out vec3 vSide;
uniform mat3 uProjectionMatrix;
uniform mat3 uWorldTransformMatrix;
uniform mat3 uTransformMatrix;
void main() {
  gl_Position = vec4((uProjectionMatrix * uWorldTransformMatrix * uTransformMatrix * vec3(aPosition, 1.0)).xy, 0.0, 1.0);
  vUV = aUV;
  vSide = aSide;
}`;

/** The skin goes from the ridge of the back down to the belly; the light is that of all figures. */
const FRAGMENT = `#version 300 es
in vec2 vUV;
in vec3 vSide;
out vec4 finalColor;
uniform sampler2D uSkin;
uniform sampler2D uNext;
uniform vec4 uColor;
uniform vec4 uWorldColorAlpha;
uniform float uEnd;
uniform vec2 uMelts;
void main() {
  float across = clamp(vUV.y, -1.0, 1.0);
  vec3 normal = vec3(normalize(vSide.xy) * across, sqrt(1.0 - across * across));
  float around = abs(asin(across) + vSide.z * 1.5708);
  vec2 place = vec2(fract(vUV.x), around / 3.1416);
  vec2 alongX = dFdx(vec2(vUV.x, across * 0.4));
  vec2 alongY = dFdy(vec2(vUV.x, across * 0.4));
  vec3 base = textureGrad(uSkin, place, alongX, alongY).rgb;
  base = mix(base, textureGrad(uNext, place, alongX, alongY).rgb, smoothstep(uEnd - 1.35, uEnd - 0.4, vUV.x));
  base = pow(base, vec3(1.45)) * 1.04;
  vec3 sun = normalize(vec3(-0.32, -0.78, 0.55));
  float lit = pow(0.5 + 0.5 * dot(normal, sun), 1.3);
  vec3 shade = base * vec3(0.3, 0.24, 0.46) + vec3(0.04, 0.0, 0.12);
  vec3 bright = mix(base, vec3(1.0), 0.2);
  vec3 colour = lit < 0.62 ? mix(shade, base, lit / 0.62) : mix(base, bright, (lit - 0.62) / 0.38);
  float glance = max(0.0, dot(normal, normalize(sun + vec3(0.0, 0.0, 1.0))));
  colour = mix(colour, vec3(1.0), 0.5 * pow(glance, 50.0) + 0.13 * pow(glance, 9.0));
  float rim = pow(1.0 - normal.z, 2.5) * max(0.0, dot(normal.xy, vec2(0.5, 0.75)));
  colour = mix(colour, vec3(1.0, 0.72, 0.86), rim * 0.4);
  float edge = 1.0 - smoothstep(1.0 - 1.8 * fwidth(vUV.y), 1.0, abs(vUV.y));
  edge *= 1.0 - smoothstep(0.03, 0.35, max(uMelts.x * (0.38 - vUV.x), uMelts.y * (vUV.x - uEnd + 0.38)));
  finalColor = vec4(colour, 1.0) * edge * uColor * uWorldColorAlpha;
}`;

/** Points across the body. */
const ROWS = 5;

export class Tube {
  readonly mesh: Mesh<MeshGeometry, Shader>;
  private readonly geometry: MeshGeometry;
  private readonly sides: Float32Array;
  private readonly shader?: Shader;

  private readonly count: number;

  constructor(
    joints: number,
    repeats: number,
    /** 1 where an end melts into what it lies on: the first, the last. */
    melts: readonly [number, number],
  ) {
    const count = pointsOn(joints);
    this.count = count;
    this.geometry = gridOver(count, ROWS);
    this.spread(repeats);
    this.sides = new Float32Array(count * ROWS * 3);
    this.geometry.addAttribute('aSide', { buffer: this.sides, format: 'float32x3' });
    if (!inBrowser) {
      this.mesh = new Mesh({ geometry: this.geometry, texture: Texture.EMPTY }) as never;
      return;
    }
    const ends = {
      uEnd: { value: repeats, type: 'f32' },
      uMelts: { value: new Float32Array(melts), type: 'vec2<f32>' },
    };
    this.shader = new Shader({
      glProgram: GlProgram.from({ vertex: VERTEX, fragment: FRAGMENT, name: 'tube' }),
      resources: { uSkin: Texture.EMPTY.source, uNext: Texture.EMPTY.source, ends },
    });
    this.mesh = new Mesh({ geometry: this.geometry, shader: this.shader });
  }

  /** The skin runs along it so many times; the tail is drawn first, so that the neck lies above it. */
  private spread(repeats: number) {
    const { count } = this;
    const { uvs, indices } = this.geometry;
    for (let row = 0; row < ROWS; row++) {
      for (let i = 0; i < count; i++) {
        const at = (row * count + i) * 2;
        uvs[at] = (i / (count - 1)) * repeats;
        uvs[at + 1] = (row / (ROWS - 1)) * 2 - 1;
      }
    }
    let next = 0;
    for (let i = count - 2; i >= 0; i--) {
      for (let row = 0; row < ROWS - 1; row++) {
        const a = row * count + i;
        for (const corner of [a, a + 1, a + count + 1, a, a + count + 1, a + count]) indices[next++] = corner;
      }
    }
  }

  /** At its end it takes on the skin of the `next` body, which it grows out of. */
  dress(skin: Texture, next = skin) {
    if (!this.shader) return;
    this.shader.resources.uSkin = skin.source;
    this.shader.resources.uNext = next.source;
  }

  /** Along a line, `from` that joint on. */
  lay({ x, y, ax, ay, radius, roll }: Line, from = 0) {
    const { sides, count } = this;
    const points = this.geometry.positions;
    for (let i = 0; i < count; i++) {
      const on = from * PIECES + i;
      const acrossX = ax[on]!;
      const acrossY = ay[on]!;
      for (let row = 0; row < ROWS; row++) {
        const at = row * count + i;
        const away = ((row / (ROWS - 1)) * 2 - 1) * radius[on]!;
        points[at * 2] = x[on]! + acrossX * away;
        points[at * 2 + 1] = y[on]! + acrossY * away;
        sides[at * 3] = acrossX;
        sides[at * 3 + 1] = acrossY;
        sides[at * 3 + 2] = roll[on]!;
      }
    }
    this.geometry.getBuffer('aPosition').update();
    this.geometry.getBuffer('aSide').update();
  }
}
