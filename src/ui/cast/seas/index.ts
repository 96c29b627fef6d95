// Written by `npm run clay`.
import anchor from './anchor.webp';
import anemone from './anemone.webp';
import arch from './arch.webp';
import bank from './bank.webp';
import boat from './boat.webp';
import brain from './brain.webp';
import chimney from './chimney.webp';
import clam from './clam.webp';
import colonnade from './colonnade.webp';
import column from './column.webp';
import coral from './coral.webp';
import crystals from './crystals.webp';
import dragonPillar from './dragonPillar.webp';
import drums from './drums.webp';
import dunes from './dunes.webp';
import fan from './fan.webp';
import fern from './fern.webp';
import fireFan from './fireFan.webp';
import fireLantern from './fireLantern.webp';
import galleon from './galleon.webp';
import gate from './gate.webp';
import glowcaps from './glowcaps.webp';
import greatRoots from './greatRoots.webp';
import hoard from './hoard.webp';
import hut from './hut.webp';
import iceAnemone from './iceAnemone.webp';
import iceCastle from './iceCastle.webp';
import iceHang from './iceHang.webp';
import iceSpires from './iceSpires.webp';
import jars from './jars.webp';
import jungleTemple from './jungleTemple.webp';
import kelp from './kelp.webp';
import lamps from './lamps.webp';
import lantern from './lantern.webp';
import lavaBank from './lavaBank.webp';
import lavaField from './lavaField.webp';
import lavaStream from './lavaStream.webp';
import moongate from './moongate.webp';
import mossField from './mossField.webp';
import obelisk from './obelisk.webp';
import palace from './palace.webp';
import papyrus from './papyrus.webp';
import pyramid from './pyramid.webp';
import ribs from './ribs.webp';
import rocks from './rocks.webp';
import snowField from './snowField.webp';
import sponge from './sponge.webp';
import table from './table.webp';
import totemPoles from './totemPoles.webp';
import trident from './trident.webp';
import urns from './urns.webp';
import vent from './vent.webp';
import vines from './vines.webp';
import volcano from './volcano.webp';
import whaleBones from './whaleBones.webp';

/**
 * Maps names to the pictures of this folder, each key being shorthand for the import of the same
 * name, as `kelp` is for kelp.webp. The imports are static, so a file that is gone breaks the
 * build instead of leaving an empty entry, and loading this module brings in the whole table, not
 * single pictures on demand. Names are unique within this table but not across folders: `boat` is
 * also a key of `MODELLED`, where it stands for another file. Keep the two tables apart, because
 * spreading both into one object would let the later `boat` replace the earlier one without an
 * error.
 */
export const STANDING = {
  anchor,
  anemone,
  arch,
  bank,
  boat,
  brain,
  chimney,
  clam,
  colonnade,
  column,
  coral,
  crystals,
  dragonPillar,
  drums,
  dunes,
  fan,
  fern,
  fireFan,
  fireLantern,
  galleon,
  gate,
  glowcaps,
  greatRoots,
  hoard,
  hut,
  iceAnemone,
  iceCastle,
  iceHang,
  iceSpires,
  jars,
  jungleTemple,
  kelp,
  lamps,
  lantern,
  lavaBank,
  lavaField,
  lavaStream,
  moongate,
  mossField,
  obelisk,
  palace,
  papyrus,
  pyramid,
  ribs,
  rocks,
  snowField,
  sponge,
  table,
  totemPoles,
  trident,
  urns,
  vent,
  vines,
  volcano,
  whaleBones,
};
