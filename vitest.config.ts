import { defineConfig, mergeConfig } from 'vitest/config'
import viteConfig from './vite.config.ts'

export default defineConfig((env) =>
  mergeConfig(viteConfig(env), {
    test: {
      css: false,
      restoreMocks: true,
      projects: [
        {
          extends: true,
          test: {
            name: 'app',
            include: ['{src,mall,tests,scripts}/**/*.test.ts'],
            environment: 'jsdom',
            environmentOptions: { jsdom: { url: 'http://127.0.0.1:5173/' } },
            setupFiles: ['tests/setup.ts'],
          },
        },
        {
          extends: true,
          test: {
            name: 'journeys',
            include: ['tests/journeys/**/*.journey.ts'],
            environment: 'node',
            globalSetup: ['tests/journeys/serve.ts'],
            testTimeout: 60_000,
            maxWorkers: 3,
          },
        },
      ],
    },
  }),
)
