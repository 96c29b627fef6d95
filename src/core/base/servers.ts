// Where the game's servers are. In a browser, the page comes from there; an app has its files on the phone, so its build is told.
import { inBrowser } from '#engine/platform';

const page = inBrowser ? location.origin : 'http://localhost';

const withoutSlash = (address?: string) => address?.replace(/\/+$/, '');

/** Root of all web commands, without a "/" at its end. All else is there, too, unless the build names another place for it. */
const web = withoutSlash(import.meta.env.VITE_WEB_URL) || page;

export const SERVERS = {
  web,
  socket: (import.meta.env.VITE_SOCKET_URL as string) || `${web.replace(/^http/, 'ws')}/socket`,
  pay: withoutSlash(import.meta.env.VITE_PAY_URL) || web,
};
