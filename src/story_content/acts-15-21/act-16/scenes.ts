import type { LinhaCena } from "../../../characters";
import { viuAbertura } from "../../guards";

export const CENAS_16: Record<string, LinhaCena[]> = {
  h16_freio_inicio: [
    { cena: "rua", cenario: "capital", palco: ["bene"] },
    { q: "narr", t: "Atrás dos galpões, o mar do cartão-postal do seu tio, agora com barulho." },
    { q: "bene", t: "Dois dias de estrada, {patrão|patroa}, e foi nesta descida que o piano me ultrapassou." },
    { cena: "rua", cenario: "capital", palco: ["nara"] },
    { q: "nara", t: "Entra, {apelido}! Piloto não paga diária, só tira foto comigo na porta!" },
    { q: "narr", t: "Atrás do balcão, um prego com doze chaves." },
    { q: "voce", t: "E os outros hóspedes?" },
    { q: "nara", t: "Chegam no sábado, pra ver você! Já gastei o dinheiro deles na conta de luz!" },
    { q: "nara", t: "A umidade rouba cavalo, a maresia come o resto, e são 402 metros com vento na cara!" },
    { q: "nara", t: "Pra passar de 240 por hora, é gaiola B e paraquedas duplo!" },
  ],
  h16_freio_fim: [
    { cena: "garagem", palco: ["bene", "bia"] },
    { q: "bia", t: "Gaiola B e paraquedas duplo: pode passar de 240." },
    { q: "bene", t: "Quem dobrou os paraquedas fui eu. Treinei nos lençóis da Nara, e ela cobrou a lavagem." },
    { q: "narr", t: "23h14. O rádio da Bia chama. Ela tira a pilha e guarda no bolso." },
  ],

  h16_402_inicio: [
    { cena: "autodromo", cenario: "porto", palco: ["nara"] },
    {
      q: "narr",
      t: "A campainha da pousada tocou três vezes de madrugada. Nas três, a Nara levantou e chamou você para a foto.",
    },
    {
      q: "nara",
      t: 'Já pintei a faixa, {apelido}: "Veja da janela"! Me vira 8,60 nos 402, que o seu nome vai embaixo!',
    },
    { q: "nara", t: "Tira um pouco de combustível, porque com este ar úmido sobra!" },
  ],
  h16_402_fim: [
    { cena: "autodromo", cenario: "porto", palco: ["nara", "bia"] },
    { q: "bia", t: "Subi um pouco a lambda, pela umidade." },
    { q: "nara", t: "{et}! Já vendi quatro janelas, {apelido}! Agora corre comigo, que eu vendo o resto!" },
  ],
  h16_nara_antes: [
    { cena: "autodromo", cenario: "porto", periodo: "anoitecer", palco: ["nara"] },
    { q: "narr", t: "Fim de tarde. O mar acompanha a reta inteira, e o vento vem na contramão." },
    { q: "nara", t: "A perua ganhou four-link! Quem perder lava a louça, que eu aluguei o salão pra um batizado!" },
  ],
  h16_nara_vitoria: [
    { cena: "autodromo", cenario: "porto", palco: ["nara"] },
    { q: "narr", t: "Você tira o capacete e procura a blusa do Seu Zé. Tem um turista dentro dela, fazendo pose." },
    { q: "nara", t: "Dez reais a foto, {apelido}! Com essa fila eu pago a conta de luz!" },
    { q: "voce", t: "Essa blusa é emprestada." },
    { q: "nara", t: "É só até sábado! Tem o desafio do porto, três baterias, e ainda faltam oito janelas!" },
    { q: "narr", t: "Você pega a blusa de volta. O próximo da fila, um menino, abaixa os braços." },
    { q: "nara", t: "Toma os seus dez reais, filho." },
    {
      q: "narr",
      t: "À noite a Nara lava a louça de luz apagada. Você põe a sua chave no prego e vai dormir na carreta.",
    },
  ],
  h16_nara_derrota: [
    { cena: "autodromo", cenario: "porto", palco: ["nara"] },
    {
      q: "nara",
      t: "Cruzou sem encher a última marcha? É o vento: encurta a relação e deixa ele soprar!",
    },
    { q: "nara", t: "E depois dos 201, pressão cheia! Volta logo, que a panela tá de molho!" },
  ],

  h16_porto_inicio: [
    { cena: "autodromo", cenario: "porto", palco: ["marina"] },
    {
      q: "narr",
      t: "Sexta, meio-dia. A Nara deixa o cardápio na sua mesa e não diz nada. No prego há seis chaves, e uma era a sua.",
    },
    { q: "marina", t: "Gente, {o piloto|a piloto} vai falar, depois de vinte minutos lendo o cardápio!" },
    { q: "voce", t: "Bife." },
    { q: "marina", t: "Urgente: bife." },
    { q: "voce", t: "Não desliga. Filma o papel embaixo do cardápio." },
    { q: "marina", t: '"Quarto com janela pro mar." Gente, anota o telefone da pousada!' },
    { cena: "autodromo", cenario: "porto", palco: ["nara"] },
    { q: "nara", t: "Já ligaram, {apelido}. Queriam foto com você. Eu disse que só tem quarto." },
  ],
  h16_porto_antes: [
    { cena: "autodromo", cenario: "porto", palco: ["nara"] },
    {
      q: "nara",
      t: "Três baterias de 402, {apelido}! Todo mundo naquela arquibancada dormiu em lençol meu, e pagou adiantado!",
    },
    { q: "narr", t: "92% de umidade e vento de frente. No prego da pousada sobra uma chave." },
  ],
  h16_porto_r1: [
    { cena: "autodromo", cenario: "porto", palco: [] },
    { q: "narr", t: "Iara do Cais, dona do estaleiro, vem de {car:imperial_cupe} vinho e não fala com ninguém." },
  ],
  h16_porto_r2: [
    { cena: "autodromo", cenario: "porto", palco: [] },
    {
      q: "narr",
      t: "Semifinal. Caíque Maré, {car:chevette} de dezesseis válvulas. Veio direto do barco, de bota molhada.",
    },
    { q: "narr", t: '"Se eu ganhar, te dou um peixe", ele avisa. "Se eu perder, também."' },
  ],
  h16_porto_r3: [
    { cena: "autodromo", cenario: "porto", palco: ["nara"] },
    { q: "nara", t: "Agora sou eu, na minha pista! O quarto 12, de frente pro mar, eu não vendi! É de quem ganhar!" },
    { q: "nara", t: "Faz vinte anos que eu troco o lençol daquele quarto, e nunca dormi nele." },
  ],
  h16_porto_vitoria: [
    { cena: "autodromo", cenario: "porto", palco: ["nara", "bene"] },
    { q: "narr", t: "O vento segura a porta do carro, e você abre com o ombro." },
    { q: "nara", t: "Serra e mar num mês só! Na Capital eu corro com você de novo!" },
    { q: "bene", t: "Hoje eu não carrego mais nada, {patrão|patroa}. Amanhã a gente para no caminho pra almoçar." },
    { q: "nara", t: "Toma a última chave do prego, {apelido}." },
    { q: "voce", t: "Eu ronco. Dorme você." },
    { q: "nara", t: "E se alguém tocar a campainha?" },
    { q: "voce", t: "Eu atendo." },
    { q: "narr", t: "No quarto 12, a luz fica acesa até tarde." },
  ],
  h16_porto_derrota: [
    { cena: "autodromo", cenario: "porto", palco: ["nara"] },
    { q: "nara", t: "A maré baixou, {apelido}, mas ela volta! O Seu Nelson guarda a sua ficha na pasta!" },
  ],

  h16_maresia_inicio: [
    { cena: "garagem", palco: ["giovani"] },
    { q: "narr", t: "O Giovani telefona. Atrás dele tem gaivota e um vendedor de picolé." },
    {
      q: "giovani",
      t: "Fiote, vendi pro Seu Dito uma bomba de combustível de praia. Tava bronzeada, mas andou ontem.",
    },
    { q: "voce", t: "Giovani, isso é ferrugem." },
    {
      q: "giovani",
      t: "Eu sei. Ele parou na estrada, com os netos dentro. Acerta pra ele e não fala que fui eu que pedi.",
    },
    { cena: "dyno", palco: ["nara"] },
    { q: "nara", t: "Trouxe a perua do Seu Dito na carreta de vocês! Em giro alto ela apaga, de tanque cheio!" },
  ],
  h16_maresia_fim: [
    { cena: "dyno", palco: ["nara"] },
    { q: "nara", t: "Era a bomba! A maresia comeu por dentro e deixou só a casca, que nem siri!" },
  ],

  h16_circuito_inicio: [
    { cena: "autodromo", palco: ["bia"] },
    { q: "bia", t: "Abriu a Força Livre Nacional, no Circuito. Três vitórias, e a federação anota a gente." },
    { q: "bia", t: "A final é na Capital: sete horas de estrada. Com o Bené e os pastéis, dois dias." },
    { q: "voce", t: "Dessa vez eu volto com o carro.", se: viuAbertura },
  ],
  h16_circuito_fim: [
    { cena: "autodromo", palco: ["bia"] },
    { q: "bia", t: "Três de três. A federação anotou a gente a lápis, e eu passei caneta por cima." },
  ],
};
