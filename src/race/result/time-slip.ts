/*
 * Builds the printed time slip of a run, row by row, from one `PassadaFeita`. `cupomDeTempo` sets
 * the order; the helpers return rows, or null or false where a row doesn't apply. Times go through
 * `segundos` and speeds through `velocidade`, so missing values and units look alike in most rows.
 * `velFinal` is shared with the banner, which keeps both on the same end speed.
 */
import { CORRIDAS, linhaCategoria, nomeNaLingua } from "../../rules";
import { type Corrida, seOnline, milhar, S, fmt2, fmt3 } from "../../core";
import { EMPINA, empinadaMaxCm, empinouSemBarra, SEM_TEMPO } from "../../sim";
import { CARS } from "../../catalogue";
import { el, type Filho } from "../../platform";
import { uVel, vel } from "../../shell";
import { type PassadaFeita, tenta } from "../run/finished-run";
import { nomeCurto } from "../entry/first-name";
import { listaSeg } from "../run/safety-check";
import type { Rival } from "../types";

/** Front lift from which the slip tells it, cm. */
const EMPINOU = 2;

/**
 * `class` is set after the spread, so `lt` is kept whatever the caller passes: `{ class: "tempo"
 * }` becomes `lt tempo`. Without a class, `trim` takes off the trailing space.
 */
export const linhaCupom = (rotulo: Filho, valor: Filho, atributos: Record<string, string> = {}): HTMLElement =>
  el(
    "div",
    { ...atributos, class: `lt ${atributos["class"] ?? ""}`.trim() },
    el("span", null, rotulo),
    el("b", null, valor),
  );

/** Time in seconds, or a dash. */
export const segundos = (t: number | null | undefined): string => (t && t < SEM_TEMPO ? `${fmt3(t)} s` : "—");

/**
 * `ms` is metres per second, not milliseconds; `vel` turns it into the player's unit.
 */
const velocidade = (ms: number): string => `${Math.round(vel(ms))} ${uVel()}`;

/** The end speed that slip and banner show, m/s. */
export const velFinal = ({ s, longa }: PassadaFeita): number => (longa && s.vFim) || s.vmax;

function cabecalho({ R, longa }: PassadaFeita): string {
  const onde = R.local === "pista" ? "AUTÓDROMO DE PEDRA ALTA" : "AV. INDUSTRIAL";
  return `${onde}${R.rolando ? " · ROLANDO" : ""}${longa ? " · 402 m" : " · 201 m"}${R.clima.chuva ? " · CHUVA" : ""}`;
}

const alerta = (texto: string): HTMLElement => el("p", { class: "pe-txt" }, texto);

/** Races outside any event. In those of the circuit and the story nobody is thrown out, and nobody is told so. */
const foraDeEvento = ({ tipo, local, online }: Corrida): boolean =>
  !!online || !!CORRIDAS[tipo].treino || (local === "rua" && ["racha", "revanche", "serie"].includes(tipo));

/** What an inspected run would be thrown out for. */
function alertas({ s, c, et, empFora, segFalta, segDq }: PassadaFeita): Filho {
  // Silent when the run was already thrown out, since the result says so itself, and inside
  // events, where this warning about practice would be out of place.
  if (segDq || !foraDeEvento(c)) return null;
  const subiu = `A frente subiu ${Math.round(empinadaMaxCm(s))} cm sem wheelie bar (o limite é ${EMPINA.limite} cm).`;
  const foraDoRanking = seOnline(" e fica fora do ranking online");
  const consequencia = c.online
    ? "No racha online a passada não vale tempo."
    : `No treino só avisa; em evento a passada não vale tempo${foraDoRanking}.`;
  // The two warnings are independent and may both appear. The `!` on `et` relies on `segFalta`
  // being empty whenever the run has no time.
  return [
    empFora && alerta(`${subiu} ${consequencia}`),
    segFalta.length > 0 &&
      alerta(
        `Para ${fmt3(et!)} s ${segFalta.length > 1 ? "faltam" : "falta"} ${listaSeg(segFalta)}. Vale no treino e na rua; em evento desclassifica${foraDoRanking}.`,
      ),
  ];
}

function reacao({ R, rt }: PassadaFeita): string {
  // A run without a start has no reaction to show, not even a foul, so this comes first. Below,
  // only `null` gives the dash: a reaction of exactly 0 still prints as a time.
  if (R.semLargada) return "—";
  return R.foul ? "QUEIMOU" : rt === null ? "—" : `${fmt3(rt)} s`;
}

function parciais(P: PassadaFeita): Filho {
  const { R, s, longa, et201, et } = P;
  const { t100, v100, v201 } = s;
  // The speed at 201 m is added on the long run only; on the short one that point is the finish,
  // and the end speed has its own row.
  const naPassagem = longa && v201 ? ` · ${velocidade(v201)}` : "";
  // A rolling start has no 60-foot time, so that row drops out. The `tempo` class marks the
  // finishing time: the 201 m row on a short run, the 402 m row on a long one.
  return [
    linhaCupom(R.rolando ? "Reação na buzina" : "Reação", reacao(P)),
    !R.rolando && linhaCupom("60 pés", segundos(s.t60)),
    linhaCupom("100 m", t100 ? `${segundos(t100)} · ${velocidade(v100 ?? 0)}` : "—"),
    linhaCupom("201 m", et201 ? segundos(et201) + naPassagem : "—", longa ? {} : { class: "tempo" }),
    longa && linhaCupom("402 m", segundos(et), { class: "tempo" }),
  ];
}

function margem({ c, et }: PassadaFeita): Filho {
  if (!c.bracket || et === null) return null;
  // Negative means quicker than the dial: 10.42 against a dial of 10.50 leaves -0.08 and is marked
  // ESTOUROU. Hitting the dial exactly leaves 0 and is not.
  const sobra = et - c.bracket.dial;
  return linhaCupom("Margem", `${sobra < 0 ? "ESTOUROU " : ""}${fmt3(sobra)} s`);
}

function empinada({ s }: PassadaFeita): Filho {
  const cm = empinadaMaxCm(s);
  if (cm < EMPINOU) return null;
  const texto = `${Math.round(cm)} cm`;
  const valor = empinouSemBarra(s)
    ? el("span", { class: "pe-txt" }, `${texto} (o limite é ${EMPINA.limite} cm)`)
    : texto;
  // The text is rounded to whole centimetres while the attribute keeps one decimal: 12.34 shows as
  // 12 cm and is stored as 12.3.
  return linhaCupom("Empinada máxima", valor, { "data-emp-max": cm.toFixed(1) });
}

/**
 * Ready-made texts in `etTxt` and `rtTxt` take precedence over the numbers. `reacao` here is the
 * rival's reaction time and hides the function of that name above.
 */
function doRival(rival: Rival, longa: boolean): Filho {
  const { et, et201, etTxt, rtTxt, reacao } = rival;
  const nome = nomeCurto(nomeNaLingua(rival));
  // `translate="no"` keeps browser translation away from the name, while the measure beside it may
  // be translated.
  const de = (medida: string): Filho => [el("span", { translate: "no" }, nome), ` ${medida}`];
  return [
    longa && linhaCupom(de("201 m"), et201 && et201 >= SEM_TEMPO ? "—" : `${fmt3(et201 ?? 0)} s`, { class: "outro" }),
    linhaCupom(de(longa ? "402 m" : "201 m"), etTxt || segundos(et), { class: "outro" }),
    linhaCupom(de("reação"), rtTxt || `${fmt3(reacao)} s`, { class: "outro" }),
  ];
}

/** A slip that comes out of the printer once, however often the interface is rebuilt around it. */
export function papelImpresso(classe: string, ...linhas: Filho[]): HTMLElement {
  // The class that starts the animation is removed when it ends. As the same element is put back
  // on each rebuild, it then has nothing left to replay.
  const papel = el(
    "div",
    { class: `timeslip imprime ${classe}`.trim(), onanimationend: () => papel.classList.remove("imprime") },
    linhas,
  );
  return papel;
}

/** The printed slip of a run. */
export function cupomDeTempo(P: PassadaFeita): HTMLElement {
  const { R, s, c, pico, ganhos, longa } = P;
  const { apelido, numero } = S.piloto;
  // Guarded on its own, so a failure here costs only the category row and not the whole slip.
  const categoria = tenta(() => linhaCategoria(s.id, s.b, s.t));
  return papelImpresso(
    "",
    el("h4", null, cabecalho(P)),
    linhaCupom("Piloto", `${apelido} #${numero}`),
    linhaCupom("Carro", CARS[s.id].nome),
    categoria !== null && linhaCupom("Categoria", categoria),
    alertas(P),
    c.bracket && linhaCupom("Tempo cravado", `${fmt2(c.bracket.dial)} s`),
    parciais(P),
    margem(P),
    linhaCupom("Vel. final", velocidade(velFinal(P))),
    empinada(P),
    pico !== null && linhaCupom("Giro máximo", `${milhar(pico)} rpm`, { "data-pico-giro": "" }),
    R.rival && doRival(R.rival, longa),
    el("p", { class: "veredito" }, P.linhaRes),
    ganhos.length > 0 &&
      el(
        "div",
        { class: "ganhos", style: { marginTop: ".2rem" } },
        ganhos.map((linha) => el("div", null, linha)),
      ),
  );
}
