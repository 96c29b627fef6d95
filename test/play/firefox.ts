// Drives Firefox in tests, through the protocol that it offers for that (WebDriver BiDi).
import { type ChildProcess, spawn } from 'node:child_process';
import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { WebSocket } from 'ws';
import { findProgram } from '../../tools/setup.mjs';

/** Settings: no connections of its own, sound without a tap, and WebGL without a graphics card. */
const SETTINGS = {
  'app.normandy.enabled': false,
  'app.update.enabled': false,
  'browser.shell.checkDefaultBrowser': false,
  'datareporting.policy.dataSubmissionEnabled': false,
  'extensions.getAddons.cache.enabled': false,
  'media.autoplay.default': 0,
  'media.gmp-manager.updateEnabled': false,
  'network.captive-portal-service.enabled': false,
  'network.connectivity-service.enabled': false,
  'services.settings.server': 'data:,#remote-settings-dummy/v1',
  'toolkit.telemetry.enabled': false,
  'webgl.force-enabled': true,
};

/** On Linux, Firefox draws WebGL only if there is a display; Xvfb can provide one. */
const canDraw = () => process.platform !== 'linux' || !!process.env.DISPLAY || !!findProgram('Xvfb');

/** The path of Firefox; undefined if it isn't installed. */
export const firefox = canDraw() ? findProgram('firefox', 'firefox-esr') : undefined;

/** Waits until a program has printed its address. */
const told = (child: ChildProcess, output: 'stdout' | 'stderr', pattern: RegExp) =>
  new Promise<string>((ready, failed) => {
    child[output]!.on('data', (text: Buffer) => {
      const found = pattern.exec(text.toString());
      if (found) ready(found[1]!);
    });
    child.once('exit', (code) => failed(new Error(`${child.spawnfile} ended with ${code}`)));
  });

async function pretendDisplay() {
  if (process.platform !== 'linux' || process.env.DISPLAY) return undefined;
  const server = spawn('Xvfb', ['-displayfd', '1', '-screen', '0', '1280x800x24']);
  return { name: `:${await told(server, 'stdout', /(\d+)/)}`, server };
}

/** Connects to Firefox. The function that it returns sends a command and waits for the answer. */
async function connect(address: string, errors: string[]) {
  const line = new WebSocket(`${address}/session`);
  await new Promise((open, failed) => line.once('open', open).once('error', failed));
  const asked = new Map<number, { done: (result: never) => void; failed: (error: Error) => void }>();
  line.on('message', (text: Buffer) => {
    const { id, result, error, message, method, params } = JSON.parse(text.toString());
    if (method === 'log.entryAdded' && params.level === 'error') errors.push(params.text);
    if (error) asked.get(id)?.failed(new Error(`${error}: ${message}`));
    else asked.get(id)?.done(result as never);
    asked.delete(id);
  });
  let last = 0;
  return <Result>(method: string, params: object = {}) =>
    new Promise<Result>((done, failed) => {
      asked.set(++last, { done, failed });
      line.send(JSON.stringify({ id: last, method, params }));
    });
}

export async function openFirefox(width: number, height: number) {
  const profile = mkdtempSync(`${tmpdir()}/firefox-`);
  const settings = Object.entries(SETTINGS).map(([name, value]) => `user_pref("${name}", ${JSON.stringify(value)});`);
  writeFileSync(`${profile}/user.js`, settings.join('\n'));
  const display = await pretendDisplay();
  const browser = spawn(firefox!, ['--headless', '--remote-debugging-port=0', '--profile', profile], {
    env: { ...process.env, ...(display && { DISPLAY: display.name }) },
  });
  const errors: string[] = [];
  const send = await connect(await told(browser, 'stderr', /listening on (ws:\S+)/), errors);
  await send('session.new', { capabilities: {} });
  await send('session.subscribe', { events: ['log.entryAdded'] });
  const { contexts } = await send<{ contexts: { context: string }[] }>('browsingContext.getTree');
  const { context } = contexts[0]!;
  await send('browsingContext.setViewport', { context, viewport: { width, height } });

  /** Moves and presses the mouse, one action after the other. */
  const act = (...actions: object[]) =>
    send('input.performActions', { context, actions: [{ type: 'pointer', id: 'mouse', actions }] });
  const page = {
    goto: (url: string) => send('browsingContext.navigate', { context, url, wait: 'complete' }),
    async evaluate<Result>(script: string) {
      type Answer = { result: { value?: string }; exceptionDetails?: { text: string } };
      const { result, exceptionDetails } = await send<Answer>('script.evaluate', {
        expression: `Promise.resolve(${script}).then((value) => JSON.stringify(value))`,
        target: { context },
        awaitPromise: true,
      });
      if (exceptionDetails) throw new Error(exceptionDetails.text);
      return (result.value && JSON.parse(result.value)) as Result;
    },
    mouse: {
      click: (x: number, y: number) =>
        act(
          { type: 'pointerMove', x: Math.round(x), y: Math.round(y) },
          { type: 'pointerDown', button: 0 },
          { type: 'pointerUp', button: 0 },
        ),
    },
    async screenshot({ path }: { path: string }) {
      const { data } = await send<{ data: string }>('browsingContext.captureScreenshot', { context });
      writeFileSync(path, Buffer.from(data, 'base64'));
    },
  };
  const close = async () => {
    const gone = new Promise((done) => browser.once('exit', done));
    send('browser.close').catch(() => {});
    await gone;
    display?.server.kill();
    rmSync(profile, { recursive: true, force: true });
  };
  return { page, errors, close };
}
