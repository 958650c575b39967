/** The channel's platform adapter; nothing before the loading screen has made it. */
export const runningPlatform = () => globalThis.w_cpt?.PlatCore.instance.platform;
