// What every packet is checked for as it is read: numbers are numbers, and chairs are those of a table. A balance that has once
// become NaN never recovers, and a list with a place for chair 2147483647 stops the page.
import { type DescField, type DescMessage, ScalarType } from '@bufbuild/protobuf';

/** Throws when a value is none that a correct client or server sends. */
type Check = (value: unknown) => void;

/** Fields that hold a chair, in all spellings that messages have. */
const CHAIR = /^(cha?i?r_?id|ownerid)$/i;
/** Stands where somebody has no chair. */
const NO_CHAIR = -1;
const LAST_CHAIR = 3;

const checks = new Map<DescMessage, Check>();

/** Throws when a message of that type holds such a thing, however deep. */
export function checkPacket(type: DescMessage, message: unknown) {
  let check = checks.get(type);
  if (!check) {
    check = checkOf(type);
    checks.set(type, check);
  }
  check(message);
}

function checkOf(type: DescMessage): Check {
  const fields = type.fields.flatMap((field) => {
    const check = checkOfField(field);
    return check ? [[field.localName, check] as const] : [];
  });
  return (message) => {
    for (const [name, check] of fields) {
      const value = (message as Record<string, unknown>)[name];
      if (Array.isArray(value)) for (const one of value) check(one);
      else if (value !== undefined) check(value);
    }
  };
}

function checkOfField({ name, message, scalar, parent }: DescField): Check | undefined {
  const refuse = (value: unknown) => {
    throw new Error(`${parent.name}.${name} cannot be ${value}`);
  };
  if (message) return (value) => checkPacket(message, value);
  if (scalar === ScalarType.DOUBLE || scalar === ScalarType.FLOAT) {
    return (value) => void (Number.isFinite(value) || refuse(value));
  }
  if (!CHAIR.test(name)) return undefined;
  return (value) => void ((Number(value) >= NO_CHAIR && Number(value) <= LAST_CHAIR) || refuse(value));
}
