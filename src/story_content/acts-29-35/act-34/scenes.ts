/*
 * Contains the lines of act 34, from the choice of the box to the night before the final, as lists
 * keyed by scene. Text that depends on the past comes in pairs with opposite se functions: feita
 * looks at one earlier id, biaCapitalH8 at which side Bia is on. Both are read when se is called
 * and not when the module loads. Lines without se are common to all variants and hold the scene
 * together, so they must follow naturally from either half of a pair.
 */
import type { LinhaCena } from "../../../characters";
import { feita } from "../../guards";
import { biaCapitalH8 } from "../bia-side";

/**
 * Spread first in the track's stage lines, so a key written after it would win over the one from
 * here. Changing cenario here therefore changes the track scenes of this act in one go, but not
 * those of acts 32 and 35, which have their own constant. The garage and dyno stages spell out
 * cena themselves and must not take this cenario along.
 */
const PISTA = { cena: "autodromo", cenario: "superfinal" } as const;

/**
 * An empty palco is deliberate data: h34_recorde_inicio opens with nobody on stage, as only narr
 * and voce speak until Nelson's stage line. In h34_chave_vitoria the order carries the story: the
 * oil drips, the rivals gather, and the leak stops only after the key is found. Both versions of
 * Bia's line there give a drop every nine seconds, so that number has to be changed twice. Seu Zé
 * sitting with his back turned continues h32_chefe_fim and is resolved at the start of act 35.
 */
export const CENAS_34: Record<string, LinhaCena[]> = {
  h34_inicio: [
    { cena: "garagem", palco: ["tio_beto"] },
    {
      q: "narr",
      t: "A planta dos boxes chega pelo correio. O Tio Beto abre a gaveta e tira o desenho que dizia ter perdido.",
    },
    { q: "tio_beto", t: "É de 93. Eu queria esse mesmo, o número 1, em frente à linha." },
    { q: "voce", t: "E chegou a usar?" },
    { q: "tio_beto", t: "Vendi o carro antes." },
    {
      q: "tio_beto",
      t: "O box é esse. O Brás já mediu a porta, pra ver se leva junto com a final.",
    },
    { ...PISTA, periodo: "dia", palco: ["bene"] },
    { q: "bene", t: "Achei o piano da menina em Porto Maresia, {patrão|patroa}. Cabe no box?" },
  ],
  h34_box_fim: [
    { ...PISTA, periodo: "dia", palco: ["bene", "tedim"] },
    {
      q: "narr",
      t: "No box 1, uma moça tira a areia do piano e assina a entrega.",
    },
    { q: "bene", t: "Desculpa a demora, moça. Foram vinte anos, mas não tem um risco." },
    { q: "tedim", t: "Chega mais perto, {fofo|fofa}! Ela só sabe flauta, mas vai tentar!" },
    { q: "narr", t: "No box 2, a Sam desce da carreta um ProMod com o nome de uma loja de tratores na porta." },
  ],

  h34_recorde_inicio: [
    { ...PISTA, periodo: "dia", palco: [] },
    { q: "narr", t: "A senhora de Vila Faísca desce do ônibus com o rojão no colo." },
    { q: "voce", t: "Saiu faísca, dona. Eu vi." },
    { q: "narr", t: '"Eu também vi", ela diz. "Só faltava você."' },
    { ...PISTA, periodo: "dia", palco: ["nelson", "seu_ze"] },
    {
      q: "nelson",
      t: "A placa do recorde já tem um nome, {apelido}: Vítor Calibre, da Capital. Pintei com tinta que sai.",
    },
    { q: "seu_ze", t: "O fim da reta eu já não escuto. Depois alguém me conta como soou, do lado de cá." },
  ],
  h34_recorde_fim: [
    { ...PISTA, periodo: "dia", palco: ["nelson"] },
    { q: "nelson", t: "Recorde da pista: {apelido}! Já vou trocar o nome na placa." },
    { q: "voce", t: "Põe embaixo: solda do Nico." },
    { ...PISTA, periodo: "dia", palco: ["vitor"] },
    { q: "vitor", t: "Era o meu nome. Fiz aquele tempo às seis da manhã e não tinha para quem contar." },
    { q: "vitor", t: "Se você perder a final, o seu box fica do lado do meu. Já pus uma cadeira." },
  ],

  h34_avelino_inicio: [
    { cena: "dyno", palco: ["avelino", "tedim"] },
    {
      q: "avelino",
      t: "Em 71 eram 46 cavalos. Depois eu ouvi 900. Agora eu queria ouvir três mil, só uma vez.",
      // Passes only if a17_avelino is done, because the 900 he recalls would otherwise refer to
      // something that never took place. The arrow delays the lookup: writing feita("a17_avelino")
      // directly would call it once during module load and store the result in place of a
      // function.
      se: () => feita("a17_avelino"),
    },
    {
      q: "avelino",
      t: "O meu carro de 71 tinha 46 cavalos. Eu queria ouvir três mil, só uma vez.",
      // Counterpart for players without that earlier event. If feita returns false, the line above
      // is skipped and !false lets this one through, so he makes his request once either way. It
      // introduces the 1971 car from scratch and leaves out the 900. The three thousand must stay
      // in both versions, since Tedim's unconditional answer begins with "Então são três mil".
      se: () => !feita("a17_avelino"),
    },
    { q: "tedim", t: "Então são três mil cavalos limpos! Abre a janela!" },
  ],
  h34_avelino_fim: [
    { cena: "dyno", palco: ["avelino"] },
    { q: "avelino", t: "{cv} cavalos. É o primeiro que canta mais alto que a Lourdes." },
    { q: "avelino", t: "Pode desligar, {apelido}, que eu já ouvi. Muito obrigado, viu?" },
  ],

  h34_chave_inicio: [
    { ...PISTA, periodo: "anoitecer", palco: ["nelson"] },
    { q: "narr", t: "O pai do Tuca veio sem jornal. Da carteira dele sai a ponta de uma foto." },
    {
      q: "nelson",
      t: "Quem sobrar hoje corre amanhã contra o Vítor, o campeão do ano passado.",
    },
    { ...PISTA, periodo: "anoitecer", palco: ["valdir", "sam"] },
    { q: "valdir", t: "Hoje eu vim sem mecânico e apertei um parafuso eu mesmo. Espanou. Gostei." },
    {
      q: "sam",
      t: "Este carro é da loja de tratores. Se eu chegar na final, eles dão um trator pro meu pai.",
    },
    { q: "sam", t: "Hoje eu não te peço nada, {moço|moça}." },
  ],
  h34_chave_antes: [
    { ...PISTA, palco: ["nelson"] },
    { q: "nelson", t: "Com dois ProMods ligados, o meu copo d'água anda pela mesa. Quando ele cair, a gente começa." },
  ],
  h34_chave_vitoria: [
    { ...PISTA, palco: ["nelson", "vitor", "seu_ze"] },
    {
      q: "narr",
      t: "O outro acende a primeira lâmpada e te deixa esperando a segunda. A fumaça arde nos olhos. Você não pisca.",
    },
    { q: "nelson", t: "Final de amanhã: {apelido} contra Vítor Calibre." },
    {
      q: "narr",
      t: 'O seu câmbio pinga óleo. O Seu Hélio, deitado embaixo do carro: "É a junta da tampa. Troca, e aperta em cruz."',
    },
    { ...PISTA, palco: ["kelly", "marcao", "valdir", "bia"] },
    { q: "narr", t: "Um por um, os que perderam se deitam do lado dele. A Sam passa reto." },
    { q: "bia", t: "O Comandante acha que eu fui dormir. Tá caindo uma gota a cada nove segundos.", se: biaCapitalH8 },
    { q: "bia", t: "Tá caindo uma gota a cada nove segundos. Antes eram quatro.", se: () => !biaCapitalH8() },
    { q: "valdir", t: "Se falta um parafuso, tirem do meu carro." },
    { q: "kelly", t: 'O "boa sorte" que eu mandei guardar. Usa amanhã.' },
    { q: "marcao", t: "Aqui não entra soquete. Quem tem uma dezessete de boca, das finas?" },
    { ...PISTA, palco: ["tio_beto", "seu_ze"] },
    { q: "narr", t: "Alguém deixou uma chave no para-lama e saiu de perto." },
    { q: "tio_beto", t: "Essa é minha. De 92." },
    { q: "narr", t: "O óleo para de pingar. Os outros vão dormir. O Seu Zé continua no balde, de costas para você." },
    { q: "narr", t: "Você põe um prato do lado do balde, coberto com outro." },
    { q: "seu_ze", t: "Vai dormir, {menino|menina}." },
  ],
  h34_chave_derrota: [
    { ...PISTA, palco: ["nelson"] },
    { q: "nelson", t: "A chave fechou sem você. Vou encher o copo d'água de novo, e amanhã ela reabre." },
    { q: "seu_ze", t: "Nico, manda conferir as peças no Cofre. Uma por uma." },
  ],
};
