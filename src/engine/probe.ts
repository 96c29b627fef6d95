// What services tell those who drive the game from outside; `openProbe.ts` shows it.
import { bus } from './events';
import { frame } from './frame';
import type { Node } from './node';
import { stage } from './stage';
import type { Label } from './text/label';

/** More numbers to show under `game.state`; each service adds its own. */
export const probed: Record<string, () => unknown> = {
  nodes: () => count(stage.world),
  handlers: () => bus.size,
  frames: () => frame.count,
};

/** Adds the number on a label to `game.state` for as long as the label is there. It is held weakly, so that it can be freed. */
export function probeLabel(name: string, label: Label) {
  const shown = new WeakRef(label);
  probed[name] = () => {
    const it = shown.deref();
    return it?.isValid ? Number(it.text) : undefined;
  };
}

/** Names of the open pop-ups, the top one last; the view stack sets it. */
export const probedViews = { names: (): string[] => [] };

const count = (node: Node): number => node.children.reduce((sum, child) => sum + count(child), 1);
