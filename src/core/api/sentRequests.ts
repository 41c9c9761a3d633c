import { AuthHttpService, HttpService } from "../http/httpService";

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

/** The call and the body as JSON, for tables of expected requests. Absent fields do not travel. */
export function asText({ call, data }: SentRequest): string {
  return data === undefined ? call : `${call} ${JSON.stringify(data)}`;
}
