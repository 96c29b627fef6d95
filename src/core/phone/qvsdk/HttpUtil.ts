// A small client for services that take forms. It gives up on nothing by itself: whoever waits decides how long.
import { platform } from '#engine/platform';

type Done = (text: string | null) => void;

export const HttpUtil = {
  GETMETHORD: 'GET',
  POSTMETHORD: 'POST',

  /** `done` gets the answer's text, or null when there is none or the service has failed. */
  async httpRequest(address: string, method: string, body: string | undefined, done: Done) {
    const headers = { 'Content-Type': 'application/x-www-form-urlencoded' };
    let text: string | null = null;
    try {
      const response = await platform.fetch(address, { method, headers, body });
      if (response.status >= 200 && response.status < 400) text = await response.text();
    } catch {
      // nobody answers
    }
    done(text);
  },

  /** Spare: nothing uses it at present. */
  getRequest: (address: string, done: Done) => HttpUtil.httpRequest(address, HttpUtil.GETMETHORD, undefined, done),
  postRequest: (address: string, body: string, done: Done) =>
    HttpUtil.httpRequest(address, HttpUtil.POSTMETHORD, body, done),
};
