import type { LogEntry } from '../AnalyticsLog';
import { channels } from '../builds';
import type { Phone } from '../Phone';
import { block, button } from './elements';
import { texts } from './texts';

/** What testers want of the phone: another channel, things that fail, and what the game reports. */
export class TestTools {
  /** The handle at the edge of the screen. */
  readonly handle = block(
    'tab',
    button('', '', () => this.open()),
  );

  constructor(
    private readonly phone: Phone,
    private readonly channel: string,
  ) {}

  private open(): void {
    const { phone } = this;
    const { tools, videos, signIn, log, noLog } = texts();
    const list = block('log', ...phone.log.entries.map(entryOf).reverse());
    list.dataset.empty = noLog;
    phone.log.onEntry = (entry) => list.prepend(entryOf(entry));
    const panel = block(
      'cover',
      block(
        'popup tools',
        block('title', tools),
        this.channelRow(),
        switchRow(videos, phone.videos.hasVideos, (on) => {
          phone.videos.hasVideos = on;
        }),
        switchRow(signIn, !phone.accounts.refuses, (on) => {
          phone.accounts.refuses = !on;
        }),
        block('row', log),
        block('well', list),
        button('close', '', () => {
          phone.log.onEntry = () => {};
          panel.remove();
        }),
      ),
    );
    this.handle.after(panel);
  }

  private channelRow(): HTMLElement {
    const choice = document.createElement('select');
    for (const channel of channels) choice.add(new Option(channel, channel, false, channel === this.channel));
    choice.addEventListener('change', () => {
      const address = new URL(location.href);
      address.searchParams.set('channel', choice.value);
      location.assign(address);
    });
    return block('row', texts().channel, choice);
  }
}

function switchRow(caption: string, isOn: boolean, change: (on: boolean) => void): HTMLElement {
  const box = document.createElement('input');
  box.type = 'checkbox';
  box.checked = isOn;
  box.addEventListener('change', () => change(box.checked));
  const row = document.createElement('label');
  row.className = 'row';
  row.append(caption, box);
  return row;
}

function entryOf({ time, service, call, data }: LogEntry): HTMLElement {
  const line = document.createElement('p');
  const when = document.createElement('time');
  when.textContent = new Date(time).toLocaleTimeString();
  const what = document.createElement('b');
  what.textContent = ` ${service} ${call} `;
  line.append(when, what, JSON.stringify(data));
  return line;
}
