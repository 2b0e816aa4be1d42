/** Pages of the diamond window. */
export const ABAS_PREMIUM = {
  vip: "VIP",
  ganhar: "Ganhar grátis",
  estilo: "Exclusivos",
  vagas: "Vagas",
  conq: "Conquistas",
} as const;

export type AbaPremium = keyof typeof ABAS_PREMIUM;

/** The page shown last: the window opens on it again. */
export let premAba: AbaPremium = "ganhar";
export const poePremAba = (aba: AbaPremium): void => {
  premAba = aba;
};

export const ehAbaPremium = (v: unknown): v is AbaPremium => typeof v === "string" && Object.hasOwn(ABAS_PREMIUM, v);
