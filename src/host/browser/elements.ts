/** Small helpers for the panels' page elements. */

type Content = Node | string;

/** A block with its classes: `block('card wide', title, button)`. */
export function block(classes: string, ...contents: Content[]): HTMLElement {
  const element = document.createElement('div');
  element.className = classes;
  element.append(...contents);
  return element;
}

export function button(classes: string, caption: string, press: () => void): HTMLButtonElement {
  const element = document.createElement('button');
  element.className = classes;
  element.textContent = caption;
  element.addEventListener('click', press);
  return element;
}

export function picture(address: string): HTMLImageElement {
  const image = document.createElement('img');
  image.src = address;
  image.draggable = false;
  return image;
}

/** The text of an SVG document as an address. */
export const addressOf = (svg: string): string => `data:image/svg+xml,${encodeURIComponent(svg)}`;
