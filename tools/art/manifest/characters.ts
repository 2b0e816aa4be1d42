/** The people of the game as the gallery presents them: name, what they do, and a line about them. */
export const CHARACTERS: Record<string, { name: string; role: string; bio: string }> = {
  jogador: {
    name: "Você",
    role: "Dono da oficina",
    bio: "Começou com uma caixa de ferramentas herdada e um carro popular cansado.",
  },
  seu_ze: {
    name: "Seu Zé",
    role: "Mecânico das antigas e mentor",
    bio: "Regula carburador de ouvido e só confia em motor que ele mesmo fechou.",
  },
  rafa: {
    name: "Rafa Turbina",
    role: "Rival de rua",
    bio: "Fala alto, acelera mais alto ainda e nunca admitiu uma derrota sem desculpa.",
  },
  bia: {
    name: "Bia Lambda",
    role: "Acertadora de injeção e rival de pista",
    bio: "Lê o gráfico antes do cronômetro. Se a mistura estiver errada, ela já sabe.",
  },
  valdir: {
    name: "Doutor Valdir",
    role: "Rival de pista que compra tudo pronto",
    bio: "Tem a melhor peça do catálogo e o mecânico mais cansado da cidade.",
  },
  nelson: {
    name: "Seu Nelson",
    role: "Fiscal da federação",
    bio: "Na largada dele ninguém queima: a bandeira desce e o regulamento sobe.",
  },
  tedim: {
    name: "Vorara",
    role: "Dono do dinamômetro",
    bio: "No rolo dele não tem conversa: o número sai na tela e todo mundo vê.",
  },
  giovani: {
    name: "Giovani",
    role: "Dono do ferro-velho",
    bio: "Sabe onde está cada parafuso do pátio e quanto você aceita pagar por ele.",
  },
  tio_beto: {
    name: "Tio Beto",
    role: "Tio do jogador",
    bio: "Emprestou a garagem por uma semana. Faz tempo que parou de contar as semanas.",
  },
  avelino: {
    name: "Seu Avelino",
    role: "Aposentado com um cupê guardado",
    bio: "Encerou o mesmo carro todo domingo por trinta anos e não vende para qualquer um.",
  },
  juninho: {
    name: "Juninho do Escape",
    role: "Estreante das ruas",
    bio: "Gastou tudo no escapamento. O resto do carro ainda está esperando a vez.",
  },
  marcao: {
    name: "Marcão Turbo",
    role: "Preparador rival",
    bio: "Resolve tudo com mais pressão. Quase sempre funciona; quando não, ouve-se de longe.",
  },
  kelly: {
    name: "Kelly Nitro",
    role: "Piloto de pista",
    bio: "Sai da linha antes de você piscar e só olha para trás no retorno.",
  },
  galego: {
    name: "Galego",
    role: "Mecânico do ferro-velho e piloto de fim de semana",
    bio: "Monta um motor com o que sobrou de três e ainda guarda peça no bolso.",
  },
  nico: {
    name: "Nico Parafuso",
    role: "Aprendiz da oficina",
    bio: "Pergunta o porquê de tudo. Perde uma chave por dia e acha duas no outro.",
  },
  bene: {
    name: "Bené",
    role: "Motorista do caminhão da equipe",
    bio: "Conhece cada posto, cada buraco e cada pista entre o litoral e o planalto.",
  },
  marina: {
    name: "Marina",
    role: "Repórter de internet",
    bio: "Se aconteceu na arrancada, ela filmou. Se não filmou, talvez não tenha acontecido.",
  },
  ivone: {
    name: "Comissária Ivone",
    role: "Vistoriadora técnica nacional",
    bio: "Mede três vezes, anota uma e nunca arredonda a favor de ninguém.",
  },
  sam: {
    name: "Sam Tração",
    role: "Piloto de tração integral",
    bio: "Enquanto os outros patinam, ela já trocou a segunda.",
  },
  vitor: {
    name: "Vítor Calibre",
    role: "Piloto da equipe da capital",
    bio: "Equipe grande, caminhão limpo e um sorriso que só aparece no pódio.",
  },
  quirino: {
    name: "Professor Quirino",
    role: "Químico aposentado",
    bio: "Deu aula por quarenta anos. Agora a experiência dele cabe num tanque de nitrometano.",
  },
  helio: {
    name: "Seu Hélio",
    role: "Consertador de câmbio",
    bio: "Reconhece uma engrenagem pelo barulho e um mau motorista pela engrenagem.",
  },
  black: {
    name: "Senhor BLACK",
    role: "O nome no alto da lista",
    bio: "Pouca gente viu o carro dele de frente. Quase todos conhecem as lanternas.",
  },
  pacoca: {
    name: "Paçoca",
    role: "Piloto do interior",
    bio: "Chega rodando de longe, corre, ganha o jantar e volta pela mesma estrada.",
  },
  tati: {
    name: "Tati Chuva",
    role: "Piloto de pista molhada",
    bio: "Quando o céu fecha, os outros cobrem o carro. Ela tira a capa do dela.",
  },
  pipoca: {
    name: "Zé Pipoca",
    role: "Corredor e vendedor",
    bio: "O carrinho paga a gasolina, e o motor estoura mais que o milho.",
  },
  marta: {
    name: "Dona Marta",
    role: "Lenda da estrada velha",
    bio: "Aprendeu a dirigir em caminhão de leite e ainda faz as curvas sem freio.",
  },
  farol: {
    name: "Farol Baixo",
    role: "Corredor da madrugada",
    bio: "Ninguém sabe o nome dele. Chega apagado e vai embora do mesmo jeito.",
  },
  lazaro: {
    name: "Lázaro, o Rei da Madrugada",
    role: "Dono da avenida",
    bio: "Já foi dado como acabado duas vezes. Voltou mais rápido das duas.",
  },
  tuca: { name: "Tuca Serrano", role: "Piloto da serra", bio: "Acerta o motor pela altitude e o freio pela neblina." },
  nara: {
    name: "Nara Litoral",
    role: "Piloto da orla",
    bio: "Areia no assoalho, sal na lataria e a melhor largada da costa.",
  },
  bras: {
    name: "Comandante Brás",
    role: "Veterano do autódromo",
    bio: "Trata a pista como quartel: horário certo, capacete limpo, pé embaixo.",
  },
  zuleco: {
    name: "Zuleco",
    role: "Projetista de carros e cliente da bancada",
    bio: "Traz um desenho novo em cada guardanapo e quer todos prontos para ontem.",
  },
  zd_nivel1: {
    name: "Caio Zardel",
    role: "Equipe Zardel · nível 1",
    bio: "O mais novo da equipe. Lava os carros e sonha em alinhar um.",
  },
  zd_nivel2: {
    name: "Duda Zardel",
    role: "Equipe Zardel · nível 2",
    bio: "Larga bem, troca mal e jura que a culpa é da embreagem.",
  },
  zd_nivel3: {
    name: "Otto Zardel",
    role: "Equipe Zardel · nível 3",
    bio: "Fala pouco, anota tudo e conhece o seu tempo melhor que você.",
  },
  zd_nivel4: {
    name: "Renato Zardel",
    role: "Equipe Zardel · nível 4",
    bio: "Já podia ter equipe própria. Fica porque gosta de ganhar em família.",
  },
  zd_sublider: {
    name: "Ícaro Zardel",
    role: "Equipe Zardel · sublíder",
    bio: "Escolhe quem corre e quando. Quase nunca precisa correr ele mesmo.",
  },
  zd_lider: {
    name: "Augusto Zardel",
    role: "Equipe Zardel · líder",
    bio: "Montou a equipe do zero e guarda a chave da garagem no pescoço.",
  },
};
