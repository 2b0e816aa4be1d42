/*
 * Holds the dialogue of act 21, where lines vary with what the player has done. A step with `se`
 * carries a function that decides whether it belongs, and steps without one are common to all
 * paths. Three things split the text: whether the opening was seen, where Bia ended up, and the
 * answer given to the job offer at the end of `h21_fln_vitoria`. That answer is stored as the flag
 * `h21_semana` and read by the rest of the same scene and by the Valdir scenes, so those have to
 * come after the final.
 */
import type { LinhaCena } from "../../../characters";
import { temFlag, viuAbertura } from "../../guards";

/**
 * Kept as a function so the flag is looked up on each call. A plain boolean here would be fixed
 * when the module loads and would miss a flag set later in play.
 */
const biaNaCapital = (): boolean => temFlag("h19_bia_capital");
/**
 * The exact opposite of `biaNaCapital`, so a pair of lines using the two shows exactly one. That's
 * why the Bia stage in `h21_fln_vitoria` needs no condition of its own: one of her lines follows
 * either way. It also holds when neither Bia flag is set.
 */
const biaEmCasa = (): boolean => !biaNaCapital();
/**
 * Reads its own flag and isn't the same as `biaEmCasa`. With neither flag set, `biaEmCasa` is true
 * and this is false, so `h21_classif_inicio` ends on Ivone without Bia appearing. Swapping one for
 * the other would change that case.
 */
const biaFicou = (): boolean => temFlag("h19_bia_fica");
/**
 * Only the second answer in `h21_fln_vitoria` sets this flag; the refusal stores nothing.
 * "Refused" and "not asked yet" therefore look alike, and the negated form means a refusal only
 * after the choice. Brás replies right after it in the same list, so this has to be read once the
 * answer is in, not when the scene begins.
 */
const pediuSemana = (): boolean => temFlag("h21_semana");

/**
 * When a whole change of place is optional, the `cena` step carries the same `se` as its lines. In
 * `h21_viagem_fim` the empty Capital street depends on `viuAbertura`; without that condition,
 * other players would be moved there with nothing said. `h21_fln_r1` to `h21_fln_r4` bring on Sam,
 * Tuca, Nara and Vítor, who have matching rows in the rivals table. From `h21_classif_inicio` on,
 * each `cena` repeats `cenario: "capital"`, so a new one should carry it too. Clock times also
 * agree: Brás says 23h12 before the caption "Quase meia-noite".
 */
export const CENAS_21: Record<string, LinhaCena[]> = {
  h21_viagem_inicio: [
    { cena: "autodromo", palco: ["nelson"] },
    {
      q: "nelson",
      t: "Chegou o convite da final nacional, na Capital! A viagem sai por quarenta mil, {apelido}. Sente-se.",
    },
    { cena: "garagem", palco: ["bene"] },
    {
      q: "bene",
      t: "A Capital eu conheço. Era pra lá que ia o piano, pra uma menina aprender.",
    },
    { q: "voce", t: "Eu também conheço.", se: viuAbertura },
  ],
  h21_viagem_fim: [
    { cena: "garagem", palco: ["bene", "tio_beto"] },
    { q: "bene", t: "A carreta tá pronta. Dessa vez o seu tio vai com a gente, e já pegou a janela." },
    { q: "tio_beto", t: "São dois dias de estrada, {apelido}. Pergunta do Zaqueu, que daqui eu não fujo." },
    { q: "voce", t: "O que foi na mão dele?" },
    { q: "tio_beto", t: "Um carro, num domingo. Eu tava em casa, dormindo." },
    { cena: "rua", cenario: "capital", palco: [], se: viuAbertura },
    {
      q: "narr",
      t: "Segunda noite de estrada. Capital, meia-noite. O Bené erra a saída e entra na Avenida Industrial de lá.",
      se: viuAbertura,
    },
    { q: "tio_beto", t: "Foi nessa esquina que você perdeu o carro?", se: viuAbertura },
    { q: "voce", t: "Na outra. Bené, para ali.", se: viuAbertura },
    { q: "narr", t: "Você desce com o recibo na mão. Na vaga do {car:lince}, só uma mancha de óleo.", se: viuAbertura },
  ],

  h21_classif_inicio: [
    { cena: "autodromo", cenario: "capital", palco: ["ivone"] },
    { q: "ivone", t: "No ano passado um câmbio se partiu nesta reta. Quem abriu a porta do piloto fui eu." },
    {
      q: "ivone",
      t: "Por isso eu exijo câmbio e pistões que aguentem. Para entrar, 8,000 segundos. Depois eu lacro tudo.",
    },
    { cena: "autodromo", cenario: "capital", palco: ["bia"], se: biaNaCapital },
    {
      q: "bia",
      t: "Tô no box 12, e as suas parciais passam no telão daqui. Eu torço de boca fechada.",
      se: biaNaCapital,
    },
    { cena: "autodromo", cenario: "capital", palco: ["bia"], se: biaFicou },
    {
      q: "bia",
      t: "O nosso box tá a 34 graus. Bebe água antes de ir.",
      se: biaFicou,
    },
  ],
  h21_classif_fim: [
    { cena: "autodromo", cenario: "capital", palco: ["ivone"] },
    { q: "ivone", t: "{et} segundos. {Classificado|Classificada} para a final nacional." },
  ],

  h21_fln_inicio: [
    { cena: "autodromo", cenario: "capital", palco: ["marina"] },
    { q: "voce", t: "Trezentos reais pra parar a carreta?" },
    { q: "marina", t: 'A gente tá ao vivo, {apelido}! Manchete: "{Campeão|Campeã} pergunta o preço da vaga"!' },
  ],
  h21_fln_antes: [
    { cena: "autodromo", cenario: "capital", palco: ["bras"] },
    { q: "narr", t: "Telão, TV, arquibancada cheia. Num canto, Pedra Alta desce do ônibus com cadeira de casa." },
    {
      q: "bras",
      t: "Às 18h05 eu ia mandar guinchar a sua carreta. Às 18h04 alguém pagou o estacionamento.",
    },
    { q: "narr", t: 'No para-brisa da carreta, um recibo escrito à mão: "Por gentileza, guarde este também."' },
    {
      q: "narr",
      t: '"Olha quem perdeu o carro na Industrial e voltou a pé!", grita alguém lá de cima.',
      se: viuAbertura,
    },
    { q: "narr", t: 'A arquibancada da Capital gosta da ideia: "A pé! A pé! A pé!"', se: viuAbertura },
  ],
  h21_fln_r1: [
    { cena: "autodromo", cenario: "capital", palco: ["sam"] },
    {
      q: "sam",
      t: "Essa perua arou o mês inteiro, {moço|moça}. A embreagem nova eu pus na sua conta.",
    },
  ],
  h21_fln_r2: [
    { cena: "autodromo", cenario: "capital", palco: ["tuca"] },
    { q: "tuca", t: "Perguntei pro pai da foto que falta no jornal. Ele falou que foi traça. Traça de tesoura." },
  ],
  h21_fln_r3: [
    { cena: "autodromo", cenario: "capital", palco: ["nara"] },
    { q: "nara", t: "Nem um ventinho, {apelido}! Como é que esse povo sabe pra que lado é o mar?" },
  ],
  h21_fln_r4: [
    { cena: "autodromo", cenario: "capital", palco: ["vitor"] },
    { q: "narr", t: "Um carro derramou óleo. Você e o Vítor esperam meia hora na fila, de cinto e de vidro aberto." },
    {
      q: "vitor",
      t: "A Bia acertou este carro. Na terça ela já tinha escrito o seu nome na final.",
      se: biaNaCapital,
    },
    {
      q: "vitor",
      t: "O Comandante ainda guarda uma cadeira para a Bia.",
      se: biaEmCasa,
    },
    { q: "vitor", t: "Meia hora, e eu não anotei nada." },
  ],
  h21_fln_vitoria: [
    { cena: "autodromo", cenario: "capital", palco: ["vitor", "bras"] },
    { q: "narr", t: "De dentes apertados, você passa onde estava o óleo. O carro nem sente." },
    { q: "bras", t: "São 23h12. O campeão nacional é uma garagem. A minha planilha não tem essa linha." },
    { q: "vitor", t: "Parabéns. Segundo lugar também é pódio. A sua piada do balde: ha." },
    { cena: "autodromo", cenario: "capital", palco: ["bia"] },
    { q: "bia", t: "No box da Capital só eu bati palma, {apelido}. Ficou todo mundo me olhando.", se: biaNaCapital },
    {
      q: "bia",
      t: "Esse acerto a gente fez na nossa rua, com a luz da garagem e a mangueira da Dona Neide!",
      se: biaEmCasa,
    },
    { cena: "autodromo", cenario: "capital", palco: ["seu_ze", "bene"] },
    { q: "seu_ze", t: "Equipe nacional, falou a federação. Vem mais uma vaga na garagem. Cadê o meu balde?" },
    { q: "bene", t: "Hoje a janela é sua, {patrão|patroa}. O seu tio já levantou." },
    { anim: "fade", dur: 1.2, letreiro: "Quase meia-noite", espera: true },
    { anim: "limpa" },
    { cena: "autodromo", cenario: "capital", palco: ["bras", "tio_beto", "seu_ze"] },
    { q: "narr", t: "O Comandante põe uma chave em cima do seu capô." },
    { q: "bras", t: "Há um carro sem piloto na Capital, {apelido}. Com salário e apartamento." },
    { q: "narr", t: "Você pega a chave. Ninguém da garagem olha para você." },
    {
      q: "seu_ze",
      t: "Se for, leva a minha blusa, a da serra. Dessa vez não precisa devolver.",
      escolha: [{ t: "Não. A minha cadeira tá lá." }, { t: "Me dá uma semana?", efeito: { flag: "h21_semana" } }],
    },
    { q: "bras", t: "Como quiser. O carro continua sem piloto. Eu não risco nome da lista.", se: () => !pediuSemana() },
    { q: "bras", t: "Uma semana. Foi o que a Lambda me pediu.", se: pediuSemana },
    { cena: "autodromo", cenario: "capital", palco: ["nico", "seu_ze"], se: pediuSemana },
    { q: "nico", t: "Uma semana pra quê? Você não sabe?", se: pediuSemana },
  ],
  h21_fln_derrota: [
    { cena: "autodromo", cenario: "capital", palco: ["bras"] },
    {
      q: "narr",
      t: "A volta para o box passa pelas cadeiras de casa. Alguém começa a bater palma e para.",
    },
    { q: "bras", t: "Visita, aqui, não vence." },
    { q: "tio_beto", t: "Fecha o olho, {apelido}. Eu conto as amarelas, e você me diz quando é o verde. De novo." },
  ],

  h21_valdir_inicio: [
    { cena: "autodromo", cenario: "capital", palco: ["valdir"] },
    {
      q: "valdir",
      t: "Você vai ficar aqui? Eu perguntei a todos da sua garagem, e ninguém me responde.",
      se: pediuSemana,
    },
    {
      q: "valdir",
      t: "Você recusou, eu ouvi. Mas eles vão perguntar de novo, não vão?",
      // The arrow is needed. `!pediuSemana()` by itself would be worked out once at load, and
      // `!pediuSemana` would be false for good, since a function is truthy. Together with the line
      // above it covers both answers: flag set gives "Você vai ficar aqui?", flag unset gives this
      // one, and the line about the hired track follows in both cases.
      se: () => !pediuSemana(),
    },
    { q: "valdir", t: "Consegui a pista por uma hora. O meu {car:bravio} só sai da frente da carreta para ir até lá." },
  ],
  h21_valdir_antes: [
    { cena: "autodromo", cenario: "capital", palco: ["valdir"] },
    {
      q: "valdir",
      t: "São duas turbinas em série. Passei a noite lendo o manual e dormi na página 40.",
      // This scene is two short exchanges laid end to end, and exactly one plays. "O final eu te
      // conto" answers the manual and page 40, just as "Pedi uma semana" answers the question
      // about the key. Each question and its reply must keep the same condition, or a reply would
      // turn up without its question.
      se: () => !pediuSemana(),
    },
    { q: "voce", t: "O final eu te conto lá na faixa.", se: () => !pediuSemana() },
    {
      q: "valdir",
      t: "São duas turbinas em série. E essa chave na sua mão, você já resolveu?",
      se: pediuSemana,
    },
    { q: "voce", t: "Pedi uma semana.", se: pediuSemana },
  ],
  h21_valdir_vitoria: [
    { cena: "autodromo", cenario: "capital", palco: ["valdir"] },
    { q: "valdir", t: "Nos últimos 201 metros eu vejo sempre a mesma coisa, que é a sua lanterna." },
    { q: "valdir", t: "E se você for embora, com quem é que eu vou perder?" },
  ],
  h21_valdir_derrota: [
    { cena: "autodromo", cenario: "capital", palco: ["valdir"] },
    {
      q: "valdir",
      t: "O papel diz onde eu ganhei? Você me mostraria a linha? A pista ainda é minha por meia hora.",
    },
  ],
  h21_valdir_fim: [
    { cena: "rua", cenario: "capital", periodo: "noite", palco: ["bene", "tio_beto"] },
    { q: "bene", t: "O troféu vai no banco do meio, de cinto.", se: () => !pediuSemana() },
    {
      q: "bene",
      t: "O troféu vai no banco do meio. E essa chave, a gente leva ou já devolve?",
      se: pediuSemana,
    },
    { cena: "rua", cenario: "capital", periodo: "noite", palco: ["valdir"] },
    {
      q: "valdir",
      t: "Alô? Comprei um ProMod, com o compressor saindo do capô. A sua garagem tem coragem?",
      // Both versions of the phone call name the ProMod and end on "A sua garagem tem coragem?".
      // The closing line from `tio_beto` has no condition and answers that very question, so a
      // rewrite of either version has to keep it.
      se: () => !pediuSemana(),
    },
    {
      q: "valdir",
      t: "Alô? Comprei um motivo para você voltar: um ProMod. A sua garagem tem coragem?",
      se: pediuSemana,
    },
    { cena: "rua", cenario: "capital", periodo: "noite", palco: ["tio_beto"] },
    {
      q: "tio_beto",
      t: "Coragem a gente tem, Doutor. Não tem é chassi.",
    },
  ],
};
