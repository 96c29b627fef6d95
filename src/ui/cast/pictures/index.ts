// Written by `npm run clay`.
import abyssCrab from './abyssCrab.webp';
import abyssQueen from './abyssQueen.webp';
import angelfish from './angelfish.webp';
import anvil from './anvil.webp';
import autoFire from './autoFire.webp';
import backpack from './backpack.webp';
import bag from './bag.webp';
import bags from './bags.webp';
import basket from './basket.webp';
import blowfish from './blowfish.webp';
import blowfishGold from './blowfishGold.webp';
import blowfishRage from './blowfishRage.webp';
import blueTang from './blueTang.webp';
import boat from './boat.webp';
import bomb from './bomb.webp';
import bouquet from './bouquet.webp';
import butterflyfish from './butterflyfish.webp';
import calendar from './calendar.webp';
import camera from './camera.webp';
import cannonBlaze from './cannonBlaze.webp';
import cannonBlossom from './cannonBlossom.webp';
import cannonCrystal from './cannonCrystal.webp';
import cannonEmperor from './cannonEmperor.webp';
import cannonGatling from './cannonGatling.webp';
import cannonIce from './cannonIce.webp';
import cannonJade from './cannonJade.webp';
import cannonPhantom from './cannonPhantom.webp';
import cannonSea from './cannonSea.webp';
import cannonStarter from './cannonStarter.webp';
import cannonThunder from './cannonThunder.webp';
import cannonWave from './cannonWave.webp';
import cart from './cart.webp';
import catchAll from './catchAll.webp';
import chat from './chat.webp';
import chef from './chef.webp';
import chest from './chest.webp';
import chestBlue from './chestBlue.webp';
import chestBlueClosed from './chestBlueClosed.webp';
import chestBlueOpen from './chestBlueOpen.webp';
import chestBronze from './chestBronze.webp';
import chestClosed from './chestClosed.webp';
import chestGolden from './chestGolden.webp';
import chestOpen from './chestOpen.webp';
import chestSilver from './chestSilver.webp';
import chestViolet from './chestViolet.webp';
import chestVioletClosed from './chestVioletClosed.webp';
import chestVioletOpen from './chestVioletOpen.webp';
import chief from './chief.webp';
import clock from './clock.webp';
import clownfish from './clownfish.webp';
import coin from './coin.webp';
import coinJade from './coinJade.webp';
import coins from './coins.webp';
import coinsBag from './coinsBag.webp';
import coinsMany from './coinsMany.webp';
import coinsSome from './coinsSome.webp';
import crab from './crab.webp';
import crabFace from './crabFace.webp';
import crabGold from './crabGold.webp';
import credit from './credit.webp';
import credit100 from './credit100.webp';
import credit50 from './credit50.webp';
import crocodile from './crocodile.webp';
import crocodileGold from './crocodileGold.webp';
import crocodileKing from './crocodileKing.webp';
import crown from './crown.webp';
import crystalBall from './crystalBall.webp';
import dolphin from './dolphin.webp';
import dolphinGold from './dolphinGold.webp';
import door from './door.webp';
import dragon from './dragon.webp';
import dragonKing from './dragonKing.webp';
import dragonKingDusk from './dragonKingDusk.webp';
import dragonKingFire from './dragonKingFire.webp';
import dragonKingIce from './dragonKingIce.webp';
import drillFish from './drillFish.webp';
import eel from './eel.webp';
import egyptQueen from './egyptQueen.webp';
import envelope from './envelope.webp';
import envelopeClose from './envelopeClose.webp';
import essence from './essence.webp';
import fish from './fish.webp';
import fishBook from './fishBook.webp';
import fishGold from './fishGold.webp';
import fishGreen from './fishGreen.webp';
import flame from './flame.webp';
import flower from './flower.webp';
import forbidden from './forbidden.webp';
import furnace from './furnace.webp';
import gatlingTurtle from './gatlingTurtle.webp';
import gear from './gear.webp';
import gem from './gem.webp';
import gemGreen from './gemGreen.webp';
import gemRed from './gemRed.webp';
import gift from './gift.webp';
import globe from './globe.webp';
import goblin from './goblin.webp';
import goldenFlower from './goldenFlower.webp';
import goldenFlowerGold from './goldenFlowerGold.webp';
import greatPiranha from './greatPiranha.webp';
import guide from './guide.webp';
import hairDryer from './hairDryer.webp';
import hammer from './hammer.webp';
import hammerClose from './hammerClose.webp';
import headphones from './headphones.webp';
import heart from './heart.webp';
import horn from './horn.webp';
import hornClose from './hornClose.webp';
import humidifier from './humidifier.webp';
import identityCard from './identityCard.webp';
import jellyfish from './jellyfish.webp';
import jellyfishGold from './jellyfishGold.webp';
import joker from './joker.webp';
import key from './key.webp';
import lamp from './lamp.webp';
import lanternfish from './lanternfish.webp';
import laptop from './laptop.webp';
import letter from './letter.webp';
import letterClose from './letterClose.webp';
import lifeRing from './lifeRing.webp';
import lightning from './lightning.webp';
import lionfish from './lionfish.webp';
import lobster from './lobster.webp';
import lobsterGold from './lobsterGold.webp';
import lordTurtle from './lordTurtle.webp';
import luckyStar from './luckyStar.webp';
import luckyStarClose from './luckyStarClose.webp';
import marshalPrawn from './marshalPrawn.webp';
import medal from './medal.webp';
import medalBronze from './medalBronze.webp';
import medalSilver from './medalSilver.webp';
import megaphone from './megaphone.webp';
import mermaid from './mermaid.webp';
import mine from './mine.webp';
import nobleCard from './nobleCard.webp';
import note from './note.webp';
import notepad from './notepad.webp';
import nuclear from './nuclear.webp';
import octopus from './octopus.webp';
import octopusCaptain from './octopusCaptain.webp';
import octopusGold from './octopusGold.webp';
import octopusKing from './octopusKing.webp';
import orangutan from './orangutan.webp';
import padlock from './padlock.webp';
import padlockOpen from './padlockOpen.webp';
import palette from './palette.webp';
import parcel from './parcel.webp';
import pause from './pause.webp';
import phone from './phone.webp';
import phoneArrow from './phoneArrow.webp';
import phoneFolding from './phoneFolding.webp';
import picture from './picture.webp';
import piranha from './piranha.webp';
import piranhaGold from './piranhaGold.webp';
import pirateFlag from './pirateFlag.webp';
import pirateShip from './pirateShip.webp';
import pointer from './pointer.webp';
import popper from './popper.webp';
import portrait1 from './portrait1.webp';
import portrait10 from './portrait10.webp';
import portrait11 from './portrait11.webp';
import portrait12 from './portrait12.webp';
import portrait2 from './portrait2.webp';
import portrait3 from './portrait3.webp';
import portrait4 from './portrait4.webp';
import portrait5 from './portrait5.webp';
import portrait6 from './portrait6.webp';
import portrait7 from './portrait7.webp';
import portrait8 from './portrait8.webp';
import portrait9 from './portrait9.webp';
import qrCode from './qrCode.webp';
import riceCooker from './riceCooker.webp';
import rock from './rock.webp';
import safe from './safe.webp';
import scroll from './scroll.webp';
import seaGod from './seaGod.webp';
import seal from './seal.webp';
import sealGold from './sealGold.webp';
import seedling from './seedling.webp';
import shark from './shark.webp';
import sharkFace from './sharkFace.webp';
import sharkFaceGold from './sharkFaceGold.webp';
import sharkGold from './sharkGold.webp';
import shell from './shell.webp';
import shield from './shield.webp';
import shrimp from './shrimp.webp';
import snakeKing from './snakeKing.webp';
import snakeKingClose from './snakeKingClose.webp';
import snakeKingJade from './snakeKingJade.webp';
import snakeKingMoss from './snakeKingMoss.webp';
import snowflake from './snowflake.webp';
import snowman from './snowman.webp';
import soyMaker from './soyMaker.webp';
import speaker from './speaker.webp';
import spoutingWhale from './spoutingWhale.webp';
import spoutingWhaleGold from './spoutingWhaleGold.webp';
import squid from './squid.webp';
import squidGold from './squidGold.webp';
import stall from './stall.webp';
import star from './star.webp';
import starClose from './starClose.webp';
import stone from './stone.webp';
import stoneBlue from './stoneBlue.webp';
import stoneGreen from './stoneGreen.webp';
import stoneViolet from './stoneViolet.webp';
import stoneYellow from './stoneYellow.webp';
import suit from './suit.webp';
import suitClub from './suitClub.webp';
import suitDiamond from './suitDiamond.webp';
import suitHeart from './suitHeart.webp';
import surf from './surf.webp';
import target from './target.webp';
import thief from './thief.webp';
import thunderBear from './thunderBear.webp';
import thunderDragon from './thunderDragon.webp';
import ticket from './ticket.webp';
import totem from './totem.webp';
import treasureBowl from './treasureBowl.webp';
import trophy from './trophy.webp';
import tropicalFish from './tropicalFish.webp';
import tropicalFishGold from './tropicalFishGold.webp';
import tropicalFishViolet from './tropicalFishViolet.webp';
import turtle from './turtle.webp';
import turtleGold from './turtleGold.webp';
import unicorn from './unicorn.webp';
import vine from './vine.webp';
import vip from './vip.webp';
import vip2 from './vip2.webp';
import vip3 from './vip3.webp';
import vip4 from './vip4.webp';
import vip5 from './vip5.webp';
import vip6 from './vip6.webp';
import vip7 from './vip7.webp';
import vip8 from './vip8.webp';
import vip9 from './vip9.webp';
import vipNone from './vipNone.webp';
import warhead from './warhead.webp';
import warheadDiamond from './warheadDiamond.webp';
import warheadGold from './warheadGold.webp';
import warheadPlatinum from './warheadPlatinum.webp';
import warheadSilver from './warheadSilver.webp';
import warheadViolet from './warheadViolet.webp';
import watch from './watch.webp';
import watchDiving from './watchDiving.webp';
import watchSport from './watchSport.webp';
import wave from './wave.webp';
import whaleFace from './whaleFace.webp';
import wheel from './wheel.webp';

/**
 * Gathers the pictures of this folder into one table, so that code can find a picture by a name it
 * holds as a string. Each key is shorthand for the import of the same name, so `coin` leads to
 * what the bundler gives for coin.webp. Renaming a picture therefore means changing its file, its
 * import and its key together, and callers that use the old name. The keys stay literal in the
 * inferred type, so `keyof typeof MODELLED` is the exact union of names. They stand in plain
 * string order, not by number: a walk through them meets `portrait10` before `portrait2`, and
 * `credit100` before `credit50`.
 */
export const MODELLED = {
  abyssCrab,
  abyssQueen,
  angelfish,
  anvil,
  autoFire,
  backpack,
  bag,
  bags,
  basket,
  blowfish,
  blowfishGold,
  blowfishRage,
  blueTang,
  boat,
  bomb,
  bouquet,
  butterflyfish,
  calendar,
  camera,
  cannonBlaze,
  cannonBlossom,
  cannonCrystal,
  cannonEmperor,
  cannonGatling,
  cannonIce,
  cannonJade,
  cannonPhantom,
  cannonSea,
  cannonStarter,
  cannonThunder,
  cannonWave,
  cart,
  catchAll,
  chat,
  chef,
  chest,
  chestBlue,
  chestBlueClosed,
  chestBlueOpen,
  chestBronze,
  chestClosed,
  chestGolden,
  chestOpen,
  chestSilver,
  chestViolet,
  chestVioletClosed,
  chestVioletOpen,
  chief,
  clock,
  clownfish,
  coin,
  coinJade,
  coins,
  coinsBag,
  coinsMany,
  coinsSome,
  crab,
  crabFace,
  crabGold,
  credit,
  credit100,
  credit50,
  crocodile,
  crocodileGold,
  crocodileKing,
  crown,
  crystalBall,
  dolphin,
  dolphinGold,
  door,
  dragon,
  dragonKing,
  dragonKingDusk,
  dragonKingFire,
  dragonKingIce,
  drillFish,
  eel,
  egyptQueen,
  envelope,
  envelopeClose,
  essence,
  fish,
  fishBook,
  fishGold,
  fishGreen,
  flame,
  flower,
  forbidden,
  furnace,
  gatlingTurtle,
  gear,
  gem,
  gemGreen,
  gemRed,
  gift,
  globe,
  goblin,
  goldenFlower,
  goldenFlowerGold,
  greatPiranha,
  guide,
  hairDryer,
  hammer,
  hammerClose,
  headphones,
  heart,
  horn,
  hornClose,
  humidifier,
  identityCard,
  jellyfish,
  jellyfishGold,
  joker,
  key,
  lamp,
  lanternfish,
  laptop,
  letter,
  letterClose,
  lifeRing,
  lightning,
  lionfish,
  lobster,
  lobsterGold,
  lordTurtle,
  luckyStar,
  luckyStarClose,
  marshalPrawn,
  medal,
  medalBronze,
  medalSilver,
  megaphone,
  mermaid,
  mine,
  nobleCard,
  note,
  notepad,
  nuclear,
  octopus,
  octopusCaptain,
  octopusGold,
  octopusKing,
  orangutan,
  padlock,
  padlockOpen,
  palette,
  parcel,
  pause,
  phone,
  phoneArrow,
  phoneFolding,
  picture,
  piranha,
  piranhaGold,
  pirateFlag,
  pirateShip,
  pointer,
  popper,
  portrait1,
  portrait10,
  portrait11,
  portrait12,
  portrait2,
  portrait3,
  portrait4,
  portrait5,
  portrait6,
  portrait7,
  portrait8,
  portrait9,
  qrCode,
  riceCooker,
  rock,
  safe,
  scroll,
  seaGod,
  seal,
  sealGold,
  seedling,
  shark,
  sharkFace,
  sharkFaceGold,
  sharkGold,
  shell,
  shield,
  shrimp,
  snakeKing,
  snakeKingClose,
  snakeKingJade,
  snakeKingMoss,
  snowflake,
  snowman,
  soyMaker,
  speaker,
  spoutingWhale,
  spoutingWhaleGold,
  squid,
  squidGold,
  stall,
  star,
  starClose,
  stone,
  stoneBlue,
  stoneGreen,
  stoneViolet,
  stoneYellow,
  suit,
  suitClub,
  suitDiamond,
  suitHeart,
  surf,
  target,
  thief,
  thunderBear,
  thunderDragon,
  ticket,
  totem,
  treasureBowl,
  trophy,
  tropicalFish,
  tropicalFishGold,
  tropicalFishViolet,
  turtle,
  turtleGold,
  unicorn,
  vine,
  vip,
  vip2,
  vip3,
  vip4,
  vip5,
  vip6,
  vip7,
  vip8,
  vip9,
  vipNone,
  warhead,
  warheadDiamond,
  warheadGold,
  warheadPlatinum,
  warheadSilver,
  warheadViolet,
  watch,
  watchDiving,
  watchSport,
  wave,
  whaleFace,
  wheel,
};
