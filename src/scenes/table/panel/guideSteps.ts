// The steps of the tour that concern the panel, in the novice room: buttons come when the tour has reached them, and some
// steps point at them.
import { ITEM } from '../../../core/items/ids';
import { PlayerData } from '../../../core/player/PlayerData';
import type { Node } from '../../../engine/node';
import { guideEventTrigger } from '../../../features/guide/guideEvents';
import { guideReached } from '../../../features/guide/guideReached';
import { SkillBase } from '../skills/SkillBase';
import type { BtnPanel } from './BtnPanel';
import { DRAW_STEP } from './LotteryDrawer';
import { Place } from './roomButtons';

/** From this step on, cannons can be unlocked and there are tasks. */
const CANNON_STEP = 8;

/** The steps that try out a skill, once the player has what it costs. */
const LAMP = { step: 12, item: ITEM.lamp };
const LOCK = { step: 18, item: ITEM.lock };

export function refreshGuideUI(panel: BtnPanel) {
  const { arenaHideNode, taskSwitch, bar } = panel;
  const hasCannons = guideReached(CANNON_STEP);
  for (const place of [Place.unlockDrawer, Place.unlock]) arenaHideNode[place]!.active = hasCannons;
  taskSwitch.allow(hasCannons);
  trySkill(panel, LAMP, bar.skills[104]);
  trySkill(panel, LOCK, bar.skills[101]);
  leadToDraw(panel);
  panel.refreshProperty();
}

function trySkill({ bar }: BtnPanel, { step, item }: { step: number; item: number }, button: Node) {
  if (!PlayerData.checkGuideById(step) || !PlayerData.getItemByKey(item)) return;
  const goFunc = () => button.get(SkillBase)?.btnClickListener();
  guideEventTrigger({ id: step, highlightNode: button, goFunc });
  bar.unfold();
}

function leadToDraw({ arenaHideNode, lottery, canDraw }: BtnPanel) {
  const isDue = canDraw && PlayerData.checkGuideById(DRAW_STEP);
  const [entry, tickets, drawer] = [Place.lottery, Place.tickets, Place.lotteryDrawer].map((it) => arenaHideNode[it]!);
  entry!.active = tickets!.active = isDue || guideReached(DRAW_STEP + 1);
  drawer!.active = guideReached(DRAW_STEP);
  if (!isDue) return;
  if (!lottery.isShown()) lottery.slide();
  const goFunc = () => (lottery.isShown() ? lottery.touchStart() : lottery.slide());
  guideEventTrigger({ id: DRAW_STEP, highlightNode: entry, highNodeList: [tickets!, drawer!], goFunc });
}
