import { RQ_CONFIG } from "../core";

/** The invitation form of the community's chat service. */
const CONVITE = /^https:\/\/(discord\.gg|discord\.com\/invite)\/[a-z0-9-]{2,40}$/i;

/** Invitation to the community; "" when the build has none, or something else in its place. */
export function linkDiscord(): string {
  const link = (RQ_CONFIG.comunidade?.discord ?? "").trim();
  return CONVITE.test(link) ? link : "";
}
