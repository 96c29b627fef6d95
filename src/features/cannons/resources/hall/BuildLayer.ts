import { prefab } from '#engine/prefab';
import { button, glow, group, icon, markDot, panel, pill, pressable, text } from '#ui';
import { type CannonName, cannon } from '#ui/table';
import { BuildLayer } from '../../forge/BuildLayer';

const CARD = [330, 356] as const;
const COLOURS = { fill: '#1668b8', line: '#6cc4ff', radius: 24 };

/** A card with a cannon on its anvil, and the button that opens its forge. */
function card(name: string, look: CannonName, light: string, enter: () => void) {
  const cannonNode = cannon(look, 1.4).at(0, -18);
  const mark = markDot().at(CARD[0] / 2 - 12, CARD[1] / 2 - 12, { active: false });
  const warm = glow(170, light, 0.7);
  warm.glowing = false; // a glow adds its colour to the ground: gold on blue would become grey
  const node = group(
    CARD,
    pill(CARD, COLOURS),
    warm.at(0, 24),
    icon('anvil', 210).at(0, -70),
    cannonNode,
    text(name, 30, { style: 'white', maxWidth: 280 }).at(0, 150),
    button('yellow', 'forge_start', enter, 'middle').at(0, -134),
    mark,
  );
  return { node: pressable(node, enter).node, cannonNode, mark };
}

export default prefab(BuildLayer, (it) => {
  const main = card('forge_main', 'starter', '255,190,90', () => it.openMain());
  const vice = card('forge_vice', 'crystal', '255,140,235', () => it.openVice());
  return {
    node: panel('forge_title', [760, 480], [main.node.at(-176, -18), vice.node.at(176, -18)], () =>
      it.clickBtnListener(),
    ),
    cannonNode: main.cannonNode,
    viceCannonNode: vice.cannonNode,
    mainRedDot: main.mark,
    viceRedDot: vice.mark,
  };
});
