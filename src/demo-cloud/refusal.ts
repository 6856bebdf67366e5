import type { CloudRefusal } from "@/core/sdk/operations";

/** A failed request in the form in which the cloud's Android module reports it. */
export class RequestError extends Error {
  readonly userInfo: CloudRefusal;

  constructor(userInfo: CloudRefusal) {
    super(userInfo.description ?? "The request failed");
    this.name = "RequestError";
    this.userInfo = userInfo;
  }
}

/** For requests that the cloud understands and turns down. */
export function refuse(description: string, statusCode?: number, status = 400): never {
  throw new RequestError({ status, description, ...(statusCode !== undefined && { statusCode }) });
}

export function notFound(what: string): never {
  refuse(`The cloud has no such ${what}`, undefined, 404);
}
