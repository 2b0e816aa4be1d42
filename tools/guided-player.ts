import { irAoPasso, proximoPasso, itensListaZe } from "../src/lessons";
import type { PassoGuia } from "../src/city";
import { local, janela, janelaArgs, poeJanela, poeModo } from "../src/shell";
import {
  chefeGerado,
  circFase,
  circSel,
  confirmaEscolha,
  correCircuito,
  correrAgenda,
  faseAtual,
  faseDe,
  gerarAgenda,
  type Oferta,
  rivalCircuito,
} from "../src/career";
import { CARS, CAT, part, PARTS, podeReceber } from "../src/catalogue";
import { ganchos, modeloDe, S } from "../src/core";
import {
  correrChave,
  correrElim,
  correrTomada,
  encerrarElim,
  encerrarEtapa,
  ENCOMENDAS,
  entrarCamp,
  entrarEvento,
  entrarRacha,
  fecharTomada,
  gerarQuadro,
  inscreverEtapa,
  type ItemDeCorrida,
  proximaLuta,
  proximaLutaElim,
  temporadaDe,
} from "../src/events";
import { consertarCambio, instalarCaixa } from "../src/powertrain";
import { CATS_CBA, REGRAS } from "../src/rules";
import { gicleurs } from "../src/dyno";
import { bloqueios, corrida, fechaCorrida, race } from "../src/race";
import { carCtx, type ItemEstoque, motoresTidos, mudarDificuldade, passarDia, tuneOf } from "../src/save";
import { ativas, cenaAtual, missaoPrincipal, pagarCompra } from "../src/story";
import { fila } from "../src/characters";
import {
  addCarrinho,
  carroLiberado,
  compraAgora,
  compraEInstala,
  custoFrete,
  faltaNoCarro,
  instalarMotor,
  levaCarcacaFantasma,
  levaCarroNovo,
  levaCarroUsado,
  noCarrinho,
  objCarcacaFantasma,
  pagaCarrinho,
  patioDesmanche,
  planoInstalar,
  precoDaCarcaca,
  resolverFalta,
  subtotal,
} from "../src/workshop";
import { fazOQueDiz } from "./card-follower";
import { assisteCenas, terminaPassada } from "./played-moments";

/**
 * A new player who does nothing but what the next step says: taps its card, and then the obvious thing on the screen
 * that opened. How races go is made up; money, parts, days and pulls are the game's own.
 */
export interface OpcoesDoGuiado {
  dias: number;
  /** Whether a race is won. */
  vence?(): boolean;
  /** What the open run takes, s; without it a slow one. */
  tempo?(): number;
  /** How long after the green the player lets go, s. */
  reacao?(): number;
  /** Drives the open race, in place of a made-up run. */
  corre?(): void;
  /** Takes the courier that the card names beside a night's sleep, as long as he costs no more than this share of the money. */
  motoboy?: number;
  /** Reads the card. */
  le?(txt: string): void;
  /** A new day begins; what is done here may take days itself. */
  amanhece?(): void;
  /** A day on which the steps lead in a circle, or to nothing, in place of an error; has to end it. */
  preso?(passos: string): void;
  /** The open dialog, or null; pressing its main button closes it. */
  dialogo(): (() => void) | null;
}

export interface PassoDado {
  dia: number;
  titulo: string;
  txt: string;
  /** What the second tap opened at the latest. */
  abriu: string;
}

/** On one day nobody gets further than this. */
const PASSOS_POR_DIA = 40;

export function seguePeloGuia(opcoes: OpcoesDoGuiado): PassoDado[] {
  const { dias, vence, tempo, amanhece, preso, dialogo } = opcoes;
  const corre =
    opcoes.corre ?? (() => terminaPassada(vence?.() ?? true, { rt: opcoes.reacao?.() ?? 0.3, et: tempo?.() }));
  const dados: PassoDado[] = [];

  const oQueAbriu = (antes: string | null): string => {
    if (race) return "corrida";
    if (cenaAtual) return "cena";
    if (dialogo()) return "diálogo";
    return janela && janela !== antes ? janela : "";
  };

  /** One tap to the place, one to the thing. */
  function toca(): PassoDado {
    poeJanela(null);
    const pp = proximoPasso();
    const { titulo, txt } = pp;
    for (let toques = 0; toques < 2; toques++) {
      const agora = proximoPasso();
      irAoPasso(agora);
      const abriu = oQueAbriu(null);
      if (abriu) return { dia: S.dia, titulo, txt, abriu };
      if (local !== agora.local) break;
    }
    // The tap itself was all.
    if (proximoPasso().txt !== txt) return { dia: S.dia, titulo, txt, abriu: "feito" };
    throw new Error(`day ${S.dia}: nothing opened for "${titulo}: ${txt}" at ${local}`);
  }

  const compra = ({ txt }: PassoDado): void => {
    // What the card names, in the category that the shop shows, and all that stands there with it.
    const { cat, pecas } = janelaArgs;
    const [, qual] = /^.*Gicleur (maior|menor): a sua caixinha/.exec(txt) ?? [];
    const { gic } = tuneOf(S.cur);
    const outro = qual === "maior" ? gicleurs().find((g) => g > gic) : gicleurs().findLast((g) => g < gic);
    if (qual && outro) addCarrinho("gp", String(outro));
    if (typeof cat === "string" && !S.carrinho.length)
      for (const p of PARTS[cat])
        if (txt.includes(`${p.nome} (`) || txt.includes(`${p.nome} +`)) addCarrinho(cat, p.id);
    for (const peca of Array.isArray(pecas) ? (pecas as string[]) : []) {
      const [daPeca, id] = peca.split(":");
      if (!noCarrinho(daPeca, id)) addCarrinho(daPeca, id);
    }
    // The mentor's list as well, as far as the money goes.
    for (const { cat, id, estado } of itensListaZe()) {
      const total = subtotal() + (part(cat, id)?.preco ?? 0);
      if (estado === "comprar" && !noCarrinho(cat, id) && total + custoFrete("normal", total) <= S.money)
        addCarrinho(cat, id);
    }
    const expresso = custoFrete("expresso", subtotal()) <= (opcoes.motoboy ?? 0) * S.money;
    if (!S.carrinho.length || !pagaCarrinho(expresso ? "expresso" : "normal"))
      throw new Error(`nothing to buy, or no money for it: ${txt}`);
  };

  /** The engine that waits for the car, and the factory's own for whatever else it lacks. */
  function completa(id: string): void {
    for (const falta of [...faltaNoCarro(id)]) {
      const motor = motoresTidos().find(({ fam }) => podeReceber(id, fam));
      const feito = falta === "motor" ? !!motor && instalarMotor(id, motor.uid) : resolverFalta(id, falta);
      if (!feito) throw new Error(`${id} stays without ${falta}`);
    }
  }

  function naOficina(txt: string): void {
    if (faltaNoCarro(S.cur).length) {
      completa(S.cur);
      return;
    }
    if (txt.includes(" no estoque: instale")) {
      const diz = txt.toLowerCase();
      const p = S.estoque.find(({ cat, id }) =>
        diz.includes(`${part(cat, id)?.nome.toLowerCase()} no estoque: instale`),
      );
      const monta = ({ cat, id }: Pick<ItemEstoque, "cat" | "id">): boolean | null =>
        cat === "caixa" ? instalarCaixa(S.cur, id) : compraEInstala(S.cur, cat, id, planoInstalar(S.cur, cat, id));
      if (!p || !monta(p)) throw new Error(`can't be fitted: ${txt}`);
      ganchos.progresso?.("estado", {});
      return;
    }
    // Cut and welded, or with a kit of its own: the workshop sells and fits it.
    const [, onde] = /Na Oficina, em ([^:]+): /.exec(txt) ?? [];
    const cat = CAT.find(([, nome]) => nome === onde)?.[0];
    const obra = cat && PARTS[cat].find((p) => txt.includes(`${p.nome} (R$`));
    if (obra) {
      if (cat === "caixa") compraAgora(S.cur, obra.id);
      else if (!compraEInstala(S.cur, cat, obra.id, planoInstalar(S.cur, cat, obra.id)))
        throw new Error(`can't be built in: ${txt}`);
      return;
    }
    const c = carCtx();
    // The tap itself said "understood".
    if (txt.startsWith("Leia a puxada") || fazOQueDiz(c, txt)) return;
    // "Change a jet": any other one of the box.
    const t = tuneOf(S.cur);
    const novo = S.gic.p.find((g) => Math.abs(g - t.gic) === 5);
    if (!novo || c.cliente) throw new Error(`the workshop has nothing to do for "${txt}"`);
    const de = t.gic;
    t.gic = novo;
    ganchos.progresso?.("acerto", { campo: "gic", de, para: novo, cliente: false });
  }

  function noDino(): void {
    const c = carCtx();
    if (c.cliente && ganchos.passosServico?.(S.cliente!)?.passos[5] && S.cliente!.ok) ganchos.entregarEnc?.();
    else fazOQueDiz(c, "Puxe o carro");
  }

  /** A stage of the national series, from the fee to the prizes. */
  function noNacional(cat: string): void {
    const passada = (abre: () => void): void => {
      abre();
      // What broke in the run before is repaired first.
      if (!race && consertarCambio(S.cur)) abre();
      if (!race) throw new Error(`the stage of ${cat} is closed: ${bloqueios(cat).join()}`);
      corre();
      assisteCenas();
    };
    temporadaDe(cat);
    inscreverEtapa(cat);
    dialogo()?.();
    passada(correrTomada);
    fecharTomada();
    for (let luta = proximaLuta(S.etapa!); luta; luta = S.etapa!.eliminado ? null : proximaLuta(S.etapa!)) {
      const chave = luta;
      passada(() => correrChave(chave));
    }
    encerrarEtapa();
  }

  /** A night of eight drivers, up to the first defeat. */
  function naChave(): void {
    while (proximaLutaElim(S.elim)) {
      correrElim();
      assisteCenas();
      if (!race) throw new Error(`the heat of ${S.elim?.titulo} is closed`);
      corre();
      assisteCenas();
    }
    encerrarElim();
  }

  /** Points for the invitation by races to win, and the easier rival first. */
  const vale = ({ pontos, formato, nivel }: Oferta): number =>
    pontos / (formato === "elim8" ? 3 : 1) + (nivel === "facil" ? 0.5 : 0);

  /** Enters the competition that the card names, else the one that looks best, and runs it on its day. */
  function naAgenda(): void {
    const { escolha, ofertas } = gerarAgenda();
    if (escolha) correrAgenda();
    else {
      const { txt } = proximoPasso();
      const [outra] = ofertas.filter((o) => o.inscricao <= S.money).toSorted((x, y) => vale(y) - vale(x));
      const melhor = ofertas.find(({ nome }) => txt.includes(nome)) ?? outra;
      if (!melhor) throw new Error("the agenda has nothing to enter");
      confirmaEscolha(melhor.id);
    }
    if (janela === "elim") naChave();
  }

  /** Takes a job, a story race, or whatever race of the day there is. */
  function noQuadro(pp: Pick<PassoGuia, "txt">): void {
    const { pedidos } = proximoPasso();
    const m = ativas().find(({ obj }) => obj === pedidos) ?? missaoPrincipal();
    const abertos = m ? m.obj.filter((_, i) => !S.mis[m.id].obj[i]) : [];
    if (janelaArgs["filtro"] === "servico") {
      const pedida = abertos.find(({ tipo }) => tipo === "encomenda");
      const daHistoria =
        pedida?.tipo === "encomenda"
          ? pedida.enc
          : Object.keys(ENCOMENDAS).find((id) => pp.txt.startsWith(`${ENCOMENDAS[id].cliente} quer`));
      const doDia = gerarQuadro().itens.find((it) => it.tipo === "enc" && !it.feito);
      if (daHistoria) ganchos.aceitarEnc?.(daHistoria, ENCOMENDAS[daHistoria], false);
      else if (doDia) ganchos.aceitarEnc?.(doDia.id, doDia, true);
      else passarDia();
      return;
    }
    const classe = /passa na (\S+) \(/.exec(pp.txt)?.[1];
    if (classe) {
      noNacional(CATS_CBA.find((cat) => REGRAS[cat].nome === classe)!);
      return;
    }
    const compra = abertos.find(({ tipo }) => tipo === "compra");
    if (m && compra) {
      pagarCompra(m.id, m.obj.indexOf(compra));
      assisteCenas();
      dialogo()?.();
      return;
    }
    const elim = abertos.find(({ tipo }) => tipo === "elim");
    if (elim?.tipo === "elim") {
      ganchos.entrarElimHist?.(elim.elim);
      assisteCenas();
      dialogo()?.();
      assisteCenas();
      if (!S.elim) throw new Error(`the night of "${pp.txt}" is closed`);
      naChave();
      return;
    }
    const prova = abertos.find(({ tipo }) => tipo === "evento" || tipo === "camp");
    if (prova?.tipo === "evento" || prova?.tipo === "camp") {
      if (prova.tipo === "evento") entrarEvento(prova.ev);
      else entrarCamp(prova.camp);
      dialogo()?.();
      if (!race && !cenaAtual && !fila.length) throw new Error(`the race of "${pp.txt}" is closed`);
    } else {
      const racha = gerarQuadro().itens.find((it) => it.tipo === "racha" && !it.feito);
      if (racha) entrarRacha(racha as ItemDeCorrida);
      else passarDia();
    }
  }

  /** The next rival of the phase that the window shows, or the boss whom the mission names. */
  function noCircuito({ txt }: PassoDado): void {
    const fase = circSel ?? faseAtual().id;
    const querChefe = missaoPrincipal()?.obj.some((o) => o.tipo === "chefe" && o.fase === fase && o.txt === txt);
    const aberta = querChefe ? -1 : circFase(fase).est.indexOf(0);
    const F = faseDe(fase);
    if (!F || F.tipo) throw new Error(`${fase} isn't raced here`);
    const rival = aberta < 0 ? chefeGerado(F) : rivalCircuito(F, aberta);
    if (rival) correCircuito(F, aberta < 0 ? "chefe" : aberta, rival);
    if (!race) throw new Error(`the phase ${F.nome} is closed: ${bloqueios("livre", F.dist).join()}`);
  }

  /** Buys what the mission wants: the hull that is kept for the player, or any car that runs. */
  function noDesmanche(): void {
    const carcaca = objCarcacaFantasma();
    if (carcaca) levaCarcacaFantasma(precoDaCarcaca(carcaca));
    else {
      const [barato] = patioDesmanche()
        .carros.filter(({ id, vendido }) => !vendido && carroLiberado(id))
        .toSorted((x, y) => x.preco - y.preco);
      if (!barato || !levaCarroUsado(barato)) throw new Error("the scrapyard has no car for the player");
    }
    ganchos.progresso?.(carcaca ? "estado" : "carro", {});
  }

  const NA_JANELA: Readonly<Record<string, (p: PassoDado) => void>> = {
    agenda: naAgenda,
    desmanche: noDesmanche,
    elim: naChave,
    feito: () => {},
    internet: compra,
    oficina: ({ txt }) => naOficina(txt),
    modulo: ({ txt }) => void fazOQueDiz(carCtx(), txt),
    dyno: noDino,
    quadro: noQuadro,
    circuito: noCircuito,
    config: () => void mudarDificuldade("facil"),
    concessionaria: () => {
      const o = missaoPrincipal()?.obj.find(({ tipo }) => tipo === "carro");
      const modelo = janelaArgs["modelo"] ?? (o?.tipo === "carro" && o.car);
      if (typeof modelo !== "string" || !levaCarroNovo(modelo)) throw new Error("the car can't be bought");
      ganchos.progresso?.("carro", {});
    },
    carros: ({ txt }) => {
      // No car of the garage gets there yet.
      if (txt.includes("corra para subir de nível")) {
        passarDia();
        return;
      }
      const qual = S.owned.find((id) => txt.includes(`com o ${CARS[modeloDe(id)].nome}:`));
      if (!qual) throw new Error(`no such car: ${txt}`);
      S.cur = qual;
      ganchos.progresso?.("estado", {});
    },
  };

  /** Drives about until the mission has its mark. */
  function anda(): void {
    const o = missaoPrincipal()?.obj.find(({ tipo }) => tipo === "livre");
    fechaCorrida();
    poeModo("hub");
    if (o?.tipo === "livre") ganchos.progresso?.("livre", { k: o.marca, v: o.max, car: S.cur });
  }

  /** Does what the screen asks for. */
  function faz(p: PassoDado): void {
    if (p.abriu === "diálogo") dialogo()?.();
    else if (!race && !cenaAtual) (NA_JANELA[p.abriu] ?? passarDia)(p);
    for (let n = 0; (race || cenaAtual || fila.length) && n < 9; n++) {
      assisteCenas();
      if (corrida?.livre) anda();
      else if (race) corre();
    }
  }

  for (let n = 0, dia = S.dia; S.dia <= dias; n++) {
    if (S.dia !== dia) {
      amanhece?.();
      [n, dia] = [0, S.dia];
    }
    if (n > PASSOS_POR_DIA) {
      const passos = dados.slice(-6).map(({ txt, abriu }) => `${txt} [${abriu}]`);
      const onde = `day ${dia} never ends: ${passos.join(" | ")}`;
      if (!preso) throw new Error(onde);
      preso(onde);
      continue;
    }
    try {
      const p = toca();
      opcoes.le?.(p.txt);
      dados.push(p);
      faz(p);
    } catch (e) {
      if (!preso) throw e;
      preso(`day ${dia} leads to nothing: ${(e as Error).message}`);
    }
  }
  return dados;
}
