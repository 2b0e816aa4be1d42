// biome-ignore-all format: each part is one row of facts and one of text.
import { comIcone } from "./icon";
import type { Peca, PecaBloco, PecaInternos, PecaCabecote } from "./record";

/** Engine blocks of the two oldest families; the engine catalogue appends the others. */
export const bloco: PecaBloco[] = comIcone("bloco", [
  { id: "1.6", nome: "Bloco 1.6 de série", preco: 0, nv: 1, s4: true,
    ef: "81 × 77,4 mm. Curso curto: sobe de giro solto e gosta de turbina pequena." },
  { id: "1.8", nome: "Bloco 1.8", preco: 3500, nv: 2, s4: true,
    ef: "81 × 86,4 mm. Curso mais longo que o do 1.6: torque no meio do giro, onde o turbo de rua trabalha." },
  { id: "2.0", nome: "Bloco 2.0", preco: 5500, nv: 3, s4: true,
    ef: "82,5 × 92,8 mm. O que mais empurra embaixo; em troca, corta 500 rpm antes do 1.6." },
  { id: "2.1r", nome: "Bloco racing 2.1 (alumínio usinado)", preco: 14000, nv: 4, s4: true,
    ef: "Bloco de competição: gira 900 rpm a mais e aguenta pressão alta. Proibido na DT-B e DT-C." },
  { id: "4.1", nome: "Bloco 4.1 seis cilindros", preco: 0, nv: 1, s6: true,
    ef: "98,4 × 89,7 mm. Ferro de sobra e torque desde a lenta, mas acima de 5.600 rpm ele só faz barulho." },
  { id: "4.1r", nome: "Seis cilindros 4.2 preparado (camisa e virabrequim de aço)", preco: 16000, nv: 4, s6: true,
    ef: "Gira 800 rpm a mais que o original e aguenta ≈ 40% mais torque. Proibido na TT-B; na TT-A o carro tem de pesar 1.300 kg." },
]);

/**
 * Naming PecaCabecote in the call has the compiler check the rows against that type, not against
 * one inferred from them. Rows rise in how well the engine breathes, from 6% on the worked head to
 * 24% on v20, but those gains are only text. The fields hold the fit and the build: s4 limits x8,
 * v16 and v20 to the four-cylinder engines, cruzado marks the same three as crossflow, and valv
 * counts valves per cylinder. Rows without valv or kg state no figure, so a reader needs its own
 * default; kg is the added weight, 8 on v16 and 10 on v20.
 */
export const cabecote: PecaCabecote[] = comIcone<PecaCabecote>("bloco", [
  { id: "serie", nome: "Cabeçote original", preco: 0, nv: 1,
    ef: "Os dutos que vieram da fundição. É o único que a DT-C e a DT-R aceitam." },
  { id: "preparado", nome: "Cabeçote original trabalhado", preco: 2600, nv: 2,
    ef: "Dutos abertos no rebolo e sedes refeitas: enche ≈ 6% mais e gira 200 rpm a mais. Liberado na DT-B e na TST." },
  { id: "x8", nome: "Cabeçote 8V de fluxo cruzado", preco: 7800, nv: 3, s4: true, cruzado: true,
    ef: "A admissão fica longe do calor do escape: ≈ 8% mais enchimento, 400 rpm a mais e um grau de folga contra a detonação. Na dianteira turbo, só da DT-A para cima." },
  { id: "racing", nome: "Cabeçote racing fundido", preco: 9000, nv: 4,
    ef: "Fundido já com duto de corrida: ≈ 13% mais enchimento e 500 rpm a mais. Aceita o comando 310°. Liberado na DT-A e na TT-A." },
  { id: "v16", nome: "Cabeçote 16 válvulas (fluxo cruzado)", preco: 12000, nv: 4, s4: true, valv: 4, cruzado: true, kg: 8,
    ef: "Quatro válvulas por cilindro: ≈ 19% mais enchimento e 900 rpm a mais. Pesa 8 kg na ponta do carro, e na DT-A o mínimo sobe para 960 kg." },
  { id: "v20", nome: "Cabeçote 20 válvulas (fluxo cruzado)", preco: 16500, nv: 4, s4: true, valv: 5, cruzado: true, kg: 10,
    ef: "Três válvulas de admissão e duas de escape por cilindro: ≈ 24% mais enchimento e 1.100 rpm a mais, o que mais respira no AP. Fora das classes de 8 válvulas." },
]);

/**
 * A longer duration moves both the power peak and the rev cut upwards: from a peak near 3,600 rpm,
 * c270 goes to about 5,300 with 300 rpm more at the cut, c290 to 6,400 with 700, and c310 to 7,400
 * with 1,100. An engine that cut at 6,500 rpm would thus cut at 7,200 with c290. The text of c310
 * asks for the heads whose ids are racing, v16 or v20, yet no field of the row says so. If such a
 * head is added or its id changes, this text has to be kept in step.
 */
export const comando: Peca[] = comIcone("comando", [
  { id: "serie", nome: "Comando de série", preco: 0, nv: 1,
    ef: "Força máxima perto de 3.600 rpm. Lenta lisa e resposta assim que você encosta no pedal." },
  { id: "c270", nome: "Comando 270°", preco: 900, nv: 1,
    ef: "Leva a força para perto de 5.300 rpm e o corte 300 rpm para cima. A lenta embaralha um pouco, mas o carro ainda anda bem no trânsito." },
  { id: "c290", nome: "Comando 290°", preco: 1600, nv: 3,
    ef: "A força aparece perto de 6.400 rpm, com 700 rpm a mais no corte. Embaixo fica manco e a lenta pula: é para quem larga com giro." },
  { id: "c310", nome: "Comando roletado 310°", preco: 4200, nv: 4,
    ef: "Só acorda perto de 7.400 rpm e gira 1.100 rpm a mais. Lenta, quase não tem. Pede cabeçote racing, 16 ou 20 válvulas." },
]);

/** "forj" or "billet" and the number of cylinders: other rules read the strength and the fit from these ids. */
export const internos: PecaInternos[] = comIcone("pistao", [
  { id: "serie", nome: "Pistões e bielas de série", preco: 0, nv: 1,
    ef: "Aguentam o motor como ele saiu da fábrica e um pouco de pressão. Detonação ou mistura pobre quebram primeiro aqui." },
  { id: "forj4", nome: "Pistões e bielas forjados (4 cil.)", preco: 3800, nv: 2, s4: true,
    ef: "Aguentam ≈ 70% mais torque e sofrem quase a metade quando o motor detona. O primeiro gasto de quem vai subir a pressão." },
  { id: "forj6", nome: "Pistões e bielas forjados (6 cil.)", preco: 5600, nv: 3, s6: true,
    ef: "O seis em linha de série já é duro; com estes aguenta ≈ 70% mais torque, o bastante para a turbina de 67 mm." },
  { id: "billet4", nome: "Pistões e bielas billet (4 cil.)", preco: 7800, nv: 4, s4: true,
    ef: "Usinados de um tarugo: ≈ 2,6 vezes o torque dos de série e 200 rpm a mais no corte. Para metanol e turbina grande." },
  { id: "billet6", nome: "Pistões e bielas billet (6 cil.)", preco: 10500, nv: 4, s6: true,
    ef: "Levam o seis em linha a ≈ 2,6 vezes o torque original, com 200 rpm a mais. Na TT-A, quem usa billet corre com 1.300 kg." },
  { id: "forj8", nome: "Pistões e bielas forjados (V8)", preco: 7200, nv: 3, s8: true,
    ef: "Com ≈ 70% mais torque de folga, o V8 recebe o blower de rua ou o bi-turbo pequeno sem entortar biela." },
  { id: "billet8", nome: "Pistões e bielas billet (V8)", preco: 13800, nv: 4, s8: true,
    ef: "O miolo dos V8 de pista: ≈ 2,6 vezes o torque de série e 200 rpm a mais. Blower grande e nitrometano pedem isto antes de tudo." },
  { id: "forj5", nome: "Pistões e bielas forjados (5 cil.)", preco: 4700, nv: 3, fams: ["mod5"],
    ef: "Sob medida para o Modular de cinco cilindros: ≈ 70% mais torque, e dá para trocar a turbina de fábrica sem medo." },
  { id: "billet5", nome: "Pistões e bielas billet (5 cil.)", preco: 9200, nv: 4, fams: ["mod5"],
    ef: "Deixam o cinco cilindros aguentar ≈ 2,6 vezes o torque de fábrica e girar 200 rpm a mais. Aí o limite passa a ser o câmbio." },
  { id: "dforj", nome: "Pistões e bielas forjados para diesel", preco: 8400, nv: 3, diesel: true, egt: 800,
    ef: "Coroa grossa e refrigerada a óleo: aguentam escape de 800 °C, ≈ 70% mais torque e 300 rpm a mais." },
  { id: "dbillet", nome: "Pistões de aço e bielas billet para diesel", preco: 16800, nv: 4, diesel: true, egt: 850,
    ef: "Aço não derrete onde o alumínio fura: 850 °C no escape, ≈ 2,6 vezes o torque e 500 rpm a mais. Para soltar fumaça preta sem medo." },
]);

/** Looks only. */
export const tampa: Peca[] = comIcone("pistao", [
  { id: "original", nome: "Tampa de válvulas original", preco: 0, nv: 1,
    ef: "A tampa que cada motor trouxe da fábrica. Você ainda pode pintar da cor que quiser." },
  { id: "enrugada", nome: "Tampa pintura enrugada", preco: 600, nv: 1,
    ef: "Tinta que enruga na estufa, como nos preparados de antigamente. Esconde risco e não muda a potência." },
  { id: "aletada", nome: "Tampa aletada polida", preco: 900, nv: 1,
    ef: "Alumínio com aletas polidas uma a uma. É a primeira coisa que brilha quando o capô abre." },
  { id: "competicao", nome: "Tampa de competição", preco: 1400, nv: 2,
    ef: "Baixa, lisa e com bocal de rosca. O motor anda igual, mas o cofre já parece de box." },
]);

/**
 * Each row's rev limit lives in its text: 6,800, 8,200 and 10,000 rpm. The stock belt has a second
 * rule, as it takes the car's factory cut when that is higher: a car that cuts at 6,500 keeps the
 * 6,800 limit, while one that cuts at 7,200 gets 7,200. The rev gains of comando and cabecote add
 * up against these limits, which is why a wild cam and a stock belt go badly together: above the
 * limit the belt wears fast, and a broken one lets the valves hit the pistons.
 */
export const correia: Peca[] = comIcone("polia", [
  { id: "serie", nome: "Correia dentada de série", preco: 0, nv: 1, fem: true,
    ef: "Aguenta 6.800 rpm, ou o corte de fábrica do carro quando ele é mais alto. Acima disso gasta rápido, e se arrebentar as válvulas batem nos pistões." },
  { id: "reforcada", nome: "Correia dentada reforçada", preco: 380, nv: 2, fem: true,
    ef: "Aguenta 8.200 rpm. Monte junto com o comando bravo: sai mais barata que um jogo de válvulas." },
  { id: "competicao", nome: "Correia dentada de competição", preco: 950, nv: 3, fem: true,
    ef: "Aguenta 10.000 rpm. Para motor de 16 ou 20 válvulas que vive perto do corte." },
]);

/**
 * Two different things share this list: the look of the belt cover and the cam timing. Only
 * regulavel and cmd_reg let the cam be moved, by up to 6° either way; in steps of 1° that gives
 * cmd_reg 13 positions, from −6 to +6 with zero included. As one list, it offers the coloured set
 * and the plain adjustable pulley as alternatives. The first word of the name matters to
 * instalado: "Polias" is found in the plural list and gives "instaladas", while "Polia" gives
 * "instalada".
 */
export const polias: Peca[] = comIcone("polia", [
  { id: "serie", nome: "Capa da correia original", preco: 0, nv: 1,
    ef: "Fecha a correia dentada contra pedra e poeira. O comando fica no ponto de fábrica." },
  { id: "aberta", nome: "Correia aberta", preco: 500, nv: 1,
    ef: "Sem a capa, dá para ver a correia correr com o motor ligado. Só visual." },
  { id: "regulavel", nome: "Polias e engrenagem reguláveis anodizadas", preco: 1600, nv: 2,
    ef: "Jogo de polias coloridas com a engrenagem de comando regulável: até 6° para cada lado. A cor você escolhe." },
  { id: "cmd_reg", nome: "Polia de comando regulável", preco: 750, nv: 2, fem: true,
    ef: "Adianta ou atrasa o comando de 1° em 1°, até 6°. Adiantado puxa mais cedo; atrasado respira mais em cima. Com dois comandos, cada um tem a sua regulagem." },
]);

/**
 * The lighter flywheel is a trade and not a plain gain: with about 30% less spinning mass the
 * engine revs up faster, but it has less stored energy to give when the clutch is released, so
 * revs drop further at the launch. For a stock flywheel of 10 kg, that would leave about 7 kg. The
 * row has no field for this figure. The picture is the one the clutches use.
 */
export const volante: Peca[] = comIcone("embreagem", [
  { id: "serie", nome: "Volante do motor de série", preco: 0, nv: 1,
    ef: "Pesado: guarda giro para a hora de soltar a embreagem e deixa a lenta redonda." },
  { id: "leve", nome: "Volante aliviado", preco: 1400, nv: 2,
    ef: "≈ 30% menos massa girando: o motor sobe de giro mais rápido, mas o giro cai mais na largada." },
]);
