import * as tips from '../../src/commonpopview/tips';
import { ToolsUtil } from '../../src/config/ToolsUtil';
import { stage } from '../../src/engine/stage';
import { bus } from '../../src/engine/events';
import { Node } from '../../src/engine/node';
import { plainPrefab } from '../../src/engine/prefab';
import { i18nMgr } from '../../src/i18n/i18nMgr';
import { AudioManager } from '../../src/manager/AudioManager';
import { LoginManger } from '../../src/manager/LoginManger';
import { PopLayerManger } from '../../src/manager/PopLayerManger';
import * as ui from '../../src/ui';
import { namePictures } from '../../src/ui/named';
import { GameUtil } from '../../src/util/GameUtil';
import { ViewConstantVals } from '../../src/util/ViewConstantVals';

namePictures();
await i18nMgr.init();
AudioManager.instance.init();
void PopLayerManger.init();
Object.assign(globalThis, {
  PopLayerManger,
  AudioManager,
  i18nMgr,
  ToolsUtil,
  V: ViewConstantVals,
  tips,
  bus,
  GameUtil,
  LoginManger, stage,
  ui,
});
bus.on('TRIGGER_JUMP_SCENE', (fn?: () => void) => fn?.());

export default plainPrefab(() => {
  const canvas = new Node();
  const content = new Node().place({ name: 'content' });
  content.setSize(1136, 640);
  const icons = [
    '01',
    '02',
    '03',
    '05',
    '06',
    '07',
    '08',
    '09',
    '10',
    '11',
    '12',
    '13',
    '14',
    '15',
    '16',
    '17',
    '18',
    '19',
    '20',
    '23',
    '24',
    '25',
    '26',
    '27',
    '31',
    '33',
    '34',
    '35',
    '36',
    '37',
    '38',
    '41',
    '42',
    '43',
    '44',
    '53',
    '93',
    '94',
    '113',
    '00',
  ];
  const grid = ui.grid(
    10,
    10,
    icons.map((n) => ui.face(ui2(n), [84, 84])),
  );
  return canvas.add(ui.sea('reef'), grid, content);
});

import { itemFace } from '../../src/ui/items';

const ui2 = (n: string) => itemFace(n);
