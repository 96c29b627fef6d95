/*
 * Announces a world boss with a banner, turning light and a shower of coins, and passes away after
 * a few seconds. The pictures of both bosses are built in advance and handed to WBossShowUp
 * together with the empty banner text.
 */
import { Node } from '../../../src/engine/node';
import { prefab } from '../../../src/engine/prefab';
import { FishConfig } from '../../../src/fish/FishConfig';
import { WBossShowUp } from '../../../src/table/bosses/worldBoss/WBossShowUp';
import { passing } from '../../../src/table/effects/passing';
import { glow, moving, pulse, rays, spin, text } from '../../../src/ui';
import { shower } from '../../../src/ui/table';
import { fishArt } from '../jdc/fishArt';

const SECONDS = 3.2;
const { haiShen, haiDaoChuan } = FishConfig.fishType;

const figure = (type: number) => new Node().add(fishArt(type, 1, 330)!).at(0, 70);

export default prefab(WBossShowUp, () => {
  const words = text('', 54, { style: 'banner', maxWidth: 700 }).at(0, -120);
  // Both figures stand at the same place, so they cover each other unless one of them is hidden.
  const [haiShenNode, haiDaoChuanNode] = [figure(haiShen), figure(haiDaoChuan)];
  // The spin is on the rays alone; the glow beside them stays still.
  const light = new Node().add(moving(rays(430), spin(26)), glow(300, '255,214,110', 0.7)).at(0, 60);
  const stage = new Node().add(light, haiShenNode, haiDaoChuanNode, moving(words, pulse(1.05, 0.8)));
  const node = passing(new Node().add(shower({ what: 'coins', rate: 10 }), stage), SECONDS);
  return { node, haiShen: haiShenNode, haiDaoChuan: haiDaoChuanNode, words };
});
