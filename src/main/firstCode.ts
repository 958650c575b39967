/**
 * The code of the bundles that are loaded before the login, in their order. Everybody needs all of it: it comes in one
 * piece. What is loaded later builds on it.
 */
import './startCode';
import './bundles/aplatform';
import './bundles/gamescripts';
import './bundles/res_sceneinit';
import './bundles/ui_public';
import './bundles/public';
import './bundles/res_maininfo';
import './bundles/restaurant';
