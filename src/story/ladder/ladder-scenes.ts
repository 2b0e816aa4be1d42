/*
 * Holds what the six members of the rival team say and turns it into scenes for the story.
 * `cenasZardel` walks the ladder table, takes each member's words from `FALAS` by id and gives
 * back one record, keyed by that id plus `_antes`, `_vitoria` or `_derrota`. A scene opens with a
 * line that sets the stage and the car, and the spoken lines follow. The ladder's order matters
 * for its last member, whose won scene gets an extra line of narration.
 */
import type { LinhaCena } from "../../characters";
import { ZARDEL } from "./ladder-table";
import { carroZardel } from "./member-look";

type Falas = readonly string[];

interface CenasDoIntegrante {
  /** What the narrator sees first. */
  narr: string;
  antes: Falas;
  /**
   * Won and lost are the player's: here it is the member who has been beaten.
   */
  vitoria: Falas;
  derrota: Falas;
}

/**
 * Keyed by the ids of `ZARDEL`; a member with no entry here makes `cenasZardel` throw when it
 * unpacks the words. Marks in braces, such as {apelido}, leave this module as they stand.
 */
const FALAS: Readonly<Record<string, CenasDoIntegrante>> = {
  zd_nivel1: {
    narr: "Caio Zardel, o mais novo de seis irmãos, ainda tem espuma no cotovelo.",
    antes: [
      "Oi, {apelido}. Lavei o meu carro e lavei o seu também.",
      "Lá em casa quem perde lava a louça. Eu lavo desde os nove anos.",
    ],
    vitoria: [
      "Ah, não. Hoje tem lasanha, e lasanha gruda na travessa inteira.",
      "O próximo é o Duda. Se você ganhar dele, quem lava é ele.",
    ],
    derrota: ["Fui eu? Então hoje a louça é sua. São seis pratos.", "Eu só olhei pra luz, do jeito que me mandaram."],
  },
  zd_nivel2: {
    narr: "Caio Zardel, que perdeu de você, olha da cerca com um avental na mão. Não é para ele.",
    antes: ["Guarda esse avental, Caio. O meu problema era a embreagem, e hoje ela é nova."],
    vitoria: ["Larguei bonito. O resto foi embreagem.", "Não aperta esse nó, Caio. O próximo é o Otto."],
    derrota: ["Viu? Esses anos todos era mesmo a embreagem!", "Dobra o avental, Caio. E você, treina a sua largada."],
  },
  zd_nivel3: {
    narr: "Na cerca, Duda Zardel, de avental, e o Caio, que agora tem tempo de comer a sobremesa.",
    antes: ["Eu só enxugo. Enxugando dá pra reparar nos outros: você respira antes do verde."],
    vitoria: ["Hoje você não respirou.", "Me dá o avental, Duda. O próximo é o Renato, que cozinha."],
    derrota: ["Você respirou. Eu ouvi daqui.", "Solta o ar só depois do verde, e volta."],
  },
  zd_nivel4: {
    narr: "Na caçamba da {car:cometa_picape} tem uma toalha, uma travessa e seis pratos.",
    antes: [
      "Boa tarde, {campeão|campeã}. Já comeu?",
      "Aprendi a cozinhar pra não lavar louça. Ontem os três que perderam mudaram a regra.",
    ],
    vitoria: [
      "A janta esfriou na caçamba, e a culpa é sua. Senta. Cabe mais um.",
      "Deixa o seu prato aí, que hoje eu lavo. O próximo é o Ícaro.",
    ],
    derrota: ["Cheguei, e a comida nem esfriou.", "Pneu cru não anda. Esquenta bem o seu no burnout."],
  },
  zd_sublider: {
    narr: "Em casa o Ícaro escolhe quem corre contra quem. Para o Augusto, o mais velho, é sempre o Caio.",
    antes: ["Contra você eu escolhi a mim, {apelido}. Daqui você não passa."],
    vitoria: [
      "O Augusto criou cinco irmãos. Eu não ia deixar ele ainda lavar a louça.",
      "Agora é você contra ele, e dessa vez não fui eu que escolhi.",
    ],
    derrota: [
      "Pronto. Agora eu ligo pro Augusto, que ele tá esperando pra pôr o arroz no fogo.",
      "Puxa o carro no Dinamômetro antes de voltar.",
    ],
  },
  zd_lider: {
    narr: "Augusto Zardel tira a chave do pescoço e entrega ao Caio. O Caio segura com as duas mãos.",
    antes: [
      "Faz dez anos que eu não perco em casa, {apelido}. Os meninos acham que eu não percebi.",
      "Se você ganhar, o adesivo da família é seu.",
    ],
    vitoria: ["Até que enfim.", "O adesivo é seu, {apelido}. Cola torto. Todo mundo cola."],
    derrota: ["Essa ninguém me deu.", "Volta, por favor. Em casa eu não consigo perder."],
  },
};

const NO_FIM = "De noite o adesivo já está em Meus carros, e o Augusto pergunta ao Caio onde fica a esponja.";

/** Three scenes a member: before the first race, and after a won and a lost one. */
export function cenasZardel(): Record<string, readonly LinhaCena[]> {
  // Three pairs a member, flattened by one level, make 18 keys, from `zd_nivel1_antes` to
  // `zd_lider_derrota`.
  return Object.fromEntries(
    ZARDEL.flatMap(({ id }, i) => {
      const { narr, antes, vitoria, derrota } = FALAS[id];
      // The car is a function, so it is set up when somebody asks for it and not while the scenes
      // are gathered. The member's three scenes share this one object.
      const palco: LinhaCena = { cena: "autodromo", palco: [id], carro: () => carroZardel(id) };
      // The member speaks unless another speaker is named, as "narr" is for the closing line.
      const falas = (linhas: Falas, q = id): LinhaCena[] => linhas.map((t) => ({ q, t }));
      // Goes by place and not by id: index 5 of six is `zd_lider`. A member added after him in the
      // table would take over the closing line.
      const ultimo = i === ZARDEL.length - 1;
      return [
        [`${id}_antes`, [palco, { q: "narr", t: narr }, ...falas(antes)]],
        [`${id}_vitoria`, [palco, ...falas(vitoria), ...(ultimo ? falas([NO_FIM], "narr") : [])]],
        [`${id}_derrota`, [palco, ...falas(derrota)]],
      ];
    }),
  );
}
