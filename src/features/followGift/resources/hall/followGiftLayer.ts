/*
 * Builds the window of the follow gift: an envelope with one button, and the clips that bring it
 * in and take it away. The component plays them and decides what a tap does.
 */
import { Animation } from '#engine/clips';
import { prefab } from '#engine/prefab';
import { box, button, clip, dropIn, group, nothingYet, popIn, popOut } from '#ui';
import { FollowGiftLayer } from '../../FollowGiftLayer';

const SIZE = [736, 424] as const;

export default prefab(FollowGiftLayer, (it) => {
  const claimBtn = button('yellow', 'follow_go', () => it.claimClick(), [220, 66, 32]);
  const envelope = group(SIZE, nothingYet('envelopeClose', 'follow_des').at(0, 32), claimBtn.node.at(0, -156));
  // FollowGiftLayer plays these clips by name, so the keys must match: the first is for players
  // who don't follow yet, the second for those who do.
  const animNode = envelope.addComponent(
    new Animation({
      red_envelope_appear1: clip(dropIn(300, 0.5)),
      red_envelope_appear2: clip(popIn(0.4)),
      red_envelope_disappear: clip(popOut(0.3)),
    }),
  );
  return { node: box('follow_title', [envelope], () => it.closeBtnClick(), SIZE), animNode, claimBtn };
});
