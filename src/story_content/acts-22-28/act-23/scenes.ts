import { S } from "../../../core";
import type { LinhaCena } from "../../../characters";
import { biaEquipeH7 } from "../bia-side";

export const CENAS_23: Record<string, LinhaCena[]> = {
  h23_pacote_inicio: [
    { cena: "garagem", palco: ["nico", "seu_ze"] },
    { q: "narr", t: "A carroceria de fibra chega no teto do táxi do Odair. O Nico levanta ela com uma mão." },
    { q: "nico", t: "É isso o pacote ProMod? Ué, tá faltando peso. A gente reclama com quem?" },
    { cena: "garagem", palco: ["bia"], se: biaEquipeH7 },
    {
      q: "bia",
      t: "O datalog do ProMod tem 128 canais. Fico com todos. O Nico pode olhar o da temperatura.",
      se: biaEquipeH7,
    },
    { cena: "garagem", palco: ["seu_ze", "nico"] },
    {
      q: "seu_ze",
      t: "O datalog eu mesmo leio, com o caderno da Bia do lado. Onde a letra treme, confiro de novo.",
      se: () => !biaEquipeH7(),
    },
    {
      q: "seu_ze",
      t: "Pede na Oficina. Essa obra não tem volta. A categoria, o Seu Nelson confere.",
    },
  ],
  h23_pacote_fim: [
    { cena: "autodromo", palco: ["nelson"] },
    { q: "nelson", t: "Categoria: PRO MOD. Cidade: Pedra Alta. Nunca tinha escrito os dois na mesma linha, e coube." },
    { q: "narr", t: "Ele assopra até a tinta secar." },
    { q: "narr", t: "As provas com a regra ProMod agora aceitam o seu carro." },
  ],

  h23_aovivo_inicio: [
    { cena: "autodromo", palco: ["marina"] },
    {
      q: "marina",
      t: "Sexta, ao vivo, o ProMod! {Nervoso|Nervosa}, {apelido}? Não responde! Guarda pra câmera!",
    },
    { cena: "garagem", palco: ["seu_ze", "nico"] },
    { q: "seu_ze", t: "Antes, a bomba e a wheelie bar: uma serve, a outra não deixa ele levantar da mesa." },
    { q: "nico", t: "E 7,40 nos 402. Ela já imprimiu o cartaz. Pode imprimir antes de acontecer?" },
  ],
  h23_aovivo_fim: [
    { cena: "autodromo", palco: ["marina"] },
    { q: "marina", t: "Um milhão de pessoas até os 300 metros, gente! Aí caiu o sinal! Falei que era suspense!" },
    { q: "marina", t: "Já perguntam quem corre contra ele. Um respondeu em maiúsculas e assinou Doutor." },
    { q: "narr", t: 'No grupo "Ronquel", o Seu Zé manda um áudio de dois minutos. É só o motor.' },
  ],

  h23_kelly_inicio: [
    { cena: "autodromo", palco: ["kelly"] },
    { q: "kelly", t: "Vi o vídeo. Vi devagar. A sua reação tem intervalo comercial." },
    { q: "kelly", t: "Montei um ProMod. Vendi o carro e o sofá. Melhor de três, 402. E fibra também se lava." },
  ],
  h23_kelly_antes: [
    { cena: "autodromo", palco: ["kelly"] },
    { q: "kelly", t: "Escrevi no teto, por dentro: você {v_kelly}, eu {d_kelly}. Leio antes do verde." },
    { q: "kelly", t: "ProMod larga enquanto você pensa. Então não pensa." },
  ],
  h23_kelly_vitoria: [
    { cena: "autodromo", palco: ["kelly"] },
    { q: "kelly", t: "Tá. Agora você larga. Antes, só saía." },
    { q: "kelly", t: "Na Capital eu tô lá. Gasolina minha, hotel meu. Gosto de falar isso." },
  ],
  h23_kelly_derrota: [
    { cena: "autodromo", palco: ["kelly"] },
    { q: "kelly", t: "0,031. Acabou ali, o resto foi passeio. Treina a luz. O motor tá bom." },
  ],

  h23_valdir_inicio: [
    { cena: "autodromo", palco: ["valdir"] },
    { q: "valdir", t: "ProMod contra ProMod. Deixei as desculpas em casa. Eram importadas." },
    { q: "valdir", t: "Melhor de três, 402 metros. O compressor tem polia nova, dourada. A outra não combinava." },
    { q: "valdir", t: 'Se eu ganhar, contrato o menino da solda. Já mandei bordar "Nico" num macacão.' },
  ],
  h23_valdir_antes: [
    { cena: "autodromo", cenario: "promod", palco: ["valdir"] },
    { q: "valdir", t: "Mostrei o placar ao meu contador: você {v_valdir}, eu {d_valdir}. Ele sugeriu xadrez." },
    {
      q: "valdir",
      t: "Trinta mil reais, para o cronômetro prestar atenção?",
      se: () => S.money >= 30_000,
      escolha: [
        { t: "R$ 30.000. Ele vai olhar.", efeito: { aposta: 30_000 } },
        { t: "Sem aposta. Deixa ele em paz.", efeito: { aposta: 0 } },
      ],
    },
  ],
  h23_valdir_vitoria: [
    { cena: "autodromo", cenario: "promod", palco: ["valdir"] },
    { q: "valdir", t: "Mandei o meu mecânico conferir a sua solda. Ele tirou a luva." },
    { q: "valdir", t: "Quis saber o nome do engenheiro. Mostrei o Nico, que procurava uma chave." },
    { q: "valdir", t: "O macacão é dele. Lá em casa ninguém mais se chama Nico." },
    { cena: "garagem", periodo: "noite", palco: ["seu_ze", "nico"] },
    { q: "nico", t: "Na troca de marcha tem um estalo. O senhor escutou, não escutou?" },
    { q: "seu_ze", t: "Amanhã eu abro o câmbio." },
  ],
  h23_valdir_derrota: [
    { cena: "autodromo", cenario: "promod", palco: ["valdir", "seu_ze"] },
    { q: "valdir", t: "A polia dourada se pagou. Encomendei outra, para a sala." },
    { q: "valdir", t: "Ofereci o macacão ao Nico. Ele agradeceu e perguntou quem ia segurar a outra ponta." },
    { q: "seu_ze", t: "Foi na largada. Saiu mole? Mais pressão no compressor. Patinou? Esquenta mais o pneu." },
  ],

  h23_circ_inicio: [
    { cena: "autodromo", palco: ["nelson"] },
    {
      q: "nelson",
      t: "Cinco vitórias, e o seu nome vai à Capital em carta registrada. O selo eu já lambi.",
    },
  ],
  h23_circ_fim: [
    { cena: "autodromo", palco: ["nelson"] },
    {
      q: "nelson",
      t: "Chegou o regulamento do desafio. Li em voz alta. O cachorro da Secretaria ficou até o fim.",
    },
  ],
};
