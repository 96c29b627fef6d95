// Builds the news strip of the hall and that of the table.
import { Node } from '#engine/node';
import { built } from '#engine/prefab';
import { group, icon, pill, pressable, text } from '#ui';
import { SystemMessageNode } from './SystemMessageNode';

const LOOKS = {
  Hall: { size: [640, 32], letters: 18 },
  Game: { size: [236, 30], letters: 18 },
} as const;

/** In the hall, the strip comes with the first news and stays. At the table, it is visible only while news run. */
export const newsStrip = (scene: keyof typeof LOOKS) =>
  built(SystemMessageNode, (strip) => {
    const { size, letters } = LOOKS[scene];
    const [width, height] = size;
    const textLabel = text('', letters, { rich: true, align: 0 });
    // the words run from the right end of the window to the left one
    const enters = width - 62;
    const pane = group([enters, height], new Node().add(textLabel).at(31 - width / 2, 0)).at(22, 0);
    pane.clips = true;
    const messageBgNode = group(
      size,
      pill(size, { fill: 'rgba(6,33,74,.6)', line: 'rgba(140,215,255,.45)', lineWidth: 1.5 }),
      pane,
      icon('megaphone', height - 2).at(22 - width / 2, 2),
    ).place({ active: false });
    if (scene === 'Hall') pressable(messageBgNode, () => strip.click());
    return { node: new Node().add(messageBgNode), scene, enters, messageBgNode, textLabel };
  }).node;
