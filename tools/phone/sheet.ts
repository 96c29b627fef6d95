// What the phone itself shows above the game: a question from below, or a word while it works.
const place = () => document.getElementById('phone')!;

export function ask<Answer extends string>(title: string, note: string, answers: Record<Answer, string>) {
  return new Promise<Answer>((resolve) => {
    const form = document.createElement('form');
    form.append(element('h2', title), element('p', note));
    for (const [answer, words] of Object.entries(answers) as [Answer, string][]) {
      const button = element('button', words);
      button.id = `phone-${answer}`;
      button.onclick = (event) => {
        event.preventDefault();
        form.remove();
        resolve(answer);
      };
      form.append(button);
    }
    place().className = '';
    place().replaceChildren(form);
  });
}

/** Nothing takes the words away. */
export function say(words?: string) {
  place().className = 'full';
  place().replaceChildren(...(words ? [element('div', words)] : []));
}

function element(tag: string, words: string) {
  const made = document.createElement(tag);
  made.textContent = words;
  return made;
}
