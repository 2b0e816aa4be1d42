import { CARS, tipoSobre } from "../../catalogue";
import { arredonda, type Corrida, deUmaVez, emFatias, pick, S, rngDe, brl, fmt2 } from "../../core";
import { el, type Filho } from "../../platform";
import { abreBilhete, semAposta } from "../../events";
import { arEChao, bloqueiaEntrada, deixaNaPista, mediaReacao } from "../../race";
import { type RivalDoTicket, nomePers, personalidadeDe } from "../../rules";
import { buildOf, pagar, salvar } from "../../save";
import { daqui, modal, modo, semDedo, toast } from "../../shell";
import { type ArEChao, type Clima, climaDoDia, SEM_TEMPO } from "../../sim";
import { vars } from "../../characters";
import { CIRC_SLOTS, faseDe, type FaseDeCorrida } from "./phases";
import { bonusChuva, premioCircuito } from "./prizes";
import { fotoDoRival } from "./rival-pictures";
import { type PerfilRival, perfilDe, prontoParaCorrer } from "./rivals";
import { jaVenceuCirc, type Vaga } from "./standing";
import {
  chanceVitoria,
  type Dele,
  razaoDaDistancia,
  reacaoDele,
  rotuloChance,
  tempoDeHoje,
  tempoDeleEmPartes,
  tempoDoCarroEmPartes,
} from "./win-chance";

const pct = (parte: number): string => `${Math.round(parte * 100)}%`;

/** The day's rain in a word; nothing on a dry one. */
export const chipDaChuva = ({ chuva, forte }: Clima): HTMLElement | null =>
  chuva ? el("span", { class: "chip al" }, forte ? "Chuva forte" : "Garoa") : null;

function avisoDeChuva(F: FaseDeCorrida, clima: Clima): Filho {
  if (!clima.chuva) return null;
  const bonus = bonusChuva(F, clima);
  const frases = [
    `Pista ${clima.forte ? "molhada" : "úmida"}: a aderência cai ${pct(1 - clima.molhado)}.`,
    bonus && `Racha na chuva paga ${pct(bonus)} a mais.`,
    "Esquente o pneu e pise aos poucos na saída.",
  ];
  return el("div", { class: "aviso al" }, el("p", null, chipDaChuva(clima), " ", frases.filter(Boolean).join(" ")));
}

/** Said before the fee is paid: nobody turns the car away. */
const avisoDeSopro = ({ soprados }: FaseDeCorrida): Filho =>
  soprados &&
  tipoSobre(buildOf(S.cur)) === null &&
  el(
    "div",
    { class: "aviso al" },
    el("p", null, "Noite de carro soprado, e o seu é aspirado: sem turbina não dá para acompanhar."),
  );

/** The player's chance with the car in use. */
function chance({ local, dist }: FaseDeCorrida, r: PerfilRival): HTMLElement {
  const p = chanceVitoria(r, local, null, dist);
  const [rotulo, tom] = rotuloChance(p);
  return el("span", { class: `chip ${tom}` }, `${rotulo} · ${pct(p)}`);
}

type Onde = Pick<Corrida, "local" | "dist">;

const arDeHoje = (c: Onde): ArEChao => arEChao(c, climaDoDia(S.dia));

/** The day's air and ground cost a rival as many seconds as the player: the chance that the card has told holds. */
export function noArDeHoje<R extends Dele>(c: Onde, r: R): R {
  const { local, dist } = c;
  const ar = arDeHoje(c);
  const meu = (ar?: ArEChao): number => deUmaVez(tempoDoCarroEmPartes(local, ar, dist));
  const [hoje, padrao] = [meu(ar), meu()];
  if (!r.etAlvo || Math.max(hoje, padrao) >= SEM_TEMPO) return r;
  const dele = deUmaVez(tempoDeleEmPartes(r, local, dist)) + hoje - padrao;
  // The target is one over 201 m, and stretched by the player's run of wins and losses on the day.
  const curta = dele / deUmaVez(razaoDaDistancia(r, local, dist, ar));
  return { ...r, etAlvo: (curta * r.etAlvo) / tempoDeHoje(r) };
}

/** Left on the track, s: enough to lose a race that the sum calls won. */
const DEIXA_MUITO = 0.15;

/** What the chance counts: the time of each over the race, and how long each waits at the green light. */
export function contaDaChance(r: Dele, local: string, ar?: ArEChao | null, dist?: number): HTMLElement {
  const soma = (et: number, rt: number): string =>
    `${fmt2(et)} + ${fmt2(rt)} = ${fmt2(arredonda(et, 2) + arredonda(rt, 2))} s`;
  const meu = soma(deUmaVez(tempoDoCarroEmPartes(local, ar, dist)), mediaReacao());
  const dele = soma(deUmaVez(tempoDeleEmPartes(r, local, dist, ar)), reacaoDele());
  const deixa = deixaNaPista();
  return el(
    "p",
    null,
    dist === 402
      ? `Hoje nos 402 m, tempo + reação: você ${meu}; rival ${dele}.`
      : `Hoje nos 201 m, tempo + reação: você ${meu}; rival ${dele}.`,
    deixa >= DEIXA_MUITO && ` Isso é sem erro: nas últimas passadas você deixou ≈ ${fmt2(deixa)} s na pista.`,
  );
}

function ficha(F: FaseDeCorrida, vaga: Vaga, r: PerfilRival): HTMLElement {
  const P = personalidadeDe(r.pers);
  const frase = pick(rngDe(r.semente + "f"), P.frase);
  const repete = jaVenceuCirc(F, vaga) && " (corrida já vencida: paga a bolsa de repetição)";
  return el(
    "div",
    { class: "circ-ficha" },
    el("img", { class: "circ-rosto", src: r.avatar, alt: "" }),
    el(
      "div",
      null,
      el("b", null, CARS[r.car].nome),
      el("p", null, `${nomePers(r)}: ${P.desc}`),
      el("p", null, `Costuma andar perto de ${fmt2(r.etAlvo)} s`),
    ),
    el("div", { class: "circ-fala" }, fotoDoRival(r), el("p", null, `“${vars(frase)}”`)),
    el(
      "p",
      { class: "circ-premio" },
      "Prêmio ",
      el("b", { class: "num" }, brl(premioCircuito(F, vaga))),
      repete,
      F.dist === 402 && " · nos 402 m",
      " ",
      chance(F, r),
    ),
    avisoDeSopro(F),
    contaDaChance(noArDeHoje(F, r), F.local, arDeHoje(F), F.dist),
    el("p", { class: "mut" }, `Você vai de ${CARS[S.cur].nome}. A corrida passa o dia.`),
    avisoDeChuva(F, climaDoDia(S.dia)),
  );
}

const bilhete = (F: FaseDeCorrida, vaga: Vaga, rival: RivalDoTicket): Corrida => ({
  tipo: "circuito",
  fase: F.id,
  slot: vaga,
  titulo: `${F.nome} · ${vaga === "chefe" ? "chefe" : `corrida ${vaga + 1} de ${CIRC_SLOTS}`}`,
  local: F.local,
  regras: "livre",
  rival,
  premio: premioCircuito(F, vaga, climaDoDia(S.dia)),
  famaRua: F.fama.rua,
  famaPista: F.fama.pista,
  ...(F.dist && { dist: F.dist }),
});

/** Takes the fee and opens the race; one that doesn't open costs nothing. */
export function correCircuito(F: FaseDeCorrida, vaga: Vaga, rival: RivalDoTicket): void {
  if (bloqueiaEntrada("livre", F.dist) || !pagar(F.insc)) return;
  semAposta();
  try {
    abreBilhete(bilhete(F, vaga, noArDeHoje(F, rival)));
  } finally {
    if (modo !== "corrida" && F.insc) {
      S.money += F.insc;
      S.stats.gastos -= F.insc;
      salvar();
    }
  }
}

/** Shows who waits at the line of a phase's race, and opens it. */
export function entrarCircuito(fase: string, vaga: Vaga): void {
  const F = faseDe(fase);
  const perfil = F && !F.tipo ? perfilDe(F, vaga) : null;
  if (!F || F.tipo || !perfil || bloqueiaEntrada("livre", F.dist)) return;
  let rival: RivalDoTicket | null = null;
  let quer: (() => boolean) | null = null;
  const vai = (): void => {
    // Meanwhile the player may have gone elsewhere.
    const [r, aqui] = [rival, quer];
    if (r && aqui) semDedo(() => aqui() && correCircuito(F, vaga, r));
  };
  // The car is set up while the player reads about it.
  emFatias(
    prontoParaCorrer(perfil),
    (r) => {
      rival = r;
      if (quer) vai();
    },
    { pressa: () => quer !== null },
  );
  modal(perfil.nome, ficha(F, vaga, perfil), [
    { t: "Agora não" },
    {
      t: "Correr",
      valor: F.insc ? `inscrição ${brl(F.insc)}` : undefined,
      pri: true,
      fn: () => {
        quer = daqui();
        if (!rival) toast(`${perfil.nome} está alinhando…`);
        vai();
      },
    },
  ]);
}
