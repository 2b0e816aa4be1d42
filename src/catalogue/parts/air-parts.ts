// biome-ignore-all format: each part is one row of facts and one of text.
import { comIcone } from "./icon";
import type { Peca, PecaColetorEsc, PecaSaida } from "./record";

/**
 * Which engine a row fits is carried by its flags: `nao` rules the V8 out, `fams` keeps `quad2` to
 * it, `s4`, `s6` and `s8` split the individual throttles by cylinder count, and `diesel` marks
 * `dz`. `req` names a part that must come first, and the chain can be longer than one step:
 * `plenum` in `coletor` asks for `inj`, which in turn asks for `ecu`, so renaming `inj` breaks
 * both manifold rows that point at it. That `weber` and the three `itb` rows refuse a turbo is
 * told in `ef` alone, as are the airflow gains of about 35% and 60%; no field here holds them.
 */
export const alim: Peca[] = [
  { id: "carb", nome: "Carburador de série", preco: 0, nv: 1, icone: "carb_duplo",
    ef: "De corpo simples nos quatro e seis cilindros, quádruplo no V8. Acerta-se no gicleur; passa pouco ar, mas não dá dor de cabeça." },
  { id: "carb2", nome: "Carburador duplo progressivo", preco: 1200, nv: 1, icone: "carb_duplo", nao: ["v8"],
    ef: "Um corpo para andar, o segundo abre quando você pisa. Passa ≈ 35% mais ar que o de série e aceita turbo. O gicleur certo vem junto." },
  { id: "weber", nome: "Par de carburadores laterais", preco: 3800, nv: 2, icone: "carb_lateral", nao: ["v8"],
    ef: "Um corpo por cilindro, deitados na lateral: resposta na ponta do pé e muito ar para motor aspirado. Não aceita turbo." },
  { id: "quad2", nome: "Dois carburadores quádruplos (V8)", preco: 3400, nv: 2, icone: "carb_duplo", fams: ["v8"],
    ef: "Oito bocas em cima do V8: passam ≈ 60% mais ar que o quádruplo sozinho. Aceitam blower e turbo, e bebem com gosto." },
  { id: "inj", nome: "Kit injeção (corpo + flauta)", preco: 4500, nv: 3, icone: "flauta", req: "ecu",
    ef: "Corpo de borboleta, flauta e bicos no lugar do carburador: mistura acertada no módulo, giro por giro. Pede módulo; os bicos vêm junto." },
  { id: "dz", nome: "Injeção direta de diesel", preco: 0, nv: 1, icone: "bico", diesel: true,
    ef: "Não tem borboleta: o ar entra livre e o pedal manda a bomba dosar o diesel." },
  { id: "itb", nome: "Borboletas individuais (4 cil.)", preco: 9000, nv: 4, icone: "filtro", req: "ecu", s4: true,
    ef: "Uma borboleta na boca de cada cilindro: o motor aspirado responde antes de você terminar de pisar. Pede módulo, e os bicos vêm junto; não aceita turbo nem compressor." },
  { id: "itb6", nome: "Borboletas individuais (6 cil.)", preco: 13500, nv: 4, icone: "filtro", req: "ecu", s6: true,
    ef: "Seis cornetas em fila no seis em linha, cada uma com a sua borboleta. Muito ar e um ronco de arrepiar, só aspirado e com módulo." },
  { id: "itb8", nome: "Borboletas individuais (V8)", preco: 17500, nv: 4, icone: "filtro", req: "ecu", s8: true,
    ef: "Oito borboletas entre as bancadas do V8. Nada aspirado passa mais ar; blower e turbo ficam de fora, e o módulo é obrigatório." },
];

/** Changes the engine's looks only. */
export const coletor: Peca[] = comIcone("flauta", [
  { id: "original", nome: "Coletor de admissão original", preco: 0, nv: 1,
    ef: "O que acompanha a alimentação montada, seja carburador ou injeção." },
  { id: "plenum", nome: "Coletor plenum", preco: 2200, nv: 2, req: "inj",
    ef: "Uma caixa de alumínio soldada em cima dos dutos, com a flauta à vista. Visual de injetado, só com o kit injeção." },
  { id: "cruzado", nome: "Coletor por cima da tampa (8V)", preco: 3200, nv: 3, req: "inj",
    ef: "Os dutos passam por cima da tampa de válvulas e levam a borboleta para o outro lado, longe do escape. Só com o kit injeção, em motor 8 válvulas de fluxo comum." },
]);

/**
 * The ids must stay equal to the keys of IC_TIPO. icTipo answers an id it doesn't find there with
 * the `none` row, whose heat and knock factors are 1, while temIC would still say that the car has
 * an intercooler. The figures in the texts come from that table and have to change with it:
 * `front` has calor 0.35, so 1 − 0.35 gives the 65% of heat removed; `cofre` has resp 0.85, hence
 * 15% quicker; `aragua` has 0.2, 22 kg and 20 of ice, and without ice its 0.55 is worse than the
 * 0.35 of `front`. `fabrica` is hidden, and IC_CARRO gives it a place just on the models of
 * DE_FABRICA.
 */
export const ic: Peca[] = comIcone("intercooler", [
  { id: "none", nome: "Sem intercooler", preco: 0, nv: 1,
    ef: "O ar sai quente da turbina e vai direto para o motor. Com pouca pressão passa; subiu, detona." },
  { id: "front", nome: "Intercooler frontal", preco: 1800, nv: 2,
    ef: "Atrás do para-choque, no vento: corta ≈ 65% do calor do ar e segura a detonação a passada inteira." },
  { id: "cofre", nome: "Intercooler dentro do cofre", preco: 1100, nv: 2,
    ef: "Cano curto, turbina respondendo ≈ 15% mais rápido. Esfria menos que o frontal e esquenta junto com o motor se você ficar parado." },
  { id: "aragua", nome: "Intercooler ar-água com reservatório de gelo", preco: 5200, nv: 4,
    ef: "Água com gelo tira ≈ 80% do calor do ar, mais que qualquer outro. Pesa 22 kg na frente e gasta R$ 20 de gelo por dia de corrida; sem gelo, perde para o frontal." },
  { id: "fabrica", nome: "Intercooler de fábrica", preco: 0, nv: 1, oculto: true,
    ef: "Feito para a pressão original com alguma sobra. Passou disso, ele não dá conta e o ar esquenta." },
]);

/** The workshop draws these icons itself. */
export const coletorEsc: PecaColetorEsc[] = [
  { id: "original", nome: "Coletor de escape original (ferro fundido)", preco: 0, nv: 1, tipo: "ferro",
    ef: "Ferro fundido, curto e pesado. Não ganha nem perde nada: é a referência. Só aspirado ou com compressor por correia." },
  { id: "4x2x1", nome: "Coletor 4x2x1 (tri-Y)", preco: 1300, nv: 1, tipo: "x2x1", s4: true,
    ef: "Quatro tubos viram dois e depois um: até ≈ 4,5% mais força perto de 3.800 rpm, onde o carro de rua vive. Só sem turbo." },
  { id: "4x1", nome: "Coletor 4x1 dimensionado (inox)", preco: 1700, nv: 2, tipo: "x1", s4: true,
    ef: "Quatro tubos longos e iguais entrando num só: perde um pouco embaixo e rende até ≈ 7% a mais acima de 5.000 rpm. Só sem turbo." },
  { id: "6x2x1", nome: "Coletor 6x2x1 (dois 3x1)", preco: 2100, nv: 2, tipo: "x2x1", s6: true,
    ef: "Dois grupos de três cilindros que se juntam lá atrás: enche o meio do giro do seis em linha, até ≈ 4,5%. Só sem turbo." },
  { id: "6x1", nome: "Coletor 6x1 dimensionado (inox)", preco: 2500, nv: 2, tipo: "x1", s6: true,
    ef: "Seis tubos do mesmo comprimento num coletor só. O seis em linha canta fino e ganha até ≈ 7% em alta; embaixo, fica mais preguiçoso. Só sem turbo." },
  { id: "turbo_ferro", nome: "Coletor de turbo de ferro fundido (log)", preco: 0, nv: 1, tipo: "log", turbo: true,
    ef: "Um tronco de ferro com a turbina pendurada: não trinca, não custa nada e atrasa um pouco o enchimento. Só com turbo." },
  { id: "turbo_tub4", nome: "Coletor de turbo tubular (4 cil.)", preco: 2400, nv: 2, tipo: "tub", turbo: true, s4: true,
    ef: "Quatro tubos de inox até a turbina: ela enche ≈ 8% mais cedo, responde ≈ 12% mais rápido e passa ≈ 6% mais ar. Só com turbo." },
  { id: "turbo_tub6", nome: "Coletor de turbo tubular (6 cil.)", preco: 3300, nv: 3, tipo: "tub", turbo: true, s6: true,
    ef: "No seis em linha o tronco de ferro sufoca os cilindros do fundo; aqui cada um tem o seu tubo. Turbina cheia ≈ 8% antes. Só com turbo." },
  { id: "v8_4x2x1", nome: "Coletores 4x2x1 do V8 (tri-Y, um por bancada)", preco: 2400, nv: 1, tipo: "x2x1", s8: true,
    ef: "Um tri-Y de cada lado do V8: até ≈ 4,5% a mais no meio do giro, para sair forte do sinal. Só sem turbo." },
  { id: "v8_4x1", nome: "Headers 4x1 do V8 (um por bancada, inox)", preco: 3000, nv: 2, tipo: "x1", s8: true,
    ef: "Tubos longos em cada bancada: o V8 limpa a garganta e rende até ≈ 7% a mais perto do corte. Só sem turbo." },
  { id: "turbo_tub8", nome: "Coletor de turbo tubular (V8)", preco: 4200, nv: 3, tipo: "tub", turbo: true, s8: true,
    ef: "Junta as duas bancadas do V8 numa turbina só, que enche ≈ 8% mais cedo do que no ferro. Só com turbo." },
  { id: "turbo_bi6", nome: "Dois coletores tubulares do bi-turbo (6 cil.)", preco: 0, nv: 1, tipo: "tub", turbo: true, bi: true, s6: true,
    ef: "Vêm com o kit bi-turbo: três cilindros para cada turbina." },
  { id: "turbo_bi8", nome: "Dois coletores tubulares do bi-turbo (V8)", preco: 0, nv: 1, tipo: "tub", turbo: true, bi: true, s8: true,
    ef: "Vêm com o kit V8 Bi-Turbo: uma bancada para cada turbina." },
];

/**
 * `fim` tells where the pipe ends and is a value apart from the id: the two agree on the first
 * four rows, but `aberto` ends in `baixo`. That `baixo` has nothing to do with the row of the same
 * id in `wgSaida`, which is about the wastegate's own pipe. `ronco` and `solta` are left out on
 * `traseira`, so a reader of these rows must cope with both being absent; the three short pipes
 * share ronco 3 and `curto`, and `aberto` goes up to 4 with a `solta` of its own. The limits of
 * `zoomies`, V8 and no turbo, are written in its text, with no `fams` like the one on `quad2`.
 */
export const saida: PecaSaida[] = comIcone<PecaSaida>("saida", [
  { id: "traseira", nome: "Escapamento completo até a traseira", preco: 0, nv: 1, fim: "traseira",
    ef: "Abafador e cano até o para-choque: o mais quieto. O fogo do corte sai lá atrás, pequeno." },
  { id: "lateral", nome: "Saída lateral", preco: 500, nv: 1, fim: "lateral", ronco: 3, solta: "curto",
    ef: "O cano sai pela lateral, do lado do coletor, no ponto que você escolher. Turbina ≈ 10% mais rápida, ronco alto e chama à vista de quem está ao lado." },
  { id: "capo", nome: "Saída pelo capô", preco: 800, nv: 2, fim: "capo", ronco: 3, solta: "curto",
    ef: "Cano curto apontado para cima, furando o capô. Barulho na cara do piloto, e a chama do 2-step sobe na frente do para-brisa." },
  { id: "zoomies", nome: "Escape quádruplo embaixo da porta (zoomies)", preco: 1400, nv: 3, fim: "zoomies", ronco: 3, solta: "curto",
    ef: "Quatro bocas de cada lado, uma por cilindro do V8, cuspindo fogo para trás. Ensurdece a arquibancada. Só no V8, sem turbo." },
  { id: "aberto", nome: "Sem escape (cano curto para baixo)", preco: 300, nv: 1, fim: "baixo", ronco: 4, solta: "aberto",
    ef: "Acaba logo depois do coletor e sopra no asfalto. É o que mais solta o motor e o mais barulhento: a chama lambe o chão." },
]);

/**
 * Each row names its own icon, so the list is a plain array and does not pass through comIcone,
 * which takes one icon for a whole list. The choice changes sound and flame and not power, as the
 * text of `baixo` promises the player; giving either row an effect on torque would make that text
 * untrue. `junto` sends the gas back into the exhaust pipe, so where it comes out then depends on
 * the pipe picked in `saida`, while `baixo` blows at the ground whatever that pipe is.
 */
export const wgSaida: Peca[] = [
  { id: "junto", nome: "Junto ao escape", preco: 0, nv: 1, icone: "wg_junto",
    ef: "O gás que a wastegate alivia volta para o cano do escape. Ninguém ouve." },
  { id: "baixo", nome: "Para baixo do carro (screamer)", preco: 250, nv: 1, icone: "wg_baixo",
    ef: "Um cano só para a wastegate, aberto para o chão: grita quando a pressão chega e pisca fogo embaixo do carro. A potência é a mesma. Só com turbo." },
];

/** Looks only. Colours are a choice of the build. */
export const press: Peca[] = [
  { id: "silicone", nome: "Curvas de silicone", preco: 150, nv: 1, icone: "cabos", fem: true, consumivel: true,
    ef: "Mangueira grossa e colorida da turbina até a admissão. Barata, mole de montar e na cor que você quiser." },
  { id: "aluminio", nome: "Canos de alumínio polido com luvas", preco: 400, nv: 1, icone: "intercooler", consumivel: true,
    ef: "Tubo espelhado com luvas coloridas nas emendas: o cofre limpo de encontro de domingo." },
  { id: "pintado", nome: "Canos de alumínio pintados", preco: 650, nv: 2, icone: "intercooler", consumivel: true,
    ef: "O mesmo tubo, pintado a pó na cor da sua equipe, com as luvas em outra cor se quiser." },
];
