import { createI18n } from 'vue-i18n'
import { storedText } from '@/platform/storage'
import enUS from './messages/en-US'
import zhCN from './messages/zh-CN'

// Loaded by the pages that speak two languages, not by the app's start: the others are Chinese throughout.

type Messages = typeof zhCN
type Locale = 'zh-CN' | 'en-US'
export type MessageKey = {
  [Space in keyof Messages]: `${Space}.${keyof Messages[Space] & string}`
}[keyof Messages]

const messages: Record<Locale, Messages> = { 'zh-CN': zhCN, 'en-US': enUS }
const localeEntry = storedText('locale')

function isLocale(locale: string): locale is Locale {
  return Object.hasOwn(messages, locale)
}

function startLocale(): Locale {
  const stored = localeEntry.get() || 'zh-CN'
  if (isLocale(stored)) return stored
  return ['zh-CN', 'zh-Hans-CN', 'zh'].includes(navigator.language) ? 'zh-CN' : 'en-US'
}

export const _i18n = createI18n({ legacy: false, locale: startLocale(), fallbackLocale: 'zh-CN', messages })

/** The text in the current language; templates follow a change of the language. */
export function t(key: MessageKey, params: Record<string, string | number> = {}) {
  return _i18n.global.t(key, params)
}

/** Another language than the catalogue's two changes nothing. */
export function changeLocale(locale: string) {
  if (!isLocale(locale)) return
  _i18n.global.locale.value = locale
  localeEntry.set(locale)
}
