import type { LinhaCena } from "../../../characters";

export const CENAS_30: Record<string, LinhaCena[]> = {
  h30_inicio: [
    { cena: "rua", palco: ["lazaro"] },
    { q: "narr", t: "A avenida já está varrida, e Lázaro não foi embora." },
    { q: "lazaro", t: "Já corri com você, {apelido}. Com o {car:soberano} preto, só em 94." },
    {
      q: "lazaro",
      t: "Em 94 eu tinha dois carros. Venho com o primeiro, o {car:chevette}. Pergunta pro seu tio se ele deixa.",
    },
    { cena: "garagem", periodo: "noite", palco: ["tio_beto", "lazaro"] },
    { q: "tio_beto", t: "Entra, Lázaro. O seu é com duas colheres." },
    { q: "narr", t: "Atrás da vara, o capacete preto continua no jornal velho. É um jornal de segunda-feira." },
    { q: "tio_beto", t: "Ganhar foi no sábado. Difícil foi a segunda. Vê se serve em você." },
    { q: "voce", t: "Serve." },
    { cena: "dyno", palco: ["tedim"] },
    { q: "tedim", t: "Antes da avenida, o rolo, {fofo|fofa}. Quero 800 cavalos limpos nesse carro." },
  ],
  h30_acerto_fim: [
    { cena: "dyno", palco: ["tedim", "seu_ze"] },
    { q: "tedim", t: "{cv} cavalos, {fofo|fofa}. Olha o meu braço: arrepiou tudo." },
    { q: "seu_ze", t: "Em 94 tinha a metade. Leva ele pra avenida, que o Lázaro não foi dormir." },
  ],

  h30_rei_antes: [
    { cena: "rua", palco: ["lazaro", "marta"] },
    {
      q: "narr",
      t: "O {car:chevette} e o carro preto, lado a lado. A Dona Marta trouxe cadeira, manta e garrafa térmica.",
    },
    { q: "marta", t: "A continuação demorou, {querido|querida}. Hoje eu vim sentada." },
    { q: "lazaro", t: "Fecha a viseira. É assim que eu lembro." },
  ],
  h30_rei_vitoria: [
    { cena: "rua", palco: ["lazaro"] },
    { q: "lazaro", t: "Trinta anos achando que eu tinha errado a terceira marcha. Não errei." },
    { q: "lazaro", t: "Volta amanhã. Em 94 foram duas corridas." },
  ],
  h30_rei_derrota: [
    { cena: "rua", palco: ["lazaro", "marta"] },
    { q: "lazaro", t: "Esse carro, eu só tinha visto de trás. De frente ele é menor." },
    { q: "marta", t: "Quem dirigia deixava ele sentar antes de pisar, {querido|querida}. Solta, sente, pisa." },
  ],

  h30_rolando_inicio: [
    { cena: "rua", palco: ["lazaro"] },
    { q: "narr", t: "O {car:bravio} de Lázaro está ligado no meio da avenida. Ele segura a porta e não entra." },
    { q: "lazaro", t: "A segunda foi rolando. Os dois a sessenta, sem lâmpada, sem juiz." },
    { q: "lazaro", t: "Traz o capacete. Nesta, ninguém corre sem." },
  ],
  h30_rolando_antes: [
    { cena: "rua", palco: ["lazaro", "marta"] },
    { q: "lazaro", t: "Em 94 tinha um menino naquela calçada, contando as buzinas." },
  ],
  h30_rolando_vitoria: [
    { cena: "rua", palco: ["lazaro"] },
    { q: "lazaro", t: "O menino era o Zaqueu, meu irmão. Na outra semana quis ser o Fantasma. Só faltou o capacete." },
    {
      q: "lazaro",
      t: "Vendi o {car:bravio}, e deu pra metade do hospital. A outra metade alguém pagou, e não deixou nome.",
    },
    { cena: "rua", palco: ["tio_beto", "lazaro", "marta"] },
    { q: "tio_beto", t: "Fui eu, Lázaro. Vendi o carro preto. O troco tá na garagem até hoje." },
    { q: "lazaro", t: "..." },
    { q: "marta", t: "Eu sempre soube, {querido|querida}. Mas vocês só perguntavam do capô." },
    { q: "tio_beto", t: "Pagar, eu paguei. Subir no quarto pra ver o menino, eu nunca subi." },
    { q: "narr", t: "Lázaro desliga o {car:bravio}. Naquela calçada, o Zaqueu se vira e põe uma xícara a mais." },
    { q: "narr", t: "Desta vez, o Tio Beto não vai embora." },
    { cena: "garagem", periodo: "noite", palco: [] },
    { q: "narr", t: 'Na caderneta, a linha "1994" ganhou um valor, com a letra de Lázaro: "1 café. Pago."' },
  ],
  h30_rolando_derrota: [
    { cena: "rua", palco: ["lazaro"] },
    { q: "lazaro", t: "Você correu pensando em 94, {apelido}. Eu também. Amanhã, só a terceira buzina." },
  ],

  h30_marta_inicio: [
    { cena: "rua", palco: ["marta"] },
    { q: "marta", t: "O Beto me deve uma revanche, {querido|querida}. E quem anda com o capacete dele é você." },
    { q: "marta", t: "Em 94 eu vi tudo. A corrida foi o de menos." },
  ],
  h30_marta_antes: [
    { cena: "rua", palco: ["marta"] },
    { q: "marta", t: "Tirei o emblema do capô. Quero ver por onde eu perco agora." },
  ],
  h30_marta_vitoria: [
    { cena: "rua", palco: ["marta"] },
    { q: "marta", t: "Pela tinta, {querido|querida}. Perdi pela tinta." },
    { q: "marta", t: "Diz pro seu tio que tá paga. Ele já pode comprar pão no mesmo horário que eu." },
  ],
  h30_marta_derrota: [
    { cena: "rua", palco: ["marta"] },
    { q: "marta", t: "Um capô inteiro, {querido|querida}, e dos compridos! Solta a embreagem com carinho e me chama." },
  ],

  h30_obra_inicio: [
    { cena: "autodromo", palco: ["nelson"] },
    { q: "nelson", t: "A brita está pronta e ainda não viu ninguém frear. {apelido}, preciso de 6,30 nos 402 metros." },
    { q: "nelson", t: "Depois da faixa, favor usar os 160 metros inteiros para parar. Eles foram caros." },
  ],
  h30_obra_fim: [
    { cena: "autodromo", palco: ["nelson"] },
    { q: "nelson", t: "Você parou com 31 metros de sobra. Eu contei a pé, bem devagar, para durar." },
  ],
};
