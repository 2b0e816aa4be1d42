import { irBancada, aceitarEnc } from "../client-jobs/client-jobs";
import { poeLocal, fecharJanela, janela, modal, modo, refresh, toast } from "../../shell";
import { el } from "../../platform";
import { ganchos, S } from "../../core";
import { salvar } from "../../save";
import { ENCOMENDAS } from "../../events";
import { esquecePuxadas, servicoAprovado } from "../../dyno";
import { avisoPersonagem } from "../../workshop";

type Aula = "carb" | "inj";

/** The lessons of the story that can be played again: the customer's car, and the offer. */
const AULAS_REVER: Readonly<Record<Aula, { enc: string; nome: string }>> = {
  carb: { enc: "enc_neide", nome: "Carburado: gicleur e ponto" },
  inj: { enc: "enc_avelino", nome: "Injetado com turbo: mapa e ignição no Módulo" },
};

const OCUPADA = "Tem um carro de cliente na bancada: entregue ou devolva antes de rever a aula.";

/** Puts the badly set car of a lesson on the bench once more. */
export function reverAulaAcerto(aula: Aula): void {
  if (S.cliente) {
    toast(S.cliente.revisao ? "O carro de aula já está na bancada." : OCUPADA, "al");
    return;
  }
  if (modo !== "hub") {
    toast("Volte para a oficina para rever a aula.", "al");
    return;
  }
  if (janela === "dyno") fecharJanela();
  poeLocal("oficina");
  aceitarEnc(
    `aula_rever_${aula}`,
    { ...ENCOMENDAS[AULAS_REVER[aula].enc], cliente: "Seu Zé", char: "seu_ze", premio: 0, revisao: true },
    false,
  );
}

/** Offers the lessons again, or goes back to the one under way. */
export function pedirReverAula(): void {
  if (S.cliente && !S.cliente.revisao) {
    toast(OCUPADA, "al");
    return;
  }
  if (S.cliente) {
    irBancada();
    return;
  }
  modal(
    "Rever a aula de acerto",
    el(
      "div",
      { class: "pilha" },
      avisoPersonagem(
        "seu_ze",
        "Seu Zé",
        "“Quer rever? Eu ponho um carro desacertado nos rolos e a gente faz de novo, passo a passo. Não custa nada.”",
      ),
      el(
        "p",
        { class: "mut" },
        "A aula vem inteira, com os números. Não paga, não passa o dia e você pode encerrar quando quiser.",
      ),
    ),
    [
      { t: "Agora não" },
      { t: AULAS_REVER.carb.nome, pri: true, fn: () => reverAulaAcerto("carb") },
      ...(S.flags["aula_inj"] ? [{ t: AULAS_REVER.inj.nome, fn: () => reverAulaAcerto("inj") }] : []),
    ],
  );
}

/** Ends a lesson that is played again: the car leaves, and nothing else has happened. */
export function fimReverAula(): void {
  const c = S.cliente;
  if (!c?.revisao) return;
  esquecePuxadas(`cliente:${c.key}`);
  S.cliente = null;
  S.bancada = "meu";
  salvar();
  toast("Aula revista. O carro de aula voltou para o Seu Zé.", "ok");
  refresh();
}

const perguntaSeEncerra = (): void =>
  modal("Encerrar a aula?", "O carro de aula volta para o Seu Zé. Dá para rever de novo quando quiser.", [
    { t: "Continuar a aula" },
    { t: "Encerrar", pri: true, fn: fimReverAula },
  ]);

/** A lesson's car is handed over and given back without pay; every other job as before. */
export function instalaReverAula(): void {
  const { entregarEnc, desistirEnc } = ganchos;
  if (!entregarEnc || !desistirEnc) return;
  Object.assign(ganchos, {
    pedirReverAula,
    entregarEnc: () => {
      if (!S.cliente?.revisao) entregarEnc();
      else if (servicoAprovado(S.cliente)) fimReverAula();
    },
    desistirEnc: () => {
      if (S.cliente?.revisao) perguntaSeEncerra();
      else desistirEnc();
    },
  } satisfies Partial<typeof ganchos>);
}
