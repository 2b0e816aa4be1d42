import type { LinhaCena } from "../../characters";
import { ZARDEL } from "./ladder-table";
import { carroZardel } from "./member-look";

type Falas = readonly string[];

interface CenasDoIntegrante {
  /** What the narrator sees first. */
  narr: string;
  antes: Falas;
  vitoria: Falas;
  derrota: Falas;
}

const FALAS: Readonly<Record<string, CenasDoIntegrante>> = {
  zd_nivel1: {
    narr: "Caio Zardel, o mais novo, ainda tem espuma no cotovelo. O resto da família olha do barranco.",
    antes: [
      "Oi, {apelido}. Lavei o meu carro e lavei o seu também.",
      "Hoje me deixaram alinhar. A sua mão também treme antes de largar?",
    ],
    vitoria: ["Se perguntarem lá em casa, foi por pouco? Quem perde feio lava a louça.", "O próximo é o Duda."],
    derrota: ["Ganhei? E agora, a gente aperta a mão?", "Eu só olhei pra luz, do jeito que me mandaram."],
  },
  zd_nivel2: {
    narr: "Caio Zardel, que perdeu de você, desceu do barranco. Veio olhar da cerca.",
    antes: ["Ele jurou lá em casa que foi por pouco. Eu vim conferir, de embreagem nova."],
    vitoria: ["Larguei bonito. O resto foi embreagem.", "O próximo é o Otto."],
    derrota: ["Viu? Esses anos todos era mesmo a embreagem!", "Largar eu já sabia. Treina a sua largada."],
  },
  zd_nivel3: {
    narr: "No barranco sobraram três Zardel. O Caio e o Duda agora olham da cerca.",
    antes: ['Eu anoto tudo. Página 40: "{apelido} respira antes do verde." Os dois não leram.'],
    vitoria: ["O lápis quebrou. O que eu não anoto não aconteceu.", "Me empresta uma caneta? O próximo é o Renato."],
    derrota: ["Ganhei. Vou anotar.", "Anota os seus 60 pés. Os meus eu já anotei."],
  },
  zd_nivel4: {
    narr: "Na caçamba da {car:cometa_picape} tem uma toalha, uma travessa e seis pratos.",
    antes: ["Boa tarde, {campeão|campeã}. Já comeu?", "Me ofereceram uma equipe só minha, mas lá não tinha forno."],
    vitoria: [
      "A janta esfriou na caçamba, e a culpa é sua. Senta. Cabe mais um.",
      "O próximo é o Ícaro, que escala todo mundo.",
    ],
    derrota: ["Ganhei, e a comida nem esfriou.", "Pneu cru não anda. Esquenta bem o seu no burnout."],
  },
  zd_sublider: {
    narr: 'Na escala da família, quatro nomes riscados e um inteiro: "Ícaro". No barranco só ficou o Augusto.',
    antes: ["Sobrei eu, {apelido}. E a minha previsão é que daqui você não passa."],
    vitoria: ["Escalei o piloto errado: eu.", "O próximo é o meu irmão, o Augusto. Ele viu tudo lá de cima."],
    derrota: [
      "A previsão se confirmou. Eu preferia ter errado.",
      "Puxa o carro no Dinamômetro e me traz o número. Eu refaço a previsão.",
    ],
  },
  zd_lider: {
    narr: "Augusto Zardel tira a chave do pescoço e entrega ao Caio. O Caio segura com as duas mãos.",
    antes: ["A família toda desceu pra ver esta corrida.", "Se você ganhar, o adesivo da família é seu."],
    vitoria: [
      "Aqui quem perde lava a louça. A regra é minha, e eu nunca lavei.",
      "O adesivo é seu, {apelido}. Parabéns.",
    ],
    derrota: ["Aqui seis pessoas leem o papel de cada passada.", "Quem lê o seu?"],
  },
};

const NO_FIM = "O adesivo da equipe Zardel está em Meus carros.";

/** Three scenes a member: before the first race, and after a won and a lost one. */
export function cenasZardel(): Record<string, readonly LinhaCena[]> {
  return Object.fromEntries(
    ZARDEL.flatMap(({ id }, i) => {
      const { narr, antes, vitoria, derrota } = FALAS[id];
      const palco: LinhaCena = { cena: "autodromo", palco: [id], carro: () => carroZardel(id) };
      const falas = (linhas: Falas): LinhaCena[] => linhas.map((t) => ({ q: id, t }));
      const ultimo = i === ZARDEL.length - 1;
      return [
        [`${id}_antes`, [palco, { q: "narr", t: narr }, ...falas(antes)]],
        [`${id}_vitoria`, [palco, ...falas(vitoria), ...(ultimo ? [{ q: "narr", t: NO_FIM }] : [])]],
        [`${id}_derrota`, [palco, ...falas(derrota)]],
      ];
    }),
  );
}
