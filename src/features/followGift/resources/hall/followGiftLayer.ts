import { Animation } from '../../../../engine/clips';
import { prefab } from '../../../../engine/prefab';
import { box, button, clip, dropIn, glow, group, icon, moving, popIn, popOut, rays, spin, text } from '../../../../ui';
import { FollowGiftLayer } from '../../FollowGiftLayer';

const SIZE = [460, 480] as const;

export default prefab(FollowGiftLayer, (it) => {
  const claimBtn = button('yellow', 'follow_go', () => it.claimClick(), [220, 66, 32]);
  const envelope = group(
    SIZE,
    moving(rays(230), spin(22)).at(0, 50),
    glow(170, '255,190,120', 0.8).at(0, 50),
    icon('envelopeClose', 210).at(0, 56),
    text('follow_des', 20, { style: 'white', wrap: 380 }).at(0, -92),
    claimBtn.node.at(0, -184),
  );
  const animNode = envelope.addComponent(
    new Animation({
      red_envelope_appear1: clip(dropIn(300, 0.5)),
      red_envelope_appear2: clip(popIn(0.4)),
      red_envelope_disappear: clip(popOut(0.3)),
    }),
  );
  return { node: box('follow_title', [envelope], () => it.closeBtnClick(), SIZE), animNode, claimBtn };
});
