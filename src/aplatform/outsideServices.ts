/** What the outside services know this build by, and where they are. */
export const outsideServices = {
  /** The game's own analytics client. Without a receiver it reports nothing. */
  analytics: { appId: '9e2c71d04fa8b36e5d1c07a2b94f6e83', receiver: '' },
  /** The attribution event for income on the tarko channel. */
  incomeToken: '7pwq3k',
  /** The publisher who takes the payments of the velmo channel. */
  publisher: { appId: 'm7rk2xp9hc', appName: 'tolv', channel: 'tolv' },
  /** Rewarded videos of the mini-program, by placement. */
  wechatVideos: [
    'adunit-pvphdy-7y6x2z2t7v19z925',
    'adunit-kwpfgc-y0x9792h8r0m4y52',
    'adunit-mhhlvv-37e8pz3z4n8x2985',
  ],
};
