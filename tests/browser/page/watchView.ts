/** Finds out which pictures belong to what is in the view. Runs before the page's own scripts. */
import type { Camera, FigurePlayer, Node, Picture, Sprite } from '#engine';

/** The page has its own classes: components are known by the names of theirs. */
const partsOf = <T>(nodes: readonly Node[], name: string): T[] =>
  nodes.flatMap(({ components }) => components.filter((one) => one.constructor.name === name)) as T[];

const withChildren = (node: Node): Node[] =>
  node.active ? [node, ...node.children.flatMap(withChildren)] : [];

/** What was in the view; what a node holds may have come since. */
let seen: { node: Node; isEmpty: boolean }[] = [];

function rememberView(): void {
  let stage = globalThis.persistRoot!.node;
  while (stage.parent) stage = stage.parent;
  const nodes = withChildren(stage);
  const [camera] = partsOf<Camera>(nodes, 'Camera');
  const isInView = ({ worldBounds: { x, y, width, height }, layer }: Node): boolean => {
    const at = camera?.layer === layer ? camera.toView({ x, y }) : { x, y };
    return at.x < stage.width && at.x + width > 0 && at.y < stage.height && at.y + height > 0;
  };
  seen = nodes
    .filter(isInView)
    .map((node) => ({ node, isEmpty: !node.children.some(({ active }) => active) }));
}

/** The addresses of its pictures, also of those that came later. Guests who have come since don't belong to it. */
function filesOfView(): string[] {
  const nodes = seen.flatMap(({ node, isEmpty }) =>
    isEmpty ? withChildren(node) : node.active ? [node] : [],
  );
  const pictures: (Picture | null | undefined)[] = [
    ...partsOf<Sprite>(nodes, 'Sprite').map(({ picture }) => picture),
    ...partsOf<FigurePlayer>(nodes, 'FigurePlayer').flatMap((player) =>
      player.pose?.figure.pictures.map((_, index) => player.picture(index)),
    ),
  ];
  const files = pictures.flatMap((picture) =>
    picture ? new URL(picture.sheet.url, location.href).href : [],
  );
  return [...new Set(files)];
}

Object.assign(globalThis, { rememberView, filesOfView });
