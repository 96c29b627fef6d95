// The drawers at the right. Other features fill them.
import { Node } from '#engine/node';
import { built } from '#engine/prefab';
import { guest } from '#scenes/table/panel/Guest';
import { LotteryDrawer, READY_X } from '#scenes/table/panel/LotteryDrawer';
import { UnlockDrawer } from '#scenes/table/panel/UnlockDrawer';
import { group, text } from '#ui';
import { DRAWER, LINES } from '#ui/drawers';

export const unlockDrawer = (bulletPanel: Node) =>
  built(UnlockDrawer, () => {
    const inside = guest('NextCannon');
    const content = group(DRAWER);
    const node = new Node().add(inside.at(-31, -30), content.at(-31, -30));
    return { node: node.at(61, 10, { name: 'button_batteryUpBoard' }), content, guest: inside, bulletPanel };
  });

export const lotteryDrawer = () =>
  built(LotteryDrawer, () => {
    const inside = guest('awardUpdate');
    const lotteryLabel = text('game_drawReady', 18, { style: 'gold', maxWidth: 72 }).at(READY_X, LINES.lower);
    const content = group(DRAWER, lotteryLabel);
    const dock = new Node().add(inside.at(137, 175), content.at(137, 175));
    return { node: new Node().add(dock).at(461, -128), dock, content, guest: inside, lotteryLabel };
  });
