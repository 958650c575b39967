import { type HttpAnswer, services } from '#engine/services/services';
import { type HttpCallback, type HttpExtras, HttpFailure, HttpTask } from './HttpTask';
import { Logger } from './Logger';

const usualHeaders = { 'Content-Type': 'application/x-www-form-urlencoded' };

const failures = {
  network: HttpFailure.Network,
  timeout: HttpFailure.Timeout,
  aborted: HttpFailure.Aborted,
};

/** Sends requests that belong to nobody. What a component asks for goes through its own `HttpMgr`. */
export class Http {
  static request(task: HttpTask): HttpTask {
    const { method, url, data: body, timeout, requestHeaders } = task;
    const headers = requestHeaders ? Object.fromEntries(requestHeaders) : usualHeaders;
    task.setActive(true);
    const abort = services.http.send({ method, url, headers, body, timeout }, (answer) =>
      task.finish(...resultOf(task, answer)),
    );
    task.xhr = { abort };
    return task;
  }

  static get(url: string, callback?: HttpCallback, ...extras: HttpExtras): HttpTask {
    return Http.request(new HttpTask('GET', url, callback, undefined, ...extras));
  }

  static post(url: string, data: string, callback?: HttpCallback, ...extras: HttpExtras): HttpTask {
    return Http.request(new HttpTask('POST', url, callback, data, ...extras));
  }
}

/** What the callback gets: whether it went well, and the answer's value or a failure. */
function resultOf({ encry }: HttpTask, answer: HttpAnswer): [boolean, unknown] {
  if ('failure' in answer) return [false, failures[answer.failure]];
  const { status, text } = answer;
  if (status < 200 || status >= 400) return [false, HttpFailure.Network];
  try {
    return [true, parse(encry.decode(text))];
  } catch {
    return [false, HttpFailure.Network];
  }
}

/** Some answers have a stray character in front of their JSON. */
function parse(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch (error) {
    // Its message would quote the answer, which may hold personal data.
    Logger.e('Http request err, ', (error as Error).name);
    return JSON.parse(text.slice(1));
  }
}
