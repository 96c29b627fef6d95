/*
 * Builds the card that describes the chosen item: name, picture, description, a grid for gifts and
 * the action buttons. Everything that depends on the item starts blank or hidden, and the
 * component gets each node to switch on what applies. Each button only calls the matching
 * `open…Layer` method.
 */
import { Node } from '#engine/node';
import { prefab } from '#engine/prefab';
import { Sprite } from '#engine/sprite';
import { button, floating, glow, glowing, grid, group, moving, rowGround, text } from '#ui';
import { ItemCard } from '../../../ItemCard';
import { goodsCell } from './pieces';

const CARD = [344, 440] as const;
/**
 * Gift cells have no ground of their own, so an empty one shows nothing.
 */
const giftCell = goodsCell(108, false);

export const itemCard = prefab(ItemCard, (it) => {
  const goodsNameLabel = text('', 28, { style: 'ink', maxWidth: 310 }).at(0, 186);
  const goodsSprite = new Sprite(undefined, [128, 128]);
  // Holds the words for an empty bag until an item's description replaces them.
  const goodsDescLabel = text('bag_empty', 21, { style: 'ink', wrap: 300 }).at(0, -42);
  const lvGiftAwardNodes = Array.from({ length: 4 }, giftCell);
  const lvGiftNode = grid(2, 12, lvGiftAwardNodes).at(0, -94, { active: false });
  const act = (colour: 'green' | 'blue', words: string, onClick: () => void) =>
    button(colour, words, onClick, [154, 66, 25]);
  const goodsBtnUse = act('green', 'bag_use', () => it.openUseLayer());
  const goodsBtnBuy = act('green', 'bag_buy', () => it.openBuyLayer());
  const goodsBtnSell = act('blue', 'bag_sell', () => it.openSellLayer());
  const goodsBtnResolve = act('blue', 'bag_resolve', () => it.openResolveLayer());
  const goodsBtnCompose = act('green', 'bag_compose', () => it.openCompoundLayer());
  const actions = [goodsBtnUse, goodsBtnBuy, goodsBtnSell, goodsBtnResolve, goodsBtnCompose];
  // No action is offered until the component activates its button.
  for (const { node } of actions) node.active = false;
  // Picture and description share one parent, so they can be hidden together. The gift grid lies
  // over the same area and stays outside it.
  const about = new Node().add(
    moving(glow(104, '255,214,110', 0.8), glowing(2.2)).at(0, 84),
    moving(goodsSprite, floating(4, 2.8)).at(0, 84),
    goodsDescLabel,
  );
  const node = group(CARD, rowGround(CARD), about, goodsNameLabel, lvGiftNode, grid(2, 10, actions).at(0, -166));
  return {
    node,
    about,
    goodsNameLabel,
    goodsSprite,
    goodsDescLabel,
    lvGiftNode,
    lvGiftAwardNodes,
    goodsBtnUse,
    goodsBtnBuy,
    goodsBtnSell,
    goodsBtnResolve,
    goodsBtnCompose,
  };
});
