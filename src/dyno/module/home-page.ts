/*
 * Builds the module's menu: a header, warnings, the tiles that lead to the pages, and a footer
 * with the climate and the engine in figures. The tiles depend on the fitted module, the fuel
 * system and the turbo. Choosing one writes the page into the shared module state and refreshes,
 * except for the dyno tile, which leaves the module. The base map can also be generated from here
 * when the parts no longer match the maps.
 */
import { CARS, nivelDoModulo } from "../../catalogue";
import { type Build, ganchos, milhar, S, type Tune, fmt2 } from "../../core";
import { el, type Filho } from "../../platform";
import { type CarroDaBancada, mapaDesatualizado, salvar } from "../../save";
import { abrir, janela, modo, refresh, toast } from "../../shell";
import { type E, mapaBase, pressaoPolia } from "../../sim";
import { linhaClima } from "./climate-text";
import { iconeRq } from "./module-icons";
import { type PaginaEcu, poeEcuPag } from "./module-state";
import { botaoEcu, linhaAviso, notaEcu } from "./page-parts";
import { guardaMapas } from "./reference-copies";
import { fechaModuloExp, moduloExpAberto } from "./pop-out";

/** Size of a tile: two columns and two rows, two columns, one. */
type Tamanho = "grande" | "larga" | "pequena";

/**
 * The value "dino" is not a page of the module. It must be dealt with before poeEcuPag, which
 * expects a real page.
 */
interface Ladrilho {
  pag: Exclude<PaginaEcu, "home"> | "dino";
  nome: string;
  sub: string;
  tam: Tamanho;
}

/** The car's model name, and that it is a customer's. */
export const nomeNoModulo = ({ id, cliente }: CarroDaBancada): string => CARS[id].nome + (cliente ? " · cliente" : "");

/** The engine has a turbo that its exhaust drives: the module sets its pressure. */
export const turboDeEscape = (E: E): boolean => !!E.turbo && !E.turbo.mec;

/**
 * The list order is the order on screen. With an exhaust-driven turbo, climate and base map shrink
 * to one column each and share a row, and a wide boost tile joins them; without it both are wide,
 * which keeps the grid free of gaps.
 */
function ladrilhos({ ecu }: Build, E: E): Ladrilho[] {
  const comTurbo = turboDeEscape(E);
  const m1 = nivelDoModulo(ecu) === 1;
  const lambda = m1 ? "Alvo e sugestão" : "Alvo, malha e auto-acerto";
  const lista: Ladrilho[] = [
    { pag: "painel", nome: "Painel de instrumentos", sub: "O que a tela mostra", tam: "grande" },
    {
      pag: "inj",
      nome: "Injeção",
      sub: E.injecao ? "Tempo por pressão e rotação" : "Só com kit de injeção",
      tam: "larga",
    },
    { pag: "ign", nome: "Ignição", sub: "Ponto por rotação", tam: "pequena" },
    { pag: "lam", nome: "Lambda", sub: E.injecao ? lambda : "Só com injeção", tam: "pequena" },
    {
      pag: "larg",
      nome: "Funções de arrancada",
      sub: "Corte, shift, 2-step" + (nivelDoModulo(ecu) === 3 ? ", tração" : ""),
      tam: "larga",
    },
    {
      pag: "bicos",
      nome: "Config. do motor",
      sub: E.injecao ? "Bicos, bomba e combustível" : "Carburado (sem bico)",
      tam: "larga",
    },
    { pag: "clima", nome: "Clima", sub: "Ar, pressão e motor", tam: comTurbo ? "pequena" : "larga" },
    { pag: "assist", nome: "Mapa base", sub: "Gerar e acerto seguro", tam: comTurbo ? "pequena" : "larga" },
  ];
  if (comTurbo)
    lista.push({
      pag: "boost",
      nome: "Pressão do turbo",
      sub: m1 ? "No Módulo 2 e 3" : "Por marcha e rampa",
      tam: "larga",
    });
  lista.push({ pag: "dino", nome: "Dinamômetro", sub: "Puxar e ver a curva", tam: "larga" });
  return lista;
}

/**
 * On the street the dyno is refused with a message. If its window is already behind the popped-out
 * module, closing the module is enough; only otherwise is it opened.
 */
function vaiAoDino(): void {
  if (modo === "corrida") toast("O dinamômetro fica na Oficina: saia da rua para puxar o carro.", "al");
  else if (janela === "dyno" && moduloExpAberto()) fechaModuloExp();
  else abrir("dyno");
}

function escolhe(pag: Ladrilho["pag"]): void {
  if (pag === "dino") {
    vaiAoDino();
    return;
  }
  // The page is set before the refresh, because renderModulo reads it from the shared state when
  // it draws.
  poeEcuPag(pag);
  ganchos.somUi?.("ok");
  refresh();
}

function inducao(E: E, t: Tune): string {
  const T = E.turbo;
  if (!T) return "aspirado";
  // A mechanically driven unit has no spring to report: its pressure comes from the pulley and
  // depends on the tune, while the turbo's figure comes from the engine alone.
  if (T.mec) return `${T.tipo === "blower" ? "blower" : "centrífugo"}, polia ${fmt2(pressaoPolia(E, t))} bar`;
  return `${T.bi ? "bi-turbo" : "turbo"}, mola ${fmt2(E.spring)} bar`;
}

/** Fills the careful map for the parts that are fitted now. */
export function geraMapaBase({ id, b, t }: CarroDaBancada, aviso: string): void {
  // The old maps have to be kept first, since mapaBase then overwrites the same tune object and
  // they would be gone.
  guardaMapas(t);
  mapaBase(id, b, t);
  salvar();
  refresh();
  toast(aviso, "ok");
}

/** The customer's wish, or the tutor's word on the job's next step. */
export const notaDoCliente = ({ cliente }: CarroDaBancada): Filho => cliente && ganchos.notaServicoModulo?.();

function pedidoDoCliente(c: CarroDaBancada): Filho {
  const { cliente } = S;
  // Needs both a customer's car on the bench and a current customer in the state. The hook's note
  // goes first; if the hook is not installed or returns null, the sentence with the power goal
  // takes its place.
  if (!c.cliente || !cliente) return null;
  return (
    notaDoCliente(c) ?? notaEcu(`${cliente.nome} quer ${milhar(cliente.alvo.cv)} cv sem detonação e sem mistura pobre.`)
  );
}

/** The menu of pages. */
export function paginaInicial(c: CarroDaBancada, E: E, estado: HTMLElement): HTMLElement[] {
  const { id, b, t } = c;
  const nome = nomeNoModulo(c);
  const sub = el("small", null, nome);
  const bicos = E.injecao ? `${E.nBicos} bicos × ${E.bicoLbh} lb/h` : "carburado (sem bico)";
  // The tile's own sub is renamed texto so that sub still means the header line, which diz writes
  // to. The inner nome hides the car's name on purpose of the same handler.
  const ladrilho = ({ pag, nome, sub: texto, tam }: Ladrilho): HTMLElement => {
    // Pointing at a tile or focusing it puts its name in the header. Nothing restores the car's
    // name on leaving, so the last tile's name stays until the page is drawn again.
    const diz = (): void => {
      sub.textContent = nome;
    };
    return el(
      "button",
      {
        type: "button",
        class: `ecu-ladr ${tam} p-${pag}`,
        onclick: () => escolhe(pag),
        onpointerenter: diz,
        onfocus: diz,
      },
      iconeRq(pag),
      el("b", null, nome),
      el("small", null, texto),
    );
  };
  return [
    el("header", { class: "ecu-tit" }, el("h3", null, "Menu principal"), sub, estado),
    el(
      "div",
      { class: "ecu ecu-rola ecu-inicio" },
      mapaDesatualizado(id, b, t) &&
        linhaAviso(
          "al",
          el("span", null, "MAPA DESATUALIZADO: as peças mudaram. "),
          botaoEcu("GERAR MAPA BASE", () => geraMapaBase(c, "Mapa base gerado")),
        ),
      pedidoDoCliente(c),
      el("div", { class: "ecu-ladrs" }, ladrilhos(b, E).map(ladrilho)),
      el(
        "footer",
        null,
        el("p", null, linhaClima(id, b, t)),
        el("p", null, [bicos, E.fuel.nome, inducao(E, t)].join(" · ")),
      ),
    ),
  ];
}
