/** The people of the game as the gallery presents them: name, what they do, and a line about them. */
export const CHARACTERS: Record<string, { name: string; role: string; bio: string }> = {
  jogador: {
    name: "Você",
    role: "Dono da oficina",
    bio: "Dois anos de sábados, um recibo e uma garagem emprestada por uma semana.",
  },
  seu_ze: {
    name: "Seu Zé",
    role: "Mecânico das antigas",
    bio: 'Trabalha sentado num balde e acerta motor de ouvido. O maior elogio dele é "dá pro gasto".',
  },
  rafa: {
    name: "Rafa Turbina",
    role: "Rival de rua",
    bio: "Corre no posto até as quatro da manhã. Às cinco, ninguém sabe onde ele está.",
  },
  bia: {
    name: "Bia Lambda",
    role: "Acertadora de injeção e rival de pista",
    bio: "Mede até a temperatura do café. Cobra em pão de queijo: um a cada 10 cv.",
  },
  valdir: {
    name: "Doutor Valdir",
    role: "Rival de pista que compra tudo pronto",
    bio: "Comprou o motor, o câmbio e o pneu. Ainda procura quem venda uma largada.",
  },
  nelson: {
    name: "Seu Nelson",
    role: "Fiscal da federação",
    bio: "Olha a linha de largada há trinta anos. A chegada, contam para ele.",
  },
  tedim: {
    name: "Vorara",
    role: "Dono da Pistarra",
    bio: "Não arredonda número nem para a mãe. O café é de graça. O açúcar ele anota.",
  },
  giovani: {
    name: "Giovani",
    role: "Dono do Desmanche",
    bio: "Todo carro dele andou ontem. A garantia vai até o portão.",
  },
  tio_beto: {
    name: "Tio Beto",
    role: "Tio do jogador",
    bio: "Emprestou a garagem por uma semana e foi pescar. A vara não tem linha.",
  },
  avelino: {
    name: "Seu Avelino",
    role: "Aposentado com um Imperial guardado",
    bio: "Guarda o carro embaixo de um lençol e sabe a data de cor. O banco da direita não troca.",
  },
  juninho: {
    name: "Juninho do Escape",
    role: "Estreante das ruas",
    bio: "Paga o escapamento em vinte e quatro parcelas. Derrota, ele chama de vitória moral.",
  },
  marcao: {
    name: "Marcão Turbo",
    role: "Preparador da zona norte",
    bio: "Mede pressão em quilos e dá às turbinas o nome das filhas. As quatro acordam bravas.",
  },
  kelly: {
    name: "Kelly Nitro",
    role: "Piloto de pista",
    bio: "Termina a frase dos outros e larga antes do ponto final. Revanche, só com o carro lavado.",
  },
  galego: {
    name: "Galego",
    role: "Mecânico do Desmanche",
    bio: "Três palavras bastam. Monta qualquer motor, e sobra uma peça.",
  },
  nico: {
    name: "Nico Parafuso",
    role: "Aprendiz da oficina",
    bio: "Quer saber por quê. Perde uma chave por dia e nunca é a mesma.",
  },
  bene: {
    name: "Bené",
    role: "Motorista da carreta",
    bio: "Veio do ramo de mudanças e mede estrada em refeição. Ainda está devendo o fim da história do piano.",
  },
  marina: {
    name: "Marina",
    role: "Repórter de internet",
    bio: "Faz manchete de qualquer frase. Com quem fala pouco, capricha.",
  },
  ivone: {
    name: "Comissária Ivone",
    role: "Vistoriadora técnica nacional",
    bio: "Mede com três casas depois da vírgula. O elogio existe: é o item 14.",
  },
  sam: {
    name: "Sam Tração",
    role: "Piloto de 4x4",
    bio: "Cresceu numa pista sem cola. Empresta o manual para a pessoa ter que voltar.",
  },
  vitor: {
    name: "Vítor Calibre",
    role: "Piloto da Capital",
    bio: "Anota os erros dos outros e, numa folha à parte, os dele. Sorri no pódio.",
  },
  quirino: {
    name: "Professor Quirino",
    role: "Químico aposentado",
    bio: "Quarenta anos de lousa. Dá nota para tudo, até para o próprio descuido.",
  },
  helio: {
    name: "Seu Hélio",
    role: "Consertador de câmbio",
    bio: "A oficina dele não tem placa. Quem quebra, acha.",
  },
  black: {
    name: "Senhor BLACK",
    role: "Corre valendo a chave",
    bio: "Fala baixo, ganha e dá recibo. Ninguém nunca voltou com o seu.",
  },
  pacoca: {
    name: "Paçoca",
    role: "Entregador e corredor",
    bio: "Corre com o pedido no banco de trás. Freada forte, só se não for borda recheada.",
  },
  tati: {
    name: "Tati Chuva",
    role: "Piloto de pista molhada",
    bio: "Deixa recado a giz no muro do posto. Com sol, não sai de casa.",
  },
  pipoca: {
    name: "Zé Pipoca",
    role: "Pipoqueiro e montador de motores",
    bio: "Motor dele só estoura uma vez. Cada um.",
  },
  marta: {
    name: "Dona Marta",
    role: "Lenda da avenida",
    bio: "Aprendeu num caminhão de leite. Em 94 perdeu por meio capô, e ainda mede.",
  },
  farol: {
    name: "Farol Baixo",
    role: "Corredor da madrugada",
    bio: "Corre de luz apagada e pede que ninguém comente.",
  },
  lazaro: {
    name: "Lázaro",
    role: "Dono da avenida",
    bio: "Ganha de madrugada e depois varre a avenida. A coroa segura a porta de casa.",
  },
  tuca: {
    name: "Tuca Serrano",
    role: "Piloto da serra",
    bio: "Com seis graus, ele acha fresco. Sempre tem alguma coisa quente no fogão.",
  },
  nara: {
    name: "Nara Litoral",
    role: "Piloto do litoral",
    bio: "Ri contra o vento. Todo carro que ela visita volta com areia.",
  },
  bras: {
    name: "Comandante Brás",
    role: "Chefe da equipe da Capital",
    bio: "Doze pessoas, um caminhão e café às 6h40. Às 6h41 é outro café.",
  },
  zuleco: {
    name: "Zuleco",
    role: "Projetista de carros e cliente da bancada",
    bio: "Não vê ferrugem, vê textura. Desenha tudo em guardanapo e um dia termina um.",
  },
  zd_nivel1: {
    name: "Caio Zardel",
    role: "Equipe Zardel · nível 1",
    bio: "O mais novo. Lava os carros da família e, às vezes, os dos outros.",
  },
  zd_nivel2: {
    name: "Duda Zardel",
    role: "Equipe Zardel · nível 2",
    bio: "Larga bonito. O resto, segundo ele, é embreagem.",
  },
  zd_nivel3: {
    name: "Otto Zardel",
    role: "Equipe Zardel · nível 3",
    bio: "Anota tudo. Você está na página 40.",
  },
  zd_nivel4: {
    name: "Renato Zardel",
    role: "Equipe Zardel · nível 4",
    bio: "Ofereceram a ele uma equipe própria. Ele perguntou com quem ia jantar.",
  },
  zd_sublider: {
    name: "Ícaro Zardel",
    role: "Equipe Zardel · sublíder",
    bio: "Faz a escalação da família. Quase nunca se escala.",
  },
  zd_lider: {
    name: "Augusto Zardel",
    role: "Equipe Zardel · líder",
    bio: "Leva a chave da garagem no pescoço e deixa o portão aberto.",
  },
};
