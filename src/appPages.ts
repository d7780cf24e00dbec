import type { PageLoader, PageModule } from '@/platform/pages'

const files = {
  ...import.meta.glob<PageModule>(['./routes/**/*.page.{vue,ts}', '!./routes/dev/**']),
  // The galleries for developers stay out of a real mall's build.
  ...(__IS_DEMO__ ? import.meta.glob<PageModule>('./routes/dev/**/*.page.vue') : {}),
}

/** Every page by its route, which is its file's path. */
export const appPages: Record<string, PageLoader> = Object.fromEntries(
  Object.entries(files).map(([file, load]) => [file.replace(/^\.\/routes|\.page\.(vue|ts)$/g, ''), load]),
)
