import { afterAll, expect, test, vi } from 'vitest';
import { WebSocket } from 'ws';
import { open } from '../server';
import { NO_FAULTS } from '../server/options';
import { GOLD } from '../server/player';

const STEP = 50;
const turn = () => new Promise((done) => setImmediate(done));

async function arrive(port: number, device: string) {
  vi.resetModules();
  const { platform } = await import('../src/engine/platform');
  const { frame } = await import('../src/engine/frame');
  const { probed } = await import('../src/engine/probe');
  const { resources } = await import('../src/engine/resources');
  const { stage } = await import('../src/engine/stage');
  const { touches } = await import('../src/engine/touch');
  const { Button } = await import('../src/engine/button');
  const { i18nMgr } = await import('../src/i18n/i18nMgr');
  const { LoginManger } = await import('../src/manager/LoginManger');
  const { PopLayerManger } = await import('../src/manager/PopLayerManger');
  const { HttpUtil } = await import('../src/net/HttpUtil');
  const { WebSocketUtil } = await import('../src/net/WebSocketUtil');
  const { heldBack } = await import('../src/player/heldBack');
  const { PlayerData } = await import('../src/player/PlayerData');
  const { ReliefMgr } = await import('../src/ReliefMgr');
  const { MySdk } = await import('../src/sdk/MySdk');
  const { namePictures } = await import('../src/ui/named');
  resources.mount(import.meta.glob(['/resources/**/*.{ts,json}', '!/resources/sound/*']));
  namePictures();
  platform.socket = (url) => new WebSocket(url) as never;
  HttpUtil.gameWeburl = `http://127.0.0.1:${port}/api`;
  WebSocketUtil.WEBSOCKETURL = `ws://127.0.0.1:${port}/socket`;
  for (const service of [WebSocketUtil, HttpUtil, PlayerData, heldBack, ReliefMgr, LoginManger, MySdk.ins]) service.init();
  await i18nMgr.init();
  await PopLayerManger.init();
  await stage.show('Login');
  return { platform, frame, probed, resources, stage, touches, Button, LoginManger, PlayerData, PopLayerManger, device };
}
type Game = Awaited<ReturnType<typeof arrive>>;

test('wild', { timeout: 120_000 }, async () => {
  const t0 = performance.now();
  const log = (...a: unknown[]) => process.stdout.write(`${((performance.now() - t0) / 1000).toFixed(1)} ${a.map((x) => typeof x === 'string' ? x : JSON.stringify(x)).join(' ')}\n`);
  for (const level of ['debug', 'info', 'warn'] as const) vi.spyOn(console, level).mockImplementation(() => {});
  const errs: unknown[] = [];
  vi.spyOn(console, 'error').mockImplementation((...a) => { if (errs.length < 8) log('ERR', String(a[0]), String((a[0] as Error)?.stack ?? a[1]).slice(0, 400)); errs.push(a); });
  vi.useFakeTimers({ toFake: ['setTimeout', 'setInterval', 'clearTimeout', 'clearInterval', 'Date', 'performance'], now: Date.UTC(2026, 11, 23) });
  const server = await open({ balances: { [GOLD]: 20_000 }, robots: false, seed: 3 });
  const games: Game[] = [];
  for (const device of ['a', 'b', 'c', 'd']) games.push(await arrive(server.port, device));
  log('arrived');
  const pass = async (ms: number, each?: (game: Game) => void) => {
    for (let left = ms; left > 0; left -= STEP) {
      while (games.some(({ resources }) => resources.busy)) await turn();
      vi.advanceTimersByTime(STEP);
      for (const game of games) { each?.(game); game.frame.step(STEP / 1000); }
      await turn();
      await turn();
    }
  };
  const state = (g: Game) => [g.stage.sceneName, ...Object.values(Object.fromEntries(Object.entries(g.probed).map(([n, r]) => [n, r()])))].join(' ');
  for (const game of games) { game.LoginManger.isAgree = true; game.LoginManger.httpLogin(game.device); }
  await pass(3000);
  log(games.map(state));
  const click = (g: Game, name: string) => {
    const node = g.stage.world.findBelow(name);
    node?.getBelow(g.Button)?.click();
    return !!node;
  };
  for (const g of games) click(g, 'quickStart');
  await pass(5000);
  log(games.map(state));
  await server.close();
});
afterAll(() => vi.useRealTimers());
