/*
 * Act 13 dialogue is stored as lists of stage and speech lines under string keys, following a
 * four-wheel-drive kit from its purchase to the Chapadão race. The stage moves between home and
 * away, and cenario tells the two apart: autodromo with "chapadao" is Sam's track, while autodromo
 * without it, in the awd scenes, is the home strip. Almost everything is fixed text; the one
 * conditional line relies on pretoEmCasa from the shared guards. The scenes build on each other,
 * so a promise or loan made in one list is answered in a later one.
 */
import type { LinhaCena } from "../../../characters";
import { pretoEmCasa } from "../../guards";

/**
 * Check the running threads before editing a line. Sam says in h13_sam_vitoria that she will lend
 * nothing, r2 has her father bring the spare half-shaft, r3 refers back to both, and the victory
 * scene has him leave the part for good. The buyer introduced in h13_chapadao_inicio likewise
 * returns in r3 and in both endings. The 6,20 asked for in h13_awd_inicio is typed into the text,
 * whereas {et} in h13_awd_fim stands for the time achieved. In h13_kit_fim, pretoEmCasa is passed
 * uncalled, so it is evaluated when needed; the lines after it make sense without that narration.
 */
export const CENAS_13: Record<string, LinhaCena[]> = {
  h13_inicio: [
    { cena: "autodromo", cenario: "chapadao", palco: ["sam"] },
    { q: "narr", t: "Chapadão do Vento. O asfalto é vermelho de poeira, e ninguém passou cola nele." },
    { q: "sam", t: "Sou a Sam, campeã daqui. A minha perua empurra com as quatro rodas, {moço|moça}." },
    { q: "sam", t: "A etapa é domingo. Sem cola, com duas rodas puxando, ninguém ganhou aqui ainda." },
    { cena: "desmanche", palco: ["galego", "giovani"] },
    {
      q: "giovani",
      t: "Alô, fiote? Kit 4x4 eu não tenho. Compra na Internet, que o Galego monta.",
    },
    { q: "galego", t: "Monto." },
    { cena: "autodromo", cenario: "chapadao", palco: ["sam"] },
    { q: "sam", t: "Leva o manual da minha perua. Começa pela página que eu marquei com palha de milho." },
    { q: "voce", t: "Domingo eu corro contra você." },
    { q: "sam", t: "Eu sei, {moço|moça}. Mas lê antes, senão você atola, e quem vai te puxar sou eu." },
  ],
  h13_kit_fim: [
    { cena: "garagem", palco: ["galego", "seu_ze"] },
    {
      q: "narr",
      t: "De volta a Pedra Alta, por uma noite. A porta do carro preto está aberta, e não tem ninguém dentro.",
      se: pretoEmCasa,
    },
    { q: "galego", t: "Montei. Quarenta na frente, sessenta atrás." },
    { q: "seu_ze", t: "Ficou mais pesado, mas parou de patinar." },
  ],

  h13_awd_inicio: [
    { cena: "autodromo", palco: ["bia"] },
    { q: "bia", t: "Vira 6,20 aqui em casa, {apelido}. Aí você encara a Sam." },
    { q: "bia", t: "Li a página que ela marcou. É a lista de onde a perua dela perde tempo." },
    { q: "voce", t: "E por que ela me deu isso?" },
    { q: "bia", t: "Não sei, {apelido}. O meu caderno de acertos eu não mostro nem pra minha mãe." },
  ],
  h13_awd_fim: [
    { cena: "autodromo", palco: ["bia"] },
    { q: "bia", t: "{et}. Anotei. E não, {apelido}, o caderno eu não mostro. Agora é a Sam, na pista dela." },
  ],
  h13_sam_antes: [
    { cena: "autodromo", cenario: "chapadao", palco: ["sam"] },
    { q: "sam", t: "Passei um verão inteiro atolada aqui, {moço|moça}. Depois parei de ter pressa." },
  ],
  h13_sam_vitoria: [
    { cena: "autodromo", cenario: "chapadao", palco: ["sam"] },
    {
      q: "narr",
      t: "As quatro rodas só acham poeira. Depois acham o chão, e o banco te empurra.",
    },
    { q: "sam", t: "Na minha pista. Com o meu manual." },
    { q: "voce", t: "Ficou brava?" },
    { q: "sam", t: "Fiquei, né? Eu mesma marquei a página. Domingo é a etapa, e lá eu não te empresto nada." },
  ],
  h13_sam_derrota: [
    { cena: "autodromo", cenario: "chapadao", palco: ["sam"] },
    { q: "sam", t: "Nesta terra se sai devagar. Pé leve e embreagem macia, senão ele patina." },
  ],

  h13_galego_inicio: [
    { cena: "desmanche", palco: ["galego"] },
    { q: "galego", t: "Carburador do pátio na {car:cometa_picape}. Giro alto, falha e ferve." },
    { q: "galego", t: "Acha o gicleur." },
  ],
  h13_galego_fim: [
    { cena: "desmanche", palco: ["galego"] },
    { q: "galego", t: "Toma. Peça boa. Tava no bolso desde agosto." },
  ],

  h13_chapadao_inicio: [
    { cena: "autodromo", cenario: "chapadao", palco: ["bene", "nico"] },
    { q: "bene", t: "Sem cola e com esse vento o carro anda de lado." },
    { q: "nico", t: "Quem é o homem olhando os pneus da perua da Sam?" },
    { q: "bene", t: "É o comprador. Ele leva a perua se ela for campeã de novo, e aí o pai dela compra um trator." },
    { q: "nico", t: "E se a gente ganhar?" },
  ],
  h13_chapadao_antes: [
    { cena: "autodromo", cenario: "chapadao", palco: ["nelson"] },
    { q: "nelson", t: "Varri a reta às seis. Às seis e dez o vento trouxe tudo de volta. Pode alinhar, {apelido}." },
  ],
  h13_chapadao_r1: [
    { cena: "autodromo", cenario: "chapadao", palco: ["bia"] },
    { q: "bia", t: "Pela minha conta eu perco aqui na primeira, de tração dianteira. Já refiz essa conta duas vezes." },
  ],
  h13_chapadao_r2: [
    { cena: "autodromo", cenario: "chapadao", palco: ["bene", "nico"] },
    { q: "narr", t: "Depois da primeira bateria, o carro não volta sozinho. Partiu o semi-eixo." },
    { q: "bene", t: "Empurra, Nico! No para-lama, não, menino! Amassa!" },
    { q: "nico", t: "E onde é que eu ponho a mão, se é tudo lata?" },
    {
      q: "narr",
      t: "Faltam quarenta minutos para a segunda. O pai da Sam traz o semi-eixo reserva da perua: o kit é o mesmo.",
    },
    { q: "narr", t: "Ele deita na poeira e troca. A porca cai, ele acha no tato, e sobra um minuto." },
    { cena: "autodromo", cenario: "chapadao", palco: ["farol"] },
    { q: "farol", t: "Com esse vento e essa poeira ninguém me vê. Assim eu corro até de dia." },
  ],
  h13_chapadao_r3: [
    { cena: "autodromo", cenario: "chapadao", palco: ["sam"] },
    { q: "sam", t: "Eu falei que não te emprestava nada, {moço|moça}. O pai não me ouviu." },
    { q: "sam", t: "Faz três anos que essa etapa é minha. Pus na perua tudo o que eu tinha." },
    { q: "voce", t: "Eu vi o comprador." },
    { q: "sam", t: "Então não alivia, {moço|moça}. Se eu ganhar de favor, o pai fica sabendo, e aí é pior." },
  ],
  h13_chapadao_vitoria: [
    { cena: "autodromo", cenario: "chapadao", palco: ["sam"] },
    {
      q: "narr",
      t: "Uma rajada empurra o carro de lado. Você segura o volante e só sabe que acabou quando a poeira baixa.",
    },
    { q: "narr", t: "Na cerca, o comprador guarda o talão de cheques." },
    { q: "voce", t: "Então a perua fica." },
    { q: "sam", t: "Fica. Sem trator, segunda-feira ela puxa o arado, e quem paga é a embreagem." },
    { cena: "autodromo", cenario: "chapadao", palco: ["bene", "marina"] },
    {
      q: "marina",
      t: "Quatro cidades, quatro vitórias, e a final é em casa. Depois eu gravo.",
    },
    { q: "bene", t: "Pra casa são dois cafés e um almoço." },
    { q: "narr", t: "O pai da Sam deixa o semi-eixo no seu carro. Não entra na perua. Volta a pé." },
  ],
  h13_chapadao_derrota: [
    { cena: "autodromo", cenario: "chapadao", palco: ["nelson", "sam"] },
    { q: "nelson", t: "Fora da etapa, {apelido}. O vento levou a sua ficha, e a nova se faz na Secretaria." },
    { q: "sam", t: "O comprador ficou de pensar. Amanhã o vento volta. Volta também, com menos ar no pneu." },
  ],
};
