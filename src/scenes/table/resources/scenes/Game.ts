// The scene of the table, with all layers in their order: background, fish, bullets, seats, effects and buttons.

import { room } from '#core/player/room';
import { JumpRoom } from '#core/rooms/JumpRoom';
import { Animation } from '#engine/clips';
import { Node } from '#engine/node';
import { built, prefab } from '#engine/prefab';
import { GameSceneGuide } from '#features/guide/GameSceneGuide';
import { GuidePopWaitScene } from '#features/guide/GuidePopWaitScene';
import guidePrefab from '#features/guide/resources/guide/guide';
import { invitation } from '#features/newsStrip/invitation';
import { newsStrip } from '#features/newsStrip/newsStrip';
import { clip, group, pill, text, veil } from '#ui';
import { Backgrounds } from '../../Backgrounds';
import { ArenaManager } from '../../contest/ArenaManager';
import { FishOffline } from '../../FishOffline';
import { FrameComponent } from '../../FrameComponent';
import { GameScene } from '../../GameScene';
import { LevelExperience } from '../../levels/LevelExperience';
import { rails } from '../../Rails';
import { shaker } from '../../Shaker';
import type { FishLayer } from '../../sea/FishLayer';
import type { SeatLayer } from '../../seats/SeatLayer';
import { BulletLayer } from '../../shots/BulletLayer';
import { BulletTips } from '../../shots/BulletTips';
import { CrazySkill } from '../../skills/CrazySkill';
import { LockSkill } from '../../skills/LockSkill';
import { SkillMessageManager } from '../../skills/SkillMessageManager';
import btnPanelPrefab from '../game/btnpanel/BtnPanel';
import bulletPrefab from '../game/table/bullet';
import effectLayerPrefab from '../game/table/effectLayer';
import fishLayerPrefab from '../game/table/fishLayer';
import { layer } from '../game/table/layer';
import netLayerPrefab from '../game/table/netLayer';
import { seatLayer } from '../game/table/seatLayer';
import { bounty, chefBounty, contestTaskBar, contestTitle, taskBar } from '../game/taskBar/gameTask';

const holder = (name: string) => new Node().place({ name });

/** Catches touches between the fish and the seats, even in the largest window. */
function catcher() {
  const node = holder('touches');
  node.setSize(4000, 2400);
  return node;
}

/** The player's task and the bounties of the table. In contests, the chef's bounty. */
const tasks = (seats: SeatLayer) =>
  room.checkArena()
    ? holder('task').add(contestTitle(), chefBounty(), contestTaskBar())
    : holder('task').add(taskBar(), Object.assign(bounty(), { seats }));

const limitTip = prefab(BulletTips, () => {
  const size = [380, 46] as const;
  const node = group(size, pill(size), text('game_tooManyBullets', 18, { maxWidth: 350 }));
  const shown = {
    opacity: [
      [0, 1],
      [1.2, 1],
      [1.5, 0],
    ],
  } as const;
  const tip = node.addComponent(new Animation({ tip: clip(shown) }));
  return { node: node.at(0, -110, { name: 'bullet_tip', opacity: 0 }), tip };
});

/** All bullets, with the skills that fire for the player. */
function shots(fishLayer: FishLayer, seatLayer: SeatLayer, bulletLayerUtil: Node) {
  const node = layer('bulletLayer');
  const bullets = built(BulletLayer, () => ({ node, bulletLayerUtil, bulletPrefab, fishLayer, seatLayer }));
  for (const Loop of [LockSkill, CrazySkill]) node.addComponent(new Loop(bullets));
  return bullets;
}

export default prefab(GameScene, () => {
  const effects = effectLayerPrefab();
  const effectLayer = effects.node;
  const netLayer = netLayerPrefab().node;
  const newNode = layer('NewNode');
  const seaNode = holder('seaNode');
  const waveNode = holder('waveNode');
  const btnNode = holder('btnNode');
  const countDownLayer = holder('countDownLayer');
  const fishLayer = fishLayerPrefab();
  const purses = layer('purses');
  const seats = seatLayer(fishLayer, purses);
  const bulletLayerUtil = catcher();
  const bulletLayer = shots(fishLayer, seats, bulletLayerUtil);
  const maskNode = veil(200).place({ active: false });
  const backgrounds = seaNode.put(holder('backgrounds')).addComponent(new Backgrounds());
  newNode.put(fishLayer);
  Object.assign(fishLayer, { effectLayer, seatLayer: seats.node, guideNode: btnNode });
  const taskNode = tasks(seats);
  const news = newsStrip('Game').at(446, -170); // beside the lower cannons, where nobody aims
  const node = new Node().add(
    seaNode,
    newNode,
    waveNode,
    netLayer,
    bulletLayer,
    bulletLayerUtil,
    seats,
    rails(), // the light around a cannon ends there
    purses,
    invitation(news).at(462, -126), // clear of the bounty; what the lower seat wins is shown above it
    effectLayer,
    taskNode,
    holder('banners'),
    btnNode,
    effects.prizeNode,
    limitTip(),
    news,
    maskNode,
    countDownLayer,
    holder('content'),
    guidePrefab(),
    holder('errorNode'),
  );
  node.addComponent(new FrameComponent());
  node.addComponent(new ArenaManager());
  node.addComponent(new JumpRoom());
  node.addComponent(new LevelExperience());
  node.addComponent(new SkillMessageManager());
  node.addComponent(new GameSceneGuide());
  node.addComponent(new GuidePopWaitScene());
  if (import.meta.env.DEV) node.put(holder('offlineCtrl')).addComponent(new FishOffline());
  return {
    node,
    fishLayer,
    bulletLayer,
    seatLayer: seats,
    effectLayer,
    netLayer,
    btnNode,
    btnPanelPrefab,
    maskNode,
    countDownLayer,
    waveNode,
    backgrounds,
    seaShaker: seaNode.addComponent(shaker()),
    fishShaker: newNode.addComponent(shaker()),
    hideNodeList: [btnNode, taskNode, effectLayer],
  };
});
