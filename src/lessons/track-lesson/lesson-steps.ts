import { el, type Filho, nomeTecla, OPC } from "../../platform";
import type { Race } from "../../core";
import { race, usaPedais } from "../../race";
import { semTirarPe, type Sim } from "../../sim";

export interface PassoAula {
  id: string;
  titulo: string;
  /** Touch controls to point at. */
  botoes: readonly string[];
  /** What to do, for thumbs or for keys. */
  txt(toque: boolean, s: Sim): Filho;
  feito(R: Race): boolean;
}

type Acao = keyof typeof OPC.teclas;

/** The key cap of an action, with the arrow that does the same. */
export const tecla = (acao: Acao, seta?: string): Filho => [
  el("kbd", null, nomeTecla(OPC.teclas[acao])),
  seta && [" ou ", el("kbd", null, seta)],
];

const b = (texto: string): HTMLElement => el("b", null, texto);

/** Where the throttle is, and how much of it is all of it. */
const ondeAcelera = (): string => {
  if (OPC.acelToque === "botao") return " (direita)";
  return ` (${usaPedais() ? "o pedal da direita" : "a barra da direita"}: dedo no alto, na faixa FUNDO)`;
};
const ondeSegura = (): string => {
  if (OPC.acelToque === "botao") return " (direita)";
  return ` (direita, dedo no alto ${usaPedais() ? "do pedal" : "da barra"} = pé no fundo)`;
};

/** What holds the car on the line: clutch, launch brake or brake. */
function segura(toque: boolean, { cx }: Sim): Filho {
  if (cx.conv && !cx.trava) return toque ? b("FREIO") : tecla("freio", "↓");
  if (toque) return b(cx.trava ? "TRAVA" : "EMBREAGEM");
  return tecla("emb");
}

const acelerador = (toque: boolean, onde: () => string): Filho =>
  toque ? [b("ACELERADOR"), onde()] : tecla("acel", "↑");

const NO_VERDE = " Com a barra TEMPERATURA DO PNEU no verde, tire o pé: soltou, acabou.";

function txtBurnout(toque: boolean, s: Sim): Filho {
  if (s.cx.conv) return ["Segure só ", acelerador(toque, ondeAcelera), " no fundo, uma vez só.", NO_VERDE];
  return [
    "Segure ",
    toque ? [b("EMBREAGEM"), " (esquerda)"] : tecla("emb"),
    " e ",
    acelerador(toque, ondeAcelera),
    " até o giro bater no corte. ",
    b(toque ? "Solte a EMBREAGEM" : "Solte a embreagem"),
    " e o carro sai fritando.",
    NO_VERDE,
  ];
}

/** With the assisted gearbox the game works the throttle and the gears from the line on. */
const assistido = (): boolean => race?.auto === true;

/** On the street somebody with a lamp gives the start. */
const naRua = (): boolean => race?.local === "rua";
const comecaLargada = (): string => (naRua() ? "a lâmpada acende" : "a árvore começa a descer");

const txtArma = (toque: boolean, s: Sim): Filho =>
  assistido()
    ? ["Segure ", segura(toque, s), `. No câmbio Assistido o jogo acelera por você, e ${comecaLargada()}.`]
    : [
        "Segure ",
        segura(toque, s),
        " e ",
        acelerador(toque, ondeSegura),
        `. Quando o giro chegar no de largada, ${comecaLargada()}.`,
      ];

const txtVerde = (toque: boolean, s: Sim): Filho => [
  assistido() ? "Continue segurando " : "Continue acelerando. ",
  assistido() && [segura(toque, s), ". "],
  naRua() ? "Acende a luz amarela. Solte " : "Descem três luzes amarelas. Solte ",
  !assistido() && ["só ", segura(toque, s), " "],
  "quando acender o ",
  b("VERDE"),
  ". Antes disso, queima a largada.",
];

function txtTroca(toque: boolean, s: Sim): Filho {
  if (assistido()) return "No câmbio Assistido o jogo troca as marchas, e você só cuida da reta.";
  return txtTrocaManual(toque, s);
}

const txtTrocaManual = (toque: boolean, s: Sim): Filho => [
  "Acelerador no fundo. Quando as luzes do shift acenderem no painel, ",
  toque ? ["aperte ", b("MARCHA ▲")] : ["aperte ", tecla("marcha", "→")],
  semTirarPe(s) ? " sem tirar o pé: o módulo corta na troca." : ": tire o pé e pise de novo na troca.",
  " Com o pneu patinando, espere ele agarrar, mesmo com as luzes piscando.",
];

/** The touch controls of a step for this car: an automatic is held by its brake, and spins its tyres without. */
export function botoesDoPasso({ id, botoes: todos }: PassoAula, { cx }: Sim): readonly string[] {
  const doJogo = assistido() && id !== "burn" ? ["t-acel", "t-sobe"] : [];
  const botoes = todos.filter((b) => !doJogo.includes(b));
  if (!cx.conv || cx.trava) return botoes;
  return id === "burn" ? botoes.filter((b) => b !== "t-emb") : botoes.map((b) => (b === "t-emb" ? "t-freio" : b));
}

const noBurnout = ({ fase }: Race): boolean => fase === "lobby" || fase === "burnout";
const correu = ({ fase }: Race): boolean => fase === "run" || fase === "fim";

/** From the cold tyre to the brake behind the line. */
export const AULA: readonly PassoAula[] = [
  {
    id: "burn",
    titulo: "Esquente o pneu",
    botoes: ["t-emb", "t-acel"],
    txt: txtBurnout,
    feito: (R) => !noBurnout(R) || R.alinhando,
  },
  {
    id: "alinha",
    titulo: "O carro alinha sozinho",
    botoes: [],
    txt: () =>
      "Burnout feito. O carro vai até a linha e entra no pré-stage e no stage. Se passar dela, para e volta de ré nas próprias marcas.",
    feito: (R) => !noBurnout(R),
  },
  {
    id: "arma",
    titulo: "Arme a largada",
    botoes: ["t-emb", "t-acel"],
    txt: txtArma,
    feito: (R) => (R.fase === "tree" && !!R.treeTimes) || correu(R),
  },
  {
    id: "verde",
    titulo: "Solte no verde",
    botoes: ["t-emb"],
    txt: txtVerde,
    feito: correu,
  },
  {
    id: "troca",
    titulo: "Troque no shift light",
    botoes: ["t-sobe", "t-acel"],
    txt: txtTroca,
    // Every gear up to the line: who is told to brake after the first one brakes halfway.
    feito: ({ fase, s, dist }) => fase === "fim" || (fase === "run" && s.x >= dist),
  },
  {
    id: "freia",
    titulo: "Freie depois da chegada",
    botoes: ["t-freio", "t-para"],
    txt: (toque, s) => [
      "Passou a linha: tire o pé e segure ",
      toque ? b("FREIO") : tecla("freio", "↓"),
      ".",
      s.para > 0 && [" O paraquedas ajuda: ", toque ? b("PARAQUEDAS") : el("kbd", null, "P"), "."],
    ],
    feito: ({ fase }) => fase === "fim",
  },
];
