// Publishes a new version: npm run release
// Makes the key that signs versions: npm run release -- chave <file>
import { resolve } from "node:path";
import { chavePublica, criaChave, leChave } from "./keys";
import { publica } from "./publish";

const AJUSTES = `Para publicar faltam ajustes:
  OTA_KEY   arquivo da chave privada (npm run release -- chave <arquivo> cria uma)
  OTA_URL   endereço público da pasta das versões, como https://jogo.exemplo/ota/
E, se quiser:
  OTA_DIR   onde a pasta fica neste computador (versoes)`;

async function comanda([comando, arquivo]: readonly string[]): Promise<void> {
  if (comando === "chave" && arquivo) {
    const publicada = chavePublica(criaChave(arquivo));
    console.log(`Chave privada em ${resolve(arquivo)}: guarde uma cópia, sem ela nenhuma versão sai.`);
    console.log(`Chave pública, que vai dentro do jogo: ${publicada}`);
    return;
  }
  const { OTA_KEY, OTA_URL, OTA_DIR = "versoes" } = process.env;
  // Any other command ends here with the help, and so does "chave" without a file, since comando
  // is then still set.
  if (comando || !OTA_KEY || !OTA_URL) throw new Error(AJUSTES);
  const pasta = resolve(OTA_DIR);
  // The key is read before publica starts, so an unreadable one fails before any build.
  const versao = await publica({ pasta, endereco: OTA_URL, chave: leChave(OTA_KEY) });
  console.log(`Versão ${versao} publicada em ${pasta}`);
}

comanda(process.argv.slice(2)).catch((e: unknown) => {
  console.error(e instanceof Error ? e.message : e);
  // Sets the code without cutting off output; the rehearsal asserts that the status is 0.
  process.exitCode = 1;
});
