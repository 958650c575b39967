import { Http } from './Http';
import { type HttpCallback, type HttpExtras, HttpTask } from './HttpTask';

/** The requests of one owner, which end with it. */
export class HttpMgr {
  _httpTasks = new Map<number, HttpTask>();

  request(task: HttpTask): HttpTask {
    this._httpTasks.set(task.id, task);
    return Http.request(task);
  }

  get(url: string, callback?: HttpCallback, ...extras: HttpExtras): HttpTask {
    return this.request(new HttpTask('GET', url, callback, undefined, ...extras));
  }

  post(url: string, data: string, callback?: HttpCallback, ...extras: HttpExtras): HttpTask {
    return this.request(new HttpTask('POST', url, callback, data, ...extras));
  }

  /** A running request reports its end before this returns; after that its callback is never called. */
  abort(id: number): void {
    const task = this._httpTasks.get(id);
    if (!task) return;
    this._httpTasks.delete(id);
    task.xhr?.abort();
    task.setActive(false);
  }

  abortAll(): void {
    for (const id of [...this._httpTasks.keys()]) this.abort(id);
  }
}
