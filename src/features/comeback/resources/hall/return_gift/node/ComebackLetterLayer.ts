/*
 * Builds the letter as an envelope and a paper that two clips move. `appear` plays by itself; when
 * it finishes, the layer shows the hint and lets the player touch. The touch plays `open`, and the
 * end of that clip opens the gift window and closes this one.
 */
import { EVERYWHERE, readable } from '#core/popups/noticePieces';
import { Button } from '#engine/button';
import { Animation } from '#engine/clips';
import { prefab } from '#engine/prefab';
import {
  clip,
  dropIn,
  glow,
  group,
  icon,
  later,
  moving,
  popIn,
  popOut,
  pulse,
  rays,
  rowGround,
  spin,
  text,
  wobble,
} from '#ui';
import { ComebackLetterLayer } from '../../../../ComebackLetterLayer';

const PAPER = [620, 320] as const;
/** The middle of what the octopus leaves free. */
const RIGHT = 108;
/** Seconds from the touch until the letter has left its envelope. */
const OUT = 0.7;
/** Seconds from the touch until the player has read it. */
const READ = 4.2;

export default prefab(ComebackLetterLayer, (it) => {
  const letter = icon('letterClose', 300).place({ name: 'envelope' });
  const paper = group(
    PAPER,
    rowGround(PAPER, 'ready'),
    text('comeback_title', 40, { style: 'banner', maxWidth: 370 }).at(RIGHT, 96),
    text('comeback_letter', 24, { style: 'ink', wrap: 350 }).at(RIGHT, -28),
    icon('octopusKing', 218).at(-192, -10),
  ).place({ name: 'paper' });
  const light = group([10, 10], moving(rays(400), spin(26)), glow(320, '255,170,200', 0.7));
  // The clips find their parts by the names `envelope` and `paper`. On opening, the envelope
  // shrinks from 0.45 to 0.7 seconds, then the paper is switched on and has grown by 1.1. The
  // clip's length of 4.2 leaves about 3 seconds to read before `finished` comes.
  const letterNode = group([10, 10], light, letter, paper).addComponent(
    new Animation({
      appear: clip({
        envelope: { ...dropIn(480, 0.7), angle: later(0.7, wobble(8, 0.6)).angle },
        paper: { on: [[0, 0]] },
      }),
      open: clip(
        {
          envelope: { angle: wobble(14, 0.4).angle, ...later(OUT - 0.25, popOut(0.25)) },
          paper: {
            ...later(OUT, popIn(0.4)),
            on: [
              [0, 0],
              [OUT, 1],
            ],
          },
        },
        { length: READ },
      ),
    }),
  );
  letterNode.autoplay = 'appear';
  const hintNode = moving(
    readable(text('comeback_openLetter', 26, { style: 'white' }), 52).at(0, -222),
    pulse(1.06, 1.2),
  );
  // Put last in the group, over the letter and the hint, so that it receives the touch wherever it
  // falls.
  const touch = group(EVERYWHERE);
  const bgBtn = touch.addComponent(new Button(() => it.clickLetter()));
  return { node: group(EVERYWHERE, letterNode, hintNode, touch), bgBtn, letterNode, hintNode };
});
