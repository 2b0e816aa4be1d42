import { mostraNaOficina } from "../../workshop";
import { buildOf } from "../../save";
import { arteDe } from "../../art";
import { CARS } from "../../catalogue";
import { ganchos, S } from "../../core";
import { entrarLivre } from "../../race";
import { abrir, type ArgsJanela, VW, OY_LOCAL, oxC, temJanela, ehLugar, local, type Lugar } from "../../shell";
import { FACH } from "../art";
import { carroOficina } from "../bench-car";
import { cuidaDoCarro } from "../car-care";
import { menuOficina } from "../dyno-shop";
import { irAoPatio } from "../meet";
import { lugaresAbertos } from "./open-places";
import { ALTURA_ROTULO, type Caixa, type ChaveNoMapa, POSTO_GALERA } from "./places";
import { dormir } from "../sleep";
import { viajar } from "./travel";

/** Something in a place that can be pressed. */
export interface ObjLugar {
  id: string;
  nome: string;
  desc: string;
  /** On the screen, scene units. */
  r: Caixa;
  fn: () => void;
  /** Short label below the box while the object was never used. */
  rot?: string;
  /** Objects of the map: the place that they lead to. */
  lugar?: ChaveNoMapa;
  /** The tag opens below the box. */
  tagBaixo?: boolean;
  /** The guide's arrow stands inside the box. */
  setaDentro?: boolean;
  /** The map draws its own marks. */
  oculto?: boolean;
}

/** An object whose action may belong to a room that isn't there. */
type Oferta = Omit<ObjLugar, "fn"> & { fn: (() => void) | null | undefined };

/** A box of the 640 px stage on the screen. */
const noPalco = (x: number, y: number, w: number, h: number): Caixa => [x + oxC(), y + OY_LOCAL, w, h];

const abre = (app: string, args?: ArgsJanela): (() => void) | null => (temJanela(app) ? () => abrir(app, args) : null);

/** Ground line of the cars, on the stage. */
const CHAO = 268;

/** The box of a car that stands in the middle of the place; nothing while its art isn't known. */
function caixaDoCarro(id: string, b: ReturnType<typeof buildOf>): Caixa | null {
  const tamanho = arteDe(id, b)?.size;
  if (!tamanho) return null;
  const [w, h] = tamanho;
  return [Math.round((VW - w) / 2), OY_LOCAL + CHAO - h, w, h];
}

/** Giovani in his scrapyard. */
const GIOVANI: Caixa = [486, 190, 50, 80];

/** The box of what the player came to this place for: the car in its middle, or who stands there. */
export function caixaAVista(): Caixa | null {
  switch (local) {
    case "garagem":
      return caixaDoCarro(S.cur, buildOf(S.cur));
    case "oficina": {
      const { id, b } = carroOficina();
      return caixaDoCarro(id, b);
    }
    case "rua":
      return noPalco(...POSTO_GALERA.box);
    case "desmanche":
      return noPalco(...GIOVANI);
    default:
      return null;
  }
}

function carroNoLugar(id: string, unidade: string, b: ReturnType<typeof buildOf>, desc: string): Oferta[] {
  const r = caixaDoCarro(unidade, b);
  if (!r) return [];
  const nome = CARS[unidade].nome;
  const abreOficina = abre("oficina");
  // The car itself, also when the window was left at the garage's shelves.
  const oficina =
    abreOficina &&
    (() => {
      mostraNaOficina("pecas");
      abreOficina();
    });
  return [oficina ? { id, nome, desc, r, fn: oficina } : { id, nome, desc: "Revisão", r, fn: cuidaDoCarro(unidade) }];
}

function daGaragem(): Oferta[] {
  const portao = 602 + oxC();
  const oficina = abre("oficina");
  return [
    {
      id: "pc",
      nome: "Computador",
      desc: "Internet: loja de peças",
      r: noPalco(100, 116, 58, 84),
      fn: abre("internet"),
      rot: "Peças",
    },
    {
      id: "cal",
      nome: "Calendário",
      desc: "Desafios e corridas",
      r: noPalco(200, 70, 42, 46),
      fn: abre("quadro", { filtro: null }),
    },
    ...carroNoLugar("carro", S.cur, buildOf(S.cur), "Cofre do motor e chassi"),
    { id: "note", nome: "Notebook", desc: "Módulo de injeção", r: noPalco(498, 148, 46, 52), fn: abre("modulo") },
    {
      id: "ferr",
      nome: "Ferramentas",
      desc: "Estoque de peças",
      r: noPalco(380, 40, 210, 86),
      fn:
        oficina &&
        (() => {
          mostraNaOficina("estoque");
          oficina();
        }),
    },
    {
      id: "chaves",
      nome: "Chaves",
      desc: "Meus carros",
      r: noPalco(344, 122, 34, 28),
      fn: abre("carros"),
      rot: "Carros",
    },
    {
      id: "radio",
      nome: "Rádio",
      desc: "Estação e as notícias da cidade",
      r: noPalco(404, 112, 30, 38),
      fn: abre("radio"),
    },
    {
      id: "trofeus",
      nome: "Troféus",
      desc: "Carreira e recordes",
      r: noPalco(250, 100, 94, 24),
      fn: abre("carreira"),
    },
    { id: "casa", nome: "Casa", desc: "Dormir e passar o dia", r: noPalco(2, 56, 50, 144), fn: dormir },
    {
      id: "pneus",
      nome: "Pneus",
      desc: "Calibrar e trocar",
      r: noPalco(544, 136, 54, 52),
      fn: abre("oficina", { sel: "pneu" }),
    },
    {
      id: "portao",
      nome: "Portão",
      desc: "Sair: mapa da cidade",
      r: [portao, 82, Math.max(40, VW - portao), 180],
      fn: () => viajar("mapa"),
    },
  ];
}

function daOficina(): Oferta[] {
  const { id, b } = carroOficina();
  return [
    {
      id: "tela",
      nome: "Dinamômetro",
      desc: "Entrar no box: puxar o carro e ler a lambda",
      r: noPalco(...FACH.box),
      fn: abre("dyno"),
      setaDentro: true,
    },
    {
      id: "quadro",
      nome: "Quadro da oficina",
      desc: "Opções do carro: peças, acerto e serviços",
      r: noPalco(232, 108, 48, 46),
      fn: menuOficina,
    },
    {
      id: "note",
      nome: "Computador",
      desc: "Módulo de injeção",
      r: noPalco(444, 146, 44, 32),
      fn: abre("modulo"),
      rot: "Módulo",
    },
    ...carroNoLugar("rolos", id, b, "Cofre do motor e peças"),
    {
      id: "tedim",
      nome: "Vorara",
      desc: "Acerto e serviços de bancada",
      r: noPalco(122, 156, 56, 108),
      fn: abre("quadro", { filtro: "servico" }),
    },
  ];
}

const doAutodromo = (): Oferta[] => [
  {
    id: "sec",
    nome: "Secretaria",
    desc: "Provas e campeonatos",
    r: noPalco(18, 86, 124, 116),
    fn: abre("quadro", { filtro: "pista" }),
  },
  {
    id: "treino",
    nome: "Largada",
    desc: "Treino livre",
    r: [Math.round(VW * 0.2), 260, 270, 96],
    fn: ganchos.entrarTreino,
  },
  { id: "placar", nome: "Placar", desc: "Recordes", r: noPalco(450, 10, 150, 50), fn: abre("carreira") },
];

const doPosto = (): Oferta[] => [
  {
    id: "galera",
    nome: "Galera do racha",
    desc: "Rachas de rua",
    r: noPalco(...POSTO_GALERA.box),
    fn: abre("quadro", { filtro: "rua" }),
  },
  {
    id: "ar",
    nome: "Calibrador",
    desc: "Calibrar os pneus",
    r: noPalco(508, 152, 34, 52),
    fn: abre("oficina", { sel: "pneu", ajuste: "psi" }),
  },
  {
    id: "avenida",
    nome: "Av. Industrial",
    desc: "Dar uma volta: modo livre, sem corrida",
    r: noPalco(0, 92, 68, 110),
    fn: () => entrarLivre(),
  },
  {
    id: "patio",
    nome: "Pátio",
    desc: "Encontro de carros atrás do posto",
    r: noPalco(598, 58, 40, 100),
    fn: irAoPatio,
  },
];

const doDesmanche = (): Oferta[] => [
  {
    id: "giovani",
    nome: "Giovani",
    desc: "Peças, motores e carros usados",
    r: noPalco(...GIOVANI),
    fn: abre("desmanche"),
  },
  {
    id: "pilha",
    nome: "Pilhas de peças",
    desc: "Ver o pátio",
    r: noPalco(30, 110, 420, 90),
    fn: abre("desmanche"),
  },
];

const doMapa = (): Oferta[] =>
  lugaresAbertos().map(([chave, { nome, desc, box, tagBaixo, fn, janela }]) => ({
    id: "ir-" + chave,
    nome,
    desc,
    // The map isn't shifted down. Whoever presses the name means the place.
    r: [box[0] + oxC(), box[1], box[2], box[3] + (chave === "avenida" ? 0 : ALTURA_ROTULO)],
    fn: fn ?? (janela ? () => abrir(janela) : ehLugar(chave) ? () => viajar(chave) : null),
    lugar: chave,
    tagBaixo,
    oculto: true,
  }));

const OBJETOS: Readonly<Record<Lugar, () => Oferta[]>> = {
  garagem: daGaragem,
  oficina: daOficina,
  autodromo: doAutodromo,
  rua: doPosto,
  desmanche: doDesmanche,
  mapa: doMapa,
};

/** What can be pressed in a place, as far as it leads anywhere. */
export const objetosDe = (lugar: Lugar): ObjLugar[] =>
  OBJETOS[lugar]().flatMap((o) => (o.fn ? [{ ...o, fn: o.fn }] : []));

/** What can be pressed where the player is. */
export const objetosDoLugar = (): ObjLugar[] => objetosDe(local);
