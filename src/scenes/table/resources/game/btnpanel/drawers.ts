// The drawers at the right. Other features fill them.
import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import type { Label } from '#engine/text/label';
import { guest } from '#scenes/table/panel/Guest';
import { LotteryDrawer } from '#scenes/table/panel/LotteryDrawer';
import { UnlockDrawer } from '#scenes/table/panel/UnlockDrawer';
import { group, icon, moving, pill, pulse, text } from '#ui';
import { DRAWER, DRAWER_READY } from '#ui/drawers';

export const unlockDrawer = (bulletPanel: Node) =>
  prefab(UnlockDrawer, () => {
    const inside = guest('NextCannon');
    const content = group(DRAWER);
    const node = new Node().add(inside.at(-31, -30), content.at(-31, -30));
    return { node: node.at(61, 10, { name: 'button_batteryUpBoard' }), content, guest: inside, bulletPanel };
  })();

/** Says what can be had, and how. */
function readyDraw() {
  const board = pill(DRAWER_READY, { fill: '#964c0e', line: '#ffd764', lineWidth: 3, radius: 18 });
  const title = text('lottery_title', 21, { style: 'white', maxWidth: 100 });
  const call = text('game_drawReady', 18, { style: 'gold', maxWidth: 98 });
  return group(
    DRAWER_READY,
    board,
    icon('prizeDraw', 46).at(-57, 0),
    title.at(21, 12),
    moving(call, pulse(1.06)).at(21, -13),
  );
}

/** The label on its button counts the bonus fish. */
export const lotteryDrawer = (progressLabel: Label) =>
  prefab(LotteryDrawer, () => {
    const inside = guest('awardUpdate');
    const lotteryLabel = readyDraw();
    const content = group(DRAWER, lotteryLabel);
    const dock = new Node().add(inside.at(137, 175), content.at(137, 175));
    return { node: new Node().add(dock).at(461, -128), dock, content, guest: inside, lotteryLabel, progressLabel };
  })();
