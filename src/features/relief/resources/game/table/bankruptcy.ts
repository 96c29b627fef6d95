// Builds the sign over a broke player's cannon, and for the player's own seat, the panel of the relief.
import { prefab } from '#engine/prefab';
import { column, glow, group, pill, pressable, text } from '#ui';
import { coin } from '#ui/table';
import { BankruptcyObserve } from '../../../BankruptcyObserve';
import { RelieveTip } from '../../../RelieveTip';

const TIP = [310, 58] as const;
const DONE = [300, 74] as const;

const tipPrefab = prefab(RelieveTip, (tip) => {
  const light = glow(38).at(-131, 2, { active: false });
  const GoldCoin = coin(38, 0).at(-131, 2);
  const lightNode = glow(38, '160,200,255').at(-131, 2, { active: false, z: -1 });
  const label_tip = text('', 18, { wrap: 250, align: 0 }).at(-104, 0);
  const node = group(TIP, pill(TIP, { line: '#ffd764' }), light, GoldCoin, label_tip, lightNode);
  pressable(node, () => tip.widgetClickCallback());
  return { node, light, GoldCoin, lightNode, label_tip };
});

const SIGN = [96, 36] as const;

export default prefab(BankruptcyObserve, () => {
  const outNode = group(
    SIGN,
    pill(SIGN, { fill: '#b01c10', line: '#ffd764' }),
    text('relief_broke', 20, { style: 'white' }),
  );
  const tipsNode = tipPrefab();
  const label_success = text('', 17, { maxWidth: DONE[0] - 30 });
  const relieveSuccess = group(
    DONE,
    pill(DONE, { line: '#ffd764', radius: 22 }),
    column(4, [text('getSuccessCoin', 22, { style: 'gold' }), label_success]),
  );
  return {
    node: group(
      [0, 0],
      outNode.at(0, 62, { active: false }),
      tipsNode.at(0, 150, { name: 'relieveTip', active: false }),
      relieveSuccess.at(0, 220, { active: false }),
    ).place({ name: 'bankruptcy' }),
    outNode,
    tipsNode,
    label_success,
    relieveSuccess,
  };
});
