// What the page around the game, or a developer at its console, may call.
import { platform } from '#engine/platform';

interface Asset {
  type: string;
  uuid: string;
  id: string;
}

/** Of packed files, by name. */
let assets: Record<string, unknown> = {};

const qvns = {
  /** Brings the list of packed files, which lies beside the page. */
  async init(suc?: () => void, fail?: () => void) {
    try {
      const response = await platform.fetch('./packaged.json');
      if (!response.ok) return fail?.();
      assets = await response.json();
    } catch {
      return fail?.();
    }
    suc?.();
  },

  /** An asset by its own name, by another one, or by that of its file; false when it is not packed. */
  downloadUuid({ type, uuid, id }: Asset, _?: unknown, other = '') {
    const file = id.split('/').pop()!.replace('.json', '');
    const name = [uuid, other, file].find((one) => Object.hasOwn(assets, one));
    return type === 'uuid' && name !== undefined && assets[name];
  },
};

/** Where developers collect what goes wrong. Only builds for them have it. */
const LOG_URL = import.meta.env.VITE_LOG_URL;

async function DEBUGGER_CATCH(value: unknown) {
  const response = await platform.fetch(`${LOG_URL}/uploadlog`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify({ data: JSON.stringify(value) }),
  });
  if (response.ok) console.info('上传成功');
}

export function openPageHooks() {
  Object.assign(globalThis, { qvns }, LOG_URL && { DEBUGGER_CATCH });
}
