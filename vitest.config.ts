import { readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { defineConfig, mergeConfig, type TestProjectInlineConfiguration } from 'vitest/config'
import viteConfig from './vite.config.ts'
import type { Plugin } from 'vite'

type TestOptions = NonNullable<TestProjectInlineConfiguration['test']>

/** For a few pages one worker is enough: `-t bargain`. */
const sweepParts = process.argv.some((word) => /^(-t|--testNamePattern)\b/.test(word)) ? 1 : 4

/** What a module finds by a pattern changes without the module. */
const keepGlobsFresh: Plugin = {
  name: 'keep-globs-fresh',
  configureVitest: ({ experimental_defineCacheKeyGenerator: defineKey }) =>
    defineKey(({ id, sourceCode }) => !/import\.meta\.glob|virtual:/.test(id + sourceCode) && undefined),
}

/** Tests that put others in the place of modules need modules that nobody has loaded before. */
const replacing = ['src', 'mall', 'tests']
  .flatMap((folder) =>
    readdirSync(folder, { recursive: true, encoding: 'utf8' }).map((file) => join(folder, file)),
  )
  .filter(
    (file) =>
      file.endsWith('.test.ts') && /\bvi\.(mock|doMock|resetModules)\(/.test(readFileSync(file, 'utf8')),
  )

/** Tests that open the app in a simulated document, with the demo mall in the same process. */
const inDocument = (test: TestOptions): TestProjectInlineConfiguration => ({
  extends: true,
  test: {
    environment: 'jsdom',
    environmentOptions: { jsdom: { url: 'http://127.0.0.1:5173/' } },
    setupFiles: ['tests/setup.ts'],
    // The first test of a file loads the app, which a busy machine takes its time for.
    testTimeout: 20_000,
    // Loading the app takes longer than most tests: a worker's test files share it.
    isolate: false,
    ...test,
    env: { TZ: 'Asia/Shanghai', ...test.env },
  },
})

export default defineConfig((env) =>
  mergeConfig(viteConfig(env), {
    plugins: [keepGlobsFresh],
    resolve: {
      alias: [{ find: /^@mall\/engine$/, replacement: join(import.meta.dirname, 'tests/engine.ts') }],
    },
    test: {
      css: false,
      restoreMocks: true,
      unstubEnvs: true,
      // Most of a run's time went into compiling the app again.
      experimental: { fsModuleCache: true, fsModuleCachePath: '.cache/vitest' },
      projects: [
        inDocument({
          name: 'app',
          include: ['{src,mall,tests,scripts}/**/*.test.ts'],
          exclude: ['**/node_modules/**', 'tests/sweep.test.ts', ...replacing],
        }),
        inDocument({ name: 'replacing', include: replacing, isolate: true }),
        // One file would keep one worker busy long after the others are done.
        ...Array.from({ length: sweepParts }, (_, part) =>
          inDocument({
            name: `sweep ${part + 1}`,
            include: ['tests/sweep.test.ts'],
            globalSetup: part ? [] : ['tests/replyTypes.ts'],
            env: { SWEEP_PART: String(part), SWEEP_PARTS: String(sweepParts) },
          }),
        ),
        {
          extends: true,
          test: {
            name: 'journeys',
            include: ['tests/journeys/**/*.journey.ts'],
            environment: 'node',
            globalSetup: ['tests/journeys/serve.ts'],
            testTimeout: 60_000,
            // After all others, few at a time: a busy machine makes a browser miss its time.
            sequence: { groupOrder: 1 },
            maxWorkers: 3,
          },
        },
      ],
    },
  }),
)
