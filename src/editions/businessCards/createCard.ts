import { loadDialog } from '@/platform/dialogs'
import type { OwnPage } from '@/platform/pages'
import { useRootStore } from '@/store/root'
import { loginModel } from '@/utils/session/session'
import { businessCardApi } from './api'

const usual = '添加命令'

/** Leads who knows the organisation's command on to a card of their own; the editor answers `update` once it is made. */
export async function createCard(page: OwnPage, { title = '', update = () => {} } = {}) {
  if (!useRootStore().token) return loginModel()
  let card_token = ''
  async function problemWith(command: string) {
    const reply = await businessCardApi.checkCommand.reply({ command })
    if (reply.code !== 0) return '*输入添加命令有误。'
    card_token = reply.data.card_token
    return undefined
  }
  const words = { title: title || usual, placeholder: title || `请输入${usual}`, problemWith }
  if (await loadDialog(() => import('./TextDialog.vue'), words))
    page.open('/plugins2/BusinessCard/my/edit', { card_token }, { on: { update } })
}
