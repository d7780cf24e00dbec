import { askModal } from '@/platform/modal'
import { t } from '@/utils/values/i18n'

/** Asks with buttons in the language of the page. */
export const ask = (title: string, content: string, { showCancel = true } = {}) =>
  askModal({
    title,
    content,
    confirmText: t('common.confirm'),
    cancelText: t('common.cancel'),
    showCancel,
  })
