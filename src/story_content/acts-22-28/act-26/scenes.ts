/*
 * Provides the scenes of act 26, in which the team gains a second car and Nico's debut is held
 * back by a form that never reached the federation. The lines are static apart from one closing
 * moment, worded according to whether an earlier piece of the story was completed. Who stands in
 * palco matters to the plot, because some conversations take place while Nico is away.
 */
import type { LinhaCena } from "../../../characters";
import { feita } from "../../guards";

/**
 * Asks about ap_zuleco each time it is called, so a job finished after the module has loaded still
 * counts. Naming the check lets both versions of the parking line share one source: one uses it as
 * it is, the other negates it.
 */
const zulecoFoiCliente = (): boolean => feita("ap_zuleco");

/**
 * In h26_dtc_inicio Nico must stay out of the first palco, because Tio Beto asks for a low voice
 * about the debut; he joins in the second, just before reacting. The post office excuse in
 * h26_estreia_inicio is undone in h26_estreia_fim, where Seu Zé admits the form was not lost, so
 * the two belong together. There the chave animation, with espera set, separates the drive from
 * "Inteiro", which keeps the promise "Devolvo inteiro". {v_juninho} and {d_juninho} are
 * placeholders, so the score is not fixed text.
 */
export const CENAS_26: Record<string, LinhaCena[]> = {
  h26_dtc_inicio: [
    { cena: "garagem", palco: ["tio_beto", "seu_ze"] },
    { q: "narr", t: 'A federação pergunta o que significa Ronquel. Seu tio escreve: "Foi o que o pintor entendeu".' },
    {
      q: "tio_beto",
      t: "Equipe de dois carros, {apelido}: o seu ProMod e um DT-C, pra estreia do Nico. Fala baixo, que ele ainda não...",
    },
    { cena: "garagem", palco: ["nico", "seu_ze", "tio_beto"] },
    { q: "nico", t: "Minha estreia? Minha? De correr?" },
    { q: "tio_beto", t: "De correr, menino. Só falta a gente contar pra sua mãe." },
    { q: "seu_ze", t: "Monta o carro dele em DT-C ou DT-B, {apelido}." },
    { q: "nico", t: "E com que capacete?" },
    { q: "seu_ze", t: "Tem um aqui. Comprei em 94, pra outro menino." },
  ],
  h26_dtc_fim: [
    { cena: "garagem", palco: ["nico"] },
    { q: "nico", t: "Passou na categoria. Posso abrir de novo a porta com o meu número?" },
    {
      q: "narr",
      t: "A Ronquel é equipe profissional. O Seu Zé risca vagas novas no chão: cabem oito.",
      // Exactly one of these two narrations is kept. If feita("ap_zuleco") is false, Seu Zé simply
      // draws new spaces; if it is true, this line drops out and he copies Zuleco's napkin
      // instead, which would mean nothing to a player who never met that job. Both state that the
      // team is now professional and has eight spaces, so change those facts in both places.
      se: () => !zulecoFoiCliente(),
    },
    {
      q: "narr",
      t: "A Ronquel é equipe profissional. O Seu Zé copia no chão o guardanapo do Zuleco: oito vagas.",
      se: zulecoFoiCliente,
    },
  ],

  h26_treino_inicio: [
    { cena: "autodromo", palco: ["nico"] },
    {
      q: "nico",
      t: "O Seu Zé falou que antes de andar rápido eu tenho que andar igual. Igual a quem?",
    },
  ],
  h26_treino_antes: [
    { cena: "autodromo", palco: ["nico"] },
    { q: "nico", t: "O Seu Zé mandou largar sem pensar na conta de luz. Aí eu pensei na da água." },
  ],
  h26_treino_vitoria: [
    { cena: "autodromo", palco: ["nico", "seu_ze"] },
    { q: "nico", t: "Errei o meu tempo por dois centésimos! Posso correr de novo agora?" },
    { q: "seu_ze", t: "Agora não, que já tá escuro. Faz igual na etapa." },
  ],
  h26_treino_derrota: [
    { cena: "autodromo", palco: ["nico", "seu_ze"] },
    { q: "nico", t: "Ganhei de quem me ensinou. Desculpa." },
    {
      q: "seu_ze",
      t: "Esse menino tem cabeça de bracket. Anda três vezes, {apelido}, e crava a mais rápida.",
    },
  ],

  h26_estreia_inicio: [
    { cena: "autodromo", palco: ["ivone", "nico", "seu_ze"] },
    {
      q: "ivone",
      t: "Equipe registrada: conferido. Item 1: capacete de 1994 não passa. Sempre trago um novo no carro.",
    },
    { q: "ivone", t: "Item 2: falta a carteira de estreante do Nico, porque a ficha nunca chegou à federação." },
    { q: "nico", t: "Eu preenchi faz um mês. Deixei com o Seu Zé." },
    { q: "seu_ze", t: "O correio perde muita coisa." },
    { q: "ivone", t: "Sem a carteira ele não estreia, e sem um pódio em DT-C ou DT-B a Ronquel sai do ranking." },
    { q: "narr", t: "O Nico, já de macacão, tira o capacete." },
    { q: "nico", t: "Dirige você, {apelido}? Se o carro é meu, eu posso emprestar, não posso? Uma etapa." },
    { q: "voce", t: "Devolvo inteiro." },
  ],
  h26_estreia_fim: [
    { cena: "autodromo", palco: ["marina", "nico"] },
    { q: "narr", t: "Você corre a etapa com o joelho batendo no painel, para não mexer no banco do Nico." },
    { anim: "chave", de: -0.1, ate: 1, dur: 1.4, espera: true },
    { q: "voce", t: "Inteiro." },
    { q: "marina", t: "Pódio na estreia da Ronquel, gente! Nico, você tá rindo ou chorando?" },
    { q: "nico", t: "Ri tanto que a bochecha tá doendo. E eu queria estar lá dentro." },
    { cena: "garagem", palco: ["tio_beto", "seu_ze", "nico"] },
    { q: "tio_beto", t: "Em 93 eu desenhei uma equipe de dois carros, e o segundo nunca teve piloto." },
    { q: "seu_ze", t: "Agora vem a Capital, Beto. São dois dias de estrada, e ninguém pagou a viagem ainda." },
    { q: "nico", t: "Seu Zé. A minha ficha não se perdeu, né?" },
    { q: "seu_ze", t: "Não." },
    { q: "nico", t: "Por quê?" },
    {
      q: "seu_ze",
      t: "Uma vez eu emprestei a chave de um carro. O menino correu no domingo. O capacete só chegou na terça.",
    },
    { cena: "garagem", periodo: "noite", palco: ["tio_beto", "seu_ze"] },
    { q: "narr", t: "O Nico não vem jantar. O prato dele fica na mesa, coberto com outro." },
    { q: "seu_ze", t: "Amanhã eu levo a ficha dele no correio." },
    { q: "tio_beto", t: "Eu também ia amanhã, Zé. Faz trinta anos." },
  ],

  h26_juninho_inicio: [
    { cena: "autodromo", palco: ["juninho"] },
    {
      q: "juninho",
      t: "Trouxe o currículo, {apelido}! DT-C contra DT-C: se você ganhar, eu entro na equipe como o homem do pneu!",
    },
  ],
  h26_juninho_antes: [
    { cena: "autodromo", palco: ["juninho"] },
    {
      q: "juninho",
      t: 'Página quatro: {v_juninho} a {d_juninho}, o nosso placar inteiro. O título é "Experiência".',
    },
  ],
  h26_juninho_vitoria: [
    { cena: "autodromo", palco: ["juninho"] },
    {
      q: "juninho",
      t: "Mãe, eu tô na equipe! Sou o homem do pneu, e um dia eu dirijo!",
    },
  ],
  h26_juninho_derrota: [
    { cena: "autodromo", palco: ["juninho", "seu_ze"] },
    { q: "juninho", t: "Pô! Quem ganha de você já pode entrar de piloto?!" },
    { q: "seu_ze", t: "Calma, menino. Vocês ainda vão correr outra, e piloto a gente já tem." },
  ],

  h26_online_inicio: [
    { cena: "garagem", palco: ["marina"] },
    {
      q: "marina",
      t: "A senhora do rojão, de Vila Faísca, comprou um celular só pra ver você perder! Corre uma online pra ela?",
    },
  ],
  h26_online_fim: [
    { cena: "garagem", palco: ["marina"] },
    {
      q: "marina",
      t: "A senhora do rojão xingou tanto que acordou Vila Faísca! É o vídeo mais visto do canal, gente!",
    },
  ],
};
