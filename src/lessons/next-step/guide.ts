import { chefeVencido, CIRC_SLOTS, faseAtual, faseDe, ofertaQueRende, vitoriasFase } from "../../career";
import { jaOuDepois, mostraResposta } from "../../dyno";
import {
  custoRevisao,
  resumoDesgaste,
  faltaNoCarro,
  impedeCorrer,
  motivoObra,
  mostraNaOficina,
  mostraQuebra,
  textoFalta,
} from "../../workshop";
import { fmt3, ganchos, S, brl } from "../../core";
import { motorQueFalta } from "./empty-bay";
import { irDormir } from "./part-step";
import { passoAcerto, passoDyno, passoPecaDaMissao } from "./tuning-steps";
import { passoAulaPendente } from "./lesson-step";
import { passoQuebrado, semDinheiroPara } from "./broken-car";
import { passoSemSaida } from "./blocked-step";
import { noCircuito, perdeuNoCircuito } from "./circuit-step";
import { podeEntrar } from "./other-car";
import type { Lugar as Prova } from "./quicker-car";
import { passoServico } from "../bench/service-action";
import { irMexer, vaiPara } from "./ways";
import { buildOf, categoriaCarro, chaveSim, custoRemendo, motivoPneu, temModelo, tuneOf } from "../../save";
import { entrarLivre, mediaReacao } from "../../race";
import { abrir, type ArgsJanela, temJanela, local, type Lugar } from "../../shell";
import { ativas, mesmaClasse, missaoEmBreve, missaoPrincipal, progresso, progressoObj } from "../../story";
import { CARS } from "../../catalogue";
import { CAMPEONATOS, ELIM_HIST, EVENTOS } from "../../events";
import type { Missao, ObjetivoMissao } from "../../rules";
import { cuidaDoCarro, larguraVisivel, objetosDoLugar, viajar, type PassoGuia } from "../../city";
import { frase } from "../../i18n";

type Entrada = Partial<PassoGuia>;

/** Opens a window wherever the player is; a room that isn't there leaves the step as it was. */
const abre = (janela: string, args?: ArgsJanela, antes?: () => void): Entrada =>
  temJanela(janela)
    ? {
        fn: () => {
          antes?.();
          abrir(janela, args);
        },
      }
    : {};

const abreEm = (lugar: Lugar, janela: string, args?: ArgsJanela): Entrada => {
  const { fn } = abre(janela, args);
  return fn ? { fn: vaiPara(lugar, fn) } : {};
};

const naOficina = (pane: string): Entrada => abre("oficina", {}, () => mostraNaOficina(pane));

// ── the car first ──

/** A car that may not run, though its engine is whole. */
function passoConserto(): PassoGuia | null {
  const motivo = impedeCorrer(S.cur);
  if (!motivo) return null;
  const remendo = motivo === motivoPneu(S.cur) && custoRemendo(S.cur);
  if (remendo) {
    const titulo = "Pneu furado";
    return S.money < remendo
      ? semDinheiroPara(titulo, "O conserto", remendo)
      : { titulo, local, txt: motivo, ...irMexer({ j: "oficina", sel: "pneu", ajuste: "remendo" }) };
  }
  // In the body shop only the days help, whatever else it needs.
  const fn = motivo === motivoObra(S.cur) ? null : cuidaDoCarro(S.cur);
  if (!fn) return { titulo: "Na funilaria", local: "garagem", ...irDormir(), txt: motivo };
  const cambio = S.cxQuebrado?.[S.cur];
  const [titulo, oQue, custo, txt] = cambio
    ? ["Câmbio quebrado", "O conserto", cambio.custo, `Conserto: ${brl(cambio.custo)}`]
    : ["Revisão completa", "A revisão", custoRevisao(S.cur), motivoPneu(S.cur) ?? resumoDesgaste(S.cur)];
  return S.money < custo ? semDinheiroPara(titulo, oQue, custo) : { titulo, txt, local, fn };
}

function passoDoCarro(): PassoGuia | null {
  const id = S.cur;
  if (S.quebrado[id]) return passoQuebrado(() => mostraQuebra(id));
  const falta = faltaNoCarro(id);
  if (!falta.length) return null;
  return {
    titulo: "Carro incompleto",
    txt: `${textoFalta(id)} no ${CARS[id].nome}: monte na Oficina`,
    local: "garagem",
    obj: "carro",
    ...naOficina(falta.includes("motor") ? "swap" : "montar"),
    ...(falta.includes("motor") && motorQueFalta(id)),
  };
}

// ── the story ──

const noCalendario = { local: "garagem", obj: "cal" } as const;
const naSecretaria = { local: "autodromo", obj: "sec" } as const;
const comAGalera = { local: "rua", obj: "galera" } as const;

const provaEm = (lugar: "rua" | "pista" | undefined): Entrada => (lugar === "rua" ? comAGalera : naSecretaria);

/** Nobody who waits for the green reacts faster, s. */
const SEM_CONTAR = 0.2;

function passada({ dist, txt, rt }: { dist?: number; txt?: string; rt?: number }): Entrada {
  const { entrarTreino402 } = ganchos;
  const ultima = S.reacoes?.at(-1) ?? 0;
  const demorou = !!txt && !!rt && ultima >= rt;
  return {
    ...(demorou && {
      txt: frase(
        "{0}. {1}",
        txt,
        rt < SEM_CONTAR
          ? `A última foi ${fmt3(ultima)} s: o verde vem meio segundo depois da última amarela, solte junto com ele.`
          : `A última foi ${fmt3(ultima)} s: solte assim que o verde acender.`,
      ),
    }),
    local: "autodromo",
    obj: "treino",
    ...(dist === 402 && entrarTreino402 && { fn: vaiPara("autodromo", () => entrarTreino402()) }),
  };
}

const naBancada = (): Entrada => ({ local: "oficina", obj: S.cliente ? "tela" : "tedim" });

/** The race that an objective names. */
function provaDe(o: ObjetivoMissao): (Prova & { inscricao: number }) | undefined {
  switch (o.tipo) {
    case "evento":
      return EVENTOS[o.ev];
    case "elim":
      return ELIM_HIST[o.elim];
    case "camp":
      return CAMPEONATOS[o.camp];
    case "circuito": {
      const F = faseDe(o.fase);
      return F && !F.tipo ? { local: F.local, regras: "livre", dist: F.dist, inscricao: F.insc } : undefined;
    }
    default:
      return undefined;
  }
}

/** A client's car, or a race that the car in use may enter. */
function paraHoje(o: ObjetivoMissao): boolean {
  const prova = provaDe(o);
  return o.tipo === "encomenda" || (!!prova && prova.inscricao <= S.money && podeEntrar(S.cur, prova));
}

/** Until the week's race, or the next week: the circuit, or sleep once that is won. */
function enquantoEspera(quando: string): Entrada {
  const F = faseAtual();
  if (F.tipo || (vitoriasFase(F.id) === CIRC_SLOTS && chefeVencido(F)))
    return { txt: frase("{0} Até lá, durma na garagem.", quando), ...irDormir() };
  const txt = frase("{0} Até lá, corra no Circuito.", quando);
  return { txt, ...noCircuito(F.id), ...perdeuNoCircuito(F, txt) };
}

/** The week's race that suits the car in use best, as soon as its offers are drawn. */
function escolheProva(): string {
  const [b, t] = [buildOf(S.cur), tuneOf(S.cur)];
  const ofertas = S.agenda?.ofertas.map(({ id }) => id);
  const chave = `prova|${ofertas?.join()}|${S.money}|${S.dificuldade}|${fmt3(mediaReacao())}|${chaveSim(S.cur, b, t)}`;
  const melhor = jaOuDepois(chave, ofertaQueRende, mostraResposta);
  return melhor ? `Escolha a prova da semana na Agenda: ${melhor.nome}.` : "Escolha a prova da semana na Agenda.";
}

/** What the invitation's points wait for, said with them; null where there is a race to choose, or one today. */
function esperaDoConvite({ pts }: ObjetivoMissao<"convite">): string | null {
  const { convite: tem, escolha: e, aberta, fim } = ganchos.gerarAgenda!();
  if (aberta || (e && !e.feita && S.dia >= e.dia)) return null;
  return pontosDeConvite(tem, pts, !e || e.feita ? `Nova agenda no dia ${fim + 1}.` : `${e.nome} no dia ${e.dia}.`);
}

const pontosDeConvite = (tem: number, pts: number, prova: string): string =>
  `Pontos de convite: ${Math.min(tem, pts)} de ${pts}. ${prova}`;

function convite(o: ObjetivoMissao<"convite">): Entrada {
  const A = ganchos.gerarAgenda?.();
  if (!A) return {};
  const espera = esperaDoConvite(o);
  if (espera) return enquantoEspera(espera);
  const prova = A.aberta ? escolheProva() : `Hoje tem ${A.escolha!.nome}.`;
  return { txt: pontosDeConvite(A.convite, o.pts, prova), ...abre("agenda") };
}

/** What an objective changes in its step: its place and object, and often its words. */
const DO_OBJETIVO: { readonly [T in ObjetivoMissao["tipo"]]?: (o: ObjetivoMissao<T>, m: Missao) => Entrada } = {
  dyno: passoDyno,
  peca: passoPecaDaMissao,
  acerto: passoAcerto,
  carro: ({ car }) => ({ obj: "chaves", ...(!temModelo(car) && abreEm("garagem", "concessionaria", { modelo: car })) }),
  evento: ({ ev }) => provaEm(EVENTOS[ev]?.local),
  elim: ({ elim }) => provaEm(ELIM_HIST[elim]?.local),
  camp: () => naSecretaria,
  cba: () => naSecretaria,
  teste: () => naSecretaria,
  passada,
  tempo: passada,
  encomenda: naBancada,
  circuito: ({ fase }) => noCircuito(fase),
  chefe: ({ fase }) => noCircuito(fase),
  usado: () => ({ local: "desmanche", obj: "giovani", ...abre("desmanche", { aba: "carros" }) }),
  swap: () => ({ obj: "carro", ...naOficina("swap") }),
  convite,
  flag: ({ flag }) =>
    flag === "h12_fantasma"
      ? { local: "desmanche", obj: "giovani", ...abreEm("desmanche", "desmanche", { aba: "carros" }) }
      : {},
  compra: ({ txt, preco = 0 }) => ({
    txt: `${txt}: ${brl(preco)} (você tem ${brl(S.money)})`,
    ...abre("quadro", { filtro: null }),
  }),
  dinheiro: ({ txt, valor }) => ({ txt: `${txt}: ${frase("{0} de {1}", brl(Math.min(S.money, valor)), brl(valor))}` }),
  servicos: (o, m) => ({ txt: `${o.txt}: ${progressoObj(m, o, false) ?? ""}`, ...naBancada() }),
  categoria: ({ txt, cats }) => {
    const cod = categoriaCarro(S.cur)?.cod;
    // Less boost may have brought the car there: no event told the mission.
    if (cod && mesmaClasse(cats, cod)) return { txt, fn: () => progresso("estado", {}) };
    const hoje = cod && `O ${CARS[S.cur].nome} está na ${cod}: a Vistoria das categorias diz o que muda.`;
    return { txt: hoje ? `${txt}. ${hoje}` : txt, obj: "carro", ...naOficina("cats") };
  },
  completo: () => ({ obj: "carro", ...abre("oficina") }),
  livre: () => ({ obj: "carro", fn: () => entrarLivre() }),
  online: () => abre("online"),
};

/** The first thing that a mission still asks for. */
const objetivoAberto = (m: Missao): ObjetivoMissao => m.obj.find((_, i) => !S.mis[m.id]?.obj[i]) ?? m.obj[0];

/** Where that is done. */
function caminhoDaMissao(m: Missao): PassoGuia {
  const o = objetivoAberto(m);
  const doTipo = DO_OBJETIVO[o.tipo] as ((o: ObjetivoMissao, m: Missao) => Entrada) | undefined;
  return { titulo: m.titulo, txt: o.txt ?? m.desc, ...noCalendario, ...doTipo?.(o, m) };
}

/** While the week's race is all that a mission waits for: what another one asks for, if the car in use will do as it stands. */
function enquantoIsso(principal: Missao, o: ObjetivoMissao): PassoGuia | null {
  const espera = o.tipo === "convite" && esperaDoConvite(o);
  if (!espera) return null;
  for (const m of ativas()) {
    const pedido = objetivoAberto(m);
    if (m === principal || !paraHoje(pedido)) continue;
    const { txt, ...caminho } = caminhoDaMissao(m);
    const comEspera: PassoGuia = { ...caminho, txt: frase("{0} Até lá: {1}", espera, txt), pedidos: m.obj };
    const passo = passoSemSaida(comEspera, pedido);
    if (passo.txt.startsWith(espera)) return passo;
  }
  return null;
}

function passoDaMissao(m: Missao): PassoGuia {
  const o = objetivoAberto(m);
  const caminho = caminhoDaMissao(m);
  const passo = passoSemSaida(caminho, o);
  const soDorme = passo.obj === irDormir().obj && passo.txt === caminho.txt;
  return (soDorme && enquantoIsso(m, o)) || passo;
}

// ── between two missions ──

function passoLivre(): PassoGuia {
  const F = faseAtual();
  const circuito = noCircuito(F.id);
  const breve = missaoEmBreve();
  if (breve)
    return {
      titulo: breve.titulo,
      txt: "Em breve: chega na próxima atualização. Enquanto isso, o Circuito, a Agenda e as revanches continuam.",
      ...noCalendario,
      ...circuito,
    };
  const vitorias = vitoriasFase(F.id);
  const todas = !F.tipo && vitorias === CIRC_SLOTS;
  if (todas && chefeVencido(F))
    return {
      titulo: "Agenda da semana",
      txt: "O Circuito até aqui é todo seu. Toda semana tem prova nova: escolha a sua.",
      ...noCalendario,
      ...abre("agenda"),
    };
  const txt =
    F.tipo === "cba"
      ? "Etapas do Brasileiro de Arrancada"
      : `${vitorias} de ${CIRC_SLOTS} vitórias nesta fase. ${todas ? "Falta o chefe." : "Próximo rival te espera."}`;
  return { titulo: `Circuito · ${F.nome}`, txt, ...noCalendario, ...circuito, ...perdeuNoCircuito(F, txt) };
}

/** The one thing to do next: the job on the bench, the car, a lesson, the story; without all of these the circuit. */
export function proximoPasso(): PassoGuia {
  const antes = passoServico() ?? passoDoCarro() ?? passoConserto() ?? passoAulaPendente();
  if (antes) return antes;
  const m = missaoPrincipal();
  return m ? passoDaMissao(m) : passoLivre();
}

/** The gate counts as a way out from this visible width on, px. */
const PORTAO_VISIVEL = 40;

/** What to mark where the player is: an object, or "MAPA" for the button that leads out. */
export function alvoGuia(pp: PassoGuia | null): string | null {
  if (!pp) return null;
  if (local === "mapa") return "ir-" + pp.local;
  if (local === pp.local) return pp.obj ?? null;
  const portao = local === "garagem" ? objetosDoLugar().find((o) => o.id === "portao") : null;
  return portao && larguraVisivel(portao) >= PORTAO_VISIVEL ? "portao" : "MAPA";
}

/** Takes the step one stage further: first to its place, then to its object. */
export function irAoPasso(pp: PassoGuia): void {
  if (pp.fn) pp.fn();
  else if (pp.local !== local) viajar(pp.local);
  else
    objetosDoLugar()
      .find((o) => o.id === pp.obj)
      ?.fn();
}

/** Goes to where a mission is done, and to its object there. */
export function irAMissao(m: Missao): void {
  const pp = caminhoDaMissao(m);
  const saiuDe = local;
  irAoPasso(pp);
  // That was the way: the step itself follows.
  if (local !== saiuDe && pp.local === local) irAoPasso(pp);
}
