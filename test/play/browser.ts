// Starts the built game in a real browser, where tests tap and look like a player.
import { type ChildProcess, spawn } from 'node:child_process';
import { fileURLToPath } from 'node:url';
import { chromium } from 'playwright-core';
import { expect } from 'vitest';
import { BROWSER_ARGS, findBrowser } from '../../tools/setup.mjs';
import { firefox, openFirefox } from './firefox';

const root = fileURLToPath(new URL('../..', import.meta.url));

interface Found {
  x: number;
  y: number;
  width: number;
  height: number;
  visible: boolean;
  text: string;
}

/** Starts the built server as a process of its own. */
export async function startServer(...options: string[]) {
  const child = spawn(process.execPath, ['build/server/main.js', ...options], { cwd: root });
  const address = await new Promise<string>((ready, failed) => {
    child.stdout.on('data', (text: Buffer) => {
      const found = /http:\S+/.exec(text.toString());
      if (found) ready(found[0]);
    });
    child.stderr.on('data', (text: Buffer) => console.warn(String(text)));
    child.once('exit', (code) => failed(new Error(`the server ended with ${code}`)));
  });
  return { address, stop: () => stop(child) };
}

const stop = (child: ChildProcess) =>
  new Promise<void>((done) => {
    child.once('exit', () => done());
    child.kill('SIGTERM');
  });

type Open = (width: number, height: number) => Promise<{ page: Page; errors: string[]; close(): Promise<void> }>;

export async function openChromium(width: number, height: number, hasTouch = false) {
  const browser = await chromium.launch({ executablePath: findBrowser(), args: BROWSER_ARGS, timeout: 0 });
  const page = await browser.newPage({ viewport: { width, height }, hasTouch });
  page.setDefaultTimeout(0); // only the test's own limit counts
  const errors: string[] = [];
  page.on('pageerror', (error) => errors.push(error.message));
  page.on('console', (message) => message.type() === 'error' && errors.push(message.text()));
  return { page, errors, close: () => browser.close() };
}

const OPEN = { Chromium: openChromium, Firefox: openFirefox } satisfies Record<string, Open>;
export type Browser = keyof typeof OPEN;

/** The browsers that are installed here. */
export const BROWSERS: readonly Browser[] = firefox ? ['Chromium', 'Firefox'] : ['Chromium'];

/** What the tests need of a browser's page. */
export interface Page {
  goto(url: string): Promise<unknown>;
  evaluate<Result>(script: string): Promise<Result>;
  readonly mouse: { click(x: number, y: number): Promise<unknown> };
}

const WIDTH = 852;
const HEIGHT = 480;

export class Player {
  private constructor(
    readonly page: Page,
    /** The errors that the page has reported. */
    readonly errors: string[],
    readonly leave: () => Promise<void>,
  ) {}

  static async arrive(address: string, browser: Browser = 'Chromium', path = '/') {
    const { page, errors, close } = await OPEN[browser](WIDTH, HEIGHT);
    const player = new Player(page, errors, close);
    await page.goto(`${address}${path}?probe`);
    return player;
  }

  find(name: string) {
    return this.page.evaluate<Found | null>(`window.game?.find(${JSON.stringify(name)}) ?? null`);
  }

  state() {
    return this.page.evaluate<Record<string, number>>('window.game.state');
  }

  async scene(name: string) {
    await expect.poll(() => this.page.evaluate('window.game?.scene')).toBe(name);
  }

  /** Taps a node by its name, as soon as it can be seen and stands still. */
  async tap(name: string) {
    let since = { x: 0, y: 0, frames: 0 };
    const stands = async () => {
      const found = await this.find(name);
      const { frames = 0 } = await this.state();
      if (!found?.visible) return false;
      const [x, y] = [found.x + found.width / 2, found.y + found.height / 2];
      if (Math.hypot(x - since.x, y - since.y) > 3) since = { x, y, frames };
      return frames - since.frames >= 3;
    };
    await expect.poll(stands, { interval: 100, message: `${name} can be tapped` }).toBe(true);
    await this.page.mouse.click(since.x, since.y);
  }

  /** Taps a point of the window; 0.5, 0.5 is its middle. */
  async tapAt(x: number, y: number) {
    await this.page.mouse.click(WIDTH * x, HEIGHT * y);
  }
}
