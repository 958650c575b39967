/** Put in by the build when the server wants to hear another pass than the usual one. */
declare const LOGIN_PASS: string | undefined;

/** Where this build finds its servers, and what it shares with them. The page that it is played on may change them. */
export const buildSettings = {
  /** Of every address; sockets follow it. */
  scheme: 'http' as 'http' | 'https',
  /** Hosts, with their ports, of the channels' version records: at home and abroad. */
  homeResources: '127.0.0.1:8080',
  foreignResources: '127.0.0.1:8080',
  /** Port of the service that registers accounts. */
  accountCentrePort: 12509,
  /** Three digits that the login server wants to hear. */
  loginPass: typeof LOGIN_PASS === 'string' ? LOGIN_PASS : '100',
  /** Of the WeChat build: gives open ids. */
  wechatUrl: '',
  /** Of the velmo build: the publisher's service for payments. */
  publisherUrl: '',
  agreementUrl: '/agreement.html',
  /** The application that testers install, and the digest by which it is known; no address: there is none. */
  testPackage: { url: '', digest: '' },
};

/** A game whose page comes from its own server finds everything there. */
export function servedFrom({
  protocol,
  host,
  port,
  origin,
}: Pick<URL, 'protocol' | 'host' | 'port' | 'origin'>): void {
  const scheme = protocol === 'https:' ? 'https' : 'http';
  Object.assign(buildSettings, {
    scheme,
    homeResources: host,
    foreignResources: host,
    accountCentrePort: Number(port) || (scheme === 'https' ? 443 : 80),
    wechatUrl: origin,
    publisherUrl: `${origin}/publisher/api/`,
    agreementUrl: `${origin}/agreement.html`,
  });
}
