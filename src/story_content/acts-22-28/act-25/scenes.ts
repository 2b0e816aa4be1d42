/*
 * Tells act 25 through ordered line lists: the dyno that broke and was paid for, Rafa's shop and
 * the bread oven, and the test with a full cup on the bench. Speech and staging stay in one
 * sequence, so moving a stage line changes where the speeches after it take place. Words in
 * braces, such as {cv} and {apelido}, are placeholders, and a pair like {fofo|fofa} gives the
 * masculine form before the feminine. Conditions appear only at the end of the 2,500 horsepower
 * test, where Bia may speak from the dyno or by phone from the Capital.
 */
import type { LinhaCena } from "../../../characters";
import { biaNaEquipe } from "../../guards";
import { biaCapitalH7 } from "../bia-side";

/**
 * The two Bia blocks closing h25_tres_fim are tested separately, each with its guard on both the
 * stage line and the speech. If neither holds, the scene ends on Seu Zé's remark about the
 * sponsor; nothing in this table stops both from playing if both hold. In h25_compound_fim the
 * fade carries the Saturday caption and espera, then limpa runs, and only then is the street
 * staged, the same order used for the two in the morning jump in act 22. "Ventou" in
 * h25_rafa_vitoria answers Rafa's request in h25_rafa_antes, so edit those two scenes as a pair.
 */
export const CENAS_25: Record<string, LinhaCena[]> = {
  h25_rolo_inicio: [
    { cena: "dyno", palco: ["tedim"] },
    { q: "narr", t: "O Vorara não grita quando você entra. No chão da Pistarra, um parafuso do rolo." },
    { q: "tedim", t: "A vida toda eu falei que carro nenhum sacudia esse rolo, e aí o seu sacudiu." },
    {
      q: "tedim",
      t: "Um reforçado custa oitenta mil, e eu não tenho nem vendendo a casa. Aí eu fecho, {fofo|fofa}.",
    },
    { q: "voce", t: "Eu pago." },
    { cena: "garagem", palco: ["seu_ze", "tedim"] },
    { q: "seu_ze", t: "Olha na caderneta dele quanto custou a sua primeira puxada." },
    { q: "narr", t: "Você procura. Na sua página só tem o açúcar do café." },
    { q: "tedim", t: "Tá bom. Mas a minha parte eu pago, acertando carro de cliente!" },
  ],
  h25_rolo_fim: [
    { cena: "dyno", palco: ["tedim"] },
    {
      q: "tedim",
      t: "Chumbado no chão e com freio! Vou pendurar uma placa de obrigado, pra cidade e pra sua garagem!",
    },
    { q: "tedim", t: 'E do lado vai outra: "Este rolo ninguém sacode"!' },
  ],

  h25_compound_inicio: [
    { cena: "garagem", palco: ["rafa", "seu_ze", "nico"] },
    { q: "narr", t: "Terceiro dia sem saco de pão no portão." },
    { q: "rafa", t: "Abri uma loja do lado da Pistarra, Seu Zé! Só compound e compressor grande!" },
    { q: "seu_ze", t: "No compound, Nico, a turbina pequena acorda primeiro. Depois a grande sopra dentro dela." },
    { q: "nico", t: "E o pão?" },
    { q: "rafa", t: "O forno morreu na terça, e o dinheiro do novo virou loja. Se eu vender uma peça, ninguém nota." },
    { q: "voce", t: "Eu compro uma." },
    { q: "rafa", t: "Compra. Cliente eu atendo. Sem perfume." },
  ],
  h25_compound_fim: [
    { cena: "garagem", palco: ["rafa"] },
    {
      q: "rafa",
      t: "Vendi a primeira peça da loja! Quando o Vorara medir, me dá o papel pra vitrine?",
    },
    {
      q: "narr",
      t: 'A Dona Neide para no portão com o saco de pão vazio e olha a peça no seu carro: "É esse o forno?"',
    },
    { q: "rafa", t: "Essa aí pagou o forno, Dona Neide! Sábado tem pão! {apelido} vai entregar comigo!" },
    { q: "voce", t: "Eu vou de perfume." },
    { q: "rafa", t: "Do meu, mano. Sobrou meio vidro." },
    { anim: "fade", dur: 1.2, letreiro: "Sábado, cinco da manhã", espera: true },
    { anim: "limpa" },
    { cena: "rua", periodo: "noite", palco: ["rafa"] },
    { q: "narr", t: "São sessenta casas. Os cachorros latem para o seu perfume, e o Rafa ri em todas." },
    { q: "narr", t: 'Na última, o Zaqueu abre o portão e olha atrás de você: "O seu tio não veio?"' },
  ],

  h25_tres_inicio: [
    { cena: "dyno", palco: ["tedim", "nico"] },
    { q: "tedim", t: "Hoje são 2.500 cavalos limpos, e tem uma xícara cheia na bancada! Derramou, eu tiro a placa!" },
    { q: "nico", t: "Eu seguro o extintor. A xícara eu não quero nem olhar, que se cair vão falar que fui eu." },
  ],
  h25_tres_fim: [
    { cena: "dyno", palco: ["tedim", "seu_ze"] },
    { q: "tedim", t: "O rolo segurou, uai! {cv} cavalos! Eu não falei? Eu não falei?!" },
    { q: "narr", t: "A xícara continua cheia." },
    { q: "seu_ze", t: "O moço da Rontech, das turbinas, tomou o café da prova. Agora quer o nome no seu capô." },
    { cena: "dyno", palco: ["bia"], se: biaNaEquipe },
    { q: "bia", t: "O primeiro mapa deu 220, {apelido}. O papel tá aqui, dobrado em quatro.", se: biaNaEquipe },
    { cena: "autodromo", cenario: "capital", palco: ["bia"], se: biaCapitalH7 },
    {
      q: "bia",
      t: "Alô, {apelido}? O Vorara me contou o seu número! Eu queria te contar o nosso, mas não posso.",
      se: biaCapitalH7,
    },
  ],

  h25_fila_inicio: [
    { cena: "dyno", palco: ["tedim"] },
    {
      q: "tedim",
      t: "Meu nome tá na caderneta, e eu não durmo! Com três carros de cliente eu risco!",
    },
  ],
  h25_fila_fim: [
    { cena: "dyno", palco: ["tedim", "nico"] },
    { q: "nico", t: "Três carros, e nenhum voltou. Isso é bom, né?" },
    { q: "tedim", t: "É ótimo, menino! Risquei o meu nome com tanta força que furou a folha!" },
  ],

  h25_rafa_inicio: [
    { cena: "rua", palco: ["rafa"] },
    {
      q: "rafa",
      t: "Botei um compound no meu cupê, mano, mas cliente só compra o que vê andar.",
    },
  ],
  h25_rafa_antes: [
    { cena: "rua", palco: ["rafa"] },
    { q: "rafa", t: "Os clientes tão ali na calçada, mano. Se eu perder, fala que ventou." },
    { q: "rafa", t: "Aqui é só a avenida, sem cola e sem pinheirinho." },
  ],
  h25_rafa_vitoria: [
    { cena: "rua", palco: ["rafa"] },
    { q: "voce", t: "Ventou." },
    { q: "rafa", t: "Eu não perdi, mano. Na rua o compound patina, e isso é defeito da rua." },
    {
      q: "rafa",
      t: "Olha o meu para-choque: o telefone da padaria. Sem citar nomes.",
    },
  ],
  h25_rafa_derrota: [
    { cena: "rua", palco: ["rafa"] },
    { q: "rafa", t: "Na minha rua ganho eu! ProMod é coisa de pista!" },
    { q: "rafa", t: "A rua tá com farinha desde as cinco, {apelido}. Aqui se pisa aos poucos." },
  ],
};
