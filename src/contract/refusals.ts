/** Sentences of the server, shown unchanged, under the name that its code calls them by. */
export const RECUSAS = {
  tentativas: "Muitas tentativas. Espere um pouco.",
  apelidoRuim: "Esse apelido não pode. Escolha outro.",
  salaNaoExiste: "Não achei essa sala. Confira o código.",
  salaCheia: "A sala está cheia.",
  salaPropria: "Essa sala é sua.",
  salaFechou: "A sala fechou.",
  expulso: "O dono tirou você desta sala.",
  salaPedeAtualizar: "Atualize o jogo para entrar nesta sala.",
  soDono: "Só o dono da sala pode fazer isso.",
  foraDaSala: "Você não está nessa sala.",
  outroForaDaSala: "Esse piloto não está mais na sala.",
  pistaCheia: "A pista já tem 6 pilotos assistindo.",
  codigoDaEquipe: "Código da equipe errado.",
  equipeCheia: "A equipe já tem 12 pilotos.",
  temEquipe: "Você já está em uma equipe.",
  tiradoDaEquipe: "Você saiu desta equipe por decisão da capitania e não pode voltar.",
  outroForaDaEquipe: "Esse piloto não está mais na equipe.",
  nomeDeEquipeTomado: "Já existe uma equipe com esse nome.",
  nomeRuim: "Esse nome ou sigla não pode.",
  soCapitania: "Só a capitania pode fazer isso.",
  contaEmConferencia: "Sua conta está em conferência.",
  tracoNaoConfere: "A passada não confere com o traço.",
  campPedeAtualizar: "Atualize o jogo para correr o campeonato.",
  tempoImpossivel: "Abaixo do tempo possível da categoria.",
  tomadaFechada: "A tomada está fechada.",
  jaInscrito: "Você já está na lista desta edição.",
  carroDeOutraCategoria: "O carro não é desta categoria.",
  confrontoAlheio: "Esse confronto não é seu.",
  semAdversario: "O adversário ainda não saiu.",
  jaCorreu: "Você já correu este confronto.",
  prazoAcabou: "O prazo acabou.",
} as const;

/** Other words of the server: why a championship match ended so, and why moderation looks at something. */
export const NOTAS = {
  menorSoma: "menor soma de reação e pista",
  semTempo: "o outro ficou sem tempo",
  empate: "empate: passou o melhor da tomada",
  ninguem: "os dois sem tempo: passou o melhor da tomada",
  wo: "W.O.",
  editado: "O save foi mexido fora do jogo.",
  dinheiro: "Dinheiro impossível no save.",
  diamantes: "Diamantes impossíveis no save.",
  reacao: "Reação abaixo de 0,005 s em três confrontos do mesmo campeonato.",
  foraDaRealidade: "Fora da realidade.",
  contaMarcada: "A conta foi marcada.",
} as const;

/** Codes under which a refusal carries a sentence for the player. */
export const COM_FRASE = ["P0001", "P0002", "28000"] as const;
