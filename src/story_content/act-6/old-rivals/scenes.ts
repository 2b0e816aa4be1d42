import { S } from "../../../core";
import { temModelo } from "../../../save";
import type { LinhaCena } from "../../../characters";
import { temFlag } from "../../guards";

export const CENAS_VELHOS_RIVAIS: Record<string, LinhaCena[]> = {
  jn2_inicio: [
    { cena: "posto", palco: ["juninho"] },
    { q: "juninho", t: "{apelido}, pus turbo no {car:fernao}, pô! Escuta só como ele assobia agora!" },
    {
      q: "juninho",
      t: "Não ri, que são mais trinta e seis parcelas, e eu vendi a bicicleta pra pagar a primeira, mas escuta ele!",
    },
  ],
  jn_antes: [
    { cena: "posto", palco: ["juninho"] },
    {
      q: "juninho",
      t: "Treinei a semana toda! Até sonhei que eu ganhava, e você ficava feliz por mim!",
    },
    { q: "juninho", t: "Vitória de verdade, {d_juninho}! Vitória moral, {v_juninho}! Somando, eu nunca perdi!" },
    {
      q: "juninho",
      t: "Vale mil ou vale só a revanche?!",
      se: () => S.money >= 1000,
      escolha: [
        { t: "R$ 1.000. Abate da bicicleta.", efeito: { aposta: 1000 } },
        { t: "Só a revanche.", efeito: { aposta: 0 } },
      ],
    },
    {
      q: "juninho",
      t: "Hoje é sem aposta, porque o banco tá olhando!",
      se: () => S.money < 1000,
      escolha: [{ t: "Só a revanche.", efeito: { aposta: 0 } }],
    },
  ],
  jn_vitoria: [
    { cena: "posto", palco: ["juninho"] },
    { q: "juninho", t: "Vitória moral! O meu assobiou primeiro!" },
    {
      q: "juninho",
      t: "Pus a campainha da bicicleta no volante! É pra tocar quando eu ganho, mas eu toco quando perco também!",
    },
  ],
  jn_derrota: [
    { cena: "posto", palco: ["juninho"] },
    { q: "juninho", t: "Dessa vez eu ganhei de verdade, pô!" },
    {
      q: "juninho",
      t: "Alinha de novo, que eu não durmo com empate!",
      se: (placar) => placar("juninho").v === placar("juninho").d,
    },
    {
      q: "juninho",
      t: "Volta logo! Eu só sei perder, não sei o que a gente faz depois que ganha!",
      se: (placar) => placar("juninho").v !== placar("juninho").d,
    },
  ],

  mc_inicio: [
    { cena: "autodromo", palco: ["marcao"] },
    {
      q: "marcao",
      t: "Você tem um {car:imperial_cupe} e nem me chamou pra ver, aí as meninas perguntaram se a gente tinha brigado.",
      se: () => temModelo("imperial_cupe"),
    },
    {
      q: "marcao",
      t: "Vi o Festival da cerca, com uma gêmea em cada ombro, aí você largou e as duas gritaram no meu ouvido.",
      se: () => !temModelo("imperial_cupe"),
    },
    {
      q: "marcao",
      t: "Refiz o meu inteiro, aí a Ana, a turbina, foi pra 80 milímetros. Corre comigo e me fala a verdade.",
    },
  ],
  mc_antes: [
    { cena: "autodromo", palco: ["marcao"] },
    {
      q: "marcao",
      t: "Depois que você ganhou, eu conferi o manômetro segunda, terça, quarta, aí na quinta as meninas esconderam ele.",
      se: (placar) => placar("marcao").v === 1,
    },
    {
      q: "marcao",
      t: "Você ganhou de mim {v_marcao} vezes, e lá em casa já fizeram até um cartaz pra você.",
      se: (placar) => placar("marcao").v > 1,
    },
    { q: "marcao", t: "Hoje tem mais um quilo de pressão. Se a mangueira voar, você abaixa." },
  ],
  mc_vitoria: [
    { cena: "autodromo", palco: ["marcao"] },
    { q: "marcao", t: "A mangueira não voou, o manômetro não mentiu, aí só sobrou você. O que me falta, {apelido}?" },
    { q: "voce", t: "Um quilo a menos." },
    {
      q: "marcao",
      t: "Vou te mandar cliente, então: quem quer pressão fica comigo, quem quer chegar é seu.",
    },
  ],
  mc_derrota: [
    { cena: "autodromo", palco: ["marcao"] },
    {
      q: "marcao",
      t: "Passa na oficina, {apelido}, aí eu te empresto o manômetro, faltou um quilo só.",
    },
  ],

  bi_inicio: [
    { cena: "garagem", palco: ["bia"] },
    {
      q: "bia",
      t: "Montei um sedã de madrugada, aqui mesmo. Vocês acharam que era rato.",
      se: () => temFlag("bia_equipe"),
    },
    {
      q: "bia",
      t: "Terminei um sedã e vim mostrar pra vocês.",
      se: () => !temFlag("bia_equipe"),
    },
    { q: "bia", t: "Vamos fazer um amistoso com ele no Autódromo?" },
  ],
  bi_antes: [
    { cena: "autodromo", palco: ["bia"] },
    {
      q: "bia",
      t: "Trouxe duas canetas. Se você achar um defeito no meu, anota também.",
      se: (placar) => placar("bia").v > placar("bia").d,
    },
    {
      q: "bia",
      t: "Se o meu carro tremer na reta, você me diz em que ponto foi?",
      se: (placar) => placar("bia").v <= placar("bia").d,
    },
  ],
  bi_vitoria: [
    { cena: "autodromo", palco: ["bia"] },
    { q: "bia", t: "O seu gráfico ficou mais bonito que o meu." },
    { q: "bia", t: "Posso copiar?" },
  ],
  bi_derrota: [
    { cena: "autodromo", palco: ["bia"] },
    { q: "bia", t: "Foi por pouco. Corre de novo, que a gente tira a média." },
  ],
};
