export * from "./burst-hose";
export * from "./coolant";
export * from "./firewall-lines";
export * from "./oil-lines";
