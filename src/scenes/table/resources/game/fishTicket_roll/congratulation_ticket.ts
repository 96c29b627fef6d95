// The banner that shows, digit by digit, how many tickets a fish has brought.
import { Animation } from '#engine/clips';
import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { FishTicketFishRoll } from '#scenes/table/effects/FishTicketFishRoll';
import { amount, clip, group, icon, pill, popIn, rays, row } from '#ui';

const SIZE = [250, 84] as const;
/** Size of the window for each digit. */
const DIGIT = [34, 52] as const;

export default prefab(FishTicketFishRoll, (roll) => {
  const labelList = Array.from({ length: 5 }, () => amount(0, 38));
  const windows = labelList.map((label) => group(DIGIT, pill(DIGIT, { radius: 10 }), label)).reverse();
  const content = group(SIZE, pill(SIZE, { fill: '#b01c30', line: '#ffd764', radius: 24 }));
  content.add(row(4, [icon('ticket', 44), ...windows]));
  const node = new Node().add(rays(190, 18, undefined, 0.8), content.place({ name: 'content' }));
  const digits = clip<'refresh0' | 'refresh1' | 'refresh2' | 'refresh3' | 'refresh4'>(
    { content: popIn() },
    {
      length: 2.4,
      events: [
        [0.5, 'refresh0'],
        [0.75, 'refresh1'],
        [1, 'refresh2'],
        [1.25, 'refresh3'],
        [1.5, 'refresh4'],
      ],
    },
  );
  node.addComponent(new Animation({ digits }, roll)).autoplay = true;
  return { node, labelList };
});
