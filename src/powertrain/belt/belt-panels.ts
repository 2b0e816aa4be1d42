import { CAT_NOME, CORREIA_DENTADA, part } from "../../catalogue";
import { type Build, ganchos, milhar, type Tune, brl, fmt2 } from "../../core";
import { el } from "../../platform";
import { baixaCorte, condDe, liberadaNv, salvar } from "../../save";
import { barraCond, refresh } from "../../shell";
import type { ContextoOficina } from "../workshop-context";
import type { AvisoPre, SaidaDoAviso } from "../hooks";
import { caixaDePainel, linhaDeAviso, paragrafo } from "../panel-rows";
import { corteParaCorreia, giroCorreia, temCorreia } from "../../sim";

/** Condition under which a belt is worth a warning, %. */
const GASTA = 35;

/** What a setup loses against that of today in the race at hand, s. */
type Custa = (t: Tune) => number;

/** Less isn't worth a word, s. */
const POUCO = 0.02;

/** A belt that takes the engine's speed costs no time; the limiter is lowered on the spot, and may cost some. */
function saidaDaCorreia(car: string, b: Build, t: Tune, custa?: Custa): SaidaDoAviso {
  const aguenta = CORREIA_DENTADA.niveis.find(({ giro }) => giro >= corteParaCorreia(car, b, t));
  const peca = aguenta && part("correia", aguenta.id);
  const baixo = structuredClone(t);
  const corte = milhar(baixaCorte(car, b, baixo) ?? t.limiter);
  const perde = custa?.(baixo) ?? 0;
  return {
    nota:
      peca && liberadaNv("correia", peca)
        ? `${peca.nome} (${brl(peca.preco)}) aguenta: Oficina, Motor, ${CAT_NOME["correia"]}.`
        : undefined,
    t:
      perde > POUCO
        ? `Baixar o corte para ${corte} rpm (perde ≈ ${fmt2(perde)} s)`
        : `Baixar o corte para ${corte} rpm`,
    fn: () => {
      baixaCorte(car, b, t);
      salvar();
      ganchos.somUi?.("ok");
      refresh();
    },
  };
}

/** The engine may turn faster than its belt takes; null while it doesn't. */
export function correiaNoLimite(car: string, b: Build, t: Tune): string | null {
  if (!temCorreia(car, b)) return null;
  const corte = corteParaCorreia(car, b, t);
  const giro = giroCorreia(car, b);
  return corte > giro
    ? `O corte de giro (${milhar(corte)} rpm) passa do que a correia dentada montada aguenta (${milhar(giro)} rpm). Acima disso ela gasta rápido e, se arrebentar, as válvulas batem nos pistões.`
    : null;
}

/** What the card before a race says of the belt. */
export function avisosCorreia(car: string, b: Build, t: Tune, custa?: Custa): AvisoPre[] {
  if (!temCorreia(car, b)) return [];
  const cond = condDe(car, "correia");
  const avisos: AvisoPre[] = [];
  const limite = correiaNoLimite(car, b, t);
  if (limite) avisos.push(["pe", limite, saidaDaCorreia(car, b, t, custa)]);
  if (cond < GASTA) {
    avisos.push([
      "al",
      `Correia dentada com ${Math.round(cond)}%: se arrebentar, as válvulas batem nos pistões. A revisão troca.`,
    ]);
  }
  return avisos;
}

function comoEstaACorreia(passa: boolean, cond: number): [rotulo: string, nivel: "pe" | "al" | "ok", texto: string] {
  if (passa) {
    return [
      "Perigo",
      "pe",
      "O motor gira acima do que esta correia aguenta: ela gasta rápido e, se arrebentar, as válvulas batem nos pistões. Use uma correia que aguente mais giro ou baixe o corte.",
    ];
  }
  return cond < GASTA
    ? [
        "Gasta",
        "al",
        "A correia está no fim: se arrebentar, as válvulas batem nos pistões. A revisão troca por uma nova.",
      ]
    : ["Ok", "ok", "Dentro do giro dela a correia dura centenas de passadas. A revisão troca por uma nova."];
}

/** The belt in the workshop: its speed against the engine's, and its condition. */
export function caixaCorreia({ id, b, t }: ContextoOficina): HTMLElement {
  const corte = corteParaCorreia(id, b, t);
  const giro = giroCorreia(id, b);
  const cond = condDe(id, "correia");
  return caixaDePainel(
    "Correia dentada",
    paragrafo(`A correia montada aguenta ${milhar(giro)} rpm. O corte de giro do motor está em ${milhar(corte)} rpm.`),
    el(
      "div",
      { class: "fila" },
      el("span", null, "Condição da correia"),
      barraCond(cond),
      el("span", { class: "num" }, `${Math.round(cond)}%`),
    ),
    linhaDeAviso(...comoEstaACorreia(corte > giro, cond)),
  );
}
