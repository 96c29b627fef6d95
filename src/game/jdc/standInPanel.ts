// A few buttons that a table cannot do without, until the in-game button panel is there: automatic fire, the pay table, the
// way out. Remove this file with it.
import { ask } from '../../commonpopview/tips';
import { Language } from '../../config/Language';
import { bus } from '../../engine/events';
import { Node } from '../../engine/node';
import { prefab } from '../../engine/prefab';
import { PopLayerManger } from '../../manager/PopLayerManger';
import { tell } from '../../net/requests';
import { ClientCmd } from '../../proto/ClientCmd';
import { glow, pinned, plateButton } from '../../ui';
import { ConstantVals } from '../../util/ConstantVals';
import { GameUtil } from '../../util/GameUtil';
import { MyCommonpent } from '../../util/MyCommonpent';
import { ViewConstantVals } from '../../util/ViewConstantVals';

/**
 * Three buttons over the table, with a light behind one of them. The automatic-fire button only
 * emits AUTO_FIRE; the light changes on AUTO_FIRE_OPEN, so it also follows when a pop-up switches
 * the fire off. The pay table opens as a view, and the way out asks before it leaves. The prefab
 * below builds the nodes and hands back the light under the name of the field that start() uses.
 */
class StandInPanel extends MyCommonpent {
  readonly autoFireLight!: Node;

  override start() {
    // Reads the flag instead of turning the light over, so a repeated event does no harm; the flag
    // must be up to date before this handler runs.
    this.regEvent(ConstantVals.AUTO_FIRE_OPEN, () => (this.autoFireLight.active = GameUtil.instance.isInAuToFire));
  }

  leave() {
    ask(Language.lang('exit_game_desc'), () => {
      // Told before the scene changes, and no answer is awaited.
      tell(ClientCmd.GAME_LEAVE_ROOM);
      void GameUtil.gotoScene(ConstantVals.HALLSCENENAME);
    });
  }
}

export const standInPanel = prefab(StandInPanel, (it) => {
  const autoFireLight = glow(52, '255,214,90', 1).place({ active: false });
  const auto = plateButton('target', 'game_autoFire', () => bus.emit(ConstantVals.AUTO_FIRE), 58).node;
  const list = plateButton('scroll', 'game_fishList', () => PopLayerManger.popView(ViewConstantVals.FishListLayer), 54);
  const out = plateButton('door', 'game_exit', () => it.leave(), 54);
  const node = new Node().place({ name: 'BtnPanel' });
  node.setSize(1136, 640);
  return {
    node: node.add(
      new Node().add(autoFireLight, auto.place({ name: 'autoFire' })).at(0, -270),
      pinned(out.node.place({ name: 'exit' }), { left: 11, top: 92 }),
      pinned(list.node.place({ name: 'fishList' }), { left: 11, top: 176 }),
    ),
    autoFireLight,
  };
});
