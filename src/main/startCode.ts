/** The code of the bundles that always come first: the framework, the windows above everything, the loading screen. */
import '#cfw/shared.prefab';
import '#globals/popups/globals.prefab';
import '#loading/loading.prefab';

export { cfw } from '#cfw';
export { installDateFormat } from '#cfw/dateFormat';
