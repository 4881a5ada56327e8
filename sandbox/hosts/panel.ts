/** Dialogs that imitated websites and apps show over the game, for example to log in or to pay. */

interface Panel {
  /** Part of the dialog's element id, by which tests find it. */
  name: string;
  title: string;
  text: string;
  /** Most important text, such as the price, in large letters. */
  figure?: string;
  buttons: string[];
  /** Seconds after which the dialog closes by itself, without a choice. */
  seconds?: number;
}

const style = `
.channel { position: fixed; inset: 0; z-index: 1000; display: grid; place-items: center; background: #0009; font: 17px/1.6 sans-serif; color: #2b2f36; }
.channel > div { width: min(78vw, 340px); padding: 22px 22px 18px; border-radius: 16px; background: #fff; text-align: center; box-shadow: 0 12px 40px #0006; }
.channel h2 { margin: 0 0 8px; font-size: 20px; }
.channel p { margin: 0 0 16px; color: #5b616b; white-space: pre-line; }
.channel strong { display: block; margin: 0 0 16px; font-size: 34px; line-height: 1.2; }
.channel button { display: block; width: 100%; height: 46px; margin-top: 10px; border: 0; border-radius: 23px; background: #eceef2; font: inherit; color: inherit; }
.channel button:first-of-type { background: #2f6fed; color: #fff; }
`;

/**
 * Shows a dialog over the game. Returns the index of the button that the player taps, or undefined if the time runs
 * out.
 */
export function panel({ name, title, text, figure, buttons, seconds }: Panel): Promise<number | undefined> {
  return new Promise((resolve) => {
    const cover = element('div', { className: 'channel', id: `channel-${name}` });
    const card = element('div');
    const close = (choice?: number) => {
      clearInterval(countdown);
      cover.remove();
      resolve(choice);
    };
    const time = element('strong', { textContent: figure ?? (seconds ? String(seconds) : '') });
    card.append(element('h2', { textContent: title }), element('p', { textContent: text }));
    if (time.textContent) card.append(time);
    for (const [place, textContent] of buttons.entries()) {
      card.append(element('button', { textContent, type: 'button', onclick: () => close(place) }));
    }
    cover.append(element('style', { textContent: style }), card);
    document.body.append(cover);
    let left = seconds ?? 0;
    const countdown = setInterval(() => {
      if (!seconds) return;
      time.textContent = String(--left);
      if (!left) close();
    }, 1000);
  });
}

function element<K extends keyof HTMLElementTagNameMap>(tag: K, fields: Partial<HTMLElementTagNameMap[K]> = {}) {
  return Object.assign(document.createElement(tag), fields);
}
