import './poorBrowser';
import './drawing';
