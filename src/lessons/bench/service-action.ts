import { CARS, CAT_NOME } from "../../catalogue";
import type { PassoGuia } from "../../city";
import { S } from "../../core";
import { type Encomenda, salvar } from "../../save";
import { abrirNoCarro, type Entrada, irDyno, irMexer } from "../next-step/ways";
import { type Onde, gicleurs, type Janela, mostraResposta } from "../../dyno";
import { servicoAgora } from "./service-now";
import { type EstadoServico, type IdPasso, ondeMistura, ondePonto } from "./service-steps";
import { textoPasso } from "./step-texts";

/** The way to a step, and the button for a player who is there already. */
export interface AcaoPasso extends Entrada {
  bt: string;
  faz(): void;
  /** Where that is, unless it is the dyno. */
  onde?: Onde;
}

const nomeDoLugar = (onde: Onde): string => {
  if (onde.j === "oficina") return onde.sel ? `Cofre: ${CAT_NOME[onde.sel]}` : "Cofre";
  return onde.j === "modulo" ? "Módulo" : "Internet";
};

const naJanela = (onde: Onde, bt: string): AcaoPasso => ({
  ...irMexer(onde, true),
  onde,
  bt,
  faz: () => abrirNoCarro(true, onde.j, onde),
});

const noDino = (bt: string): AcaoPasso => ({ ...irDyno(true), bt, faz: () => abrirNoCarro(true, "dyno") });

function noAjuste(onde: Onde): AcaoPasso {
  const pagina = onde.j === "modulo" && (onde.pag === "ign" ? "Módulo: ignição" : "Módulo: injeção");
  return naJanela(onde, pagina || nomeDoLugar(onde));
}

/** What a step offers to do. */
export function acaoPasso(c: Encomenda, st: EstadoServico, id: IdPasso): AcaoPasso {
  const onde = st.falha?.onde;
  if (id === "confirma" && onde && onde.j !== "internet") return naJanela(onde, nomeDoLugar(onde));
  if (id === "entrega") return noDino(c.revisao ? "Concluir a aula" : "Entregar");
  if (id === "diag" || id === "confirma") return noDino("Puxar no dinamômetro");
  // A mixture that is right already leaves the reader with the timing.
  const soPonto = id === "ler" && st.mis.ok && !st.pon.ok;
  const acao = noAjuste(id === "ponto" || soPonto ? ondePonto(st.pon) : ondeMistura(st.mis));
  if (id !== "ler") return acao;
  const leu =
    (faz: (() => void) | undefined): (() => void) =>
    () => {
      c.leu = true;
      salvar();
      faz?.();
    };
  return { ...acao, bt: "Entendi, vamos acertar", fn: leu(acao.fn), faz: leu(acao.faz) };
}

/** The job on the bench as the hub's next step; null without one. */
export function passoServico(): PassoGuia | null {
  const c = S.cliente;
  if (!c || !Object.hasOwn(CARS, c.car)) return null;
  const titulo = (aula: boolean): string => `${aula ? "Aula de acerto" : "Serviço"} · ${c.nome}`;
  const st = servicoAgora(c, mostraResposta);
  // The mentor still looks at the car.
  if (!st)
    return {
      titulo: titulo(false),
      txt: `O ${CARS[c.car].nome} está na bancada: continue o acerto.`,
      local: "oficina",
      ...irDyno(true),
    };
  const { id } = st.passos[st.atual];
  const { fn, obj, local = "oficina" } = acaoPasso(c, st, id);
  return {
    titulo: titulo(st.aula),
    txt: textoPasso(c, st, id).curto,
    local,
    obj,
    fn,
    prog: [st.atual, st.passos.length],
  };
}

/** Around the jets that matter, the bench offers this much to either side. */
const EM_VOLTA = 10;

/** The jets that lie on the bench: all of them, or those around the right one when the mentor names it anyway. */
export function gicleursBancada(c: Encomenda | null): number[] {
  const st = c && servicoAgora(c);
  const todos = gicleurs();
  if (!c || !st?.num) return [...new Set([...S.gic.p, ...todos])].sort((a, b) => a - b);
  const melhor = st.melhorGic ?? c.t.gic;
  const [de, ate] = [Math.min(c.t.gic, melhor) - EM_VOLTA, Math.max(c.t.gic, melhor) + EM_VOLTA];
  return [...new Set([...S.gic.p, ...todos.filter((g) => g >= de && g <= ate)])].sort((a, b) => a - b);
}

/** What the lesson on the bench asks to be set in the workshop: a jet, or the timing between two values. */
export function alvoAulaCofre(): { gic?: number; ponto?: Janela } | null {
  const c = S.cliente;
  if (!c || S.bancada !== "cliente") return null;
  const st = servicoAgora(c);
  if (!st?.aula) return null;
  const { mis, pon } = st;
  const { id } = st.passos[st.atual];
  if (id === "mistura" && !mis.ok && mis.k === "gic" && mis.g.melhor) return { gic: mis.g.melhor };
  return id === "ponto" && !pon.ok && pon.j && !pon.ecu ? { ponto: pon.j } : null;
}
