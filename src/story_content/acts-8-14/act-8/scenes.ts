/*
 * Act 8 dialogue, from the first repair job with Nico to the team's departure for the circuit, is
 * stored as ordered lists of stage and speech lines. Each list sets a place and cast before anyone
 * speaks and may change them midway, as when the workshop gives way to the garage. One earlier
 * job, checked through feita, changes the opening; the rest plays the same for everyone. The
 * scenes gather what the trip needs (trailer, driver, safety gear, helper), and the victory over
 * Nico brings those people together for the departure.
 */
import type { LinhaCena } from "../../../characters";
import { feita } from "../../guards";

/**
 * Wrapped in a function so that feita is asked about "ap_zuleco" when a line is about to be
 * chosen, not once at import. A job finished later in the session can then still change the
 * opening. Three entries of h8_nico_inicio share it, one negated and two bare, so the id is
 * written in a single place and the variants cannot drift apart.
 */
const zulecoFoiCliente = (): boolean => feita("ap_zuleco");

/**
 * The h8_nico_ prefix covers two different episodes. The inicio and fim keys belong to the repair
 * of the neighbour's car, while antes, vitoria and derrota belong to the bracket race, whose
 * introduction is h8_bracket_inicio. Prices and limits are typed into the speech, such as the
 * thirty thousand for the trailer, said twice, and the 6,40 below which cage and parachute are
 * required, so a change in the rules must be repeated here. People with no speaker id, like Nico's
 * mother, appear only through narr. The race rule told in h8_bracket_inicio, that running quicker
 * than the declared time loses, explains the advice in h8_nico_derrota.
 */
export const CENAS_8: Record<string, LinhaCena[]> = {
  h8_nico_inicio: [
    { cena: "dyno", palco: ["tedim"] },
    { q: "narr", t: "Uma semana depois, a fila de carros da Pistarra passa da padaria." },
    {
      q: "tedim",
      t: "Tudo isso é cliente seu, {fofo|fofa}! Acabou o café, acabou o açúcar, acabou até copo!",
      // This is the version for a player who has not done the Zuleco job. Otherwise it gives way
      // to two entries that must stay together and in order: a second dyno stage line that adds
      // zuleco to the palco, then Tedim's line about his return. If that stage line lost its se,
      // Zuleco would appear for players who never served him. The garage line that follows has no
      // condition and resets the cast, so both paths continue identically from there.
      se: () => !zulecoFoiCliente(),
    },
    { cena: "dyno", palco: ["tedim", "zuleco"], se: zulecoFoiCliente },
    { q: "tedim", t: "O Zuleco voltou e trouxe a rua inteira! É tudo cliente seu, {fofo|fofa}!", se: zulecoFoiCliente },
    { cena: "garagem", palco: ["seu_ze", "nico"] },
    {
      q: "seu_ze",
      t: "O menino ali na calçada é o Nico. Estragou o {car:lince} do vizinho, o Seu Lauro, e veio contar.",
    },
    { q: "nico", t: "Fui eu. Mexi sozinho no módulo e torci pra ninguém ouvir." },
    {
      q: "nico",
      t: "Aí ele tossiu. Aí eu acelerei, pra ele parar de tossir. Aí saiu fumaça preta, e a rua inteira...",
    },
    { q: "seu_ze", t: "Puxa o carro no Vorara do jeito que veio, {apelido}, e depois a gente vê onde mexe." },
    { q: "nico", t: "E eu? Posso olhar de longe?" },
    { q: "seu_ze", t: "Pode olhar de perto. Com a mão no bolso." },
  ],
  h8_nico_fim: [
    { cena: "dyno", palco: ["nico", "tedim"] },
    { q: "nico", t: "Por que a lambda desce quando o combustível sobe?" },
    { q: "tedim", t: "Porque ela mede a sobra de ar, menino! Mais combustível, menos ar sobrando!" },
    { q: "narr", t: "O Seu Lauro vem buscar o {car:lince} e aperta a sua mão, mas não a do Nico." },
    { q: "nico", t: "Ele ainda tá bravo, né? Eu moro do lado." },
    { cena: "garagem", palco: ["seu_ze"] },
    {
      q: "seu_ze",
      t: "Meia cidade vai pro Circuito do Interior, {menino|menina}. São quatro pistas que você nunca viu.",
    },
    { q: "voce", t: "Dá pra ir rodando?" },
    { q: "seu_ze", t: "Precisa de carreta, gaiola, paraquedas e alguém pra segurar a lanterna. Ô, Nico! Vem cá!" },
  ],

  h8_fila_inicio: [
    { cena: "dyno", palco: ["tedim", "nico"] },
    {
      q: "tedim",
      t: "São três na fila! Aceita um de cada vez, aqui comigo!",
    },
    { q: "nico", t: "O dono do carro do meio pediu pra eu não encostar. Mas ele faz tec-tec. Ninguém tá ouvindo?" },
  ],
  h8_fila_fim: [
    { cena: "dyno", palco: ["tedim", "nico"] },
    { q: "tedim", t: "Três prontos, e o do meio só tá esperando o dono!" },
    { q: "nico", t: "Ele ainda faz tec-tec." },
    { q: "tedim", t: "Não faz!" },
    { q: "nico", t: "Faz. Escuta." },
    { q: "tedim", t: "Faz mesmo, uai!" },
    { q: "narr", t: "O Nico enfia o braço até o ombro embaixo do motor e tira uma chave 13." },
    { q: "tedim", t: "Essa é do Galego! Galego! Tava dentro do cliente!" },
  ],

  h8_carreta_inicio: [
    { cena: "desmanche", palco: ["giovani"] },
    { q: "giovani", t: "Carreta, fiote? Tenho uma lá no fundo. São trinta mil, do jeito que ela tá." },
    { q: "narr", t: "Em cima da carreta, um homem confere os nós de uma corda." },
    { cena: "desmanche", palco: ["giovani", "bene"] },
    { q: "giovani", t: "Esse é o Bené, que vem junto. A firma de mudança dele fechou no Natal." },
    { q: "bene", t: "Em vinte anos de mudança eu levei até piano, {patrão|patroa}." },
    { q: "bene", t: "De motor eu não entendo. De corda, sim: essa aí vai soltar." },
    { q: "narr", t: "A corda solta. Um para-choque cai rente ao pé do Giovani." },
    { q: "giovani", t: "Tá, {meu amigo|minha amiga}. Trinta mil, e a corda eu troco." },
  ],
  h8_carreta_fim: [
    { cena: "garagem", palco: ["bene", "seu_ze"] },
    { q: "narr", t: "A carreta não passa no portão. O Bené desce e tira o portão." },
    {
      q: "bene",
      t: "Trouxe a minha poltrona. É a 14, da janela, de um ônibus que ia pra Porto Maresia.",
    },
    { q: "seu_ze", t: "Põe ali, do lado do meu balde. E o portão, quem põe de volta?" },
  ],

  h8_seg_inicio: [
    { cena: "autodromo", palco: ["nelson"] },
    { q: "narr", t: "O Seu Nelson encosta você na parede da Secretaria e risca a sua altura a lápis." },
    {
      q: "nelson",
      t: "Artigo 22: o piloto volta do mesmo tamanho que foi. Abaixo de 6,40, gaiola e paraquedas, {apelido}.",
    },
    { cena: "garagem", palco: ["seu_ze"] },
    { q: "seu_ze", t: "Ele riscou a sua altura? Então pede a gaiola modelo A e o paraquedas, na Internet." },
  ],
  h8_seg_fim: [
    { cena: "garagem", palco: ["seu_ze", "nico"] },
    { q: "nico", t: "Por que o senhor bate em cada solda?" },
    { q: "seu_ze", t: "Solda trincada soa que nem xícara rachada. Bate você, menino, e me diz se as doze soam igual." },
    { q: "nico", t: "Acho que soam. Posso bater de novo na terceira? Soam." },
    { q: "seu_ze", t: "Então aí dentro você tá {guardado|guardada}, {apelido}." },
  ],

  h8_bracket_inicio: [
    { cena: "autodromo", palco: ["seu_ze", "nico"] },
    {
      q: "seu_ze",
      t: "O menino quer ir na viagem. Corre um bracket com ele, que eu quero ver se vocês dois sabem contar.",
    },
    {
      q: "nico",
      t: "Esse é o {car:fernao} da minha mãe, de série. Empurrei o banco pra trás, e ela nem sabe que eu peguei.",
    },
    {
      q: "seu_ze",
      t: "Cada um crava o tempo que o carro faz, e o mais lento larga antes. Andou mais rápido, perdeu.",
    },
  ],
  h8_nico_antes: [
    { cena: "autodromo", palco: ["nico"] },
    { q: "nico", t: "Tô nervoso. Cravei o tempo, apaguei, cravei outro, apaguei, e agora voltei pro primeiro." },
  ],
  h8_nico_vitoria: [
    { cena: "autodromo", palco: ["nico", "seu_ze"] },
    { q: "narr", t: "No fim da reta o carro ainda quer andar. Você torce para ele não andar." },
    { q: "nico", t: "Cravei o tempo que eu queria, e não o que ele faz. Eu ainda vou na viagem?" },
    { q: "seu_ze", t: "O tempo você aprende, menino. Mas antes vai contar pra sua mãe que pegou o carro dela." },
    { q: "seu_ze", t: "Se ela deixar, você vai." },
    { cena: "garagem", periodo: "noite", palco: ["bene", "tedim", "seu_ze"] },
    { q: "bene", t: "Quatro da manhã, {patrão|patroa}. A carreta tá ligada, e falta um da equipe." },
    { q: "seu_ze", t: "Desliga um pouco, Bené. Eu esqueci o meu balde." },
    { q: "bene", t: "O balde eu já amarrei, Seu Zé." },
    { q: "seu_ze", t: "Então amarra de novo." },
    { q: "narr", t: "O Nico vem com a mãe. Ela não fala com ele. Põe uma marmita na mochila e fecha o zíper." },
    { q: "narr", t: "Ela fica na calçada até a carreta virar a esquina." },
  ],
  h8_nico_derrota: [
    { cena: "autodromo", palco: ["nico", "seu_ze"] },
    { q: "nico", t: "Ganhei! Agora eu posso contar pra minha mãe que peguei o carro?" },
    { q: "seu_ze", t: "Crava o melhor tempo do carro. Se cravar o de sempre, uma hora ele capricha e você perde." },
  ],
};
