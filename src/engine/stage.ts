// The stage: fits the game into the page, draws it, hands it the fingers and keys, and keeps its scenes.
import {
  Container,
  DOMAdapter,
  getMaxFragmentPrecision,
  type Texture,
  type TextureSource,
  WebGLRenderer,
} from 'pixi.js';
import { bus } from './events';
import { frame } from './frame';
import { HEIGHT, type Point, WIDTH } from './geometry';
import { pressKey } from './keys';
import { comeBackFrom } from './newBuild';
import { Node, nodeOf } from './node';
import { Wish } from './owner';
import { page } from './page';
import { paintAhead, release } from './painting';
import { picturesArrived } from './picture';
import { inBrowser, platform } from './platform';
import type { Prefab } from './prefab';
import { resources } from './resources';
import { touches } from './touch';

declare module './events' {
  interface Payloads {
    'canvas-resize': [];
    'app-hide': [];
    'app-show': [];
  }
}

export { HEIGHT, WIDTH };

/** Told on the bus whenever the page has another size. */
export const RESIZE = 'canvas-resize';
/** Told on the bus when nobody can see the game: another tab or app hides the page, or its graphics card is gone. No frames run. */
export const APP_HIDE = 'app-hide';
/** Told on the bus when it is seen again. */
export const APP_SHOW = 'app-show';

/** Milliseconds for which the page waits for its graphics card. Then it is loaded anew. */
const CARD_RETURNS = 10_000;

/** What a finger covers of the page, in its pixels. */
const FINGER = 40;

/** One texture is painted ahead every so many frames; while no scene is shown, one in every frame. */
const AHEAD = 4;

/** Pixels that all pictures may take together, 64 MB: phones close pages that take much more. */
const MOST_PIXELS = 12_000_000;
/** They are counted every so many frames. */
const COUNTED = 10;

/** Milliseconds of a frame in which the pictures of the next scene are painted. */
const PREPARES = 16;
/** Milliseconds for which a scene waits for that, before it comes and once more after. What is missing then holds up a frame. */
const OPENS = 500;

class Stage {
  /** Everything that lives: the scene, and what outlives scenes. */
  readonly world = new Node().place({ name: 'world' });
  /** What is put in here stays when the scene changes, and lies above it. */
  readonly lasting = new Node().place({ name: 'lasting', z: 1 });
  scene?: Node;
  sceneName = '';
  /** Until this tick, the scene may wait for its pictures. */
  private opensUntil = 0;
  /** Size of the window in device pixels. */
  frameWidth = WIDTH;
  frameHeight = HEIGHT;
  /** How much of the game's space the window shows. */
  visibleWidth = WIDTH;
  visibleHeight = HEIGHT;
  /** How much of that a notch or round corners take, at either side. */
  notch = 0;
  /** 30 saves power. */
  frameRate: 30 | 60 = 60;
  renderer?: WebGLRenderer;
  /** The element of the page that holds the game. */
  host?: HTMLElement;
  private readonly ground = new Container();
  private scale = 1;
  private last = 0;
  private drawn = 0;
  private isSeen = true;
  /** Ends the wait for a lost graphics card. */
  private stopWaiting = () => {};
  /** The scene that was asked for last, and what waits for it. */
  change = new Wish();

  constructor() {
    this.world.running = true;
    this.world.refresh();
    this.world.put(this.lasting);
    this.ground.addChild(this.world.view);
    this.ground.eventMode = 'none'; // `touches` finds who is meant: PixiJS would look through all nodes for each move of a finger
    touches.root = this.world;
  }

  /** Width of what a wide window shows beyond the field, at each side. */
  get sideMargin() {
    return Math.max(0, (this.visibleWidth - WIDTH) / 2);
  }

  /** Draws into the page from now on; unless it `runs`, only when told. Throws where the browser has no WebGL. */
  async open(host: HTMLElement, runs = true) {
    const renderer = new WebGLRenderer();
    page.open(host, () => this.fit());
    const { width, height } = page; // a canvas that is open already takes long to get another size
    const canvas = openedCanvas(host);
    await renderer.init({ canvas, width, height, background: '#06214a', autoDensity: true, resolution: density() });
    if (drawsBySoftware(renderer)) Object.assign(renderer.limits, { maxBatchableTextures: FEW_TEXTURES });
    this.renderer = renderer;
    this.host = host;
    host.append(renderer.canvas);
    renderer.canvas.hidden = false;
    this.fit();
    this.listen(renderer.canvas);
    if (!runs) return;
    requestAnimationFrame((now) => {
      this.last = now;
      this.loop(now);
    });
  }

  /** The whole field is shown; a window of another shape shows more beside or above it. */
  fit() {
    if (inBrowser) this.resize(page.width, page.height, page.notch);
  }

  /** All in pixels of the page, as it lies for the game. */
  resize(width: number, height: number, notch = 0) {
    this.frameWidth = width;
    this.frameHeight = height;
    this.scale = Math.min(width / WIDTH, height / HEIGHT) || 1;
    this.visibleWidth = width / this.scale;
    this.visibleHeight = height / this.scale;
    this.notch = notch / this.scale;
    touches.finger = FINGER / this.scale;
    this.renderer?.resize(width, height, density());
    this.ground.scale.set(this.scale);
    this.ground.position.set((width - WIDTH * this.scale) / 2, (height + HEIGHT * this.scale) / 2);
    this.scene?.find('Canvas')?.setSize(this.visibleWidth, this.visibleHeight);
    bus.emit(RESIZE);
  }

  /** From a place on the page to the world. */
  fromPage(x: number, y: number): Point {
    return { x: (x - this.ground.x) / this.scale, y: (this.ground.y - y) / this.scale };
  }

  toPage({ x, y }: Point): Point {
    return { x: this.ground.x + x * this.scale, y: this.ground.y - y * this.scale };
  }

  /** Pixels of the page for one unit of the world. */
  get pageScale() {
    return this.scale;
  }

  // ── scenes ──

  /**
   * Loads a scene and changes to it: its nodes load, `launched` runs, then comes the first frame. The prefab gives the
   * scene's one child, "Canvas": it stands in the middle and is always as large as the window. False when there is no
   * such scene. One that is asked for meanwhile takes its place.
   */
  async show(name: string, launched?: (scene: Node) => void) {
    this.change = this.change.next();
    const { change } = this;
    const create = await resources.load<Prefab>(`scenes/${name}`);
    if (!change.isValid) return true;
    if (!create) return false;
    const canvas = nodeOf(create()).at(WIDTH / 2, HEIGHT / 2, { name: 'Canvas' });
    await picturesArrived();
    const until = platform.ticks() + OPENS;
    while (change.isValid && platform.ticks() < until && !this.prepare(canvas)) {
      await new Promise((goOn) => setTimeout(goOn)); // the former scene goes on meanwhile
    }
    if (!change.isValid) {
      canvas.destroy();
      return true;
    }
    canvas.setSize(this.visibleWidth, this.visibleHeight);
    this.scene?.destroy();
    this.scene = new Node().place({ name }).add(canvas);
    this.sceneName = name;
    this.opensUntil = platform.ticks() + OPENS;
    this.world.put(this.scene);
    launched?.(this.scene);
    return true;
  }

  /**
   * Paints and uploads what is about to be seen of a node, for some milliseconds: all of a scene in one frame would hold the game
   * up. True once nothing is missing.
   */
  private prepare({ view }: Node) {
    const { renderer } = this;
    if (!renderer) return true;
    const ready = new Set(renderer.texture.managedTextures);
    const until = platform.ticks() + PREPARES;
    for (const source of sourcesIn(view)) {
      if (ready.has(source) || source.destroyed) continue;
      renderer.texture.initSource(source);
      if (platform.ticks() > until) return false;
    }
    return true;
  }

  // ── frames ──

  private loop(now: number) {
    requestAnimationFrame((next) => this.loop(next));
    if (!this.isSeen) return;
    const dt = (now - this.last) / 1000;
    if (this.frameRate === 30 && dt < 1 / 40) return; // not 1 / 30: the browser's frames may come a little early
    this.last = now;
    if (this.renderer?.resolution !== density()) this.fit(); // another monitor, of which no event tells for certain
    frame.step(dt);
    // a scene adds parts to itself as it opens: until they are painted, the last picture stays
    if (now < this.opensUntil && !this.prepare(this.world)) return;
    this.draw();
  }

  draw() {
    const { renderer } = this;
    if (!renderer) return;
    renderer.render(this.ground);
    if (++this.drawn % AHEAD === 0 || !this.scene) paintAhead((source) => renderer.texture.initSource(source));
    if (this.drawn % COUNTED === 0) this.releaseUnseen(MOST_PIXELS);
  }

  /**
   * Gives back the memory of pictures that the last frame did not show, beginning with those seen longest ago, until no more
   * than so many pixels are left. They are there again when they are shown.
   */
  releaseUnseen(most = 0) {
    const { renderer } = this;
    if (!renderer) return;
    // PixiJS calls this list deprecated, but has no other
    const sources = renderer.texture.managedTextures.filter((it) => it && it.uploadMethodId !== DRAWN_THERE);
    sources.sort((one, other) => other._gcLastUsed - one._gcLastUsed);
    let pixels = 0;
    for (const source of sources) {
      pixels += source.pixelWidth * source.pixelHeight;
      const stays = pixels <= most || source._gcLastUsed === renderer.gc.now;
      if (!stays) release(source);
    }
  }

  // ── input ──

  private listen(canvas: HTMLCanvasElement) {
    canvas.style.touchAction = 'none';
    // a finger that rests on the game calls up no magnifying glass, selection or menu
    canvas.addEventListener('touchstart', (event) => event.preventDefault(), { passive: false });
    Object.assign(canvas.style, { userSelect: 'none', webkitUserSelect: 'none', webkitTouchCallout: 'none' });
    const place = (event: MouseEvent) => {
      const { x, y } = page.fromFinger(event);
      return this.fromPage(x, y);
    };
    canvas.addEventListener('pointerdown', (event) => {
      if (event.button > 0) return;
      (document.activeElement as HTMLElement | null)?.blur();
      canvas.setPointerCapture(event.pointerId);
      touches.down(event.pointerId, place(event));
    });
    canvas.addEventListener('pointermove', (event) => touches.move(event.pointerId, place(event)));
    canvas.addEventListener('pointerup', (event) => touches.up(event.pointerId, place(event)));
    canvas.addEventListener('pointercancel', (event) => touches.up(event.pointerId, undefined, true));
    canvas.addEventListener('contextmenu', (event) => event.preventDefault());
    canvas.addEventListener('wheel', (event) => touches.wheel(place(event), event.deltaX, event.deltaY), {
      passive: true,
    });
    window.addEventListener('keydown', (event) => {
      if (!event.repeat && !isWriting(event.target)) pressKey(event.key);
    });
    document.addEventListener('visibilitychange', () => this.look());
    // phones take the card away from pages that have been hidden for long
    canvas.addEventListener('webglcontextlost', () => this.look());
    canvas.addEventListener('webglcontextrestored', () => this.look());
  }

  /** Finds out whether the game can be seen, and tells it. */
  private look() {
    const isLost = !!this.renderer?.context.isLost;
    this.isSeen = !document.hidden && !isLost;
    this.stopWaiting();
    if (isLost && !document.hidden) this.stopWaiting = platform.after(CARD_RETURNS, () => comeBackFrom(this.sceneName));
    if (!this.isSeen) touches.cancelAll(); // their ends will never be told
    bus.emit(this.isSeen ? APP_SHOW : APP_HIDE);
  }
}

/** What is seen of a part of the game as soon as that is shown. */
function sourcesIn(view: Container, found = new Set<TextureSource>()) {
  const { texture } = view as { texture?: Texture };
  if (!view.visible) return found;
  if (texture?.source) found.add(texture.source); // one that has ended already has none
  for (const child of view.children) sourcesIn(child, found);
  return found;
}

const isWriting = (target: unknown) => target instanceof HTMLInputElement || target instanceof HTMLTextAreaElement;

/** The canvas whose graphics card the page has woken, if it is there. */
function openedCanvas(host: HTMLElement) {
  const canvas = host.querySelector('canvas') ?? undefined;
  const gl = canvas?.getContext('webgl2');
  if (!gl || gl.isContextLost()) return undefined;
  // PixiJS would open another one, only to ask how precise shaders are
  const adapter = DOMAdapter.get();
  DOMAdapter.set({ ...adapter, createCanvas: () => ({ getContext: () => gl }) as never });
  getMaxFragmentPrecision();
  DOMAdapter.set(adapter);
  return canvas;
}

/** A processor that stands in for a graphics card looks up every texture of a batch for every pixel. */
const FEW_TEXTURES = 4;

function drawsBySoftware({ gl }: WebGLRenderer) {
  const info = gl.getExtension('WEBGL_debug_renderer_info');
  return !!info && /swiftshader|llvmpipe|basic render/i.test(String(gl.getParameter(info.UNMASKED_RENDERER_WEBGL)));
}

/**
 * How PixiJS marks textures that the graphics card has drawn itself: nobody could fill them again, so they are never released.
 */
const DRAWN_THERE = 'unknown';

const density = () => Math.min(2, inBrowser ? window.devicePixelRatio : 1);

export const stage = new Stage();
