import { brl, fmt1, fmt2, ganchos, S } from "../../core";
import { frase } from "../../i18n";
import { chaveDif, podeTrocarDif } from "../../save";
import { abrir, local } from "../../shell";
import type { Derrota } from "../post-race/defeats";
import { type ErroDoPiloto, REACAO_LENTA } from "../post-race/driver-faults";
import { proximoMeioSegundo } from "./half-second";
import { type Lugar, type Melhora, MELHOROU } from "./quicker-car";
import { jaChega } from "./begun-plan";
import { passoDeGraca, passoDoReforco, planoContra } from "./car-step";
import type { Entrada } from "./ways";

/** What to do differently, by what cost most; `s`: seconds. */
const DICA: Readonly<Record<ErroDoPiloto, (s: string) => string>> = {
  queimou: () => "Você saiu antes do verde: solte só quando a luz ficar verde.",
  atrasou: (s) => `A largada atrasou ${s} s: solte assim que o verde acender.`,
  frio: (s) => `O pneu frio custou ${s} s: faça o burnout antes de alinhar.`,
  saida: (s) => `A saída custou ${s} s: largue com o acelerador no fundo.`,
  patinando: (s) => `Trocar com o pneu patinando custou ${s} s: espere ele agarrar, mesmo com o shift light piscando.`,
  cedo: (s) => `Trocar cedo custou ${s} s: espere o shift light acender.`,
  corte: (s) => `Trocar no corte custou ${s} s: troque assim que o shift light acender.`,
  pedal: (s) => `O acelerador pela metade custou ${s} s: ponha o dedo no alto dele e segure.`,
  pe: (s) => `Trocar com o pé no fundo custou ${s} s: tire o pé na hora da troca.`,
  antesDaBuzina: () => "Você acelerou antes da hora: conte as buzinas e pise na terceira.",
  depoisDaBuzina: (s) => `A saída atrasou ${s} s: pise junto com a terceira buzina.`,
  estourou: (s) => `Você andou ${s} s abaixo do tempo cravado: crave um tempo mais baixo.`,
  folgou: (s) => `O tempo cravado sobrou ${s} s: crave mais perto do que o carro faz.`,
};

const ehDeTroca = (erro?: ErroDoPiloto): boolean => !!erro && ["patinando", "corte", "cedo", "pe"].includes(erro);

/** Who loses that much by his shifts, s, is told first how to do without them. */
const TROCA_PERDIDO = 1;

const trocaSozinho = (s: string): string =>
  `As trocas custaram ${s} s: escolha o câmbio Assistido antes da largada, que ele troca por você.`;

/** What the driver can do, said another way every second time; null when nothing was wrong. */
function dicaDe({ n, erro, custou }: Derrota): string | null {
  if (!erro) return null;
  const s = fmt2(custou ?? 0);
  const assistido = ehDeTroca(erro) && (n % 2 === 0) !== (custou ?? 0) > TROCA_PERDIDO;
  return assistido ? trocaSozinho(s) : DICA[erro](s);
}

/** Without his own shifts he had won, s; null when they were the worst of it, and have their own advice, or too little. */
const soPelasTrocas = ({ falta, erro, trocas = 0 }: Derrota): number | null =>
  !ehDeTroca(erro) && falta !== null && trocas > Math.max(falta, MELHOROU) ? trocas : null;

/** A reaction that is worth practising, s, and how many of them in a row say that practice doesn't help. */
const LENTA = 0.35;
const SEM_JEITO = 3;

/** How many of the last starts were slower than that, without a good one since. */
function lentasSeguidas(boa: number): number {
  const rts = S.reacoes ?? [];
  return rts.length - 1 - rts.findLastIndex((rt) => rt <= boa);
}

/** With a good start the race was won: the shop has nothing to do with it. */
const foiALargada = ({ erro, falta, custou }: Derrota): boolean =>
  erro === "atrasou" && falta !== null && (custou ?? 0) >= falta;

/** Starts cost nothing to practise, where a lost race costs its stake and the day; `boa`: the reaction that ends it, s. */
const treinaLargada = (s: string, perdeu: boolean, boa: number): Entrada => ({
  txt: frase(
    "{0} {1}",
    perdeu ? `A corrida se perdeu na largada, que atrasou ${s} s.` : `A largada atrasou ${s} s.`,
    `Treine no Autódromo até soltar no máximo ${fmt2(boa)} s depois do verde (a última: ${fmt2(S.reacoes?.at(-1) ?? 0)} s).`,
  ),
  local: "autodromo",
  obj: "treino",
  fn: undefined,
});

/** Where neither practice nor the shop helps; `porque` ends with a full stop. */
const maisFacil = (porque: string): Entrada | null =>
  chaveDif() === "facil" || !podeTrocarDif()
    ? null
    : {
        txt: frase(
          "{0} {1}",
          porque,
          "No nível Fácil os rivais andam mais devagar e pagam igual: troque em Configurações.",
        ),
        local,
        obj: null,
        fn: () => {
          ganchos.abrirAbaConfig?.("jogo");
          abrir("config");
        },
      };

interface Prova {
  derrota: Derrota;
  /** Who won, or the class in which somebody did. */
  nome: string;
  /** It is a class: nobody's name stands for those who race there. */
  classe?: true;
  lugar: Lugar;
  /** What the step says of the race itself, without a full stop. */
  txt?: string;
  /** Dials and rolling starts: the lost run tells nothing of the car. */
  soPiloto?: boolean;
  /** Parts by the sums of both cars; undefined while they are being worked out. */
  peloCarro?(): Entrada | null | undefined;
  /** The same once no part takes anything off the lost run: whatever else gets there, also another car. */
  semPeca?(): Entrada | null | undefined;
}

const MEIO_SEGUNDO = 0.45;
/** Below this no driver can be told to do better, s. */
const SO_O_PILOTO = 0.3;

function quemGanhou({ derrota: { falta }, nome, classe }: Prova): string {
  if (falta === null || falta <= 0) return classe ? `Na ${nome} você perdeu.` : `${nome} ganhou.`;
  const s = fmt2(falta);
  return classe ? `Na ${nome} você perdeu por ${s} s.` : `${nome} ganhou por ${s} s.`;
}

/** By the time that was driven, not by what the car could do: what the next half second costs. */
function peloTempo(prova: Prova): Entrada | null | undefined {
  const { derrota, nome, lugar } = prova;
  const { n, falta, podia } = derrota;
  const meio = ({ tira = 0 }: Melhora): boolean => tira >= MEIO_SEGUNDO;
  const ganhou = quemGanhou(prova);
  return passoDoReforco(
    JSON.stringify([n, podia, falta, lugar]),
    () => proximoMeioSegundo(lugar, podia, falta),
    () => ({
      plano: (r, resta) => {
        if (!resta) return "";
        return meio(r)
          ? `${ganhou} O próximo meio segundo custa ${brl(resta)}.`
          : `${ganhou} Os próximos ${fmt1(r.tira!)} s custam ${brl(resta)}.`;
      },
      paraQue: (r) => (meio(r) ? "o próximo meio segundo" : `os próximos ${fmt1(r.tira!)} s`),
      ainda: ganhou.slice(0, -1),
      comAcerto: frase("{0} {1}", ganhou, "O seu carro anda mais"),
      semSaida: "",
    }),
    { lugar, para: planoContra(nome, lugar), derrotas: n },
  );
}

/** So many defeats by somebody, and whoever has tried everything else hears of the easy level. */
const DESISTE = 2;

/**
 * What the driver does better costs nothing and comes first, where that alone lost the race; but who couldn't do it the
 * second time gets the next half second from the shop. The easy level is the last that is spoken of. Undefined while the
 * parts are being worked out.
 */
export function depoisDaDerrota(p: Prova): Entrada | null | undefined {
  const { n, falta, podia, erro, aoTodo, custou } = p.derrota;
  const noVolante = (dica: string | null): Entrada | null =>
    dica === null ? null : { txt: p.txt ? frase("{0}. {1}", p.txt, dica) : dica };
  const dirige = noVolante(dicaDe(p.derrota));
  const perdeu = foiALargada(p.derrota);
  const boa = perdeu ? REACAO_LENTA : LENTA;
  const lentas = erro === "atrasou" ? lentasSeguidas(boa) : 0;
  const treina = lentas > 0 && lentas <= SEM_JEITO ? treinaLargada(fmt2(custou ?? 0), perdeu, boa) : null;
  const deNovo = p.classe ? `Na ${p.nome} você perdeu de novo.` : `${p.nome} ganhou de novo.`;
  if (p.soPiloto) {
    const semJeito = n >= DESISTE && (!erro || n > SEM_JEITO);
    return (semJeito ? maisFacil(deNovo) : null) ?? treina ?? dirige;
  }
  // Tyres at another pressure, and a car without ballast, cost nothing.
  const ajuste = passoDeGraca(p.lugar);
  if (ajuste) return ajuste;
  const foiOPiloto = !!erro && (falta === null || !aoTodo || aoTodo >= Math.max(falta, SO_O_PILOTO));
  if (n === 1 && treina) return treina;
  const nasTrocas = soPelasTrocas(p.derrota);
  // They may have come at the right moment: nobody is told that they were wrong.
  const assistido =
    nasTrocas === null
      ? null
      : noVolante(`Escolha o câmbio Assistido antes da largada: ele troca ${fmt2(nasTrocas)} s mais rápido.`);
  if (n > 1 && assistido) return assistido;
  if (foiOPiloto && lentas <= SEM_JEITO && (n % 2 === 1 || ehDeTroca(erro))) return dirige;
  if (assistido) return assistido;
  const carro = n === 1 && p.peloCarro ? p.peloCarro() : null;
  const passo = carro === null ? peloTempo(p) : carro;
  // While the parts are being worked out, what the driver can do better is known.
  if (passo !== null) return passo ?? dirige ?? undefined;
  const porFim = n > 1 ? (p.semPeca ?? p.peloCarro)?.() : null;
  if (porFim) return porFim;
  // A car that got quicker since is tried first.
  const desiste = n >= DESISTE && !jaChega(podia - MELHOROU, p.lugar);
  const facil = !desiste ? null : maisFacil(lentas ? "A largada continua atrasando." : deNovo);
  return facil ?? treina ?? dirige;
}
