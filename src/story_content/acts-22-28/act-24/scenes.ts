/*
 * Supplies the lines of act 24, which follow the ProMod gearbox from its broken tooth to the form
 * signed for the Capital. One thread runs through them: Seu Zé claims to be the one who listens to
 * the gearbox, Nico secretly tugs his sleeve on the dyno, and at the end Seu Zé strikes out his
 * own name so that Nico can sign. Two conditions about Bia vary single moments without changing
 * that outcome. They are separate functions, one for Bia being on the team and one imported from
 * bia-side, and neither is derived from the other here.
 */
import type { LinhaCena } from "../../../characters";
import { biaNaEquipe } from "../../guards";
import { biaCapitalH7 } from "../bia-side";

/**
 * In h24_rolos_fim the compliment about Seu Zé's hearing has two forms, and exactly one is kept.
 * Without Bia on the team, Tedim says it and the next two lines drop out; with her, his line drops
 * out, the stage changes to Bia and Seu Zé, and she says it. Both lead into the unguarded "Dá pro
 * gasto", which answers the praise, so neither form can go without the other covering its case. In
 * h24_402_inicio the purple pen line is a plain extra: when biaCapitalH7 is false, the narration
 * moves directly to Seu Zé signing, with no gap to fill.
 */
export const CENAS_24: Record<string, LinhaCena[]> = {
  h24_cambio_inicio: [
    { cena: "garagem", palco: ["seu_ze", "nico"] },
    { q: "narr", t: "Quando abrem o câmbio, um dente de engrenagem cai na bancada." },
    { q: "nico", t: "Era isso que estalava, não era?" },
    { q: "seu_ze", t: "Você falou. Eu tava do seu lado e não escutei nada." },
    { q: "seu_ze", t: "Câmbio de ProMod, só o Seu Hélio conserta. Vou buscar, que ele não tem nem placa na porta." },
    { cena: "garagem", palco: ["helio"] },
    { q: "helio", t: "Placa pra quê? Quem quebra, acha." },
    {
      q: "helio",
      t: "Então mostra pra mim, no ar, como você troca de marcha. Ih, que pressa. Anda {nervoso|nervosa}?",
    },
    { q: "voce", t: "Lá dentro eu fico. Me ensina?" },
    {
      q: "helio",
      t: "Ensino, que eu só vendo pra quem sabe. Escolhe: câmbio forjado ou o Estilingue de duas marchas.",
    },
  ],
  h24_cambio_fim: [
    { cena: "garagem", palco: ["helio", "seu_ze"] },
    { q: "helio", t: "Tá {liberado|liberada}. Passa a marcha com a mão leve e de uma vez." },
    { q: "helio", t: "Se ele estalar, para o carro e traz de volta. A 300 por hora, câmbio quebrado trava as rodas." },
    { q: "helio", t: "Quem é que escuta o câmbio aqui?" },
    { q: "seu_ze", t: "Eu." },
  ],

  h24_rolos_inicio: [
    { cena: "dyno", palco: ["tedim", "seu_ze", "nico"] },
    {
      q: "tedim",
      t: "Dois mil cavalos, e limpos! Uma vez eu arredondei a mistura pra um amigo, e o motor dele estourou!",
    },
    {
      q: "seu_ze",
      t: "Nico, fica aqui. Se o câmbio estalar quando o giro cair, puxa a minha manga, sem ninguém ver.",
    },
    { q: "nico", t: "E se perguntarem quem escutou?" },
  ],
  h24_rolos_fim: [
    { cena: "dyno", palco: ["tedim"] },
    { q: "narr", t: 'O giro vem caindo. O Nico puxa a manga do Seu Zé, e o Seu Zé grita: "Estalou!"' },
    { q: "tedim", t: "Quem estalou foi o meu rolo! {cv} cavalos, e mais que isso ele não aguenta!" },
    { q: "tedim", t: "Que ouvido você tem, Zé!", se: () => !biaNaEquipe() },
    { cena: "dyno", palco: ["bia", "seu_ze"], se: biaNaEquipe },
    {
      q: "bia",
      t: "O senhor gritou antes do meu gráfico, Seu Zé! Que ouvido é esse?",
      se: biaNaEquipe,
    },
    { q: "seu_ze", t: "Dá pro gasto." },
  ],

  h24_helio_inicio: [
    { cena: "dyno", palco: ["helio", "tedim"] },
    {
      q: "helio",
      t: "Meu guincho ferveu na ladeira. Um cliente me rebocou e conta pra todo mundo.",
    },
    {
      q: "tedim",
      t: "É ponto atrasado e mistura pobre! Acerta logo, que eu também já contei!",
    },
  ],
  h24_helio_fim: [
    { cena: "dyno", palco: ["helio"] },
    {
      q: "helio",
      t: "Com {cv} cavalos, hoje eu é que reboquei aquele cliente. Se precisar, bate lá em casa a qualquer hora.",
    },
  ],

  h24_marcao_inicio: [
    { cena: "autodromo", palco: ["marcao"] },
    {
      q: "marcao",
      t: "Treinei marcha no ar até na janta, {apelido}, e derrubei o suco das meninas. Agora é na pista!",
    },
  ],
  h24_marcao_antes: [
    { cena: "autodromo", palco: ["marcao"] },
    {
      q: "marcao",
      t: "O torque é meu, e o câmbio é do Seu Hélio. Se eu perder, a culpa é de quem?",
    },
  ],
  h24_marcao_vitoria: [
    { cena: "autodromo", palco: ["marcao"] },
    { q: "marcao", t: "Não arranhei uma marcha, umazinha, e perdi igual! Então a culpa é minha?" },
  ],
  h24_marcao_derrota: [
    { cena: "autodromo", palco: ["marcao"] },
    {
      q: "marcao",
      t: "Ganhei no torque, {apelido}! O seu tem que esticar a marcha: só troca no shift light!",
    },
  ],

  h24_402_inicio: [
    { cena: "autodromo", palco: ["nelson"] },
    {
      q: "nelson",
      t: "O desafio da Capital pede 7,00 segundos nos 402, feitos aqui. Assinamos eu e o responsável pelo câmbio.",
    },
    { q: "narr", t: "O pedido veio em caneta roxa.", se: biaCapitalH7 },
    { q: "narr", t: "O Seu Zé assina na hora, sem olhar para o Nico." },
  ],
  h24_402_fim: [
    { cena: "autodromo", palco: ["nelson", "nico", "seu_ze"] },
    { q: "narr", t: "Do verde até o freio você tenta escutar o câmbio, mas o motor cobre tudo." },
    { q: "seu_ze", t: "Nico, estalou?" },
    { q: "nico", t: "Na reta ninguém escuta, Seu Zé. Mas eu tirei o bujão do câmbio, e o ímã saiu limpo." },
    { q: "narr", t: "O Seu Zé pega a ficha de volta e risca o próprio nome." },
    { q: "nico", t: "Deixa o seu, Seu Zé. Eu não conto pra ninguém." },
    { q: "seu_ze", t: "Quem vai lá dentro não sou eu. Assina você, que olhou." },
    { q: "narr", t: "O Nico escreve o nome inteiro, devagar. Não cabe na linha." },
    { q: "nelson", t: "Agora assino eu. Segue hoje para a Capital." },
  ],
};
