/*
 * Holds the dialogue of act 4: the Copa Turbo, qualifying for the Festival and the final against
 * Valdir, with a scene for each result. It offers no choices and only reads earlier ones, mainly
 * the `bia_equipe` flag from the garage scene of act 3. The flag changes single lines and never
 * the course of a scene, so both versions meet again in shared dialogue. The victory scene also
 * comments on how the race was won before it returns to the garage and the uncle.
 */
import type { LinhaCena } from "../../../characters";
import { temFlag, venceuPor } from "../../guards";

/**
 * Some lines answer others far away. Bia's promise to knock on the window has no condition, which
 * is why `copaturbo_fim` can recall it for every player. The uncle's "uma semana" picks up his
 * note in the prologue's `intro`, and the chairs from home return in `final_derrota`. The 7,80
 * seconds are only spoken here, so editing the text does not change what qualifies.
 */
export const CENAS_4: Record<string, LinhaCena[]> = {
  copaturbo_inicio: [
    { cena: "autodromo", palco: ["bia", "seu_ze"] },
    { q: "bia", t: "Na última bateria da Copa Turbo sou eu do outro lado." },
    { q: "bia", t: "Posso acertar o seu carro até as seis e o meu depois?", se: () => temFlag("bia_equipe") },
    {
      q: "bia",
      t: "Vê se traz o carro inteiro. Eu não quero ganhar de peça quebrada.",
      // Opposite of the condition above. Bia is the rival in the last round either way; the flag
      // only decides whether she offers to tune the player's car first or just asks for a fair
      // fight.
      se: () => !temFlag("bia_equipe"),
    },
    {
      q: "seu_ze",
      t: "Anota mil e quinhentos na caderneta. Com letra pequena.",
    },
    { q: "voce", t: "Se a pista esfriar, você me avisa?" },
    { q: "bia", t: "Aviso. Eu bato no seu vidro." },
  ],
  copaturbo_fim: [
    { cena: "autodromo", palco: ["valdir", "bia"] },
    { q: "narr", t: 'Antes da última, a Bia bateu no seu vidro: "Esfriou 4 graus, sai mais leve."' },
    {
      q: "valdir",
      t: "A moça avisou você do frio e, em seguida, correu contra você. Por quê?",
    },
    { q: "bia", t: "Porque tava frio, ué." },
  ],

  festival_inicio: [
    { cena: "autodromo", palco: ["nelson", "seu_ze"] },
    { q: "nelson", t: "Atenção para o Festival da Arrancada: entra quem fizer 7,80 nos 201 metros, aqui na Largada." },
    {
      q: "seu_ze",
      t: "Lê os 60 pés no papel, que são os primeiros 18 metros. Se for ruim ali, nem mexe no motor.",
    },
  ],
  festival_classificou: [
    { cena: "autodromo", palco: ["seu_ze"] },
    { cena: "autodromo", palco: ["nelson", "valdir"] },
    { q: "nelson", t: "{et} segundos. Está {classificado|classificada}." },
    { q: "valdir", t: "Eu também passei, na terceira tentativa. Nas outras duas eu esqueci o freio de mão puxado." },
  ],

  final_antes: [
    { cena: "autodromo", palco: ["valdir"] },
    { q: "narr", t: "Faz duas horas que a fila anda um carro e para. Você empurra o seu, de motor desligado." },
    {
      q: "narr",
      t: "A Bia confere o seu mapa pela quarta vez.",
      // Has no alternative line: without the flag, the narration about the queue is followed
      // directly by Valdir. Bia would have no reason to check the map if she had been turned away
      // in act 3.
      se: () => temFlag("bia_equipe"),
    },
    {
      q: "valdir",
      t: "Comprei o motor, o câmbio e a arquibancada da direita. Quanto você pagou pela da esquerda?",
    },
    { q: "voce", t: "Trouxeram cadeira de casa." },
    { q: "narr", t: "Na arquibancada da esquerda, o Seu Osório guarda duas cadeiras para os filhos, que moram fora." },
    { q: "narr", t: "A da direita está vazia." },
    { q: "valdir", t: "A minha mão está suando." },
    { q: "voce", t: "A minha também." },
  ],
  final_vitoria: [
    { cena: "autodromo", palco: ["valdir"] },
    { q: "narr", t: "Vem um barulho enorme, e você procura no painel o que quebrou. É a arquibancada." },
    { q: "valdir", t: "Eu tinha o melhor de tudo. Desculpe, mas hoje eu não consigo apertar a sua mão." },
    { cena: "autodromo", palco: ["seu_ze", "bia", "tedim"] },
    { q: "tedim", t: "{Campeão|Campeã}! Hoje eu deixo chorar até em cima do rolo, uai!" },
    {
      q: "seu_ze",
      t: "Na luz você já tinha ido.",
      // Seu Zé's remark depends on the reason for the win, with one line for each of four reasons.
      // This one is for a race decided at the light; the next, for `pista`, says the opposite,
      // that the rival left first and was caught.
      se: () => venceuPor("largada"),
    },
    { q: "seu_ze", t: "Ele largou antes, e você foi buscar.", se: () => venceuPor("pista") },
    {
      q: "seu_ze",
      t: "Você saiu na frente e ficou na frente. Eu acho que nem respirei.",
      // Fits only a lead kept from start to finish. It needs its own reason because a win by
      // `largada` or `pista` passes neither this condition nor its text.
      se: () => venceuPor("inteira"),
    },
    {
      q: "seu_ze",
      t: "Ele saiu no vermelho, coitado, não aguentou esperar.",
      // The rival left on red, so the line speaks of his mistake and not of the player's driving.
      // After it, the four versions join again for the return to the garage.
      se: () => venceuPor("vermelha"),
    },
    { cena: "garagem", periodo: "noite", palco: ["tio_beto"] },
    { q: "narr", t: "Na volta, a luz da garagem está acesa. No canto, a vara de pesca do seu tio." },
    { q: "tio_beto", t: "Eu disse uma semana. Não disse qual." },
    { q: "narr", t: "Ele apalpa o bolso, procurando a chave que está com você." },
    { q: "voce", t: "E o peixe?" },
    { q: "tio_beto", t: "Peguei um dourado deste tamanho, {apelido}, só que aí a linha... Depois eu conto." },
    { q: "tio_beto", t: "Acha um canto pra essa taça e deixa um espaço do lado, que agora vem o Brasileiro." },
  ],
  final_derrota: [
    { cena: "autodromo", palco: ["valdir", "seu_ze"] },
    { q: "narr", t: "Na volta, devagar, você ouve dobrarem as cadeiras de casa, uma por uma." },
    {
      q: "valdir",
      t: "Ganhei o Festival! Alguém poderia me fotografar? Eu não convidei ninguém.",
    },
    { q: "seu_ze", t: "O motor dele é melhor que o seu, fazer o quê? Mas larga mal. Pega ele no verde." },
  ],
};
