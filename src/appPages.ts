import type { PageLoader, PageModule } from '@/platform/pages'

const files = import.meta.glob<PageModule>('./routes/**/*.page.{vue,ts}')

/** Every page by its route, which is its file's path. */
export const appPages: Record<string, PageLoader> = Object.fromEntries(
  Object.entries(files).map(([file, load]) => [file.replace(/^\.\/routes|\.page\.(vue|ts)$/g, ''), load]),
)
