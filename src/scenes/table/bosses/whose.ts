// What is said close to a weapon at work: whose it is, if a neighbour has won it.
import { turns } from '#core/popups/turns';
import { Component } from '#engine/component';
import { sineOut } from '#engine/ease';
import { moveTo } from '#engine/motion';
import type { Node } from '#engine/node';
import { onField, text, wordsOf } from '#ui';
import { EffectLayer } from '../effects/EffectLayer';
import { FishLayer } from '../sea/FishLayer';
import { Lead } from '../sea/Lead';
import { insideFree, Spotlight } from '../sea/Spotlight';
import { nameAt } from '../seats/playerAt';

const MAX_WIDTH = 380;

/** What a weapon of the player's does, for as long as it does so. */
export const besideWeapon = (words = '') =>
  text(words, 34, { style: 'banner', maxWidth: MAX_WIDTH }).place({ name: 'besideWeapon' });

/** The plate on which a neighbour's name stands: how high it is, and its letters. */
const PLATE = { high: 38, letters: 23, look: { fill: 'rgba(10,30,90,.9)', line: '#ffd764', lineWidth: 2 } } as const;

/** `words` have a place for the winner's name. They are quieter than what the player is told about a weapon of his own. */
export function whose(chairId: number, words: string) {
  const name = text(wordsOf(words, [nameAt(chairId)]), PLATE.letters, { style: 'white', maxWidth: MAX_WIDTH });
  return onField(name, PLATE.high, PLATE.look);
}

/** The same for a weapon in the sea: put it on that. */
export function whoseInSea(chairId: number, words: string) {
  const line = whose(chairId, words);
  line.addComponent(new Sign());
  return line;
}

/** That stays so far above the muzzles of the cannons. */
const ABOVE_MUZZLES = 30;
/** Seconds in which a weapon moves to where that can be read. */
const MOVES = 0.4;

/**
 * The same on a weapon, so far above its middle. Wherever it was caught, it moves so that neither buttons nor cannons cover the words.
 * `swells`: how much it grows meanwhile.
 */
export function tellWhose(weapon: Node, chairId: number, words: string, above: number, swells = 1) {
  const line = weapon.put(whoseInSea(chairId, words).at(0, above));
  const [aside, half, up] = [(line.width * swells) / 2, (line.height * swells) / 2, above * swells];
  const { x, y } = insideFree(weapon, aside, ABOVE_MUZZLES + half - up, half + up);
  weapon.run(moveTo(MOVES, x, y, sineOut));
  return line;
}

/**
 * Draws whose weapon it is before all fish and coins; but behind a boss who leads, and not bright in a sea that is dark for somebody else.
 * Its letters stay large enough when the weapon shrinks.
 */
class Sign extends Component {
  override lateUpdate() {
    const { node } = this;
    const { instance: sea } = FishLayer;
    const { instance: stage } = Spotlight;
    const isOthersTurn = turns.leader() === 'boss' || stage?.isOn || stage?.isDimForWeapon;
    (isOthersTurn ? sea.node.get(Lead) : sea.effectLayer.get(EffectLayer))?.signs.lift(node);
    node.scale = Math.max(1, 1 / node.parent!.scaleX);
  }
}
