/*
 * Lays out the offer of a room: turning rays and a glow behind an empty card holder, with a title,
 * a pulsing button and a line for the time. The holder and the time label are returned empty for
 * GuideNewRoom to use, and the two buttons call its jump and close.
 */
import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { button, closeButton, glow, group, moving, onField, pulse, rays, spin, text } from '#ui';
import { GuideNewRoom } from '../../GuideNewRoom';

export default prefab(GuideNewRoom, (offer) => {
  const light = group([600, 600], moving(rays(410), spin(26)), glow(330, '255,214,110', 0.6));
  const title = text('newRoom_title', 50, { style: 'bigWin', maxWidth: 560 });
  const cardNode = new Node().at(0, 44);
  const go = moving(
    button('yellow', 'newRoom_go', () => offer.jump(), 'large'),
    pulse(1.05, 1.2),
  );
  const leftTime = text('', 19, { style: 'white', maxWidth: 210 });
  const node = group(
    [620, 600],
    light,
    cardNode,
    title.at(0, 268),
    go.at(0, -222),
    onField(leftTime, 32, { fill: 'rgba(6,28,70,.92)' }).at(0, -280),
    closeButton(() => offer.close()).at(202, 214),
  );
  return { node, leftTime, cardNode };
});
