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
      "Eu lavei o meu, aí sobrou espuma, aí eu lavei o seu também, {apelido}, pode?",
      "Hoje me deixaram alinhar. A sua mão também treme antes de largar?",
    ],
    vitoria: [
      "Se perguntarem lá em casa, foi por pouco? Porque quem perde feio lava a louça, e ontem já fui eu.",
      "O próximo é o Duda, e quando ele falar da embreagem você só faz que sim com a cabeça, tá?",
    ],
    derrota: [
      "Ganhei? E agora, como é que faz, a gente aperta a mão?",
      "Volta amanhã? Lá em casa ninguém vai acreditar numa só.",
    ],
  },
  zd_nivel2: {
    narr: "Duda Zardel bate dois dedos no capô, como quem acorda alguém.",
    antes: [
      "A embreagem é nova, então hoje, se alguma coisa der errado, não pode ter sido ela.",
      "Quem trocou fui eu, de madrugada, deitado no chão. Não, também não fui eu.",
    ],
    vitoria: [
      "Larguei bonito. O resto foi embreagem.",
      "Tá, não foi a embreagem. O próximo é o Otto. Não deixa ele anotar isso.",
    ],
    derrota: [
      "Viu como era mesmo a embreagem, esses anos todos, e ninguém lá em casa acreditava?",
      "Volta amanhã, que hoje eu preciso contar isso na mesa antes que esfrie.",
    ],
  },
  zd_nivel3: {
    narr: "Otto Zardel traz um caderno grosso e um lápis mordido.",
    antes: [
      "Anoto todas as corridas da família, até as que eu perdi.",
      'Página 40, linha 3: "{apelido} respira antes do verde."',
    ],
    vitoria: [
      "Página 41, linha 1: o seu nome e a data de hoje. A linha 2 eu escrevo em casa.",
      "O próximo é o Renato. Ele não anota nada, só pergunta se você comeu.",
    ],
    derrota: [
      'Última linha de hoje: "Ganhei." Essa eu leio em voz alta no jantar.',
      "O caderno fica aberto até você voltar.",
    ],
  },
  zd_nivel4: {
    narr: "Na caçamba da {car:cometa_picape} tem uma toalha, uma travessa e sete pratos.",
    antes: ["Boa tarde, {campeão|campeã}. Já comeu?", "Me ofereceram uma equipe só minha, mas lá não tinha forno."],
    vitoria: [
      "Perdi, e a lasanha passou do ponto. Um dos dois eu ainda arrumo hoje.",
      "O sétimo prato é seu, mas antes da sobremesa tem o Ícaro, que escala todo mundo, menos ele.",
    ],
    derrota: [
      "Leva um prato. Perder de barriga vazia é pior.",
      "Amanhã vem mais cedo e janta antes, que a corrida espera e o arroz não.",
    ],
  },
  zd_sublider: {
    narr: "Ícaro Zardel prega a escala no box. Tem sete linhas e um nome só, o dele.",
    antes: [
      "Em dois anos eu nunca precisei me escalar, então peço desculpas se demorar a achar a primeira.",
      "A minha previsão é que daqui você não passa.",
    ],
    vitoria: ["Perdi, e o meu irmão está de pé lá em cima, batendo palma.", "O próximo é ele, o Augusto."],
    derrota: [
      "A previsão se confirmou e, para ser sincero, eu preferia ter errado.",
      "Pus o seu nome na lista de amanhã, {apelido}.",
    ],
  },
  zd_lider: {
    narr: "Augusto Zardel tira a chave do pescoço e entrega ao Caio. O Caio segura com as duas mãos.",
    antes: [
      "A família toda desceu pra ver você perder, {apelido}, e trouxe sobremesa pra você também.",
      "Se você ganhar, o adesivo da família é seu.",
    ],
    vitoria: [
      "A vida toda eu mandei os outros lavarem. Hoje a louça é minha.",
      "Toma o adesivo. Cola torto, que todo mundo cola.",
    ],
    derrota: [
      "O seu prato continua na mesa, {apelido}, porque nesta família quem perde se serve primeiro.",
      "Volta quando quiser. O Caio dormiu com a chave na mão, então o portão fica aberto.",
    ],
  },
};

const NO_FIM = "O adesivo da equipe Zardel está em Meus carros, ainda com espuma.";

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
