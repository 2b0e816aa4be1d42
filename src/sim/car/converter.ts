import type { Sim } from "./record";

/** Stall speed that this engine reaches against its converter, rpm; `cheia`: with a spooled turbo. */
export function stallReal(_s: Sim, _cheia?: boolean): number {
  return 0;
}
