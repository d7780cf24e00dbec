/** How far the mark below the category pages stands from the left, in rpx: 30 on the last of them. */
export const markOffset = (page: number, pages: number) => (page ? Math.ceil(30 / pages) * (page + 1) : 0)
