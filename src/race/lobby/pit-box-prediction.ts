import { type Build, type Corrida, type Tune, fmt3 } from "../../core";
import { el, type Filho, fill } from "../../platform";
import { motivoSemBarra, textoPrevisaoEmpinada, ajudaAcerto } from "../../save";
import { uVel, vel } from "../../shell";
import { LEN, type PrevisaoET } from "../../sim";
import { previsaoDaCorrida } from "../entry/predicted-run";
import { tendenciaBox, textoTendencia } from "./setup-trend";
import { distDe } from "../entry/ticket";

const chip = (texto: string, tipo = ""): HTMLElement => el("span", { class: `chip ${tipo}`.trim() }, texto);

const COR = { mesmo: "", ganha: "ok", perde: "al", igual: "" };

function textoPrevisao(p: PrevisaoET, dist: number): string {
  const longa = dist > LEN;
  const trechos = [`60 pés ${fmt3(p.t60)} s`, `201 m ${fmt3(p.et)} s`];
  if (longa) trechos.push(`402 m ${fmt3(p.etFim)} s`);
  trechos.push(`${Math.round(vel(longa ? p.vFim : p.vmax))} ${uVel()}`);
  return trechos.join(" · ");
}

/** What the box tells of a setup: its times, only the trend, or nothing, as the difficulty has it. */
export function previsaoDoBox(
  car: string,
  b: Build,
  t: Tune,
  c: Corrida | null,
): { bloco: HTMLElement | null; atualiza(): void } {
  const ajuda = ajudaAcerto();
  if (ajuda === "nada") return { bloco: null, atualiza() {} };
  const local = c?.local ?? "pista";
  const dist = distDe(c);
  const bloco = el("div", { class: "previsao", role: "status" });

  const tendencia = (fora: boolean): Filho => {
    if (fora) return [chip("Tendência", "pe"), el("span", null, "sem tempo: empina além do limite")];
    const r = tendenciaBox(car, b, t, local, dist);
    return [chip("Tendência", COR[r.k]), el("span", null, textoTendencia(r))];
  };
  const numeros = (p: PrevisaoET, fora: boolean): Filho => {
    if (!fora) return [chip("Previsão"), el("span", { class: "num" }, textoPrevisao(p, dist))];
    const remedio = motivoSemBarra(car, b)
      ? "Nesta categoria a barra é proibida: segure a frente no acerto."
      : "Monte a wheelie bar ou segure a frente no acerto.";
    return [
      chip("Previsão", "pe"),
      el("span", null, el("b", { class: "pe-txt" }, textoPrevisaoEmpinada(p)), el("br"), remedio),
    ];
  };
  return {
    bloco,
    atualiza() {
      const p = previsaoDaCorrida(car, b, t, local, dist);
      const fora = local === "pista" && p.empFora;
      fill(bloco, ajuda === "tudo" ? numeros(p, fora) : tendencia(fora));
    },
  };
}
