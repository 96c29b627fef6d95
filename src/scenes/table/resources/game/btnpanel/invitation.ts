// The button for the warhead room, below the others at the right. It is there only while the player is invited.
import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { Standing } from '#scenes/table/effects/places';
import { bubbles } from '#scenes/table/panel/bubbles';
import { RoomInvitation } from '#scenes/table/panel/RoomInvitation';
import { BulletLayer } from '#scenes/table/shots/BulletLayer';
import { button } from '#ui';

/** Size of the sign and of its letters. */
const SIGN = [196, 42, 19] as const;
/** From the middle of the round button to that of its sign. */
const ASIDE = -136;

export const invitation = prefab(RoomInvitation, (it) => {
  const { warheadRoom } = bubbles('left', { warheadRoom: ['room_12', 'warheadGold', () => it.unfold()] });
  const sign = button('green', 'todayBomb_invite', () => void it.go(), SIGN).node;
  sign.addComponent(new Standing());
  const node = new Node().add(
    warheadRoom.place({ active: false }),
    sign.at(ASIDE, 0, { name: 'btn_goNow', active: false, opacity: 0 }),
  );
  // it comes by itself, and may do so under a finger that is firing: that must not lead out of the room
  node.on('guardstart', () => !BulletLayer.instance.input.claimsTap());
  return { node, button: warheadRoom, sign };
});
