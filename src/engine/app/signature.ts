// Whether something that came over the line is what its maker has sent.
import type { Bytes } from './host';

const KIND = { name: 'ECDSA', namedCurve: 'P-256', hash: 'SHA-256' };

/** SHA-256, in lower-case hex. */
export async function digestOf(content: Bytes) {
  const digest = new Uint8Array(await crypto.subtle.digest('SHA-256', content));
  return Array.from(digest, (byte) => byte.toString(16).padStart(2, '0')).join('');
}

/** `signature` and the maker's public key are in base64. Without a key, nothing is genuine. */
export async function isGenuine(content: Bytes, signature: string, publicKey: string) {
  if (!publicKey) return false;
  try {
    const key = await crypto.subtle.importKey('spki', fromBase64(publicKey), KIND, false, ['verify']);
    return await crypto.subtle.verify(KIND, key, fromBase64(signature), content);
  } catch {
    return false;
  }
}

const fromBase64 = (text: string) => Uint8Array.from(atob(text), (letter) => letter.charCodeAt(0));
