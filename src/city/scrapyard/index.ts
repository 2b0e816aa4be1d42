export * from "./scrapyard";
