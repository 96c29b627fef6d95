/**
 * A text with its `{0}`, `{1}` … filled in, once each. English counts in two forms: "{0} bullet(s)" becomes "1 bullet" or
 * "2 bullets".
 */
export function fillIn(text: string, params: readonly (string | number)[]) {
  const counted = text.replace(/\{(\d)\}([^{}]*?)\((e?s)\)/g, (_, i: string, between: string, ending: string) => {
    const isOne = String(params[Number(i)]) === '1';
    return `{${i}}${between}${isOne ? '' : ending}`;
  });
  return params.reduce<string>((words, param, i) => words.replace(`{${i}}`, () => String(param)), counted);
}
