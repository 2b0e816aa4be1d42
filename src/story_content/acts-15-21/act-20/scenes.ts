import type { LinhaCena } from "../../../characters";

export const CENAS_20: Record<string, LinhaCena[]> = {
  h20_bravio_inicio: [
    { cena: "rua", palco: ["lazaro"] },
    { q: "narr", t: "Três da manhã. Lázaro para de varrer no meio da avenida e fica ouvindo. Não passa ninguém." },
    { q: "lazaro", t: "Em 94 o meu {car:bravio} tinha compressor. Assobiava a avenida inteira." },
    { q: "lazaro", t: "Vendi pra pagar um hospital. Não sabia que o assobio ia junto." },
    { cena: "desmanche", palco: ["giovani"] },
    {
      q: "giovani",
      t: "{car:bravio} judiado aparece aqui toda semana, fiote.",
    },
    { q: "giovani", t: "Se hoje não tiver, a Concessionária tem, só que mais caro." },
  ],
  h20_bravio_fim: [
    { cena: "garagem", palco: ["lazaro"] },
    { q: "lazaro", t: "V8. Ronca direito. Ainda não assobia." },
  ],
  h20_blower_inicio: [
    { cena: "garagem", palco: ["lazaro", "seu_ze"] },
    {
      q: "lazaro",
      t: "Quem assobia é o compressor. O blower, em cima do coletor. Ou o centrífugo, na frente.",
    },
    { q: "seu_ze", t: "Blower empurra desde a lenta. Centrífugo, só em cima. Os dois cobram pedágio do motor." },
    { q: "seu_ze", t: "Escolhe um, e me traz 900 cavalos limpos nesse {car:bravio}." },
  ],
  h20_blower_fim: [
    { cena: "dyno", palco: ["lazaro", "tedim"] },
    { q: "tedim", t: "{cv} cavalos, {fofo|fofa}! Assobiou tanto que a vizinha foi tirar a chaleira do fogo!" },
    { q: "lazaro", t: "O assobio é o mesmo. Eu é que ouvia de mais perto." },
    { q: "lazaro", t: "Leva ele na avenida. Eu levo o meu." },
  ],

  h20_lazaro_antes: [
    { cena: "rua", palco: ["lazaro"] },
    {
      q: "lazaro",
      t: "Montei este {car:bravio} de memória: preto, compressor, pneu de rua. Só não acertei o cheiro do banco.",
    },
    { q: "lazaro", t: "Os dois a 60, em segunda. Vale na terceira buzina. Você sabe esperar." },
  ],
  h20_lazaro_vitoria: [
    { cena: "rua", palco: ["lazaro"] },
    { q: "lazaro", t: "Dois assobios na avenida. O cachorro da padaria levantou a orelha. O avô dele fazia igual." },
    { q: "lazaro", t: "Sábado a turma fecha a Industrial. Oito carros. Eu varro antes." },
  ],
  h20_lazaro_derrota: [
    { cena: "rua", palco: ["lazaro"] },
    { q: "lazaro", t: "Compressor responde na hora, {apelido}. Espera a terceira com o pé pronto." },
  ],

  h20_volta_inicio: [
    { cena: "rua", palco: ["rafa"] },
    { q: "rafa", t: "A turma do compressor mede o 0 a 100, mano. Vai dar uma volta, que o medidor conta." },
    { q: "rafa", t: "Abaixo de 3,20 o nome vai pro muro do posto. Tem gente que fez 3,21. Sem citar nomes." },
  ],
  h20_volta_fim: [
    { cena: "posto", palco: ["rafa"] },
    { q: "rafa", t: "Olha o muro, mano: seu nome, do lado do desenho do Fantasma." },
  ],

  h20_chave_inicio: [
    { cena: "rua", palco: ["marta", "farol", "pacoca"] },
    {
      q: "marta",
      t: "Oito carros na Industrial, {querido|querida}. Seu tio adorava isso, e agora diz que não lembra.",
    },
    { q: "farol", t: "O caminhão-pipa segura o trânsito. Ninguém filma. Eu já conferi." },
    {
      q: "pacoca",
      t: "São três baterias, e no fim tem café. Quem passa é o Zaqueu, irmão do Lázaro. Na largada ele fica de costas.",
    },
    { q: "voce", t: "De costas por quê?" },
    { q: "marta", t: "Isso você pergunta pro seu tio, {querido|querida}." },
  ],
  h20_chave_antes: [
    { cena: "rua", palco: ["lazaro"] },
    { q: "narr", t: "Sábado, três da manhã. Cones, tochas, e o semáforo de folga." },
    { q: "lazaro", t: "Oito carros, três baterias. Varri tudo. Depois da última eu conto de novo." },
  ],
  h20_chave_vitoria: [
    { cena: "rua", palco: ["lazaro", "marta"] },
    { q: "lazaro", t: "A madrugada inteira, numa noite só. Contei oito. Vai tomar café." },
    { q: "narr", t: "O Zaqueu serve o seu café de costas para a avenida." },
    { q: "marta", t: "Em 94, quem fez isso foi embora sem café, {querido|querida}. Senta." },
    { cena: "garagem", periodo: "noite", palco: ["tio_beto"] },
    { q: "tio_beto", t: "A rua e a pista, no mesmo mês. Agora só falta a Capital." },
    { q: "tio_beto", t: "Ficou pro café? Eu nunca fiquei, {apelido}. Depois eu conto." },
  ],
  h20_chave_derrota: [
    { cena: "rua", palco: ["lazaro"] },
    { q: "lazaro", t: "A avenida não esquece ninguém. Outra noite ela abre. O café é agora." },
  ],
};
