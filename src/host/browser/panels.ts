/** All that the phone shows while the game runs. Few starts of the game need it, so that it comes when it is asked for. */
import './styles';

export { noticePanel } from './noticePanel';
export { ProfilePanel } from './ProfilePanel';
export { PurchasePanel } from './PurchasePanel';
export { TestTools } from './TestTools';
export { texts } from './texts';
export { VideoPanel } from './VideoPanel';
