/*
 * Builds a panel through which testers change the running host and read what the game has
 * reported. Each opening draws it afresh from the host's switches and log, so nothing is kept here
 * in between. Switches take effect in place, while another channel loads the page again. While the
 * panel is open it holds the log's onEntry, and its close button lets go of that.
 */
import type { LogEntry } from '#host/AnalyticsLog';
import { channels } from '#host/builds';
import type { Host } from '#host/Host';
import { block, button } from './elements';
import { texts } from './texts';

/** What testers want of the phone: another channel, things that fail or come late, and what the game reports. */
export class TestTools {
  /** The handle at the edge of the screen. */
  readonly handle = block(
    'tab',
    button('', '', () => this.open()),
  );

  constructor(
    private readonly host: Host,
    private readonly channel: string,
  ) {}

  private open(): void {
    const { log } = this.host;
    const { tools, log: reported, noLog } = texts();
    // map makes a new array, so reversing it leaves the log's own order alone. The last entry
    // comes first, which fits the prepend below.
    const list = block('log', ...log.entries.map(entryOf).reverse());
    list.dataset.empty = noLog;
    log.onEntry = (entry) => list.prepend(entryOf(entry));
    const panel = block(
      'cover',
      block(
        'popup tools',
        block('title', tools),
        this.channelRow(),
        this.switchRow('hasVideos'),
        this.switchRow('canSignIn'),
        this.switchRow('isLate'),
        block('row', reported),
        block('well', list),
        button('close', '', () => {
          // Without this, new entries would still be drawn into a list that is no longer on the
          // page.
          log.onEntry = () => {};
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
      // Starts from the present address, so its other parameters are kept.
      const address = new URL(location.href);
      address.searchParams.set('channel', choice.value);
      location.assign(address);
    });
    return block('row', texts().channel, choice);
  }

  private switchRow(name: 'hasVideos' | 'canSignIn' | 'isLate'): HTMLElement {
    const { switches } = this.host;
    const box = document.createElement('input');
    box.type = 'checkbox';
    box.checked = switches[name];
    // Written straight into the host's object: with isLate ticked, its delay becomes 6 × 1000 =
    // 6000 ms.
    box.addEventListener('change', () => {
      switches[name] = box.checked;
    });
    const row = document.createElement('label');
    row.className = 'row';
    row.append(texts()[name], box);
    return row;
  }
}

function entryOf({ time, service, call, data }: LogEntry): HTMLElement {
  const line = document.createElement('p');
  const when = document.createElement('time');
  when.textContent = new Date(time).toLocaleTimeString();
  const what = document.createElement('b');
  what.textContent = ` ${service} ${call} `;
  // append turns strings into text nodes, so markup within the data is shown as written.
  line.append(when, what, JSON.stringify(data));
  return line;
}
