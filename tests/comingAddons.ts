/**
 * Add-ons that are being built: links may lead to their pages before these are there, and a page of theirs may wait for
 * its way in. Whoever builds the last page takes the add-on off the list.
 */
export const comingAddons: readonly string[] = []

/** What the app names though such a page lies elsewhere, or was never made. */
export const otherPages = [
  // Of the payment service's mini program.
  '/pages/cashier/cashier',
  // Of the mall's own: it shows a business card that was sent to a chat.
  '/plugins/business-card/index',
  // Sources of income that lead nowhere: the promotion centre shows them without a link.
  '/plugins/DailyDividend/Consumption',
  '/plugins3/BossWeight/index',
  '/plugins3/CloudStockAchievement/Perfdividend',
  '/plugins3/WechatVideoShop/index',
]
