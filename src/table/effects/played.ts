// For games that are told step by step: `await played(node, fadeIn(1))`.
import { call, type Motion, sequence } from '../../engine/motion';
import type { Node } from '../../engine/node';

/** Settles when all of it is over; never when the node ends before, so that nothing goes on without it. */
export const played = (node: Node, ...motions: Motion[]) =>
  new Promise<void>((over) =>
    node.run(
      sequence(
        ...motions,
        call(() => over()),
      ),
    ),
  );
