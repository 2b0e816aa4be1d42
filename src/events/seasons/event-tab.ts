/*
 * Draws the event that the player is in. `vistaEventoGc` puts a header and the row of phases on
 * top, then picks the body for the current phase from `CORPO`; most bodies have what there is to
 * see on one side and the buttons on the other. The buttons call the actions of the event, which
 * change it, save and redraw, so this view holds no state of its own. Where the inspection or the
 * rival's car isn't ready yet, a placeholder is drawn and the page is redrawn once the answer is
 * there.
 */
import { vistaDoCarro } from "../../art";
import { el, type Filho } from "../../platform";
import { emFatias, brl, fmt2, fmt3 } from "../../core";
import { salvar } from "../../save";
import { oa } from "../../characters";
import { abrir, janela, refresh, semDedo } from "../../shell";
import { comoNome } from "../player-name";
import { nomeDaRodada, proximaLutaGc, simulaRestoGc, tamanhoDaChave } from "./bracket";
import { desenhaChaveGc } from "./bracket-drawing";
import { podeTudoOuNada, tudoOuNadaGc } from "./double-or-nothing";
import {
  correrChaveGc,
  correrTomadaGc,
  correrTreinoGc,
  desistirEventoGc,
  fecharTomadaGc,
  irTomadaGc,
  MAX_TOMADAS,
  MAX_TREINOS,
  passarVistoriaGc,
  tituloComClasse,
} from "./event-actions";
import { classificacaoGc, type LinhaQuali, nomePilotoGc, pilotoGc, SEM_TEMPO_GC } from "./field";
import { vistoriaAgora } from "./inspection";
import { moldesEmPartes, temMoldes } from "./moulds";
import { aviso_, botaoGc, chipGc } from "./notice";
import { podioGc } from "./podium";
import { pontosGc } from "./prizes";
import { rivalCorridaGc } from "./race-ticket";
import { encerrarGc, premioFinalGc } from "./result";
import { EU_GC, type EventoGc, type FaseGc, type InscritoGc, type PassadaGc } from "./season-record";
import { classeGc, defGc, ehJuizo } from "./season-tables";

/**
 * The order matters: `fases` numbers the chips by it and takes everything before the current phase
 * as done.
 */
export const FASES_GC: readonly FaseGc[] = ["vistoria", "treino", "tomada", "chave", "fim"];
export const NOME_FASE_GC: Readonly<Record<FaseGc, string>> = {
  vistoria: "Vistoria",
  treino: "Treino livre",
  tomada: "Tomada de tempo",
  chave: "Chave",
  fim: "Final e premiação",
};

/** Rounds that the last night is made of. */
const NOITE_DE_FINAIS = 2;

/** Where the weekend of the Juízo Final stands. */
export function diaJuizoGc({ fase, r, rod }: EventoGc): string {
  if (fase === "vistoria" || fase === "treino") return "Sexta";
  if (fase === "tomada") return "Sábado";
  // With 16 in the bracket there are 4 rounds, so rounds 0 and 1 are still Saturday night and
  // round 2, the semifinal, opens Sunday. A bracket of 4 has only 2 rounds and starts on Sunday.
  // The phase "fim" is Sunday too.
  const cedo = fase === "chave" && r < (rod?.length ?? 0) - NOITE_DE_FINAIS;
  return cedo ? "Sábado à noite" : "Domingo · noite de finais";
}

/**
 * Slow work may end after the player has opened another screen, which must not be redrawn for it.
 */
const redesenha = (): void => {
  if (janela === "campeonatos") refresh();
};

function topo(ev: EventoGc): HTMLElement {
  const d = defGc(ev.id);
  const indice = ev.indice === null ? "" : ` · índice ${fmt2(ev.indice)} s`;
  // Events without a shared pot have no adhesion to speak of and just say that the player is
  // entered.
  const adesao = !d?.adesao ? oa("Inscrito", "Inscrita") : ev.adere ? "Com adesão" : "Sem adesão";
  return el(
    "header",
    { class: "gc-topo" },
    el("b", null, tituloComClasse(ev)),
    chipGc(`${ev.dist} m${indice}`),
    chipGc(classeGc(ev.cat).pro ? "Árvore Pro (0,4 s)" : "Árvore sequencial (0,5 s)"),
    d && ehJuizo(d) && chipGc(diaJuizoGc(ev), "pe"),
    chipGc(adesao),
  );
}

function fases({ fase }: EventoGc): HTMLElement {
  // In "tomada", index 2, the first two chips are "ok", the third is "tb" and the last two stay
  // plain.
  const agora = FASES_GC.indexOf(fase);
  return el(
    "div",
    { class: "gc-fases" },
    FASES_GC.map((f, i) => chipGc(`${i + 1}. ${NOME_FASE_GC[f]}`, i === agora ? "tb" : i < agora ? "ok" : "")),
  );
}

/** What there is to see, and what one can do about it. */
const duas = (ver: Filho, fazer: Filho, fim = false): HTMLElement =>
  el(
    "div",
    { class: fim ? "gc-duas fim" : "gc-duas" },
    el("section", { class: "pilha" }, ver),
    el("aside", { class: "gc-lado" }, fazer),
  );

function vistoria(ev: EventoGc): HTMLElement {
  const itens = vistoriaAgora(ev, redesenha);
  // A pending answer counts as not passed, so the button stays off until the items are there. The
  // way to the workshop needs an answer as well, and opens at the category of the first failing
  // item.
  const passa = !!itens?.every(({ ok }) => ok);
  return duas(
    [
      el("h3", null, "Vistoria técnica"),
      itens?.map(({ item, ok, txt }) => aviso_(item, ok ? "ok" : "pe", txt)) ??
        el("p", { class: "mut carregando" }, "Os fiscais estão olhando o carro…"),
    ],
    [
      botaoGc("Passar na vistoria", passarVistoriaGc, { id: "gc-vistoria", pri: true, off: !passa }),
      itens &&
        !passa &&
        botaoGc("Ir para a Oficina", () => abrir("oficina", { sel: itens.find(({ ok }) => !ok)?.cat })),
      botaoGc("Desistir do evento", desistirEventoGc),
      el(
        "p",
        { class: "mut" },
        "A inscrição vale enquanto o evento estiver aberto. A cada passada o carro é conferido de novo.",
      ),
    ],
  );
}

const MOTIVO_TREINO: Readonly<Record<string, string>> = { queimou: "Queimou", quebrou: "Quebrou" };

function passada(p: PassadaGc, i: number): HTMLElement {
  const chip = `${i + 1}ª`;
  // A run without a time carries `motivo` instead. Reasons outside the table are shown as they
  // were stored.
  if ("motivo" in p) return aviso_(chip, "pe", MOTIVO_TREINO[p.motivo] ?? p.motivo);
  return aviso_(chip, "ok", `${fmt3(p.et)} s${p.rt === null ? "" : ` · reação ${fmt3(p.rt)}`}`);
}

const passadas = (feitas: readonly PassadaGc[], nenhuma: string): Filho =>
  feitas.length ? feitas.map(passada) : el("p", { class: "mut" }, nenhuma);

/**
 * Practice is optional: the button to the qualifying is there from the start, and after the last
 * run it is the only one left.
 */
function treino({ treinos }: EventoGc): HTMLElement {
  const outra = `Passada de treino ${treinos.length + 1}/${MAX_TREINOS}`;
  return duas(
    [
      el("h3", null, "Treino livre"),
      passadas(treinos, `Até ${MAX_TREINOS} passadas para acertar o carro. Não vale nada (nem dá prêmio).`),
    ],
    [
      treinos.length < MAX_TREINOS && botaoGc(outra, correrTreinoGc, { id: "gc-treino" }),
      botaoGc("Ir para a tomada de tempo ▶", irTomadaGc, { id: "gc-ir-tomada", pri: true }),
    ],
  );
}

/**
 * `SEM_TEMPO_GC` is the mark of a driver without a valid time; from it upwards a dash stands in
 * for the number.
 */
const tempoOuNada = (et: number): string => (et < SEM_TEMPO_GC ? fmt3(et) : "—");

const linhaQuali = ({ nome, et, eu }: LinhaQuali, passa: boolean): HTMLElement =>
  el(
    "li",
    { class: [eu && "eu", passa && "passa"].filter(Boolean).join(" ") },
    el("span", comoNome(!!eu), nome),
    el("b", null, tempoOuNada(et)),
  );

function tomada(ev: EventoGc): HTMLElement {
  const { tomadas } = ev;
  // The list shows four places beyond the cut but at least 12: a bracket of 8 gives 12 rows, one
  // of 16 gives 20. The first `n` are marked as passing by their place alone, and the heading
  // still counts the whole field.
  const n = tamanhoDaChave(ev);
  const tabela = classificacaoGc(ev);
  // While runs are left, running again is the main button and closing the session the lesser one;
  // after the third run only closing remains and becomes the main one. Closing isn't offered
  // before the first run.
  const faltam = tomadas.length < MAX_TOMADAS;
  const noIndice = ev.indice === null ? "" : ", quebrou o índice";
  return duas(
    [
      el("h3", null, `Classificação parcial (${tabela.length} inscritos)`),
      el(
        "ol",
        { class: "gc-lista" },
        tabela.slice(0, Math.max(n + 4, 12)).map((linha, i) => linhaQuali(linha, i < n)),
      ),
    ],
    [
      el("h3", null, "Suas passadas"),
      passadas(tomadas, "Nenhuma passada ainda."),
      faltam && botaoGc(`Fazer a ${tomadas.length + 1}ª passada`, correrTomadaGc, { id: "gc-tomada", pri: true }),
      tomadas.length > 0 &&
        botaoGc(faltam ? "Encerrar a tomada" : "Ver a chave", fecharTomadaGc, { id: "gc-fechar-tomada", pri: !faltam }),
      el(
        "p",
        { class: "mut" },
        `Vale o melhor tempo de pista (sem a reação). Os ${n} melhores vão para a chave. ` +
          `Queimou, quebrou${noIndice} ou faltou item de segurança: a passada não conta.`,
      ),
    ],
  );
}

/** The car across the track; after the page was loaded anew it is worked out first. */
function carroDoOutro(ev: EventoGc, op: InscritoGc): Filho {
  // Without the cars of the class, an empty box keeps the place while they are worked out; the
  // redraw that follows comes back here and finds them.
  const p = pilotoGc(ev, op);
  if (!p) return null;
  if (!temMoldes(ev.cat)) {
    emFatias(moldesEmPartes(ev.cat), () => semDedo(redesenha));
    return el("div", { class: "gc-carro" });
  }
  const { car, b } = rivalCorridaGc(ev, p);
  return el("div", { class: "gc-carro" }, vistaDoCarro(car, b));
}

function proxima(ev: EventoGc, op: InscritoGc): Filho {
  // With an index, a run under it loses. `corre` in the bracket module follows the same rule for
  // the other drivers by scoring such a run as 50 plus its time.
  const regra = ev.indice === null ? "vence o menor tempo total (reação + pista)" : "quem quebrar o índice perde";
  return [
    carroDoOutro(ev, op),
    botaoGc(`Correr contra ${nomePilotoGc(ev, op)} ▶`, correrChaveGc, { id: "gc-correr-chave", pri: true }),
    el("p", { class: "mut" }, `${nomeDaRodada(ev)} · ${regra}`),
  ];
}

function restoDaChave(ev: EventoGc): HTMLElement {
  // Needed when the bracket has no result and no heat for the player either. `simulaRestoGc` only
  // changes the event, so it has to be saved before the redraw.
  const vai = (): void => {
    simulaRestoGc(ev);
    salvar();
    refresh();
  };
  return botaoGc("Ver o resto da chave", vai, { pri: true });
}

/** Places that a cup is given for. */
const NO_PODIO = 3;

function resultado(ev: EventoGc, ordem: readonly InscritoGc[]): Filho {
  const d = defGc(ev.id);
  const premio = premioFinalGc(ev);
  // Null until the stake is settled, and then nothing is added to the line; any settled value but
  // "ganhou" reads as lost.
  const aposta = ev.tudo && (ev.tudo === "ganhou" ? " (dobrado no tudo ou nada)" : " (perdido no tudo ou nada)");
  // In an event with points each row shows what its place earns, which also depends on having been
  // seeded in the bracket. In the others only the first row gets a label, worded for the player's
  // gender when it is the player's.
  const vale = (k: InscritoGc, i: number): string => {
    if (d?.pontos) return `+${pontosGc(d, i, !!ev.seeds?.includes(k))} pts`;
    if (i) return "";
    return k === EU_GC ? oa("campeão", "campeã") : "campeão";
  };
  // `ordem` starts with the champion at index 0, so the place is the index plus one.
  const lugar = ordem.indexOf(EU_GC) + 1;
  return [
    lugar <= NO_PODIO && podioGc(ev, lugar),
    el("h3", null, "Resultado e premiação"),
    el("b", { class: "gc-voce" }, `Você: ${lugar}º${premio ? ` · ${brl(premio)}` : ""}${aposta ?? ""}`),
    podeTudoOuNada(ev) && botaoGc(`Tudo ou nada (${brl(2 * ev.premios!.eu)})`, tudoOuNadaGc, { id: "gc-tudo" }),
    botaoGc(premio ? "Receber e voltar" : "Voltar", () => encerrarGc(ev.tudo), { id: "gc-receber", pri: true }),
    ev.premios?.linhas.map((texto) => el("p", { class: "mut" }, texto)),
    el(
      "ol",
      { class: "gc-lista" },
      ordem
        .slice(0, Math.max(8, tamanhoDaChave(ev)))
        .map((k, i) =>
          el(
            "li",
            { class: k === EU_GC && "eu" },
            el("span", comoNome(k === EU_GC), nomePilotoGc(ev, k)),
            el("b", null, vale(k, i)),
          ),
        ),
    ),
  ];
}

function chave(ev: EventoGc): HTMLElement {
  const luta = proximaLutaGc(ev);
  // The result comes first, as a finished event has no pending heat. Without one, the side shows
  // the next opponent, or else the button that plays the bracket out.
  return duas(
    desenhaChaveGc(ev),
    ev.resultado ? resultado(ev, ev.resultado) : luta ? proxima(ev, luta.op) : restoDaChave(ev),
    !!ev.resultado,
  );
}

/**
 * The bracket view also serves the phase "fim", where it shows the result beside the finished
 * bracket.
 */
const CORPO: Readonly<Record<FaseGc, (ev: EventoGc) => HTMLElement>> = { vistoria, treino, tomada, chave, fim: chave };

/** The event that the player is in: its phase, and the next thing to do. */
export function vistaEventoGc(ev: EventoGc): HTMLElement {
  // The event's extra text is only shown up to the qualifying; from the bracket on it is left out.
  const naChave = ev.fase === "chave" || ev.fase === "fim";
  const texto = !naChave && defGc(ev.id)?.extraTxt;
  // Every run begins with the inspection: its answer is there by then.
  if (ev.fase !== "vistoria" && !ev.resultado) vistoriaAgora(ev);
  return el(
    "div",
    { class: "gc-evento" },
    topo(ev),
    fases(ev),
    CORPO[ev.fase](ev),
    texto && el("p", { class: "mut gc-pe" }, texto),
  );
}
