/** The framework's constants, by name: `Define.EVENTS.BUTTON_CLICK`. */
export * as Define from './Define/index';
