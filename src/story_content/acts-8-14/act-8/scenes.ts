import type { LinhaCena } from "../../../characters";
import { viuAbertura } from "../../guards";

export const CENAS_8: Record<string, LinhaCena[]> = {
  h8_nico_inicio: [
    { cena: "dyno", palco: ["tedim"] },
    { q: "narr", t: "Uma semana depois, a fila de carros da Pistarra passa da padaria." },
    { q: "tedim", t: "É tudo cliente seu, {fofo|fofa}, e até o guarda que veio multar a fila já tá nela!" },
    { cena: "garagem", palco: ["seu_ze", "nico"] },
    {
      q: "seu_ze",
      t: "O menino ali na calçada é o Nico. Estragou o {car:lince} do vizinho, o Seu Lauro, e veio contar.",
    },
    { q: "voce", t: "Um {nome:lince} prata?", se: viuAbertura },
    { q: "seu_ze", t: "Prata, mas é o do Seu Lauro.", se: viuAbertura },
    { q: "nico", t: "Fui eu. Mexi sozinho no módulo e, tipo, torci pra ninguém ouvir." },
    { q: "voce", t: "Ouviram?" },
    { q: "nico", t: "Viram a fumaça. Por que ela sai preta, se a gasolina é clara? E se eu puser menos, ela clareia?" },
    { q: "seu_ze", t: "Estragar, todo mundo estraga. Esse voltou." },
    { q: "seu_ze", t: "Aceita o serviço lá no Vorara e puxa o carro do jeito que veio, que mexer é depois." },
  ],
  h8_nico_fim: [
    { cena: "dyno", palco: ["nico", "tedim"] },
    { q: "nico", t: "Tipo, por que a lambda desce quando o combustível sobe?" },
    {
      q: "tedim",
      t: "É número de fome, {fofo|fofa}: alto tá em jejum, e baixo comeu até a toalha da mesa!",
    },
    { q: "voce", t: "Cheira antes de ler." },
    { q: "narr", t: "O Seu Lauro vem buscar o {car:lince} e aperta a sua mão, mas não a do Nico." },
    { q: "nico", t: "Eu também não apertava." },
    { cena: "garagem", palco: ["seu_ze"] },
    { q: "seu_ze", t: "O Circuito do Interior são quatro cidades, {menino|menina}. Nenhuma ouviu falar da gente." },
    {
      q: "seu_ze",
      t: "Precisa de carreta, gaiola, paraquedas e alguém pra segurar a lanterna.",
    },
    { q: "voce", t: "Eu quero ver se eu ganho onde ninguém torce por mim." },
    { q: "seu_ze", t: "O da lanterna eu já arrumei." },
  ],

  h8_fila_inicio: [
    { cena: "dyno", palco: ["tedim", "nico"] },
    {
      q: "tedim",
      t: "São três na fila, {fofo|fofa}, aceita um de cada vez, aqui comigo, e me devolve os três andando!",
    },
    { q: "nico", t: "O dono do carro do meio viu que era eu e guardou a chave no bolso." },
    { q: "tedim", t: "Então não encosta, menino, só chega bem perto e me fala o que você escuta!" },
    { q: "nico", t: "Faz tec-tec. Ué, ninguém mais tá ouvindo? E se for só eu, conta?" },
  ],
  h8_fila_fim: [
    { cena: "dyno", palco: ["tedim", "nico"] },
    { q: "tedim", t: "Três prontos, {fofo|fofa}, e o do meio só tá esperando o dono!" },
    { q: "nico", t: "Ele ainda faz tec-tec. Acho que esqueceram uma ferramenta aí dentro." },
    { q: "voce", t: "Então tira." },
    { q: "nico", t: "Da última vez que eu pus a mão num motor, tipo, saiu fumaça preta." },
    { q: "narr", t: "Você sai da frente do capô. O Nico olha para a mão, põe no cofre e tira uma chave 13." },
    { q: "tedim", t: "É do Galego, uai, leva pra ele, menino, e na volta entra pela porta da frente!" },
  ],

  h8_carreta_inicio: [
    { cena: "desmanche", palco: ["giovani"] },
    { q: "giovani", t: "Carreta, fiote? Tenho uma que andou ontem, e por trinta mil você leva do jeito que ela tá." },
    { q: "narr", t: "Em cima da carreta, um homem confere os nós de uma corda que não segura nada." },
    { cena: "desmanche", palco: ["giovani", "bene"] },
    { q: "giovani", t: "Esse é o Bené, que vem junto. A firma de mudança fechou no Natal, e ele não desceu." },
    {
      q: "bene",
      t: "Em vinte anos de mudança eu levei piano, aquário e um galo solto na cabine, {patrão|patroa}, que cantava em toda lombada.",
    },
    { q: "bene", t: "De motor eu não entendo. De corda, sim: essa aí vai soltar." },
  ],
  h8_carreta_fim: [
    { cena: "garagem", palco: ["bene", "seu_ze"] },
    { q: "narr", t: "A carreta não passa no portão. O Bené desce e tira o portão." },
    {
      q: "bene",
      t: "Trouxe a minha poltrona, {patrão|patroa}, a 14, da janela, de um ônibus que fazia a linha de Porto Maresia.",
    },
    { q: "seu_ze", t: "Reclina, é? O meu balde não reclina, por isso que eu trabalho." },
  ],

  h8_seg_inicio: [
    { cena: "autodromo", palco: ["nelson"] },
    { q: "nelson", t: "{apelido}, no interior também vale: abaixo de 6,40 nos 201 metros, gaiola e paraquedas." },
    { q: "nelson", t: "Artigo 22: o piloto volta do mesmo tamanho que foi." },
    { cena: "garagem", palco: ["seu_ze"] },
    { q: "seu_ze", t: "Pede a Gaiola modelo A e um paraquedas na Internet, que ficam em Chassi e segurança." },
    { q: "seu_ze", t: "Monta no carro que vai correr, viu, e não no que fica em casa." },
  ],
  h8_seg_fim: [
    { cena: "garagem", palco: ["seu_ze", "nico"] },
    { q: "nico", t: "Por que o senhor bate em cada solda? Tipo, o que é que elas respondem?" },
    { q: "seu_ze", t: "Solda trincada soa que nem xícara rachada. Bate você, menino, e me diz se as doze soam igual." },
    { q: "nico", t: "Soam. Posso bater de novo só pra ouvir?" },
    { q: "seu_ze", t: "Pode. Aí dentro você tá {guardado|guardada}, {apelido}." },
  ],

  h8_bracket_inicio: [
    { cena: "autodromo", palco: ["seu_ze", "nico"] },
    { q: "seu_ze", t: "Corre um bracket com o menino antes da estrada, que eu quero ver se vocês dois sabem contar." },
    {
      q: "nico",
      t: "Esse é o {car:fernao} da minha mãe, de série. Ela precisa dele às seis e ainda não sabe que eu peguei.",
    },
    {
      q: "seu_ze",
      t: "Cada um crava o tempo que o carro faz, e o mais lento larga antes. Andou abaixo do seu, perdeu.",
    },
    { q: "nico", t: "Perde quem é rápido demais? E se os dois forem? E se eu frear antes da faixa, vale?" },
  ],
  h8_nico_antes: [
    { cena: "autodromo", palco: ["nico"] },
    { q: "nico", t: "Por que eu cravei o meu tempo, apaguei e cravei o mesmo de novo?" },
    { q: "nico", t: "Essa tremedeira é do motor ou é minha?" },
  ],
  h8_nico_vitoria: [
    { cena: "autodromo", palco: ["nico", "seu_ze"] },
    { q: "narr", t: "Perto da faixa, você torce para o seu carro não andar nem um pouco mais." },
    { q: "nico", t: "Cravei um tempo, e ele fez outro. Tipo, eu ainda vou na viagem?" },
    {
      q: "seu_ze",
      t: "Você cravou o que queria, menino, e não o que ele faz. Agora devolve o carro e conta pra sua mãe.",
    },
    { cena: "garagem", periodo: "noite", palco: ["bene", "tedim", "seu_ze"] },
    { q: "narr", t: "De noite, o Nico volta a pé, de mochila, com o olho vermelho." },
    { q: "nico", t: "Ela ficou muito brava. Depois fez sanduíche pra todo mundo." },
    {
      q: "bene",
      t: "Sobe a mochila, menino, que agora é equipe de estrada e sai pro Circuito do Interior às quatro, antes do caminhão de leite.",
    },
    { q: "tedim", t: "Leva este café pra viagem, {fofo|fofa}, e na volta me conta a estrada inteira!" },
    { q: "narr", t: 'O Nico cria um grupo com o nome do portão, "Ronquel". O Seu Zé manda uma foto do próprio dedo.' },
  ],
  h8_nico_derrota: [
    { cena: "autodromo", palco: ["nico", "seu_ze"] },
    { q: "nico", t: "Ganhei! Agora eu posso contar pra minha mãe que peguei o carro?" },
    { q: "seu_ze", t: "Crava o que o carro faz toda vez, não o que fez uma vez. E corre logo, antes que ele conte." },
  ],
};
