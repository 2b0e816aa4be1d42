import { build } from "esbuild";

/** A program of a thread beside the page, in one file for the oldest browsers that the game promises. */
export async function scriptDeThread(entrada: string, define?: Record<string, string>): Promise<string> {
  const { outputFiles } = await build({
    entryPoints: [entrada],
    inject: ["src/platform/early/thread-operations.ts"],
    bundle: true,
    write: false,
    format: "iife",
    target: ["chrome70", "safari15"],
    minify: true,
    define,
    // Plain assignments: the old target would define each field by a call.
    tsconfigRaw: { compilerOptions: { useDefineForClassFields: false } },
    charset: "utf8",
  });
  return outputFiles[0].text;
}
