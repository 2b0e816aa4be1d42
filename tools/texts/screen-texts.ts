import { abreNavegador, type JogoAberto } from "../browser";
import { TELAS } from "../screens";

const NAVEGADORES = 3;

/** Knows one text, which reads the same: the game then asks it for every other one and looks as always. */
const VAZIO = JSON.stringify({ Ronquel: "Ronquel" });

/** What the screens of `npm run shots` showed or drew, each text with the first screen that asked for it. */
export async function textosDasTelas(filtro = ""): Promise<Map<string, string>> {
  const fila = TELAS.filter(({ nome }) => nome.includes(filtro));
  const achados = new Map<string, string>();
  const trabalha = async (): Promise<void> => {
    const navegador = await abreNavegador();
    for (let tela = fila.shift(); tela; tela = fila.shift()) {
      const { nome, abertura, vai } = tela;
      let jogo: JogoAberto | undefined;
      try {
        jogo = await navegador.abre({
          ...abertura,
          async antes(page) {
            await page.route("**/i18n/en.json", (r) => r.fulfill({ contentType: "application/json", body: VAZIO }));
            await page.addInitScript("localStorage.setItem('rq2_idioma', '\"en\"')");
            await abertura?.antes?.(page);
          },
        });
        await vai(jogo.page);
        for (const texto of await jogo.page.evaluate(() => window.rq.textosPedidos()))
          if (!achados.has(texto)) achados.set(texto, nome);
      } catch (e) {
        console.error(`${nome}:`, e);
      }
      await jogo?.fecha();
    }
    await navegador.fecha();
  };
  await Promise.all(Array.from({ length: Math.min(NAVEGADORES, fila.length) }, trabalha));
  return achados;
}
