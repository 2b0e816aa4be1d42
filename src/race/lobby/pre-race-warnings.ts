import {
  passadaOficial,
  faltaSegPassada,
  modalRevisao,
  avisosEmpinada,
  avisosPneu,
  bloqueioInstalar,
} from "../../workshop";
import {
  avisoCambioLobby,
  avisosNitro,
  avisosArref,
  avisosCorreia,
  type AvisoPre,
  type Perigo,
  perigosDoCarro,
  perigosDoAcerto,
  picoDeTorque,
  type SaidaDoAviso,
} from "../../powertrain";
import { seOnline, S, brl, fmt3, type Tune } from "../../core";
import { condDe, maisGasta, riscoInicial, ajudaAcerto, simAula } from "../../save";
import { caixaConv, ladoDoEixo, PARTS, pneuSeparado } from "../../catalogue";
import { el } from "../../platform";
import { engineSpec, avisosReserv, type PrevisaoET } from "../../sim";
import { etPrevisto, previsaoDaCorrida } from "../entry/predicted-run";
import { arEChao } from "../entry/prepare";
import { abrirBox } from "./pit-box";
import type { DadosPre } from "./pre-race-data";
import { listaSeg } from "../run/safety-check";

type Talvez = AvisoPre | null | undefined | false;

const ROTULO = { pe: "Perigo", al: "Atenção", "": "Dica" };

/** Condition, %, under which a part is worth a warning; initial engine risk over which it is. */
const GASTO = 35;
const RISCO = 15;
const FRIO = 0.3;
const BOMBA_CURTA: SaidaDoAviso = { nota: "A bomba de combustível não dá conta: só uma maior resolve." };

/** The cheapest pistons and rods that take this torque: forged ones may already be in there, or not be enough. */
function internosQueAguentam({ car, b }: DadosPre, nm: number): SaidaDoAviso | null {
  const [peca] = PARTS["internos"]
    .filter((p) => !bloqueioInstalar(car, "internos", p, b) && engineSpec(car, { ...b, internos: p.id }).forca >= nm)
    .sort((p, q) => p.preco - q.preco);
  if (peca) return { nota: `Neste motor: ${peca.nome} (${brl(peca.preco)}).` };
  return engineSpec(car, b).turbo
    ? { nota: "Para este motor não há pistões e bielas mais fortes: só menos pressão." }
    : null;
}

/** The way out of a danger, where there is one here. */
function saidaDe({ k }: Perigo, d: DadosPre): SaidaDoAviso | null {
  const { car, b, t } = d;
  if (k === "mapa") return { t: "Acertar no Módulo", fn: () => abrirBox("alim") };
  if (k === "puxada") return simAula(car, b, t).bo.length ? BOMBA_CURTA : null;
  return k === "torque" ? internosQueAguentam(d, picoDeTorque(car, b, t)) : null;
}

/** What the setup itself puts at risk. The belt has its own words, with a button that lowers the limiter. */
const doAcerto = (d: DadosPre): AvisoPre[] =>
  perigosDoAcerto(d.car, d.b, d.t)
    .filter(({ k }) => k !== "correia")
    .map((p) => ["pe", p.txt, saidaDe(p, d)]);

const revisao = (car: string): SaidaDoAviso => ({ t: "Revisão completa", fn: () => modalRevisao(car) });

type Gasto = readonly [tom: "al", texto: string, saida?: SaidaDoAviso | null];

const doMotor = (risco: number): string => `Motor gasto: começa com ${risco}% de risco.`;

/** A new engine may stand behind an old carburettor: the part that is worn most gives its name. */
const AO_LADO: Readonly<Record<string, (risco: number) => string>> = {
  alim: (risco) => `Alimentação gasta: o motor começa com ${risco}% de risco.`,
  turbo: (risco) => `Turbo gasto: o motor começa com ${risco}% de risco.`,
  bomba: (risco) => `Bomba de combustível gasta: o motor começa com ${risco}% de risco.`,
};

/** What is worn so far that the race will feel it. */
export function avisosDoDesgaste({ car, b }: Pick<DadosPre, "car" | "b">): Gasto[] {
  const gasto = (cat: string, diz: (n: string) => string): Gasto | false => {
    const cond = condDe(car, cat);
    return cond < GASTO && ["al", diz(`${Math.round(cond)}%`)];
  };
  const lado = ladoDoEixo(car, "L") === "frente" ? "da frente" : "de trás";
  const risco = riscoInicial(car);
  const avisos: (Gasto | false)[] = [
    gasto("pneu", (n) => `Pneu com ${n}: vai patinar mais.`),
    pneuSeparado(b) && gasto("pneuL", (n) => `Pneu ${lado} com ${n}: vai patinar mais.`),
    !caixaConv(b) && gasto("emb", (n) => `Embreagem com ${n}: vai patinar na largada.`),
    risco > RISCO && ["al", (AO_LADO[maisGasta(car)] ?? doMotor)(risco)],
  ];
  // One service renews all of it: the last of them offers it.
  const gastos = avisos.filter((a) => !!a);
  return gastos.map(([tom, texto], i) => [tom, texto, i === gastos.length - 1 ? revisao(car) : null]);
}

function dosSistemas({ c, car, b, t, dist, previsao }: DadosPre): Talvez[] {
  const custa = (com: Tune): number =>
    etPrevisto(previsaoDaCorrida(car, b, com, c.local, dist), dist) - etPrevisto(previsao, dist);
  return [
    ...avisosCorreia(car, b, t, custa),
    ...(c.aula ? [] : avisosPneu(car, b)),
    ...((!c.aula && avisosArref(car, b)) || []),
    ...avisosNitro(car, b, t),
    ...avisosReserv(car, b, t),
    avisoCambioLobby(car, b, t),
  ];
}

const doFrio = ({ car, b }: DadosPre): Talvez =>
  (S.temp[car] ?? 0) < FRIO && b.pneu !== "rua" && ["", "Pneu frio. Um burnout esquenta o composto e dá mais tração."];

/** What the car does in the air of the race: in a cool one it is quicker than on a plain day, and its front rises further. */
const previstoHoje = ({ c, R, car, b, t, dist }: DadosPre): PrevisaoET =>
  previsaoDaCorrida(car, b, t, c.local, dist, arEChao(c, R.clima));

/** The inspection, should the car run as fast as it is expected to. */
function daVistoria(d: DadosPre): Talvez {
  const { c, b, dist, longa, R } = d;
  if (R.rolando) return null;
  const hoje = previstoHoje(d);
  const et = etPrevisto(hoje, dist);
  const kmh = (longa ? hoje.vFim : hoje.vmax) * 3.6;
  const falta = faltaSegPassada(b, et, kmh, longa ? 402 : 201);
  if (!falta?.length) return null;
  const oficial = passadaOficial(c);
  const tempo =
    ajudaAcerto() === "tudo" ? `pela previsão de hoje (${fmt3(et)} s)` : "pelo tempo que esse carro deve fazer,";
  const vale = oficial
    ? "Se virar esse tempo sem eles, a passada é desclassificada."
    : `No treino e na rua só avisa${seOnline("; no ranking online a passada não entra")}.`;
  return [
    oficial ? "pe" : "al",
    `Vistoria de segurança: ${tempo} ${falta.length > 1 ? "faltam" : "falta"} ${listaSeg(falta)}. ${vale}`,
  ];
}

/** What breaks on the way though no list of dangers has it: on the line an engine lives on cells of its map that no pull reads. */
function doQueQuebra(d: DadosPre): Talvez {
  const { broke } = previstoHoje(d);
  return !!broke && !perigosDoCarro(d.car, d.b, d.t).length && ["pe", `Na previsão de hoje o carro quebra. ${broke}`];
}

/** Everything worth knowing before the start, the gravest first. */
export function avisosPre(d: DadosPre): AvisoPre[] {
  const lista: Talvez[] = [
    ...(d.c.aula ? [] : avisosEmpinada(d.car, d.b, previstoHoje(d), d.c)),
    daVistoria(d),
    d.longa && [
      "",
      "Quarto de milha: a chegada é nos 402 m. Depois dela, freie (e abra o paraquedas): a área de escape é maior, mas acaba.",
    ],
    d.R.rolando && [
      "",
      "Racha rolando: os dois saem andando a 60 km/h em 2ª. Três buzinas: acelere só na terceira. Acelerou antes, queimou.",
    ],
    ...doAcerto(d),
    doQueQuebra(d),
    ...avisosDoDesgaste(d),
    ...dosSistemas(d),
    doFrio(d),
  ];
  return lista.filter((a) => !!a);
}

export const caixaDeAviso = ([tom, conteudo, saida]: AvisoPre): HTMLElement =>
  el(
    "div",
    { class: `aviso ${tom}`.trim() },
    el("span", { class: `chip ${tom}`.trim() }, ROTULO[tom]),
    el(
      "span",
      null,
      conteudo,
      saida?.nota && el("small", null, saida.nota),
      saida?.fn && [
        " ",
        el("button", { class: saida.pri ? "btn pri" : "btn", type: "button", onclick: saida.fn }, saida.t),
      ],
    ),
  );
