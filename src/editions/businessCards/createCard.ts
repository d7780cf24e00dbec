import { openDialog } from '@/platform/dialogs'
import type { OwnPage } from '@/platform/pages'
import { useRootStore } from '@/store/root'
import { loginModel } from '@/utils/session/session'

const usual = '添加命令'

/** Leads who knows the organisation's command on to a card of their own; the editor answers `update` once it is made. */
export async function createCard(page: OwnPage, { title = '', update = () => {} } = {}) {
  if (!useRootStore().token) return loginModel()
  const { default: CommandDialog } = await import('./CommandDialog.vue')
  const words = { title: title || usual, placeholder: title || `请输入${usual}` }
  const card_token = await openDialog<string>(CommandDialog, words)
  if (card_token) page.open('/plugins2/BusinessCard/my/edit', { card_token }, { on: { update } })
}
