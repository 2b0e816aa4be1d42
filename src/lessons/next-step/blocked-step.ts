import { CARS, defaultBuild, part } from "../../catalogue";
import {
  carroLiberado,
  compativel,
  faltaNoCarro,
  objCarcacaFantasma,
  patioDesmanche,
  pecasDe,
  precoCarro,
  precoDaCarcaca,
  valorVendaCarro,
} from "../../workshop";
import { type Escolha, SO_PILOTO, tempoDoRivalDaOferta } from "../../career";
import { type Build, ganchos, modeloDe, S } from "../../core";
import { jaOuDepois, mostraResposta, retratoDoJogador } from "../../dyno";
import { bloqueios, foraDaDistancia } from "../../race";
import type { ObjetivoMissao } from "../../rules";
import { buildOf, lembraEmPartes, simAula, temModelo, tuneOf, type Unidade, vagasGaragem } from "../../save";
import { copia, safeTune } from "../../sim";
import { CAMPEONATOS, ELIM_HIST, EVENTOS, type EventoHistoria, MOLDES_CBA } from "../../events";
import { ativas, opcoesAposta } from "../../story";
import { entraNaClasse, passoDaCategoria, passoDaClasse } from "./class-step";
import { perdeuNaFase } from "./circuit-step";
import { limitaPressao, passoDaObra } from "./car-step";
import { passoDoPerigo } from "./danger-step";
import { passoDinheiro } from "./money-step";
import { buscaCarro, carro, carroParaRegra, emMeusCarros, podeEntrar, semVaga, trocaPelo } from "./other-car";
import { comPorque, irDormir } from "./part-step";
import {
  antesDoRival,
  comContas,
  passoDaVistoria,
  passoDoRival,
  passoDoTempo,
  type ProvaDoPasso,
} from "./quicker-rival";
import { type Lugar, menosForcaPara } from "./quicker-car";
import { metaNoSeco, passoDaChuva } from "./rain-step";
import { passoDaRegra } from "./rule-step";
import type { Entrada } from "./ways";
import { passoDaFrente } from "./wheelie-step";

type De<T extends ObjetivoMissao["tipo"]> = Extract<ObjetivoMissao, { tipo: T }>;

function usado(): Entrada | null {
  if (S.owned.length >= vagasGaragem()) return semVaga();
  const precos = patioDesmanche()
    .carros.filter(({ id, vendido }) => !vendido && carroLiberado(id))
    .map(({ preco }) => preco);
  if (!precos.length)
    return { txt: "Nenhum carro serve no pátio hoje: durma, que o Giovani renova o pátio.", ...irDormir() };
  const barato = Math.min(...precos);
  return S.money < barato ? passoDinheiro(barato, "o carro mais barato do pátio") : null;
}

/** With less boost the current car may run there, and no other one is as quick. */
function forteDemais(prova: Lugar): Entrada | null {
  const { local, regras, dist } = prova;
  if (!foraDaDistancia(S.cur, dist, local)) return null;
  const chave = `forte|${retratoDoJogador()}|${S.owned.join()}|${JSON.stringify([local, regras, dist])}`;
  const menos = jaOuDepois(
    chave,
    () => lembraEmPartes(chave, () => menosForcaPara({ local, regras, dist })),
    mostraResposta,
  );
  const porque = "Acima de 3.500 cv o carro só corre 402 m.";
  return menos ? comPorque(porque, limitaPressao(menos)) : comContas(menos, porque);
}

/** The current car breaks a rule of the race, or may not run there at all. */
export function foraDaRegra(prova: Lugar): Entrada | null {
  const { regras, dist, local } = prova;
  if (podeEntrar(S.cur, prova)) return null;
  const obra = passoDaObra(prova) ?? forteDemais(prova);
  if (obra) return obra;
  const [serve] = S.owned
    .filter((id) => podeEntrar(id, prova))
    .toSorted((x, y) => valorVendaCarro(y) - valorVendaCarro(x));
  if (serve) return trocaPelo(serve);
  if (regras === "fantasma" && !temModelo("soberano")) return buscaCarro("soberano");
  const daClasse = MOLDES_CBA[regras] ? (carroParaRegra(regras) ?? entraNaClasse([regras])) : null;
  return daClasse ?? passoDaRegra(regras) ?? { txt: bloqueios("livre", dist, local)[0], ...emMeusCarros() };
}

const carroDe = (o: ObjetivoMissao): string | undefined => ("car" in o && o.tipo !== "carro" ? o.car : undefined);

/** The model that the mission wants. A part is for the car that the rest of its mission names. */
function modeloPedido(o: ObjetivoMissao): string | undefined {
  const daMissao = o.tipo === "peca" ? ativas().find(({ obj }) => obj.includes(o))?.obj : undefined;
  return carroDe(o) ?? daMissao?.map(carroDe).find(Boolean);
}

/** The mission wants another car than the one in use. */
function outroCarro(o: ObjetivoMissao): Entrada | null {
  const car = modeloPedido(o);
  if (!car || modeloDe(S.cur) === car) return null;
  return temModelo(car) ? trocaPelo(car) : buscaCarro(car);
}

/** Another car has the part that the mission wants, or the one in use takes none of them. */
function peca(o: De<"peca">): Entrada | null {
  const { cat, ids } = o;
  const tem = (id: Unidade): boolean => ids.includes(String(pecasDe(buildOf(id))[cat]));
  const pronto = tem(S.cur) || modeloPedido(o) ? undefined : S.owned.find((id) => tem(id) && !faltaNoCarro(id).length);
  if (pronto) return trocaPelo(pronto);
  const aceita = (car: Unidade, b: Build): boolean =>
    ids.some((id) => {
      const p = part(cat, id);
      return !!p && !compativel(car, cat, p, b);
    });
  if (aceita(S.cur, buildOf(S.cur))) return null;
  const meu = S.owned.find((id) => aceita(id, buildOf(id)));
  if (meu) return trocaPelo(meu);
  const [novo] = Object.keys(CARS)
    .filter((car) => carroLiberado(car) && aceita(car, defaultBuild(car)))
    .toSorted((x, y) => precoCarro(x) - precoCarro(y));
  return novo ? buscaCarro(novo) : null;
}

/** A car that shows this power once it is set up: the one in use, if it does, or another that does so cleanly. */
function* carroComForca(cv: number): Generator<void, Unidade | null> {
  for (const id of [S.cur, ...S.owned]) {
    if (faltaNoCarro(id).length || S.quebrado[id]) continue;
    yield;
    const b = buildOf(id);
    const puxada = simAula(id, b, safeTune(id, b, copia(tuneOf(id))));
    if (puxada.cv >= cv && (puxada.limpo || id === S.cur)) return id;
  }
  return null;
}

function dyno({ cv, car }: De<"dyno">): Entrada | null {
  if (!cv || car) return null;
  const chave = `forte|${cv}|${S.owned.join()}|${retratoDoJogador()}`;
  const forte = jaOuDepois(chave, () => carroComForca(cv), mostraResposta);
  return forte && forte !== S.cur ? trocaPelo(forte) : null;
}

/** A part, or money, beside what the rival puts on the bonnet. */
const aposta = (e: EventoHistoria): Entrada | null =>
  e.peca && !opcoesAposta(e).length ? passoDinheiro(e.peca.dinheiro, "a aposta") : null;

/** The hull that the scrapyard keeps for the player. */
const carcaca = (o: De<"flag">): Entrada | null => {
  const preco = objCarcacaFantasma() && precoDaCarcaca(o);
  return preco && S.money < preco ? passoDinheiro(preco, "a carcaça") : null;
};

const inscricao = (valor: number): Entrada | null => (S.money < valor ? passoDinheiro(valor, "a inscrição") : null);

/** The car may enter, and would win for nothing, or not at all. */
const semChance = (p: ProvaDoPasso, txt?: string): Entrada | null =>
  passoDoPerigo(p) ?? passoDaFrente(p) ?? passoDaVistoria(p) ?? passoDaChuva(p) ?? passoDoRival(p, txt);

/** The same where the quicker car doesn't win by itself: an engine that breaks loses there too. */
const soDoPiloto = (p: ProvaDoPasso, txt?: string): Entrada | null => passoDoPerigo(p) ?? passoDoRival(p, txt);

function evento({ ev, txt }: De<"evento">): Entrada | null {
  const e = EVENTOS[ev];
  if (!e) return null;
  const { local, regras, dist, rival, et, formato, rolando, clima, noprep } = e;
  // Steadiness decides a dial-in race, and a rolling one has no start.
  const soPiloto = formato === "bracket" || !!rolando;
  const climaDela = !!clima || noprep;
  const prova = { local, regras, dist, soPiloto, rolando: !!rolando, climaDela, rivais: [[rival, et]] } as const;
  return (
    foraDaRegra(e) ??
    inscricao(e.inscricao) ??
    aposta(e) ??
    (soPiloto || formato ? soDoPiloto(prova, txt) : semChance(prova, txt))
  );
}

function eliminatoria({ elim, txt }: De<"elim">): Entrada | null {
  const e = ELIM_HIST[elim];
  if (!e) return null;
  const { local, regras, dist, pilotos, rolando } = e;
  return (
    foraDaRegra(e) ??
    inscricao(e.inscricao) ??
    (rolando ? soDoPiloto : semChance)(
      { local, regras, dist, soPiloto: !!rolando, rolando: !!rolando, rivais: pilotos },
      txt,
    )
  );
}

function campeonato({ camp, txt }: De<"camp">): Entrada | null {
  const c = CAMPEONATOS[camp];
  if (!c) return null;
  const { round, inscrito } = S.camp[camp] ?? {};
  const { local, regras, dist, rounds, ets, clima, noprep, titulo: copa } = c;
  return (
    foraDaRegra(c) ??
    (round || inscrito ? null : inscricao(c.inscricao)) ??
    semChance(
      { local, regras, dist, copa, climaDela: !!clima || noprep, rivais: rounds.map((rival, i) => [rival, ets?.[i]]) },
      txt,
    )
  );
}

function tempo({ et, local = "pista", dist }: De<"tempo">): Entrada | null {
  const lugar = { local, regras: "livre", dist };
  if (faltaNoCarro(S.cur).length) return null;
  return passoDoPerigo(lugar) ?? passoDaFrente(lugar) ?? metaNoSeco(et, lugar) ?? passoDoTempo(et, lugar);
}

/** What helps against the main rival of the week's race; its parts travel while the player waits. */
function contraORivalDaSemana(e: Escolha): Entrada | null {
  const { nome, formato, local, regras, dist, rival } = e;
  if (SO_PILOTO.includes(formato)) return null;
  const mede = (): Generator<void, number> => tempoDoRivalDaOferta(e);
  return antesDoRival({ local, regras, dist }, { nome: rival.nome, copa: nome, mede }, true) ?? null;
}

/** The race of the week: the fee of the cheapest, a car with a chance, and on its day one that may enter. */
function convite(): Entrada | null {
  const A = ganchos.gerarAgenda?.();
  if (!A) return null;
  const { aberta, escolha: e } = A;
  if (aberta) return inscricao(A.inscricao);
  if (!e || e.feita) return null;
  const fora = foraDaRegra(e);
  if (S.dia < e.dia) return fora ? null : contraORivalDaSemana(e);
  return fora ?? passoDoPerigo(e) ?? passoDaFrente(e) ?? contraORivalDaSemana(e);
}

function saida(o: ObjetivoMissao): Entrada | null {
  switch (o.tipo) {
    case "carro":
      return carro(o);
    case "peca":
      return peca(o);
    case "dyno":
      return dyno(o);
    case "usado":
      return usado();
    case "evento":
      return evento(o);
    case "elim":
      return eliminatoria(o);
    case "camp":
      return campeonato(o);
    case "tempo":
      return tempo(o);
    case "cba":
      return passoDaClasse(o);
    case "categoria":
      return passoDaCategoria(o);
    case "teste":
      return o.teste === "vistoria" ? entraNaClasse() : null;
    case "flag":
      return carcaca(o);
    case "circuito":
      return perdeuNaFase(o.fase, o.txt, o.vit);
    case "chefe":
      return perdeuNaFase(o.fase, o.txt, 0, ["chefe"]);
    case "convite":
      return convite();
    default:
      return null;
  }
}

/** The step as it is, or the way out of what stands before it: no garage slot, no money, a car that may not enter. */
export const passoSemSaida = <P extends Entrada>(pp: P, o: ObjetivoMissao): P => ({
  ...pp,
  ...(outroCarro(o) ?? saida(o)),
});
