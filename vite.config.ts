import vue from '@vitejs/plugin-vue'
import { fileURLToPath } from 'node:url'
import { defineConfig, loadEnv } from 'vite'
import project from './package.json' with { type: 'json' }
import { compileAhead } from './scripts/compileAhead.ts'
import { demoMall } from './scripts/demoMall.ts'
import { headStart } from './scripts/headStart.ts'
import { lostFiles } from './scripts/lostFiles.ts'
import { pageTables } from './scripts/pageTables.ts'
import { rpx } from './scripts/rpx.ts'
import { vantLayer, vantStyles } from './scripts/vantStyles.ts'

/** The first that know style layers, in which all of Vant's styles lie. `scripts/boundaries.ts` refuses what they lack. */
const oldestBrowsers = ['ios15.4', 'safari15.4', 'chrome99']

const folder = (path: string) => fileURLToPath(new URL(path, import.meta.url))

/**
 * Without values of a real mall the app talks to the demo mall, which the same server answers for. `npm start` and the
 * tests always do: the settings are for the builds that go to people.
 */
const settingsOf = (mode: string): Record<string, string> =>
  mode === 'production' ? loadEnv(mode, process.cwd(), '') : {}

/** Where one web server passes the calls on, a real mall's root is "/api/", too. */
const isDemo = (mode: string) => !settingsOf(mode).api_root

function buildValues(mode: string) {
  const given = settingsOf(mode)
  // A real mall's customers would send money to an account that isn't its own.
  const ofDemo = (value: string) => (isDemo(mode) ? value : '')
  return {
    SIGN: given.SIGN || '5',
    STATIC_DOMAIN: given.STATIC_DOMAIN || '/static/',
    api_root: given.api_root || '/api/',
    weixinOriginalId: given.weixinOriginalId || '',
    domain: given.domain || '',
    weixinScript: given.weixinScript || '',
    transferAppId: given.transferAppId || '',
    unionPayCashierAppId: given.unionPayCashierAppId || ofDemo('demo-cashier'),
    rewardedVideoId: given.rewardedVideoId || ofDemo('demo-video'),
    reportFileExample: given.reportFileExample || ofDemo('S20270101林小满'),
    courseServiceTitle: given.courseServiceTitle || '课程销售',
    huifu: {
      cashierAppId: given.huifuCashierAppId || ofDemo('demo-cashier'),
      bankName: given.huifuBankName || ofDemo('青禾银行杭州分行'),
      bankCode: given.huifuBankCode || ofDemo('313331000014'),
      accountName: given.huifuAccountName || ofDemo('演示支付备付金账户'),
      accountNumber: given.huifuAccountNumber || ofDemo('3310010010120100088888'),
    },
  }
}

/** Packages of which the app imports another file than their main one. */
const files: Record<string, string> = { '@tencentcloud/lite-chat': 'professional' }
const importedAs = (name: string) => (files[name] ? `${name}/${files[name]}` : name)

/** Elements that WeChat and payment services bring along. */
const isCustomElement = (tag: string) => ['join-pay', 'wx-open-launch-weapp'].includes(tag)

export default defineConfig(({ mode }) => ({
  plugins: [
    // The galleries for developers stay out of a real mall's build.
    pageTables({ without: isDemo(mode) ? [] : ['dev'] }),
    vue({ template: { compilerOptions: { isCustomElement } }, features: { optionsAPI: false } }),
    vantLayer(),
    vantStyles(),
    headStart(buildValues(mode)),
    lostFiles(),
    compileAhead(),
    demoMall(),
  ],
  resolve: { alias: { '@mall': folder('./mall'), '@tests': folder('./tests'), '@': folder('./src') } },
  css: { postcss: { plugins: [rpx()] } },
  define: {
    __BUILD_CONFIG__: JSON.stringify(buildValues(mode)),
    __IS_DEMO__: JSON.stringify(isDemo(mode)),
  },
  // Named rather than found by a scan of all pages, which takes long and reloads the page when it finds more.
  optimizeDeps: { include: Object.keys(project.dependencies).map(importedAs), noDiscovery: true },
  build: {
    target: oldestBrowsers,
    chunkSizeWarningLimit: 700,
    rolldownOptions: {
      checks: { pluginTimings: false },
      output: {
        codeSplitting: {
          groups: [
            // What the first page needs comes in one go, not in twenty small files one after the other.
            { name: 'first', test: /src\/main\.ts|routes\/pages\/index\/index\.page/, priority: 2 },
            // What people mostly open next comes while they look at that one: few files, as each waits its turn.
            { name: 'goods', test: /routes\/plugins\/pages\/goods\/detail\.page/, priority: 1.7 },
            { name: 'tabs', test: /routes\/pages\/\w+\/index\.page/, priority: 1.5 },
            { name: 'kit', test: /src\/components|node_modules/, minShareCount: 8, priority: 1 },
            // Home pages need these at once. What others share of them stays apart, unless it is small.
            {
              name: 'blocks',
              test: /src\/decorate\/(furtherBlocks|popups)\b|\/entry\.\w+\.ts/,
              entriesAware: true,
              entriesAwareMergeThreshold: 15_000,
            },
          ],
        },
      },
    },
  },
  server: {
    host: '127.0.0.1',
    port: 5173,
    watch: { ignored: ['.cache', 'dist', 'android', 'ios'].map((name) => `${folder(`./${name}`)}/**`) },
  },
  preview: { host: '127.0.0.1', port: 4173 },
}))
