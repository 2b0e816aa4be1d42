/*
 * Feeds `linkDiscord` good and bad links through the shared configuration, which is emptied after
 * the test. An accepted link comes back trimmed, a refused one as an empty string.
 */
import { afterEach, expect, it } from "vitest";
import { RQ_CONFIG } from "../core";
import { linkDiscord } from "./community-link";

afterEach(() => {
  RQ_CONFIG.comunidade = { discord: "" };
});

it("only the chat service's invitations count as one", () => {
  // A trailing slash, plain http and a one-character code all fail.
  const casos: [string | undefined, boolean][] = [
    [" https://discord.gg/ronquel-br ", true],
    ["https://discord.com/invite/abc123", true],
    ["https://discord.gg/ronquel/", false],
    ["http://discord.gg/ronquel", false],
    ["https://discord.gg/a", false],
    ["https://discord.gg.exemplo.com/ronquel", false],
    ["https://exemplo.com/?https://discord.gg/ronquel", false],
    [undefined, false],
  ];
  for (const [discord, vale] of casos) {
    RQ_CONFIG.comunidade = { discord };
    expect(linkDiscord(), discord).toBe(vale ? discord!.trim() : "");
  }
});
