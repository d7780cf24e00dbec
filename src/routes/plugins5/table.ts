import type { PageModule } from '@/platform/pages'

export default import.meta.glob<PageModule>('./**/*.page.{vue,ts}')
