// Requests that features have named themselves, each answered by the feature that knows the name.
import { ClientCmd } from '#core/proto/ClientCmd';
import { feature } from '../core/feature';
import type { Treasure } from '../core/player';
import { Refusal } from '../core/refusal';

type AnyHandler = (ask: object) => { readonly tr?: Treasure };

/** The fields of a request; a client may send anything. */
function read(fields: string): unknown {
  try {
    return JSON.parse(fields) ?? {};
  } catch {
    throw new Refusal('common_serverError');
  }
}

export default feature({
  commands: {
    [ClientCmd.OWN_REQUEST]: ({ body: { name, fields }, ...ask }) => {
      const handler = (ask.world.requests as Readonly<Record<string, AnyHandler>>)[name];
      if (!handler) throw new Refusal('common_notOpen');
      const { tr, ...answer } = handler({ ...ask, body: read(fields) });
      return { fields: JSON.stringify(answer), tr };
    },
  },
});
