import type { LinhaCena } from "../../../characters";
import { viuAbertura } from "../../guards";

export const CENAS_14: Record<string, LinhaCena[]> = {
  h14_inicio: [
    { cena: "autodromo", cenario: "interior", palco: ["nelson"] },
    { q: "narr", t: "Bandeirinha de São João na avenida inteira, fora de época. Ninguém quis esperar junho." },
    {
      q: "nelson",
      t: "Os pilotos das quatro cidades já chegaram. Antes, falta o último nome do Circuito do Interior.",
    },
    { cena: "autodromo", cenario: "interior", palco: ["valdir", "kelly"] },
    { q: "valdir", t: "Eu trouxe um 4x4. É de ontem. Não sabia o que se traz." },
    { q: "kelly", t: "Gelo, Doutor. Garrafa eu já trouxe duas." },
    { cena: "autodromo", cenario: "interior", palco: ["sam"] },
    { q: "sam", t: "Eu trouxe a perua e uma muda de roupa. Meu pai perguntou se uma dava." },
    { q: "voce", t: "E dá?" },
    { q: "sam", t: "Falei que ia ver." },
  ],
  h14_chefe_fim: [
    { cena: "autodromo", cenario: "interior", palco: ["nelson"] },
    {
      q: "nelson",
      t: "Caiu o último nome do Circuito, {apelido}. Ele mesmo riscou e me devolveu a caneta. A vaga é sua.",
    },
  ],

  h14_soberano_inicio: [
    { cena: "garagem", palco: ["tio_beto"] },
    {
      q: "tio_beto",
      t: "Faz uma passada com o carro preto, {apelido}? Quero ver reação abaixo de 0,150.",
    },
    { q: "tio_beto", t: "Em 94 eu nem olhava a luz, olhava o Lázaro. Hoje eu quero ver esse carro do lado de fora." },
  ],
  h14_soberano_fim: [
    { cena: "autodromo", cenario: "interior", palco: ["tio_beto", "seu_ze"] },
    {
      q: "tio_beto",
      t: "Levantaram pelo carro, antes de saber quem dirigia. Eu fiquei sentado, contando as suas trocas.",
    },
    { q: "seu_ze", t: "Lá em cima tinha um homem de vassoura. Não bateu palma, mas também não foi embora." },
  ],

  h14_elim_inicio: [
    { cena: "autodromo", cenario: "interior", palco: ["nelson", "marina"] },
    { q: "nelson", t: "São oito pilotos e três baterias. Quem perder uma assiste do barranco." },
    { q: "marina", t: "Ao vivo, gente, com duas câmeras! A segunda é do Bené, e ele só filma os nós!" },
  ],
  h14_elim_antes: [
    { cena: "autodromo", cenario: "interior", palco: ["nelson"] },
    {
      q: "nelson",
      t: "{apelido}, favor ocupar a pista um. São três vezes 201 metros, e dos oito nomes eu só decorei o seu.",
    },
    { q: "narr", t: "Na arquibancada, todo mundo grita, menos um homem de macacão sem uma dobra. Ele escreve." },
  ],
  h14_elim_vitoria: [
    { cena: "autodromo", cenario: "interior", palco: ["nelson"] },
    { q: "narr", t: "A volta para o box passa rente à cerca. A cidade inteira estica a mão até o seu vidro." },
    { q: "narr", t: "O motor já parou, e o volante ainda treme. Aí você vê que é a sua mão." },
    { q: "nelson", t: "{Campeão|Campeã} do Interior: {apelido}. Me disseram que a chegada foi linda." },
    { cena: "autodromo", cenario: "interior", palco: ["kelly"] },
    { q: "kelly", t: "Não tira o capacete." },
    { q: "voce", t: "Acabou, Kelly." },
    { q: "kelly", t: "Já corri aqui por taça. Por salário. Falta uma minha." },
    { q: "kelly", t: "Melhor de três. Você e eu. Agora, que a arquibancada ainda tem pipoca." },
  ],
  h14_elim_derrota: [
    { cena: "autodromo", cenario: "interior", palco: ["nelson", "seu_ze"] },
    { q: "nelson", t: "Hoje não foi. Inscreva-se outra vez, que as bandeirinhas ficam até você ganhar." },
    { q: "seu_ze", t: "Três baterias cansam pneu e motor, {menino|menina}. Olha os dois antes de voltar." },
  ],

  h14_ke_antes: [
    { cena: "autodromo", cenario: "interior", palco: ["kelly"] },
    { q: "narr", t: "O Marcão também queria esse troféu. Está deitado embaixo do seu carro, apertando o que soltou." },
    { q: "kelly", t: "Placar? {d_kelly}, {v_kelly}. Hoje a cidade conta junto." },
    { q: "kelly", t: "Melhor de três. Quem piscar paga açaí pra arquibancada." },
  ],
  h14_ke_vitoria: [
    { cena: "autodromo", cenario: "interior", palco: ["kelly"] },
    { q: "kelly", t: "Tá. Você. Hoje." },
    { q: "kelly", t: "Perdi, mas essa foi minha. Os oitocentos açaís também." },
  ],
  h14_ke_derrota: [
    { cena: "autodromo", cenario: "interior", palco: ["kelly"] },
    { q: "kelly", t: "0,050. Nem eu vi a luz. Treina a largada e volta." },
  ],

  h14_vitor_inicio: [
    { cena: "autodromo", cenario: "interior", palco: ["vitor"] },
    { q: "narr", t: "Nos boxes, alguém bate palma devagar. É o homem que escrevia na arquibancada." },
    {
      q: "vitor",
      t: "Vítor Calibre, da Capital. Você gostaria de ver os onze erros que anotei nas suas corridas de hoje?",
    },
    {
      q: "vitor",
      t: "Nas corridas dos outros eu anotei mais. {apelido}, você aceitaria uma passada de 402 metros comigo?",
    },
    { cena: "autodromo", cenario: "interior", palco: ["bras"] },
    { q: "bras", t: "Atrás dele, doze pessoas e um caminhão. E atrás de você?" },
    { q: "narr", t: "Atrás de você, o Bené segura a lanterna para o Nico procurar uma chave." },
  ],
  h14_vi_antes: [
    { cena: "autodromo", cenario: "interior", palco: ["vitor"] },
    { q: "vitor", t: "Este {car:bravio} tem duas turbinas de 58, acertadas até o décimo no dinamômetro da equipe." },
    { q: "voce", t: "O meu, em cima de um balde. Vamos." },
    { q: "vitor", t: "Piada anotada. Rio no pódio." },
  ],
  h14_vi_vitoria: [
    { cena: "autodromo", cenario: "interior", palco: ["vitor"] },
    { q: "vitor", t: "Corrijo a lista: doze erros. O último foi meu." },
    { q: "voce", t: "Você anotou um {nome:lince} prata?", se: viuAbertura },
    {
      q: "vitor",
      t: "Por dois anos. Ele vence e dá um recibo, e até hoje ninguém voltou para cobrar.",
      se: viuAbertura,
    },
    { cena: "autodromo", cenario: "interior", palco: ["bras"] },
    { q: "bras", t: "Doze pessoas não perdem para uma garagem. Perderam." },
    { cena: "garagem", palco: ["tio_beto", "seu_ze", "nico", "bia"] },
    {
      q: "tio_beto",
      t: "Acabou o prego, {campeão|campeã}. Esse troféu vai ter que morar na mesa e comer com a gente.",
    },
    { q: "tedim", t: "Deixa eu segurar ele um pouquinho? Uai, tem alguma coisa batendo aí dentro." },
    { q: "nico", t: "Achei a chave! Tava dentro do troféu! Quem guarda chave dentro de troféu?" },
    { q: "seu_ze", t: "Deu pro gasto. E ninguém desamarra a carreta." },
    { q: "narr", t: "Tarde da noite, num canto da garagem, o rádio da Bia chama." },
    { q: "bras", t: "Lambda, na escuta? São 23h14. Eu tenho quatro minutos e uma pergunta." },
    { q: "narr", t: "Ela abaixa o volume. Não desliga." },
  ],
  h14_vi_derrota: [
    { cena: "autodromo", cenario: "interior", palco: ["vitor", "bia"] },
    { q: "vitor", t: "Você perdeu em três pontos. Você prefere a lista hoje ou amanhã cedo?" },
    { q: "bia", t: "Eu já li: o maior é pressão em quarta. Sobe um pouco e chama ele de novo, na Secretaria." },
  ],
};
