/*
 * The closing act's dialogue is kept as keyed lists, from the arrival of the four cities' drivers
 * to the night after the last race. Stage lines set place and cast, and the speech lines that
 * follow rely on them. Two victory scenes adapt to how the race was won by asking venceuPor about
 * "largada" or "vermelha", so the comment on the win agrees with what happened on the track. The
 * endings also chain the races: the final's victory scene closes with Kelly's challenge, and
 * Vítor's introduction leads to the run against him.
 */
import type { LinhaCena } from "../../../characters";
import { venceuPor } from "../../guards";

/**
 * In h14_elim_vitoria the two venceuPor lines are independent, so a win of another kind shows
 * neither and goes straight to the champion line. In h14_vi_vitoria they are opposites, so exactly
 * one shows: a "vermelha" win gives the jumped start, anything else gives the glance aside. Each
 * call sits in an arrow because it takes an argument; calling it directly would test the result at
 * load time. The fade with its caption comes before limpa and a fresh cena, which separates the
 * final from the later night. Vítor's count also carries over: eleven mistakes in
 * h14_vitor_inicio, plus one, makes twelve here.
 */
export const CENAS_14: Record<string, LinhaCena[]> = {
  h14_inicio: [
    { cena: "autodromo", cenario: "interior", palco: ["nelson"] },
    { q: "narr", t: "A avenida inteira está com bandeirinha de São João, fora de época." },
    {
      q: "nelson",
      t: "Os pilotos das quatro cidades já chegaram. No Circuito falta vencer o campeão: o Clemente, aquele da corda.",
    },
    { q: "nelson", t: "Veio também um olheiro da Capital. Ele pediu um lugar de frente para os boxes." },
    { cena: "autodromo", cenario: "interior", palco: ["valdir"] },
    { q: "valdir", t: "Soube do olheiro e comprei ontem este 4x4. Vocês acham que ele repara?" },
    { cena: "autodromo", cenario: "interior", palco: ["kelly", "sam"] },
    { q: "kelly", t: "Repara no meu. Trouxe duas garrafas." },
    { q: "sam", t: "Eu vim de perua mesmo. Tirei o arado ontem, e ainda tem barro no para-choque." },
  ],
  h14_chefe_fim: [
    { cena: "autodromo", cenario: "interior", palco: ["nelson"] },
    {
      q: "narr",
      t: 'O Clemente bate no seu capô. "Saiu no vermelho! Esse carro sai sozinho, todo mundo viu na cana!"',
    },
    { q: "nelson", t: "A luz é minha, senhor Clemente, e ela estava verde. O lugar na chave da final é de {apelido}." },
    { q: "voce", t: "Toma a sua corda." },
    { q: "narr", t: "\"Fica com ela. Lá em casa agora eu sou 'aquele da corda'.\"" },
  ],

  h14_soberano_inicio: [
    { cena: "garagem", palco: ["tio_beto"] },
    {
      q: "tio_beto",
      t: "Larga com o carro preto que nem em 94, {apelido}: reação abaixo de 0,150.",
    },
    { q: "voce", t: "Eu queria ver você largar." },
    {
      q: "tio_beto",
      t: "Eu nunca vi esse carro largar. Eu tava sempre dentro.",
    },
  ],
  h14_soberano_fim: [
    { cena: "autodromo", cenario: "interior", palco: ["tio_beto", "seu_ze"] },
    { q: "narr", t: "O painel do carro preto treme tanto na linha que não dá para ler o 94." },
    { q: "tio_beto", t: "Todo mundo levantou antes de saber quem dirigia, {apelido}. De novo eu não vi ele largar." },
    { q: "seu_ze", t: "O Lázaro viu. Tava lá em cima, de vassoura na mão." },
    { q: "tio_beto", t: "E falou alguma coisa?" },
    { q: "seu_ze", t: "Deve ter falado, Beto. Eu não escutei, a banda tava ensaiando." },
  ],

  h14_elim_inicio: [
    { cena: "autodromo", cenario: "interior", palco: ["nelson", "marina"] },
    { q: "nelson", t: "Final do Interior, em Pedra Alta. Prometi à federação que não grito no microfone." },
    {
      q: "marina",
      t: "Ao vivo, gente! A banda ensaiou a música da vitória pro Pedrinha, o time daqui, e nunca tocou!",
    },
  ],
  h14_elim_antes: [
    { cena: "autodromo", cenario: "interior", palco: ["nelson"] },
    {
      q: "nelson",
      t: "{apelido}, favor ocupar a pista um. Eu ainda não gritei.",
    },
    { q: "narr", t: "Na primeira fila, o Seu Osório guarda de novo as duas cadeiras dos filhos." },
    { q: "narr", t: "Na arquibancada, o olheiro já escreve, com a pista vazia. O macacão dele não tem uma dobra." },
  ],
  h14_elim_vitoria: [
    { cena: "autodromo", cenario: "interior", palco: ["nelson"] },
    { q: "narr", t: "No verde você ainda ouve a cidade gritar o seu nome. Na metade da reta, só o motor." },
    {
      q: "narr",
      t: "A banda toca a única música que ensaiou. Pela sua janela entra um pratinho de canjica.",
    },
    { q: "nelson", t: "A largada eu vi, e foi ali que você ganhou.", se: () => venceuPor("largada") },
    { q: "nelson", t: "A vermelha foi do outro lado, portanto a vitória vale.", se: () => venceuPor("vermelha") },
    { q: "nelson", t: "{Campeão|Campeã} do Interior: {apelido}! Com licença, eu vou ali atrás gritar e já volto." },
    { anim: "fade", dur: 1.2, letreiro: "Na última noite da festa", espera: true },
    { anim: "limpa" },
    { cena: "autodromo", cenario: "interior", palco: ["kelly"] },
    { q: "kelly", t: "Gritaram o seu nome até as três da manhã. Eu tentando dormir. Hoje gritam o meu." },
    { q: "kelly", t: "Melhor de três. Antes que a arquibancada esvazie. Anda." },
  ],
  h14_elim_derrota: [
    { cena: "autodromo", cenario: "interior", palco: ["nelson", "seu_ze"] },
    { q: "narr", t: "A banda abaixa os instrumentos, um por um. Você demora a tirar o capacete." },
    {
      q: "nelson",
      t: "Fora da chave, {apelido}. A inscrição da final está aberta de novo.",
    },
    { q: "seu_ze", t: "Esquece a arquibancada, {menino|menina}, e corre pra faixa." },
  ],

  h14_ke_antes: [
    { cena: "autodromo", cenario: "interior", palco: ["kelly"] },
    { q: "kelly", t: "O meu aluguel vence segunda. Vamos." },
  ],
  h14_ke_vitoria: [
    { cena: "autodromo", cenario: "interior", palco: ["kelly"] },
    { q: "kelly", t: "Tá. Você. Hoje." },
    { q: "narr", t: 'A arquibancada grita um nome. Você já levantou o braço quando entende: é "Kelly".' },
  ],
  h14_ke_derrota: [
    { cena: "autodromo", cenario: "interior", palco: ["kelly"] },
    { q: "kelly", t: "Reação de 0,050. Já deu meio aluguel. Traz a outra metade." },
  ],

  h14_vitor_inicio: [
    { cena: "autodromo", cenario: "interior", palco: ["vitor"] },
    { q: "narr", t: "A arquibancada já esvaziou. Na porta do seu box, o olheiro espera você tirar as luvas." },
    { q: "vitor", t: "Sou Vítor Calibre, da Capital. Vejo você correr desde Vila Faísca e anotei onze erros." },
    { q: "vitor", t: "O quarto é a faísca que você disse que não viu." },
    { q: "vitor", t: "O nosso caminhão sai à meia-noite, {apelido}. Antes, você aceitaria uma passada de 402 metros?" },
    { q: "voce", t: "Eu ia jantar." },
    { cena: "autodromo", cenario: "interior", palco: ["bras"] },
    { q: "bras", t: "Atrás dele, doze pessoas e um caminhão. E atrás de você?" },
    { q: "narr", t: "Atrás de você, o Bené segura a lanterna, o Nico procura uma chave, e a Bia enrola um cabo." },
    { q: "voce", t: "A Bia vale por doze." },
    { q: "bras", t: "Bia de quê?" },
  ],
  h14_vi_antes: [
    { cena: "autodromo", cenario: "interior", palco: ["vitor"] },
    {
      q: "vitor",
      t: "Este {car:bravio} V8 tem duas turbinas de 58 e um mapa acertado cilindro por cilindro.",
    },
    { q: "voce", t: "O meu foi acertado em cima de um balde." },
    { q: "vitor", t: "Anotei a sua piada. Eu só rio no pódio." },
  ],
  h14_vi_vitoria: [
    { cena: "autodromo", cenario: "interior", palco: ["vitor"] },
    { q: "narr", t: "Você conta as marchas dele pelo barulho: uma, duas, três. Na quarta, já é hora de frear." },
    { q: "vitor", t: "Eu também errei: olhei para o lado, para ver quem era.", se: () => !venceuPor("vermelha") },
    { q: "vitor", t: "Eu também errei: é a primeira largada que eu queimo.", se: () => venceuPor("vermelha") },
    { q: "vitor", t: "Os seus erros agora são doze. O último foi hoje: você disse ao Comandante quanto vale a Bia." },
    { cena: "autodromo", cenario: "interior", palco: ["bras"] },
    { q: "bras", t: "Doze pessoas não perdem para uma garagem, Calibre. Explique isso no caminhão." },
    { q: "bras", t: "Lambda, na escuta? São 23h14. Eu tenho quatro minutos e uma pergunta." },
    { cena: "garagem", periodo: "noite", palco: ["tio_beto", "seu_ze", "tedim", "nico"] },
    { q: "tio_beto", t: "Última noite, e ninguém quer ir dormir! Abre o portão, {apelido}, que vem todo mundo!" },
    { q: "tedim", t: "Sai da frente, que a travessa tá quente! Ai, o meu pé! Sai da frente!" },
    { q: "seu_ze", t: "Amanhã a gente arruma a carreta de novo. Nico, conta esses pratos pra mim." },
    { q: "nico", t: "São dez pratos e nove pessoas. Cadê a Bia?" },
  ],
  h14_vi_derrota: [
    { cena: "autodromo", cenario: "interior", palco: ["vitor", "bia"] },
    { q: "vitor", t: "Você perdeu em três pontos, {apelido}. Anotei todos nesta lista. O caminhão ainda não saiu." },
    {
      q: "bia",
      t: "Eu já li a lista: falta pressão na quarta marcha. Sobe um pouco e chama ele de novo, na Secretaria.",
    },
  ],
};
