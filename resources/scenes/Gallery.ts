// For developers: every piece of the look and every motion at once. A screenshot of it is the quickest check of a change.
import { ToggleGroup } from '../../src/engine/button';
import { column, row } from '../../src/engine/layout';
import { Node } from '../../src/engine/node';
import { plainPrefab } from '../../src/engine/prefab';
import * as ui from '../../src/ui';
import { amount, icon, text } from '../../src/ui';

export default plainPrefab(() => {
  const canvas = new Node().at(568, 320, { name: 'Canvas' });
  canvas.setSize(1136, 640);
  const tabs = [ui.tab('每日'), ui.tab('每周'), ui.tab('成就')];
  new ToggleGroup(tabs);
  tabs[0]!.isChecked = true;
  const rows = (['ready', 'open', 'done'] as const).map((state) =>
    ui.group(
      [682, 75],
      ui.rowGround([682, 75], state),
      icon('tropicalFish', 52).at(-297, 0),
      text('捕获 30 条热带鱼', 19, { style: 'ink', align: 0 }).at(-255, 15),
      ui.bar([270, 19], 0.6, '18/30').at(-120, -15),
      icon('coin', 40).at(71, 0),
      amount('5000', 22, { align: 0 }).at(95, 0),
      ui.button(state === 'ready' ? 'green' : 'blue', state === 'ready' ? '领取' : '前往').at(269, 2),
    ),
  );
  return canvas.add(
    ui.panel(
      '任务',
      ui.LARGE,
      [
        column(12, tabs).at(-349, 110),
        column(8, rows).at(75, 90),
        row(
          12,
          (['yellow', 'green', 'blue', 'red', 'grey'] as const).map((c) => ui.button(c, '确定')),
        ).at(60, -90),
        row(14, [
          ui.balance('coin', 12845600, 184, () => {}),
          ui.balance('gem', 3280, 138),
          ui.badge(3),
          ui.badge('12'),
          ui.tick(),
          ui.checkBox('同意', undefined, true),
          ui.switcher(undefined, true),
        ]).at(60, -150),
        text('+120000', 62, { style: 'bigWin' }).at(-200, -210),
        text('+3600', 30, { style: 'silver' }).at(20, -210),
        ui.slider(200).at(200, -210),
        text('SUPER 987650', 30, { style: 'banner' }).at(0, -250),
        amount('1234567890+-×x.,:/%¥', 20).at(0, 60),
      ],
      () => {},
    ),
  );
});
