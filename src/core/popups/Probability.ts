// A small field that tells how good the chances are, with an explanation for those who tap it.
import { Component } from '#engine/component';
import { delay, fadeOut, hide, sequence } from '#engine/motion';
import type { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import type { Label } from '#engine/text/label';
import { group, pill, pressable, setWords, text } from '#ui';

/** From the plainest to the best. */
const TIERS = 6;
/** For which the words above the field can be read. */
const SECONDS_SHOWN = 3;
const FIELD = [170, 52] as const;

export class Probability extends Component {
  /** The bubble with the explanation; a tap closes it. */
  readonly bgNode!: Node;
  readonly wordLabel!: Label;

  clickEvent() {
    const { bgNode } = this;
    const show = !bgNode.active;
    this.close();
    if (!show) return;
    bgNode.active = true;
    bgNode.run(sequence(delay(SECONDS_SHOWN), fadeOut(1), hide()));
  }

  close() {
    this.bgNode.stop();
    this.bgNode.place({ active: false, opacity: 255 });
  }

  /** Shows the word of a tier, from 0 to 5. */
  setWordSpriteFrame(level: number) {
    if (!(level >= 0 && level < TIERS)) return;
    setWords(this.wordLabel, `probability_${level}`);
  }
}

export const probability = prefab(Probability, (it) => {
  const wordLabel = text('probability_0', 18, { style: 'gold', maxWidth: 90 }).at(-14, -10);
  const explanation = text('probability_des', 15, { wrap: 236 });
  const bubble = [explanation.width + 32, explanation.height + 28] as const;
  const bgNode = group(bubble, pill(bubble, { fill: '#06214a', line: '#ffd764', radius: 16 }), explanation);
  const field = group(
    FIELD,
    pill(FIELD, { radius: 16 }),
    text('probability_title', 14, { style: 'caption', maxWidth: 114 }).at(-14, 12),
    wordLabel,
    group([28, 28], pill([28, 28], { fill: '#1459a8', line: '#ffd764' }), text('?', 18, { style: 'white' })).at(60, 0),
  );
  pressable(field, () => it.clickEvent());
  pressable(bgNode, () => it.close());
  return { node: group(FIELD, field, bgNode.at(0, 76, { active: false })), bgNode, wordLabel };
});
