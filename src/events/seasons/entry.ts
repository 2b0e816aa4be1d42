/*
 * Takes the player from the calendar into an event: it checks that entry is possible, shows the
 * costs in a dialog, then builds the event and charges for it. The slow work on the field starts
 * before the dialog opens and travels as a promise to whichever button is pressed. Since that wait
 * may be long, `monta` checks the page, the event, the money and the car again before it commits.
 * Building comes before paying, so a failure on the way costs the player nothing.
 */
import { CARS } from "../../catalogue";
import { el, type Filho } from "../../platform";
import { emFatias, S, RQErro, brl } from "../../core";
import { pagar, categoriaCarro } from "../../save";
import { abrir, daqui, modal, semDedo, toast } from "../../shell";
import { montarEventoGc, preparaCampoGc } from "./field";
import { vistoriaAgora } from "./inspection";
import { avisaEnquanto } from "./notice";
import { comDif, premioJuizo } from "./prizes";
import { catNoEvento, chaveEvGc, situacaoGc } from "./season-days";
import { gcSave } from "./season-record";
import { type CatGc, classeGc, defGc, ehJuizo, type EventoDoAno, nomeCatGc, taxaGc } from "./season-tables";
import { poeAbaGc } from "./tabs";
import { enumera } from "../../i18n";

function vaiAoEvento(): void {
  poeAbaGc("evento");
  abrir("campeonatos");
}

/**
 * The extra from the organisers goes through `comDif`, so the sum shown follows the difficulty
 * like the other prizes; the adhesion fee is shown as it stands in the table.
 */
function sobreOPote({ dobra }: EventoDoAno, { nome, adesao, extra }: ReturnType<typeof classeGc>): string {
  const mais = extra ? ` (a organização põe mais ${brl(comDif(extra))} no Pro Mod)` : "";
  return (
    `Premiação por adesão: quem adere paga mais ${brl(adesao)} e entra na divisão. Tudo o que for arrecadado na ` +
    `${nome} vai para o campeão da categoria entre quem aderiu${mais}${dobra ? "; no Fest a Sprintol dobra o arrecadado" : ""}.`
  );
}

function textos(d: EventoDoAno, cat: CatGc): Filho {
  const C = classeGc(cat);
  const taxa = taxaGc(d, cat);
  const porIndice = C.indice ? " (por índice)" : "";
  // Indexes 0, 1 and 2 are champion, runner-up and semifinalist. They are worked out for every
  // event but shown only for the Juízo Final.
  const [campeao, vice, semi] = [0, 1, 2].map((i) => brl(premioJuizo(C, i)));
  return [
    el("p", null, `${CARS[S.cur].nome} na ${C.nome}, nos ${C.dist} m${porIndice}. Taxa de inscrição de ${brl(taxa)}.`),
    d.adesao && el("p", null, sobreOPote(d, C)),
    ehJuizo(d) && el("p", null, `Prêmio do campeão: ${campeao} (vice ${vice}, semifinal ${semi}).`),
    d.premioX && el("p", null, `Prêmio do campeão: ${brl(comDif(taxa * d.premioX))}.`),
    el(
      "p",
      { class: "mut" },
      `Depois: vistoria, treino livre, tomada de tempo (até 3 passadas) e a chave de ${d.chave} com ${d.inscritos} inscritos.`,
    ),
  ];
}

/** What the inspection will find, told before anybody pays. */
function avisoDaVistoria(cat: CatGc): HTMLElement {
  const aviso = el("p", { class: "pe-txt", role: "status" });
  // `mostra` hands itself over as the callback, so the text can be filled in once a pending answer
  // arrives. Until then, and when every item passes, the paragraph stays empty. Only the first
  // failing item is named.
  const mostra = (): void => {
    const falta = vistoriaAgora({ cat, dist: classeGc(cat).dist }, mostra)?.find(({ ok }) => !ok);
    if (falta) aviso.textContent = `Hoje o carro não passa na vistoria. ${falta.txt}`;
  };
  mostra();
  return aviso;
}

/** What the field needs is worked out while the player reads about the event: the time index, null without one. */
const preparaEvento = (cat: CatGc): Promise<number | null> =>
  new Promise((pronto, falhou) =>
    emFatias(preparaCampoGc(cat), pronto, {
      // Turns a failed calculation into a rejection, which `monta` meets at its `await` and
      // reports before any money moves.
      falhou: () => falhou(new Error("campo sem carros")),
      pressa: () => true,
    }),
  );

/** Enters the event. Whoever pays has the field, and nobody pays for one that doesn't come. */
async function monta(ano: number, d: EventoDoAno, cat: CatGc, adere: boolean, campo: Promise<number | null>) {
  // A fee of 500 with an adhesion of 300 needs 800 in hand; without adhesion, 500 is enough.
  const total = taxaGc(d, cat) + (adere ? classeGc(cat).adesao : 0);
  if (S.money < total) {
    toast("Dinheiro insuficiente", "pe");
    return;
  }
  // Taken before the first `await`, so that it stands for the page the player was on when pressing
  // the button.
  const aqui = daqui();
  const para = avisaEnquanto("Montando o evento: inscritos e vistoria dos adversários…");
  try {
    const indice = await campo;
    await new Promise<void>(semDedo);
    // Meanwhile the player may have gone elsewhere, spent the money or changed the car.
    if (!aqui() || gcSave()!.ev || situacaoGc(ano, d) !== "aberto") return;
    // The price and class agreed to no longer hold, so the offer is made again from the start with
    // the current car instead of charging for something else.
    if (S.money < total || catNoEvento(d) !== cat) {
      inscreverGc(ano, d.id);
      return;
    }
    // Has to stay ahead of `pagar`: if this throws, control goes to the `catch` and the fee is
    // never taken.
    montarEventoGc(ano, d, cat, adere, indice);
    // Saves both at once.
    pagar(total);
  } catch (e) {
    RQErro.relatar(e, "campeonatos: montar o evento");
    toast("Não deu para montar o evento.", "pe");
  } finally {
    // Runs on the early returns too, so the waiting notice can't be left on the screen.
    para();
  }
  if (aqui()) vaiAoEvento();
}

/**
 * A car may have a class that this event doesn't run, or no class at all; the message names what
 * it has and what would be accepted.
 */
function recusaCarro(d: EventoDoAno): void {
  const cod = categoriaCarro(S.cur)?.cod ?? "categoria nenhuma";
  const classes = enumera(d.cats.map(nomeCatGc));
  const texto = `O ${CARS[S.cur].nome} está na ${cod}, e este evento corre: ${classes}. Prepare (ou troque) o carro para uma delas.`;
  modal(d.titulo, texto, [{ t: "Entendi", pri: true }]);
}

/** Offers the entry into an event of a year. */
export function inscreverGc(ano: number, id: string): void {
  const d = defGc(id);
  const ev = gcSave()?.ev;
  if (!d) return;
  // Only a different event in progress stops here. The same one goes on to the next check, which
  // turns it away unless its situation is "aberto".
  if (ev && ev.k !== chaveEvGc(ano, d)) {
    toast("Termine antes o evento que está em andamento.", "pe");
    vaiAoEvento();
    return;
  }
  if (situacaoGc(ano, d) !== "aberto") {
    toast("As inscrições deste evento não estão abertas.", "pe");
    return;
  }
  const cat = catNoEvento(d);
  if (!cat) {
    recusaCarro(d);
    return;
  }
  const taxa = taxaGc(d, cat);
  // Started before the dialog is built, so reading time counts as working time. The empty `catch`
  // on it only keeps a failure from surfacing as an unhandled rejection; `monta` awaits the
  // original promise and still sees the error.
  const campo = preparaEvento(cat);
  // Who doesn't enter needn't hear of it.
  campo.catch(() => {});
  // Returns the handler for a button, so that both choices share one field calculation and differ
  // only in `adere`.
  const entra = (adere: boolean) => () => void monta(ano, d, cat, adere, campo);
  const botoes = d.adesao
    ? [
        { t: "Só a taxa", valor: brl(taxa), fn: entra(false) },
        { t: "Com adesão", valor: brl(taxa + classeGc(cat).adesao), pri: true, fn: entra(true) },
      ]
    : [{ t: "Inscrever", valor: brl(taxa), pri: true, fn: entra(false) }];
  modal(`${d.titulo} · ${nomeCatGc(cat)}`, el("div", { class: "gc-inscricao" }, avisoDaVistoria(cat), textos(d, cat)), [
    { t: "Cancelar" },
    ...botoes,
  ]);
}
