// The stage: fits the game into the page, draws it, hands it the fingers and keys, and keeps its scenes.
import { Container, type Renderer, WebGLRenderer } from 'pixi.js';
import { bus } from './events';
import { frame } from './frame';
import type { Point } from './geometry';
import { Node, nodeOf } from './node';
import { inBrowser } from './platform';
import type { Prefab } from './prefab';
import { resources } from './resources';
import { touches } from './touch';

/** The field that every screen is laid out for. */
export const WIDTH = 1136;
export const HEIGHT = 640;

/** Told on the bus whenever the page has another size. */
export const RESIZE = 'canvas-resize';

class Stage {
  /** Everything that lives: the scene, and what outlives scenes. */
  readonly world = new Node();
  scene?: Node;
  sceneName = '';
  /** Size of the window in device pixels. */
  frameWidth = WIDTH;
  frameHeight = HEIGHT;
  /** How much of the game's space the window shows. */
  visibleWidth = WIDTH;
  visibleHeight = HEIGHT;
  /** 30 saves power. */
  frameRate: 30 | 60 = 60;
  renderer?: Renderer;
  private readonly ground = new Container();
  private scale = 1;
  private last = 0;

  constructor() {
    this.world.name = 'world';
    this.world.running = true;
    this.world.refresh();
    this.ground.addChild(this.world.view);
    touches.root = this.world;
  }

  /** Width of what a wide window shows beyond the field, at each side. */
  get sideMargin() {
    return Math.max(0, (this.visibleWidth - WIDTH) / 2);
  }

  /** Draws into the page from now on. Throws where the browser has no WebGL. */
  async open(host: HTMLElement) {
    const renderer = new WebGLRenderer();
    await renderer.init({ antialias: true, background: '#06214a', autoDensity: true, resolution: density() });
    this.renderer = renderer;
    host.append(renderer.canvas);
    this.fit();
    window.addEventListener('resize', () => this.fit());
    this.listen(renderer.canvas);
    requestAnimationFrame((now) => {
      this.last = now;
      this.loop(now);
    });
  }

  /** The whole field is shown; a window of another shape shows more beside or above it. */
  fit() {
    if (inBrowser) this.resize(window.innerWidth, window.innerHeight);
  }

  resize(width: number, height: number) {
    this.frameWidth = width;
    this.frameHeight = height;
    this.scale = Math.min(width / WIDTH, height / HEIGHT) || 1;
    this.visibleWidth = width / this.scale;
    this.visibleHeight = height / this.scale;
    this.renderer?.resize(width, height);
    this.ground.scale.set(this.scale);
    this.ground.position.set((width - WIDTH * this.scale) / 2, (height + HEIGHT * this.scale) / 2);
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

  /** Loads a scene and changes to it: its nodes load, `launched` runs, then comes the first frame. False if there is none. */
  async show(name: string, launched?: (scene: Node) => void) {
    const create = await resources.load<Prefab>(`scenes/${name}`);
    if (!create) return false;
    this.scene?.destroy();
    this.scene = nodeOf(create());
    this.scene.name = name;
    this.sceneName = name;
    this.world.put(this.scene);
    launched?.(this.scene);
    return true;
  }

  // ── frames ──

  private loop(now: number) {
    requestAnimationFrame((next) => this.loop(next));
    const dt = (now - this.last) / 1000;
    if (this.frameRate === 30 && dt < 1 / 40) return;
    this.last = now;
    frame.step(dt);
    this.renderer?.render(this.ground);
  }

  // ── input ──

  private listen(canvas: HTMLCanvasElement) {
    canvas.style.touchAction = 'none';
    const place = (event: MouseEvent) => this.fromPage(event.clientX, event.clientY);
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
    window.addEventListener('keydown', (event) => bus.emit('keydown', event.key, event));
    window.addEventListener('keyup', (event) => bus.emit('keyup', event.key, event));
    document.addEventListener('visibilitychange', () => bus.emit(document.hidden ? 'app-hide' : 'app-show'));
  }
}

const density = () => Math.min(2, inBrowser ? window.devicePixelRatio : 1);

export const stage = new Stage();
