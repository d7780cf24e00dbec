import { navBack, pageStack, redirectTo } from '@/platform/pages'

/** Back one page; a page that stands alone gives way to `route`. */
export function safeNavigateBack(route: string) {
  if (pageStack().open.length > 1) navBack()
  else redirectTo(route)
}
