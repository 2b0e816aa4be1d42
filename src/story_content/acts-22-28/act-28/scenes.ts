import type { LinhaCena } from "../../../characters";

export const CENAS_28: Record<string, LinhaCena[]> = {
  h28_laudo_inicio: [
    { cena: "autodromo", palco: ["nelson"] },
    {
      q: "narr",
      t: "Aviso na porta da Secretaria: a Super Final vai para a Capital. Falta área de escape.",
    },
    { q: "nelson", t: "Artigo 2: documento oficial não se rasga. Parágrafo único: hoje, rasga." },
    { q: "narr", t: "Ele rasga em quatro e guarda os pedaços no bolso. É proibido sujar a pista." },
    { cena: "autodromo", palco: ["ivone"] },
    { q: "ivone", t: "O laudo é meu. Medi três vezes, torcendo para errar." },
    {
      q: "ivone",
      t: "Agora o carro: PRO MOD e paraquedas duplo. Eu gostaria de aprovar alguma coisa hoje.",
    },
  ],
  h28_laudo_fim: [
    { cena: "autodromo", palco: ["ivone"] },
    { q: "ivone", t: "{Aprovado|Aprovada}. A pista, não: faltam 160,000 metros depois da chegada." },
    { q: "ivone", t: "No lugar deles há onze vacas. Também estão em ordem." },
  ],

  h28_pista_inicio: [
    { cena: "garagem", palco: ["tio_beto", "seu_ze"] },
    {
      q: "tio_beto",
      t: "Falaram mal da pista na frente dela. Alguém tem que fazer uma passada bonita ali.",
    },
    { q: "seu_ze", t: "Vira 6,40 nos 402. E freia com calma no fim, que é disso que eles duvidam." },
  ],
  h28_pista_fim: [
    { cena: "autodromo", palco: ["marina"] },
    { q: "marina", t: 'Manchete: "Pista que não serve acaba de servir". E dessa vez é verdade, gente.' },
    { q: "marina", t: "Perguntei na praça se vão deixar a final ir embora. Ninguém respondeu." },
  ],

  h28_valdir_inicio: [
    { cena: "autodromo", palco: ["valdir"] },
    { q: "valdir", t: "Comprei o compressor de parafuso mais caro do catálogo. Na página seguinte já era barco." },
    { q: "valdir", t: "A última melhor de três do ano, 402 metros. Se eu perder, conversamos sobre a pista." },
  ],
  h28_valdir_antes: [
    { cena: "autodromo", periodo: "noite", palco: ["valdir"] },
    { q: "valdir", t: "Um ano de corridas: você {v_valdir}, eu {d_valdir}. É a única conta que ninguém me cobra." },
    { q: "voce", t: "Deixa aberta." },
  ],
  h28_valdir_vitoria: [
    { cena: "autodromo", periodo: "noite", palco: ["valdir"] },
    { q: "valdir", t: "Reparou? Hoje eu não perguntei o preço." },
    { q: "valdir", t: "Da área de escape, sim. Pago metade." },
    { q: "valdir", t: "Inteira, ela seria minha. E eu já tenho muita coisa minha." },
    { cena: "autodromo", periodo: "noite", palco: ["nelson", "tio_beto"] },
    { q: "nelson", t: "O cachorro da Secretaria dormiu no pé do Doutor. Faz dez minutos que o Doutor não se mexe." },
    { q: "tio_beto", t: "A outra metade a gente arruma do jeito de sempre: fiado, emprestado e com bolo." },
  ],
  h28_valdir_derrota: [
    { cena: "autodromo", periodo: "noite", palco: ["valdir", "seu_ze"] },
    { q: "valdir", t: "Ganhei, {apelido}, e a final vai embora do mesmo jeito. Esperava gostar mais." },
    { q: "seu_ze", t: "Olha a reação no papel, {menino|menina}. Se veio alta, você largou pensando na obra." },
  ],

  h28_circ_inicio: [
    { cena: "autodromo", palco: ["nelson"] },
    { q: "nelson", t: "No Circuito sobrou uma fase, a Super Final Brasil. Virei a folha: atrás não tem nada." },
    { q: "nelson", t: "Vença três corridas lá, e do carro ninguém reclama mais." },
  ],
  h28_circ_fim: [
    { cena: "autodromo", palco: ["nelson"] },
    { q: "nelson", t: "Três vitórias. Do carro ninguém reclama. Falta o chão." },
    { q: "narr", t: "A Ondrel patrocina quem ajuda na obra. Está na Carreira, em Patrocínio." },
  ],

  h28_conta_inicio: [
    { cena: "garagem", palco: ["tio_beto", "seu_ze", "marina"] },
    {
      q: "tio_beto",
      t: "O Doutor põe metade. Pra abrir a gaveta da nossa, a prefeitura só quer ver cem mil na mão.",
    },
    { q: "seu_ze", t: "Tem corrida, tem Circuito e tem carro na bancada. A lata de café eu já virei." },
    { q: "marina", t: 'Manchete: "Procura-se meia pista". Eu filmo até ela aparecer.' },
  ],
  h28_conta_fim: [
    { cena: "garagem", palco: ["tio_beto"] },
    {
      q: "tio_beto",
      t: "Cem mil, contados no capô, e o Doutor mandou uma cadeira de couro pra gente esperar, ainda no plástico.",
    },
    { q: "narr", t: "A final continua marcada para a Capital. Na praça, ninguém responde. Foram todos buscar pá." },
  ],
};
