/*
 * Holds the dialogue of act 20 as plain data: each key names a scene, and its list is read from
 * top to bottom. Steps with `cena` set the place and who stands in `palco`; steps with `q` and `t`
 * give a speaker and a line. Apart from `narr` and `voce`, every speaker here is in the `palco` of
 * the nearest `cena` above, so moving a line past a `cena` step can leave its speaker off the
 * stage. No step carries a condition or an effect, so a scene reads the same whatever the player
 * did earlier.
 */
import type { LinhaCena } from "../../../characters";

/**
 * The key type is plain string, so a misspelt scene name still compiles and has to be matched by
 * hand with whatever refers to it. Figures written into the text are fixed: the 3,20 in
 * `h20_volta_inicio` won't follow a changed target, while `{cv}` in `h20_blower_fim` is a slot.
 * Eight cars are promised in `h20_lazaro_vitoria`, counted in `h20_chave_antes` and counted again
 * in `h20_chave_vitoria`, so the number changes in all three or none. The question about Zaqueu's
 * hand, raised in `h20_chave_inicio`, is taken up again in `h21_viagem_fim`.
 */
export const CENAS_20: Record<string, LinhaCena[]> = {
  h20_bravio_inicio: [
    { cena: "rua", palco: ["lazaro"] },
    { q: "narr", t: "Três da manhã. O Lázaro para de varrer no meio da avenida vazia e fica ouvindo." },
    { q: "lazaro", t: "Em 94 o meu {car:bravio} tinha um compressor que assobiava a avenida inteira." },
    { q: "lazaro", t: "Os cachorros já sabiam que era eu." },
    { q: "lazaro", t: "Vendi pra pagar um hospital. Os cachorros esperaram uma semana no portão." },
    { cena: "desmanche", palco: ["giovani"] },
    {
      q: "giovani",
      t: "Pro Lázaro? {car:bravio} judiado aparece aqui toda semana, fiote, e sai mais barato que na Concessionária.",
    },
  ],
  h20_bravio_fim: [
    { cena: "garagem", palco: ["lazaro"] },
    { q: "lazaro", t: "Ronca igualzinho ao meu. Deixa ligado mais um pouco." },
  ],
  h20_blower_inicio: [
    { cena: "garagem", palco: ["lazaro", "seu_ze"] },
    { q: "lazaro", t: "Meu irmão ouvia o assobio lá da esquina e já ia abrir o portão." },
    {
      q: "seu_ze",
      t: "Então põe um blower ou um centrífugo no {car:bravio}. Isso come força, e eu quero 900 cavalos limpos.",
    },
  ],
  h20_blower_fim: [
    { cena: "dyno", palco: ["lazaro", "tedim"] },
    { q: "tedim", t: "Os cachorros da rua sentaram pra ouvir, uai! {cv} cavalos!" },
    { q: "lazaro", t: "O assobio é o mesmo. Eu é que ouvia de mais perto." },
    {
      q: "lazaro",
      t: "Leva ele na avenida hoje à noite, que eu também montei um, lá no quintal.",
    },
  ],

  h20_lazaro_antes: [
    { cena: "rua", palco: ["lazaro"] },
    { q: "lazaro", t: "Montei o {car:bravio} como ele era: preto, compressor grande, pneu de rua." },
    { q: "lazaro", t: "O meu irmão mora na rua de trás. Dorme de janela aberta." },
  ],
  h20_lazaro_vitoria: [
    { cena: "rua", palco: ["lazaro"] },
    { q: "narr", t: "Duas buzinas, e o pé parado. Na terceira, os dois assobios passam pela esquina do irmão dele." },
    { q: "lazaro", t: "Sábado a turma fecha a Industrial pra oito carros. Eu vou varrer antes, que o asfalto..." },
    { q: "narr", t: "Na rua de trás, alguém fecha um portão com força." },
  ],
  h20_lazaro_derrota: [
    { cena: "rua", palco: ["lazaro"] },
    { q: "lazaro", t: "O compressor não espera o pé. Amanhã, pisa junto com a terceira buzina." },
  ],

  h20_volta_inicio: [
    { cena: "rua", palco: ["rafa"] },
    {
      q: "rafa",
      t: "De 0 a 100 em 3,20 o nome vai pro muro. Eu só aviso porque a tinta é minha.",
    },
  ],
  h20_volta_fim: [
    { cena: "posto", palco: ["rafa"] },
    { q: "rafa", t: "Tá lá o seu nome, do lado da foto do Fantasma. Cobriu o de alguém. Sem citar nomes." },
  ],

  h20_chave_inicio: [
    { cena: "rua", palco: ["marta", "farol", "pacoca"] },
    {
      q: "marta",
      t: "Seu tio adorava uma noite assim, {querido|querida}. Chegava antes de todo mundo.",
    },
    { q: "farol", t: "O caminhão-pipa fecha a esquina, e celular fica no bolso. Eu não gosto de aparecer." },
    {
      q: "pacoca",
      t: "No fim tem café do Zaqueu, o irmão do Lázaro. A colher fica em pé!",
    },
    { q: "narr", t: "Um motor acelera. O Zaqueu vira de costas, e a xícara escapa da mão que ele não fecha direito." },
    {
      q: "marta",
      t: "O café eu limpo, {querido|querida}. Da mão dele, pergunta pro seu tio.",
    },
  ],
  h20_chave_antes: [
    { cena: "rua", palco: ["lazaro"] },
    {
      q: "narr",
      t: "Sábado, três da manhã. Cones e faróis acesos fecham a avenida. O Nico confere os seus pneus com a mão.",
    },
    { q: "lazaro", t: "Contei oito carros. No fim eu conto de novo." },
  ],
  h20_chave_vitoria: [
    { cena: "rua", palco: ["lazaro", "marta"] },
    { q: "narr", t: "Os faróis acabam antes da avenida. Dali em diante você freia no escuro." },
    { q: "lazaro", t: "Você ganhou da madrugada inteira. E os oito voltaram." },
    { q: "narr", t: "O Zaqueu serve o seu café de costas para a avenida." },
    { q: "marta", t: "O Fantasma foi embora sem tomar café, {querido|querida}. Você senta aí e toma." },
    { cena: "garagem", periodo: "noite", palco: ["tio_beto"] },
    { q: "tio_beto", t: "Chegou com o sol, hein? Tem pão." },
    { q: "tio_beto", t: "E o Lázaro? Ainda põe duas colheres de açúcar no café?" },
    { q: "voce", t: "Vai lá e pergunta. São três ruas." },
    { q: "tio_beto", t: "Você fala como se fosse perto." },
  ],
  h20_chave_derrota: [
    { cena: "rua", palco: ["lazaro"] },
    { q: "lazaro", t: "Pé com raiva só gira pneu. Toma o seu café, que outra noite a gente fecha a avenida de novo." },
  ],
};
