// What thieves do with the player's gold: how much they have taken, or who has got it from them. He reads it above his purse, beside
// his cannon, where no thief's face is: one thing at a time.

import { formatNum } from '#core/base/amounts';
import { TableConfig } from '#core/fish/TableConfig';
import { GameUtil } from '#core/player/GameUtil';
import { Component } from '#engine/component';
import { delay, fadeIn, fadeOut, leave, sequence } from '#engine/motion';
import type { Node } from '#engine/node';
import { WIDTH } from '#engine/stage';
import { group, pill, text, wordsOf } from '#ui';
import { outwards } from '../../AtEdge';
import type { EffectLayer } from '../../effects/EffectLayer';
import { isReadAtBalance } from '../../effects/GainNumbers';
import { zIndexLevel1 } from '../../effects/heights';
import { nameAt } from '../../seats/playerAt';

/** Name of the note. */
const NOTE = 'lossNote';
/** Seconds for which it is read, and in which it comes and goes. */
const READ = 2.2;
const FADES = 0.2;
/** Its ground, and how far that reaches beyond the words. */
const GROUND = { fill: 'rgba(186,18,34,.95)', line: '#ffe9c9', lineWidth: 2, radius: 16 };
const [ASIDE, HIGH] = [14, 3];
/** Its letters: who has a long name gets two lines, between the cannon and the edge of the screen. */
const LETTERS = 22;
const WORDS = { style: 'white', maxWidth: 174, least: 19 } as const;
/** It ends above the outer end of his purse, so far from the edge of the screen: thieves tear at the cannon beside it. */
const EDGE = 12;
/** How high its lower edge is, also while the player reads there what he has won. */
const STANDS = { usual: 71, aboveGain: 136 };

class LossNote extends Component {
  /** `taken`: the loss that it tells, if it doesn't tell who has got that. */
  constructor(readonly taken = 0) {
    super();
  }

  override lateUpdate() {
    const { parent, height } = this.node;
    this.node.y = (isReadAtBalance(parent!) ? STANDS.aboveGain : STANDS.usual) + height / 2;
  }
}

const noteOn = ({ node }: EffectLayer) => node.find(NOTE);
export const isLossRead = (hub: Node) => !!hub.find(NOTE);
export const forgetLoss = (hub: EffectLayer) => noteOn(hub)?.destroy();

function write(hub: EffectLayer, words: string, taken?: number) {
  forgetLoss(hub);
  const label = text(words, LETTERS, WORDS);
  const size = [label.width + 2 * ASIDE, label.height + 2 * HIGH] as const;
  const note = group(size, pill(size, GROUND), label);
  note.addComponent(new LossNote(taken));
  const { x } = TableConfig.BULLETS_POS[GameUtil.instance.myRelativeChairId]!;
  const middle = WIDTH / 2;
  const aside = Math.sign(x - middle) * (middle - EDGE - note.width / 2);
  hub.node.put(note.at(outwards(middle + aside), 0, { name: NOTE, z: zIndexLevel1, opacity: 0 }));
  note.run(sequence(fadeIn(FADES), delay(READ), fadeOut(FADES), leave()));
}

/** Thieves have taken so much more: what he still reads is added. */
export function tellLoss(hub: EffectLayer, gold: number) {
  const taken = gold + (noteOn(hub)?.get(LossNote)?.taken ?? 0);
  write(hub, `${wordsOf('piranha_yours')} -${formatNum(taken)}`, taken);
}

/** So much of the player's gold goes to a neighbour. */
export const tellWhoGot = (hub: EffectLayer, chairId: number, gold: number) =>
  write(hub, wordsOf('piranha_wentTo', [nameAt(chairId), formatNum(gold)]));
