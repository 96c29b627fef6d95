// The tour in the novice room, as far as it concerns the panel: buttons appear when their step is reached, and some
// steps point at a button.
import { ITEM } from '#core/items/ids';
import { PlayerData } from '#core/player/PlayerData';
import type { Node } from '#engine/node';
import { guideEventTrigger } from '#features/guide/guideEvents';
import { guideReached } from '#features/guide/guideReached';
import { SkillBase } from '../skills/SkillBase';
import type { BtnPanel } from './BtnPanel';
import { DRAW_STEP } from './LotteryDrawer';
import { Place } from './roomButtons';

/** The last step, and what stands for a tour that was skipped. */
const ENDS = [22, -1];
export const isTourOver = (step: number | string) => ENDS.includes(Number(step));

/** From this step on, the player has tasks and can unlock cannons. */
const CANNON_STEP = 8;

/** The step in which the player tries the lamp, as soon as he has one. */
const LAMP = { step: 12, item: ITEM.lamp };
/** The same for the lock. */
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
