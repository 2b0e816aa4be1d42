/** One paragraph a version, for builds without the full notes. */
export const NOVIDADES: readonly (readonly [v: string, txt: string])[] = [
  [
    "v1.8.0",
    "Oficina completa, com troca de motor · Turbinas, compressores e módulos · Concessionária e desmanche · {nome:kensei}, {nome:marola} e {nome:pipo}",
  ],
  ["v1.7.3", "Consertos na cidade e nas cenas · Volta de carona para quem ficou sem dinheiro"],
  [
    "v1.7.2",
    "Mapa de Pedra Alta · Garagem, posto, autódromo, desmanche e Pistarra · Noite e chuva em todos os lugares",
  ],
  ["v1.7.1", "Começo da história · Missões com objetivo e prêmio · Cenas com escolhas · Rivais da madrugada"],
  ["v1.6.1", "Prêmio diário no lugar certo · Relógio do aparelho conferido"],
  ["v1.6", "Circuito em fases · Calendário de desafios · Diamantes e conquistas · Quatro dificuldades"],
  ["v1.5.2", "Condição das peças usadas antes da compra · Aviso de pneu gasto"],
  ["v1.5.1", "Conserto de motor na garagem · O resultado explica a quebra"],
  ["v1.5", "Pneu, embreagem e motor gastam · Revisão completa"],
  ["v1.4.3", "Papel de tempo com reação, 60 pés e chegada · Recorde marcado"],
  ["v1.4.2", "Detonação em vermelho no dinamômetro · Comentário do Seu Zé"],
  ["v1.4", "Dinamômetro, carburador e ponto · Turbo com demora · {car:fusca} e {car:chevette}"],
  ["v1.3", "Oficina de pintura · Rodas de liga · {nome:polux} e {nome:lida}"],
  ["v1.2", "Rachas na avenida · Corridas de noite · Apostas"],
  ["v1.1", "Burnout e temperatura de pneu"],
  ["v1.0", "Um carro, uma árvore de largada e 201 metros"],
];
