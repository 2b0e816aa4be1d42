/*
 * Dialogue for act 7, from the fallen wall to the night of the final. One choice runs through it:
 * in q7_inicio the player takes or refuses Valdir's sticker, and later lines there and around the
 * final answer to it. The same flag removes the entry fee of the final in ./races. Because
 * q7_inicio reacts to its own choice, its conditions have to be asked as the scene reaches each
 * line, not all at its start. Other lines depend on money, on finished missions and on how the
 * final was won.
 */
import { S } from "../../core";
import type { LinhaCena } from "../../characters";
import { feita, temFlag, venceuPor } from "../guards";

/**
 * Asked afresh on each call, since the flag can change halfway through q7_inicio. Taking the
 * sticker sets it and brings 10,000 in money at the cost of 5 famaRua.
 */
const comAdesivo = (): boolean => temFlag("q7_adesivo");
/**
 * Built by negation and not from q7_sem_adesivo, the flag that a refusal sets. It is therefore
 * already true before the question has been put: it means that there is no sticker, not that one
 * was refused. In return, exactly one of the two functions holds at any time, so a pair of lines
 * can neither both fit nor both fall away.
 */
const semAdesivo = (): boolean => !comAdesivo();

/** The invitation, the race to learn 402 m, the points and the bracket. */
export const CENAS_CONVITE: Record<string, LinhaCena[]> = {
  q7_inicio: [
    { cena: "autodromo", palco: ["nelson"] },
    { q: "nelson", t: "Derrubaram o muro! São 402 metros, {apelido}! Eu peço essa obra desde o outro prefeito." },
    { q: "narr", t: "Um aviso na cerca: na estreia, a cidade tem uma vaga só. O Lázaro lê do seu lado." },
    { q: "voce", t: "Onde é que assina?" },
    { cena: "autodromo", palco: ["valdir", "nelson"] },
    {
      q: "narr",
      t: "O Doutor Valdir testa o apito. No fundo da reta, onze vacas levantam a cabeça.",
    },
    { q: "valdir", t: "Eu não preciso da vaga: comprei dois convites, e um está sobrando." },
    {
      q: "valdir",
      t: "{apelido}, o meu carro anda com o seu acerto, e eu gostaria muito de retribuir.",
      // Tests the delivered job, not the race: someone who beat Valdir in act 5 but has not
      // finished his car gets the next line. The id must stay the same as in the act 6 missions.
      se: () => feita("vd4_acerto"),
    },
    {
      q: "valdir",
      t: "{apelido}, uma equipe de um carro só não sai no jornal.",
      // Also reached by players who never began the protest missions, so the words must not refer
      // to any earlier dealings with Valdir.
      se: () => !feita("vd4_acerto"),
    },
    {
      q: "valdir",
      t: "Mandei fazer o adesivo da equipe. Eu poderia pôr um no seu vidro, por dez mil reais?",
      escolha: [
        { t: "Pode colar. R$ 10.000 é pneu.", efeito: { flag: "q7_adesivo", dinheiro: 10_000, famaRua: -5 } },
        { t: "Esse vidro já tem nome.", efeito: { flag: "q7_sem_adesivo", famaRua: 3 } },
      ],
    },
    { q: "valdir", t: "Posso colar eu mesmo?", se: comAdesivo },
    {
      q: "valdir",
      t: "Entendo perfeitamente, {apelido}. Posso deixar o meu cartão?",
      se: semAdesivo,
    },
    { cena: "autodromo", palco: ["bia"] },
    { q: "bia", t: "Ficou 4 graus torto. Deixa assim.", se: comAdesivo },
    { q: "bia", t: "Ele olhou o seu vidro mais uma vez antes de ir.", se: semAdesivo },
    {
      q: "bia",
      t: "A outra metade começa onde você freia hoje. Eu também nunca fui até o fim. Vamos?",
    },
  ],
  q7_bia_antes: [
    { cena: "autodromo", palco: ["bia"] },
    { q: "bia", t: "Nos 201, quem larga bem já ganhou. Nos 402, ainda falta metade da reta." },
    { q: "bia", t: "Se o giro bater no corte antes da faixa, alonga a relação final." },
  ],
  q7_bia_vitoria: [
    { cena: "autodromo", palco: ["bia"] },
    { q: "narr", t: "Onde ficava a faixa antiga, o seu pé quer levantar." },
    { q: "bia", t: "Eu te procurei no retrovisor. A partir de que ponto você já tava na frente?" },
  ],
  q7_bia_derrota: [
    { cena: "autodromo", palco: ["bia"] },
    { q: "bia", t: "Faltou o fim da reta. Vem de novo. Esse pedaço eu te mostro." },
  ],

  q7_pontos_inicio: [
    { cena: "autodromo", palco: ["nelson", "lazaro"] },
    {
      q: "nelson",
      t: "Os pontos se ganham na Agenda da semana, no Calendário da garagem. Com cinco se disputa a vaga.",
    },
    { q: "nelson", t: "Assine aqui, embaixo do Lázaro, que já tem quatro." },
    { q: "narr", t: "A caneta da Secretaria não escreve. O Lázaro te empresta a dele." },
    { cena: "garagem", palco: ["seu_ze"] },
    { q: "seu_ze", t: "Ele passa aqui toda manhã, {apelido}, me dá bom-dia e vai a pé ver o nome dele na lista." },
  ],
  q7_pontos_fim: [
    { cena: "autodromo", palco: ["nelson"] },
    { q: "nelson", t: "Cinco pontos, {apelido}. O Lázaro também fez o quinto hoje." },
    { q: "nelson", t: "São dois nomes para uma vaga, e a federação não dá outra. Vai ter que ser na pista." },
  ],

  q7_elim_inicio: [
    { cena: "autodromo", palco: ["kelly"] },
    { q: "kelly", t: "Oito na chave. Você de um lado. Eu do outro." },
    { cena: "rua", palco: ["lazaro"] },
    { q: "lazaro", t: "Eu também vou. Nunca corri num lugar que tem cadeira pra quem olha." },
    { q: "lazaro", t: "Se a gente se cruzar, {apelido}, não alivia." },
  ],
  q7_elim_antes: [
    { cena: "autodromo", palco: ["nelson"] },
    { q: "nelson", t: "Quem perder ganha café e um lugar no alambrado." },
    { q: "nelson", t: "{apelido}, favor ocupar a pista um. Bebeu água?" },
  ],
  q7_elim_vitoria: [
    { cena: "autodromo", palco: ["nelson"] },
    { q: "nelson", t: "A vaga da cidade é de {apelido}! Parabéns!" },
    { cena: "autodromo", palco: ["valdir", "lazaro"] },
    { q: "valdir", t: "Senhor Lázaro, sobrou um convite. É do senhor, se o seu carro levar o meu adesivo." },
    { q: "lazaro", t: "O meu carro é preto, Doutor, e eu não vou pôr adesivo nele." },
    { q: "voce", t: "Fica pra ver a final, Lázaro?" },
    { q: "lazaro", t: "Pra quê? Pra bater palma?" },
    { q: "narr", t: "Na saída ele para em frente à lista, lê o próprio nome e vai embora." },
  ],
  q7_elim_derrota: [
    { cena: "autodromo", palco: ["nelson", "seu_ze"] },
    { q: "nelson", t: "A chave fechou. Guardei um lugar para você no alambrado, do meu lado." },
    {
      q: "seu_ze",
      t: "Olha o pneu antes de voltar. Numa noite ele larga três vezes.",
    },
  ],
};

/** The final over 402 m, and the rolling start on the avenue. */
export const CENAS_QUARTO_DE_MILHA: Record<string, LinhaCena[]> = {
  q7_final_inicio: [
    { cena: "garagem", palco: ["tio_beto", "seu_ze"] },
    { q: "seu_ze", t: "O Lázaro varreu a rua inteira hoje cedo e largou o monte de poeira no nosso portão." },
    { q: "voce", t: "Eu também queria a vaga." },
    { q: "seu_ze", t: "Eu sei. Pega a pá." },
    {
      q: "seu_ze",
      t: "Leva um café pra Bia, que ela tá lá fora desde cedo medindo o vento.",
      // There is no other version of this line: without the flag, the scene passes from the shovel
      // straight to Tio Beto.
      se: () => temFlag("bia_equipe"),
    },
    { q: "tio_beto", t: "Hoje a vara fica em casa, {apelido}. Eu vou ver a final." },
    {
      q: "tio_beto",
      t: "A inscrição o patrocinador já pagou. O homem pagou pra você correr contra ele.",
      se: comAdesivo,
    },
  ],
  q7_final_antes: [
    { cena: "autodromo", palco: ["valdir"] },
    { q: "narr", t: "A arquibancada nova cheira a tinta. O Lázaro sentou antes de secar e já está de calça listrada." },
    {
      q: "valdir",
      t: "Hoje o meu nome está nos dois carros. Obrigado, {apelido}.",
      se: comAdesivo,
    },
    { q: "valdir", t: "Trouxe um adesivo no bolso, se você mudar de ideia.", se: semAdesivo },
    {
      q: "valdir",
      t: "Vinte mil, de piloto para piloto?",
      // The offer needs the whole stake in hand: 20,000 is enough, 19,999 is not. The sum stands
      // in the condition, the spoken line, the answer and the aposta, and all four have to change
      // together.
      se: () => S.money >= 20_000,
      escolha: [
        { t: "Fechado. R$ 20.000.", efeito: { aposta: 20_000 } },
        { t: "Só a pista.", efeito: { aposta: 0 } },
      ],
    },
    {
      q: "valdir",
      t: "Eu ia propor vinte mil, mas acho que hoje ninguém precisa pagar nada.",
      // Must stay the strict opposite of the condition above. With <= here, a player holding
      // exactly 20,000 would meet both questions, and the answer to this one would set the bet
      // back to 0. It has a single answer so that aposta is set on this path too.
      se: () => S.money < 20_000,
      escolha: [{ t: "Só a pista.", efeito: { aposta: 0 } }],
    },
  ],
  q7_final_vitoria: [
    { cena: "autodromo", palco: ["valdir"] },
    { q: "narr", t: "Você freia tarde e para bem perto das vacas." },
    {
      q: "valdir",
      t: "Vi o verde e demorei a sair.",
      // Four lines, one for each way of winning: largada, pista, inteira and vermelha. A win by
      // pista, for example, skips this line and gets the next. There is no general line after
      // them, so a further reason would need its own, or Valdir would say nothing between the cows
      // and the ceremony.
      se: () => venceuPor("largada"),
    },
    { q: "valdir", t: "Eu larguei na frente e estava gostando muito, até você passar.", se: () => venceuPor("pista") },
    { q: "valdir", t: "Quando eu larguei, você já estava indo embora.", se: () => venceuPor("inteira") },
    {
      q: "valdir",
      t: "A vermelha acendeu do meu lado porque eu não aguentei esperar.",
      // Here the player won because Valdir left too early, so the red light has to be on his side
      // in the text. From the next cena row on, the scene is common to all four wins until the
      // sticker divides it again in the garage.
      se: () => venceuPor("vermelha"),
    },
    { cena: "autodromo", palco: ["valdir", "nelson", "bia", "tedim"] },
    {
      q: "nelson",
      t: "{Campeão|Campeã} do quarto de milha, {apelido}! Eu só olho a linha. Alguém pode me contar a chegada?",
    },
    { q: "bia", t: "Foi bonita, Seu Nelson." },
    { q: "tedim", t: "Essa pista é que nem o meu rolo, uai: ninguém tira do lugar!" },
    { cena: "autodromo", palco: ["lazaro"] },
    { q: "narr", t: "Já passa da meia-noite. O Lázaro para do seu lado, de calça listrada." },
    { q: "lazaro", t: "Freou tarde, {apelido}. E aquela poeira no seu portão fui eu." },
    { q: "voce", t: "Eu sei. Já varri." },
    { q: "lazaro", t: "Então bom dia." },
    { cena: "garagem", periodo: "noite", palco: ["tio_beto", "seu_ze"] },
    {
      q: "tio_beto",
      t: "O adesivo do Doutor soltou num cantinho. Juro que eu não encostei.",
      se: comAdesivo,
    },
    {
      q: "tio_beto",
      t: "O Zé apostou que você ia vender o vidro. Tá me devendo dez reais.",
      se: semAdesivo,
    },
    { q: "seu_ze", t: "Amanhã abre às sete. Já tem três carros esperando na calçada." },
    { q: "narr", t: "Fim do Ato 7. O Calendário, o Circuito e a Agenda da semana continuam." },
  ],
  q7_final_derrota: [
    { cena: "autodromo", palco: ["valdir", "bia"] },
    { q: "narr", t: "O papel dos tempos sai da máquina e fica lá. Você ainda não quer ler." },
    { q: "valdir", t: "Chegar na frente é silencioso. E ainda me sobrou um convite." },
    { q: "bia", t: "O giro bateu no corte antes da faixa? Alonga a relação. Se a última marcha nem encheu, encurta." },
  ],

  q7_lz_inicio: [
    { cena: "rua", palco: ["lazaro"] },
    { q: "lazaro", t: "Hoje é sem lâmpada. Os dois andando lado a lado, em segunda." },
    { q: "lazaro", t: "São três buzinas, e quem acelera antes da terceira perde." },
  ],
  q7_lz_antes: [
    { cena: "rua", palco: ["lazaro"] },
    { q: "lazaro", t: "Cuidado com a segunda buzina, que ela engana muita gente. A mim, já enganou duas vezes." },
  ],
  q7_lz_vitoria: [
    { cena: "rua", palco: ["lazaro"] },
    { q: "lazaro", t: "Você esperou a terceira. Muita gente boa não espera, sabe?" },
    { q: "lazaro", t: "Guarda pneu pra eliminatória, que lá eu também vou estar.", se: () => !feita("a7_elim") },
  ],
  q7_lz_derrota: [
    { cena: "rua", palco: ["lazaro"] },
    { q: "lazaro", t: "Conta comigo, em voz alta: uma, duas. Na terceira, pisa." },
  ],
};
