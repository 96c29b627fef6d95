/*
 * Builds the chest of `StartGiftLayer` and the three clips that carry it through its life.
 * `appear` plays by itself; when it has finished, the component starts `loop` and shows the hand,
 * and a touch then starts `open`. On its way that clip calls `burst` and `showAward`, and its end
 * closes the window.
 */
import { EVERYWHERE, readable } from '#core/popups/noticePieces';
import { Animation } from '#engine/clips';
import { prefab } from '#engine/prefab';
import { clip, dropIn, floating, glow, group, icon, later, moving, popIn, popOut, rays, spin, text, wobble } from '#ui';
import { chest, chestFace, shower } from '#ui/table';
import { StartGiftLayer } from '../../StartGiftLayer';

const CHEST = 300;
/** Seconds from the touch until the lid flies off. */
const BURSTS = 0.5;
/** Seconds from the touch until the gifts are shown in place of the chest. */
const AWARD = 1.2;

export default prefab(StartGiftLayer, (it) => {
  // The clips below find what they move by the names `chest` and `light`, so a new name has to be
  // changed there too.
  const chestSprite = chest(CHEST).place({ name: 'chest' });
  const light = group([10, 10], moving(rays(380), spin(26)), glow(300, '255,214,110', 0.8)).place({ name: 'light' });
  // `it` is passed along with the clips because the events of `open` name methods of the
  // component.
  const spineNode = group([CHEST, CHEST], light, chestSprite).addComponent(
    new Animation(
      {
        appear: clip({ chest: dropIn(560, 0.8), light: later(0.6, popIn(0.4)) }),
        loop: clip({ chest: later(0.6, wobble(8, 0.9)) }, { loop: true, length: 2 }),
        open: clip(
          { chest: wobble(18, BURSTS), '': later(AWARD, popOut(0.3)) },
          {
            events: [
              [BURSTS, 'burst'],
              [AWARD, 'showAward'],
            ],
          },
        ),
      },
      it,
    ),
  );
  spineNode.autoplay = 'appear';
  // With a rate of 0 no coins come on their own; they wait for `coins.burst` when the lid flies
  // off.
  const coins = shower({ what: 'coins', rate: 0, fountain: true });
  const handNode = group(
    [10, 10],
    moving(icon('pointer', 92).at(84, -136), floating(16, 0.8)),
    readable(text('startGift_open', 26, { style: 'white' }), 52).at(0, -226),
  );
  const node = group(EVERYWHERE, spineNode, coins, handNode).blocks(); // wherever it is touched, the chest opens
  return { node, spineNode, chestSprite, openChest: chestFace('wood', 'full'), handNode, coins };
});
