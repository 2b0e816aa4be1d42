import { ehRegistro } from "../../core/kinds";
import { el, hexRgb } from "../../platform";
import { primeiros } from "../account/typed-texts";
import { ehConta } from "../window/drivers-times";
import { DESENHOS } from "./emblems";

/** What everybody may see of a team. */
export interface Equipe {
  id: string | null;
  sigla: string;
  cor1: string;
  cor2: string;
  emblema: string;
  nome: string | null;
}

export const COR1 = "#ff8c00";
export const COR2 = "#111111";

const cor = (v: unknown, senao: string): string =>
  typeof v === "string" && /^#[0-9a-f]{6}$/i.test(v) ? v.toLowerCase() : senao;

/** A team out of any row of the server; null for what is none. */
export function limpa(x: unknown): Equipe | null {
  if (!ehRegistro(x) || typeof x["sigla"] !== "string" || !/^[A-Z0-9]{2,4}$/.test(x["sigla"])) return null;
  const { emblema, nome } = x;
  return {
    id: [x["id"], x["equipe_id"]].find(ehConta) ?? null,
    sigla: x["sigla"],
    cor1: cor(x["cor1"], COR1),
    cor2: cor(x["cor2"], COR2),
    emblema: typeof emblema === "string" && Object.hasOwn(DESENHOS, emblema) ? emblema : "raio",
    nome: typeof nome === "string" ? primeiros(nome, 24) : null,
  };
}

/** 0 to 1. */
export function luz(hex: string): number {
  const [r, v, a] = hexRgb(hex);
  return (0.299 * r + 0.587 * v + 0.114 * a) / 255;
}

/** The team's letters in its colours; null for what is no team. */
export function tag(equipe: unknown, classe = ""): HTMLElement | null {
  const eq = limpa(equipe);
  if (!eq) return null;
  return el(
    "span",
    {
      class: `eq-tag ${classe}`.trim(),
      title: `Equipe ${eq.nome || eq.sigla}`,
      style: { background: eq.cor1, color: luz(eq.cor1) > 0.55 ? "#111" : "#fff", "--anel": eq.cor2 },
    },
    // A team may be called HOJE.
    el("span", { translate: "no" }, eq.sigla),
  );
}
