import type { LinhaCena } from "../../../characters";

export const CENAS_22: Record<string, LinhaCena[]> = {
  h22_tubular_inicio: [
    { cena: "garagem", periodo: "dia", palco: ["valdir"] },
    { q: "narr", t: "O Doutor Valdir ficou de ligar de manhã. Às sete, um caminhão-baú entala na esquina." },
    {
      q: "valdir",
      t: "Bom dia! Eis o primeiro ProMod da cidade. Desce do caminhão por controle remoto. Quando desce.",
    },
    { q: "valdir", t: "E a sua garagem? Tem o quê?" },
    { cena: "garagem", palco: ["seu_ze", "nico"] },
    { q: "seu_ze", t: "Tem cano. E tem o Nico." },
    { q: "nico", t: "Por que eu? Nunca soldei nada que ficasse." },
    { q: "seu_ze", t: "Porque a minha mão já sabe." },
    {
      q: "seu_ze",
      t: "Pede o Chassi tubular, na Oficina. Ele solda, você segura a outra ponta.",
    },
  ],
  h22_tubular_fim: [
    { cena: "dyno", palco: ["tedim"] },
    { q: "tedim", t: "Ele emagreceu demais, uai! Mola, pneu, largada: acerta tudo de novo!" },
    { cena: "garagem", palco: ["nico", "seu_ze"] },
    { q: "nico", t: "Bati em todas as soldas e refiz a que respondeu diferente." },
    { q: "seu_ze", t: "Essa eu tinha aprovado. Daqui pra frente quem bate é você." },
  ],

  h22_ivone_inicio: [
    { cena: "autodromo", palco: ["ivone"] },
    { q: "ivone", t: "Item 6.4, chassi tubular: gaiola B, que já vem soldada, e paraquedas duplo, que não vem." },
    { q: "ivone", t: "E 402 metros em 7,800 segundos, porque acima disso eu registro como andaime." },
    { cena: "garagem", palco: ["seu_ze"] },
    { q: "seu_ze", t: "Ela me chamou de pedreiro com muita educação." },
    { q: "seu_ze", t: "Primeiro o que para, depois o que anda: põe o Paraquedas duplo e vai pra pista." },
  ],
  h22_ivone_fim: [
    { cena: "autodromo", palco: ["ivone"] },
    { q: "ivone", t: "{Liberado|Liberada} para os 402 metros." },
    { q: "narr", t: "A Agenda da semana agora tem a Noite do Tubular." },
    { q: "ivone", t: "Há uma solda refeita no tubo 14. É a melhor do carro." },
    { q: "ivone", t: "De quem é?" },
    { q: "narr", t: "O Nico levanta a mão só até o ombro." },
  ],

  h22_nico_inicio: [
    { cena: "dyno", palco: ["nico", "tedim"] },
    { q: "nico", t: "Mapeei o carro da Dona Zuleica pelo livro, e ele solta a mesma fumaça preta." },
    { q: "tedim", t: "Livro não sente cheiro, uai, mas a rua inteira sentiu!" },
    { cena: "garagem", palco: ["seu_ze", "nico"] },
    {
      q: "seu_ze",
      t: "Aceita o serviço no Vorara, {apelido}, e ensina o menino: puxa, lê, mistura e ponto, nessa ordem.",
    },
    { q: "nico", t: "No livro tá doze graus. Por que doze? Alguém perguntou pro motor?" },
  ],
  h22_nico_fim: [
    { cena: "dyno", palco: ["nico"] },
    { q: "nico", t: "Eu só tirei combustível, e deu {cv} cavalos com a lambda reta." },
    { q: "nico", t: "Eu punha a mais pra cuidar dele. Dá pra afogar alguém cuidando?" },
  ],

  h22_valdir_inicio: [
    { cena: "autodromo", palco: ["valdir"] },
    { q: "valdir", t: "Uma passada, 402 metros. O seu cano contra o meu ProMod." },
    {
      q: "valdir",
      t: "Quem perder paga o jantar da equipe. Da sua. A minha só janta com hora extra.",
    },
  ],
  h22_valdir_antes: [
    { cena: "autodromo", periodo: "noite", palco: ["valdir"] },
    { q: "narr", t: "Noite no Autódromo. O ProMod tem um mecânico só dele, vindo da Capital, de luva branca." },
    { q: "valdir", t: "Contratei o melhor que havia. Ainda não falou comigo. Deve ser concentração." },
    { q: "voce", t: "Ele janta com a gente?" },
  ],
  h22_valdir_vitoria: [
    { cena: "autodromo", periodo: "noite", palco: ["valdir"] },
    { q: "valdir", t: "O jantar é por minha conta. Eu costumo mandar entregar. Posso ir junto?" },
    { cena: "garagem", periodo: "noite", palco: ["seu_ze", "nico"] },
    { q: "nico", t: "O Doutor trouxe a comida num caixote, no ombro. Depois sentou nele." },
    { q: "seu_ze", t: "Isso se aprende na feira." },
    { q: "nico", t: "O chassi a gente fez. Dava pra fazer a casca também." },
    { q: "seu_ze", t: "Amanhã cedo." },
  ],
  h22_valdir_derrota: [
    { cena: "autodromo", periodo: "noite", palco: ["valdir", "seu_ze"] },
    { q: "valdir", t: "Ganhei. O jantar é por sua conta. E o meu mecânico falou! Perguntou se tem sobremesa." },
    {
      q: "seu_ze",
      t: "Compara no papel os 201 com os 402. Faltou no fim? É pressão em cima ou relação.",
    },
  ],

  h22_circ_inicio: [
    { cena: "autodromo", palco: ["nelson"] },
    {
      q: "nelson",
      t: "Fase ProMod, no Circuito: 201 metros em menos de cinco segundos. Três vitórias põem você na lista da Capital.",
    },
    {
      q: "nelson",
      t: "A Capital diz que não ganhamos três. Apostei um pastel.",
    },
  ],
  h22_circ_fim: [
    { cena: "autodromo", palco: ["nelson"] },
    {
      q: "nelson",
      t: "A Capital pagou o pastel. Veio de caminhão, frio e com nota fiscal.",
    },
  ],
};
