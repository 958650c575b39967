import { NodeMgr } from '../NodeMgr';

/** Closes the popup of each layer, unless the step points into it. */
export function closePopups([first, second]: readonly string[] = []): void {
  const { firstMutex, secondMutex } = NodeMgr.instance;
  if (firstMutex.currUIName !== first) firstMutex.hideMutextNode();
  if (secondMutex.currUIName !== second) secondMutex.hideMutextNode();
}
