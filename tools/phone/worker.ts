// Gives the page the files of the phone in place of the server's, as an app does: those of an update come first.
import { BrowserDisk } from './disk';
import { NEW_APP, NOTED, PhoneFiles } from './PhoneFiles';

interface WorkerScope {
  skipWaiting(): Promise<void>;
  clients: { claim(): Promise<void> };
  addEventListener(
    name: 'install' | 'activate',
    heard: (event: { waitUntil(work: Promise<void>): void }) => void,
  ): void;
  addEventListener(
    name: 'fetch',
    heard: (event: { request: Request; respondWith(answer: Promise<Response>): void }) => void,
  ): void;
}

const TYPES: Record<string, string> = {
  html: 'text/html',
  js: 'text/javascript',
  css: 'text/css',
  json: 'application/json',
  webp: 'image/webp',
  png: 'image/png',
  woff2: 'font/woff2',
  woff: 'font/woff',
};

const disk = new BrowserDisk();
const worker = globalThis as unknown as WorkerScope;

worker.addEventListener('install', (event) => event.waitUntil(worker.skipWaiting()));
worker.addEventListener('activate', (event) => event.waitUntil(worker.clients.claim()));
worker.addEventListener('fetch', (event) => {
  const { method, cache, url } = event.request;
  const { origin, pathname } = new URL(url);
  // what is asked of the server by name, such as a newer version, comes from there
  if (method !== 'GET' || cache === 'no-store' || origin !== location.origin || pathname.startsWith('/phone/')) return;
  event.respondWith(answer(event.request, pathname.slice(1)));
});

async function answer(request: Request, path: string) {
  const newApp = path.endsWith('api/Update/') && (await disk.read(NEW_APP));
  if (newApp) return new Response(newApp);
  const files = new PhoneFiles(disk);
  files.searchPaths = JSON.parse(new TextDecoder().decode(await disk.read(NOTED)) || '[]');
  const content = path && (await files.read(path));
  if (content) return new Response(content, { headers: { 'Content-Type': TYPES[path.split('.').pop()!] ?? '' } });
  // a file that no version here has must not come from another
  return path.startsWith('assets/') ? new Response(null, { status: 404 }) : fetch(request);
}
