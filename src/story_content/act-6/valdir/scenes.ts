/*
 * Dialogue for the licence tests, and for Valdir's protest, his two races and the job on his car.
 * The licence scenes have no conditions, while Valdir's choose lines by act, by what has been
 * finished and by whether Bia is on the team. Missions call some scenes and races call the others,
 * all by key. install.ts spreads both tables into one, so a key used in both would keep only
 * Valdir's scene.
 */
import { S } from "../../../core";
import type { LinhaCena } from "../../../characters";
import { biaNaEquipe, feita } from "../../guards";

/**
 * The second test has no opening scene, so the last line of lp_constancia_fim has to explain it.
 * Words that agree with the player are written in two forms, masculine first, as in
 * {Aprovado|Aprovada}.
 */
export const CENAS_CARTEIRA: Record<string, LinhaCena[]> = {
  lp_inicio: [
    { cena: "autodromo", palco: ["nelson"] },
    {
      q: "nelson",
      t: "Você correu a Copa Street sem carteira, {apelido}. Está na ata, e eu me sentei em cima dela.",
    },
    {
      q: "nelson",
      t: "Faça três passadas iguais. Sem carteira, eu não me levanto.",
    },
  ],
  lp_constancia_fim: [
    { cena: "autodromo", palco: ["nelson"] },
    { q: "nelson", t: "Conferido: três passadas, e nas três {o mesmo|a mesma} piloto." },
    { q: "nelson", t: "Agora crave um tempo e cumpra. Se for mais rápido que o prometido, eu reprovo também." },
  ],
  lp_indice_fim: [
    { cena: "autodromo", palco: ["nelson", "bia"] },
    { q: "nelson", t: "{Aprovado|Aprovada}, {apelido}. Artigo 15: na foto pode sorrir." },
    { q: "narr", t: "O Seu Nelson se levanta da ata. Na carteira, a data é a véspera da Copa Street." },
  ],
};

/** Until act 10 Kelly drives for Valdir. */
const empregada = (): boolean => S.ato < 10;
/**
 * Defined as the exact opposite, so one line of each pair fits in any act: at ato 9 Kelly is on
 * salary, at 10 she is working out her notice.
 */
const deAvisoPrevio = (): boolean => !empregada();

/**
 * The protest opens at act 5 but has no upper limit, so a player may first reach these scenes in
 * act 10 or later. That is why Kelly's lines about her job come in pairs. Lines that hold in both
 * cases, such as the one announcing Valdir's night race, carry no condition.
 */
export const CENAS_VALDIR: Record<string, LinhaCena[]> = {
  vd_protesto_inicio: [
    { cena: "autodromo", palco: ["valdir", "nelson"] },
    {
      q: "valdir",
      t: "Trago um protesto com quatro carimbos, e um deles é da padaria.",
    },
    {
      q: "nelson",
      t: "Protesto recebido. {apelido}, traga um carro que caiba em uma categoria.",
    },
  ],
  vd_protesto_fim: [
    { cena: "autodromo", palco: ["nelson", "valdir"] },
    { q: "nelson", t: "Resultado da vistoria: o carro cabe na categoria. O protesto foi negado." },
    {
      q: "valdir",
      t: "Pois eu contratei a Kelly para correr contra você.",
      se: empregada,
    },
    {
      q: "valdir",
      t: "Pois eu convoco a Kelly, que ainda me deve uma noite de aviso prévio.",
      se: deAvisoPrevio,
    },
    { cena: "autodromo", palco: ["kelly"] },
    { q: "kelly", t: "Ia perguntar se é pessoal? É salário. Melhor de três, na Secretaria.", se: empregada },
    { q: "kelly", t: "Ia perguntar se é pessoal? É aviso prévio. Melhor de três, na Secretaria.", se: deAvisoPrevio },
  ],
  vd_kelly_antes: [
    { cena: "autodromo", palco: ["kelly"] },
    {
      q: "kelly",
      t: "Na Copa Street entrou um cisco no meu olho.",
      // Both excuses require a2_copa, since both mention that cup. If it isn't done, neither is
      // spoken and the scene starts with the line about pay or notice.
      se: () => feita("a2_copa") && !feita("a4_copaturbo"),
    },
    {
      q: "kelly",
      t: "Copa Street, um cisco. Copa Turbo, outro. Hoje eu vim de óculos.",
      // With both cups done only this line fits, because the one above rules out a4_copaturbo.
      // Without that exclusion Kelly would tell of the first speck twice.
      se: () => feita("a2_copa") && feita("a4_copaturbo"),
    },
    {
      q: "kelly",
      t: "O Doutor paga por vitória. Eu pago aluguel.",
      se: empregada,
    },
    {
      q: "kelly",
      t: "Última noite com o Doutor. Quero sair ganhando.",
      se: deAvisoPrevio,
    },
  ],
  vd_kelly_vitoria: [
    { cena: "autodromo", palco: ["kelly"] },
    { q: "kelly", t: "Pisquei. Ele desconta do salário.", se: empregada },
    { q: "kelly", t: "Pisquei. E não tem mais salário pra descontar.", se: deAvisoPrevio },
    {
      q: "kelly",
      t: "Agora quem corre é ele. À noite. Sai da frente.",
    },
  ],
  vd_kelly_derrota: [
    { cena: "autodromo", palco: ["kelly"] },
    { q: "kelly", t: "Você olhou pra mim. Olha pra luz." },
  ],

  vd_valdir_antes: [
    { cena: "autodromo", palco: ["valdir"] },
    { q: "narr", t: "O {car:imperial_cupe} azul chega de caminhão, embaixo de uma capa." },
    {
      q: "valdir",
      t: "Hoje dirijo eu outra vez. Você saberia me dizer onde fica a porta?",
    },
    { q: "voce", t: "Tira a capa primeiro." },
  ],
  vd_valdir_vitoria: [
    { cena: "autodromo", palco: ["valdir"] },
    { q: "valdir", t: "O piloto esteve impecável, portanto o defeito é do acerto. Quanto vocês cobram por um?" },
    { cena: "garagem", palco: ["seu_ze", "bia"] },
    { q: "seu_ze", t: "São quinze mil, Doutor. Fica na fila atrás da Dona Neide." },
    {
      q: "bia",
      t: "Ele quer 950 cv. Você faz a pressão e eu cuido do ponto?",
      se: biaNaEquipe,
    },
    {
      q: "bia",
      t: "Passei pra devolver um alicate. Posso olhar o mapa dele também?",
      // Bia is on this garage stage whether or not she belongs to the team, so each case needs a
      // line. This one gives her an outsider's reason for being there.
      se: () => !biaNaEquipe(),
    },
  ],
  vd_valdir_derrota: [
    { cena: "autodromo", palco: ["valdir", "seu_ze"] },
    {
      q: "valdir",
      t: "Sem contratar ninguém! E agora, a quem eu pago?",
    },
    {
      q: "seu_ze",
      t: "Olha os 60 pés antes de abrir o motor. Se foi ali, é pneu ou é pé.",
    },
  ],
  vd_enc_antes: [
    { cena: "dyno", palco: ["valdir", "tedim"] },
    { q: "valdir", t: "Fiquei duas horas na fila, e a Dona Neide me deu bolo. Posso ficar mais um pouco, olhando?" },
    {
      q: "tedim",
      t: "Pode, Doutor! Mas esse mapa derrete pistão: na pressão falta combustível e sobra ponto!",
    },
  ],
  vd_enc_fim: [
    { cena: "dyno", palco: ["valdir"] },
    { q: "valdir", t: "{cv} cavalos! Muito obrigado." },
    { q: "valdir", t: "Caiu óleo na minha manga. Não, não limpe, por favor. Eu gostaria de levar assim para casa." },
  ],
};
