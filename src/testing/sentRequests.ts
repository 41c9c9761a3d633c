import { AuthHttpService, HttpService } from "../core/http/httpService";

interface SentRequest {
  /** The verb and the path under the API's base address. */
  call: string;
  data: unknown;
  headers: Record<string, string>;
}

/** For tests of the services: a client that sends nothing, and the list of what it was asked to send. */
export function sentRequests(answer: unknown = null) {
  const sent: SentRequest[] = [];
  const client = {
    request: async ({ method, url, data, headers }: Record<string, unknown>) => {
      sent.push({ call: `${method} ${url}`, data, headers } as SentRequest);
      return { status: 200, data: answer };
    },
  };
  const plainHttp = new HttpService(client as unknown as ConstructorParameters<typeof HttpService>[0], "");
  return { sent, plainHttp, http: new AuthHttpService(plainHttp) };
}

/**
 * What a call sends: verb, path and the body as JSON, without absent fields. The answer is empty,
 * which some services refuse, and of no interest here.
 */
export async function requestsOf(call: (http: AuthHttpService) => Promise<unknown>): Promise<string[]> {
  const { sent, http } = sentRequests();
  await Promise.allSettled([call(http)]);
  return sent.map(({ call, data }) => (data === undefined ? call : `${call} ${JSON.stringify(data)}`));
}
