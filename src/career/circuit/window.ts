import { CARS } from "../../catalogue";
import { mostraCaixa, abrir, janela, janelaArgs, protege, refresh, semDedo, textoCurto } from "../../shell";
import { brl, fmt1, fmt2, emFatias, ganchos, type Save, S } from "../../core";
import { $, el, type Filho, fill } from "../../platform";
import type { PassoGuia } from "../../city";
import { entrarCamp, entrarEvento, ATOS, vaiAoPasso } from "../../events";
import { faltaNoCarro } from "../../workshop";
import { nomePers } from "../../rules";
import { missaoPrincipal } from "../../story";
import { arEChao, foraDaDistancia, mediaReacao } from "../../race";
import { climaDoDia, SEM_TEMPO } from "../../sim";
import { tr } from "../../i18n";
import { chipDaChuva, entrarCircuito } from "./entry";
import { CIRC_SLOTS, type FaseCircuito, type FaseDeCorrida, FASES, faseDe } from "./phases";
import { premioCircuito } from "./prizes";
import { estrelasDe } from "./result";
import { fotoDoRival } from "./rival-pictures";
import { type PerfilRival, perfilChefe, perfilRival } from "./rivals";
import {
  chefeVencido,
  circFase,
  estrelasFase,
  faseAtual,
  faseLiberada,
  faseNoJogo,
  jaVenceuCirc,
  type Vaga,
  vitoriasFase,
} from "./standing";
import {
  chanceVitoria,
  rotuloChance,
  tempoDeleEmPartes,
  tempoDeleSabido,
  tempoDoCarroEmPartes,
  tempoSabido,
} from "./win-chance";

/** Id of the phase shown; other screens turn the window to a phase before they open it. */
export let circSel: string | null = null;
/** The game that it was chosen in: another one begins at its own phase. */
let doJogo: Save | null = null;
export const poeCircSel = (fase: string | null): void => {
  circSel = fase;
  doJogo = S;
};

const semMotor = (): boolean => faltaNoCarro(S.cur).includes("motor");

const faixa = (F: FaseCircuito): string => (F.tipo ? "Etapas" : `${fmt1(F.faixa[0])} → ${fmt1(F.faixa[1])} s`);

// ── the rail ──

function marca(F: FaseCircuito, i: number): HTMLElement {
  const vencido = chefeVencido(F);
  const sinal = vencido ? "✓" : faseLiberada(i) ? i + 1 : "🔒";
  return el("span", { class: vencido ? "circ-marca feita" : "circ-marca" }, sinal);
}

/** Races won there, which the tick of a beaten boss doesn't tell. */
function vitorias({ id }: FaseDeCorrida): HTMLElement {
  const n = vitoriasFase(id);
  return el(
    "span",
    { class: "circ-vitorias" },
    el("span", { class: "barra" }, el("i", { style: { width: `${(n / CIRC_SLOTS) * 100}%` } })),
    el("small", { class: "num" }, `${n}/${CIRC_SLOTS}`),
  );
}

/** Whose the tick is, where races are still to be won. */
const doChefe = (F: FaseDeCorrida): Filho =>
  chefeVencido(F) && vitoriasFase(F.id) < CIRC_SLOTS && el("small", null, "Chefe vencido");

function botaoDaFase(F: FaseCircuito, sel: FaseCircuito): HTMLElement {
  const i = FASES.indexOf(F);
  return el(
    "button",
    {
      class: faseLiberada(i) ? "linha circ-fase" : "linha circ-fase trancada",
      type: "button",
      "aria-pressed": String(F === sel),
      onclick: () => {
        poeCircSel(F.id);
        ganchos.somUi?.("mover");
        refresh();
      },
    },
    marca(F, i),
    el(
      "span",
      { class: "linha-txt" },
      el("b", null, F.nome),
      el("small", { class: "circ-sub" }, F.sub),
      !F.tipo && doChefe(F),
      el("small", { class: "circ-faixa" }, faixa(F)),
      !F.tipo && vitorias(F),
    ),
  );
}

// ── the chosen phase ──

let medindo = false;

const rivaisDa = (F: FaseDeCorrida): PerfilRival[] => {
  const chefe = perfilChefe(F);
  return [...Array.from({ length: CIRC_SLOTS }, (_, slot) => perfilRival(F, slot)), ...(chefe ? [chefe] : [])];
};

/** The chances of a phase take no time. */
const chancesSabidas = (F: FaseDeCorrida): boolean =>
  tempoSabido(F.local, F.dist) !== undefined && rivaisDa(F).every((r) => tempoDeleSabido(r, F.local, F.dist));

/** All that a phase's page tells of both cars: the band of its times is one over 201 m, also where the race is longer. */
function* medeChances(F: FaseDeCorrida): Generator<void> {
  // The car's own time is shown at once; the page then asks for the rest.
  if (tempoSabido(F.local) === undefined) {
    yield* tempoDoCarroEmPartes(F.local);
    return;
  }
  yield* tempoDoCarroEmPartes(F.local, null, F.dist);
  for (const r of rivaisDa(F)) yield* tempoDeleEmPartes(r, F.local, F.dist);
  // The card of a rival asks for it.
  const ar = arEChao(F, climaDoDia(S.dia));
  yield* tempoDoCarroEmPartes(F.local, ar, F.dist);
  for (const r of rivaisDa(F)) yield* tempoDeleEmPartes(r, F.local, F.dist, ar);
}

/** The car's time there; while it is worked out the window shows that, and then draws itself again. */
function tempoDoCarro(F: FaseDeCorrida): number | undefined {
  const sabido = tempoSabido(F.local);
  if (!medindo && !(sabido !== undefined && chancesSabidas(F))) {
    medindo = true;
    const pronto = (): void => {
      medindo = false;
    };
    emFatias(
      medeChances(F),
      () => {
        pronto();
        semDedo(() => janela === "circuito" && refresh());
      },
      { falhou: pronto, pressa: () => janela === "circuito" },
    );
  }
  return sabido;
}

const medidor = (nome: string, valor: string, nota: Filho, tom = ""): HTMLElement =>
  el(
    "div",
    { class: "circ-medidor" },
    el("span", null, nome, " ", el("b", { class: `num ${tom}`.trim() }, valor)),
    el("small", { class: "mut circ-nota" }, nota),
  );

function medidorDoCarro(F: FaseDeCorrida): HTMLElement {
  const [lenta, rapida] = F.faixa;
  const et = semMotor() ? null : tempoDoCarro(F);
  const valor =
    et === null ? "sem motor" : et === undefined ? "medindo…" : et < SEM_TEMPO ? `${fmt2(et)} s` : tr("quebra");
  const noSeco = climaDoDia(S.dia).chuva && " · no seco";
  const nota = [
    F.dist === 402
      ? `nos 201 m; a fase pede ${fmt1(lenta)} a ${fmt1(rapida)} s`
      : `a fase pede ${fmt1(lenta)} a ${fmt1(rapida)} s`,
    noSeco,
  ];
  return medidor("Seu carro", valor, nota, et && et <= lenta ? "ok-txt" : "");
}

/** The chances below count it: two cars of the same time are not yet even. */
const medidorDaReacao = (): HTMLElement => medidor("Sua reação", `${fmt2(mediaReacao())} s`, "conta na chance");

const cabeca = (F: FaseCircuito): HTMLElement =>
  el(
    "header",
    { class: "circ-cabeca" },
    el(
      "div",
      null,
      el("small", { class: "mut" }, `Fase ${FASES.indexOf(F) + 1} · ${F.sub}`),
      el("h3", null, F.nome, " ", !F.tipo && chipDaChuva(climaDoDia(S.dia))),
    ),
    !F.tipo && medidorDaReacao(),
    !F.tipo && F.insc > 0 && medidor("Inscrição", brl(F.insc), "por corrida"),
    !F.tipo && medidorDoCarro(F),
  );

function porQueTrancada(i: number): string {
  if (i === 0) return "Termine o Prólogo da história para liberar o Circuito.";
  const { minAto } = FASES[i];
  if (minAto !== undefined && S.ato < minAto) {
    return `Libera no ${ATOS[minAto]?.nome ?? `Ato ${minAto}`} da história.`;
  }
  return `Vença o chefe da fase ${i} (${FASES[i - 1].nome}) ou as cinco corridas dela.`;
}

/** Why the current car has no chance there at all, in two or three words. */
function naoCorre({ dist, local }: FaseDeCorrida): string | null {
  if (semMotor()) return "Sem motor";
  return foraDaDistancia(S.cur, dist, local) ? "Troque de carro" : null;
}

const chance = (r: PerfilRival, F: FaseDeCorrida): number | null =>
  !naoCorre(F) && chancesSabidas(F) ? chanceVitoria(r, F.local, null, F.dist) : null;

const porCento = (p: number): string => `${Math.round(p * 100)}%`;

function chipDaChance(r: PerfilRival, F: FaseDeCorrida): HTMLElement {
  const porque = naoCorre(F);
  if (porque) return el("span", { class: "chip pe" }, porque);
  const p = chance(r, F);
  if (p === null) return el("span", { class: "chip" }, "…");
  const [rotulo, tom] = rotuloChance(p);
  return el("span", { class: `chip ${tom}` }, `${rotulo} · ${porCento(p)}`);
}

function cartaoDoRival(F: FaseDeCorrida, slot: number, proxima: Vaga | null): HTMLElement {
  const r = perfilRival(F, slot);
  const estrelas = circFase(F.id).est[slot];
  return el(
    "button",
    {
      class: ["cartao circ-rival", estrelas > 0 && "vencida", slot === proxima && "proxima"].filter(Boolean).join(" "),
      type: "button",
      onclick: () => entrarCircuito(F.id, slot),
    },
    el("img", { class: "circ-rosto", src: r.avatar, alt: "" }),
    fotoDoRival(r),
    el(
      "span",
      { class: "circ-nome" },
      el("b", null, r.nome),
      el("small", null, `${CARS[r.car].nome}\u00a0· ${nomePers(r)}`),
    ),
    el("span", { class: "num circ-tempo" }, `≈ ${fmt2(r.etAlvo)} s`),
    el("span", { class: "circ-estrelas", "aria-label": `${estrelas} de 3 estrelas` }, estrelasDe(estrelas)),
    el("span", { class: "num circ-paga" }, brl(premioCircuito(F, slot))),
    el("span", { class: "passo-vai" }, "Correr ▶"),
    chipDaChance(r, F),
  );
}

/** `chama`: nothing is to be done before any race here. */
function acaoDoChefe(F: FaseDeCorrida, chama: boolean): HTMLElement {
  const { chefe } = F;
  const vencido = chefeVencido(F);
  const botao = (texto: string, aoTocar: () => void): HTMLElement =>
    el("button", { class: chama && !vencido ? "btn pri" : "btn", type: "button", onclick: aoTocar }, texto);
  if ("gerado" in chefe) {
    const p = chance(perfilChefe(F)!, F);
    const texto = p === null ? "Desafiar" : `Desafiar · ${porCento(p)} de chance`;
    return botao(texto, () => entrarCircuito(F.id, "chefe"));
  }
  if ("camp" in chefe) return botao(vencido ? "Correr de novo" : "Inscrever-se", () => entrarCamp(chefe.camp));
  if (Object.hasOwn(S.mis, chefe.missao) && S.mis[chefe.missao].estado !== "feita") {
    return botao("Desafiar", () => entrarEvento(chefe.ev));
  }
  return vencido ? el("span", { class: "chip ok" }, "Vencido") : el("span", { class: "chip" }, "Libera na história");
}

const caixaDoChefe = (F: FaseDeCorrida, chama: boolean): HTMLElement =>
  el(
    "section",
    { class: chefeVencido(F) ? "caixa circ-chefe vencido" : "caixa circ-chefe" },
    el("div", { class: "linha-txt" }, el("small", null, "Chefe da fase"), el("b", null, F.chefe.nome)),
    "gerado" in F.chefe && el("span", { class: "num circ-paga" }, brl(premioCircuito(F, "chefe"))),
    acaoDoChefe(F, chama),
  );

/** Of the races without a star the one whose driver the next step names, else the first; the boss counts on its own. */
function proximaCorrida(F: FaseDeCorrida, passo: PassoGuia | null): number | null {
  const abertas = Array.from({ length: CIRC_SLOTS }, (_, slot) => slot).filter((slot) => !jaVenceuCirc(F, slot));
  return abertas.find((slot) => passo?.txt.includes(perfilRival(F, slot).nome)) ?? abertas[0] ?? null;
}

const botaoDoPasso = ({ txt }: PassoGuia): HTMLElement =>
  el(
    "button",
    { class: "aviso circ-passo", type: "button", onclick: vaiAoPasso },
    el("span", { class: "chip al" }, "Próximo passo"),
    el("span", { class: "linha-txt" }, txt),
    el("span", { class: "passo-vai" }, "IR ▶"),
  );

function corridas(F: FaseDeCorrida): Filho {
  const passo = protege("circuito: próximo passo", () => ganchos.proximoPasso?.()) ?? null;
  // What the hub would do before any race here.
  const antes = passo?.obj === null ? null : passo;
  const proxima = proximaCorrida(F, passo);
  return [
    antes && botaoDoPasso(antes),
    el(
      "div",
      { class: "circ-rivais" },
      Array.from({ length: CIRC_SLOTS }, (_, slot) => cartaoDoRival(F, slot, proxima)),
    ),
    caixaDoChefe(F, !antes),
    el(
      "div",
      { class: "aviso" },
      el("span", { class: "chip" }, "Dica"),
      el("div", { class: "linha-txt" }, textoCurto(F.dica)),
    ),
    el(
      "p",
      { class: "mut circ-regra" },
      `Estrelas: ${estrelasFase(F.id)} de ${3 * CIRC_SLOTS}. ` +
        "★ vitória · ★ reação abaixo de 0,150 · ★ vitória com mais de 0,2 s de folga.",
    ),
  ];
}

function corpoDaFase(F: FaseCircuito): Filho {
  const i = FASES.indexOf(F);
  if (!faseLiberada(i)) {
    return el(
      "div",
      { class: "aviso" },
      el("span", { class: "chip" }, "Trancada"),
      el("span", null, porQueTrancada(i)),
    );
  }
  if (!F.tipo) return corridas(F);
  return [
    el("p", null, F.dica),
    el(
      "button",
      { class: "btn pri", type: "button", onclick: () => abrir("quadro", { filtro: "pista" }) },
      "Ver as etapas no Calendário",
    ),
  ];
}

/** An open phase that the main mission asks for: whoever comes for it needn't look for it. */
function faseDaMissao(): FaseCircuito | undefined {
  const m = missaoPrincipal();
  const pedidas = m?.obj.flatMap((o, i) =>
    (o.tipo === "circuito" || o.tipo === "chefe") && !S.mis[m.id]!.obj[i] ? o.fase : [],
  );
  return FASES.find(({ id }, i) => pedidas?.includes(id) && faseLiberada(i));
}

/** The career in phases: where the player stands, who waits there, and the way to the next one. */
export function renderCircuito(corpo: HTMLElement): void {
  // The hub's own button leads to what is to be done, not to where somebody looked last.
  const olhava = doJogo === S && !janelaArgs["daVez"] && faseDe(circSel);
  delete janelaArgs["daVez"];
  const F = olhava || faseDaMissao() || faseAtual();
  poeCircSel(F.id);
  mostraCaixa();
  fill(
    corpo,
    el(
      "nav",
      { class: "circ-trilho", "aria-label": "Fases" },
      FASES.filter(faseNoJogo).map((fase) => botaoDaFase(fase, F)),
    ),
    el("div", { class: "circ-corpo" }, cabeca(F), corpoDaFase(F)),
  );
  $("[aria-pressed=true]", corpo)?.scrollIntoView({ block: "nearest" });
}
