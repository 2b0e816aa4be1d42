/*
 * Holds the dialogue of act 19, in which Bia weighs an offer from the Capital team while the
 * player races Vitor, then her, then Brás, and enters a final bracket. Scenes are ordered lists of
 * stage and speech entries, and three sources of state shape them: how a race was won, whether
 * bia_equipe was set earlier, and the answer given in h19_bia_fim. That answer is both written and
 * read inside the same scene, so its entries must stay after the question. Outside h19_bia_fim and
 * the victory over Vitor, the text is the same for everyone.
 */
import type { LinhaCena } from "../../../characters";
import { temFlag, venceuPor } from "../../guards";

/**
 * True once the first answer in h19_bia_fim has set its flag. The function itself is handed over
 * as se: foi, without parentheses, so it runs when a line comes up; calling it in the table would
 * read the flag at load time, before the question was asked.
 */
const foi = (): boolean => temFlag("h19_bia_capital");
/**
 * Counterpart for the second answer. It tests its own flag instead of negating foi, because before
 * the choice both are false, and a negation would already count as staying. The string must equal
 * the one in efeito, or the lines for staying would not appear.
 */
const ficou = (): boolean => temFlag("h19_bia_fica");

/**
 * In h19_vitor_vitoria the pair of conditions on venceuPor is complementary: a win by largada
 * keeps the line where Vitor had the better number and still lost, any other win keeps the plain
 * one. In h19_bia_fim the entry with escolha comes before every use of foi and ficou, since its
 * efeito sets the flag they look for. Choosing to let Bia go gives her three lines and one from
 * tio_beto; choosing to keep her gives one line from each. The radio call and the closing line
 * about the gate have no condition and must fit both endings.
 */
export const CENAS_19: Record<string, LinhaCena[]> = {
  h19_tubs_inicio: [
    { cena: "garagem", palco: ["bras"] },
    { q: "narr", t: "O caminhão da Capital fecha a rua inteira." },
    { q: "bras", t: "Lambda, vim fazer a pergunta aqui, como você pediu: quer ser a minha engenheira-chefe?" },
    {
      q: "bras",
      t: "É o triplo do salário e o melhor box do país. O caminhão sai na segunda, às seis, com ou sem você.",
    },
    { cena: "garagem", palco: ["bia", "seu_ze"] },
    { q: "bia", t: "Eu nem terminei a faculdade, Comandante. O senhor me dá uma semana pra pensar?" },
    { q: "seu_ze", t: "Uma semana? E o caminhão vai ficar uma semana aí no meio da rua?" },
    { cena: "garagem", palco: ["vitor"] },
    {
      q: "vitor",
      t: "Vim pela corrida que perdi aqui, {apelido}: 402 metros, melhor de três.",
    },
    { q: "vitor", t: "Ganhar do seu carro como ele está não me serve. Ponha tubs e suspensão regulável." },
  ],
  h19_tubs_fim: [
    { cena: "garagem", palco: ["bia"] },
    { q: "bia", t: "Agora cabe pneu mais largo, e a traseira agacha certo. Pode ser o meu último acerto aqui." },
    { q: "voce", t: "E você já sabe?" },
    { q: "bia", t: "Não. Ontem eu queria ir, hoje cedo eu não queria mais. Pergunta amanhã." },
  ],

  h19_vitor_antes: [
    { cena: "autodromo", palco: ["vitor"] },
    {
      q: "vitor",
      t: "É o mesmo V8, sem o erro da outra vez. Em 402 metros o cronômetro não conhece ninguém.",
    },
  ],
  h19_vitor_vitoria: [
    { cena: "autodromo", palco: ["vitor"] },
    { q: "vitor", t: "O meu número foi melhor, e você venceu. Anotado.", se: () => venceuPor("largada") },
    { q: "vitor", t: "Você venceu. Anotado.", se: () => !venceuPor("largada") },
    { q: "vitor", t: "Vou ligar para o meu pai. Ele só pergunta o tempo." },
  ],
  h19_vitor_derrota: [
    { cena: "autodromo", palco: ["vitor"] },
    { q: "vitor", t: "Compare os seus 201 com os seus 402. Faltou fôlego na segunda metade." },
  ],

  h19_bia_inicio: [
    { cena: "autodromo", palco: ["bras", "bia"] },
    {
      q: "bras",
      t: "Lambda, corra com o nosso segundo carro contra a garagem. Responda depois.",
    },
    { q: "bia", t: "Aceito. Sem datalog a minha resposta é palpite, e palpite eu não assino." },
  ],
  h19_bia_antes: [
    { cena: "autodromo", palco: ["bia"] },
    {
      q: "bia",
      t: "O carro é deles, e o acerto é meu. Hoje eu não posso te ajudar, {apelido}. Conferiu a pressão do pneu?",
    },
    { q: "voce", t: "Não. Confere pra mim?" },
    { q: "narr", t: "Ela olha para o caminhão da Capital, se abaixa e confere. Doze pessoas anotam." },
  ],
  h19_bia_vitoria: [
    { cena: "autodromo", palco: ["bia"] },
    { q: "narr", t: "Na última amarela você quase olha para o lado. A Bia só olha a luz." },
    { q: "bia", t: "Carro melhor, box melhor, e eu perdi pro mapa que eu mesma fiz, lá na garagem." },
    { q: "bia", t: "Domingo às onze eu passo lá. Aí eu quero ouvir o que você acha." },
  ],
  h19_bia_derrota: [
    { cena: "autodromo", palco: ["bia"] },
    {
      q: "bia",
      t: "O carro deles é rápido, e isso não me ajuda a decidir. Me dá outra amostra?",
    },
  ],
  h19_bia_fim: [
    { cena: "garagem", periodo: "noite", palco: ["bia"] },
    { q: "narr", t: "Domingo, onze da noite. O caminhão da Capital sai às seis." },
    {
      q: "bia",
      t: "A cadeira fica. A mala a minha mãe já fez. Eu é que não sei. O que você acha, {apelido}?",
      escolha: [
        { t: "Vai. A gente se vê na largada.", efeito: { flag: "h19_bia_capital" } },
        { t: "Fica. Pago menos, e você sabe.", efeito: { flag: "h19_bia_fica" } },
      ],
    },
    { q: "bia", t: "Eu vou. Trouxe três motivos pra ficar, e você não me deixou usar nenhum.", se: foi },
    { q: "bia", t: "O caderno novo fica com você. Escrevi tudo o que eu lembrava do que caiu no mar.", se: foi },
    { q: "bia", t: "Onde a letra treme eu não tinha certeza. Aí você mede de novo.", se: foi },
    {
      q: "bia",
      t: "Eu fico. Quero olhar um pneu sem ninguém anotar. E amanhã a gente discute esse salário.",
      // Needs both flags: she was asked to stay and bia_equipe is set. Since ficou is used inside
      // a larger expression it has to be called here, unlike the bare references nearby; without
      // the parentheses it would be a function object, which is always truthy. The salary remark
      // suits someone on the team.
      se: () => ficou() && temFlag("bia_equipe"),
    },
    {
      q: "bia",
      t: "Eu fico. Quero olhar um pneu sem ninguém anotar. Você me arruma um armário com chave?",
      // Same choice, but with bia_equipe unset, so she asks for a locker instead. Traced through:
      // h19_bia_fica with bia_equipe keeps the line above, h19_bia_fica alone keeps this one, and
      // h19_bia_capital alone keeps neither, leaving the foi lines.
      se: () => ficou() && !temFlag("bia_equipe"),
    },
    { q: "narr", t: "Ela chama o Comandante Brás no rádio." },
    { cena: "garagem", periodo: "noite", palco: ["tio_beto", "seu_ze"] },
    { q: "tio_beto", t: "Ela avisou que ia. Eu saí daqui com uma vara de pesca.", se: foi },
    {
      q: "tio_beto",
      t: "Fez bem de pedir. Uma vez eu quis pedir também, e fiquei lá, olhando o ônibus sair.",
      se: ficou,
    },
    { q: "seu_ze", t: "Deixa que eu fecho o portão." },
  ],

  h19_bras_inicio: [
    { cena: "autodromo", palco: ["bras"] },
    { q: "bras", t: "Tenho doze minutos livres e não dirijo há meses. A pista um está vazia." },
  ],
  h19_bras_antes: [
    { cena: "autodromo", palco: ["bras"] },
    {
      q: "bras",
      t: "É o mesmo cupê do desafio das cidades. Quem mexeu no meu banco?",
    },
  ],
  h19_bras_vitoria: [
    { cena: "autodromo", palco: ["bras"] },
    {
      q: "bras",
      t: "Na agenda, isto fica como manutenção. A chave que seu tio me emprestou em 92 ainda é a melhor do caminhão.",
    },
  ],
  h19_bras_derrota: [
    { cena: "autodromo", palco: ["bras"] },
    { q: "bras", t: "Venceram doze pessoas e um caminhão, {apelido}. Sobraram nove minutos: ajuste o carro e alinhe." },
  ],

  h19_chave_inicio: [
    { cena: "autodromo", palco: ["nelson"] },
    { q: "nelson", t: "A federação abriu uma chave aqui, e vieram a serra, o litoral e a Capital." },
    { q: "nelson", t: "Eu sou o juiz, {apelido}, e juiz não torce. É bom eu falar em voz alta, para não esquecer." },
  ],
  h19_chave_antes: [
    { cena: "autodromo", palco: ["nelson"] },
    { q: "nelson", t: "O telão é um lençol meu, e a luz é o único farol do Dário." },
  ],
  h19_chave_vitoria: [
    { cena: "autodromo", palco: ["nelson"] },
    {
      q: "nelson",
      t: "Venceu {apelido}! Venceu! Desculpem, o segundo grito não foi do juiz.",
    },
  ],
  h19_chave_derrota: [
    { cena: "autodromo", palco: ["nelson"] },
    {
      q: "nelson",
      t: "Fora da chave, por hoje. Vou tirar o telão, que eu durmo nele.",
    },
  ],
};
